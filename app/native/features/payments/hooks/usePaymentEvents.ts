import {useEffect, useEffectEvent} from 'react';
import {AUTODEBIT, ONETIME} from '#/domain/investConstants';
import {checkMandateActive} from '#/domain/members';
import {PaymentSteps} from '#/domain/offeringConstants';
import {aggregateWealth} from '#/features/portfolio/wealth/aggregateWealth';
import {setAmplitudeUserProps} from '#/services/analytics/productAnalytics';
import {getState, useAppSelector} from '#/state/store';
import {type PlanProperties, paymentEvents} from '../events';
import type {PaymentFacts} from '../paymentChoices';
import {disabledPaymentModeReasons, disabledPaymentModes} from '../rules';
import {OWN_FUNDS} from './useTransactionStatus';

function modesOf({paymentGatewayDetails, mandate, isGreaterThanMandate}: PaymentFacts) {
  const modes = disabledPaymentModes(paymentGatewayDetails);
  const reasons = disabledPaymentModeReasons(paymentGatewayDetails);
  if (!checkMandateActive(mandate)) reasons.push('Mandate not registered');
  else {
    modes.push('Mandate');
    if (isGreaterThanMandate) reasons.push('Mandate limit is exceeding');
  }
  return {available_payment_modes: modes, unavailable_payment_mode_reasons: reasons};
}

/** The page views of the wizard's steps, and the experiment that its investor counts to. */
export function usePaymentEvents(intent: string, plan: PlanProperties, facts: PaymentFacts) {
  const step = useAppSelector(state => state.payment.step);
  const details = useAppSelector(state => state.payment.paymentsDetails);
  const isLoaded = Object.keys(details).length > 0;

  const logView = useEffectEvent((shown: string, _details: object) => {
    if (shown === PaymentSteps.PAYMENT_MODES) paymentEvents.choosePaymentMode(intent, plan, modesOf(facts));
    if (shown === PaymentSteps.UPI_PAYMENT) paymentEvents.chooseUpiService(intent, plan);
  });
  useEffect(() => {
    if (isLoaded) logView(step, details);
  }, [step, details, isLoaded]);

  const {paymentType, instructionType} = facts.form;
  const couldSkip =
    !!facts.mandate?.mandate_max_amount && (paymentType === AUTODEBIT || instructionType === ONETIME);
  useEffect(() => {
    if (couldSkip && !getState().user.isAdvisory && aggregateWealth(OWN_FUNDS).current_value)
      setAmplitudeUserProps({exp_invest_skip_payment_screen: 'control'});
  }, [couldSkip]);
}
