import {ProductAccountStatus} from '#/domain/accountConstants';
import {getMemberDetailById} from '#/domain/members';
import {catchUpWithWealth} from '#/features/portfolio/wealth/catchUp';
import {HTTP_ERROR_STATUS_CODE, type HttpOptions} from '#/services/client';
import {createRequestThunk} from '#/services/requestThunk';
import {guardPerson} from '#/state/guard';
import {dispatch, getState} from '#/state/store';
import * as api from './api';
import type {Broker} from './constants';
import {findUnfinishedSwitches} from './orders/unfinishedSwitches';
import type {ReinvestPlan} from './records';

const NAME = 'mutualFund/portfolioAudit';

export const getAuditEligibilityStatus = createRequestThunk(
  `${NAME}/getAuditEligibilityStatus`,
  async ({memberId, productAccountId}: {memberId: string; productAccountId: string}) => {
    const {getAuditBlockStatusForMember} = await import('./blocks');
    // Handles failures itself: nobody is waiting for this check, and the summary repeats it.
    return getAuditBlockStatusForMember(memberId, productAccountId, {
      handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL,
    });
  },
);

type ReportRequest = {
  options?: HttpOptions;
  /** The version of the family's finances that the report is loaded for. */
  wealthVersion?: number;
  /** Also reloads the totals if they are older: the report is shown as a share of them, and may include a newer import. */
  checksTotals?: boolean;
};

/** Loads only the report. Screens use `fetchExitRecommendations`. */
export const fetchReport = createRequestThunk(
  `${NAME}/fetchExitRecommendations`,
  async ({options, checksTotals}: ReportRequest) => {
    const isSamePerson = guardPerson();
    const [{data}, switches] = await Promise.all([
      api.getExitRecommendations(options),
      findUnfinishedSwitches(options),
    ]);
    if (checksTotals && isSamePerson()) await catchUpWithWealth();
    return {recommendations: data, switches, userData: getState().user.meJsonResponse};
  },
);

function accountOf(memberId: string) {
  const accounts = getMemberDetailById(getState(), memberId)?.product_accounts ?? [];
  const active = accounts.find(
    ({status, product_type}) => status === ProductAccountStatus.active && product_type === 'MF',
  );
  return (active ?? accounts[0])?.id ?? '';
}

/**
 * Loads the report, and then checks what keeps the investors from acting. Done earlier, the report would
 * overwrite the result.
 */
export const fetchExitRecommendations =
  (request: ReportRequest = {}) =>
  async () => {
    const isSamePerson = guardPerson();
    const result = await dispatch(fetchReport(request));
    if (fetchReport.fulfilled.match(result) && isSamePerson())
      for (const {investor_id: memberId, product_account_id} of result.payload.recommendations.exits) {
        const productAccountId = product_account_id || accountOf(memberId);
        dispatch(getAuditEligibilityStatus({memberId, productAccountId}));
      }
    return result;
  };

export const fetchTransactions = createRequestThunk(
  `${NAME}/fetchTransactions`,
  async ({options}: {options?: HttpOptions}) => (await api.getTransactions({}, options)).data,
);

type SplitRequest = {
  offeringsData: ReinvestPlan[];
  investorId: string;
  productAccountId: string;
  broker: Broker;
};

export const fetchReinvestmentFunds = createRequestThunk(
  `${NAME}/fetchReinvestmentFunds`,
  ({offeringsData, investorId}: SplitRequest) =>
    api.getInvestFundsForOfferings(
      offeringsData.map(plan => ({...plan, investorId})),
      getState().user.isAdvisory,
    ),
);

export const fetchLiquidFunds = createRequestThunk(
  `${NAME}/fetchLiquidFunds`,
  async ({amcCodes}: {amcCodes: string[]; investorId: string}) => {
    const {searchLiquidFunds} = await import('./liquidFunds');
    return {response: await searchLiquidFunds(getState().user.isAdvisory), amcCodes};
  },
);

export const fetchInternalExitLoad = createRequestThunk(
  `${NAME}/fetchInternalExitLoad`,
  async (request: api.InternalExitLoadRequest) => (await api.getInternalFundsExitLoad(request)).data,
);

export const fetchExternalExitLoad = createRequestThunk(
  `${NAME}/fetchExternalExitLoad`,
  (request: Parameters<typeof api.getExternalFundsExitLoad>[0] & {investorId: string}) =>
    api.getExternalFundsExitLoad(request),
);

export const clearPortfolioAuditLock = createRequestThunk(
  `${NAME}/portfolioAuditClearLock`,
  async () => (await api.clearPortfolioAuditLock({type: 'all'})).status,
);
