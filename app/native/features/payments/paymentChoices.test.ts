import {getPaymentGatewayDetails} from './gatewayLinks';
import {type PaymentFacts, paymentChoicesOf, paymentFooterOf} from './paymentChoices';

const NONE = {mandate_max_amount: null, registrable_mandates: [{type: 'e_mandate'}, {type: 'upi'}]};
const limit = (mandate_max_amount: number, more = {}) => ({
  mandate_max_amount,
  registrable_mandates: null,
  ...more,
});
const form = (instructionType: string, paymentType: string, amount = 50_000) => ({
  instructionType,
  paymentType,
  initialPaymentType: paymentType,
  amount,
  today: '2026-12-25T18:30:00Z',
  sipDate: '2027-01-04T18:30:00Z',
  secondSipDate: '2027-02-04T18:30:00Z',
  minOneTimeScheduleDate: '2026-12-28T18:30:00Z',
});
const gateway = (isUpiOpen = true) =>
  getPaymentGatewayDetails({
    immediate_payment_options: [
      {name: 'upi', enabled: isUpiOpen, disabled_reason: 'Not with this bank'},
      {name: 'net_banking', enabled: true},
    ],
  });

const factsOf = (more: Partial<PaymentFacts>): PaymentFacts => ({
  form: form('onetime', 'IMMEDIATE'),
  isAllPayModeAllowed: true,
  paymentGatewayDetails: gateway(),
  mandate: NONE,
  isGreaterThanMandate: false,
  isNSEorBSE: false,
  isBseUser: false,
  showNomineeOtp: false,
  bankAccountNumber: 'Konkan Bank 1234',
  ...more,
});

const SIP = form('recurring', 'automatic');
const OVER = {form: SIP, mandate: limit(25_000), isGreaterThanMandate: true};

// "*" is recommended, brackets are disabled.
test.each<[string, Partial<PaymentFacts>, string]>([
  [
    'a lakh for today',
    {form: form('onetime', 'IMMEDIATE', 100_000)},
    '*UPI, Net Banking, UPI Autopay, Bank Mandate',
  ],
  [
    'more than a lakh',
    {form: form('onetime', 'IMMEDIATE', 100_001)},
    'UPI, Net Banking, UPI Autopay, Bank Mandate',
  ],
  ['today, with a mandate', {mandate: limit(100_000)}, '*Bank Mandate, UPI, Net Banking'],
  [
    'a later day',
    {form: form('onetime', 'automatic'), mandate: limit(100_000)},
    'Bank Mandate, UPI, Net Banking',
  ],
  [
    'a limit of nothing',
    {mandate: {...NONE, mandate_max_amount: 0}},
    '*UPI, Net Banking, UPI Autopay, Bank Mandate',
  ],
  [
    'a SIP on NSE without a mandate',
    {form: SIP, isNSEorBSE: true},
    '(UPI), (Net Banking), (UPI Autopay), (Bank Mandate)',
  ],
  ['a SIP on BSE', {form: SIP, isNSEorBSE: true, isBseUser: true}, '(UPI), (Net Banking), Bank Mandate'],
  [
    'a change',
    {form: SIP, mandate: limit(100_000), isModifyFlow: true, isAllPayModeAllowed: false},
    '*Bank Mandate, (UPI), (Net Banking)',
  ],
  ['Pay Now', {mandate: limit(100_000), isPayNow: true, isAllPayModeAllowed: false}, '*UPI, Net Banking'],
])('the ways to pay for %s', (_, facts, offered) => {
  const {choices, isFirstRecommended} = paymentChoicesOf(factsOf(facts));
  const titles = choices.map(({title, disabled}) => (disabled ? `(${title})` : title));
  expect((isFirstRecommended ? '*' : '') + titles.join(', ')).toBe(offered);
});

const SIP_TODAY = {form: form('recurring', 'IMMEDIATE'), isAllPayModeAllowed: false};

test.each<[Partial<PaymentFacts>, string, object]>([
  [
    {},
    'schedule',
    {
      description: 'Please register to continue',
      warning: 'Not registered',
      label: 'Register Bank Mandate',
      disabled: false,
    },
  ],
  [{skipMandate: true}, 'schedule', {warning: undefined, label: 'Confirm Investment of ₹ 50,000'}],
  [{mandate: limit(100_000)}, 'schedule', {description: 'Schedule for 29 Dec, 2026', warning: undefined}],
  [
    {form: SIP, mandate: limit(100_000), showNomineeOtp: true},
    'schedule',
    {description: 'Schedule from 05 Jan, 2027', hasOtpHint: true},
  ],
  [
    {...SIP_TODAY, mandate: limit(100_000)},
    'schedule',
    {description: 'Unavailable for SIP starting today', disabled: true},
  ],
  [
    {...OVER, isGreaterThanMandate: false},
    'schedule',
    {label: 'Confirm Investment of ₹ 50,000', disabled: false},
  ],
  [
    OVER,
    'schedule',
    {warning: 'Mandate limit is exceeding', label: 'Upgrade Mandate Limit', disabled: false},
  ],
  [{...OVER, isNSEorBSE: true}, 'schedule', {disabled: true}],
  [
    {...OVER, mandate: limit(25_000, {mandate_upgrade_in_progress: true})},
    'schedule',
    {warning: 'Mandate limit upgrade is in Progress', disabled: true},
  ],
  [
    {...OVER, form: form('recurring', 'automatic', 5_000_000), mandate: limit(1_000_000)},
    'schedule',
    {warning: 'Mandate limit is exceeding', disabled: true},
  ],
  [
    {isMandateUnderWay: true},
    'schedule',
    {
      description: 'Schedule for 29 Dec, 2026',
      warning: expect.stringContaining('is in progress'),
      disabled: true,
    },
  ],
  [OVER, 'upi', {description: 'Make first investment today, then from 05 Feb, 2027', disabled: true}],
  [{paymentGatewayDetails: gateway(false)}, 'upi', {reason: 'Not with this bank', disabled: true}],
  [{showNomineeOtp: true}, 'upi', {description: 'Use GPay, PhonePe, Paytm', hasOtpHint: false}],
  [
    {showNomineeOtp: true},
    'net_banking',
    {description: 'Konkan Bank 1234', label: 'Open Netbanking', hasOtpHint: true},
  ],
])('row and button %#', (more, key, expected) => {
  const facts = factsOf(more);
  const choice = paymentChoicesOf(facts).choices.find(row => row.key === key);
  expect({...choice, ...paymentFooterOf(facts, choice)}).toMatchObject(expected);
});
