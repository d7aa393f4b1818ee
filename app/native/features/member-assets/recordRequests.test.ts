import {dispatch, getState} from '#/state/store';
import {localService} from '#/testing/localService';
import {addFixedDeposit, deleteFixedDeposit, fetchFirmList, updateFixedDeposit} from './deposits/slice';
import {callCreateProfile, callGetInsuranceProduct} from './insurance/slice';
import {callAddLiability, callDeleteLiability, liabilityActions} from './loans/slice';
import {getGovtSchemeList, selectGovtScheme} from './schemes/slice';

const service = localService();
beforeEach(() => service.enter('lead-1'));

const owner = {investor_id: 'member-rohan', customer_id: 'lead-1'};
const deposit = (interest_rate: string) => ({
  fixed_deposit: {
    ...owner,
    bank_id: 'malwa-bank',
    start_date: '2024-01-01',
    maturity_date: '2034-01-01',
    amount_invested: '5000',
    interest_rate,
  },
});

test('a refused record isn’t confirmed, and doesn’t hide the confirmation of the next try', async () => {
  await dispatch(updateFixedDeposit({data: deposit('7'), instrument_id: 'none'}));
  expect(getState().fixedDeposit).toMatchObject({isUpdated: false, isAddFailed: false});
  await dispatch(addFixedDeposit(deposit('700')));
  expect(getState().fixedDeposit).toMatchObject({isAddFailed: true});
  await dispatch(addFixedDeposit(deposit('7')));
  expect(getState().fixedDeposit).toMatchObject({isAddFailed: false});
});

test('a deposit is deleted once', async () => {
  const row = getState().uds.investmentList.find(({product}) => product === 'BANK_FIXED_DEPOSIT');
  const item = {
    investor_id: `${row?.member_id}`,
    instrument_id: `${row?.instrument_id}`,
    source: `${row?.source}`,
    kind: 'SoftDelete',
  };
  await dispatch(deleteFixedDeposit(item)).unwrap();
  expect(getState().fixedDeposit).toMatchObject({isLoading: false, isDeleted: true, isDeleteFailed: false});
  await dispatch(deleteFixedDeposit(item));
  expect(getState().fixedDeposit).toMatchObject({isLoading: false, isDeleteFailed: true});
});

test('a loan’s calls contain the customer’s id, and saving it is confirmed', async () => {
  const loan = {name: 'Malwa', liability_type: 'HOME_LOAN', principal: '500000', interest_rate: '9'};
  const term = {start_date: '2024-01-01', end_date: '2044-01-01'};
  await dispatch(
    callAddLiability({api_version: 1, data: {...owner, ...loan, ...term, kind: 'liability'}}),
  ).unwrap();
  await dispatch(callDeleteLiability('none'));
  dispatch(liabilityActions.invalidate());
  expect(getState().liability).toMatchObject({isAdded: false, isDeleted: false, isDeleteFailed: true});
  const calls = [...(await service.calls('/liability')), ...(await service.calls('/liability/none'))];
  expect(calls).toMatchObject(Array(2).fill({query: {customer_id: 'lead-1'}}));
});

test('each bank is listed once, and an answer without a list keeps the old banks', async () => {
  const path = '/main/instruments/fixed-deposits/bank/search';
  const banks = [1, '1', 1].map((bank_id, place) => ({bank_id, bank_name: `Bank ${place}`}));
  for (const body of [banks, {message: 'Busy'}]) {
    await service.setAnswer({path, body, times: 1});
    await dispatch(fetchFirmList());
    expect(getState().fixedDeposit).toMatchObject({firmList: banks.slice(0, 2), isLoading: false});
  }
});

test('the products are those of the insurer that was requested last', () => {
  const products = (product_uin: string) => ({results: [{_source: {product_uin, product_name: ''}}]});
  const {pending, fulfilled} = callGetInsuranceProduct;
  for (const action of [pending('a', 1), fulfilled(products('A'), 'a', 1), pending('b', 2)]) dispatch(action);
  expect(getState().insurance.currentProductList).toBeNull();
  for (const action of [pending('c', 3), fulfilled(products('C'), 'c', 3), fulfilled(products('B'), 'b', 2)])
    dispatch(action);
  expect(getState().insurance.currentProductList).toEqual(products('C').results);
});

test('a refused insurance profile ends the loading state', async () => {
  await service.setAnswer({path: '/main/user-accounts/v1/registration/profile', status: 422, body: {}});
  const outcome = await dispatch(callCreateProfile({data: {profile: {}}} as never));
  expect([outcome.meta.requestStatus, getState().insurance.isLoading]).toEqual(['rejected', false]);
});

test('a government scheme can be chosen, also if the service writes its id as a text', async () => {
  const path = '/main/instruments/schemes/government';
  await service.setAnswer({path, body: [{scheme_id: '3', scheme_name: 'PPF'}]});
  await dispatch(getGovtSchemeList());
  dispatch(selectGovtScheme({key: '3', label: ''}));
  expect(getState().govtScheme.selectedSchemeName).toBe('PPF');
});
