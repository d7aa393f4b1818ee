import {useRef} from 'react';
import {checkMandateActive} from '#/domain/members';
import {AMOUNT_TEN_LAKH} from '#/domain/numbers';
import {PaymentSteps} from '#/domain/offeringConstants';
import {quietly} from '#/services/quietly';
import {getRemoteValue} from '#/services/remoteConfig';
import {useOnFocus, useStackNavigation} from '#/state/hooks';
import {dispatch, getState} from '#/state/store';
import {useGuard} from '#/state/useGuard';
import {exchangeFor} from '../account';
import {MANDATE_REGISTRATION, MandateIntent} from '../mandate/constants';
import {evaluateMandate, getAvailableMandateDetails} from '../mandate/evaluation';
import {awaitMandate} from '../mandate/registration';
import {mandateActions} from '../mandate/slice';
import {callFundStatus} from '../otpSlice';
import type {MandateReturn, PaymentParams} from '../params';
import {callPaymentDetails} from '../paymentSlice';
import {isFundsGreaterThanMandateLimit} from '../rules';

/**
 * Loads the mandate, and whether the funds fit it: that was answered for the old limit. Without an answer the payment stays as
 * it was.
 */
function reloadMandate(investorId: string) {
  const {offeringCode = '', fundSplits} = getState().payment.investmentInstructionForm;
  const fundIds = fundSplits?.[0]?.funds_split.map(({fund_scheme, amount}) => ({
    fund_id: fund_scheme,
    fund_amount: amount,
  }));
  return quietly(() =>
    Promise.all([
      dispatch(callPaymentDetails({currentInvestorId: investorId})),
      fundIds && dispatch(callFundStatus({investorId, offeringCode, fundIds})),
    ]),
  );
}

function isMandateSufficient() {
  const {payment, otp} = getState();
  return (
    checkMandateActive(payment.paymentsDetails.mandate_details) &&
    !isFundsGreaterThanMandateLimit(otp.nomineeFundStatus, payment.investmentInstructionForm.instructionType)
  );
}

/** The way into the mandate wizard and back. Only a return from there goes on with the order, and only once. */
export function useMandateDetour(
  params: PaymentParams,
  {skipMandate, approvedLimit: limit}: MandateReturn,
  onSkip: () => void,
) {
  const {investorId} = params;
  const navigation = useStackNavigation();
  const guard = useGuard({inBackground: true});
  const isAway = useRef(false);

  /** Both answers may still be those from before the mandate. Then they are asked for again as soon as the service knows of it. */
  async function comeBack() {
    const isLatest = guard.begin();
    const isCurrent = () => isLatest() && getState().payment.step === PaymentSteps.PAYMENT_MODES;
    await reloadMandate(investorId);
    if (!limit || isMandateSufficient()) return;
    if ((await awaitMandate({investorId, limit}, isCurrent, true)) && !getState().payment.isLoading)
      reloadMandate(investorId);
  }

  useOnFocus(() => {
    if (!isAway.current) return;
    isAway.current = false;
    if (skipMandate) onSkip();
    else comeBack();
  });

  return function navigateToMandate(preferredType: string) {
    if (!navigation.isFocused()) return;
    const details = getState().payment.paymentsDetails.mandate_details;
    const {isExceeding, type} = evaluateMandate(details);
    dispatch(mandateActions.invalidate());
    dispatch(
      mandateActions.setMandateDetails(
        getAvailableMandateDetails(details, preferredType, checkMandateActive(details)),
      ),
    );
    isAway.current = true;
    navigation.setParams({isFromMandate: undefined, skipMandate: undefined, approvedLimit: undefined});
    const approvedLimit = isExceeding ? AMOUNT_TEN_LAKH : 1;
    navigation.navigate(MANDATE_REGISTRATION, {
      ...params,
      redirectPath: {path: 'payment_wizard', nextParams: {params: {...params, approvedLimit}}},
      hideIntro: getRemoteValue('upi_intro_visible', 'boolean'),
      ...(isExceeding &&
        !exchangeFor(getState(), params).isNSEorBSE && {isExceeding, type, intent: MandateIntent.UPGRADE}),
    });
  };
}
