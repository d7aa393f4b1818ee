import {ALL} from '#/domain/accountConstants';
import {quietly} from '#/services/quietly';
import {guardPerson} from '#/state/guard';
import {dispatch, getState} from '#/state/store';
import type {InboxMessage} from './notificationsApi';
import {
  fetchNotificationsCount,
  fetchNotificationsList,
  type InboxTab,
  notificationActions,
  updateNotifications,
} from './notificationsSlice';

/** Shows a tab of the inbox, or the same one anew, from its first page on. Resolves once the counts are there. */
export function loadTab(tabName: InboxTab = getState().notifications.activeTab) {
  const {user, notifications} = getState();
  const {leadID: leadId} = user;
  dispatch(notificationActions.setActiveTab(tabName));
  dispatch(
    fetchNotificationsList({leadId, itemsPerPage: notifications.itemsPerPage, startIndex: 1, tabName}),
  );
  return dispatch(fetchNotificationsCount(leadId));
}

/** Where the next page of the tab that is shown begins; nothing when it has no more, or only just begins to load. */
export function findNextPage() {
  const {notifications} = getState();
  const {activeTab, notificationsList, itemsPerPage, isListLoading} = notifications;
  const [total, lastPage] =
    activeTab === ALL
      ? [notifications.totalItems, notifications.startIndex]
      : [notifications.unreadCount, notifications.startIndexUnread];
  const startIndex = lastPage + itemsPerPage;
  const hasMore = notificationsList.length < total && startIndex <= total;
  return hasMore && !isListLoading ? startIndex : undefined;
}

/** Adds a page to the tab that is shown. */
export function loadPage(startIndex: number) {
  const {user, notifications} = getState();
  const {leadID: leadId} = user;
  const {itemsPerPage, activeTab: tabName} = notifications;
  dispatch(fetchNotificationsCount(leadId));
  return dispatch(fetchNotificationsList({leadId, itemsPerPage, startIndex, tabName}));
}

/** Marks a message as read. A list of several pages isn't loaded anew, for that would lose the reader's place. */
export async function readMessage({id, archived}: InboxMessage) {
  const {leadID: leadId} = getState().user;
  const isCurrent = guardPerson();
  const payload = {data: {archived, read: true}};
  // A failure must leave the inbox alone, and the screen that the message has opened.
  const answer = await quietly(() => dispatch(updateNotifications({leadId, messageId: id, payload})));
  if (!isCurrent()) return;
  const {activeTab, startIndex, startIndexUnread} = getState().notifications;
  if (updateNotifications.fulfilled.match(answer)) dispatch(notificationActions.markRead(id));
  if ((activeTab === ALL ? startIndex : startIndexUnread) <= 1) return quietly(() => loadTab());
  return dispatch(fetchNotificationsCount(leadId));
}
