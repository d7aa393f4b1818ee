import {act, fireEvent, render, screen, waitFor} from '@testing-library/react';
import type {ReactNode} from 'react';
import {PortalProvider} from 'react-native-teleport';
import {Provider} from 'react-redux';
import type {ExitRow} from '#/features/audit/records';
import {fetchReport} from '#/features/audit/thunks';
import {callUserDetails} from '#/features/portfolio/user/userActions';
import {usableDataServiceActions} from '#/features/portfolio/wealth/udsSlice';
import type {PendingTransactions} from '#/features/transactions/api';
import {getTransactions, transactionActions} from '#/features/transactions/transactionsSlice';
import {openUrl} from '#/platform/links';
import {store} from '#/shell/store';
import {AuditWealthEntryCard} from './AuditWealthEntryCard';
import {CurrentValueHeroCard} from './CurrentValueHeroCard';
import {SIPCalculator} from './SIPCalculator';
import {TransactionSection} from './TransactionSection';
import {UserActionItemsSection} from './UserActionItemsSection';

const mockPut = jest.fn();
const mockNavigation = {navigate: jest.fn(), dispatch: jest.fn()};
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => mockNavigation,
  useIsFocused: () => true,
}));
jest.mock('#/platform/links', () => ({openUrl: jest.fn(async () => {})}));
// No call gets an answer: the tests put what they need into the store.
jest.mock('#/services/http', () => ({
  ...jest.requireActual('#/services/http'),
  Http: class {
    httpGet = () => new Promise(() => {});
    httpPut = mockPut;
  },
}));

const show = (card: ReactNode) =>
  render(
    <Provider store={store}>
      <PortalProvider>{card}</PortalProvider>
    </Provider>,
  );
const buttons = () => screen.queryAllByRole('button').map(button => button.textContent);

const enter = (registration_status: string) => {
  const product_accounts = [{id: 'account', member_id: 'asha', registration_status}];
  const members = [{id: 'asha', is_primary: true, status: 'active', product_accounts}];
  store.dispatch(callUserDetails.fulfilled({data: {id: 'user', lead_id: 'lead', members}}, ''));
};

beforeEach(() => jest.clearAllMocks());

test.each([
  ['', false, ['Start Investing']],
  ['0', false, ['Start Investing']],
  ['1.5', false, ['Withdraw', 'Invest']],
  [1.5, true, []],
])(
  'with %j held through Kovantra, and buttons hidden %s, the top card offers %j',
  (held, isHidden, offered) => {
    show(
      <CurrentValueHeroCard
        currentValue={99_995}
        allInternalWealth={held}
        allMFWealth={0}
        shouldHideInvestButton={isHidden}
        navigateToInvest={() => {}}
      />,
    );
    expect(screen.getByText('₹ 1.00 L')).toBeTruthy();
    expect(buttons()).toEqual(offered);
  },
);

test('if transactions can’t be loaded their section is hidden, unless earlier ones are known', () => {
  const fail = () => {
    store.dispatch(getTransactions.pending('list', {}));
    store.dispatch(getTransactions.rejected(null, 'list', {}));
  };
  const isShown = () => !!screen.queryByText('SIPs & Transactions');
  show(<TransactionSection />);
  act(fail);
  expect(isShown()).toBe(false);
  // Repeated in the background, it doesn't come and go.
  act(() => void store.dispatch(getTransactions.pending('again', {isInBackground: true})));
  expect(isShown()).toBe(false);
  act(() => {
    store.dispatch(getTransactions.pending('list', {}));
    store.dispatch(getTransactions.fulfilled({data: {transactions: []}}, 'list', {}));
  });
  act(fail);
  expect(isShown()).toBe(true);
});

test('a to-do pays for its transaction, opens its link, or does nothing', async () => {
  const todo = {description: '', deeplink: ''};
  const pending = {transactions: [{id: 't1', investor_id: 'asha'}]} as PendingTransactions;
  store.dispatch(getTransactions.pending('list', {}));
  store.dispatch(getTransactions.fulfilled({data: pending}, 'list', {}));
  show(
    <UserActionItemsSection
      userActionItems={[
        {...todo, title: 'Fix investment', transactionId: 't1'},
        {...todo, title: 'Survey', deeplink: 'kovantra://go/survey', criticality: 'high'},
        {...todo, title: 'Milestone'},
        {...todo, title: 'Later', criticality: 'low'},
      ]}
    />,
  );
  expect(buttons()).toEqual(['Fix investment', 'Survey', 'Milestone']);
  fireEvent.click(screen.getByText('Milestone'));
  expect(store.getState().transactions.payNowSource).toBe('');
  fireEvent.click(screen.getByText('Survey'));
  expect(openUrl).toHaveBeenCalledWith('kovantra://go/survey');

  let refuse = (_: Error) => {};
  mockPut.mockReturnValue(new Promise((_, reject) => (refuse = reject)));
  const pay = () => fireEvent.click(screen.getByText('Fix investment'));
  pay();
  pay();
  expect(store.getState().transactions.payNowSource).toBe('wealth_flow');
  expect(store.getState().loader.isLoaderVisible).toBe(true);
  // The device is read first: an earlier request to a UPI app may be paid.
  await waitFor(() => expect(mockPut).toHaveBeenCalled());
  expect(mockPut).toHaveBeenCalledTimes(1);
  expect(mockPut.mock.calls[0][0]).toContain('/t1/');
  await act(async () => refuse(new Error('down')));
  expect(store.getState().loader.isLoaderVisible).toBe(false);
  pay();
  await waitFor(() => expect(mockPut).toHaveBeenCalledTimes(2));
});

test('a payment that was pressed begins, though a second to-do came before the answer', async () => {
  const todo = {title: 'Fix investment', description: '', deeplink: '', transactionId: 't1'};
  const pending = {transactions: [{id: 't1', investor_id: 'asha'}]} as PendingTransactions;
  store.dispatch(transactionActions.invalidate());
  store.dispatch(getTransactions.pending('list', {}));
  store.dispatch(getTransactions.fulfilled({data: pending}, 'list', {}));
  let accept = (_: object) => {};
  mockPut.mockReturnValue(new Promise(resolve => (accept = resolve)));
  const cards = (...items: (typeof todo)[]) => (
    <Provider store={store}>
      <UserActionItemsSection userActionItems={items} />
    </Provider>
  );
  const {rerender} = render(cards(todo));
  fireEvent.click(screen.getByText('Fix investment'));
  await waitFor(() => expect(mockPut).toHaveBeenCalled());
  rerender(cards(todo, {...todo, transactionId: 't2'}));
  await act(async () => accept({status: 204}));
  await waitFor(() =>
    expect(mockNavigation.navigate.mock.calls).toMatchObject([['payment_wizard', {transactionId: 't1'}]]),
  );
});

test.each([
  [[], '100% is healthy', 'All actions are taken for this quarter.'],
  [[25_000], '25% is unhealthy', 'See 1 recommended action'],
  [[400, 600], '1.00% is unhealthy', 'See 2 recommended actions'],
])('with recommended exits of %j from one lakh, the portfolio shows "%s"', async (exits, health, advice) => {
  enter('activated');
  store.dispatch(
    usableDataServiceActions.setInvestmentSummaryResponse({
      version: 1,
      lead_id: 'lead',
      financial: {investments: {product_groups: [{product_group: 'MUTUAL_FUNDS', current_value: '100000'}]}},
    }),
  );
  // The first exit is held through Kovantra, the second elsewhere.
  const offerings = exits.map((exit_amount, place) => ({
    offering: place ? 'external' : 'ala_carte',
    rebalanceable_amount: exit_amount,
    rebalanceable_investments: [{exit_amount} as ExitRow],
  }));
  const recommendations = {exits: [{investor_id: 'asha', offerings}]};
  store.dispatch(fetchReport.pending('', {}));
  store.dispatch(fetchReport.fulfilled({recommendations, switches: [], userData: null}, '', {}));
  await act(async () => show(<AuditWealthEntryCard />));
  expect(screen.getByText(health)).toBeTruthy();
  expect(screen.getByText(advice)).toBeTruthy();
});

test('the calculator follows what is typed, and passes the amount on rounded up to hundreds', () => {
  enter('in_progress');
  show(<SIPCalculator />);
  const field = screen.getByRole<HTMLInputElement>('textbox');
  const type = (value: string) => fireEvent.change(field, {target: {value}});
  expect(screen.getByText('₹ 20,62,159')).toBeTruthy();
  type('150000');
  expect(field.value).toBe('100000');
  type('');
  expect(screen.getByText('₹ 0')).toBeTruthy();
  fireEvent.click(screen.getByText('Start SIP'));
  expect(mockNavigation.dispatch).not.toHaveBeenCalled();
  type('2550');
  type('25x');
  fireEvent.click(screen.getByText('Start SIP'));
  const {name, params} = mockNavigation.dispatch.mock.lastCall[0].payload;
  expect([name, params.amount, params.offeringCode]).toEqual(['select_product_account', 2600, 'ala_carte']);
});

test('somebody with an unfinished registration has to complete it first', () => {
  enter('discrepant');
  show(<SIPCalculator />);
  fireEvent.click(screen.getByText('Unlock SIP'));
  expect(mockNavigation.navigate).toHaveBeenCalledWith('complete_registration', {
    memberId: 'asha',
    registrationStatus: 'discrepant',
    flow: 'sip_calculator',
  });
});
