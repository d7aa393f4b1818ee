import {formatInIndia} from '#/domain/indianTime';
import type {InvestmentInstructionForm} from '#/domain/instructionForm';
import {formWith} from '../fixtures';
import type {ScheduleChoice} from '../investMfSlice';
import {scheduleOf} from './schedule';

// Already the 20th in India
beforeAll(() => jest.useFakeTimers({now: new Date('2027-03-19T20:00:00Z')}));
afterAll(() => jest.useRealTimers());

const once = {instructionType: 'onetime'};
const modify = {params: {flow: 'MODIFY_INVESTMENT'}};
const later = {oneTimePayment: 'automatic'};

test.each<[string, Partial<InvestmentInstructionForm>, ScheduleChoice, object, string]>([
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
  ['on NSE', {}, {}, {isNseUser: true, isNSEorBSE: true}, 'IMMEDIATE 1 Apr +0'],
  ['a running SIP keeps its day', {date: '2027-04-06T18:30:00Z'}, {}, modify, 'automatic 7 Apr +10'],
  ['but none that some months lack', {date: '2027-03-29T18:30:00Z'}, {}, modify, 'automatic 1 Apr +10'],
  ['once', once, {}, {}, 'IMMEDIATE 20 Mar +0'],
  ['scheduled', {...once, date: '2027-03-19T18:30:00Z'}, later, {}, 'automatic 23 Mar +0'],
  ['on a chosen day', once, {...later, oneTimeDate: '2027-04-02T00:00:00+05:30'}, {}, 'automatic 2 Apr +0'],
  ['a scheduled one is changed', {...once, date: '2027-04-06T18:30:00Z'}, {}, modify, 'automatic 7 Apr +0'],
])('%s', (_, form, choice, circumstances, expected) => {
  const usual = {params: {}, isNseUser: false, isNSEorBSE: false};
  const schedule = scheduleOf(formWith(form), choice, {...usual, ...circumstances});
  const day = formatInIndia(schedule.nextSIPDate ?? schedule.scheduleDate, 'D MMM');
  expect(`${schedule.paymentType} ${day} +${schedule.stepUp}`).toBe(expected);
});
