import {act, cleanup, render, screen} from '@testing-library/react';
import {PortalProvider} from 'react-native-teleport';
import {Provider} from 'react-redux';
import {investmentSummaryApi} from '#/features/portfolio/api';
import {AGGREGATED} from '#/features/portfolio/wealth/aggregationKeys';
import {callInvestmentSummary, usableDataServiceActions} from '#/features/portfolio/wealth/udsSlice';
import {initialUrl} from '#/platform/links';
import {store} from '#/shell/store';
import {setInitRedirected} from '#/state/appStateSlice';
import {MutualFundsTab} from './MutualFundsTab';

const mockNavigation = {navigate: jest.fn(), dispatch: jest.fn(), isFocused: () => true};
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => mockNavigation,
  useRoute: () => ({}),
  useIsFocused: () => true,
  useFocusEffect: () => {},
  useScrollToTop: () => {},
}));
jest.mock('@react-navigation/elements', () => ({useHeaderHeight: () => 64}));
jest.mock('#/platform/links', () => ({
  ...jest.requireActual('#/platform/links'),
  initialUrl: jest.fn(async () => null),
}));
// Calls that the cards send get no answer.
jest.mock('#/services/http', () => ({
  ...jest.requireActual('#/services/http'),
  Http: class {
    httpGet = () => new Promise(() => {});
    httpPost = () => new Promise(() => {});
  },
}));
jest.mock('#/features/portfolio/api', () => ({
  ...jest.requireActual('#/features/portfolio/api'),
  generalLabelResponseApi: async () => {
    throw new Error('no labels');
  },
  investmentSummaryApi: jest.fn(),
}));

const ask = jest.mocked(investmentSummaryApi);
const worth = (current_value: string) => ({
  version: 1,
  lead_id: 'lead',
  financial: {investments: {product_groups: [{product_group: 'MUTUAL_FUNDS', current_value}]}},
});
const request = {query: '', queryType: AGGREGATED} as const;
const show = () =>
  act(async () => {
    render(
      <Provider store={store}>
        <PortalProvider>
          <MutualFundsTab />
        </PortalProvider>
      </Provider>,
    );
  });
const home = () =>
  ['My Mutual Fund Wealth', 'Welcome to Kovantra'].find(text => screen.queryByText(text)) ??
  (screen.getByTestId('app-loader') && 'loader');

beforeEach(() => {
  ask.mockReset();
  store.dispatch(usableDataServiceActions.setInvestmentSummaryResponse(null as never));
});

test('a missing portfolio is loaded once more, and then decides which dashboard is shown', async () => {
  let answer = (_: object) => {};
  ask.mockReturnValue(new Promise(resolve => (answer = resolve as typeof answer)));
  await show();
  expect(home()).toBe('loader');
  await act(async () => answer({data: {data: {user: worth('0.01')}}, status: 200}));
  expect(home()).toBe('My Mutual Fund Wealth');
  expect(ask).toHaveBeenCalledTimes(1);

  await act(async () => store.dispatch(usableDataServiceActions.setInvestmentSummaryResponse(worth('0'))));
  expect(home()).toBe('Welcome to Kovantra');
  await act(async () =>
    store.dispatch(usableDataServiceActions.setInvestmentSummaryResponse(worth('250000'))),
  );
  expect(home()).toBe('My Mutual Fund Wealth');
  expect(screen.getByText('₹ 2.50 L')).toBeTruthy();
});

test('waits for a portfolio that is already loading', async () => {
  store.dispatch(callInvestmentSummary.pending('', request));
  await show();
  expect(home()).toBe('loader');
  const response = {data: {user: worth('5000')}};
  await act(async () =>
    store.dispatch(callInvestmentSummary.fulfilled({response, queryType: AGGREGATED}, '', request)),
  );
  expect(home()).toBe('My Mutual Fund Wealth');
  expect(ask).not.toHaveBeenCalled();
});

test('if the service fails, nobody is told that they own nothing', async () => {
  ask.mockResolvedValue({data: {errors: [{message: 'down'}]}, status: 200} as never);
  await show();
  expect(home()).toBe('loader');
  expect(ask).toHaveBeenCalledTimes(1);
  expect(mockNavigation.dispatch.mock.lastCall[0].payload.routes).toEqual([{name: 'server_error'}]);
});

test('leaving a dashboard while the launch link opens also hides its loader', async () => {
  store.dispatch(setInitRedirected(false));
  jest.mocked(initialUrl).mockReturnValueOnce(new Promise(() => {}));
  store.dispatch(usableDataServiceActions.setInvestmentSummaryResponse(worth('0')));
  await show();
  expect(store.getState().loader.isLoaderVisible).toBe(true);
  cleanup();
  expect(store.getState().loader.isLoaderVisible).toBe(false);
});
