import dayjs from 'dayjs';
import type {Member} from '#/features/portfolio/user/userRecords';
import {agreementStatusOf, agreementToOpen} from './agreements';
import {sanitizeErrorMessage} from './memberClone';
import {getPlanType} from './plans';
import {riaReducer, setErrorsMessageV2} from './riaSlice';
import {getNextStepForRIA, getSplashScreenData, getStepToResume, isSipScheduledForTheInvestor} from './steps';

const bornAgo = (years: number) => dayjs().subtract(years, 'year').format('YYYY-MM-DD');
const adult: Member = {
  id: 'asha',
  first_name: 'Asha',
  pan_hash: 'a',
  date_of_birth: bornAgo(18),
  fee_mode: 'distribution',
};
const signed = {advisory_agreement_signed_at: '2020-01-01'};
const moved = {...signed, fee_mode: 'advisory'};
const paid = {start_at: '2020-01-01', fee_mode: 'advisory'};
const lapsed = {...paid, end_at: dayjs().subtract(1, 'minute').toISOString()};

test.each([
  ['unsigned', {}, paid, 'advisory_agreement'],
  ['without a PAN', {pan_hash: null}, paid, 'direct_account'],
  ['without a name', {first_name: 'User'}, paid, 'direct_account'],
  ['a minor', {date_of_birth: bornAgo(17)}, paid, 'signature_capture'],
  ['a minor, unpaid', {date_of_birth: bornAgo(17)}, undefined, 'pricing_payment_page'],
  ['signed and paid', signed, paid, 'signature_capture'],
  ['moved, but lapsed', moved, lapsed, 'pricing_payment_page'],
  ['moved', moved, paid, 'splash_screen'],
])('the next step of a member who is %s', (_, member, subscription, step) => {
  expect(getNextStepForRIA({...adult, ...member}, subscription)).toBe(step);
});

test('if a move’s plan was never recorded, it continues with the signature', () => {
  expect(getStepToResume({...adult, ...moved}, {...paid, fee_mode: 'distribution'})).toBe(
    'signature_capture',
  );
});

test.each([
  ['', ['a', 'a'], 'Direct'],
  ['', [null, null], 'Direct_Family'],
  ['Direct', ['a'], 'Direct_Family'],
])('the plan type for "%s" and the PANs %j', (plan, pans, type) => {
  expect(
    getPlanType(
      plan,
      pans.map(pan_hash => ({id: 'member', pan_hash})),
    ),
  ).toBe(type);
});

test('the password for moving SIPs is only asked of somebody who has one', () => {
  const sip = {
    id: 'sip',
    transaction_type: 'Investment',
    display_status: 'Scheduled',
    instruction_type: 'Every Month',
    investor_id: 'asha',
  };
  const hasSip = (id: string) => isSipScheduledForTheInvestor({transactions: [sip]}, id);
  expect([hasSip('asha'), hasSip('ravi')]).toEqual([true, false]);
});

test('the third slide is only for investors with holdings', () => {
  expect(getSplashScreenData([1, 2, 3], {isSipScheduled: true})).toEqual([1, 2]);
  expect(getSplashScreenData([1, 2, 3], {isAumPresent: true})).toEqual([1, 2, 3]);
});

test('only a member’s own valid agreement counts, not an expired one or a relative’s', () => {
  const list = [
    {member_id: 'asha', status: 'expired', url: 'old'},
    {member_id: 'ravi', status: 'pending', url: 'his'},
    {member_id: 'asha', status: 'signed', signed_at: '2020-01-01', url: 'hers'},
  ];
  expect(['asha', undefined, 'uma'].map(id => agreementToOpen(list, id)?.url)).toEqual([
    'hers',
    'his',
    undefined,
  ]);
  expect(agreementStatusOf(list, 'asha')).toBe('signed');
  expect(agreementStatusOf(list.slice(0, 2), 'asha')).toBe('expired');
});

test('the step is blocked by the fourth wrong password, and by any other refusal at once', () => {
  const attempt = (state: Parameters<typeof riaReducer>[0], message: string) =>
    riaReducer(
      riaReducer(state, setErrorsMessageV2([{message: '', reference: ''}])),
      setErrorsMessageV2(sanitizeErrorMessage([{message}])),
    );
  const third = ['Invalid OTP', 'Invalid OTP', ' INVALID OTP '].reduce(attempt, undefined);
  expect(third).toMatchObject({errorsMessageV2: [' INVALID OTP '], isCTADisabled: false});
  expect(attempt(third, 'Invalid OTP')).toMatchObject({
    errorsMessageV2: [expect.stringContaining('exceeded')],
    isCTADisabled: true,
  });
  expect(attempt(undefined, 'OTP expired')).toMatchObject({
    otpStatusErrorMessageCount: 0,
    isCTADisabled: true,
  });
});
