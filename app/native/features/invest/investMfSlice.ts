import {createSlice, isAsyncThunkAction, type PayloadAction, type Reducer} from '@reduxjs/toolkit';
import type {AllocationStrategy} from '#/domain/allocation';
import {startOfIndianDay} from '#/domain/indianTime';
import type {
  AccountPaymentDetails,
  FirstInstalmentDefaults,
  FundEntry,
  FundsSplitAnswer,
  InstructionAnswer,
  InvestmentInstructionForm,
} from '#/domain/instructionForm';
import {
  AUTODEBIT,
  IMMEDIATE,
  INVEST_FLOWS,
  MF_INVESTMENT_STEPS,
  MORE_OPTIONS,
  ONE_CLICK,
  ONETIME,
  PAYMENT_METHOD_DEBIT_CARD,
  RECURRING,
} from '#/domain/investConstants';
import {DEFAULT_STEP_UP} from '#/domain/numbers';
import {getTotalAmount} from '#/features/offerings/amounts';
import {isPPG} from '#/features/offerings/principalProtection';
import {
  isStrategy,
  setUserSelectedAssetAllocation,
} from '#/features/offerings/strategies/assetAllocationSlice';
import {MINIMUM_INVESTMENT_AMOUNT} from '#/features/planner/goalConstants';
import {createAnswerThunk, holdsLists} from '#/services/requestThunk';
import {type Awaited, latestAnswers} from '#/services/wantedAnswers';
import {setterOf} from '#/state/setterOf';
import {getState} from '#/state/store';
import {getEditTransactionDetails, getRecommendedFunds, transactionNewJsonApi} from './api';
import {type FundsSplitArguments, getNewFundSplitQueryData} from './fundsSplitRequest';
import {
  createInvestmentInstructionForm,
  getUserOrder,
  laterSplits,
  recommendedFunds,
} from './instructionForm';
import type {WizardParams} from './params';
import {unhealthyFundIds} from './routeParams';

type Form = InvestmentInstructionForm;
type InstructionType = {key: string; value: string};

/** A fund from the catalogue may lack fields that the invest service always sends. */
type PickedFund = Omit<FundEntry, 'id' | 'code' | 'name' | 'amount'> & {
  id?: number | string | null;
  code?: string | null;
  name?: string | null;
  amount: number | string;
};

/** What the investor chose on the last step; what is missing has its usual value. */
export type ScheduleChoice = {sipDay?: string; oneTimePayment?: string; oneTimeDate?: string};

/** What the wizard remembers while it is open. It lies beside the form, so that the next move follows from one state. */
type WizardMemory = ScheduleChoice & {
  /** Identifies the opened wizard that this state belongs to. */
  id?: number;
  /** The plan's template supports growth strategies. */
  isAssetAllocationSupported?: boolean;
  /** The growth strategy that is saved for this investor and plan, by which the money is split. */
  strategy?: AllocationStrategy;
  /** That strategy was looked up. */
  isStrategyKnown?: boolean;
  /** That look-up failed. Without it the funds would follow another strategy than the investor's. */
  hasStrategyFailed?: boolean;
  hasPassedAmount?: boolean;
  isRecommendationSkipped?: boolean;
  hasReportedControl?: boolean;
  hasAskedForMandate?: boolean;
  shouldPrefillInstructionType?: boolean;
  isLevellingEnabled?: boolean;
  isRebalanceEnabled?: boolean;
  isFundRemoved?: boolean;
};

export type InvestMfState = {
  isLoading: boolean;
  /** The last request failed: nothing is asked again before the investor has moved. */
  hasFailed: boolean;
  awaited: Awaited;
  investStep: string;
  /** Null until the service has told its limits. */
  newInvestmentInstructionForm: Form | null;
  /** What the form was asked for with, and is asked for again on the next day. */
  formQuestion: FormQuestion | null;
  transactionNewJsonResponse: InstructionAnswer | null;
  canScheduleInstructions: boolean;
  canUseNetBanking: boolean;
  canUseDebitCard: boolean;
  canScheduleOneTime: boolean;
  canUseImmediatePayment: boolean;
  paymentDetails: AccountPaymentDetails | null;
  immediateInvestmentDate: string | null;
  firstSipInstallmentViaPgDefaults: FirstInstalmentDefaults;
  firstSipInstallmentViaMandateDefaults: FirstInstalmentDefaults;
  isSipViaPgInvestment: boolean;
  instructionType: InstructionType;
  /** The plan's code. */
  fundType: string;
  offeringTemplate: string;
  isResetClicked: boolean;
  shouldRefreshFundSplit: boolean;
  isGoalCreation: boolean;
  isGoalFixOffTrack: boolean;
  showRecommendedBanner: boolean;
  isAmountLessThanMinimumInvestmentAmount: boolean;
  /** The investor picks the funds. */
  isInvestDiy: boolean;
  /** The form of that flow has been loaded, so further funds only join the selection. */
  isInvestDiyApiCall: boolean;
  isDiyFlowOfferingSelected: boolean;
  skipAmountScreen: boolean;
  skipFundSplitScreen: boolean;
  updateRecommendation: boolean;
  isAmountBoosted: boolean;
  /** What the wizard was opened with. */
  routeParams: WizardParams;
  wizard: WizardMemory;
};

const initialState: InvestMfState = {
  isLoading: false,
  hasFailed: false,
  awaited: {},
  investStep: '',
  newInvestmentInstructionForm: null,
  formQuestion: null,
  transactionNewJsonResponse: null,
  canScheduleInstructions: false,
  canUseNetBanking: false,
  canUseDebitCard: false,
  canScheduleOneTime: false,
  canUseImmediatePayment: false,
  paymentDetails: null,
  immediateInvestmentDate: null,
  firstSipInstallmentViaPgDefaults: {},
  firstSipInstallmentViaMandateDefaults: {},
  isSipViaPgInvestment: false,
  instructionType: {key: '', value: ''},
  fundType: '',
  offeringTemplate: '',
  isResetClicked: false,
  shouldRefreshFundSplit: true,
  isGoalCreation: false,
  isGoalFixOffTrack: false,
  showRecommendedBanner: false,
  isAmountLessThanMinimumInvestmentAmount: false,
  isInvestDiy: false,
  isInvestDiyApiCall: false,
  isDiyFlowOfferingSelected: false,
  skipAmountScreen: false,
  skipFundSplitScreen: false,
  updateRecommendation: false,
  isAmountBoosted: false,
  routeParams: {},
  wizard: {},
};

/** The limits, dates and ways to pay of a new investment. */
export const callTransactionNewJson = createAnswerThunk(
  'investMf/transactionNewJson',
  transactionNewJsonApi,
  ({data}) => data.min_recurring_date,
);

export const getRecommendedFundSplit = createAnswerThunk(
  'investMf/getRecommendedFundSplit',
  (question: FundsSplitArguments) =>
    getRecommendedFunds(getNewFundSplitQueryData(question, {isAdvisory: getState().user.isAdvisory})),
  answer => {
    // Funds that are missing beside an error aren't known to be none.
    const has = (part: object, list: string) => holdsLists(list)({...answer, data: part});
    return answer.data.every(
      plan =>
        has(plan, 'funds_splits') &&
        plan.funds_splits.every(
          period =>
            has(period, 'funds_split') &&
            period.funds_split.every(line => line.fund_scheme && line.fund_split),
        ),
    );
  },
);

const fetchEditTransactionDetails = createAnswerThunk(
  'investMf/getEditTransaction',
  getEditTransactionDetails,
  ({data}) => Array.isArray(data.user_orders),
);

type FormQuestion =
  Parameters<typeof transactionNewJsonApi>[0] | Parameters<typeof getEditTransactionDetails>[0];

/** The dates and limits of a new day, for the investment that is under way. */
export const renewForm = createAnswerThunk(
  'investMf/renewForm',
  (question: FormQuestion) =>
    'transactionId' in question ? getEditTransactionDetails(question) : transactionNewJsonApi(question),
  ({data}) => data.min_recurring_date,
);

const requests = [
  callTransactionNewJson,
  getRecommendedFundSplit,
  fetchEditTransactionDetails,
  renewForm,
] as const;

type Flag = {
  [Name in keyof InvestMfState]: InvestMfState[Name] extends boolean ? Name : never;
}[keyof InvestMfState];

const setFlag = setterOf<Record<Flag, boolean>>();

/** A reducer that does nothing while there is no form. */
const onForm =
  <Payload = undefined>(change: (form: Form, payload: Payload, state: InvestMfState) => void) =>
  (state: InvestMfState, {payload}: PayloadAction<Payload>) => {
    if (state.newInvestmentInstructionForm) change(state.newInvestmentInstructionForm, payload, state);
  };

const setField = <Name extends keyof Form>(name: Name) =>
  onForm((form, value: Form[Name]) => {
    form[name] = value;
  });

const setDate = () =>
  onForm((form, date: string) => {
    const instant = new Date(date).toJSON();
    if (instant) form.date = `${instant.slice(0, 19)}Z`;
  });

function select(form: Form, funds: FundEntry[]) {
  form.customFundSelection = [...funds];
  form.amount = getTotalAmount(funds);
}

function customise(state: InvestMfState, form: Form, funds: FundEntry[]) {
  select(form, funds);
  state.isResetClicked = false;
}

function dropCustomSplit(form: Form) {
  form.customFundSplit = undefined;
  form.customFundSplits = [];
  form.customFundSelection = [];
  form.formType = ONE_CLICK;
  form.funds = [...form.recommendedFundSplit];
}

const amountsOf = (answer: InstructionAnswer, type: string) =>
  ({
    [RECURRING]: {suggestedAmount: answer.sip_recommended_amount, minAmount: answer.min_recurring_amount},
    [ONETIME]: {suggestedAmount: answer.oti_recommended_amount, minAmount: answer.min_one_time_amount},
  })[type];

/** The fields that change with a new day. All others are the investor's choice by now. */
const datesOf = (answer: InstructionAnswer): InstructionAnswer => ({
  min_recurring_date: answer.min_recurring_date,
  min_one_time_date: answer.min_one_time_date,
  min_onetime_date: answer.min_onetime_date,
  immediate_investment_date: answer.immediate_investment_date,
  first_sip_installment_via_pg_defaults: answer.first_sip_installment_via_pg_defaults,
  first_sip_installment_via_mandate_defaults: answer.first_sip_installment_via_mandate_defaults,
  last_transaction_date: answer.last_transaction_date,
});

function takeNewInstruction(state: InvestMfState, answer: InstructionAnswer) {
  const options = answer.immediate_payment_options ?? [];
  state.transactionNewJsonResponse = answer;
  state.canScheduleInstructions = !!answer.can_schedule_instructions;
  state.canUseNetBanking = !!answer.can_use_net_banking;
  state.canUseDebitCard = options.includes(PAYMENT_METHOD_DEBIT_CARD);
  state.canScheduleOneTime = answer.can_schedule_one_time ?? true;
  state.canUseImmediatePayment = options.length > 0;
  state.paymentDetails = answer.payment_details ?? null;
  state.immediateInvestmentDate = answer.immediate_investment_date ?? null;
  state.firstSipInstallmentViaPgDefaults = answer.first_sip_installment_via_pg_defaults ?? {};
  state.firstSipInstallmentViaMandateDefaults = answer.first_sip_installment_via_mandate_defaults ?? {};
  state.isSipViaPgInvestment =
    state.canScheduleInstructions && state.canUseNetBanking && state.canUseDebitCard;

  const {offeringCode, instructionType, stepup, duration, amount: wanted} = state.routeParams;
  const fund_type = offeringCode || state.fundType;
  const amount = wanted ? Math.max(wanted, MINIMUM_INVESTMENT_AMOUNT) : undefined;
  const {suggestedAmount, minAmount} = amountsOf(answer, state.instructionType.key) ?? {};
  const usualType = state.canScheduleInstructions ? RECURRING : ONETIME;
  state.newInvestmentInstructionForm = createInvestmentInstructionForm({
    ...answer,
    fund_type,
    instruction_type: isPPG(fund_type) ? ONETIME : instructionType || state.instructionType.key || usualType,
    payment_type: state.canScheduleInstructions && !state.isSipViaPgInvestment ? AUTODEBIT : IMMEDIATE,
    suggestedAmount: amount ?? suggestedAmount,
    minAmount: instructionType === RECURRING ? answer.min_recurring_amount : minAmount,
    annualIncrementRate: stepup || DEFAULT_STEP_UP,
    amount,
    default_recurring_months:
      duration && duration >= 1 ? Math.round(duration) : answer.default_recurring_months,
    offering_template: state.offeringTemplate,
  });
}

function takeRecommendation(
  state: InvestMfState,
  form: Form,
  {data: [entry]}: FundsSplitAnswer,
  isBoost: boolean,
) {
  const [first, ...later] = entry?.funds_splits ?? [];
  const funds = recommendedFunds(form, first?.funds_split ?? []);
  // A boost without funds leaves the SIP as it was.
  if (isBoost && !funds.length) return;
  form.instructionForm.other_funds = entry?.other_funds ?? [];
  form.instructionForm.new_funds = first?.funds_split ?? [];
  form.recommendedFundSplit = funds;
  form.recommendedFundSplits = laterSplits(form, later);
  dropCustomSplit(form);
  state.shouldRefreshFundSplit = false;
  state.isAmountBoosted ||= isBoost;
  if (funds.length && (state.skipFundSplitScreen || state.isAmountBoosted)) {
    form.amount = getTotalAmount(funds);
    state.investStep = MF_INVESTMENT_STEPS.COMPLETE_INVESTMENT_DETAILS;
  }
}

type Start = {
  fundType?: string;
  template?: string;
  step?: string;
  instructionType?: InstructionType;
  skipAmountScreen?: boolean;
  skipFundSplitScreen?: boolean;
};

const slice = createSlice({
  name: 'investMf',
  initialState,
  reducers: {
    /** Values that aren't given stay as they are. The two `skip…` flags are then reset. */
    init(state, {payload}: PayloadAction<Start>) {
      state.fundType = payload.fundType || state.fundType;
      state.offeringTemplate = payload.template || state.offeringTemplate;
      state.investStep = payload.step || state.investStep;
      state.instructionType = payload.instructionType ?? state.instructionType;
      state.skipAmountScreen = !!payload.skipAmountScreen;
      state.skipFundSplitScreen = !!payload.skipFundSplitScreen;
    },
    invalidate: () => initialState,
    setStep(state, {payload}: PayloadAction<string>) {
      state.investStep = payload;
      state.hasFailed = false;
    },
    remember(state, {payload}: PayloadAction<WizardMemory>) {
      Object.assign(state.wizard, payload);
    },
    setRouteParams(state, {payload}: PayloadAction<WizardParams>) {
      Object.assign(state.routeParams, payload);
    },
    setShowRecommendedBanner: setFlag('showRecommendedBanner'),
    setIsGoalFixOffTrack: setFlag('isGoalFixOffTrack'),
    setIsGoalCreation: setFlag('isGoalCreation'),
    setIsAmountLessThanMinimumInvestmentAmount: setFlag('isAmountLessThanMinimumInvestmentAmount'),
    setIsInvestDiy: setFlag('isInvestDiy'),
    setIsInvestDiyApiCall: setFlag('isInvestDiyApiCall'),
    setDiyFlowOfferingSelected: setFlag('isDiyFlowOfferingSelected'),
    setIsUpdateFundRecommendation: setFlag('updateRecommendation'),
    setShouldRefreshFundSplit(state, {payload}: PayloadAction<boolean>) {
      state.shouldRefreshFundSplit = payload;
      state.hasFailed = false;
      if (state.newInvestmentInstructionForm) state.newInvestmentInstructionForm.formType = ONE_CLICK;
      if (unhealthyFundIds(state.routeParams).length)
        state.investStep = MF_INVESTMENT_STEPS.PRODUCT_FUND_SPLIT;
    },

    /** A goal's own amount stays the suggestion. */
    setInstructionType(state, {payload: {key, value}}: PayloadAction<InstructionType>) {
      state.instructionType = {key, value};
      const form = state.newInvestmentInstructionForm;
      if (!form) return;
      form.instructionType = key;
      if (state.isGoalCreation) return;
      const amounts = amountsOf(form.instructionForm, key);
      form.minAmount = amounts?.minAmount;
      if (!state.isGoalFixOffTrack) form.suggestedAmount = amounts?.suggestedAmount;
    },
    setInvestmentAmount: onForm((form, amount: number | string) => {
      form.amount = Number(amount);
    }),
    setAnnualInvestmentIncrement: setField('annualIncrementRate'),
    setMonthlySipDate: setDate(),
    setPaymentLumpsumSchedule: setDate(),

    copyFundIntoCustomiseSelection: onForm((form, _: undefined, state) => {
      select(form, form.funds);
      state.isResetClicked = false;
    }),
    /** A fund that isn't selected yet joins with its own amount. */
    updateCustomisedFund: onForm(
      (form, {fund, amount}: {fund: PickedFund; amount: number | string}, state) => {
        const id = Number(fund.id);
        const funds = form.customFundSelection;
        customise(
          state,
          form,
          funds.some(one => one.id === id)
            ? funds.map(one => (one.id === id ? {...one, amount: Number(amount)} : one))
            : [
                ...funds,
                {...fund, id, code: fund.code ?? '', name: fund.name ?? '', amount: Number(fund.amount)},
              ],
        );
      },
    ),
    customiseDeleteFund: onForm((form, {deleteId}: {deleteId: number | string}, state) =>
      customise(
        state,
        form,
        form.customFundSelection.filter(({id}) => id !== Number(deleteId)),
      ),
    ),
    /** Makes the selection what is invested in. */
    setCustomSelectedFunds: onForm((form, formType: string) => {
      form.funds = [...form.customFundSelection];
      form.formType = formType;
    }),
    /** Puts the selection back to what the investor began to change. */
    resetSplitFund: onForm((form, _: undefined, state) => {
      const isOwn =
        state.routeParams.flow === INVEST_FLOWS.MODIFY_INVESTMENT && !form.recommendedFundSplit.length;
      select(form, isOwn ? getUserOrder(form.instructionForm) : form.recommendedFundSplit);
      form.formType = ONE_CLICK;
      state.isResetClicked = true;
    }),
    /** Gives up the selection for the recommendation. */
    resetCustomFundSplit: onForm((form, _: undefined) => {
      dropCustomSplit(form);
      if (form.funds.length) form.amount = getTotalAmount(form.funds);
    }),
  },
  extraReducers: builder => {
    builder.addCase(callTransactionNewJson.fulfilled, (state, {payload, meta}) => {
      // A fund can be picked without opening the wizard, which would have cleared the plan, amount and goal of an earlier
      // investment.
      if (state.isInvestDiy) {
        const {fundType, offeringTemplate, isDiyFlowOfferingSelected} = state;
        Object.assign(state, initialState, {
          fundType,
          offeringTemplate,
          isDiyFlowOfferingSelected,
          isInvestDiy: true,
        });
      }
      state.formQuestion = meta.arg;
      takeNewInstruction(state, payload.data);
    });

    builder.addCase(getRecommendedFundSplit.fulfilled, (state, {payload, meta}) => {
      const form = state.newInvestmentInstructionForm;
      if (!form) return;
      if (meta.arg.newInvestmentInstructionForm.formType !== MORE_OPTIONS)
        return takeRecommendation(state, form, payload, !!meta.arg.boostedAmount);
      const [first, ...later] = payload.data[0]?.funds_splits ?? [];
      form.customFundSplit = first;
      form.customFundSplits = laterSplits(form, later);
    });

    builder.addCase(fetchEditTransactionDetails.fulfilled, (state, {payload: {data}, meta}) => {
      state.newInvestmentInstructionForm = createInvestmentInstructionForm({
        ...data,
        // Only a SIP has one.
        frequency_factor: data.frequency_factor ?? null,
        fund_type: state.fundType,
        annualIncrementRate: state.routeParams.stepup,
        updateRecommendation: state.updateRecommendation || state.routeParams.updateRecommendation,
      });
      state.formQuestion = meta.arg;
      state.fundType ||= state.newInvestmentInstructionForm.fundType;
    });

    builder.addCase(renewForm.fulfilled, (state, {payload: {data}}) => {
      const form = state.newInvestmentInstructionForm;
      if (!form) return;
      form.instructionForm = {...form.instructionForm, ...datesOf(data)};
      form.loadedOn = startOfIndianDay().toISOString();
    });

    builder.addCase(setUserSelectedAssetAllocation.fulfilled, (state, {payload: {data}, meta: {arg}}) => {
      const isOwn =
        arg.investor_uuid === state.routeParams.investorId && arg.offeringTemplate === state.fundType;
      if (!isOwn || !isStrategy(data)) return;
      state.wizard.strategy = data;
      state.shouldRefreshFundSplit = true;
    });

    builder.addMatcher(isAsyncThunkAction(...requests), (state, {meta}) => {
      state.isLoading = meta.requestStatus === 'pending';
      state.hasFailed = meta.requestStatus === 'rejected';
    });
  },
});

export const investActions = {
  ...slice.actions,
  callTransactionNewJson,
  getRecommendedFundSplit,
  fetchEditTransactionDetails,
};

/** One request at a time: the answer to an earlier one, or for an earlier investment, is dropped. */
export const investMfReducer: Reducer<InvestMfState> = latestAnswers(slice.reducer, [requests]);
