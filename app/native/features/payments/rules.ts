import {
  PAYMENT_METHOD_DEBIT_CARD,
  PAYMENT_METHOD_NET_BANKING,
  PAYMENT_METHOD_UPI,
  RECURRING,
  RESIDENT_TYPE,
} from '#/domain/investConstants';
import {changeUndescoreToWord} from '#/domain/utilities';
import {NET_BANKING, UPI} from '#/features/transactions/constants';
import {isImpersonated} from '#/services/impersonation';
import type {FundStatus, FundsStatus, PaymentGatewayDetails} from './records';

type Details = PaymentGatewayDetails | null | undefined;

export function paymentModeDetails(details: Details, name: string) {
  if (!details || !Object.keys(details).length) return null;
  const option = details.immediatePaymentOptions?.[name];
  return {enabled: option?.enabled, disabledReason: option?.disabled_reason};
}

export const getIsPaymentMethodEnabled = (details: Details, name: string) =>
  !!paymentModeDetails(details, name)?.enabled;

/** The app doesn't offer payment by card. */
const offeredOptions = (details: Details) =>
  Object.values(details?.immediatePaymentOptions ?? {}).filter(
    ({name}) => name !== PAYMENT_METHOD_DEBIT_CARD,
  );

export const PAYMENT_MODE_LABELS: Record<string, string | undefined> = {
  [PAYMENT_METHOD_UPI]: UPI,
  [PAYMENT_METHOD_NET_BANKING]: NET_BANKING,
};

/** Despite its name: the ways to pay now that are open. */
export const disabledPaymentModes = (details: Details) =>
  offeredOptions(details)
    .filter(({enabled}) => enabled)
    .map(({name}) => PAYMENT_MODE_LABELS[name] ?? changeUndescoreToWord(name));

export const disabledPaymentModeReasons = (details: Details) =>
  offeredOptions(details).flatMap(({enabled, disabled_reason}) => (!enabled && disabled_reason) || []);

export const getLastUsedVpa = (methods: PaymentGatewayDetails['paymentMethodDetails']) =>
  methods?.[PAYMENT_METHOD_UPI]?.approved_accounts?.[0] ?? null;

/** Only a SIP can be too large: the service splits a one-time investment. */
export const isFundsGreaterThanMandateLimit = (
  funds: FundStatus[] | null | undefined,
  instructionType?: string,
) => instructionType === RECURRING && !!funds?.some(fund => fund.fund_amount_excceds_mandate);

/** A relationship manager's order is confirmed later, by the customer. */
export const showNomineeOtp = (status: Pick<FundsStatus, 'nominee_compliance_otp_enabled'>) =>
  !isImpersonated() && !!status.nominee_compliance_otp_enabled;

/** No text message reaches a non-resident. */
export const isNri = (account?: {resident_type?: string | null} | null) =>
  account?.resident_type !== RESIDENT_TYPE.RESIDENT;

/** A first look; the service verifies the address. */
export const isValidUpiId = (text: string) => /[a-z0-9.-]@[a-z]/.test(text);
