import {useStackNavigation} from '#/state/hooks';

/** Leads back to the plan's tab; whoever has no such tab gets home. */
export function useOpenPlan() {
  const navigation = useStackNavigation();
  return () => navigation.navigate('home', {screen: 'financial_planner_tab'});
}
