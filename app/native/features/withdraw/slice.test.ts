/*
 * Checks the withdraw wizard's reducer at two levels. The first tests run it as a plain function:
 * a list of actions is folded into a state, and the path of steps or the carts are compared with
 * what is expected. The tests under "with the service" go through the real store and a local
 * service instead, so that requests overlap, fail their check or come too late. Those tests share
 * one store and one service, so each loads the holdings it needs before it looks at the state.
 */
import {dispatch, getState} from '#/state/store';
import {localService} from '#/testing/localService';
import {createTaxOnWithdrawPayload} from './cart';
import type {WithdrawStep} from './constants';
import {customiseFundSplit} from './recommendation';
import type {SwitchOutLeg, WithdrawHolding} from './records';
import {
  withdrawActions as actions,
  callCommunicationDetails,
  callRecommendedWithdrawJson,
  callTaxOnWithdraw,
  callTransactionWithdrawConsolidated,
  callTransactionWithdrawJson,
  getAllFundsDetails,
  withdrawMfReducer,
} from './slice';
import {createPayloadForSwitch, isAllSwitchAmountIsSet} from './switchCart';

const service = localService();

/**
 * The union of what all action creators of the slice return, so a list of actions passed to
 * `after` is checked by type.
 */
type Action = ReturnType<(typeof actions)[keyof typeof actions]>;
/**
 * An undefined state makes the reducer hand out its initial state, and the actions are then
 * applied from left to right. No store takes part, so nothing carries over between cases.
 */
const after = (...done: Action[]) => done.reduce(withdrawMfReducer, withdrawMfReducer(undefined, {type: ''}));

// The path starts with SELECT_INVESTOR before the listed steps are added. In the third row
// WITHDRAW_CUSTOMISE stands at index 4; the DIY flow takes one more off, so three steps stay and
// SEARCH_FUND is last. In the fourth row its first visit is at index 2 and nothing extra goes,
// which leaves WITHDRAW_FUND_SPLIT. The first row goes back from the sole step, so no step is
// left.
test.each<['DIY' | 'RECOMMENDED', WithdrawStep[], WithdrawStep | undefined]>([
  ['DIY', [], undefined],
  ['DIY', ['SELECT_PLAN', 'SEARCH_FUND'], 'SELECT_PLAN'],
  ['DIY', ['SELECT_PLAN', 'SEARCH_FUND', 'FUND_FACTSHEET', 'WITHDRAW_CUSTOMISE'], 'SEARCH_FUND'],
  [
    'RECOMMENDED',
    ['WITHDRAW_FUND_SPLIT', 'WITHDRAW_CUSTOMISE', 'SEARCH_FUND', 'WITHDRAW_CUSTOMISE'],
    'WITHDRAW_FUND_SPLIT',
  ],
  [
    'DIY',
    ['SELECT_PLAN', 'WITHDRAW_CUSTOMISE_SWITCH', 'SEARCH_FUND', 'WITHDRAW_CUSTOMISE_SWITCH'],
    'SELECT_PLAN',
  ],
])('%s: back from %j', (flow, steps, shown) => {
  const state = after(
    actions.setWithdrawFlow(flow),
    ...steps.map(step => actions.setStep(step)),
    actions.goBack(),
  );
  // Both are compared because the present step is stored apart from the path and has to stay equal
  // to its last entry.
  expect([state.withdrawStep, state.steps.at(-1)]).toEqual([shown, shown]);
});

/**
 * Each leg belongs to the same scheme, so the folio is all that can tell two of them apart. A
 * `switchAmount` of 0 stands for an amount not yet given.
 */
const held = (folio_number: string, amount = 1000): SwitchOutLeg => ({
  fund_scheme_code: '7',
  fund_scheme_id: 7,
  folio_number,
  name: 'Seven',
  amount,
  withdraw_by: 'ALL',
  switchAmount: 0,
});

test('the cart tells the folios of one scheme apart, and adds amounts that come as texts', () => {
  // The amount is typed as unknown and then cast, so that a text such as '2000.5' can get past the
  // type and reach the sum.
  const put = (folio_number: string, amount: unknown) =>
    actions.updatedCustomisedFundsList({
      newSelectedFund: {folio_number, fund_scheme: {code: '7'}},
      newfundSplit: held(folio_number, amount as number),
    });
  // The second entry for folio A takes the place of the first and stays ahead of B. The total is
  // therefore 500 + 2000.5 = 2500.5: the earlier 1000 no longer counts, and the text is added as a
  // number, not joined on.
  const state = after(put('A', 1000), put('B', '2000.5'), put('A', 500));
  expect(state.customiseWithdrawFundSplit).toMatchObject([held('A', 500), {folio_number: 'B'}]);
  expect(state.totalWithdrawSplitAmount).toBe(2500.5);
});

describe('two pairs from one scheme', () => {
  // The target 8 comes first and opens a pair without a source, which folio A then fills. The
  // third action finds no pair that lacks a source, so B opens a second one, and 9 goes there
  // because the first already has its target. The result is A to 8 and B to 9.
  const pairs = [
    actions.addFundToCartForSwitchOrStp({investment: {fund_scheme_id: 8}}),
    actions.addFundToCartForSwitchOrStp({withdrawal: held('A')}),
    actions.addFundToCartForSwitchOrStp({withdrawal: held('B'), investment: {fund_scheme_id: 9}}),
  ];
  const cartAfter = (...done: Action[]) => after(...pairs, ...done).customiseWithdrawFundSplitForSwitchOrStp;

  test('each goes into the order with its own amount and its own choice of all units', () => {
    expect(isAllSwitchAmountIsSet(cartAfter())).toBe(false);
    // The last action leaves a third pair that has a target but no source. The expectations below
    // show that such a half pair neither holds up the check of the amounts nor gets into the
    // order.
    const cart = cartAfter(
      actions.updateSwitchAmountForWithdrawal({...held('A'), switchAmount: 500, isAllUnits: false}),
      actions.updateSwitchAmountForWithdrawal({...held('B'), switchAmount: 1000, isAllUnits: true}),
      actions.addFundToCartForSwitchOrStp({investment: {fund_scheme_id: 10}}),
    );
    expect(isAllSwitchAmountIsSet(cart)).toBe(true);
    // `isAllUnits` is true for the order as a whole, yet folio A must come out as AMOUNT: the
    // choice stored with each pair decides.
    const order = {
      investorId: 'm',
      leadId: 'l',
      offering: {},
      isAllUnits: true,
      isSwitchInstruction: true,
      otp: 1,
    };
    const body = createPayloadForSwitch(cart, {...order, ...after().switchDetails});
    expect(body).toMatchObject({otp: 1, nominee_compliance_otp: {otp: 1}, instruction: {start_date: null}});
    expect(body.instruction.switch_funds).toEqual([
      {folio_number: 'A', from: 7, to: 8, switch_by: 'AMOUNT', value: 500},
      {folio_number: 'B', from: 7, to: 9, switch_by: 'ALL_UNITS', value: 1000},
    ]);
  });

  // The two places behave differently. Emptying the second pair keeps it as '- -', ready for its
  // next fund, while emptying the first removes it and B moves up. With false just the target
  // goes, and the source stays for another choice.
  test.each([
    ['B', false, ['A 8', 'B -']],
    ['B', true, ['A 8', '- -']],
    ['A', true, ['B 9']],
  ])('clearing that of folio %s (both funds: %s)', (folio, resetWithdrawalAndInvestFunds, left) => {
    const cart = cartAfter(
      actions.resetFundWiseSwitchDetails({...held(folio), resetWithdrawalAndInvestFunds}),
    );
    expect(
      cart?.map(pair => `${pair.withdrawal?.folio_number ?? '-'} ${pair.investment?.fund_scheme_id ?? '-'}`),
    ).toEqual(left);
  });
});

describe('with the service', () => {
  const plan = {investor_id: 'member-rohan', offering: 'ala_carte'};
  const loadForm = (offering: string) =>
    dispatch(callTransactionWithdrawJson({...plan, offering, include: 'switch_fund'}));
  // Reads the store anew at each call. A state kept in a variable would not show what a later
  // action changed.
  const wizard = () => getState().withdrawMf;
  beforeEach(() => service.enter('lead-1'));

  test('holdings, their catalogue records and a recommendation fit together', async () => {
    await loadForm('ala_carte');
    const holdings = wizard().withdrawFundsList ?? [];
    expect(wizard().minWithdrawAmount).toBe(500);
    await dispatch(getAllFundsDetails(holdings.map(({fund_scheme}) => fund_scheme.fund_id ?? '')));
    expect(wizard().fundDetails).toHaveLength(holdings.length);
    // `unwrap` turns a failed request into a thrown error, so the test stops here and not at a
    // missing list. A precision of -1 below accepts a difference of less than 5 from 20,000, which
    // leaves room for rounding to units.
    const {withdraw_splits} = await dispatch(callRecommendedWithdrawJson({...plan, amount: 20_000})).unwrap();
    expect(customiseFundSplit(withdraw_splits, holdings)).toMatchObject([
      {amount: expect.closeTo(20_000, -1), minAmount: '500.0'},
    ]);
  });

  test('an answer that was overtaken, or that outlived its step or its run, is dropped', async () => {
    const path = '/main/oms/v5/transactions/withdraw';
    // Loaded first so that the last expectation can show that these amounts outlive `invalidate`,
    // whereas the holdings do not.
    await dispatch(callTransactionWithdrawConsolidated());
    await service.setAnswer({path, delay: 200});
    // Both requests start before either is answered. The one for 'elss' was asked last, so its
    // holdings must be the ones that stay.
    await Promise.all([loadForm('ala_carte'), loadForm('elss')]);
    const ofElss = {isLoading: false, withdrawFundsList: [{offering: 'elss'}]};
    expect(wizard()).toMatchObject(ofElss);

    dispatch(actions.setStep('SEARCH_FUND'));
    const unwanted = loadForm('ala_carte');
    // Going back while the request is under way must leave the 'elss' holdings as they were and
    // also end the loader, which is why `isLoading` is part of the comparison.
    dispatch(actions.goBack());
    await unwanted;
    expect(wizard()).toMatchObject(ofElss);

    const late = loadForm('ala_carte');
    dispatch(actions.invalidate());
    await late;
    expect(wizard()).toMatchObject({
      isLoading: false,
      withdrawFundsList: null,
      withdrawalAmountConsolidated: {investors: expect.any(Array)},
    });
  });

  test('of two questions about the tax the last one counts, though it is answered first', async () => {
    await loadForm('ala_carte');
    const [holding] = wizard().withdrawFundsList ?? [];
    const ask = (value: number) =>
      dispatch(
        callTaxOnWithdraw({
          ...plan,
          start_date: null,
          duration: 12,
          recurring: '0',
          funds_split_withdraw: [
            {...(holding as WithdrawHolding), fund_scheme_code: '', withdraw_by: 'Amount', value},
          ],
        }),
      );
    const gains = () => wizard().taxOnWithdrawJsonResponse?.tax_on_gains.long_term_gains;
    // An undisturbed run gives the figure against which the overlapping runs are measured.
    await ask(2000);
    const expected = gains();
    await service.setAnswer({path: '/main/oms/v6/transactions/tax-on-withdraw', delay: 300});
    // The question about 50,000 is asked first and answered last. If its answer were stored, the
    // gains would differ from those for 2000.
    await Promise.all([ask(50_000), ask(2000)]);
    expect([gains(), wizard().isLoading]).toEqual([expected, false]);
    // Without this, two missing gains would be equal and the comparison above would pass for
    // nothing.
    expect(expected).toBeGreaterThan(0);
  });

  test('after an empty answer the tax and contacts of an earlier choice are gone', async () => {
    await loadForm('ala_carte');
    const lines = wizard().withdrawFundsList?.map(one => ({
      ...one,
      fund_scheme_code: one.scheme_code,
      withdraw_by: 'ALL' as const,
    }));
    const funds_split_withdraw = createTaxOnWithdrawPayload(lines);
    const ask = () =>
      Promise.all([
        dispatch(
          callTaxOnWithdraw({...plan, start_date: null, duration: 12, recurring: '0', funds_split_withdraw}),
        ),
        dispatch(callCommunicationDetails({...plan, funds_details: []})),
      ]);
    // Fills both parts of the state first; otherwise the nulls expected later could simply be the
    // initial values.
    await ask();
    expect(wizard().taxOnWithdrawJsonResponse?.folio_splits).toHaveLength(wizard().numberOfFunds);
    expect(wizard().otpDetails?.phone_number).toBe('9000000001');

    // The status is 200, so it is the content of the body, not a failed call, that must keep these
    // answers out of the state.
    for (const path of ['v6/transactions/tax-on-withdraw', 'v5/instructions/communication-details'])
      await service.setAnswer({path: `/main/oms/${path}`, status: 200, body: {}});
    await ask();
    expect(wizard()).toMatchObject({
      isLoading: false,
      taxOnWithdrawJsonResponse: null,
      communicationDetailsResponse: null,
      otpDetails: null,
    });

    // Without a password to type, the service may leave that out. The contacts show that it is an answer.
    const body = {kovantra_phone_number: '9000000001'};
    await service.setAnswer({path: '/main/oms/v5/instructions/communication-details', status: 200, body});
    await ask();
    expect(wizard().communicationDetailsResponse).toEqual(body);
  });
});
