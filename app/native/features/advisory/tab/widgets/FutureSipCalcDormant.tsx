import {useState} from 'react';
import {View} from 'react-native';
import {
  FifthBracketReturn,
  FirstBracketReturn,
  FourthBracketReturn,
  SecondBracketReturn,
  ThirdBracketReturn,
} from '#/components/graphics/ReturnBrackets';
import {ErrorSolid} from '#/components/icons/ErrorSolid';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {Dot} from '#/components/primary/vantile/Dot';
import {KvDividerHorizontal} from '#/components/primary/vantile/layout/KvDividerHorizontal';
import {
  KvSize14Weight460,
  KvSize14Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {amountWithComma} from '#/domain/amounts';
import {calculateMonthDiff} from '#/domain/dates';
import {InsightEvents} from '#/features/dashboards/events';
import {useWealthData} from '#/features/portfolio/hooks';
import {growthBracket} from '../figures';
import {useAdvisoryInvest, useAdvisorySipDetails, useHasLapsedSip} from '../hooks';
import {AlertTagGradient} from '../parts/AlertTagGradient';
import {CalculationBreakupModal} from '../parts/CalculationBreakupModal';
import {WhatYouHaveMissedModal} from '../parts/WhatYouHaveMissedModal';
import {WHITE_CARD, WidgetFrame, type WidgetProps} from '../parts/WidgetFrame';

const PICTURES = [
  FifthBracketReturn,
  FourthBracketReturn,
  ThirdBracketReturn,
  SecondBracketReturn,
  FirstBracketReturn,
];

/** Shows what the wealth would be if the last SIP had continued, and offers to resume it. */
export function FutureSipCalcDormant(props: WidgetProps) {
  const sipDetails = useAdvisorySipDetails();
  const {wealth} = useWealthData();
  const {invest} = useAdvisoryInvest();
  const [isCalculatedBsOpen, setCalculatedBsOpen] = useState(false);
  const [isCarouselBsOpen, setCarouselBsOpen] = useState(false);
  if (!useHasLapsedSip()) return null;

  const growth = Number(sipDetails.current_value);
  const futureAmount = wealth.current_value + growth;
  const Comparison = PICTURES[growthBracket(growth, wealth.current_value)] ?? FirstBracketReturn;

  function navigateToSIP() {
    InsightEvents.onClick.cardClick('Potential SIP Growth');
    InsightEvents.onClick.ctaClick('Resume SIP');
    invest({amount: sipDetails.last_sip_amount});
  }
  function showMissed() {
    InsightEvents.onClick.explainerPV('see what you missed');
    setCarouselBsOpen(true);
  }

  return (
    <WidgetFrame
      {...props}
      isAlwaysStyled
      testID="advisory-future-sip-calc-dormant-spot"
      title="Opportunity lost"
      aside={
        <KvPressable
          role="button"
          testID="see-how-dormant-card"
          hitSlop={14}
          onPress={() => setCalculatedBsOpen(true)}
        >
          <KvSize14Weight520 color={TypographyColors.weak} textDecorationLine="underline">
            How?
          </KvSize14Weight520>
        </KvPressable>
      }
    >
      <View style={[WHITE_CARD, a.px16, a.pb8]}>
        <AlertTagGradient
          alertIcon={<ErrorSolid />}
          alertText={`${calculateMonthDiff(sipDetails.last_sip_date)} months since your last investment`}
          borderColor={baseColors.white}
          backgroundColor={baseColors.gray_50}
        />
        <View style={a.alignItemsCenter}>
          <Comparison currentValue={wealth.current_value} futureAmount={futureAmount} />
        </View>
        <View style={[a.flexRow, a.flexWrap, a.justifyContentCenter, a.gap12, a.my16]}>
          <Legend color={baseColors.gray_500} label="Current wealth" />
          <Legend color={baseColors.gradient_color_start} label="Could have been" />
        </View>
        <KvButton testID="resume-your-sip-dormant" additionalStyles={a.my8} onPress={navigateToSIP}>
          {`Resume your SIP of ₹${amountWithComma(Number(sipDetails.last_sip_amount))}`}
        </KvButton>
        <View style={a.my8}>
          <KvDividerHorizontal />
        </View>
        <KvButton variant="tertiary" testID="see-what-else-you-missed" onPress={showMissed}>
          Here’s what you missed (7)
        </KvButton>
      </View>
      <CalculationBreakupModal
        isCalculatedBsOpen={isCalculatedBsOpen}
        setCalculatedBsOpen={setCalculatedBsOpen}
        futureAmount={futureAmount}
        sipDetails={sipDetails}
        wealth={wealth}
      />
      <WhatYouHaveMissedModal isCarouselBsOpen={isCarouselBsOpen} setCarouselBsOpen={setCarouselBsOpen} />
    </WidgetFrame>
  );
}

const Legend = ({color, label}: {color: string; label: string}) => (
  <View style={[a.flexRowVerticalCenter, a.gap6]}>
    <Dot size={16} color={color} />
    <KvSize14Weight460 color={TypographyColors.weak}>{label}</KvSize14Weight460>
  </View>
);
