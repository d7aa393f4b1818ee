import {Image, View} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvDividerHorizontal} from '#/components/primary/vantile/layout/KvDividerHorizontal';
import {
  KvSize14Weight440,
  KvSize15Weight440,
  KvSize16Weight440,
  KvSize16Weight520,
  KvSize18Weight600,
  KvSize20Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {getStoredAnswers} from '#/features/planner/plan/answers';
import {useStackNavigation} from '#/state/hooks';
import {useAppSelector} from '#/state/store';
import {coverAmount} from '../amounts';
import {financialPlanStyles} from '../styles';
import {verdictOn} from './findings';

/** A card on the summary about the health insurance. It appears after the survey. */
export function FPInsuranceNudges() {
  const navigation = useStackNavigation();
  const verdict = verdictOn(useAppSelector(getStoredAnswers));
  if (!verdict) return null;
  return (
    <View style={a.mt32}>
      <View accessible role="heading" style={[a.px8, a.mb16]}>
        <KvSize18Weight600 isParagraph>Your Wealth Protection Plan</KvSize18Weight600>
      </View>
      <View style={[a.bgWhite, a.cardRadius, a.overflowHidden]}>
        {verdict.isSufficient ? <Protected coverage={verdict.coverage} /> : <AtRisk />}
        <KvDividerHorizontal />
        <KvButton
          variant="tertiary"
          onPress={() => navigation.navigate('financial_planning_insurance_summary')}
        >
          {verdict.isSufficient ? 'Know More' : 'View Recommendations'}
        </KvButton>
      </View>
    </View>
  );
}

const AtRisk = () => (
  <View style={[a.flexRow, a.gap12, a.pa16]}>
    <Image source={imageAssets.failureHandSign} style={financialPlanStyles.spot} />
    <View style={[a.flexOne, a.gap6]}>
      <KvSize16Weight520 isParagraph>Your health coverage is not sufficient</KvSize16Weight520>
      <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
        Spot the gaps in your plan and take action with our expert-backed recommendations to safeguard your
        wealth.
      </KvSize14Weight440>
    </View>
  </View>
);

const Protected = ({coverage}: {coverage: number}) => (
  <View style={[a.gap12, a.pa16]}>
    <KvSize15Weight440 color={TypographyColors.weak}>Total Health Coverage</KvSize15Weight440>
    <KvSize20Weight600>{coverAmount(coverage)}</KvSize20Weight600>
    <View style={[a.flexRowVerticalCenter, a.gap12, a.pa12, a.mt4, a.br12, a.bgGreen50]}>
      <Image source={imageAssets.successHandSign} style={financialPlanStyles.spot} />
      <View style={[a.flexOne, a.gap4]}>
        <KvSize16Weight440 isParagraph>
          Congrats!{' '}
          <KvSize16Weight520 isParagraph color={TypographyColors.gain}>
            You're Protected
          </KvSize16Weight520>
        </KvSize16Weight440>
        <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
          Your coverage is sufficient
        </KvSize14Weight440>
      </View>
    </View>
  </View>
);
