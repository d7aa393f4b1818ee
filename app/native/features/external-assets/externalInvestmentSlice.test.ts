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

test('processed statements come first, and "no imports left" differs from an unknown number', async () => {
  const details = ['failed', 'processed', 'pending', 'processed'].map((status, id) => ({id, status}));
  const path = '/main/documents/v1/account-statement/status';
  await service.setAnswer({path, body: {details, mfcentral_cas_attempts_left: 0}});
  await dispatch(getAccountStatement());
  expect(state().externalAccountData?.details.map(({id}) => id)).toEqual([1, 3, 0, 2]);
  expect(state().mfcentralCasAttemptsLeft).toBe('0');
});

test('a refusal with status 200 clears the earlier reference', async () => {
  await ask();
  expect(state().casRequestOtpRef).not.toBe('');
  await ask('9000009999');
  expect(state()).toMatchObject({
    casRequestOtpRef: '',
    errorCode: 400,
    casRequestError: expect.stringContaining('No folios'),
  });
});

test('an answer that arrives after the form was closed asks nobody for a password', async () => {
  const asked = ask();
  dispatch(actions.invalidatedCasRef());
  expect((await asked).meta.requestStatus).toBe('fulfilled');
  expect(state()).toMatchObject({casRequestOtpRef: '', isLoading: false});
});

test('a late answer about one member’s password doesn’t change the next member’s request', async () => {
  await ask();
  const confirm = (otp: string) => callCasOtp({otp, client_ref_no: state().casRequestOtpRef});
  const late = [dispatch(confirm('111111')), dispatch(confirm('123456'))];
  await ask();
  const asked = state().casRequestOtpRef;
  expect((await Promise.all(late)).map(({meta}) => meta.requestStatus)).toEqual(['rejected', 'fulfilled']);
  expect(state()).toMatchObject({casRequestOtpRef: asked, casOtpError: ''});
});
