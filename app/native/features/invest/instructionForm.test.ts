import {formWith, fund} from './fixtures';
import {getErrorMessage, getFundAmountError} from './formChecks';
import {getNewFundSplitQueryData} from './fundsSplitRequest';
import {readWizardParams, unhealthyFundIds} from './routeParams';

const once = {instruction_type: 'onetime'};
const protection = {...once, fund_type: 'principal_protection'};
const firstIsNew = {new_funds: [{fund_scheme: fund(1, 0), fund_split: {new_fund: true}}]};

test.each([
  [1000, {}, undefined],
  [900, {}, 'Amount must be greater than or equal to 1000'],
  [1000, once, 'Amount must be greater than or equal to 2000'],
  [1050, {}, 'Amount must be multiple of 100'],
  [1050, {min_multiples_of_amount: undefined}, undefined],
  [1000.5, {}, 'Amount must be an integer'],
  [10_000_100, {}, 'Amount must be less than or equal to 10000000'],
  [450_000, protection, 'Amount must be greater than or equal to 500000'],
  [750_000, protection, 'Amount must be multiple of 100000'],
  [600_000, protection, undefined],
])('the amount %d with %j', (amount, record, message) => {
  expect(getErrorMessage(formWith({amount}, record), 'amount')).toBe(message);
});

test('an own selection needs at least a first purchase of each new fund and a further one of the others', () => {
  const customFundSelection = [fund(1, 700), fund(2, 600), fund(3, 600)];
  const own = {amount: 1900, formType: 'more_options', customFundSelection};
  expect(getErrorMessage(formWith(own, {...once, ...firstIsNew}), 'amount')).toMatch(/ 2000$/);
});

test('a SIP that opens a folio with less than a first purchase runs for a year', () => {
  const message = (id: number) =>
    getErrorMessage(formWith({duration: 6, funds: [fund(id, 500)]}, firstIsNew), 'duration');
  expect([message(1), message(2)]).toEqual(['Duration must be greater than or equal to 12', undefined]);
});

test.each([
  ['recurring', 500, {}, ''],
  ['onetime', 500, {}, 'Amount must be greater than or equal to 1000'],
  ['onetime', 500, {min_investment: 500}, ''],
  ['recurring', 6000, {sip_max_amount: 5000}, 'Amount must be less than or equal to 5000'],
  ['recurring', 6000, {max_sip_amount: 5000}, 'Amount must be less than or equal to 5000'],
  ['onetime', 6000, {sip_max_amount: 5000}, ''],
  ['recurring', 1200, {investment_in_multiples_of: 500}, 'Amount must be multiple of 500'],
])('%s, %d into one fund with %j', (instructionType, amount, limits, message) => {
  expect(getFundAmountError(formWith({instructionType}), fund(1, 2000, limits), amount)).toBe(message);
});

test('a running instruction brings its type, its funds in rupees, and no day that is too soon', () => {
  const user_orders = [{fund_scheme_id: 7, amount: '1000.0', fund_scheme: fund(0, 0)}];
  const running = (frequency_factor: number | null, last_transaction_date: string) =>
    formWith(
      {},
      {instruction_type: 'One Time', offering: 'ELSS', frequency_factor, last_transaction_date, user_orders},
    );
  expect(running(null, '2027-03-20T18:30:00Z')).toMatchObject({
    instructionType: 'onetime',
    fundType: 'elss',
    date: '2027-03-22T18:30:00Z',
    funds: [{id: 7, amount: 1000}],
  });
  expect(running(1, '2027-04-04T18:30:00Z')).toMatchObject({
    instructionType: 'recurring',
    date: '2027-04-04T18:30:00Z',
  });
});

test('a split is asked for an amount, a boosted one as text, or for own funds', () => {
  const ask = (form: object, boostedAmount = 0) =>
    JSON.parse(
      JSON.stringify(
        getNewFundSplitQueryData({
          newInvestmentInstructionForm: formWith(form),
          currentInvestorId: 'anita',
          isLevellingEnabled: true,
          excludeTransactions: ['t'],
          boostedAmount,
        }).funds_splits[0],
      ),
    );
  const common = {
    investor_id: 'anita',
    recurring: true,
    offering: 'ala_carte',
    offering_template_code: 'ala_carte',
    asset_allocation: null,
    annual_investment_increment_rate: 0,
  };
  expect(ask({})).toEqual({...common, amount: 10_000, enforce_levelling: true, exclude_transactions: ['t']});
  expect(ask({}, 1000).amount).toBe('11000');
  expect(ask({formType: 'more_options', funds: [fund(1, 500)]})).toEqual({
    ...common,
    funds_split: [{code: '1', amount: 500}],
    is_bse_sip: false,
  });
});

test('the texts of a link become flags and numbers, and junk is dropped', () => {
  const link = {skipAmountScreen: 'false', skipFundSplitScreen: 'true', amount: '5000', stepup: 'much'};
  expect(readWizardParams(link)).toEqual({skipAmountScreen: false, skipFundSplitScreen: true, amount: 5000});
  expect(['["7", 8]', '{', '7'].map(unHealthyFunds => unhealthyFundIds({unHealthyFunds}))).toEqual([
    [7, 8],
    [],
    [],
  ]);
});
