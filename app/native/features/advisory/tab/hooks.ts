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

/** The investor has funds here, but their SIP details haven't loaded. This must not look like having no SIPs. */
export function useAreSipsUnknown() {
  const {isInitial} = useAdvisorySipDetails();
  return useWealthData().internalMF.current_value !== 0 && !!isInitial;
}

export function personaOf(ofService: string | null | undefined, lastInvestment: string | null | undefined) {
  if (ofService) return String(ofService).toUpperCase();
  if (!lastInvestment) return getFRC().isExpZeroState ? NEW_EXPERIMENT_ZERO_STATE_USER : NEW_USER;
  return getDateDiff(dayjs(), readDate(lastInvestment)) >= NUMBER_180 ? DORMANT_USER : ENGAGED_USER;
}

/** Whether somebody is a new, a dormant or an active investor: as the service says, or else judged by the last investment. */
export function useUserPersona() {
  const ofService = useAppSelector(state => state.advisoryTab.layout.user_persona);
  const {last_investment_date} = useAdvisorySipDetails();
  const isUnknown = useAreSipsUnknown() && !ofService;
  // Somebody with funds must not be treated as new only because their details failed to load.
  return isUnknown ? NEW_EXPERIMENT_ZERO_STATE_USER : personaOf(ofService, last_investment_date);
}

const NOTHING_SCHEDULED = {investments: '0', totalInvestmentValue: 0, investedSipSum: 0, investedOtiSum: 0};

/** The scheduled investments, if another screen has loaded them. They are kept while the list is reloading. */
export function useScheduledInvestments() {
  const list = useAppSelector(state => state.transactions.allTransactions);
  const [known, setKnown] = useState(list);
  if (list && list !== known) setKnown(list);
  return known ? scheduledInvestmentsHelper(known) : NOTHING_SCHEDULED;
}

// Some widgets are only for some investors. The section bar asks the same functions, so that it lists only those shown.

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

/** The advisers answer by e-mail, so a question needs an address. */
export const useHasEmail = () => useAppSelector(({user}) => !!user.emailContact?.communication_id);

/** Starts an investment from a widget, in the long-term plan unless another is given. */
export function useAdvisoryInvest() {
  const {investLongTerm} = useInvest();
  const invest = (known: InvestParams) => investLongTerm({...known, from: INVEST_FLOWS.ADVISORY_INVEST});
  return {
    invest,
    /** Like `invest`, but also reports that a suggestion was followed. */
    startSipRoute(known: InvestParams) {
      InsightEvents.onClick.advisoryMileStoneSip('Advisory Milestone SIP');
      invest(known);
    },
  };
}
