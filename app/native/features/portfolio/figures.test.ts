/*
 * Checks that figures which the app reaches by different routes agree with each other. A local
 * service plays the backend for one household, the thunks and selectors fill and read the app's
 * store, and most totals are compared with aggregateWealth() or with plain sums over the holdings.
 * The last two tests also look at the requests that the service received. The tests share that
 * household and store, so what one changes can be seen by those after it.
 */
import {dispatch, getState} from '#/state/store';
import {localService} from '#/testing/localService';
import {dayOf} from '../../../../local-service/household/days';
import * as wealth from './wealth/aggregateWealth';

/**
 * Serves as the filter for aggregateWealth() and as the dimension of the chart's request, so that
 * both speak of the same funds.
 */
const KOVANTRA_FUNDS = {product_group: 'MUTUAL_FUNDS', managed_by: 'KOVANTRA'};

/**
 * A row that lacks current_value makes the total NaN, so a comparison fails instead of passing
 * over the row.
 */
const sum = (rows: {current_value?: unknown}[]) =>
  rows.reduce((total, {current_value}) => total + Number(current_value), 0);

// A household with three members, funds, goals, stocks and a deposit
const service = localService({share: true});
// Has to finish before the tests, which read the household from the store without loading it
// themselves.
beforeAll(() => service.enter('lead-1'));

test('time to cash covers the whole wealth, and works out how much of the ELSS funds is locked in', async () => {
  const {calculateLiquidityBucketsWithElss} = await import('./insights/insights');
  const {investmentList} = getState().uds;
  const {current_value, liquidity_v2} = wealth.aggregateWealth();
  const [lockedIn, liquid] = [Number(liquidity_v2.locked_in), Number(liquidity_v2.liquid)];
  const {bucketTotals} = calculateLiquidityBucketsWithElss(lockedIn, liquid, current_value, investmentList);
  const {LOCKED_IN, FIVE_TO_SEVEN_DAYS, ...others} = bucketTotals;
  // With 0 digits toBeCloseTo allows a difference below 0.5, which leaves room for rounding but
  // not for a missing holding.
  expect(LOCKED_IN.value).toBeCloseTo(lockedIn, 0);
  expect(Object.values(bucketTotals).reduce((total, {value}) => total + value, 0)).toBeCloseTo(
    current_value,
    0,
  );
  const elss = investmentList.filter(({sub_asset_class}) => sub_asset_class === 'TAX_SAVING');
  // Without any such funds the comparison below would hold as 0 against 0 and prove nothing.
  expect(sum(elss)).toBeGreaterThan(0);
  // ELSS funds can be split between these two buckets. One that holds none may lack the entry,
  // hence the 0.
  const found = [LOCKED_IN, FIVE_TO_SEVEN_DAYS].map(({breakdown}) => breakdown['ELSS funds'] ?? 0);
  expect((found[0] ?? 0) + (found[1] ?? 0)).toBeCloseTo(sum(elss), 0);
  // toEqual also fails on further entries, so nothing but the deposit may count as cash within a
  // day.
  expect(others.ONE_DAY.breakdown).toEqual({'Fixed Deposit': expect.any(Number)});
});

test('what members own agrees with their holdings, and so do the lists of the active one', async () => {
  const holdings = await import('./wealth/holdings');
  const state = getState();
  const {investmentList} = state.uds;
  for (const {memberId, currentValue} of Object.values(holdings.getAllMembersCurrentValue(state)))
    expect(Number(currentValue)).toBeCloseTo(
      sum(holdings.filterInvestments(investmentList, {member_id: memberId})),
      0,
    );
  // Takes no member as an argument, so the comparison below has to name the active one itself.
  const funds = holdings.getInvestmentsGroupedByProduct(state, 'MUTUAL_FUNDS');
  const member_id = state.user.activeMember?.id;
  expect(sum(Object.values(funds).flat())).toBeCloseTo(
    wealth.aggregateWealth({member_id, product_group: 'MUTUAL_FUNDS'}).current_value,
    0,
  );
  // Screens select with it: a new list each time would draw them over and over.
  expect(holdings.getInvestmentsGroupedByProduct(state, 'MUTUAL_FUNDS')).toBe(funds);
});

test('the chart and the journey end at what the funds are worth today', async () => {
  const {fetchDpv} = await import('./wealth/wealthSlice');
  const journey = await import('./insights/investmentJourneySlice');
  const today = dayOf(new Date());
  const {current_value} = wealth.aggregateWealth(KOVANTRA_FUNDS);
  const payloadData = {
    dimension: {...KOVANTRA_FUNDS, offering: null},
    from_date: '1990-01-31',
    to_date: today,
    granularity: 'monthly',
    user_id: 'lead-1',
    investor_id: null,
  };
  await dispatch(fetchDpv({payloadData}));
  // The last point is taken as today's, so the series must run from old to new and reach to_date.
  expect(Number(getState().wealth.dpvData.at(-1)?.current_value)).toBeCloseTo(current_value, 0);

  await dispatch(journey.fetchFYInvestmentJourneyBreakup());
  await dispatch(journey.fetchInvestmentJourney({from_date: '2020-01-01', to_date: today}));
  const {journeyBreakUpData, journeyData, apiStatus} = getState().investmentJourney;
  // Compared letter by letter, so the spelling has to match the one in the slice.
  expect(apiStatus).toBe('RESPONSE_RECIEVED');
  expect(Number(journeyBreakUpData.at(-1)?.closing_value)).toBeCloseTo(current_value, 0);
  // Points without markers are allowed, but at least one marker must come back.
  expect(journeyData.flatMap(({markers}) => markers ?? []).length).toBeGreaterThan(0);
});

test('a plan is tracked with its own holdings, gets a target and is closed', async () => {
  const {formatPortfolioPayload} = await import('./wealth/holdings');
  const {getAggregateSipAmount} = await import('./wealth/plans');
  const slice = await import('./wealth/wealthSlice');
  const goal = getState().user.userOfferings?.find(({code}) => code.includes('retirement'));
  const offeringCode = goal?.code ?? '';
  // Both the value and the holdings are narrowed to this plan. Those of the whole household would
  // give a score for the wrong sum.
  await dispatch(
    slice.getTrackStatus({
      offeringCode,
      current_portfolio_value: wealth.aggregateWealth({offering: offeringCode}).current_value,
      current_portfolio: formatPortfolioPayload(getState(), offeringCode),
    }),
  );
  expect(getState().wealth.goalTrackStatus).toMatchObject({
    offering: {code: offeringCode},
    on_track_score: expect.any(Number),
  });
  await dispatch(slice.getTransactionOffering(offeringCode));
  const {committedMonthlyData} = getState().wealth;
  expect(getAggregateSipAmount(committedMonthlyData?.transactions, offeringCode)).toBeGreaterThan(0);

  const targets = [{offering: offeringCode, amount: 500_000}];
  const entry = {type: 'user_properties', schema_version: '1', data: {targets}};
  const payloadData = {user: {user_data: {data: [entry]}}, user_action: null};
  // unwrap() rejects when the thunk fails, so the test stops here and not at a later check with a
  // less clear cause.
  await dispatch(slice.callSetPlanTarget({leadID: 'lead-1', payloadData})).unwrap();
  expect(await service.calls('/legacy/api/users/lead-1')).toMatchObject([{method: 'PUT', body: payloadData}]);

  const closed = await dispatch(slice.closePlanOrGoal({planId: goal?.plan_id ?? ''})).unwrap();
  expect(closed.data.plan_id).toBe(goal?.plan_id);
  // It is loading until the user's data has come anew.
  expect(getState().wealth.isLoading).toBe(true);
});

test('a transfer without chosen funds names none, and then tells that the forms were sent', async () => {
  const {transferARN, wealthActions} = await import('./wealth/wealthSlice');
  await service.setAnswer({path: '/main/portfolios/v1/transfer-request', body: {}, times: 1});
  await dispatch(transferARN({customer_id: 'lead-1', investor_id: 'member-rohan'})).unwrap();
  // The list has to be sent as empty, not left out, when no funds were chosen.
  expect(await service.calls('/transfer-request')).toMatchObject([
    {
      body: {
        transfer_request: {payload: {investments: []}, customer_id: 'lead-1', investor_id: 'member-rohan'},
      },
    },
  ]);
  expect(getState().wealth.isEmailModalShow).toBe(true);
  // Called without a value, it closes the message that the transfer opened.
  dispatch(wealthActions.setEmailModal());
  expect(getState().wealth.isEmailModalShow).toBe(false);
});
