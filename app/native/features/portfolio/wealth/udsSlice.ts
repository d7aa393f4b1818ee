import {createSlice, freeze, type PayloadAction, type Reducer, type UnknownAction} from '@reduxjs/toolkit';
import {isSameId} from '#/domain/ids';
import type {Maybe} from '#/domain/maybe';
import {getAllMembersSelector} from '#/domain/members';
import {getTokens} from '#/services/authenticator';
import {HTTPStatusCodes} from '#/services/client';
import {personOf} from '#/services/loginSession';
import {createRequestThunk} from '#/services/requestThunk';
import {getState} from '#/state/store';
import {type GraphRequest, investmentSummaryApi} from '../api';
import {AGGREGATED, DETAILED, PRODUCT_GROUPS, type QueryType} from './aggregationKeys';
import type {
  DetailedFinances,
  GraphAnswer,
  HoldingRow,
  InsurancePolicyRow,
  InvestmentSummary,
  LiabilityAccountRow,
} from './udsRecords';

type Labels = Record<string, Record<string, string>>;
type LabelList = {kind: string; items?: {code: string; label: string}[]}[];

type UdsState = {
  isLoading: boolean;
  leadID: string;
  investmentSummaryResponse: InvestmentSummary | null;
  detailedInvestmentResponse: DetailedFinances | null;
  investmentList: HoldingRow[];
  insurancePolicies: InsurancePolicyRow[];
  liabilities: LiabilityAccountRow[];
  version: number;
  /** The version of the user's finances that the app waits for. */
  usableCounter: number;
  selectedinstrumentId: string;
  generalLabels: Labels;
};

const initialState: UdsState = {
  isLoading: false,
  leadID: '',
  investmentSummaryResponse: null,
  detailedInvestmentResponse: null,
  investmentList: [],
  insurancePolicies: [],
  liabilities: [],
  version: 0,
  usableCounter: 0,
  selectedinstrumentId: '',
  generalLabels: {},
};

/** Without its groupings of holdings, or with one that failed, an answer would tell an investor that they own nothing. */
function isComplete(queryType: QueryType, answer: GraphAnswer | null) {
  const user = answer?.data?.user;
  if (!user || queryType !== AGGREGATED) return !!user;
  const investments = (user as InvestmentSummary).financial?.investments;
  return !!investments && !(answer.errors?.length && Object.values(investments).includes(null));
}

/** Whom the session serves. The store doesn't know it yet at the first load. */
const servedPerson = () => personOf(getTokens().access_token) ?? getState().user.leadID;

/** An answer that names nobody is the session's. */
function isSomebodyElses({data}: GraphAnswer) {
  const [person, owner] = [servedPerson(), data?.user?.lead_id];
  return !!person && !!owner && !isSameId(owner, person);
}

type Failure = {status?: number; data?: GraphAnswer | null};

/**
 * The record of somebody who owns nothing yet, if their totals failed because the graph has none, or one without investments:
 * the service works records out in the background. Undefined after any other failure.
 */
export function firstRecordAfter({status, data: answer}: Failure = {}): InvestmentSummary | undefined {
  const user = answer?.data?.user as Maybe<InvestmentSummary>;
  const isMissing = status === HTTPStatusCodes.SUCCESS && !!answer?.data && !user?.financial?.investments;
  if (!isMissing || isSomebodyElses(answer)) return undefined;
  const financial = {...user?.financial, investments: {[PRODUCT_GROUPS]: []}};
  return {...user, version: user?.version ?? 0, lead_id: user?.lead_id || servedPerson(), financial};
}

/** Whether the answer leaves the investments out because they couldn't be reached. What else it has counts all the same. */
function lacksInvestments({data, errors}: GraphAnswer) {
  const {investments} = (data?.user as Maybe<DetailedFinances>)?.financial ?? {};
  return !!errors?.length && (!investments || investments.instrument_account_holdings === null);
}

/** Funds that are held elsewhere may name no member. They are imported by PAN: if no relative has one, they are the first member's. */
function nameOwner({data}: GraphAnswer) {
  const [owner, ...relatives] = getAllMembersSelector(getState());
  if (!owner || relatives.some(({masked_pan}) => masked_pan)) return;
  const {investments} = (data?.user as DetailedFinances | undefined)?.financial ?? {};
  for (const row of investments?.instrument_account_holdings ?? []) row.member_id ||= owner.id;
}

/** A list that is null, or left out of its record, is empty unless the graph tells of an error: the last of a kind was removed. */
function fillLists({data, errors}: GraphAnswer) {
  if (errors?.length) return;
  const {insurance, investments, liabilities} = (data?.user as DetailedFinances | undefined)?.financial ?? {};
  if (investments) investments.instrument_account_holdings ??= [];
  if (insurance) insurance.insurance_policies ??= [];
  if (liabilities) liabilities.liability_accounts ??= [];
}

export const callInvestmentSummary = createRequestThunk(
  'usableDataService/investmentSummary',
  async (request: GraphRequest) => {
    const answer = await investmentSummaryApi(request);
    // The graph reports its failures with status 200, and not always in `errors`.
    if (!isComplete(request.queryType, answer.data) || isSomebodyElses(answer.data)) throw answer;
    if (answer.data.data?.user) answer.data.data.user.lead_id ||= servedPerson();
    if (request.queryType === DETAILED) {
      fillLists(answer.data);
      nameOwner(answer.data);
    }
    return {response: answer.data, queryType: request.queryType};
  },
);

/** Whether totals or holdings have come, and needn't be asked for again. */
export const hasCome = (answer: UnknownAction) =>
  callInvestmentSummary.fulfilled.match(answer) && !lacksInvestments(answer.payload.response);

/** Labels of codes, by the kind of the code. */
export const structuredProductLabels = (list: LabelList | null | undefined): Labels =>
  Object.fromEntries(
    (list ?? []).map(({kind, items}) => [
      kind,
      Object.fromEntries((items ?? []).map(({code, label}) => [code, label])),
    ]),
  );

const slice = createSlice({
  name: 'usableDataService',
  initialState,
  reducers: {
    setInvestmentSummaryResponse(state, {payload}: PayloadAction<InvestmentSummary>) {
      state.investmentSummaryResponse = payload;
    },
    /** What is known already stays. */
    setFirstRecord(state, {payload}: PayloadAction<InvestmentSummary>) {
      state.investmentSummaryResponse ??= payload;
      state.detailedInvestmentResponse ??= {...payload, financial: null};
      state.leadID ||= payload.lead_id;
      state.version ||= payload.version;
      state.usableCounter ||= payload.version;
    },
    /** After a change of the user's finances: called with the present version, it makes the app wait for the next one. */
    setUseableCounter(state, {payload}: PayloadAction<number>) {
      state.usableCounter = payload + 1;
    },
    setInstrumentId(state, {payload}: PayloadAction<string>) {
      state.selectedinstrumentId = payload;
    },
    setGeneralLabels(state, {payload}: PayloadAction<LabelList | null | undefined>) {
      state.generalLabels = structuredProductLabels(payload);
    },
  },
  extraReducers: builder => {
    builder.addCase(callInvestmentSummary.pending, state => {
      state.isLoading = true;
    });
    builder.addCase(callInvestmentSummary.rejected, state => {
      state.isLoading = false;
    });
    builder.addCase(callInvestmentSummary.fulfilled, (state, {payload: {response, queryType}}) => {
      state.isLoading = false;
      const user = response?.data?.user;
      if (!user) return;
      // The store doesn't walk through a frozen record, and this one may hold ten thousand rows.
      freeze(user);
      if (queryType === AGGREGATED) state.investmentSummaryResponse = user;
      if (queryType === DETAILED) {
        const detailed = user as DetailedFinances;
        // Whoever finds this record takes the holdings for known: a change of nominees would name no folio.
        if (!lacksInvestments(response)) state.detailedInvestmentResponse = detailed;
        // The graph may answer in part: what it leaves out stays as it was.
        const {insurance, investments, liabilities} = detailed.financial ?? {};
        state.insurancePolicies = insurance?.insurance_policies ?? state.insurancePolicies;
        state.investmentList = freeze(investments?.instrument_account_holdings) ?? state.investmentList;
        state.liabilities = liabilities?.liability_accounts ?? state.liabilities;
      }
      state.version = user.version;
      state.usableCounter ||= user.version;
      state.leadID = user.lead_id;
    });
  },
});

export const usableDataServiceActions = slice.actions;
export const udsReducer: Reducer<UdsState> = slice.reducer;
