import {act, fireEvent, screen, waitFor} from '@testing-library/react';
import {updateUserProperties} from '#/features/portfolio/user/userActions';
import type {WealthData} from '#/features/portfolio/wealth/wealthData';
import {handleError} from '#/services/errorReporting';
import {createFreshdeskTicket} from '#/services/helpDesk';
import {isImpersonated} from '#/services/impersonation';
import {loadingActions} from '#/state/loaderSlice';
import type {StateChanges} from '#/testing/freshStore';
import {renderScreen} from '#/testing/renderScreen';
import type {SipAdvisoryDetails} from '../records';
import {DynamicWidgetRenderer} from './DynamicWidgetRenderer';

let mockWealth: WealthData | null;
jest.mock('#/features/portfolio/wealth/wealthData', () => ({computeWealthData: () => mockWealth}));
jest.mock('#/features/portfolio/user/userActions', () => {
  const actual = jest.requireActual('#/features/portfolio/user/userActions');
  const write = jest.fn(() => ({type: 'written'}));
  return {...actual, updateUserProperties: Object.assign(write, actual.updateUserProperties)};
});
jest.mock('#/services/helpDesk', () => ({
  ...jest.requireActual('#/services/helpDesk'),
  createFreshdeskTicket: jest.fn(),
}));
jest.mock('#/services/impersonation', () => ({
  ...jest.requireActual('#/services/impersonation'),
  isImpersonated: jest.fn(),
}));
jest.mock('#/services/errorReporting', () => ({
  ...jest.requireActual('#/services/errorReporting'),
  handleError: jest.fn(),
}));
jest.mock('./widgets/TrustMarkers', () => ({
  TrustMarkers() {
    throw new Error('broken');
  },
}));

function own(amount: number | null) {
  const figure = {current_value: amount ?? 0};
  mockWealth =
    amount === null
      ? null
      : {
          wealth: figure,
          internalMF: figure,
          allMfWealth: figure,
          allInternalWealth: amount,
          allExternalWealth: 0,
          wealthState: amount ? 'totalWealth' : 'zeroState',
        };
}

type Setting = {wealth?: number | null; persona?: string; sipDetails?: SipAdvisoryDetails; user?: object};

function show(names: string[], {wealth = 0, persona = '', sipDetails = {}, user = {}}: Setting = {}) {
  own(wealth);
  const layout = {user_persona: persona, widgets: names.map(widget => ({widget}))};
  const state: StateChanges = {advisoryTab: {layout, sipDetails}, user};
  return renderScreen('explore', () => <DynamicWidgetRenderer widgetData={layout} />, {state});
}

beforeEach(() => {
  jest.clearAllMocks();
  jest.mocked(isImpersonated).mockReturnValue(false);
});

test('a widget that throws an error is reported, and the others stay', async () => {
  const logged = jest.spyOn(console, 'error').mockImplementation(() => {});
  await show(['TrustMarkers', 'Unknown', 'TaxAdvisory']);
  logged.mockRestore();
  expect(screen.getByText('Tax Advisory')).toBeTruthy();
  expect(handleError).toHaveBeenCalledTimes(1);
});

const sip = (amount?: number) => ({instructionType: 'recurring', ...(amount && {amount})});
const lumpsum = (amount: number) => ({instructionType: 'onetime', amount});

test.each([
  ['MilestoneWidget', 'new_user', 3_000_000, '10 years', sip(26_000)],
  ['MilestoneWidget', 'dormant_user', 300_000, 'Resume last SIP', sip(25_000)],
  ['MilestoneWidget', 'dormant_user', 450_000, 'Invest lumpsum', lumpsum(50_000)],
  ['MilestoneWidget', 'engaged_user', 487_654.3, 'Invest lumpsum', lumpsum(12_400)],
  ['MilestoneWidget', 'engaged_user', 449_999, 'Recommended SIP', sip(25_000)],
  ['SipStreak', 'new_user', 0, 'Restart your SIP', sip()],
  [
    'WealthCheckList',
    'new_user',
    0,
    'Invest to Save Tax',
    {...sip(), offeringCode: 'elss', offeringTemplate: 'elss'},
  ],
])('%s of a %s with %d: "%s" starts the right investment', async (widget, persona, wealth, label, params) => {
  const {opened} = await show([widget], {persona, wealth});
  fireEvent.click(screen.getByText(label));
  expect(opened).toMatchObject([
    {name: 'select_product_account', params: {offeringCode: 'ala_carte', from: 'advisory_invest', ...params}},
  ]);
});

const keeping = (next_milestone?: number) => ({
  meJsonResponse: {user_data: {data: [{type: 'user_properties', data: {milestone: {next_milestone}}}]}},
});
const written = () => jest.mocked(updateUserProperties).mock.calls.map(([{value}]) => value);

test.each([
  [undefined, 150_000, [{next_milestone: 200_000}]],
  [200_000, 150_000, []],
  [200_000, 200_000, [{next_milestone: 500_000}]],
])('with %p saved and a wealth of %d, %j is saved', async (kept, wealth, writes) => {
  await show(['MilestoneWidget'], {wealth, user: keeping(kept)});
  expect(written()).toEqual(writes);
});

test('the widgets follow the portfolio, and save no milestone before it has loaded', async () => {
  const {store} = await show(['MilestoneWidget', 'TaxAdvisory'], {
    wealth: null,
    persona: 'engaged_user',
    user: keeping(),
  });
  expect(written()).toEqual([]);
  expect(screen.queryByText('Generate')).toBeNull();

  own(750_000);
  // Any change in the store makes the component read the figures again.
  act(() => void store.dispatch(loadingActions.showLoader('')));
  expect(screen.getByText(/7\.50/)).toBeTruthy();
  expect(screen.getByText('Generate')).toBeTruthy();
  expect(written()).toEqual([{next_milestone: 1_000_000}]);
});

test('SIPs that could not be loaded are not shown as none', async () => {
  await show(['SipStreak', 'InsightsTagGroup'], {wealth: 100_000, sipDetails: {isInitial: true}});
  expect(screen.queryByText(/No active/)).toBeNull();
  expect(screen.getByText('See all')).toBeTruthy();
});

test.each([
  ['dormant_user', /Resume last SIP/],
  ['', /₹ 0\.00|first Crore/],
])(
  'if the SIPs can’t be loaded, an investor whom the service calls "%s" doesn’t see %s',
  async (persona, guess) => {
    await show(['MilestoneWidget'], {wealth: 300_000, persona, sipDetails: {isInitial: true}});
    expect(screen.getByText(/3\.00/)).toBeTruthy();
    expect(screen.queryByText(guess)).toBeNull();
  },
);

test('a subscriber sees no plans, and somebody without an e-mail address can’t ask a question', async () => {
  await show(['ChooseYourPlan', 'AskMeAnything'], {
    persona: 'dormant_user',
    user: {userDetailsResponse: {subscription: {fee_mode: 'advisory'}}},
  });
  expect(screen.queryByText(/Direct|Finance questions/)).toBeNull();
});

const user = {emailContact: {communication_id: 'a@example.com'}};

test('a question that couldn’t be sent can be sent again', async () => {
  const send = jest.mocked(createFreshdeskTicket);
  send
    .mockResolvedValueOnce({status: 201, data: {}} as never)
    .mockResolvedValueOnce({status: 200, data: {}} as never);
  await show(['AskMeAnything'], {user});
  fireEvent.change(screen.getByLabelText('Your question'), {target: {value: 'Gold, now?'}});
  fireEvent.click(screen.getByTestId('ama-icon-button'));
  await screen.findByText('Request failed, please try again');
  await waitFor(() =>
    expect(screen.getByTestId('ama-icon-button').getAttribute('aria-disabled')).not.toBe('true'),
  );
  fireEvent.click(screen.getByTestId('ama-icon-button'));
  await screen.findByText('We have noted your question');
  expect(send.mock.calls.map(([body]) => body.data.attributes.description)).toEqual([
    'Gold, now?',
    'Gold, now?',
  ]);
});

test('a relationship manager is led to the assistant instead', async () => {
  jest.mocked(isImpersonated).mockReturnValue(true);
  const {opened} = await show(['AskMeAnything'], {user});
  fireEvent.focus(screen.getByLabelText('Your question'));
  expect(opened).toMatchObject([
    {name: 'chat_screen', params: {assistance: expect.stringContaining('Master Assistant')}},
  ]);
});
