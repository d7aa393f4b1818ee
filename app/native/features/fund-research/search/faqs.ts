import type {FaqItem} from '#/features/planner/faqItem';
import {GRIEVANCE_EMAIL, OFFICE_ADDRESS, SUPPORT_EMAIL, SUPPORT_PHONE} from '#/services/config';

const faq = (question: string, ...lines: string[]): FaqItem => ({
  question,
  explanation_one: lines.join('\n'),
});

const AllFaqData = [
  faq(
    'Why can’t I sign up with my PAN?',
    'A PAN can belong to one account only. If we say that yours is in use, you or somebody in your family has added it before.',
    '',
    `Log in with the mobile number or e-mail address of that account. If you no longer have them, write to ${SUPPORT_EMAIL}.`,
  ),
  faq('Are there any charges for opening an account?', 'No. Opening an account is free.'),
  faq(
    'How do I add a bank account?',
    'You add it while you set up your investment account:',
    '',
    '1. Enter the account number and the IFSC of a savings account in your own name.',
    '2. We verify it with your bank.',
    '3. If that doesn’t work, upload a cancelled cheque or a statement.',
  ),
  faq(
    'Can NRIs open an account?',
    'Yes. Non-resident Indians and OCI cardholders can invest from an NRE or NRO bank account.',
    '',
    'If you live in the US or Canada, you can invest only with the fund houses that accept investors from there; we show you only their funds.',
    '',
    'We can’t open accounts for residents of countries that the regulator restricts.',
  ),
  faq(
    'How do I set up my investment account?',
    '1. Enter your PAN and date of birth.',
    '2. Complete your KYC, unless it is on record already.',
    '3. Give your basic details and your tax residency.',
    '4. Add your bank account.',
    '5. Name your nominees.',
  ),
  faq(
    'I forgot my password. How do I reset it?',
    '1. On the login screen, choose to log in with your password.',
    '2. Tap the link for a forgotten password.',
    '3. Enter the one-time password that we send you, and choose a new password.',
  ),
  faq(
    'How do I delete my account?',
    'Withdraw your investments and stop your SIPs first. Then open your profile and ask for the account to be deleted.',
    '',
    'We keep the records that the law requires us to keep.',
  ),
  faq(
    'Where do I find my tax and capital gains statements?',
    'Open your profile and go to your statements. Choose the statement, the investor and the financial year, and we e-mail it to you.',
  ),
  faq(
    'What is a bank mandate?',
    'A mandate tells your bank to pay your SIP instalments and scheduled investments, up to a limit, without asking you each time.',
    '',
    'You approve it once. Only the investments that you have set up are debited.',
  ),
  faq(
    'How do I delete an investment that I track?',
    'Open the investment on the Wealth tab and choose to delete it. This only stops the tracking: the investment itself stays as it is.',
  ),
  faq(
    'How do I import my other mutual funds through MF Central?',
    '1. On the Wealth tab, choose to track mutual funds.',
    '2. Confirm your PAN, and the mobile number or e-mail address on your folios.',
    '3. Enter the one-time password that MF Central sends you.',
    '',
    'Your funds appear a few minutes later.',
  ),
  faq(
    'Where is your office, and what are your business hours?',
    `You find us at ${OFFICE_ADDRESS}. We work from 8 am to 8 pm.`,
  ),
  faq(
    'How do I reach customer support?',
    `Chat with us in the app, write to ${SUPPORT_EMAIL}, or call ${SUPPORT_PHONE.display}.`,
  ),
  faq('Can I talk to somebody on the phone?', `Yes. Call ${SUPPORT_PHONE.display} during business hours.`),
  faq(
    'How soon will I get a response?',
    'We answer chats and calls during business hours as they come, and e-mails within one working day.',
  ),
  faq(
    'Can I contact you outside business hours?',
    `Leave a message in the chat or write to ${SUPPORT_EMAIL}. We reply on the next working day.`,
  ),
  faq(
    'What if I am not satisfied with the response?',
    `Reply to our message and ask for it to be escalated. If that doesn’t settle it, write to ${GRIEVANCE_EMAIL} with your ticket number.`,
  ),
  faq(
    'How do I make a complaint?',
    `Write to ${GRIEVANCE_EMAIL}, and tell us what happened and when.`,
    '',
    'If we don’t resolve it, you can take it to the regulator, SEBI, through its SCORES portal.',
  ),
];

export const faqsAbout = (text: string) =>
  AllFaqData.filter(({question}) => question.toLowerCase().includes(text.toLowerCase()));
