import {addMonths} from './days';
import {newId} from './ids';
import {type Fields, type Household, text} from './model';
import {amountIn, nameIn, ownerIn, periodIn, positiveIn, Refused, rateIn} from './refused';

const LOANS = ['HOME', 'CAR', 'PERSONAL', 'BUSINESS', 'CONSUMER', 'EDUCATION', 'AUTO'].map(
  kind => `${kind}_LOAN`,
);

function wholeMonths(from: string, to: string) {
  const place = (day: string) => Number(day.slice(0, 4)) * 12 + Number(day.slice(5, 7));
  const months = place(to) - place(from);
  return Math.max(0, addMonths(from, months) > to ? months - 1 : months);
}

/** The loan that one rupee a month repays. */
const annuity = (rate: number, months: number) =>
  rate ? (1 - (1 + rate / 1200) ** -months) / (rate / 1200) : months;

const fits = (principal: number, months: number, emi: number) => emi * months >= principal && emi < principal;

/** The yearly rate, in percent, at which this instalment repays the loan. */
function rateOf(principal: number, months: number, emi: number) {
  if (!fits(principal, months, emi)) throw new Refused('This EMI doesn’t fit the loan');
  let [low, high] = [0, 1200];
  for (let step = 0; step < 50; step++) {
    const middle = (low + high) / 2;
    if (emi * annuity(middle, months) > principal) low = middle;
    else high = middle;
  }
  return low;
}

/** The loans with what is still owed, which falls every month. For a credit card it was entered, and stays. */
export const loansOn = ({loans}: Pick<Household, 'loans'>, today: string) =>
  loans.map(loan => {
    const {disbursed_amount, interest_rate, start_date, end_date, outstanding_amount} = loan;
    if (outstanding_amount !== undefined) return loan;
    const [start, rate] = [text(start_date), Number(interest_rate)];
    const months = Math.max(1, wholeMonths(start, text(end_date)));
    const left = Math.max(0, months - wholeMonths(start, today));
    const owed = (Number(disbursed_amount) * annuity(rate, left)) / annuity(rate, months);
    return {...loan, outstanding_amount: Math.round(owed).toFixed(4)};
  });

/**
 * A new loan has an instalment or a rate. In an update the rate counts if only the rate was changed, or if
 * the instalment no longer fits the loan.
 */
function termsOf(data: Fields, principal: number, months: number, known?: Fields) {
  const [emi, rate] = [amountIn(data.emi), amountIn(data.interest_rate)];
  const hasNewRate = emi === Number(known?.emi_amount) && rate !== Number(known?.interest_rate);
  const isStale = known && (hasNewRate || !fits(principal, months, emi));
  return emi && !isStale
    ? {emi, rate: rateOf(principal, months, emi)}
    : {emi: Math.round(principal / annuity(rateIn(rate), months)), rate};
}

export function saveLoan(household: Household, {data = {}}: {data?: Fields}, today: string, id?: string) {
  const known = household.loans.find(({record_id}) => record_id === id);
  if (id && !known) throw new Refused('No such record');
  const product = text(data.liability_type).toUpperCase();
  if (!LOANS.includes(product)) throw new Refused('No such kind of loan');
  const [start, end] = periodIn(data.start_date, data.end_date);
  const principal = positiveIn(data.principal);
  const months = Math.max(1, wholeMonths(start, end));
  const {emi, rate} = termsOf(data, principal, months, known);
  const loan = {
    record_id: id ?? newId(),
    user_id: household.user,
    member_id: ownerIn(household, data, known?.member_id),
    name: nameIn(data.name),
    product,
    product_group: product,
    managed_by: 'NON_KOVANTRA',
    source: 'liability_account.data_aggregator',
    disbursed_amount: principal.toFixed(4),
    emi_amount: emi.toFixed(4),
    emi_frequency: 'MONTHLY',
    interest_rate: String(Math.round(rate * 100) / 100),
    start_date: start,
    end_date: end,
    record_date: today,
  };
  if (known) Object.assign(known, loan);
  else household.loans.push(loan);
  household.version++;
  return {...data, id: loan.record_id};
}

export function removeLoan(household: Household, id?: string) {
  if (!household.loans.some(({record_id}) => record_id === id)) throw new Refused('No such record');
  household.loans = household.loans.filter(({record_id}) => record_id !== id);
  household.version++;
}
