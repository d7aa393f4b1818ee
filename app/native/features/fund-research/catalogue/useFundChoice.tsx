import {type ButtonAction, KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {getMemberDetailById} from '#/domain/members';
import {getDIYDefaultPlans} from '#/features/offerings/fundSplit';
import {getOfferingList} from '#/features/portfolio/wealth/plans';
import {hasOfferings} from '#/features/portfolio/wealth/wealthStatus';
import {useStackNavigation} from '#/state/hooks';
import {getState, type RootState} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {hideMFFactsheet, showMFFactsheet} from '../factsheet/overlay';
import {canBuy, canOrder, oneTimeAndSip, signupButton} from '../investing/footerButtons';
import {addToSelection, type FundChoice, startOneFundInvestment} from '../investing/handOver';
import {useInvestSheet} from '../investing/useInvestSheet';
import type {CatalogueParams} from '../params';
import type {FundKey, FundRecord} from '../records';
import {addedAmountOf} from './CatalogueCard';

/** The account that the caller has named, else the member's first. */
export function accountOf(state: RootState, {investorId, productAccountId}: CatalogueParams) {
  const accounts = getMemberDetailById(state, investorId)?.product_accounts;
  return accounts?.find(({id}) => id === productAccountId) ?? accounts?.[0];
}

/** What becomes of a fund that is pressed in the catalogue. The owner draws `investSheet`. */
export function useFundChoice(params: CatalogueParams) {
  const navigation = useStackNavigation();

  const [onAddFund] = useOnePress(async (isCurrent, choice: FundChoice) => {
    const {isInvestDiy, isInvestDiyApiCall} = getState().investMf;
    if (!isInvestDiy || isInvestDiyApiCall) {
      addToSelection(choice);
      hideMFFactsheet();
      return navigation.navigate('invest_mf', params);
    }
    const place = {offeringCode: choice.selectedOption?.key ?? '', investorId: params.investorId ?? ''};
    const plan = await startOneFundInvestment(choice, place, isCurrent);
    if (plan) navigation.navigate('invest_mf', {...params, ...plan});
  });
  const {openInvestSheet, investSheet} = useInvestSheet(onAddFund);

  function askForAmount(fund: FundRecord, type: string | undefined) {
    const plans = getOfferingList({state: getState(), withDefaultOffering: true, withAlaCarteDefault: true});
    openInvestSheet({
      fund,
      type,
      initialValue: addedAmountOf(getState(), fund),
      diyPlanList: getDIYDefaultPlans(plans, fund, hasOfferings()),
    });
  }

  function getButtonActions(fund: FundRecord): ButtonAction[] {
    const account = accountOf(getState(), params);
    if (!canOrder(account)) return [signupButton(account, 'add_fund', 'complete-signup-fact-sheet-search')];

    const {isInvestDiy, isInvestDiyApiCall, newInvestmentInstructionForm: form} = getState().investMf;
    // One investment is all one-time or all SIP. A form that never got its first fund has no say.
    const formType = isInvestDiy && !isInvestDiyApiCall ? undefined : form?.instructionType;
    if (isInvestDiy)
      return oneTimeAndSip(
        type => canBuy(fund, type) && type === (formType || type),
        type => askForAmount(fund, type),
      );
    return [
      {
        label: 'Invest in this Fund',
        testID: 'invest-plan',
        disabled: !canBuy(fund, formType),
        onPress: () => askForAmount(fund, formType),
      },
    ];
  }

  const openFactsheet = (key: FundKey) =>
    showMFFactsheet({
      ...key,
      options: {footer: fund => <KvFooterButton buttonActions={getButtonActions(fund)} />},
    });

  return {openFactsheet, investSheet};
}
