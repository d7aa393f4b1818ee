import {getState} from '#/state/store';
import {localService} from '#/testing/localService';
import {splitTransferFunds, type TransferFundRow, tickedFunds, withTick} from './funds';
import {
  calculateWorkingDaysFromToday,
  countDoneSteps,
  endFinishedTransfer,
  getMoveToKovantraData,
  setMoveToKovantraData,
} from './progress';
import {resendForms, submitDocuments, submitTransferInvestment} from './requests';

test.each([
  ['2025-03-07', 10, '21 March 2025'],
  ['2025-03-08', 10, '21 March 2025'],
  ['2025-03-09', 10, '21 March 2025'],
  ['2025-12-22', 10, '5 January 2026'],
  ['2025-03-08', 0, '8 March 2025'],
])('from %s, %d working days end on %s', (today, count, expected) => {
  jest.useFakeTimers({now: new Date(`${today}T23:30:00`)});
  const day = calculateWorkingDaysFromToday(count);
  jest.useRealTimers();
  expect(day).toBe(expected);
});

test('documents only count after the funds were confirmed', () => {
  const confirmed = {hasInitiatedMoveToKovantra: true, hasConfirmedFundsToMove: true};
  const uploaded = {hasUploadedFiles: true};
  const records = [
    {},
    {hasInitiatedMoveToKovantra: true, ...uploaded},
    confirmed,
    {...confirmed, ...uploaded},
  ];
  expect(records.map(countDoneSteps)).toEqual([0, 0, 1, 2]);
});

test('a member’s outside funds are ticked separately, even within a folio, and direct plans can’t be moved', () => {
  const held = (instrument_id: string, current_value: string, more?: object) => ({
    member_id: 'ila',
    managed_by: 'NON_KOVANTRA',
    product_group: 'MUTUAL_FUNDS',
    instrument_account_number: '12-34',
    instrument_name: 'Bluechip Fund',
    instrument_id,
    current_value,
    ...more,
  });
  const holdings = [
    held('1', '100', {issuer_id: 'K'}),
    held('2', '900'),
    held('3', '500', {instrument_name: 'Bluechip Fund - DIRECT Plan'}),
    held('4', '0'),
    held('5', '700', {member_id: 'arun'}),
    held('6', '700', {managed_by: 'KOVANTRA'}),
  ];
  const ids = (rows: TransferFundRow[]) => rows.map(({fundId}) => fundId);
  const {movable, notMovable} = splitTransferFunds(holdings, 'ila', [{amc_code: 'K', amc_icon: 'k.png'}]);
  expect([ids(movable), ids(notMovable), movable.map(row => row.amcImage)]).toEqual([
    [2, 1],
    [3],
    ['', 'k.png'],
  ]);
  expect(splitTransferFunds(holdings, '', []).movable).toEqual([]);

  // A folio without a member may be anybody's, and only moves if the investor ticks it.
  const family = splitTransferFunds([...holdings, held('6', '50', {member_id: ''})], 'ila', []).movable;
  expect([ids(family), ids(tickedFunds(family, []))]).toEqual([
    [2, 1, 6],
    [2, 1],
  ]);
  expect(ids(tickedFunds(family, withTick([], '12-34-6', true)))).toEqual([2, 1, 6]);

  const lettered = splitTransferFunds([held('12E3', '9'), held('12X', '8')], 'ila', []).movable;
  expect(tickedFunds(lettered, withTick([], '12-34-12X', false))).toMatchObject([
    {fundCode: '12E3', fundId: 0},
  ]);

  const unticked = withTick([], '12-34-2', false);
  expect(ids(tickedFunds(movable, unticked))).toEqual([1]);
  expect(ids(tickedFunds(movable, withTick(unticked, '12-34-2', true)))).toEqual([1, 2]);
});

describe('with the service', () => {
  const service = localService();
  const TRANSFER = '/main/portfolios/v1/transfer-request';
  const TICKET = '/main/advisory/arn_transfer_ticket';
  const fundsOf = (memberId: string) => splitTransferFunds(getState().uds.investmentList, memberId, []);

  beforeEach(async () => {
    await service.enter('lead-1');
    setMoveToKovantraData({});
  });

  test('a transfer can’t start without funds, with another member’s, or with a direct plan', async () => {
    const {movable} = fundsOf('member-anita');
    const {notMovable} = fundsOf('member-rohan');
    expect([movable.length > 0, notMovable.length > 0]).toEqual([true, true]);
    for (const funds of [[], movable, notMovable])
      expect(await submitTransferInvestment('member-rohan', funds)).toBe(false);
    expect(getMoveToKovantraData()).toEqual({});
    expect(getState().wealth.isEmailModalShow).toBe(false);
  });

  test('a new transfer clears the previous one’s documents, and resending the forms changes only its time', async () => {
    setMoveToKovantraData({memberId: 'member-rohan', hasUploadedFiles: true});
    await service.setAnswer({path: TRANSFER, body: {}, times: 1});
    await submitTransferInvestment('member-anita', fundsOf('member-anita').movable);
    const begun = getMoveToKovantraData();
    expect(begun).toMatchObject({memberId: 'member-anita', insertedAt: expect.stringMatching(/^\d{4}-.*Z$/)});
    expect(begun?.hasUploadedFiles).toBeUndefined();

    await service.setAnswer({path: TRANSFER, body: {transfer_request: {inserted_at: 'later'}}, times: 1});
    expect(await resendForms()).toBe(true);
    expect(getMoveToKovantraData()).toEqual({...begun, insertedAt: 'later'});
  });

  test('a transfer ends only when none of its funds is held outside any more', () => {
    const checkedFunds = fundsOf('member-anita').movable;
    const gone = checkedFunds.map(row => ({...row, folioNumber: 'moved'}));
    setMoveToKovantraData({memberId: 'member-anita', checkedFunds: [...gone, ...checkedFunds]});
    endFinishedTransfer();
    expect(getMoveToKovantraData()?.memberId).toBe('member-anita');
    setMoveToKovantraData({memberId: 'member-anita', checkedFunds: gone});
    endFinishedTransfer();
    expect(getMoveToKovantraData()).toEqual({});
  });

  test('nothing is marked as uploaded after a refused ticket, one answered with 201, or one for a cancelled transfer', async () => {
    expect(await submitTransferInvestment('member-anita', fundsOf('member-anita').movable)).toBe(true);
    expect(await submitDocuments(['never.zip', 'recorded.pdf'])).toBe(false);
    await service.setAnswer({path: TICKET, status: 201, body: {}, times: 1});
    expect(await submitDocuments(['a.zip', 'b.pdf'])).toBe(false);
    expect(getMoveToKovantraData()?.hasUploadedFiles).toBeUndefined();

    await service.setAnswer({path: TICKET, body: {}, times: 1});
    const late = submitDocuments(['a.zip', 'b.pdf']);
    setMoveToKovantraData({});
    await late;
    expect(getMoveToKovantraData()).toEqual({});
  });
});
