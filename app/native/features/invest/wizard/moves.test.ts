import {formatInIndia} from '#/domain/indianTime';
import {getTotalAmount} from '#/features/offerings/amounts';
import {
  assetAllocationActions,
  getSelectedAssetAllocation,
  setUserSelectedAssetAllocation,
} from '#/features/offerings/strategies/assetAllocationSlice';
import {dispatch, getState} from '#/state/store';
import {localService, until} from '#/testing/localService';
import {fund} from '../fixtures';
import {getErrorMessage} from '../formChecks';
import {investActions} from '../investMfSlice';
import type {WizardParams} from '../params';
import {
  acceptRecommendation,
  confirmAmount,
  confirmBoostInvestment,
  customiseRecommendation,
  handleCustomise,
  handleInvestFund,
  handleRebalanceFundsAmount,
  makeMoves,
  nextMove,
  setFundAmount,
  setNextStep,
} from './moves';
import {checkSelectedAllocation, openWizard} from './opening';
import {hasOwnSelection} from './selectors';

const service = localService();
beforeEach(() => service.enter('lead-1'));

const FORM = '/main/advisory/v5.1/transactions/new';
const STRATEGY = '/main/advisory/v2/asset-allocations/ala_carte';
const STRATEGIES = '/main/advisory/v3/asset-allocations';
const SPLIT = '/main/advisory/v3/investment-plans/funds-split';

const open = (name: string, params?: WizardParams) =>
  openWizard({
    investorId: `member-${name}`,
    productAccountId: `account-member-${name}`,
    offeringCode: 'ala_carte',
    offeringTemplate: 'ala_carte',
    ...params,
  });

const invest = () => getState().investMf;
const form = () => invest().newInvestmentInstructionForm;
const amounts = (funds = form()?.funds) => funds?.map(({id, amount}) => `${id}: ${amount}`);

/** Moves as the screen does, until it is the investor's turn. */
const settle = () =>
  until(() => {
    makeMoves();
    return !invest().isLoading && invest().wizard.isStrategyKnown;
  });

async function splitOf(amount: number) {
  open('rohan');
  await settle();
  confirmAmount(amount);
  await settle();
}

const short = {skipAmountScreen: true, skipFundSplitScreen: true, amount: 12_345};

test.each([FORM, STRATEGY, STRATEGIES])(
  'the short way asks for one split, by the strategy, when %s comes last',
  async path => {
    await service.setAnswer({path, delay: 150});
    open('rohan', short);
    await settle();
    expect(await service.calls('/funds-split')).toMatchObject([
      {body: {funds_splits: [{amount: 12_345, asset_allocation: {code: 'growth'}}]}},
    ]);
    expect([invest().investStep, form()?.amount, getTotalAmount(form()?.funds)]).toEqual([
      'COMPLETE_INVESTMENT_DETAILS',
      12_300,
      12_300,
    ]);
  },
);

test.each([
  [FORM, {status: 500}, 'INVESTMENT_DETAILS', 0, true],
  [FORM, {body: {data: {}}}, 'INVESTMENT_DETAILS', 0, true],
  [SPLIT, {status: 500}, 'PRODUCT_FUND_SPLIT', 1, true],
  [SPLIT, {body: {data: []}}, 'PRODUCT_FUND_SPLIT', 1, false],
  // No funds are recommended for a small amount.
  [SPLIT, {body: {data: [{funds_splits: [{funds_split: null}]}]}}, 'PRODUCT_FUND_SPLIT', 1, false],
  [SPLIT, {body: {data: [{funds_splits: null}], errors: ['Down']}}, 'PRODUCT_FUND_SPLIT', 1, true],
])('when %s gives %j the short way stops at %s', async (path, answer, step, asked, hasFailed) => {
  await service.setAnswer({path, ...answer});
  open('rohan', short);
  await settle();
  expect(invest()).toMatchObject({investStep: step, hasFailed});
  expect(await service.calls('/funds-split')).toHaveLength(asked);
});

test('a SIP’s day that a link names is India’s, in any zone (TEST_ZONE)', async () => {
  open('rohan', {...short, sipDate: 5});
  await settle();
  expect(formatInIndia(form()?.date, 'D HH:mm')).toBe('5 00:00');
});

test('no split is asked for while the saved strategy is unknown', async () => {
  await service.setAnswer({path: STRATEGY, status: 500, times: 1});
  open('rohan', short);
  await until(() => form() && invest().wizard.hasStrategyFailed);
  expect(nextMove(getState())).toBeNull();
  checkSelectedAllocation();
  await settle();
  expect(await service.calls('/funds-split')).toMatchObject([
    {body: {funds_splits: [{asset_allocation: {code: 'growth'}}]}},
  ]);
});

const saveFor = (investor_uuid: string) =>
  dispatch(
    setUserSelectedAssetAllocation({
      selectedAssetAllocation: {code: 'safe'},
      investor_uuid,
      offeringTemplate: 'ala_carte',
    }),
  );
const loadFor = (currentInvestorId: string) =>
  dispatch(getSelectedAssetAllocation({offeringTemplate: 'ala_carte', currentInvestorId}));

test.each([
  ['anita', 'loads another member’s', () => loadFor('member-rohan'), null],
  ['anita', 'saves another member’s', () => saveFor('member-rohan'), null],
  ['anita', 'saves her own', () => saveFor('member-anita'), {code: 'safe'}],
  ['rohan', 'forgets it', () => dispatch(assetAllocationActions.invalidate()), {code: 'growth'}],
])('%s’s money is split by the member’s own strategy after a screen above %s', async (...row) => {
  const [name, , visitScreen, asset_allocation] = row;
  open(name);
  await settle();
  await visitScreen();
  confirmAmount(50_000);
  setNextStep('PRODUCT_FUND_SPLIT');
  await settle();
  expect(await service.calls('/funds-split')).toMatchObject([{body: {funds_splits: [{asset_allocation}]}}]);
});

test('what was asked for one member doesn’t reach the next one’s investment', async () => {
  await service.setAnswer({path: STRATEGY, delay: 200, times: 1});
  await service.setAnswer({path: FORM, delay: 200, times: 1});
  const first = open('rohan', short);
  await until(async () => (await service.calls('/ala_carte')).length && (await service.calls('/new')).length);
  open('anita');
  first?.close();
  await settle();
  await new Promise(resolve => setTimeout(resolve, 300));
  expect(invest()).toMatchObject({
    formQuestion: {investor_id: 'member-anita'},
    investStep: 'INVESTMENT_DETAILS',
  });
  expect([form()?.amount, invest().wizard.strategy]).toEqual([0, undefined]);
});

test('an account of another member, no plan, or a change without its instruction opens nothing', () => {
  expect(open('rohan', {flow: 'MODIFY_INVESTMENT', transactionId: 'some'})).toBeUndefined();
  expect(open('rohan', {productAccountId: 'account-member-anita'})).toBeUndefined();
  expect(open('rohan', {offeringCode: undefined})).toBeUndefined();
});

test.each([
  ['a change', {flow: 'MODIFY_INVESTMENT', transactionId: 'some', instructionId: 'some'}],
  ['an investment', {}],
])('after leaving %s, home shows all investors again', async (_, params) => {
  open('rohan', params)?.close();
  expect(getState().user).toMatchObject({selectedProductAccount: null, currentInvestorId: ''});
});

test('a member who is barred, paused or not registered can’t begin an investment, by a link either', async () => {
  await service.enter('lead-barred');
  expect(['nikhil', 'uma', 'amal', 'tara'].map(name => !!open(name))).toEqual([true, false, false, false]);
});

test('a fund of one’s own choice doesn’t go into the plan of an investment that was left', async () => {
  open('rohan', {offeringCode: 'elss', offeringTemplate: 'elss', stepup: 0.2});
  await settle();
  dispatch(investActions.setIsInvestDiy(true));
  dispatch(investActions.init({fundType: 'ala_carte', template: 'ala_carte'}));
  await dispatch(investActions.callTransactionNewJson({investor_id: 'member-rohan'}));
  expect(form()).toMatchObject({fundType: 'ala_carte', annualIncrementRate: 0.1});
});

test('whatever was selected in between, the funds on the screen are those that are invested', async () => {
  await splitOf(10_000);
  const recommended = amounts();
  async function investOwn() {
    customiseRecommendation();
    dispatch(investActions.customiseDeleteFund({deleteId: 4101}));
    setFundAmount(fund(4102, 0), 5000);
    handleInvestFund();
    await settle();
    expect(form()).toMatchObject({
      amount: 10_000,
      formType: 'more_options',
      funds: [{id: 4102, amount: 5000}, {}, {}, {}],
    });
  }

  await investOwn();
  setNextStep('CUSTOMISE_FUNDS');
  dispatch(investActions.resetSplitFund());
  handleInvestFund();
  await settle();
  expect([amounts(), form()?.formType]).toEqual([recommended, 'one_click']);

  await investOwn();
  handleCustomise();
  handleInvestFund();
  await settle();
  acceptRecommendation();
  expect([amounts(), form()?.formType]).toEqual([recommended, 'one_click']);
});

test('a changed amount replaces the old one, though the service writes ids and amounts as texts, and no frequency', async () => {
  const running = {
    instruction_type: 'One Time',
    min_recurring_date: '2027-03-22T18:30:00Z',
    user_orders: [4101, 4102].map(id => ({
      fund_scheme_id: id,
      amount: 2000,
      fund_scheme: fund(id, 0),
    })),
  };
  const body = JSON.parse(
    JSON.stringify({data: running}, (_, value) => (typeof value === 'number' ? `${value}` : value)),
  );
  await service.setAnswer({path: '/main/oms/v5/transactions/some/edit', body});
  open('rohan', {flow: 'MODIFY_INVESTMENT', transactionId: 'some', instructionId: 'some'});
  await settle();
  handleCustomise();
  const [first = fund(0, 0)] = form()?.customFundSelection ?? [];
  setFundAmount(first, 7000);
  handleInvestFund();
  const changed = form();
  expect([amounts(), changed?.amount]).toEqual([['4101: 7000', '4102: 2000'], 9000]);
  expect(changed?.instructionType).toBe('onetime');
  expect(changed && getErrorMessage(changed, 'amount')).toBeUndefined();
});

test('a removed fund’s amount is spread over the others, only when the investor wants it', async () => {
  await splitOf(10_000);
  customiseRecommendation();
  dispatch(investActions.customiseDeleteFund({deleteId: 4101}));
  dispatch(investActions.remember({isFundRemoved: true}));
  expect([handleRebalanceFundsAmount(), form()?.amount]).toEqual([false, 7000]);
  dispatch(investActions.remember({isRebalanceEnabled: true}));
  expect([handleRebalanceFundsAmount(), form()?.amount]).toEqual([true, 10_000]);
  const [typed] = form()?.customFundSelection ?? [];
  if (typed) setFundAmount(typed, 1000);
  expect([handleRebalanceFundsAmount(typed?.id), form()?.amount]).toEqual([true, 10_000]);
  expect(form()?.customFundSelection[0]).toMatchObject({id: typed?.id, amount: 1000});
});

test('a selection is the investor’s own for as long as it differs from the recommendation', async () => {
  await splitOf(20_000);
  const isOwn = () => hasOwnSelection(invest());
  const [first = fund(0, 0)] = form()?.recommendedFundSplit ?? [];
  const told = [isOwn()];
  customiseRecommendation();
  told.push(isOwn());
  setFundAmount(first, 3000);
  told.push(isOwn());
  handleInvestFund();
  told.push(isOwn());
  // Looked at again, and not touched
  handleCustomise();
  told.push(isOwn());
  setFundAmount(first, first.amount);
  told.push(isOwn());
  expect(told).toEqual([false, false, true, true, true, false]);
});

test('a boost counts only once its split has come', async () => {
  await splitOf(10_000);
  acceptRecommendation();
  await service.setAnswer({path: SPLIT, status: 500, times: 1});
  expect(await confirmBoostInvestment(15, 1500)).toBe(false);
  expect([form()?.amount, form()?.annualIncrementRate, invest().isAmountBoosted]).toEqual([
    10_000,
    0.1,
    false,
  ]);
  expect(await confirmBoostInvestment(15, 1500)).toBe(true);
  expect([form()?.amount, form()?.annualIncrementRate, getTotalAmount(form()?.funds)]).toEqual([
    11_500, 0.15, 11_500,
  ]);
});

test('principal protection is paid once, and split without the service', async () => {
  open('rohan', {offeringCode: 'principal_protection', offeringTemplate: 'principal_protection'});
  await settle();
  confirmAmount(600_000);
  await settle();
  expect([amounts(), await service.calls('/funds-split')]).toEqual([['10597: 300000', '23827: 300000'], []]);
});
