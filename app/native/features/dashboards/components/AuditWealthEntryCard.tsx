import {useIsFocused, useNavigation} from '@react-navigation/native';
import {useEffect, useEffectEvent, useState} from 'react';
import {ImageBackground, StyleSheet, View} from 'react-native';
import {PortfolioHealthIcon} from '#/components/icons/PortfolioHealthIcon';
import {imageAssets} from '#/components/imageAssets';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {Card} from '#/components/primary/vantile/cards/Card';
import {ZeroStateEntryCard} from '#/components/primary/vantile/cards/ZeroStateEntryCard';
import {
  KvSize15Weight440,
  KvSize20Weight600,
  KvSize25Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {Skeleton} from '#/components/Skeleton';
import {getAllMemberDetails, getAllMembersSelector} from '#/domain/members';
import {getFeedbackOptions} from '#/features/audit/feedback';
import {getNormalizedPercentage} from '#/features/audit/figures';
import {getAuditActionsSummary, getPendingActionSummary} from '#/features/audit/selectors';
import {usePortfolioAuditRecommendations} from '#/features/audit/usePortfolioAuditRecommendations';
import {useWealth} from '#/features/portfolio/hooks';
import {callMemberDetails} from '#/features/portfolio/user/userActions';
import {INSTRUMENT_PRODUCT_GROUP} from '#/features/portfolio/wealth/aggregationKeys';
import {engagementTriggers} from '#/services/analytics/engagementTriggers';
import {blitzllamaApp} from '#/services/analytics/surveys';
import {quietly} from '#/services/quietly';
import {getState, useAppDispatch, useAppSelector} from '#/state/store';
import {setZeroStatePortfolioHealthUserProperty} from '../events';
import {LockedCard} from './LockedCard';
import {SectionHeading} from './SectionHeading';

type Props = {
  /** Shows a teaser, for a family that has no mutual funds yet. */
  isZeroState?: boolean;
};

/** Leads to the portfolio audit, and shows its latest result. */
export function AuditWealthEntryCard({isZeroState = false}: Props) {
  const navigation = useNavigation();
  const {isAPIFailed, isOutdated} = usePortfolioAuditRecommendations({
    shouldHandleError: true,
    followsWealth: true,
  });
  const isFetched = useAppSelector(state => state.portfolioAudit.isExitRecommendationsFetched === 'FETCHED');
  const hasReport = isFetched && !isOutdated;
  const isLoadingMembers = useMissingMembers();
  useEffect(setZeroStatePortfolioHealthUserProperty, []);

  const openAudit = () => navigation.navigate('audit_entry', {shouldRefresh: true});
  const isWaiting = isLoadingMembers || !hasReport;
  return (
    <View>
      <SectionHeading>Portfolio Health</SectionHeading>
      {isZeroState && <Teaser onPress={openAudit} />}
      {!isZeroState && isAPIFailed && (
        <ZeroStateEntryCard
          illustration={imageAssets.spotGrowthStrategy}
          imageStyle={styles.illustration}
          title="Make sure your best funds are still the best"
          description="Review your entire family's portfolio based on 9 critical parameters to assess the overall Portfolio Health."
          ctaLabel="Why does Portfolio Health matter?"
          testID="audit-zero-state-card"
          ctaNavigation={openAudit}
        />
      )}
      {!isZeroState && !isAPIFailed && (
        <Card testID="audit-entry-card" isActionable={!isWaiting} onPress={openAudit}>
          {isWaiting && (
            <View
              testID="loader loader--audit-entry-card"
              style={[atomicStyles.gap12, hasReport && atomicStyles.mb12]}
            >
              <Skeleton height={20} width="60%" />
              <Skeleton height={15} width="80%" />
            </View>
          )}
          {hasReport && <Health />}
        </Card>
      )}
      <ExitSurvey />
    </View>
  );
}

/** Loads the members' records that the store lacks, and returns whether it is still waiting for them. */
function useMissingMembers() {
  const dispatch = useAppDispatch();
  const [missing] = useState(() => {
    const known = new Set(getAllMemberDetails(getState()).map(({id}) => id));
    return getAllMembersSelector(getState()).filter(({id}) => !known.has(id));
  });
  const [isLoading, setIsLoading] = useState(missing.length > 0);
  useEffect(() => {
    // Quietly, because home works without them.
    quietly(() => Promise.all(missing.map(({id}) => dispatch(callMemberDetails(id))))).then(() =>
      setIsLoading(false),
    );
  }, [missing, dispatch]);
  return isLoading;
}

/** How much of the family's mutual funds the audit recommends to sell. */
function Health() {
  const {current_value} = useWealth({product_group: INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS});
  const exitAmount = useAppSelector(state =>
    getPendingActionSummary(state).reduce((sum, member) => sum + member.exitAmount, 0),
  );
  const actions = useAppSelector(state => getAuditActionsSummary(state).noOfPendingActions);
  const isHealthy = actions === 0;
  return (
    <View style={atomicStyles.gap4}>
      <KvSize20Weight600 isParagraph color={isHealthy ? TypographyColors.gain : TypographyColors.loss}>
        {isHealthy
          ? '100% is healthy'
          : `${getNormalizedPercentage(exitAmount, current_value)}% is unhealthy`}
      </KvSize20Weight600>
      <KvSize15Weight440 isParagraph color={TypographyColors.weak}>
        {isHealthy
          ? 'All actions are taken for this quarter.'
          : `See ${actions} recommended action${actions > 1 ? 's' : ''}`}
      </KvSize15Weight440>
    </View>
  );
}

const Teaser = ({onPress}: {onPress: () => void}) => (
  <LockedCard
    title="Is your Portfolio Healthy?"
    description="Ensure you're investing in the right mutual funds and keep your portfolio healthy."
    button="Unlock Portfolio Health"
    onPress={onPress}
  >
    <ImageBackground source={imageAssets.zeroStatePortfolioHealthBg} style={styles.picture}>
      <PortfolioHealthIcon />
      <View style={[atomicStyles.flexRow, atomicStyles.alignItemsCenter, atomicStyles.gap4]}>
        <View style={styles.hiddenDigit} />
        <View style={styles.hiddenDigit} />
        <KvSize25Weight600 color={TypographyColors.white}>% is Unhealthy</KvSize25Weight600>
      </View>
    </ImageBackground>
  </LockedCard>
);

/** A short survey for investors who looked at the recommendations but didn't follow them. */
function ExitSurvey() {
  const isFocused = useIsFocused();
  const isAllActionsTaken = useAppSelector(state => getAuditActionsSummary(state).isAllActionsTaken);
  const [isShown, setIsShown] = useState(false);
  const {Blitzllama} = blitzllamaApp();
  const ask = useEffectEvent(() => {
    if (getFeedbackOptions() && !isAllActionsTaken) setIsShown(true);
  });
  useEffect(() => {
    if (isFocused) ask();
  }, [isFocused, isAllActionsTaken]);
  return (
    <Blitzllama
      showSurvey={isShown}
      trigger={engagementTriggers.PORTFOLIO_HEALTH_EXIT_INTENT}
      closeSurvey={() => setIsShown(false)}
    />
  );
}

const styles = StyleSheet.create({
  illustration: {width: 160, height: 104},
  picture: {height: 220, alignItems: 'center', justifyContent: 'center', gap: 20},
  hiddenDigit: {width: 10, height: 10, backgroundColor: TypographyColors.white},
});
