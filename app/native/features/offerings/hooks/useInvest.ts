import {CommonActions, useNavigation} from '@react-navigation/native';
import {INVEST, RECOMMENDED_PREFILL} from '#/domain/investConstants';
import {ALA_CARTE} from '#/domain/offeringConstants';
import {useWealthStatus} from '#/features/portfolio/hooks';
import {getNextRoutes, type InvestParams} from '../nextRoutes';

/** The ways from a dashboard into an investment. */
export function useInvest() {
  const navigation = useNavigation();
  const [, hasPlans] = useWealthStatus();

  /** Opens the screen that asks for what isn't known yet. */
  function invest(known: InvestParams = {}) {
    const params = {flow: INVEST, title: 'Invest', skip_payment: false, skip_recommendation: false, ...known};
    navigation.dispatch(CommonActions.navigate(getNextRoutes(params, INVEST), params));
  }

  /** A SIP in the long-term plan, unless `known` says otherwise. */
  const investLongTerm = (known: InvestParams = {}) =>
    invest({
      recommended: RECOMMENDED_PREFILL,
      offeringCode: ALA_CARTE,
      offeringTemplate: ALA_CARTE,
      ...known,
    });

  /** Who has no plans yet is shown what there is to choose from. */
  function navigateToInvest() {
    if (hasPlans) invest();
    else navigation.navigate('invest_path');
  }
  return {invest, investLongTerm, navigateToInvest};
}
