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

/** Adds the next page of the tab that is shown, if it has one. */
export async function loadNextPage() {
  const {user, notifications} = getState();
  const {activeTab: tabName, notificationsList, itemsPerPage} = notifications;
  const [total, lastPage] =
    tabName === ALL
      ? [notifications.totalItems, notifications.startIndex]
      : [notifications.unreadCount, notifications.startIndexUnread];
  const startIndex = lastPage + itemsPerPage;
  if (notificationsList.length >= total || startIndex > total) return;
  const {leadID: leadId} = user;
  dispatch(fetchNotificationsCount(leadId));
  await dispatch(fetchNotificationsList({leadId, itemsPerPage, startIndex, tabName}));
}
