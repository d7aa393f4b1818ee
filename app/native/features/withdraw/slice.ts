/*
 * Keeps the whole state of the withdraw and switch wizard: the path of steps, the two carts, the
 * filters and the answers of the service. Screens dispatch plain actions for choices and thunks
 * for requests; a fulfilled thunk stores its answer together with the values derived from it. The
 * exported reducer is the slice wrapped in `latestAnswers`, which shares the `awaited` record with
 * it, so that an answer nobody waits for any longer is not stored. The loading flags are worked
 * out from that same record. Any action that makes a running request pointless has to end its wait
 * as well.
 */
import {createSlice, isAsyncThunkAction, type PayloadAction, type Reducer} from '@reduxjs/toolkit';
import {WITHDRAW} from '#/domain/accountConstants';
import {getSearchFundsData} from '#/features/funds/api';
import type {ListedFund} from '#/features/funds/records';
import type {ProductAccount} from '#/features/portfolio/user/userRecords';
import {createAnswerThunk, holdsLists} from '#/services/requestThunk';
import {type Awaited, latestAnswers} from '#/services/wantedAnswers';
import {setterOf} from '#/state/setterOf';
import {
  communicationDetailsJsonApi,
  constructCataloguePayloadForWithdraw,
  recommendedUserInputWithdrawJsonApi,
  recommendedWithdrawJsonApi,
  taxOnWithdrawJsonApi,
  transactionWithdrawalConsolidated,
  transactionWithdrawalJsonApi,
} from './api';
import {type FundInFolio, getTotalSplitFund, isSelectedFundExistsInCart} from './cart';
import {
  MF_WITHDRAWAL_FLOW,
  MF_WITHDRAWAL_STEPS,
  MIN_WITHDRAW_AMOUNT,
  type WithdrawFlow,
  type WithdrawIntent,
  type WithdrawStep,
} from './constants';
import {getOtpScreenDetails} from './password';
import type {
  CommunicationDetails,
  FinalisedWithdrawLine,
  OtpScreenDetails,
  RecommendedWithdrawSplit,
  SwitchCartPair,
  SwitchDetails,
  SwitchInLeg,
  SwitchOutLeg,
  TaxOnWithdrawResult,
  WithdrawableAmounts,
  WithdrawCartEntry,
  WithdrawFilters,
  WithdrawFormResponse,
  WithdrawHolding,
  WithdrawOffering,
} from './records';

const {SELECT_INVESTOR, SELECT_PLAN, SEARCH_FUND, WITHDRAW_CUSTOMISE, WITHDRAW_CUSTOMISE_SWITCH} =
  MF_WITHDRAWAL_STEPS;

/**
 * Several fields are derived from others and are written through helpers: `setSteps` sets the path
 * with the present step, `setCart` the cart with its total, and `noteWaits` the three loading
 * flags. Use these helpers when adding a reducer, or the copies drift apart.
 */
export type WithdrawState = {
  intent: WithdrawIntent | typeof WITHDRAW;
  /** The present step, which is the last of `steps`: those that were gone through. */
  withdrawStep: WithdrawStep | undefined;
  steps: WithdrawStep[];
  withdrawalFlow: WithdrawFlow | null;
  /** The account whose funds are sold. Kept here, as a screen above the wizard may select another one. */
  chosenAccount: ProductAccount | null;
  selectedOffering: WithdrawOffering | null;

  /**
   * Holds, under the type prefix of a thunk, the wait for its answer. An entry that is missing or
   * undefined means that no answer is wanted.
   */
  awaited: Awaited;
  isLoading: boolean;
  isLoadingRecommendedWithdraw: boolean;
  isLoadingRecommendedWithdrawUserInput: boolean;

  withdrawalAmountConsolidated: WithdrawableAmounts | null;
  transactionWithdrawJsonResponse: WithdrawFormResponse | null;
  withdrawFundsList: WithdrawHolding[] | null;
  numberOfFunds: number;
  /** Infinite for a plan without holdings. */
  minWithdrawAmount: number;
  /**
   * A holding that is partly long-term and partly short-term is in neither list, so the two
   * together may be shorter than `withdrawFundsList`.
   */
  gainsFilter: {longTerm: WithdrawHolding[]; shortTerm: WithdrawHolding[]};
  fundDetails: ListedFund[];
  fundFilters: Partial<WithdrawFilters>;
  isFilterApplied: boolean;
  selectedFund: WithdrawHolding | null;

  withdrawAmount: number | undefined;
  /** What the tax advice rests on: the typed amount, or the long-term value once that is accepted. */
  userEnteredWithdrawAmount: number;
  recommendedWithdrawJson: RecommendedWithdrawSplit | null;
  recommendedWithdrawForUserInputJson: RecommendedWithdrawSplit | null;
  isTaxOptimizedWithdrawFlowEnabled: boolean;
  /** The advised amount has just been taken; the step on show clears this. */
  isTaxOptimising: boolean;
  isWithdrawalAmountReduced: boolean;
  /** The service has advised to take less than the amount on show. */
  taxModalShown: boolean;

  customiseWithdrawFundSplit: WithdrawCartEntry[] | null;
  totalWithdrawSplitAmount: number;
  /**
   * Either side of a pair can be null while the user is still choosing, so check both before using
   * one.
   */
  customiseWithdrawFundSplitForSwitchOrStp: SwitchCartPair[] | null;
  switchDetails: SwitchDetails;
  switchOrStpFundsCount: number;
  switchAllUnits: boolean;
  /** The place of the pair for which the catalogue was opened. */
  pairAwaitingTarget: number;

  finalisedWithdrawFundSplit: FinalisedWithdrawLine[] | null;
  taxOnWithdrawJsonResponse: TaxOnWithdrawResult | null;
  communicationDetailsResponse: CommunicationDetails | null;
  otpDetails: OtpScreenDetails | null;
  otpStatusErrorMessageCount: number;
  isNriUser: boolean;
};

/**
 * Shared by the initial state and `resetSwitchDetails`, so a field added here is both given its
 * first value and cleared with the switch. The typed amount is among them and goes too.
 */
const noSwitch = {
  withdrawAmount: undefined,
  customiseWithdrawFundSplitForSwitchOrStp: null,
  switchDetails: {frequency: 'ONE_TIME', installments: 1, day: '1st'},
  switchOrStpFundsCount: 1,
  switchAllUnits: false,
  pairAwaitingTarget: 0,
};

const initialState: WithdrawState = {
  ...noSwitch,
  intent: WITHDRAW,
  withdrawStep: SELECT_INVESTOR,
  steps: [SELECT_INVESTOR],
  withdrawalFlow: null,
  chosenAccount: null,
  selectedOffering: null,
  awaited: {},
  isLoading: false,
  isLoadingRecommendedWithdraw: false,
  isLoadingRecommendedWithdrawUserInput: false,
  withdrawalAmountConsolidated: null,
  transactionWithdrawJsonResponse: null,
  withdrawFundsList: null,
  numberOfFunds: 0,
  minWithdrawAmount: MIN_WITHDRAW_AMOUNT,
  gainsFilter: {longTerm: [], shortTerm: []},
  fundDetails: [],
  fundFilters: {},
  isFilterApplied: false,
  selectedFund: null,
  userEnteredWithdrawAmount: 0,
  recommendedWithdrawJson: null,
  recommendedWithdrawForUserInputJson: null,
  isTaxOptimizedWithdrawFlowEnabled: false,
  isTaxOptimising: false,
  isWithdrawalAmountReduced: false,
  taxModalShown: false,
  customiseWithdrawFundSplit: null,
  totalWithdrawSplitAmount: 0,
  finalisedWithdrawFundSplit: null,
  taxOnWithdrawJsonResponse: null,
  communicationDetailsResponse: null,
  otpDetails: null,
  otpStatusErrorMessageCount: 0,
  isNriUser: false,
};

/**
 * `storeForm` counts, filters and spreads `investments` without looking whether it is there, so an
 * answer must hold that list to be accepted.
 */
export const callTransactionWithdrawJson = createAnswerThunk(
  'withdrawMf/transactionWithdrawJson',
  transactionWithdrawalJsonApi,
  holdsLists('investments'),
);

export const callTransactionWithdrawConsolidated = createAnswerThunk(
  'withdrawMf/transactionWithdrawConsolidated',
  transactionWithdrawalConsolidated,
  holdsLists('investors'),
);

/** A recommendation is handed on without its wrapping. */
const recommendationThunk = (type: string, api: typeof recommendedWithdrawJsonApi) =>
  createAnswerThunk(type, async (query: Parameters<typeof api>[0]) => (await api(query)).data);

/**
 * The two recommendation thunks need type prefixes of their own. Waits are kept by prefix, so with
 * a common one a question about the typed amount would displace the first recommendation.
 */
export const callRecommendedWithdrawJson = recommendationThunk(
  'withdrawMf/recommendedWithdrawJson',
  recommendedWithdrawJsonApi,
);

export const callRecommendedWithdrawUserInputJson = recommendationThunk(
  'withdrawMf/recommendedWithdrawUserInputJson',
  recommendedUserInputWithdrawJsonApi,
);

/**
 * Both the folio list and the gains must be there. An answer with just one of them would otherwise
 * replace the cleared tax figures and look complete.
 */
export const callTaxOnWithdraw = createAnswerThunk(
  'withdrawMf/taxOnWithdraw',
  taxOnWithdrawJsonApi,
  body => Array.isArray(body.data.folio_splits) && body.data.tax_on_gains,
);

// An empty answer must not pass for "no password needed". One that names the investor's contacts may leave out a `false`.
export const callCommunicationDetails = createAnswerThunk(
  'withdrawMf/communicationDetails',
  communicationDetailsJsonApi,
  body =>
    typeof body.is_withdrawal_otp_enabled === 'boolean' || body.kovantra_email || body.kovantra_phone_number,
);

/**
 * No check of the body is given here: an answer without items is accepted and becomes an empty
 * list when it is stored.
 */
export const getAllFundsDetails = createAnswerThunk('withdrawMf/getFund', (fundIds: readonly string[]) =>
  getSearchFundsData(constructCataloguePayloadForWithdraw(fundIds)),
);

/** Requests during which the loader covers the screen. */
const blocking = [
  callTransactionWithdrawJson,
  callTransactionWithdrawConsolidated,
  callTaxOnWithdraw,
  callCommunicationDetails,
] as const;
/**
 * A new request of the wizard has to be added here. This list tells `latestAnswers` which answers
 * to watch and the matcher below when to refresh the loading flags; add it to `blocking` if the
 * screen must be covered meanwhile.
 */
const requests = [
  ...blocking,
  getAllFundsDetails,
  callRecommendedWithdrawJson,
  callRecommendedWithdrawUserInputJson,
] as const;

/** The catalogue tells which holdings a plan may use; only the steps that ask for a holding wait for it. */
export const awaitsFundDetails = ({withdrawMf}: {withdrawMf: WithdrawState}) =>
  !!withdrawMf.awaited[getAllFundsDetails.typePrefix];

/**
 * Works the flags out from `awaited` instead of switching them on and off. If the tax and the
 * contacts are asked for together and the tax comes first, `isLoading` stays true until the
 * contacts are there too. The entries in `awaited` must be up to date before this is called.
 */
function noteWaits(state: WithdrawState) {
  const runs = ({typePrefix}: {typePrefix: string}) => !!state.awaited[typePrefix];
  state.isLoading = blocking.some(runs);
  state.isLoadingRecommendedWithdraw = runs(callRecommendedWithdrawJson);
  state.isLoadingRecommendedWithdrawUserInput = runs(callRecommendedWithdrawUserInputJson);
}

/** Drops the answer that is still to come. */
function endWait(state: WithdrawState, {typePrefix}: {typePrefix: string}) {
  // With the entry gone, the answer finds no wait when it comes. The flags are refreshed at once,
  // so the loader doesn't stay on until then.
  state.awaited[typePrefix] = undefined;
  noteWaits(state);
}

/**
 * Stores the answer together with all that is derived from its holdings, so that the count, the
 * minimum and the two lists of gains belong to the same plan.
 */
function storeForm(state: WithdrawState, form: WithdrawFormResponse) {
  const {investments} = form;
  // A holding counts as long-term when its whole value is: with a current value of 1000 and a
  // long-term value of 1000 it does, with 600 it doesn't.
  const isLongTerm = (holding: WithdrawHolding) => holding.net_longterm_value === holding.net_current_value;
  state.transactionWithdrawJsonResponse = form;
  state.withdrawFundsList = investments;
  state.numberOfFunds = investments.length;
  // The lowest minimum of the holdings: '500.0' and '1000' give 500. A minimum that is missing or
  // can't be read counts as 0, because one NaN would make the whole result NaN.
  state.minWithdrawAmount = Math.min(
    ...investments.map(holding => Number(holding.min_withdrawal_amount) || 0),
  );
  // The short-term filter leaves out what is already long-term. A holding for which all three
  // values are equal, such as zero, would otherwise be in both lists.
  state.gainsFilter = {
    longTerm: investments.filter(isLongTerm),
    shortTerm: investments.filter(
      holding => !isLongTerm(holding) && holding.net_short_term_value === holding.net_current_value,
    ),
  };
}

/**
 * Changes the path and the present step together. An empty path gives an undefined step, which is
 * what going back from the first step leads to.
 */
function setSteps(state: WithdrawState, steps: WithdrawStep[]) {
  state.steps = steps;
  state.withdrawStep = steps.at(-1);
}

/** The steps that are left after going back. The two steps that gather funds go together with every visit made from them. */
function stepsBefore({withdrawStep, steps, withdrawalFlow}: WithdrawState) {
  // `indexOf` finds the first visit. From SELECT_PLAN, WITHDRAW_CUSTOMISE_SWITCH, SEARCH_FUND,
  // WITHDRAW_CUSTOMISE_SWITCH just SELECT_PLAN is left, so the user doesn't go back through each
  // fund that was added.
  if (withdrawStep === WITHDRAW_CUSTOMISE_SWITCH) return steps.slice(0, steps.indexOf(withdrawStep));
  if (withdrawStep !== WITHDRAW_CUSTOMISE) return steps.slice(0, -1);
  // With funds of one's own choice, the page of the first fund goes too.
  const alsoLeft = withdrawalFlow === MF_WITHDRAWAL_FLOW.DIY ? 1 : 0;
  // The lower bound matters: a negative end would make `slice` count from the back and keep steps
  // that should go.
  return steps.slice(0, Math.max(steps.indexOf(withdrawStep) - alsoLeft, 0));
}

/**
 * Reducers that change the entries go through here, so that the total is summed again from the new
 * cart and not adjusted by a difference.
 */
function setCart(state: WithdrawState, cart: WithdrawCartEntry[] | null) {
  state.customiseWithdrawFundSplit = cart;
  state.totalWithdrawSplitAmount = getTotalSplitFund(cart);
}

/**
 * Serves two actions. A missing payload is stored as null, the value that stands for no cart.
 */
const replaceCart = (
  state: WithdrawState,
  {payload}: PayloadAction<WithdrawCartEntry[] | null | undefined>,
) => setCart(state, payload ?? null);

/** Always give the folio: each folio of a scheme can have a pair of its own. */
type PairKey = {fund_scheme_id: number; folio_number?: string};

/**
 * Takes the key first and gives back a test for `find` and `findIndex`. A pair whose source is
 * still null doesn't match. Without a folio the first pair of the scheme is taken, whichever folio
 * it has.
 */
const isPair =
  ({fund_scheme_id, folio_number}: PairKey) =>
  ({withdrawal}: SwitchCartPair) =>
    withdrawal?.fund_scheme_id === fund_scheme_id &&
    (!folio_number || withdrawal.folio_number === folio_number);

const setter = setterOf<WithdrawState>();

const slice = createSlice({
  name: 'withdrawMf',
  initialState,
  reducers: {
    // Returns a fresh state and carries over just the consolidated amounts and the fund filters.
    // `awaited` starts empty again, so answers to requests of the earlier run are no longer
    // wanted.
    invalidate: (state, {payload = SELECT_INVESTOR}: PayloadAction<WithdrawStep | undefined>) => ({
      ...initialState,
      withdrawStep: payload,
      withdrawalAmountConsolidated: state.withdrawalAmountConsolidated,
      fundFilters: state.fundFilters,
    }),
    // Appends even if the step was visited before. `stepsBefore` relies on these repeats to find
    // the first visit.
    setStep: (state, {payload}: PayloadAction<WithdrawStep>) => setSteps(state, [...state.steps, payload]),
    // Swaps the last step, so going back from the new one leads past the one it replaced.
    replaceStep: (state, {payload}: PayloadAction<WithdrawStep>) =>
      setSteps(state, [...state.steps.slice(0, -1), payload]),
    goBack(state) {
      // Whoever goes back no longer wants the holdings of the plan that they had just chosen.
      endWait(state, callTransactionWithdrawJson);
      setSteps(state, stepsBefore(state));
    },
    /** The fund list was switched to another plan: going back mustn't lead to the earlier plan's advice and funds. */
    leavePlanSteps(state) {
      // From SELECT_INVESTOR, SELECT_PLAN, WITHDRAW_FUND_SPLIT, SEARCH_FUND the first two are kept
      // and the search is added again, so one step back leads to the choice of plan.
      const choices = state.steps.filter(step => step === SELECT_INVESTOR || step === SELECT_PLAN);
      setSteps(state, [...choices, SEARCH_FUND]);
      state.withdrawalFlow = MF_WITHDRAWAL_FLOW.DIY;
    },

    setIntent: setter('intent'),
    setChosenAccount: setter('chosenAccount'),
    setSelectedOffering: setter('selectedOffering'),
    setWithdrawFlow: setter('withdrawalFlow'),
    setWithdrawAmount: setter('withdrawAmount'),
    setUserEnteredWithdrawAmount: setter('userEnteredWithdrawAmount'),
    setTaxWithdrawalOptionSelected: setter('isTaxOptimizedWithdrawFlowEnabled'),
    setTaxOptimising: setter('isTaxOptimising'),
    setWithdrawAmountReduced: setter('isWithdrawalAmountReduced'),
    setTaxModalShown: setter('taxModalShown'),
    setFinialisedWithdrawSplitData: setter('finalisedWithdrawFundSplit'),
    setSelectedFund: setter('selectedFund'),
    updateFundFilters: setter('fundFilters'),
    setFilterApplied: setter('isFilterApplied'),
    setIsNriStatus: setter('isNriUser'),
    setResendOTPCount: setter('otpStatusErrorMessageCount'),
    setSwitchDetails: setter('switchDetails'),
    setSwitchOrStpFundsCount: setter('switchOrStpFundsCount'),
    setSwitchAllUnits: setter('switchAllUnits'),
    setPairAwaitingTarget: setter('pairAwaitingTarget'),
    clearUserInputRecommendation(state) {
      state.recommendedWithdrawForUserInputJson = null;
    },

    setInitialCustomiseFundSplitData: replaceCart,
    updateFundCart: replaceCart,
    // Appends without looking for the same fund. Use `updatedCustomisedFundsList` where the fund
    // may already be in the cart.
    addFundToCart: (state, {payload}: PayloadAction<WithdrawCartEntry>) =>
      setCart(state, [...(state.customiseWithdrawFundSplit ?? []), payload]),
    updatedCustomisedFundsList(
      state,
      {payload}: PayloadAction<{newSelectedFund: FundInFolio; newfundSplit: WithdrawCartEntry}>,
    ) {
      const cart = [...(state.customiseWithdrawFundSplit ?? [])];
      // Looks for the chosen fund, folio included. If it is there its entry is replaced in place,
      // which keeps the order on screen; if not, the index becomes the length of the cart and the
      // entry is added at the end.
      const place = cart.findIndex(entry => isSelectedFundExistsInCart(entry, payload.newSelectedFund));
      cart[place < 0 ? cart.length : place] = payload.newfundSplit;
      setCart(state, cart);
    },
    resetCartForDiy(state) {
      state.customiseWithdrawFundSplit = null;
    },
    // The finalised lines and the tax were worked out for the cart that is being emptied, so they
    // go with it. A tax answer still on its way belongs to that cart too, hence the end of its
    // wait.
    resetFundCart(state) {
      setCart(state, null);
      state.finalisedWithdrawFundSplit = null;
      state.taxOnWithdrawJsonResponse = null;
      endWait(state, callTaxOnWithdraw);
    },

    /** Adds a fund to the first pair that lacks one on its side. For a target the search begins at the pair that asked for it. */
    addFundToCartForSwitchOrStp(
      state,
      {payload}: PayloadAction<{withdrawal?: SwitchOutLeg; investment?: SwitchInLeg}>,
    ) {
      const cart = state.customiseWithdrawFundSplitForSwitchOrStp ?? [];
      // The source is placed before the target. When both come at once and no pair lacks a source,
      // the source opens a new pair, and the target can then find that pair open.
      for (const side of ['withdrawal', 'investment'] as const) {
        if (!payload[side]) continue;
        const leg = {[side]: payload[side]};
        // `slice` copies the list but not the pairs in it, so filling the pair found here changes
        // the one in the cart. With `pairAwaitingTarget` at 1, a first pair without a target is
        // passed over.
        const open = cart
          .slice(side === 'investment' ? state.pairAwaitingTarget : 0)
          .find(pair => !pair[side]);
        if (open) Object.assign(open, leg);
        else cart.push({withdrawal: null, investment: null, ...leg});
      }
      // Needed for the first fund: the cart was null then, and the new list isn't part of the
      // state until it is assigned.
      state.customiseWithdrawFundSplitForSwitchOrStp = cart;
    },
    updateSwitchAmountForWithdrawal(
      state,
      {payload}: PayloadAction<PairKey & Pick<SwitchOutLeg, 'switchAmount' | 'isAllUnits'>>,
    ) {
      // Copies just the amount and the choice of all units, whatever else the payload carries. If
      // no pair matches, the cart stays as it is.
      const pair = state.customiseWithdrawFundSplitForSwitchOrStp?.find(isPair(payload));
      if (pair?.withdrawal)
        pair.withdrawal = {
          ...pair.withdrawal,
          switchAmount: payload.switchAmount,
          isAllUnits: payload.isAllUnits,
        };
    },
    resetFundWiseSwitchDetails(
      state,
      {payload}: PayloadAction<PairKey & {resetWithdrawalAndInvestFunds: boolean}>,
    ) {
      const cart = state.customiseWithdrawFundSplitForSwitchOrStp ?? [];
      const place = cart.findIndex(isPair(payload));
      const pair = cart[place];
      // An unknown fund gives the index -1 and so no pair; nothing is cleared then.
      if (!pair) return;
      pair.investment = null;
      if (!payload.resetWithdrawalAndInvestFunds) return;
      // Must be cleared before the filter runs, which looks at `withdrawal`. With two full pairs,
      // emptying the second keeps it in its place, and emptying the first removes it and moves the
      // other up. Pairs without a source that stand after the emptied one are removed as well.
      pair.withdrawal = null;
      // The emptied pair waits for its next fund, unless it is the first.
      state.customiseWithdrawFundSplitForSwitchOrStp = cart.filter(
        ({withdrawal}, index) => withdrawal || (index > 0 && index <= place),
      );
    },
    resetSwitchDetails: state => ({...state, ...noSwitch}),
  },
  extraReducers: builder => {
    // The figures and contacts of an earlier choice of funds must not stand in for those of this one.
    builder.addCase(callTaxOnWithdraw.pending, state => {
      state.taxOnWithdrawJsonResponse = null;
    });
    // The screen details are derived from the response, so both are cleared together.
    builder.addCase(callCommunicationDetails.pending, state => {
      state.communicationDetailsResponse = null;
      state.otpDetails = null;
    });

    builder.addCase(callTransactionWithdrawJson.fulfilled, (state, {payload}) => {
      storeForm(state, payload.data);
    });
    builder.addCase(callTransactionWithdrawConsolidated.fulfilled, (state, {payload}) => {
      state.withdrawalAmountConsolidated = payload.data;
    });
    builder.addCase(callRecommendedWithdrawJson.fulfilled, (state, {payload}) => {
      state.recommendedWithdrawJson = payload;
    });
    builder.addCase(callRecommendedWithdrawUserInputJson.fulfilled, (state, {payload}) => {
      state.recommendedWithdrawForUserInputJson = payload;
    });
    builder.addCase(callTaxOnWithdraw.fulfilled, (state, {payload}) => {
      state.taxOnWithdrawJsonResponse = payload.data;
    });
    builder.addCase(callCommunicationDetails.fulfilled, (state, {payload}) => {
      state.communicationDetailsResponse = payload;
      // Worked out once, when the answer comes, so `isNriUser` has to be set before the contacts
      // are asked for.
      state.otpDetails = getOtpScreenDetails(payload, state.isNriUser);
    });
    builder.addCase(getAllFundsDetails.fulfilled, (state, {payload}) => {
      // Wraps each item in `_source`, the form in which `fundDetails` keeps its funds. An answer
      // without data gives an empty list.
      state.fundDetails = (payload.data?.items ?? []).map(_source => ({_source}));
    });

    // Matches the pending, fulfilled and rejected actions of each request and runs after the case
    // for that action. A rejected request has no case of its own here; this is where its loading
    // flag falls. The builder wants matchers added after the cases.
    builder.addMatcher(isAsyncThunkAction(...requests), noteWaits);
  },
});

export const withdrawActions = slice.actions;
/**
 * This, and not `slice.reducer`, belongs in the store: the bare reducer would store whichever
 * answer came last, even one that was overtaken.
 */
export const withdrawMfReducer: Reducer<WithdrawState> = latestAnswers(slice.reducer, requests);
