import dayjs from 'dayjs';
import {useState} from 'react';
import {FEE_MODE_ADVISORY} from '#/domain/accountConstants';
import {getDateDiff, readDate} from '#/domain/dates';
import {INVEST_FLOWS} from '#/domain/investConstants';
import {NUMBER_180} from '#/domain/numbers';
import {InsightEvents} from '#/features/dashboards/events';
import {useInvest} from '#/features/offerings/hooks/useInvest';
import type {InvestParams} from '#/features/offerings/nextRoutes';
import {useWealthData} from '#/features/portfolio/hooks';
import {
  DORMANT_USER,
  ENGAGED_USER,
  NEW_EXPERIMENT_ZERO_STATE_USER,
  NEW_USER,
} from '#/features/portfolio/insights/insightConstants';
import {getFRC, scheduledInvestmentsHelper} from '#/features/portfolio/insights/insights';
import {useAppSelector} from '#/state/store';

export const useAdvisorySipDetails = () => useAppSelector(state => state.advisoryTab.sipDetails);

/** The investor has funds with us, and what their SIPs are has not come: that isn't the same as having none. */
export function useAreSipsUnknown() {
  const {isInitial} = useAdvisorySipDetails();
  return useWealthData().internalMF.current_value !== 0 && !!isInitial;
}

export function personaOf(ofService: string | null | undefined, lastInvestment: string | null | undefined) {
  if (ofService) return String(ofService).toUpperCase();
  if (!lastInvestment) return getFRC().isExpZeroState ? NEW_EXPERIMENT_ZERO_STATE_USER : NEW_USER;
  return getDateDiff(dayjs(), readDate(lastInvestment)) >= NUMBER_180 ? DORMANT_USER : ENGAGED_USER;
}

/** Whether the investor begins, has stopped or invests: as the service says, else by the last investment. */
export function useUserPersona() {
  const ofService = useAppSelector(state => state.advisoryTab.layout.user_persona);
  const {last_investment_date} = useAdvisorySipDetails();
  const isUnknown = useAreSipsUnknown() && !ofService;
  // Who holds funds with us is no beginner with nothing because their details failed to come.
  return isUnknown ? NEW_EXPERIMENT_ZERO_STATE_USER : personaOf(ofService, last_investment_date);
}

const NOTHING_SCHEDULED = {investments: '0', totalInvestmentValue: 0, investedSipSum: 0, investedOtiSum: 0};

/** What is scheduled, as far as other screens have loaded it. It stays while the list is being loaded anew. */
export function useScheduledInvestments() {
  const list = useAppSelector(state => state.transactions.allTransactions);
  const [known, setKnown] = useState(list);
  if (list && list !== known) setKnown(list);
  return known ? scheduledInvestmentsHelper(known) : NOTHING_SCHEDULED;
}

// Some widgets are for some investors only, and so are their entries in the section bar.

export function useHasPlanChoice() {
  const feeMode = useAppSelector(({user}) => user.userDetailsResponse?.subscription?.fee_mode);
  const persona = useUserPersona();
  return feeMode !== FEE_MODE_ADVISORY && (persona === NEW_USER || persona === DORMANT_USER);
}

export function useHasLapsedSip() {
  const {totalInvestmentValue} = useScheduledInvestments();
  const {current_value} = useAdvisorySipDetails();
  return totalInvestmentValue <= 0 && !!Number(current_value);
}

export function useHasOutsideInsight() {
  const hasLabels = useAppSelector(({uds}) => Object.keys(uds.generalLabels).length > 0);
  return useWealthData().wealthState === 'onlyExternalFunds' && hasLabels;
}

/** The advisers answer questions by e-mail. */
export const useHasEmail = () => useAppSelector(({user}) => !!user.emailContact?.communication_id);

/** Begins an investment from a widget: in the long-term plan, unless it names another. */
export function useAdvisoryInvest() {
  const {investLongTerm} = useInvest();
  const invest = (known: InvestParams) => investLongTerm({...known, from: INVEST_FLOWS.ADVISORY_INVEST});
  return {
    invest,
    /** The same, counted as an action that was suggested. */
    startSipRoute(known: InvestParams) {
      InsightEvents.onClick.advisoryMileStoneSip('Advisory Milestone SIP');
      invest(known);
    },
  };
}
