import {amountWithComma} from '#/domain/amounts';
import {DD_MMM_YYYY} from '#/domain/dates';
import {formatInIndia} from '#/domain/indianTime';
import {
  AUTODEBIT,
  IMMEDIATE,
  MANDATE_VIA_UPI,
  ONETIME,
  PAYMENT_METHOD_NET_BANKING,
  PAYMENT_METHOD_UPI,
  SCHEDULE_PAYMENT,
} from '#/domain/investConstants';
import {checkMandateActive} from '#/domain/members';
import {AMOUNT_ONE_LAKH, AMOUNT_TEN_LAKH} from '#/domain/numbers';
import type {MandateDetails} from '#/features/portfolio/paymentRecords';
import {type DueDates, dueDatesOf} from './dueDates';
import {
  BSE_MANDATE_REGISTERED_SUCCESSFULLY,
  NOT_REGISTERED,
  REGISTER_BANK_MANDATE,
  TYPE_EMANDATE,
  TYPE_PMANDATE,
  TYPE_UPIMANDATE,
  UPGRADE_IN_PROGRESS,
} from './mandate/constants';
import type {PaymentForm} from './paymentForm';
import type {PaymentGatewayDetails} from './records';
import {paymentModeDetails} from './rules';

/** Everything that decides which ways to pay are offered. */
export type PaymentFacts = {
  form: Partial<PaymentForm>;
  isAllPayModeAllowed: boolean;
  paymentGatewayDetails: PaymentGatewayDetails;
  mandate?: MandateDetails | null;
  /** One of the SIP's funds is above the mandate's limit. */
  isGreaterThanMandate: boolean;
  skipMandate?: boolean;
  /** The bank has approved a mandate, or a higher limit, of which the service doesn't know yet. */
  isMandateUnderWay?: boolean;
  isModifyFlow?: boolean;
  isPayNow?: boolean;
  isNSEorBSE: boolean;
  isBseUser: boolean;
  showNomineeOtp: boolean;
  bankAccountNumber?: string;
};

export type ChoiceKey =
  | typeof MANDATE_VIA_UPI
  | typeof SCHEDULE_PAYMENT
  | typeof PAYMENT_METHOD_UPI
  | typeof PAYMENT_METHOD_NET_BANKING;

export type PaymentChoice = {
  key: ChoiceKey;
  testID: string;
  title: string;
  description?: string;
  disabled: boolean;
  /** What is wrong with the mandate. */
  warning?: string;
  /** Why the service has switched this way off. */
  reason?: string;
};

const UPI_APPS = 'Use GPay, PhonePe, Paytm';

function termsOf(facts: PaymentFacts) {
  const {form, mandate, isNSEorBSE, isBseUser} = facts;
  const limit = Math.max(0, Number(mandate?.mandate_max_amount) || 0);
  const isSip = form.instructionType !== ONETIME;
  return {
    ...facts,
    limit,
    isSip,
    isAutomatic: form.paymentType === AUTODEBIT,
    wasScheduled: form.initialPaymentType === AUTODEBIT,
    isOverLimit: limit > 0 && facts.isGreaterThanMandate,
    isUpgrading: !!mandate?.mandate_upgrade_in_progress || !!facts.isMandateUnderWay,
    // NSE registers no mandate from the app, and neither exchange takes a SIP that is paid by hand.
    isMandateBarred: isNSEorBSE && !isBseUser && !limit,
    isPayingNowBarred: isNSEorBSE && isSip,
  };
}
type Terms = ReturnType<typeof termsOf>;

const NOT_TODAY = 'Unavailable as SIP not starting today';

function scheduleText(terms: Terms, due?: DueDates) {
  const {isAllPayModeAllowed, isSip, isAutomatic, limit, isMandateUnderWay, bankAccountNumber} = terms;
  if (!due) return isSip ? 'Unavailable for SIP starting today' : undefined;
  if (!isSip && !limit && !isAutomatic && !isMandateUnderWay) return 'Please register to continue';
  if (isSip && !isAllPayModeAllowed) return bankAccountNumber;
  return `Schedule ${isSip ? 'from' : 'for'} ${formatInIndia(due.start, DD_MMM_YYYY)}`;
}

/** The description of a payment that is made now. */
function todayText(terms: Terms, due?: DueDates) {
  const {isAllPayModeAllowed, isSip, isPayNow, wasScheduled, isPayingNowBarred} = terms;
  if (isPayNow) return undefined;
  if (isSip && (!due || isPayingNowBarred)) return NOT_TODAY;
  if (!isAllPayModeAllowed) return undefined;
  if (!isSip) return wasScheduled ? 'Invest today' : undefined;
  return `Make first investment today, then from ${formatInIndia(due?.next, DD_MMM_YYYY)}`;
}

function mandateWarning({limit, form, skipMandate, isOverLimit, isUpgrading, isMandateUnderWay}: Terms) {
  if (skipMandate || limit > Number(form.amount)) return undefined;
  if (!limit) return isMandateUnderWay ? BSE_MANDATE_REGISTERED_SUCCESSFULLY : NOT_REGISTERED;
  if (!isOverLimit) return undefined;
  return isUpgrading ? UPGRADE_IN_PROGRESS : 'Mandate limit is exceeding';
}

function mandateChoices(terms: Terms): PaymentChoice[] {
  const {limit, mandate, isBseUser, isPayNow} = terms;
  // A transaction that waits for its payment can't be moved onto a mandate.
  if (isPayNow) return [];
  const canRegister = (...types: string[]) =>
    !!mandate?.registrable_mandates?.some(({type}) => types.includes(type));
  const due = dueDatesOf(terms.form, AUTODEBIT, terms.isAllPayModeAllowed);
  const shared = {
    description: scheduleText(terms, due),
    warning: mandateWarning(terms),
    disabled: terms.isMandateBarred || !due || (!limit && !!terms.isMandateUnderWay),
  };
  const autopay = {...shared, key: MANDATE_VIA_UPI, testID: MANDATE_VIA_UPI, title: 'UPI Autopay'} as const;
  const bank = {...shared, key: SCHEDULE_PAYMENT, testID: 'net-banking', title: 'Bank Mandate'} as const;
  return [
    ...(!limit && !isBseUser && canRegister(TYPE_UPIMANDATE) ? [autopay] : []),
    ...(limit || canRegister(TYPE_EMANDATE, TYPE_PMANDATE) ? [bank] : []),
  ];
}

function immediateChoices(terms: Terms): PaymentChoice[] {
  const due = dueDatesOf(terms.form, IMMEDIATE, terms.isAllPayModeAllowed);
  const description = todayText(terms, due);
  const isOpen = !!terms.isPayNow || (!!due && !terms.isPayingNowBarred && !terms.isModifyFlow);
  const state = (name: string) => {
    const {enabled, disabledReason} = paymentModeDetails(terms.paymentGatewayDetails, name) ?? {};
    return {
      disabled: !isOpen || !enabled,
      reason: (!enabled && disabledReason) || undefined,
    };
  };
  return [
    {
      key: PAYMENT_METHOD_UPI,
      testID: 'upi',
      title: 'UPI',
      description: description ?? UPI_APPS,
      ...state(PAYMENT_METHOD_UPI),
    },
    {
      key: PAYMENT_METHOD_NET_BANKING,
      testID: 'net-banking',
      title: 'Net Banking',
      description: description ?? terms.bankAccountNumber,
      ...state(PAYMENT_METHOD_NET_BANKING),
    },
  ];
}

/** The ways to pay in their order, and whether the first is recommended. */
export function paymentChoicesOf(facts: PaymentFacts) {
  const terms = termsOf(facts);
  const {limit, isSip, wasScheduled, isGreaterThanMandate, isModifyFlow, isPayNow, form} = terms;
  const suitsMandate =
    !isPayNow &&
    !terms.isMandateBarred &&
    (!!isModifyFlow || (limit > 0 && !isGreaterThanMandate && !isSip && !wasScheduled));
  const suitsPayingNow =
    !terms.isPayingNowBarred &&
    (!limit || isGreaterThanMandate || form.paymentType === IMMEDIATE) &&
    Number(form.amount) <= AMOUNT_ONE_LAKH &&
    !wasScheduled;
  const [mandates, immediate] = [mandateChoices(terms), immediateChoices(terms)];
  return suitsMandate || isModifyFlow || (!isSip && wasScheduled)
    ? {choices: [...mandates, ...immediate], isFirstRecommended: suitsMandate}
    : {choices: [...immediate, ...mandates], isFirstRecommended: suitsPayingNow};
}

/** Whether the existing mandate can pay for the investment. */
export const canSchedule = ({mandate, skipMandate, isGreaterThanMandate}: PaymentFacts) =>
  checkMandateActive({...mandate, skip_mandate: skipMandate}) && !isGreaterThanMandate;

function labelOf(terms: Terms, key?: ChoiceKey) {
  if (key === MANDATE_VIA_UPI) return 'Setup Autopay';
  if (key === PAYMENT_METHOD_NET_BANKING) return 'Open Netbanking';
  if (key !== SCHEDULE_PAYMENT) return 'Continue';
  if (terms.isOverLimit) return 'Upgrade Mandate Limit';
  return terms.limit || terms.skipMandate
    ? `Confirm Investment of ₹ ${amountWithComma(terms.form.amount)}`
    : REGISTER_BANK_MANDATE;
}

function shouldDisablePayment(
  {isOverLimit, isNSEorBSE, isUpgrading, limit}: Terms,
  selected?: PaymentChoice,
) {
  if (!selected || selected.disabled) return true;
  // Ten lakh is the highest limit that is asked for.
  const canUpgrade =
    selected.key === SCHEDULE_PAYMENT && !isNSEorBSE && !isUpgrading && limit < AMOUNT_TEN_LAKH;
  return isOverLimit && !canUpgrade;
}

/** The button under the list, and whether it warns of a one-time password. */
export function paymentFooterOf(facts: PaymentFacts, selected?: PaymentChoice) {
  const terms = termsOf(facts);
  const disabled = shouldDisablePayment(terms, selected);
  const comesNext =
    facts.form.paymentType === IMMEDIATE ? selected?.key !== PAYMENT_METHOD_UPI : terms.limit > 0;
  return {
    label: labelOf(terms, selected?.key),
    disabled,
    hasOtpHint: !disabled && facts.showNomineeOtp && comesNext,
  };
}
