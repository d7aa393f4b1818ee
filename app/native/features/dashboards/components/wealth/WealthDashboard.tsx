/*
 * Draws the family's wealth as one scrolling page: the hero card with the total at once, and the
 * breakdown after the first paint. The amounts come from `useWealth`, called with different
 * filters, and `stateOf` turns the internal and external ones into the state that the details
 * section receives. `useEvents` draws nothing; it reports the figures when they change and a page
 * view when the screen gains focus.
 */
import {useHeaderHeight} from '@react-navigation/elements';
import {useIsFocused, useNavigation, useScrollToTop} from '@react-navigation/native';
import {useEffect, useEffectEvent, useRef} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvSize16Weight520} from '#/components/primary/vantile/typography';
import {useFirstPaint} from '#/components/useFirstPaint';
import {usePlanList, useWealth} from '#/features/portfolio/hooks';
import {INSTRUMENT_PRODUCT_GROUP, MANAGED_BY} from '#/features/portfolio/wealth/aggregationKeys';
import {getInvestedAndNonInvestedPlan} from '#/features/portfolio/wealth/plans';
import {WealthScreenEvents} from '#/features/wealth/events';
import {type WealthState, WealthStates} from '#/features/wealth/wealthStates';
import {getTimeToLoad} from '#/services/analytics/loadTimer';
import {setAmplitudeUserProps} from '#/services/analytics/productAnalytics';
import {logPlotlineEvent} from '#/services/analytics/widgets';
import {IS_PRODUCTION} from '#/services/config';
import {setProjectGenesisUserProperty} from '#/services/experiments';
import {useAppSelector} from '#/state/store';
import {useFigureEvents} from '../../hooks/useHomeEvents';
import {useRouteToast} from '../../hooks/useRouteToast';
import {CurrentValueHeroCard} from '../CurrentValueHeroCard';
import {WealthDetailsSection} from './WealthDetailsSection';

/**
 * Both the wealth event and the Plotline event carry this name, so changing it renames both.
 */
const PAGE_VIEW = 'Wealth Dashboard PV';

/** The family's wealth: what it comes to, and what it is made of. */
export function WealthDashboard() {
  const navigation = useNavigation();
  const list = useRef<ScrollView>(null);
  useScrollToTop(list);
  useRouteToast();
  useEvents();

  const isPainted = useFirstPaint();
  const top = useHeaderHeight();
  const {current_value} = useWealth();
  const internal = useWealth({managed_by: MANAGED_BY.KOVANTRA}).current_value;
  const external = useWealth({managed_by: MANAGED_BY.NON_KOVANTRA}).current_value;
  // Kept whole because the hero card takes its `cost_value`, while the calls above need
  // `current_value`.
  const mutualFunds = useWealth({product_group: INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS});
  // Undefined until the user's details are in the store; the details section then falls back on
  // its own default count.
  const members = useAppSelector(state => state.user.userDetailsResponse?.members);

  return (
    <ScrollView
      ref={list}
      style={[styles.page, {marginTop: top}]}
      contentContainerStyle={styles.content}
      showsVerticalScrollIndicator={false}
    >
      <CurrentValueHeroCard
        currentValue={current_value}
        allInternalWealth={internal}
        allMFWealth={mutualFunds.cost_value}
        hidePerformanceReporting
        shouldHideInvestButton
      />
      <View style={styles.details}>
        {isPainted && (
          <WealthDetailsSection
            currentValue={current_value}
            investorCount={members?.length}
            wealthState={stateOf(internal, external)}
          />
        )}
        {!IS_PRODUCTION && (
          <View style={styles.development}>
            <KvSize16Weight520>Work In Progress - Features</KvSize16Weight520>
            <KvButton variant="secondary" testID="VANTILE" onPress={() => navigation.navigate('vantile')}>
              Vantile
            </KvButton>
          </View>
        )}
      </View>
    </ScrollView>
  );
}

/**
 * Internal money decides first: (100, 50) and (100, 0) both give `totalWealth`, (0, 50) gives
 * `onlyExternalFunds` and (0, 0) gives `zeroState`.
 */
function stateOf(internal: number, external: number): WealthState {
  if (internal) return WealthStates.totalWealth;
  return external ? WealthStates.onlyExternalFunds : WealthStates.zeroState;
}

function useEvents() {
  const plans = usePlanList({withExternal: true, withStructuredPlan: true});
  // React gets this function as the effect itself, so it must return either nothing or a cleanup
  // function.
  useEffect(setProjectGenesisUserProperty, []);
  useFigureEvents();

  // Also counts a view when somebody comes back from another screen.
  const isFocused = useIsFocused();
  // An effect event reads the latest plans without being a dependency on them. If the effect below
  // depended on `plans`, a change in the plans would count as another page view.
  const view = useEffectEvent(() => {
    WealthScreenEvents.onLoad.wealthLoad(PAGE_VIEW, {time_to_load: getTimeToLoad()});
    logPlotlineEvent(PAGE_VIEW);
    // When the helper has no answer, an empty set of properties is sent instead of null or
    // undefined.
    setAmplitudeUserProps(getInvestedAndNonInvestedPlan(plans) ?? {});
  });
  // Losing focus runs this too, but sends nothing; the next gain of focus then counts as a new
  // view.
  useEffect(() => {
    if (isFocused) view();
  }, [isFocused]);
}

const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: baseColors.white},
  content: {flexGrow: 1},
  details: {flexGrow: 1, paddingHorizontal: 12, paddingVertical: 24, backgroundColor: baseColors.bg},
  development: {gap: 16, marginTop: 48},
});
