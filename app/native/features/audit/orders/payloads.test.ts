import {freshStore} from '#/testing/freshStore';
import type {AuditExitFund, AuditReinvestFund, ExternalAuditPlan, RebalanceInfo} from '../records';
import {
  asDay,
  createExternalDraftInstructionPayloadData,
  createExternalSwitchPayloadData,
  createInternalAuditPayloadData,
} from './payloads';

const password = {otp: 1, otp_channel: 'email', otp_scope: '', txn_id: '', contact_detail: ''};

const exit = (folioNumber: string, withdrawType: string, isSelected = true) =>
  ({
    folioNumber,
    withdrawType,
    isSelected,
    amcCode: 'H',
    exitUnit: 12.5,
    exitAmount: folioNumber === 'A' ? 5000 : 7000,
  }) as AuditExitFund;

const planOf = (...exitFunds: AuditExitFund[]) =>
  ({
    exitFunds,
    offering: 'ala_carte',
    reinvestFunds: [{fundSchemeId: 4101, recommendedReinvestAmount: 12_000} as AuditReinvestFund],
    switchInFunds: {H: {fundId: 4209, fundCode: '4209'}},
  }) as unknown as ExternalAuditPlan;

test('the orders contain the remaining exits, each folio with its own figures, and buy through the subscriber’s account', () => {
  const members = Object.entries({regular: 'distribution', direct: 'advisory'}).map(([id, fee_mode]) => ({
    id,
    fee_mode,
    pan_hash: 'pan',
    product_accounts: [{id: `of-${id}`}],
  }));
  freshStore({user: {isAdvisory: true, userDetailsResponse: {id: 'u', lead_id: 'l', members}}});
  const external = planOf(exit('A', 'ALL'), exit('kept', 'ALL', false), exit('B', 'ALL'));
  const outside = {investorId: 'regular', external};

  const {switch_funds} = createExternalSwitchPayloadData(outside, 'l', password, password).instruction;
  expect(switch_funds.map(line => [line.folio_number, line.value])).toEqual([
    ['A', 12.5],
    ['B', 12.5],
  ]);
  const draft = createExternalDraftInstructionPayloadData(outside, false, 'switch', false).instruction;
  expect(draft.withdraw.funds_split_withdraw.map(line => [line.folio_number, line.value])).toEqual([
    ['A', 5000],
    ['B', 7000],
  ]);

  const account = {
    investorId: 'regular',
    offerings: {ala_carte: planOf(exit('A', 'Amount'), exit('kept', 'Units', false), exit('B', 'Units'))},
  } as unknown as RebalanceInfo;
  const [order, ...others] = createInternalAuditPayloadData(
    account,
    password,
    password,
    false,
    false,
  ).rebalance_instructions;
  expect(others).toEqual([]);
  expect(order?.investor_id).toBe('regular');
  expect(order?.instruction).toMatchObject({
    withdraw: {
      funds_split_withdraw: [
        {folio_number: 'A', withdraw_by: 'Amount', value: 5000},
        {folio_number: 'B', withdraw_by: 'Units', value: 12.5},
      ],
    },
    invest: {investor_id: 'direct', funds_split: [{fund_scheme_id: 4101, amount: 12_000}]},
  });
});

test('an order has the date in India, wherever the phone is', () => {
  expect(asDay('2026-12-26T18:00:00Z')).toBe('2026-12-26');
  expect(asDay('2026-12-26T19:00:00Z')).toBe('2026-12-27');
});
