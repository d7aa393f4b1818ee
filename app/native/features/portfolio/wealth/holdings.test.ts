import {appendTransactionDataForCarousel, formatActionItems} from '#/features/dashboards/actionCards';
import {getInvestmentDates} from '../insights/performance';
import {getLogoForInstrument} from '../instrumentLogo';
import {getProductAccountList} from '../user/investors';
import {currentPortfolio} from './currentPortfolio';
import {filterInvestments, groupByKey} from './holdings';
import type {HoldingRow} from './udsRecords';

test('an empty condition is none, and groups keep the order of the rows', () => {
  const row = (member_id: string, instrument_name: string) => ({member_id, instrument_name});
  const rows = [row('asha', 'toString'), row('ravi', 'Fund'), row('asha', 'Fund')];
  expect(filterInvestments(rows, {member_id: '', product_group: null})).toEqual(rows);
  expect(Object.entries(groupByKey(rows, 'instrument_name', {member_id: 'asha'}))).toEqual([
    ['toString', [rows[0]]],
    ['Fund', [rows[2]]],
  ]);
});

test('the current portfolio has what earns outside of Kovantra, with its yearly return', () => {
  const scheme = (product: string, rest: HoldingRow = {}): HoldingRow => ({
    product_group: 'GOVERNMENT_SAVINGS',
    product,
    current_value: '999.9000',
    ...rest,
  });
  const shares = ['Scheme E - Equity', 'Scheme C - Corporate Debt'].map(asset_class_name => ({
    asset_class_name,
    cost_value: null,
    current_value: '50.5',
  }));
  const fund = (managed_by: string) => ({product_group: 'MUTUAL_FUNDS', managed_by, current_value: 10});
  const entries = currentPortfolio([
    {product_group: 'BANK_ACCOUNTS', current_value: 999.9, annotations: {interest_rate: '6.75'}},
    {product_group: 'BANK_ACCOUNTS', current_value: 999.9, annotations: null},
    {product_group: 'STOCKS', current_value: '100.9'},
    fund('NON_KOVANTRA'),
    fund('KOVANTRA'),
    scheme('PPF'),
    scheme('NSC'),
    scheme('NATIONAL_SAVING_CERTIFICATE'),
    scheme('NPS_TIER_1', {annotations: {asset_allocation: shares}}),
    scheme('NPS_TIER_2'),
    {product_group: 'REAL_ESTATE', current_value: 100},
  ]);
  expect(entries.map(({type, amount, return_rate}) => [type, amount, return_rate])).toEqual([
    ['fixedDeposits', 999, 0.0675],
    ['stocks', 100, 0.102],
    ['mutualFunds', 10, 0.102],
    ['govtSchemes', 999, 0.071],
    ['govtSchemes', 999, 0.068],
    ['govtSchemes', 999, 0.068],
    ['govtSchemes', 50, 0.1],
    ['govtSchemes', 50, 0.06],
  ]);
});

test('a card for each payment that is due follows the service’s own', () => {
  const due = {id: 'due', offering: 'debt', can_retry_pg_now: true};
  const transactions = [due, {...due, offering: 'gone'}, {...due, in_progress: true}, {id: 'later'}];
  const cards = appendTransactionDataForCarousel({}, transactions, [{code: 'debt', name: 'Short Term'}]);
  const card = {deeplink: '', title: 'Fix investment', transactionId: 'due'};
  expect(cards).toEqual([
    {...card, description: 'Pay now for your investment in Short Term'},
    {...card, description: 'Pay now for your investment'},
  ]);
});

test('important action items lead to the web pages that are allowed, others to the download page', () => {
  const item = (weblink: string, criticality: string | null = 'high') => ({
    title: 'Sign',
    description: '',
    completed: null,
    deeplink: '',
    image_link: '',
    weblink,
    criticality,
  });
  const cards = formatActionItems([
    item('https://kovantra.example/x', 'low'),
    item('https://kovantra.example/x', null),
    item('https://kovantra.example/app/complete-registration?name=A&B=c d'),
    item('https://kovantra.example/app/elsewhere?a=b'),
  ]);
  expect(cards.map(({id, link}) => [id, link])).toEqual([
    ['action-item-0', '/complete-registration?name=A&B=c%20d'],
    ['action-item-1', '/download-app'],
  ]);
});

test('accounts to choose from: each person once, or every account', () => {
  const member = (id: string, pan_hash: string | null, date_of_birth: string) => ({
    id,
    pan_hash,
    date_of_birth,
    product_accounts: [{id: `${id}-mf`, member_id: id, product_type: 'MF', name: id}],
  });
  const members = [
    member('asha', 'same', '1980-01-01'),
    member('asha-nri', 'same', '1980-01-01'),
    member('child', null, `${new Date().getFullYear() - 5}-01-01`),
    member('guest', null, '1980-01-01'),
  ];
  const names = (list: ReturnType<typeof getProductAccountList>) => list.map(({id}) => id);
  expect(names(getProductAccountList('MF', members, true))).toEqual(['asha', 'child']);
  const all = getProductAccountList('MF', members);
  expect(names(all)).toEqual(['asha', 'asha-nri', 'child', 'guest']);
  expect(all[0]?.disabled).toBe(true);
});

test.each([
  ['AX', 'MUTUAL_FUNDS', 'kovantra', 'ax.png'],
  ['unknown', 'MUTUAL_FUNDS', 'kovantra', 'kovantra-avatar.svg'],
  ['unknown', 'MUTUAL_FUNDS', 'external', 'active-external-wealth.svg'],
  [7, 'BANK_ACCOUNTS', '', 'bank.png'],
  ['7', 'SAVINGS_AC', '', 'bank.png'],
  ['PPF', 'GOVERNMENT_SAVINGS', '', 'ppf.png'],
  ['EPF', 'GOVERNMENT_SAVINGS', '', 'bank-liability-insurance.svg'],
  ['', 'PF_LINKED_INSURANCE', '', 'epf.svg'],
  ['', 'CAR_LOAN', '', 'bank-liability-insurance.svg'],
  ['', 'STOCKS', '', 'active-external-wealth.svg'],
])('the logo of %s in %s (%s) is %s', (id, group, fundType, logo) => {
  const address = getLogoForInstrument(
    id,
    group,
    [{amc_code: 'AX', amc_icon: 'https://logos/ax.png'}],
    fundType,
    [{bank_id: 7, bank_logo_url: 'https://logos/bank.png'}],
    [{scheme_id: 3, logo_url: 'https://logos/ppf.png'}],
  );
  expect(address.split('/').at(-1)).toBe(logo);
});

test('a chart runs from the end of a month until yesterday', () => {
  jest.useFakeTimers({now: new Date('2025-06-01T09:00:00+05:30')});
  expect(getInvestmentDates(3)).toEqual({
    fromDate: '2025-02-28',
    toDate: '2025-05-31',
    isMonthlyGranularity: false,
  });
  expect(getInvestmentDates(12).isMonthlyGranularity).toBe(true);
  jest.useRealTimers();
});
