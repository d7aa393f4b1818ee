/*
 * Connects a fund's factsheet to the invest wizard. `navigateToFactsheet` opens the factsheet with
 * a footer made here; its buttons open the amount sheet, and the confirmed choice comes back to
 * `navigateToNextRoute`, which prepares the investment in the store before it navigates. The place
 * that shows the fund decides the footer's options and the wizard's title.
 */
import {INVEST_FLOWS} from '#/domain/investConstants';
import {ALA_CARTE} from '#/domain/offeringConstants';
import {showMFFactsheet} from '#/features/funds/factsheet';
import type {FundKey, FundRecord} from '#/features/funds/records';
import {investActions} from '#/features/invest/investMfSlice';
import {getPrimaryInvestor} from '#/features/portfolio/user/investors';
import {useStackNavigation} from '#/state/hooks';
import {dispatch, useAppSelector} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {FundFooter, oneTimeAndSip} from '../investing/FundFooter';
import {type FundChoice, startOneFundInvestment} from '../investing/handOver';
import {useInvestSheet} from '../investing/useInvestSheet';

type Place = {flow: string; signupTestID: string; allowsUnknown?: boolean; title?: string};

/** What is different for each place that shows funds. */
const PLACES = {
  watchlist: {flow: 'explore_mf', signupTestID: 'complete-signup-fact-sheet-search', allowsUnknown: true},
  search: {flow: 'search_feature', signupTestID: 'complete-signup-fact-sheet'},
  explore: {flow: 'explore_mf', signupTestID: 'complete-signup-fact-sheet', title: 'Invest'},
} satisfies Record<string, Place>;

/**
 * The first product account of the primary investor, or undefined if there is no investor or no
 * account.
 */
export const usePrimaryProductAccount = () =>
  useAppSelector(state => getPrimaryInvestor(state)?.product_accounts?.[0]);

/**
 * Leads from a fund's factsheet to the amount, and on to the invest wizard, for the family's first account.
 * The component that uses this must draw `investSheet`.
 */
export function useFundInvest(place: keyof typeof PLACES) {
  // The title is meant for the wizard; the other options go to the footer.
  const {title, ...footerOptions}: Place = PLACES[place];
  const navigation = useStackNavigation();
  const account = usePrimaryProductAccount();

  const [navigateToNextRoute] = useOnePress(async (isCurrent, choice: FundChoice) => {
    const investorId = account?.member_id;
    if (!investorId) return;
    const plan = await startOneFundInvestment(choice, {offeringCode: ALA_CARTE, investorId}, isCurrent);
    // Without a plan the store isn't ready for the wizard, or the investor has left, so stay where
    // they are.
    if (!plan) return;
    navigation.navigate('invest_mf', {
      ...plan,
      ...(title && {title}),
      flow: INVEST_FLOWS.INVEST,
      isInvestDIY: true,
      investorId,
      productAccountId: account.id,
    });
  });
  const {openInvestSheet, investSheet} = useInvestSheet(navigateToNextRoute, ALA_CARTE);

  const footer = (fund: FundRecord) => (
    <FundFooter
      {...footerOptions}
      fund={fund}
      account={account}
      getButtonActions={canBuy => oneTimeAndSip(canBuy, type => openInvestSheet({fund, type}))}
    />
  );

  function navigateToFactsheet(key: FundKey) {
    // `InvestModal` only adds the instruction type to the choice when this flag is set, and
    // `startOneFundInvestment` gives up without one. It must therefore be set before the investor
    // can confirm an amount.
    dispatch(investActions.setIsInvestDiy(true));
    showMFFactsheet({...key, options: {footer}});
  }

  return {navigateToFactsheet, investSheet};
}
