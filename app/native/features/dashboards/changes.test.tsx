import {act, fireEvent, screen} from '@testing-library/react';
import {Text} from 'react-native';
import {getExitRecommendations} from '#/features/audit/api';
import {useWealthStatus} from '#/features/portfolio/hooks';
import {getFeatureKeys} from '#/features/portfolio/user/userActions';
import {callInvestmentSummary} from '#/features/portfolio/wealth/udsSlice';
import {remoteValues} from '#/platform/vendors/remoteValues';
import {fetchFirebaseRemoteConfig, useRemoteValue} from '#/services/remoteConfig';
import {navigationRef} from '#/state/navigationRef';
import type {ScreenProps} from '#/state/routes';
import {dispatch, useAppSelector} from '#/state/store';
import {renderScreen} from '#/testing/renderScreen';
import {AuditWealthEntryCard} from './components/AuditWealthEntryCard';
import {SIPCalculator} from './components/SIPCalculator';
import {useRouteToast} from './hooks/useRouteToast';

jest.mock('#/features/audit/api', () => ({
  getExitRecommendations: jest.fn(async () => ({data: {exits: []}})),
}));
const mockShow = jest.fn();
jest.mock('#/components/primary/vantile/sheets/useSuccessToast', () => ({useSuccessToast: () => mockShow}));

const changeWealth = (version: number) =>
  act(async () => {
    const request = {query: '', queryType: 'VERSION'} as const;
    const response = {data: {user: {version, lead_id: 'lead'}}};
    dispatch(callInvestmentSummary.fulfilled({response, queryType: request.queryType}, '', request));
  });

test('the audit’s report is loaded again only after the wealth has changed', async () => {
  await renderScreen('home_tab', () => <AuditWealthEntryCard />, {state: {uds: {version: 1}}});
  await changeWealth(1);
  expect(getExitRecommendations).toHaveBeenCalledTimes(1);
  await changeWealth(2);
  expect(getExitRecommendations).toHaveBeenCalledTimes(2);
});

test.each([
  ['2550.50', '2550.50'],
  ['-5', '5'],
  ['250000', '100000'],
])('the calculator, with %s typed key by key, shows %s', async (keys, shown) => {
  await renderScreen('home_tab', SIPCalculator);
  const field = screen.getByRole<HTMLInputElement>('textbox', {name: 'Monthly SIP'});
  fireEvent.change(field, {target: {value: ''}});
  for (const key of keys) fireEvent.change(field, {target: {value: field.value + key}});
  expect(field.value).toBe(shown);
});

test('a toast is shown once for each message, however often the dashboard is drawn', async () => {
  function Dashboard() {
    useRouteToast();
    return null;
  }
  const Tab = (_: ScreenProps<'home_tab'>) => <Dashboard key={useAppSelector(({uds}) => uds.version)} />;
  const params = {toastMessage: 'Successfully updated'};
  await renderScreen('home_tab', Tab, {params});
  await changeWealth(2);
  expect(mockShow).toHaveBeenCalledTimes(1);
  act(() => navigationRef.navigate('home_tab', {...params}));
  expect(mockShow).toHaveBeenCalledTimes(2);
});

test('an open screen follows feature flags and remote values that arrive late', async () => {
  function Status() {
    const [, hasPlans] = useWealthStatus();
    return <Text>{`${hasPlans} ${useRemoteValue('hero_r2i', 'string') || 'none'}`}</Text>;
  }
  const meJsonResponse = {user_offerings: [{code: 'car', template_code: 'car', title: 'Car'}]};
  await renderScreen('home_tab', Status, {state: {user: {meJsonResponse}, nocoDb: {records: {}}}});
  expect(screen.getByText('true none')).toBeTruthy();
  act(
    () =>
      void dispatch(
        getFeatureKeys.fulfilled({data: {attributes: {flags: [{key: 'project_genesis', value: true}]}}}, ''),
      ),
  );
  expect(screen.getByText('false none')).toBeTruthy();
  jest.spyOn(remoteValues, 'fetchAndActivate').mockResolvedValue(undefined as never);
  jest.spyOn(remoteValues, 'text').mockReturnValue('Hello');
  await act(fetchFirebaseRemoteConfig);
  expect(screen.getByText('false Hello')).toBeTruthy();
});
