import type {JourneyPoint, JourneyYear} from '#/features/portfolio/insights/investmentJourneyApi';
import type {HoldingRow} from '#/features/portfolio/wealth/udsRecords';
import {hasJourney, mergeDataByFinancialYear, readJourney} from './journey';
import {getCashBuckets} from './liquidity';

afterEach(() => jest.useRealTimers());

const todayIs = (date: string) => jest.useFakeTimers({now: new Date(`${date}T06:00:00Z`)});

const point = (date: string, ...styles: (string | null)[]): JourneyPoint => ({
  date,
  value: '1000',
  markers: styles.map(style => ({style, label: `A ${style}`})),
});

const year = (start_date: string, figures: Partial<JourneyYear> = {}) =>
  ({start_date, closing_value: 300, ...figures}) as JourneyYear;

describe('the journey', () => {
  it.each([
    ['2022-12-18', 300, true],
    ['2022-12-19', 300, false],
    ['2022-12-18', 299.99, false],
  ])('started on %s and worth %d is shown: %s', (start, closing_value, isTold) => {
    todayIs('2025-12-17');
    expect(hasJourney([point('2025-09-30')], [year(start), year('2025-04-01', {closing_value})])).toBe(
      isTold,
    );
  });

  it('counts everything as a decision except milestones and new SIPs, and lists the most frequent kind first', () => {
    const {decisions, milestones, decisionKinds} = readJourney([
      point('2024-01-31', 'sip_started', 'milestone', 'lumpsum'),
      point('2024-02-29', 'withdrawal', 'one_time', null),
      point('2024-03-31', 'withdrawal', 'sip_increase'),
    ]);
    expect([decisions, milestones]).toEqual([6, 1]);
    expect(decisionKinds.map(({key, count}) => `${key} ${count}`)).toEqual([
      'withdrawal 2',
      'sip_increase 1',
      'lumpsum 1',
    ]);
  });

  it('is divided into financial years, with the figures of the years that the curve touches', () => {
    todayIs('2024-12-17');
    const years = mergeDataByFinancialYear(
      [point('2024-03-31', 'lumpsum'), point('2024-04-30', 'milestone')],
      [year('2022-04-01', {returns: 1}), year('2023-04-01', {returns: -41, xirr: -3.6})],
    );
    expect(years).toEqual([
      {year: '2023-2024', markers: [{month: 'Mar', label: 'A lumpsum'}], returns: -41, xirr: -3.6},
      {year: '2024-2025', markers: [{month: 'Apr', label: 'A milestone'}], status: 'Ongoing'},
    ]);
  });

  it.each([
    ['2025-05-10', ['2025-03-31'], ['2024-2025', '2025-2026 Ongoing']],
    ['2025-02-15', ['2024-12-31'], ['2024-2025 Ongoing']],
    ['2025-04-01', [], ['2025-2026 Ongoing']],
    ['2025-02-15', [], []],
  ])('on %s, with a curve up to %j, has the years %j', (today, dates, expected) => {
    todayIs(today);
    const years = mergeDataByFinancialYear(
      dates.map(date => point(date)),
      [],
    );
    expect(years.map(({year, status = ''}) => `${year} ${status}`.trim())).toEqual(expected);
  });
});

describe('time to cash', () => {
  const holdings = [
    {product_group: 'MUTUAL_FUNDS', sub_asset_class: 'LIQUID', current_value: '100'},
    {product_group: 'GOVERNMENT_SAVINGS', product: 'NPS_TIER_2', current_value: '200'},
    {product_group: 'REAL_ESTATE', product: 'LAND', current_value: '5000'},
  ] as HoldingRow[];

  const partsOf = (liquid: string, locked_in: string) =>
    getCashBuckets(
      {current_value: 5300, liquidity_v2: {liquid, locked_in, semi_liquid: '0'}},
      holdings,
    ).flatMap(({title, breakdown}) => breakdown.map(({label, amount}) => `${title}: ${label} ${amount}`));

  it('counts amounts without a matching holding as ELSS funds, but not differences of some paise', () => {
    const held = ['2-3 Days: Debt Funds 100', '2-3 Days: NPS-2 200', 'Locked-in: Real Estate 5000'];
    expect(partsOf('300.01', '4999.98')).toEqual(held);
    expect(partsOf('300', '5070')).toEqual([...held, 'Locked-in: ELSS Funds 70']);
  });

  it('is empty before the portfolio has loaded', () => {
    expect(getCashBuckets({current_value: 0}).map(({amount}) => amount)).toEqual([0, 0, 0, 0, 0]);
  });
});

it('shows a property of an unknown kind as real estate, and not as tax-saving funds', () => {
  const house = {product_group: 'REAL_ESTATE', product: 'REAL_ESTATE', current_value: '900'} as HoldingRow;
  const liquidity_v2 = {liquid: '0', semi_liquid: '0', locked_in: '1000'};
  expect(getCashBuckets({current_value: 1000, liquidity_v2}, [house]).at(-1)?.breakdown).toEqual([
    {label: 'Real Estate', amount: 900},
    {label: 'ELSS Funds', amount: 100},
  ]);
});
