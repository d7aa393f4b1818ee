import {useStackNavigation} from '#/state/hooks';

/** Returns a function that opens the plan's tab, or home for somebody without this tab. */
export function useOpenPlan() {
  const navigation = useStackNavigation();
  return () => navigation.navigate('home', {screen: 'financial_planner_tab'});
}
