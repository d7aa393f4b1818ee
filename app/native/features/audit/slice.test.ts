/*
 * Sends hand-built thunk results and slice actions through a fresh store, then checks the outcome
 * through the selectors, the raw state or the plain helpers. The same family report is loaded
 * before each test, with asha's internal record in progress, so that `keep` and `active` have a
 * record to work on. An answer to a report, split or exit load request has to carry the id of a
 * pending action sent before it, otherwise it is ignored. The totals in the expectations can be
 * traced back to the rows of `report`.
 */
import type {FundRecord} from '#/features/funds/records';
import type {TransactionRecord, UserOrder} from '#/features/portfolio/transactionRecords';
import {cancelOrSkipTransaction} from '#/features/transactions/transactionsSlice';
import type {TaxOnWithdrawResult} from '#/features/withdraw/records';
import {dispatch, getState} from '#/state/store';
import {freshStore} from '#/testing/freshStore';
import {getAllAuditEventData} from './eventData';
import {exitLoadOf, getNormalizedPercentage} from './figures';
import {getTransactionSummary} from './rebalanceInfo';
import type {AdvisedPlan, AuditRecommendations, ExitRow, PlanSplit} from './records';
import * as read from './selectors';
import * as actions from './slice';
import {
  fetchExternalExitLoad,
  fetchInternalExitLoad,
  fetchLiquidFunds,
  fetchReinvestmentFunds,
  fetchReport,
} from './thunks';

/**
 * The fund code doubles as id and name, so the expectations can name a fund by one letter. A row
 * has a low score unless other reasons are given.
 */
const row = (fund_code: string, folio_number: string, exit_amount: number, exit_reasons = ['low_score']) =>
  ({
    fund_code,
    fund_uuid: fund_code,
    fund_name: fund_code,
    folio_number,
    // The service sends amounts as numbers or as texts.
    exit_amount: String(exit_amount),
    exit_reasons,
    health_dimensions: ['Fund Size'],
  }) as ExitRow;

/**
 * The amount only has to be above zero for the plan to count. The totals come from the rows, not
 * from this 1.
 */
const plan = (offering: string, ...rows: ExitRow[]): AdvisedPlan => ({
  offering,
  rebalanceable_amount: 1,
  rebalanceable_investments: rows,
});

/**
 * Asha's internal exits come to 20,000: 10,000 + 5000 + 3000 from ala_carte and 2000 from debt. C
 * is worth 0 and drops out, and the 9000 of elss don't count because that plan has nothing to
 * rebalance. Her external 7000 are kept apart. The investor called stranger is not among the
 * members set up in `beforeEach`, so the summary leaves that record out.
 */
const report: AuditRecommendations = {
  exits: [
    {
      investor_id: 'asha',
      offerings: [
        plan(
          'ala_carte',
          row('B', '1', 10_000),
          row('A', '1', 5000, ['low_concentration']),
          row('B', '2', 3000),
          row('C', '3', 0),
        ),
        plan('debt', row('D', '4', 2000, ['low_concentration', 'low_score'])),
        {...plan('elss', row('E', '5', 9000)), rebalanceable_amount: 0},
        plan('external', row('X', '6', 7000)),
      ],
    },
    {investor_id: 'ravi', offerings: [plan('external', row('Y', '7', 1000))]},
    {investor_id: 'stranger', offerings: [plan('debt', row('Z', '8', 500))]},
  ],
};

/**
 * The id must be that of the latest pending report request. The default belongs to the one sent in
 * `beforeEach`; a test that loads another report has to send its own pending action first.
 */
const answer = (recommendations: AuditRecommendations, id = 'report') =>
  dispatch(fetchReport.fulfilled({recommendations, switches: [], userData: null}, id, {}));
const audit = () => getState().portfolioAudit;
const active = () => read.getActiveAuditAccount(getState());
/**
 * The reducer passes over records that are not in progress, so this has an effect only because
 * `beforeEach` opens asha's record.
 */
const keep = (fundCode: string, folioNumber: string) =>
  dispatch(actions.updateRecommendedExit({broker: 'internal', exitFund: {fundCode, folioNumber}}));

beforeEach(() => {
  const members = ['asha', 'ravi'].map(id => ({id, display_name: id}));
  freshStore({user: {userDetailsResponse: {id: 'user', lead_id: 'lead', members}}});
  dispatch(fetchReport.pending('report', {}));
  answer(report);
  dispatch(actions.toggleStatusOfInternalInvestment({selectedInvestorId: 'asha', status: 'in_progress'}));
});

test('the report is stored by investor, for funds held here and elsewhere, with the family’s totals', () => {
  const funds = read.getAllExitFunds(getState());
  // B is held in folios 1 and 2, so both of its rows need the folio number to be told apart. A and
  // D are held once and don't show it.
  expect(funds.map(({fundCode, displayOption}) => [fundCode, displayOption.showFolioNumber])).toEqual([
    ['A', false],
    ['B', true],
    ['B', true],
    ['D', false],
  ]);
  // Each letter stands for one exit. D has both reasons but is listed once, with the low scores,
  // although low_concentration comes first in its row.
  expect(
    Object.values(active()?.reasons ?? {}).map(({exitFunds}) =>
      exitFunds.map(({fundCode}) => fundCode).join(''),
    ),
  ).toEqual(['BBD', 'A']);
  // Asha's 27,000 are the 20,000 of her internal exits plus the 7000 held elsewhere. Ravi has
  // outside funds only.
  expect(read.getPendingActionSummary(getState())).toMatchObject([
    {
      investorName: 'Asha',
      exitAmount: 27_000,
      accounts: [
        {type: 'internal', exitAmount: 20_000},
        {type: 'external', exitAmount: 7000},
      ],
    },
    {investorName: 'Ravi', exitAmount: 1000},
  ]);
  // D is the only exit in debt, so keeping it leaves ala_carte as the only active offering. The
  // health dimension is the same in all rows and must come out once, in lower case.
  keep('D', '4');
  const events = getAllAuditEventData('asha');
  expect(events).toMatchObject({
    exitParameters: ['fund size'],
    unselectedExitFunds: ['D'],
    activeOfferings: ['ala_carte'],
  });
  expect(events.goodParameters).toHaveLength(8);
});

test('keeping a fund takes it off the total only once, and a reset restores it', () => {
  // The second call finds the fund already unselected. The total goes from 20,000 to 10,000 and
  // stays there, and B in folio 2 remains selected with its 3000.
  keep('B', '1');
  keep('B', '1');
  expect(active()?.totalAmountForReview).toBe(10_000);
  expect(read.checkIfExitRecomendationModified(getState())).toBe(true);
  dispatch(actions.resetSelectedRecommendedExits({broker: 'internal', investorId: 'asha'}));
  expect(active()?.totalAmountForReview).toBe(20_000);
  expect(read.checkIfExitRecomendationModified(getState())).toBe(false);
});

test('a late answer with an older report doesn’t undo choices', () => {
  keep('B', '1');
  // No pending action was sent with this id, so the report is dropped. Storing it would build new
  // records with all funds selected and bring the total back to 20,000.
  answer(report, 'older');
  expect(active()?.totalAmountForReview).toBe(10_000);
});

describe('the split and the tax', () => {
  // The reducers read only the investor and the broker from these arguments, to find the record
  // that an answer belongs to.
  const splitAsked = {
    offeringsData: [],
    investorId: 'asha',
    productAccountId: '',
    broker: 'internal' as const,
  };
  const taxAsked = {investorId: 'asha', funds: []};
  const split = (offering: string, ...amounts: (number | string)[]): PlanSplit => ({
    offering,
    funds_splits: [
      {
        funds_split: amounts.map((onetime, id) => ({
          fund_scheme: {id, code: '', name: '', logo_url: ''},
          fund_split: {onetime},
        })),
      },
    ],
  });
  // Folio 4 is the one that holds D, but its load is for another fund, so D must not get it. The
  // amounts given as texts check that they are stored as numbers.
  const tax = {
    folio_splits: [
      {folio_number: '1', fund_scheme_code: 'A', exit_load_amount: 50},
      {folio_number: '1', fund_scheme_code: 'B', exit_load_amount: '120.00'},
      {folio_number: '4', fund_scheme_code: 'another', exit_load_amount: 70},
    ],
    tax_on_gains: {long_term_gains_tax: '300.0'},
  } as unknown as TaxOnWithdrawResult;
  // Both requests must be pending first: the record remembers their ids, and `arrive` answers with
  // the same ones.
  const ask = () => {
    dispatch(fetchReinvestmentFunds.pending('split', splitAsked));
    dispatch(fetchInternalExitLoad.pending('tax', taxAsked));
  };
  // Decimals are cut off, so 17,000 + 0 + 1000 from ala_carte and 2000 from debt make exactly
  // 20,000.
  const arrive = (data = [split('ala_carte', '17000.9', '0', 1000), split('debt', 2000)]) => {
    dispatch(fetchReinvestmentFunds.fulfilled({data}, 'split', splitAsked));
    dispatch(fetchInternalExitLoad.fulfilled(tax, 'tax', taxAsked));
  };

  test('are stored by plan, and exit loads by fund within a folio', () => {
    ask();
    arrive();
    expect(active()).toMatchObject({totalAmountForReinvest: 20_000, taxOnWithdraw: {longTermGainsTax: 300}});
    const exitLoad = active()?.exitLoad ?? {};
    // The funds come in the order A, B in folio 1, B in folio 2, D. A load is looked up by folio
    // and fund together, so B in folio 2 gets nothing from the 120 charged in folio 1.
    expect(
      read.getAllExitFunds(getState()).map(fund => exitLoadOf({exitLoad}, fund)?.exitLoadAmount),
    ).toEqual([50, 120, undefined, undefined]);
  });

  // Either way the figures were computed for exits that still included B. A choice made before the
  // answers clears the awaited ids, so both answers are ignored. A choice made after them marks
  // the stored figures as not fetched.
  test.each(['before', 'after'])('must be loaded again if a fund is kept %s they arrive', when => {
    ask();
    if (when === 'after') arrive();
    keep('B', '1');
    if (when === 'before') arrive();
    expect(active()).toMatchObject({isReinvestFundsFetched: 'NOT_FETCHED', isExitLoadFetched: 'NOT_FETCHED'});
  });

  test('an empty split counts as a failure, and removes the earlier one', () => {
    ask();
    arrive();
    ask();
    // With no plan in the answer, the purchases of each plan are cleared, and the total falls from
    // 20,000 to 0 instead of showing the earlier split beside an error.
    arrive([]);
    expect(active()).toMatchObject({isReinvestFundsFetched: 'ERROR', totalAmountForReinvest: 0});
  });
});

test('outside funds: an empty list of loads counts for its investor only, and each house gets its first open liquid fund', () => {
  const asked = {leadId: 'lead', investorId: 'asha', amcCodes: ['H', 'K']};
  dispatch(fetchExternalExitLoad.pending('loads', asked));
  dispatch(fetchExternalExitLoad.fulfilled([], 'loads', asked));
  // The position becomes the fund's id. Fund 0 is not open for investment, and 1 comes before 2,
  // so 1 is chosen. House K has no fund here and must be missing from the result.
  const items: FundRecord[] = [false, true, true].map((is_investable, ostra_fund_scheme_id) => ({
    amc_code: 'H',
    is_investable,
    ostra_fund_scheme_id,
  }));
  dispatch(fetchLiquidFunds.fulfilled({response: {data: {items}}, amcCodes: asked.amcCodes}, '', asked));
  const {asha, ravi} = audit().externalRebalanceInfo;
  // An empty list is an answer too: there are no loads to charge, which differs from a failed
  // request.
  expect([asha?.isExitLoadFetched, ravi?.isExitLoadFetched]).toEqual(['FETCHED', 'NOT_FETCHED']);
  expect(asha?.external?.switchInFunds).toEqual({H: expect.objectContaining({fundId: 1})});
});

test('only a placed order makes the report outdated, and a failed one is recommended just once more', () => {
  // Without a successful offering nothing was placed, so the record stays in progress and can be
  // tried again.
  const result = {
    memberId: 'asha',
    withdrawalDate: '',
    reinvestmentDate: '',
    failedOfferings: ['ala_carte'],
    successOfferings: [],
  };
  const advised = () => read.getPendingActionSummary(getState()).map(({exitAmount}) => exitAmount);
  dispatch(actions.setRIAExternalAuditOrderStatus(result));
  dispatch(actions.setRIAExternalAuditOrderStatus(result));
  // Each result raises the retry count. The failures leave the report valid, so asha's outside
  // 7000 are still part of her 27,000.
  expect(audit().lastOrder).toMatchObject({retryCount: 2, status: 'in_progress', totalAmountForReview: 7000});
  expect([advised(), audit().isExitRecommendationsFetched]).toEqual([[27_000, 1000], 'FETCHED']);
  // One offering that went through is enough for the order to count as placed, even though
  // `failedOfferings` isn't empty.
  const successOfferings = [{offeringCode: 'ala_carte', hasStaggeredInstruction: false}];
  dispatch(actions.setRIAExternalAuditOrderStatus({...result, successOfferings}));
  expect(audit().externalRebalanceInfo.asha?.status).toBe('complete');
  expect(audit().isExitRecommendationsFetched).toBe('NOT_FETCHED');
});

// In the first case the later of the two days wins and the null is skipped. Sides without a day
// give null. Only if no sides are sent at all does the day of the last notification stand in.
test.each([
  [{internal: {asha: '2023-01-01'}, external: {ravi: '2023-03-01', asha: null}}, '2023-03-01'],
  [{internal: {}, external: {}}, null],
  [{}, '2022-12-20'],
])('actions %j count from %s', (investors_action, day) => {
  dispatch(fetchReport.pending('next', {}));
  answer({exits: [], portfolio_audit: {investors_action, last_notification_on: '2022-12-20'}}, 'next');
  // The answer says nothing about regenerating or about all actions being taken: the first then
  // counts as allowed, the second as not done.
  expect(audit().auditLock).toEqual({allActionsTaken: false, lastActionOn: day, can_regenerate: true});
});

test('only the audit’s sales and switches since the last action are added up', () => {
  const order = (
    intent: string,
    transaction_type: string,
    day: number,
    display_status: string,
    total_amount: number | string,
    user_orders: UserOrder[] = [],
  ) =>
    ({
      id: '',
      investor_id: 'asha',
      on: new Date(2023, 0, day, 9).toISOString(),
      instruction: {intent, user_orders},
      transaction_type,
      display_status,
      total_amount,
    }) as TransactionRecord;
  const orders = [
    order('PORTFOLIO_SCAN', 'Withdrawal', 10, 'Successful', 1000),
    order('PORTFOLIO_SCAN', 'Withdrawal', 12, 'Scheduled', '2500.0'),
    order('external fund', 'Switch', 11, 'Cancelled', 700),
    order('PORTFOLIO_SCAN', 'Withdrawal', 9, 'Successful', 1),
    order('PORTFOLIO_SCAN', 'Switch', 11, 'Successful', 1),
    order('PORTFOLIO_SCAN', 'Investment', 20, 'Scheduled', 1),
    order('portfolio_scan', 'Withdrawal', 13, 'Pending', 40_000),
    order('nse_audit', 'Withdrawal', 13, 'Expired', 500_000),
    // Sold once the switch has left its money in the liquid fund
    order('external fund', 'Switch', 11, 'Expired', 8000, [
      {folio_number: '7', switch_in: {fund_scheme_id: 42}},
    ]),
    order('portfolio_scan', 'Withdrawal', 28, 'Scheduled', 8001, [{folio_number: '7', fund_scheme_id: 42}]),
  ];
  // Internal exits are 1000 + 2500 + 40,000 + 500,000, external ones 700 + 8000. The 10th itself
  // counts, the 9th is too early. A scan's switch and investment are left out. The sale of 8001 is
  // from the folio and fund that the 8000 were switched into, so it is neither added again nor
  // counted as in progress. Cancelled and expired orders add to the amounts but to neither count.
  expect(getTransactionSummary(orders, '2023-01-10')).toEqual({
    asha: {internalExitAmount: 543_500, externalExitAmount: 8700, completed: 1, inProgress: 2},
  });
});

// Shares of up to one percent keep two decimals, so that 0.5 doesn't become 1 or 0. Larger ones
// are rounded to whole numbers: 1.5 gives 2 and 12.5 gives 13. A whole of 0 gives 0 instead of a
// division by zero.
test.each([
  [5, 0, '0'],
  [1, 200, '0.50'],
  [3, 200, '2'],
  [1, 100, '1.00'],
  [1, 8, '13'],
])('%d of %d is %s percent', (part, whole, share) => {
  expect(getNormalizedPercentage(part, whole)).toBe(share);
});

describe('after an order', () => {
  const result = {
    memberId: 'asha',
    withdrawalDate: '',
    reinvestmentDate: '',
    failedOfferings: [],
    successOfferings: [{offeringCode: 'debt', hasStaggeredInstruction: false}],
  };

  test('what was sold can’t be opened again', () => {
    dispatch(actions.setInternalAuditOrderStatus(result));
    // The reset and the toggle both pass over this record because it has a successful offering. It
    // stays complete, and no account is active.
    dispatch(actions.resetStatusForInvestment());
    dispatch(actions.toggleStatusOfInternalInvestment({selectedInvestorId: 'asha', status: 'in_progress'}));
    expect(active()).toBeUndefined();
  });

  const cancellation = {
    instructionId: '',
    investorId: 'asha',
    offering: '',
    transactionId: '',
    cancelAll: true,
    cancelReason: null,
    isOfAudit: true,
  };

  // The order that was placed leaves the records in place but has raised the retry count, which
  // makes the failed report remove them. The other two outcomes remove them at once.
  test.each([
    ['that was placed', actions.setInternalAuditOrderStatus(result)],
    ['without an answer', actions.doubtRecommendations()],
    ['that was cancelled', cancelOrSkipTransaction.fulfilled({isCancelAll: true}, '', cancellation)],
  ])(
    '%s, a failed report removes the old recommendations, and doesn’t look like a healthy portfolio',
    (_, outcome) => {
      dispatch(outcome);
      dispatch(fetchReport.pending('next', {}));
      dispatch(fetchReport.rejected(null, 'next', {}));
      // Having no pending actions could also mean that all is well. The undefined `canRegenerate`
      // tells the two apart, since a loaded report always sets it.
      expect(read.getAuditActionsSummary(getState())).toMatchObject({
        noOfPendingActions: 0,
        canRegenerate: undefined,
      });
    },
  );
});
