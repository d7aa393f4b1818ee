import {addsPaise, unseenPoint} from '#/components/primary/vantile/inputs/typedPoint';
import {currencyFormatter, removeCommasFromNumber} from '#/domain/amounts';
import {rulerStepValue} from '../amounts';
import {WITHDRAW_AMOUNT_MULTIPLE} from '../constants';

/** What the plan holds, and the least that may be taken from it. */
type Limits = {total: number; minimum: number};

export type Verdict = {
  /** "longTerm": the advice to take less was followed, and the store's recommendation is that of the long-term value. */
  kind: 'optimised' | 'notOptimised' | 'longTerm';
  /** What the amount costs more than the long-term value would. */
  extraCost: number;
};

export type AmountState = {
  /** Plain digits; with paise only when it is all that is held, or a share of that. */
  amount: string;
  /** The field's text while a typed point stands unseen behind it. */
  pointBehind: string;
  hasError: boolean;
  /** Set only while the field must be told where its cursor is. */
  cursor?: number;
  /** The check of `amount`. While `isWaiting` is true, it waits for the ruler to rest. */
  check?: {isWaiting: boolean};
  hasCheckFailed: boolean;
  /** The verdict of the last check. It counts only while the field holds the amount that it names. */
  verdict?: Verdict & {amount: string};
  areCardsHidden: boolean;
  /** The tick that the ruler was last sent to, the one where it is, and whether it is on its way by itself. */
  rulerTarget: number;
  rulerAt: number;
  isRulerFollowing: boolean;
  /** An amount of less than one step, for which the ruler's first tick stands. */
  smallAmount?: string;
};

export type AmountEvent =
  | {type: 'typed'; text: string; keepsCursor?: boolean}
  /** The investor may now put the cursor elsewhere. */
  | {type: 'fieldTouched'}
  | {type: 'editingEnded'}
  | {type: 'rulerTouched'}
  | {type: 'rulerMoved'; report: string}
  | {type: 'rulerRested'}
  /** Without a verdict the check has failed. */
  | {type: 'checked'; verdict?: Verdict}
  | {type: 'longTermTaken'; amount: number}
  | {type: 'cardsRevealed'}
  | {type: 'reduced'; amount: number}
  | {type: 'reductionApplied'};

export const initialAmountState: AmountState = {
  amount: '0',
  pointBehind: '',
  hasError: false,
  hasCheckFailed: false,
  areCardsHidden: false,
  rulerTarget: 0,
  rulerAt: 0,
  isRulerFollowing: false,
};

export function rulerScale(total: number) {
  const step = rulerStepValue(total);
  return {step, max: Math.floor(total / step) * step};
}

export const fieldText = (amount: string) => `₹${currencyFormatter(Number(amount))}`;

/** Nothing is wrong while the plan's value is unknown. */
const validateAmount = (amount: number, {total, minimum}: Limits) =>
  !total || (amount >= minimum && amount % WITHDRAW_AMOUNT_MULTIPLE === 0 && amount <= total);

export function amountErrorText(amount: number, {total, minimum}: Limits) {
  if (amount < minimum) return `Amount must be greater than or equal to ${currencyFormatter(minimum)}`;
  if (!total || amount <= total) return `Amount must be multiple of ${WITHDRAW_AMOUNT_MULTIPLE}`;
  return `Amount must be less than or equal to ${currencyFormatter(total)}`;
}

/**
 * The verdict on the amount in the field. Without one the store's recommendation is that of another amount, and nothing may
 * be withdrawn.
 */
export const standingVerdict = ({verdict, amount, hasError, check}: AmountState) =>
  verdict?.amount === amount && !hasError && !check ? verdict : undefined;

/** Sends the ruler to the tick that is nearest to the amount. */
function scrollTheRuler(state: AmountState, {total}: Limits): AmountState {
  const {step, max} = rulerScale(total);
  const amount = Number(state.amount);
  const rulerTarget = Math.min(Math.round(amount / step) * step, max);
  return {
    ...state,
    rulerTarget,
    isRulerFollowing: rulerTarget !== state.rulerAt,
    smallAmount: amount > 0 && amount < step ? state.amount : undefined,
  };
}

const startCheck = (state: AmountState, limits: Limits): AmountState => ({
  ...scrollTheRuler(state, limits),
  check: {isWaiting: false},
  hasError: false,
  hasCheckFailed: false,
  verdict: undefined,
});

/** A number can't hold more digits than these. */
const MOST_DIGITS = 15;

function type(state: AmountState, typed: string, keepsCursor: boolean, limits: Limits): AmountState {
  // Whoever deletes the first digit of "₹7,500" also takes the comma, and then types in front of the sign.
  const text = typed.replace(/^(\d+)₹/, '₹$1');
  const shown = fieldText(state.amount);
  if (addsPaise(text, shown, state.pointBehind)) return state;
  const digits = /^\d*/.exec(removeCommasFromNumber(text.replace(/^₹/, '')))?.[0] ?? '';
  if (digits.length > MOST_DIGITS) return state;
  // When a digit is typed in front of the zero that the field showed, the zero is dropped. A pasted amount replaces or
  // follows it.
  const isBeforeZero = !Number(state.amount) && /^₹[1-9][\d,]*0$/.test(text);
  const amount = isBeforeZero ? digits.slice(0, -1) : digits;
  const holdsCursor = isBeforeZero || (keepsCursor && state.cursor !== undefined && amount !== '');
  // Android would leave the cursor before a digit that was typed in front of the sign, and put the next one there.
  const isBeforeSign = text !== typed && !keepsCursor;
  const behindCursor = holdsCursor ? 0 : typed.length - typed.indexOf('₹') - 1;
  return {
    ...state,
    amount,
    // Behind the zero that the field begins with, a point doesn't count.
    pointBehind: Number(amount) ? unseenPoint(text, shown, fieldText(amount), state.pointBehind) : '',
    cursor: holdsCursor || isBeforeSign ? fieldText(amount).length - behindCursor : undefined,
    hasError: !validateAmount(Number(amount), limits),
    areCardsHidden: true,
    hasCheckFailed: false,
    // Typing cancels the check that waits for the ruler to rest, and leaves the ruler where it is.
    check: undefined,
    rulerTarget: state.check ? state.rulerAt : state.rulerTarget,
  };
}

function handleRulerChange(state: AmountState, report: string, {total}: Limits): AmountState {
  const {step, max} = rulerScale(total);
  const {rulerAt: from, rulerTarget, smallAmount} = state;
  // At its end the ruler reports all that is held.
  const rulerAt = Math.min(Number(report), max);
  if (rulerAt === from) return state;

  const isOnItsWay = rulerAt >= Math.min(from, rulerTarget) && rulerAt <= Math.max(from, rulerTarget);
  if (state.isRulerFollowing && isOnItsWay)
    return {...state, rulerAt, isRulerFollowing: rulerAt !== rulerTarget};

  return {
    ...state,
    rulerAt,
    isRulerFollowing: false,
    amount: smallAmount && rulerAt === step && rulerTarget === step ? smallAmount : report,
    cursor: undefined,
    hasError: !!smallAmount && rulerAt === 0,
    hasCheckFailed: false,
    check: {isWaiting: true},
  };
}

/** The field, the ruler and the tax check of the amount that is to be withdrawn. */
export function amountReducer(state: AmountState, event: AmountEvent, limits: Limits): AmountState {
  const isChecking = state.check?.isWaiting === false;
  switch (event.type) {
    case 'typed':
      return isChecking ? state : type(state, event.text, !!event.keepsCursor, limits);
    case 'fieldTouched':
      return {...state, cursor: undefined};
    case 'editingEnded': {
      const ended = {...state, pointBehind: '', cursor: undefined, areCardsHidden: false};
      const needsCheck = !state.hasError && !state.check && Number(state.amount) && !standingVerdict(state);
      return needsCheck ? startCheck(ended, limits) : ended;
    }
    case 'rulerTouched':
      return {...state, isRulerFollowing: false};
    case 'rulerMoved':
      return handleRulerChange(state, event.report, limits);
    case 'rulerRested':
      if (!state.check?.isWaiting) return state;
      // What the ruler offers needn't be a multiple of 100.
      return Number(state.amount)
        ? startCheck(state, limits)
        : {...scrollTheRuler(state, limits), check: undefined, hasError: true};
    case 'checked':
      if (!isChecking) return state;
      return {
        ...state,
        check: undefined,
        verdict: event.verdict && {...event.verdict, amount: state.amount},
        hasCheckFailed: !event.verdict,
        areCardsHidden: false,
      };
    case 'longTermTaken': {
      const amount = String(Math.round(event.amount));
      return {
        ...scrollTheRuler({...state, amount}, limits),
        check: undefined,
        hasError: Number(amount) < limits.minimum,
        verdict: {kind: 'longTerm', extraCost: 0, amount},
        areCardsHidden: true,
      };
    }
    case 'cardsRevealed':
      return {...state, areCardsHidden: false};
    case 'reduced':
      return {...state, amount: String(event.amount)};
    case 'reductionApplied':
      return Number(state.amount) < limits.minimum ? {...state, hasError: true} : startCheck(state, limits);
  }
}
