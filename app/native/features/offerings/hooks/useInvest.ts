import {CommonActions, useNavigation} from '@react-navigation/native';
import {INVEST, RECOMMENDED_PREFILL} from '#/domain/investConstants';
import {accountOf} from '#/domain/members';
import {ALA_CARTE} from '#/domain/offeringConstants';
import {useWealthStatus} from '#/features/portfolio/hooks';
import {isSet} from '#/state/linkTexts';
import {getState} from '#/state/store';
import {investGate} from '../gates';
import {getNextRoutes, type InvestParams} from '../nextRoutes';

/** Whether the next screen would invest with an account that can't. Funds can be looked at before the registration is through. */
function isShut(next: string, {investorId, productAccountId, isInvestDIY}: InvestParams) {
  if (next !== 'invest_mf' && next !== 'add_fund') return false;
  const state = getState();
  const {isOpen, isUnfinished} = investGate(
    state,
    accountOf(state, investorId, productAccountId),
    isSet(isInvestDIY),
  );
  return !isOpen && !(isUnfinished && next === 'add_fund');
}

/**
 * Returns the function through which every screen leads into investing. It opens the screen that asks for what isn't known
 * yet. If the account can't invest now, that is the choice of an investor, which shows the reason.
 */
export function useInvestEntry() {
  const navigation = useNavigation();
  return (params: InvestParams) => {
    const next = getNextRoutes(params, params.flow);
    const name = isShut(next, params) ? 'select_product_account' : next;
    navigation.dispatch(CommonActions.navigate(name, params));
  };
}

/** The ways from a dashboard into an investment. */
export function useInvest() {
  const navigation = useNavigation();
  const enter = useInvestEntry();
  const [, hasPlans] = useWealthStatus();

  const invest = (known: InvestParams = {}) =>
    enter({flow: INVEST, title: 'Invest', skip_payment: false, skip_recommendation: false, ...known});

  /** A SIP in the long-term plan, unless `known` says otherwise. */
  const investLongTerm = (known: InvestParams = {}) =>
    invest({
      recommended: RECOMMENDED_PREFILL,
      offeringCode: ALA_CARTE,
      offeringTemplate: ALA_CARTE,
      ...known,
    });

  /** Investors without plans are shown what there is to choose from. */
  function navigateToInvest() {
    if (hasPlans) invest();
    else navigation.navigate('invest_path');
  }
  return {invest, investLongTerm, navigateToInvest};
}
