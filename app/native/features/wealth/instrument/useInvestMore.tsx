import {useIsFocused, useNavigation} from '@react-navigation/native';
import type {StackNavigationProp} from '@react-navigation/stack';
import {type ReactNode, useEffect, useEffectEvent} from 'react';
import {KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {INVEST_FLOWS, ONETIME} from '#/domain/investConstants';
import {accountOf, exchangeOf} from '#/domain/members';
import {oneTimeAndSip} from '#/features/fund-research/investing/FundFooter';
import {type FundChoice, startOneFundInvestment} from '#/features/fund-research/investing/handOver';
import {useInvestSheet} from '#/features/fund-research/investing/useInvestSheet';
import {showMFFactsheet} from '#/features/funds/factsheet';
import {isProviderAllowedToInvest} from '#/features/funds/listing';
import type {FundRecord} from '#/features/funds/records';
import {investActions} from '#/features/invest/investMfSlice';
import {usePlan} from '#/features/portfolio/hooks';
import {userActions} from '#/features/portfolio/user/userSlice';
import {investJourneyEvents} from '#/services/analytics/investEvents';
import type {Routes} from '#/state/routes';
import {dispatch, useAppSelector} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import type {Holding} from '../holdings/rows';

const {INVEST, INVESTMENT_SUMMARY} = INVEST_FLOWS;

type Choice = {investorId?: string; productAccountId?: string};

/** Whether the chosen investor and account are the holding's own. */
const isOwnerChosen = ({member_id, product_account_id}: Holding, {investorId, productAccountId}: Choice) =>
  !!investorId &&
  investorId === member_id &&
  (!product_account_id || product_account_id === productAccountId);

/**
 * Invests more in a fund, within its plan: choose the investor, see the factsheet, enter the amount, and go
 * on to the wizard. After choosing, the investor is passed in `chosen`, and `hasChosen` is true once. The
 * caller must draw `investSheet`.
 */
export function useInvestMore(holding: Holding, chosen: Choice, hasChosen: boolean) {
  const navigation = useNavigation<StackNavigationProp<Routes, 'instrument_summary'>>();
  const isFocused = useIsFocused();
  const offeringCode = holding.offering ?? undefined;
  const fundId = holding.annotations?.fund_id?.toString();
  const intent = {
    plan_name: usePlan(offeringCode, {withStructuredPlan: true})?.template?.name,
    transact_intent: INVEST,
  };

  const [navigateToNextRoute] = useOnePress(async (isCurrent, choice: FundChoice) => {
    const {investorId, productAccountId} = chosen;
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
      productAccountId,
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
    seeFactsheet(fund => <Footer fund={fund} chosen={chosen} onChoose={type => chooseType(fund, type)} />);

  function navigateToCustomRoute() {
    investJourneyEvents.onClick.investMoreClick(intent);
    if (isOwnerChosen(holding, chosen)) return navigateToFactsheet();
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
    // Clear the choice, so that home shows all investors again.
    dispatch(userActions.invalidateCurrentInvestor());
    if (chosen.investorId) navigateToFactsheet();
  });
  useEffect(() => {
    if (hasChosen && isFocused) goOn();
  }, [hasChosen, isFocused]);

  return {investMore: navigateToCustomRoute, seeFactsheet: () => seeFactsheet(), investSheet};
}

type FooterProps = {fund: FundRecord; chosen: Choice; onChoose: (type: string) => void};

function Footer({fund, chosen, onChoose}: FooterProps) {
  const account = useAppSelector(state => accountOf(state, chosen.investorId, chosen.productAccountId));
  const isProviderAllowed = isProviderAllowedToInvest(fund.fulfillment_providers, exchangeOf(account));
  const canBuy = (type: string | undefined) =>
    isProviderAllowed && !!(type === ONETIME ? fund.is_investment_allowed : fund.is_sip_allowed);
  return <KvFooterButton buttonActions={oneTimeAndSip(canBuy, onChoose)} />;
}
