import type {ProductAccountDetails} from '#/features/portfolio/user/userRecords';
import type {Mail} from '#/platform/mailAddress';
import {SUPPORT_EMAIL} from '#/services/config';
import {getActiveBankAccountNumber, getActiveEmail, getActiveMobile} from './changeRequests/account';

// What only the support team can do, the investor asks for by e-mail.

export function mandateCancellationMail({contacts, bank_accounts}: ProductAccountDetails): Mail {
  const {mobileNumber} = getActiveMobile(contacts);
  return {
    to: SUPPORT_EMAIL,
    subject: 'Request for Cancellation of Bank Mandate',
    body: [
      'Hi Team Kovantra, ',
      '',
      'I would like to request the cancellation of my bank mandate linked to my Kovantra account. Below are my account details for your reference: ',
      '',
      `Registered Email ID: ${getActiveEmail(contacts) ?? ''}`,
      mobileNumber && `Registered Mobile Number: ${mobileNumber}`,
      `Bank Account Number: ${getActiveBankAccountNumber(bank_accounts)}`,
      '',
      'Please confirm once the cancellation has been successfully processed.',
    ].join('\n'),
  };
}

export const deletionMail = (email: string, reason: string, feedback: string): Mail => ({
  to: SUPPORT_EMAIL,
  subject: 'Important - Delete my Kovantra account',
  body: [
    `Hi Team, \n\nI would like to delete my account with Kovantra registered with the Email ID ${email}`,
    `. Please assist me with the next steps for the same. \n\nThe reason for deletion - ${reason}`,
    feedback && `\n\nFeedback: ${feedback}`,
    '  \n\nPlease initiate the process and get in touch with me as soon as possible.  \n\nThanks',
  ].join(''),
});
