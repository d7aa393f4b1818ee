import {OTP_SCOPE, WITHDRAW_INTENT_TYPE} from '#/domain/accountConstants';
import {RESEND_OTP_EXCEED_MESSAGE} from '#/domain/investConstants';
import {MAX_OTP_COUNT} from '#/domain/numbers';
import {orderPasswordOf} from '#/features/payments/otpSlice';
import {HTTPStatusCodes, isRefusal} from '#/services/client';
import type {RootState} from '#/state/store';
import {createTaxOnWithdrawPayload} from '../cart';
import {isWithdrawalOtpEnabled} from '../password';
import type {SwitchOrderRequest, WithdrawOrderRequest} from '../records';
import type {WithdrawState} from '../slice';
import {createPayloadForSwitch} from '../switchCart';
import {getSwitchStartDate, isTransfer} from '../switchRules';

const {SWITCH, STP, SWP} = WITHDRAW_INTENT_TYPE;

export const TRY_LATER = 'Please try again after sometime.';

export const otpScopeOf = (intent: string) =>
  isTransfer(intent) ? OTP_SCOPE.SWITCH_ORDER : OTP_SCOPE.MF_WITHDRAW;

/** A plan's next possible start, once that is no longer the day that was shown. */
export function changedStartOf({intent, switchDetails: {day, start}}: WithdrawState) {
  if (intent !== STP && intent !== SWP) return undefined;
  const next = getSwitchStartDate(day);
  return next.isoString === start?.isoString ? undefined : next;
}

function withdrawOrderOf({withdrawMf, otp}: RootState, typed: string): WithdrawOrderRequest {
  const {start, installments, frequency} = withdrawMf.switchDetails;
  const withOTP = isWithdrawalOtpEnabled(withdrawMf.communicationDetailsResponse);
  const {contact_detail, ...password} = orderPasswordOf(otp, typed, OTP_SCOPE.MF_WITHDRAW);
  return {
    investor_id: withdrawMf.chosenAccount?.member_id ?? '',
    offering: withdrawMf.selectedOffering?.code ?? '',
    ...(withdrawMf.intent === SWP
      ? {start_date: start?.isoString ?? null, duration: installments, recurring: '1', frequency}
      : {start_date: null, duration: 12, recurring: '0', frequency: 'ONE_TIME'}),
    funds_split_withdraw: createTaxOnWithdrawPayload(withdrawMf.finalisedWithdrawFundSplit) ?? [],
    withOTP,
    ...(withOTP && {...password, value: contact_detail}),
  };
}

function switchOrderOf({withdrawMf, user, otp}: RootState, typed: string): SwitchOrderRequest {
  const plan = withdrawMf.selectedOffering;
  return createPayloadForSwitch(withdrawMf.customiseWithdrawFundSplitForSwitchOrStp, {
    investorId: withdrawMf.chosenAccount?.member_id ?? '',
    leadId: user.leadID,
    offering: {
      code: plan?.code,
      name: plan?.title,
      template_code: plan?.template?.code ?? plan?.template_code,
      template_name: plan?.template?.name,
    },
    ...withdrawMf.switchDetails,
    isAllUnits: withdrawMf.switchAllUnits,
    isSwitchInstruction: withdrawMf.intent === SWITCH,
    ...orderPasswordOf(otp, typed, OTP_SCOPE.SWITCH_ORDER),
  });
}

/** The order of the wizard as it stands; `typed` is the one-time password, or empty without one. */
export const orderOf = (state: RootState, typed: string) =>
  isTransfer(state.withdrawMf.intent) ? switchOrderOf(state, typed) : withdrawOrderOf(state, typed);

type Failure = {status?: number; data?: {errors?: ({description?: unknown} | null)[]}};

/**
 * The message for an order that was refused, after so many wrong passwords. Undefined if no answer came, or a broken one: the
 * order may have been placed. The error page says so, and nothing here may invite to a second one.
 */
export function refusalOf(failure: unknown, wrongPasswords: number) {
  const {status = 0, data} = (failure ?? {}) as Failure;
  if (!isRefusal(status)) return undefined;
  const reasons = (Array.isArray(data?.errors) ? data.errors : []).flatMap(error =>
    typeof error?.description === 'string' ? error.description : [],
  );
  if (reasons.includes('Incorrect OTP'))
    return {
      isWrongPassword: true,
      message:
        wrongPasswords >= MAX_OTP_COUNT ? RESEND_OTP_EXCEED_MESSAGE : 'Invalid OTP, please enter correct OTP',
    };
  const message = (status === HTTPStatusCodes.UNPROCESSABLE_ENTITY && reasons[0]) || TRY_LATER;
  return {isWrongPassword: false, message};
}
