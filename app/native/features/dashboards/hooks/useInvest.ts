import {CommonActions, useNavigation} from '@react-navigation/native';
import {INVEST} from '#/domain/accountConstants';
import {getNextRoutes, type InvestParams} from '#/features/offerings/nextRoutes';
import {useWealthStatus} from '#/features/portfolio/hooks';

/** The ways from the home tab into an investment. */
export function useInvest() {
  const navigation = useNavigation();
  const [, hasPlans] = useWealthStatus();

  /** Opens the screen that asks for what isn't known yet. */
  function invest(known: InvestParams = {}) {
    const params = {flow: INVEST, title: 'Invest', skip_payment: false, skip_recommendation: false, ...known};
    navigation.dispatch(CommonActions.navigate(getNextRoutes(params, INVEST), params));
  }

  /** Who has no plans yet is shown what there is to choose from. */
  function navigateToInvest() {
    if (hasPlans) invest();
    else navigation.navigate('invest_path');
  }
  return {invest, navigateToInvest};
}
