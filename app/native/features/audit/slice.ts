/*
 * Holds a family's audit advice by investor, in one map for internal funds and one for external
 * funds, and takes each record from the advice through the choice of exits, the split and the exit
 * loads to the order. A new report replaces both maps, and a new choice of exits voids the figures
 * computed from the earlier one. Requests for a split or exit loads leave their id in the record's
 * `awaited`, and an answer is stored only while that id is still there. Placed orders, audit
 * cancellations and a cleared lock mark the report as not fetched. The helpers change the records
 * they are handed, which works because the reducers run on Immer drafts.
 */
import {createSlice, type PayloadAction, type Reducer} from '@reduxjs/toolkit';
import {cancelOrSkipTransaction} from '#/features/transactions/transactionsSlice';
import type {TaxOnGains} from '#/features/withdraw/records';
import {type Awaited, latestAnswers} from '#/services/wantedAnswers';
import {
  BROKER_TYPES,
  type Broker,
  DATA_STATE,
  type DataState,
  PROCESS_STATE,
  type ProcessState,
} from './constants';
import {convertLiquidFunds, convertReinvestFunds} from './converters';
import {exitFundsOf, exitLoadKey, getNearestDate} from './figures';
import {
  createExternalFundsRebalanceInfo,
  createInfo,
  createInternalFundsRebalanceInfo,
  getTransactionSummary,
  totalOfSelected,
} from './rebalanceInfo';
import type {
  AcceptedSwitch,
  AuditExitFund,
  AuditRecommendations,
  AuditTransactionTotals,
  GainsAndTax,
  OutsideExitLoad,
  RebalanceInfo,
  RebalanceInfos,
  SuccessfulOffering,
} from './records';
import {
  clearPortfolioAuditLock,
  fetchExternalExitLoad,
  fetchInternalExitLoad,
  fetchLiquidFunds,
  fetchReinvestmentFunds,
  fetchReport,
  fetchTransactions,
  getAuditEligibilityStatus,
} from './thunks';

const {NOT_FETCHED, FETCHING, FETCHED, ERROR} = DATA_STATE;

/**
 * An investor can have a record in both maps, each with its own status, selection, loads and retry
 * count. The flags at this level describe the report and the transactions of the whole family.
 */
type AuditState = {
  isExitRecommendationsFetched: DataState;
  /**
   * Concerns requests for the report only, and this slice does no more than clear it. Each record
   * has an `awaited` of its own for the split and the exit loads.
   */
  awaited: Awaited;
  /** The version of the family's finances when the report was last asked for. */
  wealthVersion: number;
  isTransactionFetched: DataState;
  /** What each investor has ordered since the report's last action. */
  transactionSummary: Record<string, AuditTransactionTotals>;
  /** The advice by investor, on funds held through Kovantra and on those held elsewhere. */
  internalRebalanceInfo: RebalanceInfos;
  externalRebalanceInfo: RebalanceInfos;
  /** The result of the last order. It is kept here because the next report replaces the records above. */
  lastOrder: RebalanceInfo | null;
  /** YYYY-MM-DD */
  nextAuditOn: string;
  /** `can_regenerate` is undefined until the first report. */
  auditLock: {allActionsTaken: boolean; lastActionOn: string | null; can_regenerate?: boolean};
};

const initialState: AuditState = {
  isExitRecommendationsFetched: NOT_FETCHED,
  awaited: {},
  wealthVersion: 0,
  isTransactionFetched: NOT_FETCHED,
  transactionSummary: {},
  internalRebalanceInfo: {},
  externalRebalanceInfo: {},
  lastOrder: null,
  nextAuditOn: '',
  auditLock: {allActionsTaken: false, lastActionOn: null},
};

type StatusChange = PayloadAction<{selectedInvestorId: string; status: ProcessState}>;
type OrderDates = {memberId: string; withdrawalDate: string; reinvestmentDate: string};
type OrderResult = OrderDates & {failedOfferings: string[]; successOfferings: SuccessfulOffering[]};

/**
 * Returns the map itself and not a copy, so changes to its records reach the state. A broker other
 * than the internal one means the external map.
 */
const sideOf = (state: AuditState, broker: Broker) =>
  broker === BROKER_TYPES.INTERNAL ? state.internalRebalanceInfo : state.externalRebalanceInfo;

/**
 * Works out from which day the investor's orders count. `fetchTransactions.fulfilled` relies on
 * `lastActionOn`, and null there means that nothing is added up.
 */
function lockOf({portfolio_audit: audit}: AuditRecommendations): AuditState['auditLock'] {
  const actions = audit?.investors_action ?? {};
  // A null day becomes an empty list, which `flatMap` removes. Days of 2023-01-01, 2023-03-01 and
  // null leave two, of which 2023-03-01 is taken.
  const days = [actions.internal, actions.external]
    .flatMap(side => Object.values(side ?? {}))
    .flatMap(day => day || []);
  // The keys are counted, not the days: sides that are present but empty give null, while the day
  // of the last notification is used only if there are no sides at all.
  return {
    allActionsTaken: Boolean(audit?.all_actions_taken_on),
    lastActionOn: Object.keys(actions).length ? getNearestDate(days) : (audit?.last_notification_on ?? null),
    can_regenerate: audit?.can_regenerate ?? true,
  };
}

/**
 * Marks the report and the transactions as needing a new load but leaves the records, so the old
 * advice can still be read meanwhile. Clearing `awaited` means that no earlier report request is
 * waited for any longer.
 */
function outdateReport(state: AuditState) {
  state.isExitRecommendationsFetched = NOT_FETCHED;
  state.isTransactionFetched = NOT_FETCHED;
  state.awaited = {};
}

/** Back to the state before the first report. Empty advice in a loaded report would mean that everything is healthy. */
function dropReport(state: AuditState) {
  state.internalRebalanceInfo = {};
  state.externalRebalanceInfo = {};
  // The initial lock has no `can_regenerate`, so it becomes undefined again. `lockOf` never leaves
  // it so, which lets readers tell a missing report from an empty one.
  state.auditLock = {...initialState.auditLock};
}

/** Only a new report can tell what is left to sell. */
function doubtReport(state: AuditState) {
  dropReport(state);
  outdateReport(state);
}

const allRecords = (state: AuditState) => [
  ...Object.values(state.internalRebalanceInfo),
  ...Object.values(state.externalRebalanceInfo),
];

/** Once ordered, a record stays complete. Otherwise its funds could be sold again. */
function setStatus(info: RebalanceInfo | undefined, status: ProcessState) {
  // A missing or empty list of successful offerings leaves the status free to change, so an order
  // that failed completely can be opened again.
  if (info && !info.successOfferings?.length) info.status = status;
}

/** Until the sale and purchase after a switch are placed, they are all that the investor can act on among outside funds. */
function holdSwitch(state: AuditState, accepted: AcceptedSwitch) {
  const {memberId, productAccountId, plan: external} = accepted;
  // An existing record keeps its status, retry count and other fields, and only its external plan
  // and total are replaced. An investor without one gets a new record, so the switch shows even if
  // the report has no outside funds for them.
  state.externalRebalanceInfo[memberId] = {
    ...(state.externalRebalanceInfo[memberId] ?? createInfo(memberId, productAccountId, {external})),
    external,
    totalAmountForReview: totalOfSelected({external}),
    acceptedSwitch: accepted,
  };
  // The report may say that all actions were taken, but the sale and purchase after this switch
  // are still open.
  state.auditLock.allActionsTaken = false;
}

/** Changes the selected exits. Split, exit loads and tax were computed for others, so they and any pending answers are void. */
function select(info: RebalanceInfo, isSelected: (fund: AuditExitFund) => boolean) {
  // The test is given each fund before its flag changes, so it can take the earlier choice into
  // account. The total must be computed after this loop, or it would still include a fund just
  // removed.
  for (const fund of exitFundsOf(info)) fund.isSelected = isSelected(fund);
  info.totalAmountForReview = totalOfSelected(info);
  info.isReinvestFundsFetched = NOT_FETCHED;
  info.isExitLoadFetched = NOT_FETCHED;
  info.awaited = {};
}

/**
 * Shared by the order results of both sides. Without a record nothing happens, and `lastOrder`
 * keeps the earlier result.
 */
function recordOrder(
  state: AuditState,
  info: RebalanceInfo | undefined,
  result: Partial<RebalanceInfo>,
  isPlaced: boolean,
) {
  if (!info) return;
  Object.assign(info, result);
  info.status = isPlaced ? PROCESS_STATE.COMPLETE : PROCESS_STATE.IN_PROGRESS;
  // Counts successes as well as failures. A number above zero tells `fetchReport.rejected` that
  // there has been an order since the report was loaded.
  info.retryCount += 1;
  state.lastOrder = info;
  // A failed order changes nothing that was advised, so the report stays valid and the investor
  // can try again.
  if (isPlaced) outdateReport(state);
}

/**
 * Leaves out the fields whose names end in `_asset_classes`. All others are optional, since a row
 * of exit loads may come without gains.
 */
type Gains = Partial<Omit<TaxOnGains, `${string}_asset_classes`>>;

/**
 * Missing or null amounts count as 0 and texts become numbers, so '300.0' is stored as 300. A text
 * that isn't a number would give NaN.
 */
const gainsOf = (gains: Gains): GainsAndTax => ({
  longTermGains: Number(gains.long_term_gains ?? 0),
  longTermGainsTax: Number(gains.long_term_gains_tax ?? 0),
  shortTermGains: Number(gains.short_term_gains ?? 0),
  shortTermGainsTax: Number(gains.short_term_gains_tax ?? 0),
  taxableLongTermGains: Number(gains.taxable_long_term_gains ?? 0),
  taxableShortTermGains: Number(gains.taxable_short_term_gains ?? 0),
});

/**
 * Only adds to the loads in the record, so it relies on `askExitLoad` having emptied them. If two
 * rows have the same key, the later one wins. With no rows the state is still `FETCHED`, as there
 * is nothing to charge.
 */
function storeExitLoads(info: RebalanceInfo, rows: (Gains & Omit<OutsideExitLoad, 'product_account_id'>)[]) {
  for (const row of rows) {
    const {folio_number: folioNumber, fund_scheme_code: fundSchemeCode, exit_load_amount} = row;
    const exitLoadAmount = Number(exit_load_amount);
    const entry = {folioNumber, fundSchemeCode, exitLoadAmount, ...gainsOf(row)};
    // A row without a fund applies to the whole folio.
    info.exitLoad[fundSchemeCode ? exitLoadKey(folioNumber, fundSchemeCode) : folioNumber] = entry;
  }
  info.isExitLoadFetched = FETCHED;
}

type Asked = {arg: {investorId: string}; requestId: string};

/** The investor's record, if this is the answer to its latest request. */
function awaiting(infos: RebalanceInfos, answer: 'split' | 'exitLoad', {arg, requestId}: Asked) {
  // Gives undefined if the record is gone, if a newer request has put its id in place, or if
  // `select` has cleared the ids because the exits changed. Callers then drop the answer.
  const info = infos[arg.investorId];
  return info?.awaited?.[answer] === requestId ? info : undefined;
}

function askExitLoad(infos: RebalanceInfos, {arg, requestId}: Asked) {
  const info = infos[arg.investorId];
  if (!info) return;
  // The spread keeps the id of a split that may be loading at the same time. Without it, the
  // answer to that request would be dropped.
  info.awaited = {...info.awaited, exitLoad: requestId};
  info.isExitLoadFetched = FETCHING;
  // The old loads and tax go at once, so a failed request can't leave figures behind that belong
  // to an earlier one.
  info.exitLoad = {};
  info.taxOnWithdraw = undefined;
}

function failExitLoad(infos: RebalanceInfos, asked: Asked) {
  // The failure of a replaced request is ignored. Otherwise it would show an error while the newer
  // one is still loading.
  const info = awaiting(infos, 'exitLoad', asked);
  if (info) info.isExitLoadFetched = ERROR;
}

const slice = createSlice({
  name: 'mutualFund/portfolioAudit',
  initialState,
  reducers: {
    toggleStatusOfInternalInvestment(state, {payload}: StatusChange) {
      setStatus(state.internalRebalanceInfo[payload.selectedInvestorId], payload.status);
    },
    toggleStatusOfExternalInvestment(state, {payload}: StatusChange) {
      setStatus(state.externalRebalanceInfo[payload.selectedInvestorId], payload.status);
    },
    resetStatusForInvestment(state) {
      // Covers both maps, but `setStatus` leaves records with a successful offering as they are.
      for (const info of allRecords(state)) setStatus(info, PROCESS_STATE.NOT_STARTED);
    },
    /** Removes a fund from the exits, because the investor wants to keep it. */
    updateRecommendedExit(
      state,
      {payload}: PayloadAction<{broker: Broker; exitFund: Pick<AuditExitFund, 'folioNumber' | 'fundCode'>}>,
    ) {
      const {folioNumber, fundCode} = payload.exitFund;
      // The payload names no investor, so the record in progress decides whose fund is meant.
      // Folio and code must both match, because the same fund can be held in several folios.
      // Testing `isSelected` first keeps the earlier removals: taking out B and then D leaves both
      // unselected.
      for (const info of Object.values(sideOf(state, payload.broker)))
        if (info.status === PROCESS_STATE.IN_PROGRESS)
          select(
            info,
            fund => fund.isSelected && !(fund.folioNumber === folioNumber && fund.fundCode === fundCode),
          );
    },
    resetSelectedRecommendedExits(state, {payload}: PayloadAction<{broker: Broker; investorId: string}>) {
      const info = sideOf(state, payload.broker)[payload.investorId];
      // Selecting everything also voids the split and the loads, even if nothing had been removed
      // before.
      if (info) select(info, () => true);
    },
    setInternalAuditOrderStatus(state, {payload: {memberId, ...result}}: PayloadAction<OrderResult>) {
      // An order that went through in part counts as placed: one successful offering is enough to
      // complete the record and outdate the report.
      recordOrder(state, state.internalRebalanceInfo[memberId], result, result.successOfferings.length > 0);
    },
    /** The result of selling outside funds on an exchange. */
    setRIAExternalAuditOrderStatus(state, {payload: {memberId, ...result}}: PayloadAction<OrderResult>) {
      recordOrder(state, state.externalRebalanceInfo[memberId], result, result.successOfferings.length > 0);
    },
    keepAcceptedSwitch(state, {payload}: PayloadAction<AcceptedSwitch>) {
      holdSwitch(state, payload);
    },
    /** An order may have gone through without an answer. */
    doubtRecommendations: doubtReport,
    setExternalAuditOrderStatus(
      state,
      {
        payload: {memberId, isSuccess, ...dates},
      }: PayloadAction<OrderDates & {isSuccess: boolean; switchDate: string}>,
    ) {
      const successOfferings = [{hasStaggeredInstruction: false, offeringCode: BROKER_TYPES.EXTERNAL}];
      recordOrder(state, state.externalRebalanceInfo[memberId], {...dates, successOfferings}, isSuccess);
    },
  },
  extraReducers: builder => {
    builder.addCase(fetchReport.pending, (state, {meta}) => {
      // A request without a version keeps the earlier one. The records stay while the new report
      // is loading.
      state.wealthVersion = meta.arg.wealthVersion ?? state.wealthVersion;
      state.isExitRecommendationsFetched = FETCHING;
    });
    builder.addCase(fetchReport.rejected, state => {
      // Without an order since the last report, the old advice stays beside the error.
      state.isExitRecommendationsFetched = ERROR;
      // After an order the old report is out of date, so it can't stay if the new one fails.
      if (allRecords(state).some(({retryCount}) => retryCount)) dropReport(state);
    });
    builder.addCase(fetchReport.fulfilled, (state, {payload: {recommendations, switches, userData}}) => {
      // Both maps are built anew, so selections, splits, loads and retry counts start afresh.
      // `lastOrder` is left alone.
      state.internalRebalanceInfo = createInternalFundsRebalanceInfo(recommendations, userData);
      state.externalRebalanceInfo = createExternalFundsRebalanceInfo(recommendations, userData);
      state.nextAuditOn = recommendations.next_audit_on ?? '';
      state.auditLock = lockOf(recommendations);
      // Has to come after the external map and the lock are set: earlier, the new map would wipe
      // out the held switches and `lockOf` could overwrite `allActionsTaken`.
      for (const accepted of switches) holdSwitch(state, accepted);
      state.isExitRecommendationsFetched = FETCHED;
      // The transactions are counted from this report's last action, so they must be loaded again.
      state.transactionSummary = {};
      state.isTransactionFetched = NOT_FETCHED;
    });

    builder.addCase(getAuditEligibilityStatus.fulfilled, (state, {payload: block}) => {
      // Eligibility belongs to the person, so it goes to the records of both sides. A null type
      // means that nothing blocks the investor.
      for (const infos of [state.internalRebalanceInfo, state.externalRebalanceInfo]) {
        const info = infos[block.memberId];
        if (info) info.eligibility = block.type === null ? {eligible: true} : {eligible: false, ...block};
      }
    });

    builder.addCase(fetchTransactions.pending, state => {
      state.isTransactionFetched = FETCHING;
    });
    builder.addCase(fetchTransactions.rejected, state => {
      state.isTransactionFetched = ERROR;
    });
    builder.addCase(fetchTransactions.fulfilled, (state, {payload}) => {
      // The day comes from the stored report, so the report must be there first. If there has been
      // no action yet, the summary stays empty.
      const {lastActionOn} = state.auditLock;
      state.isTransactionFetched = FETCHED;
      state.transactionSummary = lastActionOn
        ? getTransactionSummary(payload.data.transactions ?? [], lastActionOn)
        : {};
    });

    builder.addCase(fetchReinvestmentFunds.pending, (state, {meta}) => {
      const info = sideOf(state, meta.arg.broker)[meta.arg.investorId];
      if (!info) return;
      // Unlike the exit loads, the old split stays in the plans until the answer arrives.
      info.awaited = {...info.awaited, split: meta.requestId};
      info.isReinvestFundsFetched = FETCHING;
    });
    builder.addCase(fetchReinvestmentFunds.rejected, (state, {meta}) => {
      const info = awaiting(sideOf(state, meta.arg.broker), 'split', meta);
      if (info) info.isReinvestFundsFetched = ERROR;
    });
    builder.addCase(fetchReinvestmentFunds.fulfilled, (state, {payload: {data: splits}, meta}) => {
      const info = awaiting(sideOf(state, meta.arg.broker), 'split', meta);
      if (!info) return;
      // If the answer leaves out a plan, that plan's old split must be cleared.
      if (info.external)
        info.external.reinvestFunds = splits[0]?.offering ? convertReinvestFunds(splits[0].funds_splits) : [];
      // Goes through the plans of the record and not through the answer, so splits for unknown
      // offerings are ignored. If an offering comes twice, the last one is used.
      for (const [code, plan] of Object.entries(info.offerings ?? {}))
        plan.reinvestFunds = convertReinvestFunds(
          splits.findLast(({offering}) => offering === code)?.funds_splits,
        );
      // Set after the plans have been cleared, so an empty answer leaves an error and no old
      // purchases.
      info.isReinvestFundsFetched = splits.length ? FETCHED : ERROR;
    });

    builder.addCase(fetchLiquidFunds.pending, (state, {meta}) => {
      const plan = state.externalRebalanceInfo[meta.arg.investorId]?.external;
      if (plan) plan.isSwitchInFundsFetched = FETCHING;
    });
    builder.addCase(fetchLiquidFunds.rejected, (state, {meta}) => {
      const plan = state.externalRebalanceInfo[meta.arg.investorId]?.external;
      if (plan) plan.isSwitchInFundsFetched = ERROR;
    });
    builder.addCase(fetchLiquidFunds.fulfilled, (state, {payload: {response, amcCodes}, meta}) => {
      const plan = state.externalRebalanceInfo[meta.arg.investorId]?.external;
      if (!plan) return;
      // Starts empty, so a house without a fund open for investment has no entry. If H has funds
      // 0, 1 and 2 and only 0 is closed, H gets fund 1.
      plan.switchInFunds = {};
      for (const code of amcCodes) {
        const fund = response.data?.items?.find(item => item?.is_investable && item.amc_code === code);
        if (fund) plan.switchInFunds[code] = convertLiquidFunds(fund);
      }
      // Includes the houses for which nothing was found, so a search without a result can be told
      // from one not made.
      plan.searchedAmcCodes = amcCodes;
      plan.isSwitchInFundsFetched = FETCHED;
    });

    builder.addCase(fetchInternalExitLoad.pending, (state, {meta}) =>
      askExitLoad(state.internalRebalanceInfo, meta),
    );
    builder.addCase(fetchInternalExitLoad.rejected, (state, {meta}) =>
      failExitLoad(state.internalRebalanceInfo, meta),
    );
    builder.addCase(fetchInternalExitLoad.fulfilled, (state, {payload, meta}) => {
      const info = awaiting(state.internalRebalanceInfo, 'exitLoad', meta);
      if (!info) return;
      storeExitLoads(info, payload.folio_splits);
      // Only the internal answer brings a tax for the whole withdrawal. The external one is just a
      // list of loads.
      info.taxOnWithdraw = gainsOf(payload.tax_on_gains);
    });

    builder.addCase(fetchExternalExitLoad.pending, (state, {meta}) =>
      askExitLoad(state.externalRebalanceInfo, meta),
    );
    builder.addCase(fetchExternalExitLoad.rejected, (state, {meta}) =>
      failExitLoad(state.externalRebalanceInfo, meta),
    );
    builder.addCase(fetchExternalExitLoad.fulfilled, (state, {payload, meta}) => {
      const info = awaiting(state.externalRebalanceInfo, 'exitLoad', meta);
      if (info) storeExitLoads(info, payload);
    });

    // The old advice stays readable until the new report replaces it.
    builder.addCase(clearPortfolioAuditLock.fulfilled, outdateReport);
    builder.addCase(cancelOrSkipTransaction.fulfilled, (state, {meta}) => {
      // Cancelling one of the audit's own orders changes what is left to sell, so the records go
      // at once. Other cancellations don't touch them.
      if (meta.arg.isOfAudit) doubtReport(state);
    });
  },
});

export const {
  toggleStatusOfInternalInvestment,
  toggleStatusOfExternalInvestment,
  resetStatusForInvestment,
  updateRecommendedExit,
  resetSelectedRecommendedExits,
  setInternalAuditOrderStatus,
  setRIAExternalAuditOrderStatus,
  setExternalAuditOrderStatus,
  keepAcceptedSwitch,
  doubtRecommendations,
} = slice.actions;

/** An answer to an older request would overwrite choices made since. */
export const portfolioAuditReducer: Reducer<AuditState> = latestAnswers(slice.reducer, [fetchReport]);
