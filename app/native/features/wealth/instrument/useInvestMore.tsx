import {useIsFocused, useNavigation} from '@react-navigation/native';
import type {StackNavigationProp} from '@react-navigation/stack';
import {type ReactNode, useEffect, useEffectEvent} from 'react';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {INVEST_FLOWS, ONETIME} from '#/domain/investConstants';
import {investJourneyEvents} from '#/features/engagement/analytics/investEvents';
import {showMFFactsheet} from '#/features/fund-research/factsheet/overlay';
import {isProviderAllowedToInvest} from '#/features/fund-research/funds';
import {oneTimeAndSip} from '#/features/fund-research/investing/FundFooter';
import {type FundChoice, startOneFundInvestment} from '#/features/fund-research/investing/handOver';
import {useInvestSheet} from '#/features/fund-research/investing/useInvestSheet';
import type {FundRecord} from '#/features/fund-research/records';
import {investActions} from '#/features/invest/investMfSlice';
import {usePlan} from '#/features/portfolio/hooks';
import type {Routes} from '#/state/routes';
import {dispatch, getState, useAppSelector} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import type {Holding} from '../holdings/rows';

const {INVEST, INVESTMENT_SUMMARY} = INVEST_FLOWS;

/** The investor who is chosen may be left from somebody else's order. */
function isOwnerChosen({member_id, product_account_id}: Holding) {
  const {currentInvestorId, selectedProductAccountId} = getState().user;
  const isSameAccount = !product_account_id || product_account_id === selectedProductAccountId;
  return !!currentInvestorId && currentInvestorId === member_id && isSameAccount;
}

/**
 * More of a fund, in its plan: the investor, the factsheet, the amount, the wizard. `hasChosen` says that the choice of
 * an investor has just come back. The owner draws `investSheet`.
 */
export function useInvestMore(holding: Holding, hasChosen: boolean) {
  const navigation = useNavigation<StackNavigationProp<Routes, 'instrument_summary'>>();
  const isFocused = useIsFocused();
  const offeringCode = holding.offering ?? undefined;
  const fundId = holding.annotations?.fund_id?.toString();
  const intent = {
    plan_name: usePlan(offeringCode, {withStructuredPlan: true})?.template?.name,
    transact_intent: INVEST,
  };

  const [navigateToNextRoute] = useOnePress(async (isCurrent, choice: FundChoice) => {
    const {currentInvestorId: investorId, selectedProductAccountId} = getState().user;
    if (!investorId || !offeringCode) return;
    const plan = await startOneFundInvestment(choice, {offeringCode, investorId}, isCurrent);
    if (!plan) return;
    navigation.navigate('invest_mf', {
      ...plan,
      flow: INVEST,
      title: 'Invest',
      isInvestDIY: true,
      from: INVESTMENT_SUMMARY,
      investorId,
      productAccountId: selectedProductAccountId ?? undefined,
    });
  });
  const {openInvestSheet, investSheet} = useInvestSheet(navigateToNextRoute, offeringCode);

  function chooseType(fund: FundRecord, type: string) {
    const investment_type = type === ONETIME ? 'One Time' : 'SIP';
    investJourneyEvents.onClick.factsheetInvestClick({...intent, investment_type});
    openInvestSheet({fund, type});
  }

  function seeFactsheet(footer?: (fund: FundRecord) => ReactNode) {
    dispatch(investActions.setIsInvestDiy(true));
    showMFFactsheet({fundId, options: {footer}});
  }

  const navigateToFactsheet = () =>
    seeFactsheet(fund => <Footer fund={fund} onChoose={type => chooseType(fund, type)} />);

  function navigateToCustomRoute() {
    investJourneyEvents.onClick.investMoreClick(intent);
    if (isOwnerChosen(holding)) return navigateToFactsheet();
    navigation.navigate('select_product_account', {
      flow: INVEST,
      from: INVESTMENT_SUMMARY,
      offeringCode,
      productAccountId: holding.product_account_id ?? undefined,
      showFactSheet: true,
    });
  }

  const goOn = useEffectEvent(() => {
    navigation.setParams({showFactSheet: false});
    if (getState().user.currentInvestorId) navigateToFactsheet();
  });
  useEffect(() => {
    if (hasChosen && isFocused) goOn();
  }, [hasChosen, isFocused]);

  return {investMore: navigateToCustomRoute, seeFactsheet: () => seeFactsheet(), investSheet};
}

function Footer({fund, onChoose}: {fund: FundRecord; onChoose: (type: string) => void}) {
  const isProviderAllowed = useAppSelector(state =>
    isProviderAllowedToInvest(fund.fulfillment_providers, state),
  );
  const canBuy = (type: string | undefined) =>
    isProviderAllowed && !!(type === ONETIME ? fund.is_investment_allowed : fund.is_sip_allowed);
  return <KvFooterButton buttonActions={oneTimeAndSip(canBuy, onChoose)} />;
}
