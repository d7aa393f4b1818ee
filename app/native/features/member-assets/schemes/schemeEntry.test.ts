import type {UnknownAction} from '@reduxjs/toolkit';
import {NPS_CONSTANTS} from '#/features/portfolio/wealth/schemeCodes';
import {addSchemePayload, isSchemeChanged, isValidScheme} from './schemeEntry';
import {
  govtSchemesActions as actions,
  changeSchemeAmount,
  getGovtSchemeList,
  govtSchemeReducer,
  selectGovtScheme,
  setFundDetails,
} from './slice';

const {EQUITY, DEBT} = NPS_CONSTANTS;
const fund = (fund_id: number, fund_name: string, tier_type: string) => ({
  fund_id,
  fund_name,
  tier_type,
  asset_class_name: EQUITY,
});
const catalogue = [
  {
    scheme_id: 2,
    scheme_name: 'NPS',
    funds: [fund(10, 'Both', 'Tier 1'), fund(11, 'First', 'Tier 1'), fund(20, 'Both', 'Tier 2')],
  },
  {scheme_id: 3, scheme_name: 'PPF'},
  {scheme_id: 6, scheme_name: 'NSC'},
];

const after = (...steps: UnknownAction[]) =>
  steps.reduce(govtSchemeReducer, govtSchemeReducer(undefined, getGovtSchemeList.fulfilled(catalogue, '')));
const sent = (...steps: UnknownAction[]) =>
  addSchemePayload(after(...steps), {leadID: 'lead', member: {id: 'member'}}).government_scheme;

const pick = (key: string | number) => selectGovtScheme({key, label: ''});
const put = (key: string, value: number) => changeSchemeAmount({key, value});
const pension = [pick('2-Tier 1'), setFundDetails('Both-10'), put(DEBT, 500), put(EQUITY, 1000)];
const certificate = [
  pick(6),
  actions.setAmount('900'),
  actions.setNscInterestRate(7.7),
  actions.setNscDates({startDate: '2024-01-01', maturityDate: '2029-01-01'}),
];

test('values typed for other schemes aren’t sent with the chosen one', () => {
  expect(sent(...pension, ...certificate, pick(3))).toMatchObject({
    scheme_id: '3',
    amount_invested: '900',
    interest_rate: 0,
    additional_params: {asset_allocation: [], fund_id: null, fund_name: '', tier_type: null, start_date: ''},
  });
  expect(sent(...pension, ...certificate, pick('2-Tier 2'))).toMatchObject({
    amount_invested: 1500,
    current_value: 1500,
    additional_params: {
      asset_allocation: [
        {asset_class_name: EQUITY, current_value: '1000'},
        {asset_class_name: DEBT, current_value: '500'},
      ],
      fund_id: 20,
      tier_type: 'Tier 2',
    },
  });
});

test.each([
  ['a pension account', pension, true],
  ['one with another scheme’s amount', [...certificate, pick('2-Tier 1'), setFundDetails('Both-10')], false],
  ['one with the other tier’s fund', [...pension, setFundDetails('First-11'), pick('2-Tier 2')], false],
  ['a certificate', certificate, true],
  ['one without a rate', [...certificate, actions.setNscInterestRate(0)], false],
  [
    'one that matures as it starts',
    [...certificate, actions.setNscDates({startDate: '2024-01-01', maturityDate: '2024-01-01'})],
    false,
  ],
])('whether %s can be saved', (_, steps, isValid) => {
  expect(isValidScheme(after(...steps))).toBe(isValid);
});

test('a pension account that has grown counts as changed only when an amount is, even between its classes', () => {
  const row = {
    instrument_id: '1',
    issuer_name: 'Both',
    cost_value: '1000.0000',
    annotations: {
      asset_allocation: [{asset_class_name: EQUITY, cost_value: '1000', current_value: '1200.4000'}],
    },
  };
  const opened = [pick('2-Tier 1'), actions.setActiveSchemeForUpdate(row), actions.setUpdateGSForUpdate(row)];
  expect(isSchemeChanged(after(...opened))).toBe(false);
  expect(isSchemeChanged(after(...opened, put(EQUITY, 600), put(DEBT, 400)))).toBe(true);
  expect(sent(...opened)).toMatchObject({
    id: '1',
    amount_invested: 1000,
    current_value: 1200,
    interest_rate: '',
    additional_params: {fund_id: 10},
  });
});

test('a certificate that has earned interest opens with its value, and keeps it if only the rate changes', () => {
  const row = {
    instrument_id: '1',
    cost_value: '1000.0000',
    current_value: '1160.4000',
    instrument_start_date: '2024-01-01',
    annotations: {interest_rate: '7.7', maturity_date: '2029-01-01'},
  };
  const opened = [pick(6), actions.setActiveSchemeForUpdate(row), actions.setUpdateGSForUpdate(row)];
  expect([after(...opened).amountInvested, isSchemeChanged(after(...opened))]).toEqual([1160, false]);
  expect(sent(...opened, actions.setNscInterestRate(8))).toMatchObject({
    amount_invested: 1000,
    current_value: 1160,
  });
  expect(sent(...opened, actions.setAmount('2000'))).toMatchObject({
    amount_invested: '2000',
    current_value: '2000',
  });
});
