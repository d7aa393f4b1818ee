import {dispatch, getState} from '#/state/store';
import {localService} from '#/testing/localService';
import {
  externalInvestmentActions as actions,
  callCasOtp,
  callCasRequest,
  getAccountStatement,
} from './externalInvestmentSlice';

const service = localService();
const state = () => getState().externalInvestment;
const ask = (mobile_number = '9000000001') =>
  dispatch(callCasRequest({pan_number: 'ABCPM1234R', mobile_number}));

beforeEach(() => service.logIn('lead-1'));

test('statements that were read come first, and no import left is not the same as none told', async () => {
  const details = ['failed', 'processed', 'pending', 'processed'].map((status, id) => ({id, status}));
  const path = '/main/documents/v1/account-statement/status';
  await service.setAnswer({path, body: {details, mfcentral_cas_attempts_left: 0}});
  await dispatch(getAccountStatement());
  expect(state().externalAccountData?.details.map(({id}) => id)).toEqual([1, 3, 0, 2]);
  expect(state().mfcentralCasAttemptsLeft).toBe('0');
});

test('a refusal inside a good answer takes the earlier reference away', async () => {
  await ask();
  expect(state().casRequestOtpRef).not.toBe('');
  await ask('9000009999');
  expect(state()).toMatchObject({
    casRequestOtpRef: '',
    errorCode: 400,
    casRequestError: expect.stringContaining('No folios'),
  });
});

test('an answer that comes after the form was left asks nobody for a password', async () => {
  const asked = ask();
  dispatch(actions.invalidatedCasRef());
  expect((await asked).meta.requestStatus).toBe('fulfilled');
  expect(state()).toMatchObject({casRequestOtpRef: '', isLoading: false});
});

test('a late word on one member’s password doesn’t touch the request for the next', async () => {
  await ask();
  const confirm = (otp: string) => callCasOtp({otp, client_ref_no: state().casRequestOtpRef});
  const late = [dispatch(confirm('111111')), dispatch(confirm('123456'))];
  await ask();
  const asked = state().casRequestOtpRef;
  expect((await Promise.all(late)).map(({meta}) => meta.requestStatus)).toEqual(['rejected', 'fulfilled']);
  expect(state()).toMatchObject({casRequestOtpRef: asked, casOtpError: ''});
});
