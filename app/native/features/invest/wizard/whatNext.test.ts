import {formWith, fund} from '../fixtures';
import {type InvestMfState, investMfReducer} from '../investMfSlice';
import {type Investor, type Move, shouldOfferStrategy, wayBack, whatNext} from './whatNext';

const AMOUNT = 'INVESTMENT_DETAILS';
const SPLIT = 'PRODUCT_FUND_SPLIT';
const DETAILS = 'COMPLETE_INVESTMENT_DETAILS';

type State = Partial<InvestMfState>;

const at = (investStep: string, {wizard, ...changes}: State = {}): InvestMfState => ({
  ...investMfReducer(undefined, {type: ''}),
  investStep,
  newInvestmentInstructionForm: formWith(),
  wizard: {isStrategyKnown: true, ...wizard},
  ...changes,
});
const of = (amount: number) => ({newInvestmentInstructionForm: formWith({amount})});
const split = (routeParams = {}, wizard = {}): State => ({
  routeParams,
  wizard,
  shouldRefreshFundSplit: false,
  newInvestmentInstructionForm: formWith({recommendedFundSplit: [fund(1, 10_000)], funds: [fund(1, 10_000)]}),
});

const newcomer: Investor = {isAdvisory: false, holdsFunds: false, hasStrategy: false};
const holder = {holdsFunds: true, hasStrategy: true};
const short = {skipAmountScreen: true};
const known = {routeParams: {investSkipAmountScreen: true}};
const spared = {investSkipRecommendationScreen: true};
const protection = {newInvestmentInstructionForm: formWith({amount: 0, fundType: 'principal_protection'})};
const modify = {flow: 'MODIFY_INVESTMENT'};

test.each<[string, InvestMfState, Move | null, Partial<Investor>?]>([
  ['the amount is the investor’s to confirm', at(AMOUNT), null],
  ['the short way confirms it', at(AMOUNT, short), 'confirmAmount'],
  ['not before the form', at(AMOUNT, {...short, newInvestmentInstructionForm: null}), null],
  ['not before the strategy', at(AMOUNT, {...short, wizard: {isStrategyKnown: false}}), null],
  ['not again after going back', at(AMOUNT, {...known, wizard: {hasPassedAmount: true}}), null],
  ['not without an amount', at(AMOUNT, {...short, ...of(0)}), null],
  ['not above the largest', at(AMOUNT, {...short, ...of(1e15)}), null],
  ['a known amount is passed', at(AMOUNT, known), 'confirmAmount'],
  ['an unknown one becomes the usual SIP', at(AMOUNT, {...known, ...of(0)}), 'confirmUsualSip'],
  ['not where SIPs aren’t taken', at(AMOUNT, {...known, ...protection}), null],
  ['a stale split is asked for', at(SPLIT), 'askForSplit'],
  ['once', at(SPLIT, {isLoading: true}), null],
  ['not again after a failure', at(SPLIT, {hasFailed: true}), null],
  ['not before its strategy', at(SPLIT, {wizard: {isStrategyKnown: false}}), null],
  ['a link to the split without an amount', at(SPLIT, of(0)), 'showAmount'],
  ['or with one above the largest', at(SPLIT, of(1e11)), 'showAmount'],
  ['a running SIP is split whatever its amount', at(SPLIT, {...of(500), routeParams: modify}), 'askForSplit'],
  ['a link to the last step without funds', at(DETAILS), 'showSplit'],
  ['a newcomer sees the split', at(SPLIT, split(spared)), null],
  ['a holder is spared it', at(SPLIT, split(spared)), 'passSplit', holder],
  ['as a variant', at(SPLIT, split({...spared, skipRiskStrategyModal: true})), 'passSplitAsVariant', holder],
  ['not an empty one', at(SPLIT, {...split(spared), ...of(100)}), null, holder],
  ['not a stale one', at(SPLIT, {...split(spared), shouldRefreshFundSplit: true}), 'askForSplit', holder],
  ['not with advice', at(SPLIT, split(spared)), null, {...holder, isAdvisory: true}],
  ['not in a modification', at(SPLIT, split({...spared, ...modify})), null, holder],
  ['the control group is reported', at(SPLIT, split()), 'reportControl', {holdsFunds: true}],
  ['once too', at(SPLIT, split({}, {hasReportedControl: true})), null, {holdsFunds: true}],
  ['a modification begins at the end', at('', {routeParams: modify}), 'showDetails'],
  ['an update at the split', at('', {routeParams: {...modify, updateRecommendation: true}}), 'showSplit'],
  ['a modification may go back to the amount', at(AMOUNT, {routeParams: modify}), null],
])('%s', (...[, state, move, investor]) => {
  expect(whatNext(state, {...newcomer, ...investor})).toBe(move);
});

test.each<[State, Partial<Investor>, boolean]>([
  [{}, {}, true],
  [{}, {hasStrategy: true}, false],
  [short, {}, false],
  [known, {isAdvisory: true}, false],
  [{routeParams: {skipRiskStrategyModal: true}}, {}, false],
  [{routeParams: {skipRiskStrategyModal: true}}, {isAdvisory: true}, true],
])('with %j, %j is offered a strategy: %s', (state, investor, isOffered) => {
  expect(shouldOfferStrategy(at(AMOUNT, state), {...newcomer, ...investor})).toBe(isOffered);
});

const update = {routeParams: {...modify, updateRecommendation: true}};

test.each<[string, State, string, boolean?]>([
  [SPLIT, {}, AMOUNT],
  [SPLIT, {routeParams: short}, 'home'],
  [SPLIT, update, 'leave'],
  [DETAILS, {}, SPLIT],
  [DETAILS, {}, 'CUSTOMISE_FUNDS', true],
  [DETAILS, {wizard: {isRecommendationSkipped: true}}, AMOUNT],
  [DETAILS, {routeParams: modify}, 'leave', true],
  [DETAILS, update, SPLIT],
])('back from %s with %j leads to %s', (step, state, target, hasOwnFunds = false) => {
  expect(wayBack(at(step, state), hasOwnFunds)).toBe(target);
});
