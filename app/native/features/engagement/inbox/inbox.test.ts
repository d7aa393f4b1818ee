import {ALL, UNREAD} from '#/domain/accountConstants';
import {getState} from '#/state/store';
import {localService, until} from '#/testing/localService';
import {findNextPage, loadPage, loadTab, readMessage} from './inbox';
import {getEventProperties} from './notificationEvents';
import type {InboxMessage} from './notificationsApi';
import {
  fetchNotificationSeenCount,
  fetchNotificationsList,
  type InboxTab,
  notificationActions,
  notificationsReducer,
} from './notificationsSlice';
import {getRelativeTime} from './relativeTime';

const service = localService();

test('a message tells its age, and after a day its date', () => {
  jest.useFakeTimers({now: new Date('2026-03-10T12:00:00Z')});
  const ago = (seconds: number) => getRelativeTime(new Date(Date.now() - seconds * 1000).toISOString());
  const hour = 3600;
  expect([-60, 0.9, 1, 59, 60, 90, hour - 1, hour, 24.5 * hour, 25 * hour].map(ago)).toEqual([
    'Just now',
    'Just now',
    '1 sec',
    '59 sec',
    '1 min',
    '1 min',
    '59 min',
    '1 hr',
    '24 hr',
    '09 Mar',
  ]);
  expect(getRelativeTime('soon')).toBeUndefined();
  jest.useRealTimers();
});

test('page views carry buckets of the counts', () => {
  expect(getEventProperties(ALL, [100, 5])).toEqual({
    page: 'All',
    overall_notifications: '99+',
    unread_notifications: '1-9',
  });
  expect(getEventProperties(UNREAD, [10, 0])).toEqual({page: 'Unread', unread_notifications: '0'});
  expect(getEventProperties(UNREAD, [0, 0])).toEqual({page: 'none', overall_notifications: '0'});
});

const initial = notificationsReducer(undefined, {type: 'start'});

test('an answer without the count of new messages leaves the bell unmarked', () => {
  expect(
    notificationsReducer(initial, fetchNotificationSeenCount.fulfilled({data: {}}, '', '')).unseenCount,
  ).toBe(0);
});

test('pages join up in the tab that asked for them, and in no other', () => {
  const page = (start_index: number, tabName: InboxTab = ALL) =>
    fetchNotificationsList.fulfilled(
      {data: {items: [{id: `${tabName} ${start_index}`} as InboxMessage], start_index, items_per_page: 10}},
      '',
      {leadId: 'lead', itemsPerPage: 10, startIndex: start_index, tabName},
    );
  const after = (...actions: Parameters<typeof notificationsReducer>[1][]) => {
    const {notificationsList, startIndex, startIndexUnread} = actions.reduce(notificationsReducer, initial);
    return [notificationsList.map(({id}) => id).join(), startIndex, startIndexUnread];
  };
  const toUnread = notificationActions.setActiveTab(UNREAD);

  expect(after(page(1), page(11), page(11))).toEqual(['All 1,All 11', 11, 1]);
  expect(after(page(1), page(11), page(1))).toEqual(['All 1', 1, 1]);
  expect(after(page(1), toUnread, page(1, UNREAD), page(11))).toEqual(['Unread 1', 1, 1]);
});

describe('an inbox of several pages', () => {
  const MESSAGES = '/main/notifications/v1/leads/lead-1/inbox/messages';
  const inbox = () => getState().notifications;
  const ids = () => inbox().notificationsList.map(({id}) => id);
  const message = (at: number) => ({id: `m${at}`, read: false}) as InboxMessage;

  /** The first two of many pages, all unread; the second begins with this message. */
  async function openTwoPages(tab: InboxTab, from = 11) {
    await service.enter('lead-1');
    const counts = {total_items: 45, unread_count: 45};
    await service.setAnswer({path: `${MESSAGES}/count`, body: {data: counts}, times: 9});
    for (const [start_index, first] of [
      [1, 1],
      [11, from],
    ] as const) {
      const items = Array.from({length: 10}, (_, at) => message(first + at));
      await service.setAnswer({path: MESSAGES, body: {data: {items, start_index, items_per_page: 10}}});
    }
    await loadTab(tab);
    await until(() => ids().length);
    await loadPage(11);
  }

  test('shows no message twice when a new one has moved the pages', async () => {
    await openTwoPages(ALL, 10);
    expect(ids().slice(8, 11)).toEqual(['m9', 'm10', 'm11']);
  });

  test.each([
    [ALL, 200, {length: 20, read: true, next: 21}],
    [UNREAD, 200, {length: 19, read: undefined, next: 20}],
    [UNREAD, 500, {length: 20, read: false, next: 21}],
  ] as const)('keeps its place under %s when reading is answered with %i', async (tab, status, expected) => {
    await openTwoPages(tab);
    await service.setAnswer({path: `${MESSAGES}/m15`, status, body: {}});
    await readMessage(message(15));
    const read = inbox().notificationsList.find(({id}) => id === 'm15')?.read;
    expect({length: ids().length, read, next: findNextPage()}).toEqual(expected);
    expect(await service.calls('/messages')).toHaveLength(2);
  });
});
