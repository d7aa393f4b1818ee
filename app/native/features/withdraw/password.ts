import {OTP_CHANNEL} from '#/domain/accountConstants';
import {isImpersonated} from '#/services/impersonation';
import type {CommunicationDetails, OtpScreenDetails} from './records';

/** Also false while the details are unknown: whoever places an order must have them first. */
export const isWithdrawalOtpEnabled = (details: CommunicationDetails | null | undefined) =>
  !isImpersonated() && !!details?.is_withdrawal_otp_enabled;

/** Where the registrar has just one outdated contact, the other one is recommended. */
export function getOtpScreenDetails(details: CommunicationDetails, isNri: boolean): OtpScreenDetails {
  const isOneOutdated = !details.phone_number_discrepant !== !details.email_discrepant;
  const other = details.phone_number_discrepant ? OTP_CHANNEL.EMAIL : OTP_CHANNEL.PHONE_NUMBER;
  return {
    email: details.rta_registered_email,
    phone_number: details.rta_registered_phone_number,
    recommendedChannel: isOneOutdated && !isNri ? other : null,
  };
}
