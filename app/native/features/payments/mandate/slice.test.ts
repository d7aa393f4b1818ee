/*
 * Runs mandate details through getAvailableMandateDetails and the mandate reducer, then checks the
 * chosen type, the intent and the loaders. Each row gives the details, the road passed as the
 * filter's second argument, and the expected type and intent.
 */
import type {MandateDetails} from '#/features/portfolio/paymentRecords';
import {getAvailableMandateDetails} from './evaluation';
import {mandateActions, mandateReducer} from './slice';

const options = (...types: string[]) => types.map(type => ({type}));
const none = (...types: string[]) => ({mandate_max_amount: null, registrable_mandates: options(...types)});
/**
 * A limit above 0 makes the reducer read the upgradable options instead of the registrable ones.
 */
const active = (...types: string[]) => ({mandate_max_amount: 50_000, upgradable_mandates: options(...types)});

test.each<[string, MandateDetails, string, string | null, string]>([
  ['the bank’s road leaves Autopay out', none('upi', 'e_mandate'), '', 'e_mandate', 'set_mandate'],
  ['Autopay’s leaves the bank’s out', none('e_mandate', 'upi'), 'upi', 'upi', 'set_mandate'],
  ['paper stays on both', none('e_mandate', 'paper_mandate'), 'upi', 'paper_mandate', 'set_mandate'],
  [
    'a limit of nothing is no mandate',
    {...none('e_mandate'), mandate_max_amount: 0},
    '',
    'e_mandate',
    'set_mandate',
  ],
  ['nothing is offered', none('upi'), '', null, 'set_mandate'],
  ['a mandate is raised', active('e_mandate'), '', 'e_mandate', 'upgrade_mandate'],
  ['but never by Autopay', active('upi'), 'upi', null, 'set_mandate'],
])('%s', (_, details, road, mandateType, intent) => {
  // An undefined state makes the reducer start from its initial one, where isLoading is true, so
  // the false expected below must come from this action.
  const chosen = mandateReducer(
    undefined,
    mandateActions.setMandateDetails(getAvailableMandateDetails(details, road)),
  );
  expect(chosen).toMatchObject({mandateType, intent, isLoading: false, isWaiting: mandateType === 'upi'});
});
