import {CommonActions, useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent, useState} from 'react';
import {FailedLoad} from '#/components/FailedLoad';
import {Loader} from '#/components/overlay/Loader';
import {raiseLoader} from '#/components/overlay/useLoader';
import {SContainerView} from '#/components/primary/vantile/layout/SContainerView';
import {useFirstPaint} from '#/components/useFirstPaint';
import {getAllMemberDetails, getAllMembersSelector} from '#/domain/members';
import {callMemberDetails} from '#/features/portfolio/user/userActions';
import {isInvestmentSummaryDataLoading} from '#/features/portfolio/wealth/holdings';
import {fetchFeatureFlags} from '#/services/featureFlagsSlice';
import type {ScreenProps} from '#/state/routes';
import {getState, useAppDispatch, useAppSelector} from '#/state/store';
import {useGuard} from '#/state/useGuard';
import {isEligibleMembersHasCurrentValue, isFeatureFlagsFetched} from '../eligibility';
import {ReportLayout} from '../report/ReportLayout';
import {REPORT_INTRO} from '../report/wording';
import {getFetchExitRecommendationsStatus} from '../selectors';
import {fetchExitRecommendations} from '../thunks';

const REPLACED = ['audit_entry', 'audit_unavailable', 'audit_ineligible', 'audit_health_report'];

/** Waits for the data that eligibility depends on. Then opens the report, or the page for a family without funds. */
export function PortfolioAuditEntry({navigation, route: {key, params}}: ScreenProps<'audit_entry'>) {
  const dispatch = useAppDispatch();
  const guard = useGuard();
  const isFocused = useIsFocused();
  const isPainted = useFirstPaint();
  const [hasMembers, setHasMembers] = useState(false);
  const [lacksFlags, setLacksFlags] = useState(false);
  const hasFigures = useAppSelector(
    state => isFeatureFlagsFetched(state) && !isInvestmentSummaryDataLoading(state),
  );

  async function loadFlags() {
    setLacksFlags(false);
    await dispatch(fetchFeatureFlags(getState().user.leadID));
    setLacksFlags(!isFeatureFlagsFetched(getState()));
  }
  const load = useEffectEvent(async () => {
    const state = getState();
    // If the flags couldn't be loaded at the start, nothing else loads them again.
    if (!isFeatureFlagsFetched(state)) loadFlags();
    const missing = getAllMembersSelector(state).filter(({id}) => !state.user.memberDetailsResponse?.[id]);
    await Promise.all(missing.map(({id}) => dispatch(callMemberDetails(id))));
    setHasMembers(true);
  });
  useEffect(() => {
    if (isPainted) load();
  }, [isPainted]);
  const hasFailed = lacksFlags && !hasFigures;
  const isWaiting = isPainted && isFocused && !hasFailed;
  useEffect(() => (isWaiting ? raiseLoader() : undefined), [isWaiting]);

  const goOn = useEffectEvent(async () => {
    const isCurrent = guard.begin();
    const state = getState();
    const hasFunds = isEligibleMembersHasCurrentValue(
      getAllMemberDetails(state),
      getAllMembersSelector(state),
    );
    if (hasFunds && getFetchExitRecommendationsStatus(state).shouldFetch)
      await dispatch(fetchExitRecommendations());
    if (!isCurrent()) return;
    const stack = navigation.getState();
    const kept = stack.routes.filter(({name}) => !REPLACED.includes(name));
    const next = hasFunds
      ? {name: 'audit_health_report', params: {shouldRefresh: params?.shouldRefresh}}
      : {name: 'audit_unavailable'};
    navigation.dispatch(
      CommonActions.reset({
        ...stack,
        index: kept.length,
        routes: [...kept, {...next, key: `${next.name}-${key}`}],
      }),
    );
  });
  const isReady = isFocused && hasMembers && hasFigures;
  useEffect(() => {
    if (isReady) goOn();
  }, [isReady]);

  if (hasFailed)
    return (
      <ReportLayout intro={REPORT_INTRO}>
        <FailedLoad what="your report" onRetry={loadFlags} />
      </ReportLayout>
    );
  return (
    <SContainerView>
      <Loader isLoaderShown />
    </SContainerView>
  );
}
