import {AMOUNT_TWENTY_FIVE_CRORE} from '#/domain/numbers';
import {getSanitizedAge} from '#/features/planner/plan/ages';
import {WITHDRAW_AMOUNT_MULTIPLE} from '#/features/withdraw/constants';
import {WHAT_IF_TYPE_FP_CREATION, WHAT_IF_TYPE_RETIREMENT, WHAT_IF_TYPE_WITHDRAWAL} from './constants';
import {displayed} from './figures';
import {getPlaceholderForWhatIfInput, getSufixForWhatIfInput} from './labels';

/** A question with a number as its answer. Its checks return an error message, or undefined. */
export type Question = {
  id: string;
  /** The name of the field for screen readers. */
  name: string;
  prefix?: string;
  placeholder?: string;
  isAmount?: boolean;
  /** Called after every change, even with an empty text. */
  check: (text: string) => string | undefined;
  /** Called only when the answer is sent, for checks that would always fail while somebody is typing. */
  checkAtEnd?: (answer: number) => string | undefined;
};

export const LAST_RETIREMENT_AGE = 70;
const MIN_WITHDRAWAL = 1000;
const ANSWER_ID = 'what-if-user-input';

/** The digits to keep after a change, or undefined if the change is refused. */
export function acceptedText(text: string) {
  const digits = getSanitizedAge(text);
  const begins = text === '' || text === '0' || !!Number.parseInt(text, 10);
  return begins && /^\d{0,12}$/.test(digits) ? digits : undefined;
}

const ageCheck = (age: number, last: number, named: number) => (text: string) =>
  text && (Number(text) <= age || Number(text) > last)
    ? `Retire age must be between ${age + 1} and ${named}`
    : undefined;

export const earlierAgeQuestion = (age: number, plannedAge: number): Question => ({
  id: ANSWER_ID,
  name: 'Retirement age',
  prefix: getSufixForWhatIfInput(WHAT_IF_TYPE_RETIREMENT),
  check: ageCheck(age, plannedAge - 1, plannedAge),
});

export const retirementAgeQuestion = (age: number): Question => ({
  id: ANSWER_ID,
  name: 'Retirement age',
  placeholder: getPlaceholderForWhatIfInput(WHAT_IF_TYPE_FP_CREATION),
  check: ageCheck(age, LAST_RETIREMENT_AGE, LAST_RETIREMENT_AGE),
});

export const withdrawalQuestion = (unlockedWealth: number): Question => ({
  id: ANSWER_ID,
  name: 'Amount to withdraw',
  prefix: getSufixForWhatIfInput(WHAT_IF_TYPE_WITHDRAWAL),
  isAmount: true,
  check(text) {
    if (Number(text) > unlockedWealth) return `Amount should be less than ${displayed(unlockedWealth)}`;
    if (text && Number(text) < MIN_WITHDRAWAL) return `Amount should be greater than ${MIN_WITHDRAWAL}`;
  },
  checkAtEnd: amount =>
    amount % WITHDRAW_AMOUNT_MULTIPLE ? `Amount must be multiple of ${WITHDRAW_AMOUNT_MULTIPLE}` : undefined,
});

const amountCheck = (subject: string, least: number, leastInWords: string) => (text: string) => {
  if (Number(text) < least) return `${subject} should be more than ${leastInWords}`;
  if (Number(text) > AMOUNT_TWENTY_FIVE_CRORE) return `${subject} should be less than 25Cr`;
};

export const EXPENSE_QUESTION: Question = {
  id: 'what-if-user-input-monthly-expense',
  name: 'Monthly expense',
  placeholder: '1,00,000',
  isAmount: true,
  check: amountCheck('Expense', 1000, '1,000'),
};

export const SAVINGS_QUESTION: Question = {
  id: 'what-if-user-input-current-wealth',
  name: 'Savings so far',
  placeholder: '15,00,000',
  isAmount: true,
  check: amountCheck('Existing wealth', 10_000, '10K'),
};
