import {useNavigation} from '@react-navigation/native';
import {StyleSheet, View} from 'react-native';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {
  KvSize14Weight440,
  KvSize15Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {ASSET_ALLOCATION} from '#/domain/allocation';
import {ALA_CARTE} from '#/domain/offeringConstants';
import {InsightEvents} from '#/features/dashboards/events';
import {openExternalLink} from '#/services/analytics/urls';
import {TileCard} from '../../components/TileCard';
import {tabEvents} from '../../events';
import {INSURANCE_CHECK_LINK} from '../insuranceCheck';
import {WidgetFrame, type WidgetProps} from '../parts/WidgetFrame';

/** Three questions about one's own investments, each with a link to the answer. */
export function AreYouInvestingRight(props: WidgetProps) {
  const navigation = useNavigation();
  const checks = [
    {
      title: 'Am I investing in the right funds?',
      description: 'Check your portfolio',
      picture: imageAssets.portfolioHealthPersonalisedReinvestment,
      testID: 'card-audit-entry',
      scenario: 'investing in right funds',
      open: () => navigation.navigate('audit_entry', {shouldRefresh: true}),
    },
    {
      title: 'Am I taking the right amount of risk?',
      description: 'Asses your risk profile',
      picture: imageAssets.riskProfileAnalysisImage,
      testID: 'card-survey',
      scenario: 'right amount of risk',
      open() {
        navigation.navigate('survey', {
          offeringCode: ALA_CARTE,
          offeringTemplate: ALA_CARTE,
          flow: ASSET_ALLOCATION,
        });
        tabEvents.onClick.assessRiskProfile();
      },
    },
    {
      title: 'Am I insured enough?',
      description: 'Assess your coverage',
      picture: imageAssets.growthStrategyImages,
      testID: 'card-asset-allocation',
      scenario: 'insured enough',
      open() {
        openExternalLink(INSURANCE_CHECK_LINK);
        tabEvents.onClick.assessInsuranceClick();
      },
    },
  ];
  return (
    <WidgetFrame {...props} testID="advisory-are-you-investing-right-spot" title="Are you investing right?">
      <View style={a.gap12}>
        {checks.map(({title, description, picture, testID, scenario, open}) => (
          <TileCard
            key={testID}
            testID={testID}
            title={
              <KvSize15Weight520 isParagraph color={TypographyColors.bold}>
                {title}
              </KvSize15Weight520>
            }
            description={
              <KvSize14Weight440 isParagraph color={TypographyColors.weak}>
                {description}
              </KvSize14Weight440>
            }
            illustration={picture}
            imageStyle={styles.picture}
            ctaNavigation={() => {
              InsightEvents.onClick.advisoryScenario(scenario);
              open();
            }}
          />
        ))}
      </View>
    </WidgetFrame>
  );
}

const styles = StyleSheet.create({picture: {width: 100, height: 75}});
