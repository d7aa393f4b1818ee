import {NavigationContext} from '@react-navigation/native';
import {act, fireEvent, render, screen} from '@testing-library/react';
import {Provider} from 'react-redux';
import {userActionItemsApi} from '#/features/portfolio/api';
import {callUserActionItems} from '#/features/portfolio/user/userActions';
import type {ActionItem} from '#/features/portfolio/user/userRecords';
import {openUrl} from '#/platform/links';
import {setupStore} from '#/shell/store';
import {bindStore} from '#/state/store';
import {WealthChecklist} from './WealthChecklist';

jest.mock('#/features/portfolio/api', () => ({userActionItemsApi: jest.fn()}));
jest.mock('#/platform/links', () => ({openUrl: jest.fn(async () => {})}));

const item = (title: string, rest: Partial<ActionItem> = {}): ActionItem => ({
  title,
  description: `About ${title}`,
  completed: null,
  weblink: '',
  deeplink: '',
  image_link: '',
  criticality: 'low',
  ...rest,
});

beforeEach(() => jest.mocked(userActionItemsApi).mockRejectedValue({status: 500}));

const navigate = jest.fn();
const navigation = {navigate, isFocused: () => true, setOptions() {}, getState() {}, getParent() {}};

const show = (store: ReturnType<typeof setupStore>) =>
  render(
    <Provider store={store}>
      <NavigationContext value={navigation as never}>
        <WealthChecklist />
      </NavigationContext>
    </Provider>,
  );

const open = (items: ActionItem[]) => {
  const store = setupStore();
  bindStore(store);
  const load = (answer: ActionItem[]) =>
    act(() => store.dispatch(callUserActionItems.fulfilled(answer, '', {data: {}})));
  load(items);
  return {store, load, ...show(store)};
};

test('open items show their title, and completed ones their description', () => {
  const {store} = open([
    item('Done', {completed: true}),
    item('To do', {deeplink: 'kovantra://go/survey?a=b'}),
    item('Also done', {completed: true, deeplink: 'kovantra://go/survey'}),
  ]);
  expect(store.getState().user.userWealthCheckList.map(({title}) => title)).toEqual([
    'To do',
    'Done',
    'Also done',
  ]);
  expect(screen.queryByText('Done')).toBeNull();
  fireEvent.click(screen.getByText('About Done'));
  expect(openUrl).not.toHaveBeenCalled();
  fireEvent.click(screen.getByText('To do'));
  fireEvent.click(screen.getByText('About Also done'));
  expect(jest.mocked(openUrl).mock.calls).toEqual([['kovantra://go/survey?a=b'], ['kovantra://go/survey']]);
});

test('an unfinished registration continues with the member that the link names', () => {
  const deeplink = 'kovantra://go/complete_registration?member_id=m1&action_required=nominee';
  open([item('Finish', {deeplink})]);
  fireEvent.click(screen.getByText('Finish'));
  expect(navigate).toHaveBeenCalledWith('complete_registration', {
    memberId: 'm1',
    actionRequired: 'nominee',
    flow: 'wealth_checklist_data_loader',
  });
});

test('without suggestions the list is empty until some arrive, and a failed call removes none', async () => {
  const {load, store, unmount} = open([]);
  expect(screen.getByText('All actions completed')).toBeTruthy();
  expect(screen.getByText('No completed actions to show')).toBeTruthy();
  load([item('Late')]);
  expect(screen.getByText('Late')).toBeTruthy();
  unmount();
  await store.dispatch(callUserActionItems({data: {}}));
  await act(async () => show(store));
  expect(screen.getByText('Late')).toBeTruthy();
});

test('a list that couldn’t be loaded is requested again, and isn’t shown as completed', async () => {
  const store = setupStore();
  bindStore(store);
  await store.dispatch(callUserActionItems({data: {}}));
  await act(async () => show(store));
  expect(screen.queryByText('All actions completed')).toBeNull();
  jest
    .mocked(userActionItemsApi)
    .mockResolvedValue({status: 200, data: {data: {kind: 'action_item', actions: [item('Late')]}}});
  await act(async () => fireEvent.click(screen.getByText('Try Again')));
  expect(screen.getByText('Late')).toBeTruthy();
});
