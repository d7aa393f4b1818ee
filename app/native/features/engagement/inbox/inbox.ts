import {ALL} from '#/domain/accountConstants';
import {dispatch, getState} from '#/state/store';
import {
  fetchNotificationsCount,
  fetchNotificationsList,
  type InboxTab,
  notificationActions,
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
