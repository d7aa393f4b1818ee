import {useState} from 'react';
import {Image, StyleSheet, View} from 'react-native';
import {AwardOrange} from '#/components/icons/AwardOrange';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvDividerHorizontal} from '#/components/primary/vantile/layout/KvDividerHorizontal';
import {
  KvSize15Weight440,
  KvSize16Weight520,
  KvSize18Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {SIP_STEP_UP} from '#/features/planner/constants';
import {FinancialPlanningSummaryText} from '#/features/planner/content/financialPlan';
import {AssetAllocationReturnRates} from '#/features/planner/liveRates';
import {getCurrentAge, getRetirementYearAndDate, getYearsToRetirement} from '#/features/planner/plan/ages';
import {getStoredAnswers} from '#/features/planner/plan/answers';
import {getInvestTotalSavingsToday} from '#/features/planner/plan/savings';
import {type RootState, useAppSelector} from '#/state/store';
import {AddCustomGoalNudge} from '../sections/AddCustomGoalNudge';
import {type Advice, getDateOfBirth, getMaxMonthlySavings} from './figures';
import {RequiredSipCards} from './RequiredSipCards';
import {SectionHeading} from './SectionHeading';

type Props = {advice: Advice; invest: (amount: number) => void};

/** What to do next: start another SIP, nothing, or use the money that is left over. */
export function ActionCard({advice, invest}: Props) {
  const {requiredSIP, minimumSIP, isSuccessCardVisible, hasMoneyToSpare, maxMonthlySavings} = advice;
  const [isExplained, setExplained] = useState(false);
  const wealth = useAppSelector(getSavingsAtRetirement);
  const retirementYear = useAppSelector(state => getRetirementYearAndDate(state).retirementYear);
  return (
    <>
      {requiredSIP > 0 && (
        <>
          <SectionHeading>What You Need to Do</SectionHeading>
          <View style={[a.bgWhite, a.cardRadius, a.pb28]}>
            <View style={[a.pa12, a.mb20]}>
              <RequiredSipCards
                requiredSip={requiredSIP}
                minimumSIP={minimumSIP}
                onNavigateToInvestWithAmount={invest}
              />
            </View>
            <KvDividerHorizontal
              variant="centerAligned"
              justifyTextCenter
              testID="highlighter"
              onDividerClick={setExplained}
            >
              Why is this plan ideal for me?
            </KvDividerHorizontal>
            {isExplained && <Highlights />}
          </View>
        </>
      )}
      {isSuccessCardVisible && <OnTrack />}
      {hasMoneyToSpare && (
        <View style={a.mt24}>
          <AddCustomGoalNudge
            sip={wealth}
            totalWealtCreated={maxMonthlySavings}
            yearToRetirement={retirementYear}
            handleClick={() => invest(advice.amountToInvest)}
          />
        </View>
      )}
    </>
  );
}

function getSavingsAtRetirement(state: RootState) {
  const age = getCurrentAge(getDateOfBirth(state)) ?? 0;
  const years = getYearsToRetirement(age, getStoredAnswers(state)?.retirement?.key ?? age);
  const rate = AssetAllocationReturnRates.KOVANTRA_MF_ROI;
  return getInvestTotalSavingsToday(getMaxMonthlySavings(state), rate, Math.max(0, years), SIP_STEP_UP);
}

const Highlights = () => (
  <View style={[a.px16, a.pt36, a.gap14, a.mbn12]}>
    {FinancialPlanningSummaryText.map(line => (
      <View key={line} style={[a.flexRow, a.gap12]}>
        <Image source={imageAssets.greentickicon} style={styles.tick} />
        <KvSize15Weight440 isParagraph>{line}</KvSize15Weight440>
      </View>
    ))}
    <View style={a.mt12}>
      <KvSize18Weight600 isParagraph>Don't just take our word for it.</KvSize18Weight600>
    </View>
    <View style={[a.flexRowVerticalCenter, a.gap12, a.bgGray50, a.br12, a.pa12]}>
      <AwardOrange />
      <View style={[a.flexOne, a.gap4]}>
        <KvSize16Weight520 isParagraph>Chosen by people like you</KvSize16Weight520>
        <View style={[a.flexRow, a.gap6]}>
          <View>
            <KvSize16Weight520 isParagraph color={TypographyColors.orange}>
              650+
            </KvSize16Weight520>
            <Image source={imageAssets.vector} resizeMode="stretch" style={styles.underline} />
          </View>
          <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
            plans created this week.
          </KvSize15Weight440>
        </View>
      </View>
    </View>
  </View>
);

const OnTrack = () => (
  <View
    testID="fp-success-card"
    style={[a.flexRowVerticalCenter, a.gap8, a.bgWhite, a.cardContainer, a.mt24]}
  >
    <View style={[a.flexOne, a.gap8]}>
      <KvSize16Weight520 isParagraph>Investments on track!</KvSize16Weight520>
      <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
        {'You’re on your way to achieving \nyour goals on time'}
      </KvSize15Weight440>
    </View>
    <Image source={imageAssets.spotOneViewMockup} resizeMode="contain" style={styles.spot} />
  </View>
);

const styles = StyleSheet.create({
  tick: {width: 16, height: 16, marginTop: 3},
  underline: {width: 38, height: 5},
  spot: {width: 90, height: 80},
});
