import {useRef} from 'react';
import {checkMandateActive} from '#/domain/members';
import {getRemoteValue} from '#/services/remoteConfig';
import {useOnFocus, useStackNavigation} from '#/state/hooks';
import {dispatch, getState} from '#/state/store';
import {exchangeFor} from '../account';
import {MANDATE_REGISTRATION, MandateIntent} from '../mandate/constants';
import {evaluateMandate, getAvailableMandateDetails} from '../mandate/evaluation';
import {mandateActions} from '../mandate/slice';
import {callFundStatus} from '../otpSlice';
import type {PaymentParams} from '../params';
import {callPaymentDetails} from '../paymentSlice';

/** Loads the mandate, and whether the funds fit it: that was answered for the old limit. */
function reloadMandate(investorId: string) {
  const {offeringCode = '', fundSplits} = getState().payment.investmentInstructionForm;
  const fundIds = fundSplits?.[0]?.funds_split.map(({fund_scheme, amount}) => ({
    fund_id: fund_scheme,
    fund_amount: amount,
  }));
  dispatch(callPaymentDetails({currentInvestorId: investorId}));
  if (fundIds) dispatch(callFundStatus({investorId, offeringCode, fundIds}));
}

/** The way into the mandate wizard and back. Only a return from there goes on with the order, and only once. */
export function useMandateDetour(params: PaymentParams, isSkipped: boolean, onSkip: () => void) {
  const navigation = useStackNavigation();
  const isAway = useRef(false);

  useOnFocus(() => {
    if (!isAway.current) return;
    isAway.current = false;
    if (isSkipped) onSkip();
    else reloadMandate(params.investorId);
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
    navigation.setParams({isFromMandate: undefined, skipMandate: undefined});
    navigation.navigate(MANDATE_REGISTRATION, {
      ...params,
      redirectPath: {path: 'payment_wizard', nextParams: {params}},
      hideIntro: getRemoteValue('upi_intro_visible', 'boolean'),
      ...(isExceeding &&
        !exchangeFor(getState(), params).isNSEorBSE && {isExceeding, type, intent: MandateIntent.UPGRADE}),
    });
  };
}
