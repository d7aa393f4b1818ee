import {useState} from 'react';
import {Image, View} from 'react-native';
import {VoiceTaxOptimise} from '#/components/icons/VoiceTaxOptimise';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvRadioGroup} from '#/components/primary/vantile/choices/KvRadioGroup';
import {Remark} from '#/components/primary/vantile/layout/Remark';
import {KvBottomSheet} from '#/components/primary/vantile/sheets/KvBottomSheet';
import {
  KvSize14Weight440,
  KvSize15Weight440,
  KvSize16Weight520,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {roundDownToClosestThousand} from '#/domain/amounts';
import {thinSpace} from '#/domain/offeringConstants';
import {planEvents} from '#/features/offerings/planEvents';
import {preDefinedGoalContent} from '#/features/planner/content/childPlan';
import type {RecommendedBand} from '#/features/planner/goalConstants';
import {useAppSelector} from '#/state/store';
import {shortAmount} from '../texts';
import {getRecommendedGoalDetails} from './selectors';

/** The parents' share in percent of the cost; a loan pays the remaining 30%. */
const ownShareOf = (amount = 0) => (amount * 70) / 100;

type Props = {isOpen: boolean; onDismiss: () => void; onContinue: (goalAmount: number) => void};

/** Offers a smaller goal when a parent is about to leave. */
export function GoalPlanLoan({isOpen, onDismiss, onContinue}: Props) {
  const figures = useAppSelector(getRecommendedGoalDetails);
  const [band, setBand] = useState<RecommendedBand>();
  const options = preDefinedGoalContent.cardContent.map(({key, scholarType}) => ({
    key,
    label: <Amounts name={scholarType} total={figures[key].totalRequiredAmount} />,
    subLabel: <NewSip sip={figures[key].achievableWithSip} />,
  }));

  function goOn() {
    if (!band) return;
    planEvents.onClick.revisedGoalBandsPVEvent(band);
    onContinue(roundDownToClosestThousand(ownShareOf(figures[band].totalRequiredAmount)));
  }

  const button = (
    <View style={[a.px16, a.py12]}>
      <KvButton testID="loan-continue" disabled={!band} onPress={goOn}>
        {`Continue with New${thinSpace}Goal`}
      </KvButton>
    </View>
  );
  return (
    <KvBottomSheet open={isOpen} onDismiss={onDismiss} label="Education loan" footer={{component: button}}>
      <View style={[a.px20, a.pb20, a.gap8, a.alignItemsCenter]}>
        <Image source={imageAssets.searchEmptyImage} resizeMode="contain" style={{width: 96, height: 72}} />
        <KvSize20Weight600 isParagraph textAlign="center">
          Does the goal seem too high?
        </KvSize20Weight600>
        <Remark isCentred>
          If you plan to take an education loan in the future, we can factor that in to reduce how much you
          need to invest now.
        </Remark>
      </View>
      <View style={a.px16}>
        <KvRadioGroup
          showBorder
          options={options}
          selectedOption={{key: band}}
          onClickHandler={({key}) => setBand(key)}
        />
      </View>
    </KvBottomSheet>
  );
}

const Amounts = ({name, total}: {name: string; total?: number}) => (
  <View style={[a.flexRowVerticalCenter, a.flexWrap, a.gap8]}>
    <View style={a.flexGrowOne}>
      <KvSize16Weight520 isParagraph>{name}</KvSize16Weight520>
    </View>
    <KvSize15Weight440 color={TypographyColors.weak} textDecorationLine="line-through">
      {shortAmount(total, 1)}
    </KvSize15Weight440>
    <KvSize16Weight520>{shortAmount(ownShareOf(total), 1)}</KvSize16Weight520>
  </View>
);

const NewSip = ({sip}: {sip?: number}) => (
  <View style={a.gap12}>
    <KvSize15Weight440 color={TypographyColors.weak}>
      With new SIP of {shortAmount(ownShareOf(sip), 1)}
    </KvSize15Weight440>
    <View style={[a.flexRowVerticalCenter, a.gap8, a.dividerGray100, a.pt10]}>
      <VoiceTaxOptimise width={18} height={18} />
      <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
        Your future loan will reduce this by 30%
      </KvSize14Weight440>
    </View>
  </View>
);
