import {getMemberDetailById} from '#/domain/members';
import {instructionsOtpApi} from '#/features/payments/api';
import {userActions} from '#/features/portfolio/user/userSlice';
import {cancelOrSkipInstruction} from '#/features/transactions/api';
import {peekTransactionHistory} from '#/features/transactions/statements/api';
import {secureStorage} from '#/platform/secureStorage';
import {UNCONFIRMED} from '#/services/unconfirmed';
import {dispatch, getState} from '#/state/store';
import {localService} from '#/testing/localService';
import {exitOf} from '../account';
import {plansOf} from '../figures';
import type {AcceptedSwitch, RebalanceInfo} from '../records';
import {getActiveAuditAccount} from '../selectors';
import {toggleStatusOfExternalInvestment, toggleStatusOfInternalInvestment} from '../slice';
import {fetchLiquidFunds, fetchReinvestmentFunds, fetchReport} from '../thunks';
import * as api from './api';
import {
  createExternalSwitchInstructions,
  createExternalWithdrawReinvestInstructions,
  createInternalPortfolioAuditOrders,
} from './api';
import {getCommunicationDetailsFromCasDetails} from './contacts';
import {
  createExternalDraftInstructionPayloadData,
  createExternalSwitchPayloadData,
  createInternalAuditPayloadData,
} from './payloads';
import {completeSwitch, messageOf, placeOutsideOrder, placePlatformOrder, StrandedSwitch} from './placement';
import {forgetSwitch, loadTransactions, rememberSwitch} from './unfinishedSwitches';

const service = localService();

const MOBILES = {'lead-1': '9000000001', 'lead-5': '9000000005', 'lead-10': '9000000010'};

/** Prepares an account up to the summary, and returns it with a function that gets its one-time passwords. */
async function prepare(lead: keyof typeof MOBILES, investorId: string, broker: 'internal' | 'external') {
  await service.enter(lead);
  await dispatch(fetchReport({}));
  const toggle = broker === 'internal' ? toggleStatusOfInternalInvestment : toggleStatusOfExternalInvestment;
  dispatch(toggle({selectedInvestorId: investorId, status: 'in_progress'}));
  const active = () => getActiveAuditAccount(getState()) as RebalanceInfo;
  const offeringsData = plansOf(active()).map(plan => ({
    offeringCode: plan.offering,
    offeringTemplateCode: plan.offeringTemplateCode,
    amount: exitOf(plan),
  }));
  await dispatch(fetchReinvestmentFunds({offeringsData, investorId, productAccountId: '', broker}));
  const amcCodes = active().external?.exitFunds.map(({amcCode}) => amcCode);
  if (amcCodes) await dispatch(fetchLiquidFunds({amcCodes, investorId}));
  async function passwords() {
    const asked = {
      otp_scope: broker === 'internal' ? 'P_AUDIT_ORDER' : 'P_AUDIT_EX_ORDER',
      otp_channel: 'phone_number',
    };
    const {txn_id = ''} = (await instructionsOtpApi({...asked, value: MOBILES[lead]})).data;
    const password = {...asked, otp: 123456, txn_id, contact_detail: MOBILES[lead]};
    return {invest: password, withdraw: password};
  }
  return {account: active(), passwords};
}

const REFUSED = {status: 422};

test('the service buys only for the seller, for no more than was sold, and only once', async () => {
  const {account, passwords} = await prepare('lead-1', 'member-rohan', 'internal');
  async function isTaken(change: object = {}) {
    const {invest, withdraw} = await passwords();
    const request = createInternalAuditPayloadData(account, invest, withdraw, false, false);
    for (const {instruction} of request.rebalance_instructions) Object.assign(instruction.invest, change);
    return !!(await createInternalPortfolioAuditOrders(request)).data.data.successful_offerings?.length;
  }
  expect(await isTaken({investor_id: 'member-anita'})).toBe(false);
  expect(
    await isTaken({
      funds_split: [
        {fund_scheme_id: 4101, amount: Math.ceil(account.totalAmountForReview / 100) * 100 + 100},
      ],
    }),
  ).toBe(false);
  expect(await isTaken({funds_split: [{fund_scheme_id: 4101, amount: 5050}]})).toBe(false);
  expect([await isTaken(), await isTaken()]).toEqual([true, false]);
});

test('after a wrong password the order can be tried again', async () => {
  const {account, passwords} = await prepare('lead-1', 'member-rohan', 'internal');
  const right = await passwords();
  await expect(
    placePlatformOrder(account, {...right, invest: {...right.invest, otp: 1}}),
  ).rejects.toMatchObject(REFUSED);
  expect(getActiveAuditAccount(getState())?.retryCount).toBe(0);
  await placePlatformOrder(account, right);
  expect(getState().portfolioAudit.internalRebalanceInfo['member-rohan']?.status).toBe('complete');
});

test.each([
  ['that names no plan', {body: {data: {}}}],
  ['that the order is there already', {status: 409}],
])('an answer %s leaves open whether the order was placed', async (_, answer) => {
  const {account, passwords} = await prepare('lead-1', 'member-rohan', 'internal');
  await service.setAnswer({path: '/main/advisory/v5/users/transactions/bulk-submit', ...answer});
  await expect(placePlatformOrder(account, await passwords())).rejects.toThrow(UNCONFIRMED);
  expect(getActiveAuditAccount(getState())).toBeUndefined();
});

test('a switch is accepted once, and the order after it only with that switch; the plan for the money is created', async () => {
  const {account, passwords} = await prepare('lead-5', 'member-dev', 'external');
  const outside = account as Required<RebalanceInfo>;
  const draft = (id: string) =>
    createExternalWithdrawReinvestInstructions(
      createExternalDraftInstructionPayloadData(outside, true, id, false),
    );
  async function move() {
    const {invest, withdraw} = await passwords();
    return createExternalSwitchInstructions(
      createExternalSwitchPayloadData(outside, 'lead-5', withdraw, invest),
    );
  }
  await expect(draft('')).rejects.toMatchObject(REFUSED);
  const {instruction_id} = (await move()).data.data;
  await expect(move()).rejects.toMatchObject(REFUSED);
  await draft(instruction_id);
  await expect(draft(instruction_id)).rejects.toMatchObject(REFUSED);
  await service.enter('lead-5');
  expect(getState().user.meJsonResponse?.user_offerings).toMatchObject([{code: 'ala_carte'}]);
});

describe('a switch without the order that follows it', () => {
  const unfinished = async () => {
    await dispatch(fetchReport({}));
    return getState().portfolioAudit.externalRebalanceInfo['member-dev']?.acceptedSwitch;
  };

  async function leaveUnfinished() {
    const {account, passwords} = await prepare('lead-5', 'member-dev', 'external');
    jest.spyOn(api, 'createExternalWithdrawReinvestInstructions').mockRejectedValueOnce({status: 500});
    await expect(placeOutsideOrder(account, await passwords())).rejects.toThrow(UNCONFIRMED);
    return (await unfinished()) as AcceptedSwitch;
  }

  afterEach(() => {
    jest.restoreAllMocks();
    return forgetSwitch('member-dev');
  });

  test('stays after a new report until it is finished, and only for its owner', async () => {
    const accepted = await leaveUnfinished();
    await service.enter('lead-1');
    expect(await unfinished()).toBeUndefined();
    await service.enter('lead-5');
    expect(await unfinished()).toEqual(accepted);
    await completeSwitch(accepted, {isRetry: true});
    expect(await unfinished()).toBeUndefined();
    // The state after a lost answer: the switch is still stored, though the order that follows it was placed.
    await rememberSwitch(accepted);
    expect(await unfinished()).toBeUndefined();
  });

  async function comeBackIn(days: number) {
    const now = Date.now() + days * 86_400_000;
    jest.spyOn(Date, 'now').mockReturnValue(now);
    await service.control('clock', {now: new Date(now).toISOString()});
    await service.enter('lead-5');
  }

  test.each([
    ['the same day and after it was carried out', [0, 4]],
    ['only after it was carried out', [4]],
  ])('is found although its answer was lost: %s', async (_, days) => {
    const {account, passwords} = await prepare('lead-5', 'member-dev', 'external');
    await service.setAnswer({path: '/main/oms/v5/transactions/switch', drop: true});
    await expect(placeOutsideOrder(account, await passwords())).rejects.toThrow(UNCONFIRMED);
    for (const later of days) {
      await comeBackIn(later);
      expect(await unfinished()).toMatchObject({instructionId: expect.any(String)});
    }
    await completeSwitch((await unfinished()) as AcceptedSwitch, {isRetry: true});
    expect(await unfinished()).toBeUndefined();
  });

  test('stays if the service lists it a moment late', async () => {
    const accepted = await leaveUnfinished();
    await service.setAnswer({path: '/main/advisory/v5/transactions', body: {data: {transactions: []}}});
    expect(await unfinished()).toBeUndefined();
    expect(await unfinished()).toEqual(accepted);
  });

  test('isn’t offered to be finished if the fund houses have rejected it', async () => {
    await leaveUnfinished();
    await comeBackIn(4);
    const {data: history} = await peekTransactionHistory({
      investor_id: 'member-dev',
      transaction_type: 'SWITCH',
    });
    const data = history.data?.map(row => ({...row, status_code: 'ERROR'}));
    await service.setAnswer({path: '/main/oms/v2/exports/investment-history', body: {data}});
    expect([data?.length, await unfinished()]).toEqual([1, undefined]);
    expect(await unfinished()).toBeDefined();
  });

  test('stays if another order for the same funds is refused', async () => {
    const accepted = await leaveUnfinished();
    const {account, passwords} = await prepare('lead-5', 'member-dev', 'external');
    await expect(placeOutsideOrder(account, await passwords())).rejects.toMatchObject(REFUSED);
    expect(await unfinished()).toEqual(accepted);
  });

  test('is done, not refused, if an earlier request had placed what follows it, and that is listed late', async () => {
    const accepted = await leaveUnfinished();
    const list = {data: {transactions: await loadTransactions()}};
    await completeSwitch(accepted, {isRetry: true});
    await service.setAnswer({path: '/main/advisory/v5/transactions', body: list, times: 2});
    expect(await completeSwitch(accepted, {isRetry: true})).toMatchObject({memberId: 'member-dev'});
  });

  test('isn’t taken for a cancelled one if the service hasn’t listed it yet', async () => {
    const accepted = await leaveUnfinished();
    jest.spyOn(api, 'createExternalWithdrawReinvestInstructions').mockRejectedValueOnce(REFUSED);
    await service.setAnswer({
      path: '/main/advisory/v5/transactions',
      body: {data: {transactions: []}},
      times: 5,
    });
    const retried = completeSwitch({...accepted, wasListed: undefined}, {isRetry: true});
    await expect(retried).rejects.toThrow(StrandedSwitch);
  });

  test('is deleted once it has expired, whoever is logged in', async () => {
    const {account} = await prepare('lead-5', 'member-dev', 'external');
    const {external: plan} = account as Required<RebalanceInfo>;
    await rememberSwitch({memberId: 'member-dev', productAccountId: '', switchDate: '2020-01-01', plan});
    expect(await secureStorage.get('unfinished_switches')).toContain(plan.exitFunds[0]?.folioNumber);
    await service.enter('lead-1');
    await unfinished();
    expect(await secureStorage.get('unfinished_switches')).toBeNull();
  });

  test('is replaced by the recommendations once it is cancelled', async () => {
    const accepted = await leaveUnfinished();
    const {instructionId} = accepted;
    const listed = (await loadTransactions()).find(({instruction}) => instruction?.uuid === instructionId);
    await cancelOrSkipInstruction({
      instructionId,
      transactionId: listed?.id ?? '',
      investorId: 'member-dev',
      offering: 'ala_carte',
      cancelAll: true,
      cancelReason: null,
    });
    // The screen for the last step may still be open. No money lies in the liquid funds then.
    await expect(completeSwitch(accepted, {isRetry: true})).rejects.toMatchObject(REFUSED);
    expect(await unfinished()).toBeUndefined();
    expect(getState().portfolioAudit.externalRebalanceInfo['member-dev']).toBeDefined();
    await comeBackIn(4);
    expect(await unfinished()).toBeUndefined();

    // The same exits are ordered on another phone, of which this one knows nothing.
    const {account, passwords} = await prepare('lead-5', 'member-dev', 'external');
    await placeOutsideOrder(account, await passwords());
    await rememberSwitch(accepted);
    expect(await unfinished()).toBeUndefined();
  });
});

test('a switch takes "All" as all units, and can’t be built without its liquid fund', async () => {
  const {account, passwords} = await prepare('lead-5', 'member-dev', 'external');
  const {investorId, external} = account as Required<RebalanceInfo>;
  const {invest} = await passwords();
  const build = (change: object) =>
    createExternalSwitchPayloadData(
      {
        investorId,
        external: {...external, exitFunds: external.exitFunds.map(fund => ({...fund, ...change}))},
      },
      '',
      invest,
      invest,
    ).instruction.switch_funds[0]?.switch_by;
  expect([build({withdrawType: 'All'}), build({withdrawType: 'Amount'})]).toEqual(['ALL_UNITS', 'UNIT']);
  expect(() => build({amcCode: 'other'})).toThrow('No liquid fund');
});

test('after a sale on an exchange, the account is closed', async () => {
  const {account, passwords} = await prepare('lead-10', 'member-priya', 'external');
  // Her husband's account, which goes through none, was opened meanwhile.
  dispatch(
    userActions.setSelectedProductAccount(
      getMemberDetailById(getState(), 'member-sameer')?.product_accounts?.[0],
    ),
  );
  expect(await placeOutsideOrder(account, await passwords())).toEqual({
    internal: true,
    memberId: 'member-priya',
  });
  expect(await service.calls('/bulk-submit')).toMatchObject([{body: {intent: 'nse_audit'}}]);
  expect(getState().portfolioAudit.lastOrder).toMatchObject({investorId: 'member-priya', status: 'complete'});
  expect(getActiveAuditAccount(getState())).toBeUndefined();
});

test.each([
  [[30, 20, 20], 'b@x'],
  [[50, 20, 20], 'a@x'],
  [[40, 20, 20], 'a@x'],
  [[], ''],
])('for exits of %j the password is sent to "%s"', (amounts, email) => {
  const items = ['a@x', 'b@x', 'b@x'].map((address, place) => ({
    fund_code: 'f',
    folio_number: `${place}`,
    email: address,
  }));
  const funds = amounts.map((exitAmount, place) => ({fundCode: 'f', folioNumber: `${place}`, exitAmount}));
  expect(getCommunicationDetailsFromCasDetails(items, funds).email).toBe(email);
});

test.each([
  [new Error('lost'), 'Something went wrong'],
  [{status: 422, data: {errors: ['Incorrect OTP']}}, 'Invalid OTP, please enter correct OTP'],
  [{status: 422, data: {errors: [{}]}}, 'Please try again after sometime.'],
  [{status: 500, data: {errors: [{description: 'Incorrect OTP'}]}}, 'Please try again after sometime.'],
])('%j is shown as "%s"', (failure, message) => expect(messageOf(failure)).toBe(message));
