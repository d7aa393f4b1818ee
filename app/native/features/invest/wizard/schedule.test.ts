import {formatInIndia} from '#/domain/indianTime';
import type {InstructionRecord, InvestmentInstructionForm, UserOrder} from '#/domain/instructionForm';
import {buildInstructionRequest} from '#/features/payments/instructionRequest';
import {paymentChoicesOf} from '#/features/payments/paymentChoices';
import {initPaymentData} from '#/features/payments/paymentForm';
import type {MandateDetails} from '#/features/portfolio/paymentRecords';
import {formWith} from '../fixtures';
import type {ScheduleChoice} from '../investMfSlice';
import type {WizardParams} from '../params';
import {readWizardParams} from '../routeParams';
import {scheduleOf} from './schedule';

// Already the 20th in India
beforeEach(() => jest.useFakeTimers({now: new Date('2027-03-19T20:00:00Z')}));
afterAll(() => jest.useRealTimers());

const next = '2027-04-04T18:30:00Z';
const once = {instructionType: 'onetime'};
const single: InstructionRecord = {instruction_type: 'onetime'};
const modify = {params: {flow: 'MODIFY_INVESTMENT'}};
const later = {oneTimePayment: 'automatic'};

type Circumstances = {params?: WizardParams; isNSEorBSE?: boolean};

test.each<[string, Partial<InvestmentInstructionForm>, ScheduleChoice, Circumstances, string]>([
  ['a new SIP', {}, {}, {}, 'automatic 1 Apr +10'],
  ['on the first day that the bank takes', {}, {sipDay: '23'}, {}, 'automatic 23 Mar +10'],
  ['a day too soon', {}, {sipDay: '22'}, {}, 'automatic 22 Apr +10'],
  ['after a one-time payment was prepared', {paymentType: 'IMMEDIATE'}, {}, {}, 'automatic 1 Apr +10'],
  ['a step-up beyond the slider', {annualIncrementRate: 5}, {}, {}, 'automatic 1 Apr +25'],
  [
    'the short way',
    {date: '2027-03-04T18:30:00Z'},
    {},
    {params: {skipAmountScreen: true}},
    'IMMEDIATE 5 May +10',
  ],
  ['by an exchange', {}, {}, {isNSEorBSE: true}, 'automatic 1 Apr +0'],
  ['of a year', {duration: 12}, {}, {}, 'automatic 1 Apr +0'],
  ['a running SIP keeps its day', {date: '2027-04-06T18:30:00Z'}, {}, modify, 'automatic 7 Apr +10'],
  ['but none that some months lack', {date: '2027-03-29T18:30:00Z'}, {}, modify, 'automatic 1 Apr +10'],
  ['once', once, {}, {}, 'IMMEDIATE 20 Mar +0'],
  ['scheduled', {...once, date: '2027-03-19T18:30:00Z'}, later, {}, 'automatic 23 Mar +0'],
  ['on a chosen day', once, {...later, oneTimeDate: '2027-04-02T00:00:00+05:30'}, {}, 'automatic 2 Apr +0'],
  [
    'a scheduled one is too late to change on its day',
    {...once, instructionForm: {min_one_time_date: next, last_transaction_date: '2027-03-19T18:30:00Z'}},
    later,
    {params: {...modify.params, isUnpaid: false}},
    'automatic undefined +0',
  ],
  [
    'what nobody has paid for on its day can be debited instead',
    {...once, instructionForm: {min_one_time_date: next, last_transaction_date: '2027-03-19T18:30:00Z'}},
    {},
    {params: {...modify.params, isUnpaid: true}},
    'automatic 5 Apr +0',
  ],
  ['a scheduled one is changed', {...once, date: '2027-04-06T18:30:00Z'}, {}, modify, 'automatic 7 Apr +0'],
])('%s', (_, form, choice, {params, isNSEorBSE = false}, expected) => {
  const schedule = scheduleOf(formWith(form), choice, {params: readWizardParams(params), isNSEorBSE});
  const day = formatInIndia(schedule.nextSIPDate ?? schedule.scheduleDate, 'D MMM');
  expect(`${schedule.paymentType} ${day} +${schedule.stepUp}`).toBe(expected);
});

// Today, the instalment that the service names, and the day that the investor picks, if any. For the 29th to 31st the 1st is
// proposed.
test.each([
  ['is due in some days', '2026-12-27', '2026-12-31', '', '1 Jan 2027'],
  ['has skipped December', '2026-12-27', '2027-01-31', '', '1 Feb 2027'],
  ['has skipped December', '2026-12-27', '2027-01-31', '1', '1 Feb 2027'],
  ['has skipped December', '2026-12-27', '2027-01-31', '5', '5 Jan 2027'],
  ['is debited today', '2026-12-29', '2026-12-29', '', '1 Feb 2027'],
  ['is debited today', '2026-12-29', '2026-12-29', '5', '5 Jan 2027'],
  ['was debited yesterday', '2026-12-31', '2026-12-30', '', '1 Feb 2027'],
  ['was debited today and a month ago', '2027-01-29', '2026-12-29', '', '1 Mar 2027'],
  ['is debited before a month of 28 days', '2027-01-31', '2027-01-31', '', '1 Mar 2027'],
  ['is due in a month of 28 days', '2027-02-10', '2027-02-28', '', '28 Feb 2027'],
  ['is debited in a month of 28 days', '2027-02-28', '2027-02-28', '', '28 Mar 2027'],
  ['is debited in a month of 29 days', '2028-02-29', '2028-02-29', '', '1 Apr 2028'],
  ['is due in a month of 30 days', '2027-04-10', '2027-04-30', '', '1 May 2027'],
  ['begins in March', '2026-12-27', '2027-03-31', '', '1 Apr 2027'],

  ['has skipped April', '2027-03-20', '2027-05-05', '', '5 May 2027'],
  ['has skipped April', '2027-03-20', '2027-05-05', '1', '1 May 2027'],
  ['is due next month', '2027-03-20', '2027-04-05', '28', '28 Apr 2027'],
  ['is due too soon for the bank', '2027-03-20', '2027-03-21', '', '21 Apr 2027'],
  ['is due too soon for the bank', '2027-03-20', '2027-03-21', '28', '28 Mar 2027'],
  ['is debited today', '2026-12-05', '2026-12-05', '', '5 Jan 2027'],
  ['is debited today', '2027-03-20', '2027-03-20', '28', '28 Apr 2027'],
  ['was debited last week', '2027-03-20', '2027-03-12', '28', '28 Apr 2027'],
  ['was debited last week and a month before', '2027-03-20', '2027-02-12', '28', '28 Apr 2027'],
])('a changed SIP that %s (%s, %s, "%s") goes on on %s', (_, today, instalment, sipDay, start) => {
  const midnight = (day: string, later = 0) =>
    new Date(Date.parse(`${day}T00:00:00+05:30`) + later * 86_400_000).toISOString();
  jest.setSystemTime(Date.parse(midnight(today)) + 3_600_000);
  const dates = {last_transaction_date: midnight(instalment), min_recurring_date: midnight(today, 3)};
  const choice = sipDay ? {sipDay} : {};
  const {nextSIPDate} = scheduleOf(formWith({}, dates), choice, {...modify, isNSEorBSE: false});
  expect(formatInIndia(nextSIPDate, 'D MMM YYYY')).toBe(start);
});

const running = {last_transaction_date: next, user_orders: [{amount: '10000.0'} as UserOrder]};
const ofSip = {params: {flow: 'MODIFY_INVESTMENT', nextSipIncrementDate: '2027-11-05'}};

// The last step | the way to pay | what is ordered, then the SIP's own first debit
test.each<[string, InstructionRecord, ScheduleChoice, object, string, string]>([
  ['a new SIP', {}, {}, {}, 'schedule', '1 Apr | Schedule from 01 Apr, 2027 | 1 Apr'],
  [
    'a new SIP',
    {},
    {},
    {},
    'upi',
    '1 Apr | Make first investment today, then from 01 May, 2027 | 20 Mar, 1 May',
  ],
  [
    'a SIP on an exchange',
    {},
    {},
    {isNSEorBSE: true},
    'schedule',
    '1 Apr | Schedule from 01 Apr, 2027 | 1 Apr',
  ],
  [
    'a SIP on an exchange',
    {},
    {},
    {isNSEorBSE: true},
    'upi',
    '1 Apr | Unavailable as SIP not starting today | -',
  ],
  [
    'a SIP that starts today',
    {},
    {},
    {params: {skipAmountScreen: true}},
    'upi',
    '23 Apr | Use GPay, PhonePe, Paytm | 20 Mar, 23 Apr',
  ],
  [
    'a SIP that starts today',
    {},
    {},
    {params: {skipAmountScreen: true}},
    'schedule',
    '23 Apr | Unavailable for SIP starting today | -',
  ],
  ['a changed SIP', running, {}, ofSip, 'schedule', '5 Apr | Konkan Bank 1234 | 5 Apr'],
  [
    'a SIP that is changed the day before',
    {...running, last_transaction_date: '2027-03-20T18:30:00Z'},
    {},
    ofSip,
    'schedule',
    '21 Apr | Konkan Bank 1234 | 21 Apr',
  ],
  ['a changed SIP', running, {sipDay: '12'}, ofSip, 'schedule', '12 Apr | Konkan Bank 1234 | 12 Apr'],
  ['a changed SIP', running, {}, ofSip, 'upi', '5 Apr | Unavailable as SIP not starting today | -'],
  ['a payment for today', single, {}, {}, 'upi', '20 Mar | Use GPay, PhonePe, Paytm | 20 Mar'],
  ['a payment for today', single, {}, {}, 'schedule', '20 Mar | Schedule for 23 Mar, 2027 | 23 Mar'],
  ['a scheduled payment', single, later, {}, 'schedule', '23 Mar | Schedule for 23 Mar, 2027 | 23 Mar'],
  ['a scheduled payment', single, later, {}, 'upi', '23 Mar | Invest today | 20 Mar'],
])('%s is ordered for the days that the screens name, with %j %j %j by %s', (...row) => {
  const [, record, choice, circumstances, key, expected] = row;
  const given = formWith({}, record);
  const {params, isNSEorBSE} = {params: {}, isNSEorBSE: false, ...circumstances};
  const schedule = scheduleOf(given, choice, {params, isNSEorBSE});
  const isModifyFlow = params === ofSip.params;
  const isAllPayModeAllowed = !isModifyFlow && (!schedule.isSIP || schedule.paymentType === 'automatic');
  const form = initPaymentData(given, schedule);
  const {choices} = paymentChoicesOf({
    form,
    isAllPayModeAllowed,
    isModifyFlow,
    isNSEorBSE,
    isBseUser: isNSEorBSE,
    mandate: {mandate_max_amount: 100_000} as MandateDetails,
    isGreaterThanMandate: false,
    showNomineeOtp: false,
    bankAccountNumber: 'Konkan Bank 1234',
    paymentGatewayDetails: {immediatePaymentOptions: {upi: {name: 'upi', enabled: true}}},
  });
  const way = choices.find(one => one.key === key);
  const day = (date?: string) => formatInIndia(date, 'D MMM');
  const order = () => {
    const {instruction} = buildInstructionRequest({
      investor_id: 'member',
      investmentInstructionForm: {...form, paymentType: key === 'schedule' ? 'automatic' : 'IMMEDIATE'},
      isAllPayModeAllowed,
    });
    return [instruction.start_date, instruction.sip_start_date].flatMap(date => day(date) ?? []).join(', ');
  };
  const shown = `${day(schedule.nextSIPDate ?? schedule.scheduleDate)} | ${way?.description}`;
  expect(`${shown} | ${way?.disabled ? '-' : order()}`).toBe(expected);
});

test('the step-up keeps its anniversary while the amount stays, and the screen names that day', () => {
  const stepUp = (amount: number, params: object = ofSip.params) => {
    const {keepsStepUpDay, stepUpFrom} = scheduleOf(
      formWith({amount}, running),
      {sipDay: '12'},
      {params, isNSEorBSE: false},
    );
    return [keepsStepUpDay, formatInIndia(stepUpFrom, 'YYYY-MM-DD')];
  };
  const isDue = {...ofSip.params, nextSipIncrementDate: '2027-04-05'};
  expect([stepUp(10_000), stepUp(12_000), stepUp(10_000, {}), stepUp(10_000, isDue)]).toEqual([
    [true, '2027-11-05'],
    [false, '2028-04-12'],
    [false, '2028-04-12'],
    [false, '2028-04-12'],
  ]);
});
