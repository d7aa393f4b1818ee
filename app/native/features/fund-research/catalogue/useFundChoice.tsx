import {RECURRING} from '#/domain/investConstants';
import {accountOf} from '#/domain/members';
import {hideMFFactsheet, showMFFactsheet} from '#/features/funds/factsheet';
import type {FundKey, FundRecord} from '#/features/funds/records';
import {getDIYDefaultPlans} from '#/features/offerings/fundSplit';
import {getOfferingList} from '#/features/portfolio/wealth/plans';
import {hasOfferings} from '#/features/portfolio/wealth/wealthStatus';
import {useStackNavigation} from '#/state/hooks';
import {getState, type RootState, useAppSelector} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {FundFooter, oneTimeAndSip} from '../investing/FundFooter';
import {addToSelection, type FundChoice, startOneFundInvestment} from '../investing/handOver';
import {useInvestSheet} from '../investing/useInvestSheet';
import type {CatalogueParams} from '../params';
import {addedAmountOf} from './CatalogueCard';
import {transferOf} from './purpose';
import {handleInvestInSwitchOrStp} from './transferTarget';

/** What happens when a fund in the catalogue is pressed. The component that uses this must draw `investSheet`. */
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

  const footer = (fund: FundRecord) => (
    <Footer fund={fund} params={params} choose={type => askForAmount(fund, type)} />
  );
  const openFactsheet = (key: FundKey) => showMFFactsheet({...key, options: {footer}});

  return {openFactsheet, investSheet};
}

/** All funds of an investment are either one-time or SIPs. Undefined if the form hasn't got its first fund yet. */
const settledTypeOf = ({
  investMf: {isInvestDiy, isInvestDiyApiCall, newInvestmentInstructionForm},
}: RootState) =>
  isInvestDiy && !isInvestDiyApiCall ? undefined : newInvestmentInstructionForm?.instructionType;

type FooterProps = {fund: FundRecord; params: CatalogueParams; choose: (type: string | undefined) => void};

function Footer({fund, params, choose}: FooterProps) {
  const account = useAppSelector(state => accountOf(state, params.investorId, params.productAccountId));
  const isInvestDiy = useAppSelector(state => state.investMf.isInvestDiy);
  const settled = useAppSelector(settledTypeOf);
  const transfer = transferOf(params);
  return (
    <FundFooter
      fund={fund}
      account={account}
      flow="add_fund"
      signupTestID="complete-signup-fact-sheet-search"
      getButtonActions={canBuy => {
        if (transfer)
          return [
            {
              label: 'Switch to this Fund',
              testID: 'invest-plan',
              disabled: !canBuy(RECURRING),
              onPress: () => handleInvestInSwitchOrStp(fund, transfer),
            },
          ];
        if (isInvestDiy) return oneTimeAndSip(type => canBuy(type) && type === (settled || type), choose);
        return [
          {
            label: 'Invest in this Fund',
            testID: 'invest-plan',
            disabled: !canBuy(settled),
            onPress: () => choose(settled),
          },
        ];
      }}
    />
  );
}
