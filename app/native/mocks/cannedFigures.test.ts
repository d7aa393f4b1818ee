/*
 * Pins down the larger canned data sets by recomputing what their figures imply: journeys, yearly
 * returns, fund prices, allocations, factsheets, pick lists, change requests and a loan. Small
 * helpers count, sum and measure, and the tests compare the results with exact tallies or with
 * other fields of the same answer. Many expected numbers describe the data as it stands, so
 * editing a mock usually means working out the tally again. The tests only read the imported
 * objects and do not depend on their order.
 */
import {assetAllocationStrategiesMock, benchmarkInflationMock, selectedAssetAllocationMock} from './advisory';
import {nftListMock, submitNftMock} from './changeRequests';
import {fundFactsheetMock} from './factsheetV1';
import {fundFactsheetSearchMock, fundFactsheetV2Mock} from './factsheetV2';
import {advisoryOpinionsMock} from './fundResearch';
import {financialYearInvestmentJourneyBreakupMock, investmentJourneyMock} from './investmentJourney';
import {historicalNavV2Mock} from './navHistory';
import {LiabilityMockResponse} from './outsideAssets';
import {pickListMock} from './registration';

const DAY = 86_400_000;
const total = (amounts: number[]) => amounts.reduce((sum, next) => sum + next, 0);

/** How often each of them occurs. */
const tally = (names: (string | number)[]) => {
  // Object keys are strings, so numeric names such as gaps in days come out as '1' or '3' and
  // still match the number-like keys in the expectations.
  const counts: Record<string, number> = {};
  for (const name of names) counts[name] = (counts[name] ?? 0) + 1;
  return counts;
};

/**
 * Counts strict drops against the previous entry: 5, 3, 3, 4 has one. The first entry is compared
 * with 0, so it does not count unless it is negative.
 */
const falls = (values: number[]) => values.filter((value, index) => value < (values[index - 1] ?? 0)).length;
/**
 * Counts a year as 365 days, leap years included, so 730 days make 2.
 */
const yearsBetween = (start: string, end: string) => (Date.parse(end) - Date.parse(start)) / DAY / 365;

test('the journey has a point for each month, and a milestone where its value is first reached', () => {
  const points = investmentJourneyMock.data;
  const values = points.map(({value}) => Number(value));
  // Turns a date into a running month number, year times 12 plus month. February 2016 is 24194,
  // and the next check demands that each point be exactly one higher than the one before.
  const months = points.map(({date}) => Number(date.slice(0, 4)) * 12 + Number(date.slice(5, 7)));
  expect(months).toEqual(months.map((_, index) => 2016 * 12 + 2 + index));
  expect([points[0]?.date, points.at(-1)?.date, falls(values)]).toEqual(['2016-02-29', '2025-03-31', 22]);
  // The four counts add up to 110 points, February 2016 to March 2025. They imply 55 + 18 + 3 = 76
  // markers, which is also the sum of the styles below.
  expect(tally(points.map(({markers}) => markers.length))).toEqual({0: 45, 1: 55, 2: 9, 3: 1});
  expect(tally(points.flatMap(({markers}) => markers.map(({style}) => style)))).toEqual({
    lumpsum: 62,
    sip_started: 7,
    milestone: 7,
  });
  // One lakh is 100,000, so 2.5 stands for 250,000. A threshold that is not reached gives -1 and
  // cannot match any point.
  const reached = [1, 2.5, 5, 10, 25, 50, 100].map(lakhs =>
    values.findIndex(value => value >= lakhs * 100_000),
  );
  // Looks at the first marker alone, which fixes the order within a month: a milestone stands
  // before investments. Two thresholds crossed in the same month would also fail, as that index
  // would be expected twice.
  expect(points.flatMap(({markers}, index) => (markers[0]?.style === 'milestone' ? [index] : []))).toEqual(
    reached,
  );
  expect(points.find(({markers}) => markers.length === 3)?.markers.map(({label}) => label)).toEqual([
    'Crossed a milestone of 50 L',
    'One-time investment of 9.83 L',
    'SIP started for 99.99 K',
  ]);
});

test('each financial year begins with what the last has left, and its rate is that of its figures', () => {
  const years = financialYearInvestmentJourneyBreakupMock.data;
  // Starting from 0 means that the first year must open with nothing.
  let left = 0;
  for (const year of years) {
    const {opening_value, closing_value, invested_amount, withdrawn_amount, returns} = year;
    expect(opening_value).toBe(left);
    expect(opening_value + invested_amount - withdrawn_amount + returns).toBeCloseTo(closing_value, 4);
    // Plain growth equals the yearly rate only when no money moved in or out. For such a year, 100
    // growing to 110 over 365 days gives 10 percent.
    if (!invested_amount && !withdrawn_amount) {
      const growth = (closing_value / opening_value) ** (1 / yearsBetween(year.start_date, year.end_date));
      expect(year.xirr).toBeCloseTo((growth - 1) * 100, 1);
    }
    // Carried over exactly: the next opening value is compared without tolerance.
    left = closing_value;
  }
  const losses = years.filter(({returns}) => returns < 0).map(({xirr}) => xirr);
  expect([years.length, left, losses]).toEqual([20, 165751.4018, [-36.03, -3.97, -8.15, -30.16]]);
});

test('prices of a fund: no day twice, and the gaps of weekends and holidays', () => {
  const {navs} = historicalNavV2Mock.data;
  // After the slice, index points to the row before the current one in the full list.
  const gaps = navs.slice(1).map((row, index) => {
    const before = navs[index]?.nav_date ?? '';
    return (Date.parse(row.nav_date) - Date.parse(before)) / DAY;
  });
  // A repeated day would add a gap of 0 and rows out of order a negative one, and the exact tally
  // admits neither. The gaps number 650, so there are 651 prices; 3 is the step from a Friday to a
  // Monday.
  expect(tally(gaps)).toEqual({1: 482, 2: 24, 3: 120, 4: 19, 5: 3, 6: 1, 15: 1});
  const prices = navs.map(({nav}) => nav);
  expect([falls(prices), Math.min(...prices), Math.max(...prices)]).toEqual([109, 38.7191, 45.4473]);
});

test('strategies share out the whole, and the benchmark stays within its bounds', () => {
  const shared = [...assetAllocationStrategiesMock.data, selectedAssetAllocationMock.data].map(strategy =>
    total(strategy.baskets_allocation.map(({allocation}) => allocation)),
  );
  // Rounding to a tenth removes floating-point noise. The 99.9 belongs to the debt strategy, whose
  // three shares are 33.3 each.
  expect(shared.map(sum => Math.round(sum * 10) / 10)).toEqual([100, 100, 100, 100, 99.9, 100]);

  const rows = benchmarkInflationMock.data.benchmark_inflation;
  const runs = [3, 5, 10].map(years => {
    const run = rows.filter(({duration}) => duration === years);
    const values = run.map(row => row.current_value);
    expect(falls(run.map(row => row.benchmark_inflation))).toBe(0);
    expect(run.at(-1)).toMatchObject({month: 1, year: 2022});
    return [run.length, Math.min(...values), Math.max(...values)];
  });
  // Each run has twelve rows a year. The three-year one alone dips below its starting million,
  // through its second month of 990.
  expect(runs).toEqual([
    [36, 990_000, 1_444_000],
    [60, 1_000_000, 1_769_000],
    [120, 1_000_000, 2_921_000],
  ]);
});

test('a fund’s holdings, sectors and ratings add up', () => {
  const {asset_holding, sectorwise_holding, composition, aum} = fundFactsheetV2Mock.data;
  const percents = (held: {percentage: number}[]) => total(held.map(({percentage}) => percentage));
  expect(percents(asset_holding)).toBeCloseTo(28.044, 6);
  expect(percents(sectorwise_holding)).toBeCloseTo(composition.equity, 6);
  // The value is the sector's part of the fund's assets: 5 percent of 2000 would be 100.
  for (const {percentage, value} of sectorwise_holding)
    expect(value).toBeCloseTo((aum * percentage) / 100, 3);
  for (const item of fundFactsheetSearchMock.data.items)
    expect(percents(item.asset_holding)).toBeCloseTo(100, 6);

  const section = fundFactsheetMock.tessel_factsheet.find(({id}) => id === 'asset_holding');
  // The holdings are JSON inside a string. If the section were missing, String would give
  // 'undefined' and the parse would throw, failing the test.
  const listed: {weight: number; holdingtype: string}[] = JSON.parse(String(section?.holdings));
  const loans = listed.filter(({holdingtype}) => holdingtype === 'b');
  const {Debt}: {Debt: Record<string, number>} = JSON.parse(fundFactsheetMock.holdings);
  expect(total(listed.map(({weight}) => weight))).toBeCloseTo(99.9);
  expect(total(loans.map(({weight}) => weight))).toBeCloseTo(total(Object.values(Debt)));
  expect([listed.length, loans.length, Object.keys(Debt).length]).toEqual([83, 62, 11]);

  // Dimensions without a score are dropped, since there is no opinion to look up for them.
  const rated = [fundFactsheetV2Mock.data, ...fundFactsheetSearchMock.data.items].flatMap(({fund_score}) =>
    Object.entries(fund_score).filter(([, score]) => score),
  );
  // The path is given as an array so that a dot in a dimension's name would not be read as a
  // nested property.
  for (const [dimension, score] of rated)
    expect(advisoryOpinionsMock[score]).toHaveProperty([dimension, 'para'], expect.stringMatching(/./));
});

test('lists to pick from are complete, and no entry stands twice for the same people', () => {
  const lists = pickListMock.data.items.map(({kind, items}) => {
    // A code may recur as long as its applicability differs. Items without that field get false in
    // its place, so two of them with the same code clash.
    const keys = items.map(item =>
      JSON.stringify([item.code, 'applicability' in item && item.applicability]),
    );
    expect(new Set(keys).size).toBe(items.length);
    return [kind, items.length];
  });
  expect(Object.fromEntries(lists)).toMatchObject({country: 238, fatca_country: 250, bank_account_type: 12});
  const labels = pickListMock.data.items[0]?.items.map(({label}) => label) ?? [];
  // For a label that is absent indexOf gives -1, and the result is the first label, India, which
  // neither expectation accepts.
  const after = (label: string) => labels[labels.indexOf(label) + 1];
  expect([labels[0], after('Sweden'), after('Yugoslavia')]).toEqual([
    'India',
    'Singapore',
    'United States of America',
  ]);
});

test('each request was closed moments before the next was filed', () => {
  // The first three entries are written one by one in the mock; the chain of filings starts after
  // them.
  const requests = nftListMock.data.items.slice(3);
  // The list runs from newest to oldest. After the slice, index names the newer neighbour, so a
  // pause lasts from the closing of the older request to the filing of the newer.
  const pauses = requests.slice(1).map((older, index) => {
    expect(Date.parse(older.updated_at)).toBeGreaterThan(Date.parse(older.created_at));
    return (Date.parse(requests[index]?.created_at ?? '') - Date.parse(older.updated_at)) / 1000;
  });
  expect(Math.min(...pauses)).toBeGreaterThanOrEqual(3);
  expect(Math.max(...pauses)).toBeLessThanOrEqual(112);
  const {id, created_at} = submitNftMock.data;
  expect(nftListMock.data.items[11]).toMatchObject({id, created_at, nft_state: 'expired'});
});

test('a loan’s instalment repays it', () => {
  const {principal, interest_rate, emi} = LiabilityMockResponse.data;
  // From a yearly percentage to a monthly fraction: 12 becomes 0.01.
  const monthly = Number(interest_rate) / 1200;
  // The usual annuity formula over 60 months: 100,000 at 12 percent a year gives about 2224. A
  // precision of -1 allows a difference of less than 5.
  expect((Number(principal) * monthly) / (1 - (1 + monthly) ** -60)).toBeCloseTo(Number(emi), -1);
});
