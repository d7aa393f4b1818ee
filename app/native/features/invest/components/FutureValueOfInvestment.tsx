import {useState} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {Wheel} from '#/components/primary/vantile/pickers/Wheel';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {SheetTitle} from '#/components/primary/vantile/sheets/SheetTitle';
import {
  KvSize14Weight440,
  KvSize15Weight440,
  KvSize15Weight520,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {ONETIME} from '#/domain/investConstants';
import {roundOffToTwo} from '#/domain/utilities';
import {SummaryViewCard} from '#/features/portfolio/components/SummaryViewCard';
import {getFutureReturns, getTotalInvestmentAmount} from '../wizard/futureValue';

const YEARS = ['3', '7', '15'];

type Props = {returnRate: number; investmentAmount: number; instructionType: string};

/** What the amount may grow to. */
export function FutureValueOfInvestment({returnRate, investmentAmount, instructionType}: Props) {
  const [years, setYears] = useState('15');
  const [isPicking, setPicking] = useState(false);
  const invested = getTotalInvestmentAmount(instructionType, investmentAmount, Number(years));
  const value = getFutureReturns(instructionType, investmentAmount, returnRate, Number(years));

  return (
    <View style={[atomicStyles.bgWhite, atomicStyles.cardRadius, atomicStyles.pt16]}>
      <View style={[atomicStyles.px16, atomicStyles.gap12]}>
        <View style={[atomicStyles.flexRow, atomicStyles.gap4]}>
          <KvSize15Weight440 color={TypographyColors.weak}>Estimated growth in</KvSize15Weight440>
          <KvPressable
            role="button"
            testID="modal-change-duration"
            hitSlop={12}
            onPress={() => setPicking(true)}
          >
            <KvSize15Weight520 color={TypographyColors.primary}>{years} years</KvSize15Weight520>
          </KvPressable>
        </View>
        <View style={[atomicStyles.flexRowVerticalCenter, atomicStyles.justifyContentSpaceBetween]}>
          <KvSize20Weight600>
            <SAmount isHumanizedAmount>{value}</SAmount>
          </KvSize20Weight600>
          <KvSize14Weight440 color={TypographyColors.gain}>
            {roundOffToTwo(returnRate * 100)}% Assumed returns
          </KvSize14Weight440>
        </View>
      </View>
      <SummaryViewCard
        hideArrow
        combinedListing={[
          {title: 'Total invested', amount: invested, color: baseColors.blue_600, isAlwaysVisible: true},
          {
            title: 'Estimated returns',
            amount: value - invested,
            color: baseColors.green_600,
            isAlwaysVisible: true,
          },
        ]}
      />
      {instructionType !== ONETIME && (
        <View style={[atomicStyles.px16, atomicStyles.pb16]}>
          <KvSize14Weight440 color={TypographyColors.weak}>
            Note: Assuming an annual step up of 10%
          </KvSize14Weight440>
        </View>
      )}
      <KvBottomSheet
        open={isPicking}
        onDismiss={() => setPicking(false)}
        label="Years"
        testID="bottomsheet-change-duration-picker"
        header={
          <View style={atomicStyles.px12}>
            <SheetTitle title="Years" isCentred />
          </View>
        }
      >
        <Wheel
          label="Years"
          entries={YEARS}
          selected={YEARS.indexOf(years)}
          onSelect={place => {
            setYears(YEARS[place] ?? years);
            setPicking(false);
          }}
        />
      </KvBottomSheet>
    </View>
  );
}
