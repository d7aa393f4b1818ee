import {startOfIndianDay} from '#/domain/indianTime';
import type {
  FundEntry,
  InstructionRecord,
  InvestmentInstructionForm,
  LaterSplit,
  SplitLine,
  SplitPeriod,
} from '#/domain/instructionForm';
import {AUTODEBIT, IMMEDIATE, MORE_OPTIONS, ONE_CLICK, ONETIME, RECURRING} from '#/domain/investConstants';

type Form = InvestmentInstructionForm;

const wholeRupees = (amount: unknown) => Math.trunc(Number(amount)) || 0;

export function createInvestmentInstructionForm(record: InstructionRecord): Form {
  const isOneTime = record.instruction_type === ONETIME || record.frequency_factor === null;
  const instructionType = isOneTime ? ONETIME : RECURRING;
  const paymentType = record.payment_type ?? AUTODEBIT;
  const formType = (!record.updateRecommendation && record.form_type) || ONE_CLICK;
  const funds = getUserOrder(record);
  return {
    instructionForm: record,
    instructionType,
    amount: Number(record.amount) || 0,
    paymentType,
    fundType: (record.offering || record.fund_type || '').toLowerCase(),
    formType,
    duration: record.default_recurring_months,
    date: startDate(record, earliestInvestmentDate(record, instructionType, paymentType)),
    loadedOn: startOfIndianDay().toISOString(),
    annualIncrementRate: record.annualIncrementRate || 0,
    funds,
    customFundSelection: formType === MORE_OPTIONS ? funds : [],
    recommendedFundSplit: [],
    recommendedFundSplits: [],
    customFundSplits: [],
    suggestedAmount: record.suggestedAmount,
    minAmount: record.minAmount,
    payment_details: record.payment_details,
    updateRecommendation: !!record.updateRecommendation,
  };
}

function earliestInvestmentDate(record: InstructionRecord, instructionType: string, paymentType: string) {
  if (paymentType === IMMEDIATE) return record.immediate_investment_date;
  if (instructionType === RECURRING) return record.min_recurring_date;
  return record.min_one_time_date ?? record.min_onetime_date;
}

function startDate({last_transaction_date: last, sip_renewal_date}: InstructionRecord, earliest?: string) {
  if (!last) return sip_renewal_date ?? earliest;
  return earliest && Date.parse(last) <= Date.parse(earliest) ? earliest : last;
}

/** The funds of the running instruction. */
export const getUserOrder = ({user_orders}: InstructionRecord): FundEntry[] =>
  (user_orders ?? []).map(order => ({
    ...order.fund_scheme,
    id: order.fund_scheme_id,
    amount: wholeRupees(order.amount),
  }));

const entryOf = ({fund_scheme, fund_split}: SplitLine, {instructionType}: Form): FundEntry => ({
  ...fund_scheme,
  amount: wholeRupees(instructionType === RECURRING ? fund_split.recurring : fund_split.onetime),
});

/** The funds that a recommendation gives money to. */
export function recommendedFunds(form: Form, lines: SplitLine[]): FundEntry[] {
  const bought = getUserOrder(form.instructionForm).map(({id}) => id);
  return lines
    .map(line => ({
      ...entryOf(line, form),
      min_investment: wholeRupees(line.fund_split.min_investment),
      ...(form.updateRecommendation && {sipHealthNewFund: !bought.includes(line.fund_scheme.id)}),
    }))
    .filter(({amount}) => amount > 0);
}

export const laterSplits = (form: Form, periods: SplitPeriod[]): LaterSplit[] =>
  periods.map(({funds_split, start_date, end_date}) => ({
    funds: funds_split.map(line => entryOf(line, form)),
    start_date,
    end_date,
  }));
