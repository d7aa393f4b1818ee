/*
 * Sends the inbox's analytics events and turns its counts into coarse ranges before they go out.
 * For a page view, getEvent has the properties built by getEventProperties and passes them to the
 * sender; presses go to it directly through notificationEvents.
 */
import {ALL} from '#/domain/accountConstants';
import {COUNT_HUNDRED, COUNT_TEN} from '#/domain/numbers';
import {eventLogger} from '#/services/analytics/eventLogger';
import type {InboxTab} from './notificationsSlice';

const send = eventLogger();

type PageView = {page: InboxTab | 'none'; overall_notifications?: string; unread_notifications?: string};

export const notificationEvents = {
  onLoad: {notification: (properties: PageView) => send('Notifications PV', properties)},
  onClick: {
    cardClick: (category: 'read' | 'unread', notification_type: string) =>
      send('Notification Click', {category, notification_type}),
    onLoadMore: () => send('Notification Options PV'),
    clickMarkAllRead: () => send('Marked All Notifications Read'),
  },
};

/**
 * A negative count shares the range '0', and a count equal to COUNT_HUNDRED already falls into
 * '99+'.
 */
function bucketOf(count: number) {
  if (count <= 0) return '0';
  if (count < COUNT_TEN) return '1-9';
  return count < COUNT_HUNDRED ? '10-99' : '99+';
}

export function getEventProperties(
  tab: InboxTab,
  [total, unread]: [total: number, unread: number],
): PageView {
  // An empty inbox is reported as page 'none' whichever tab is asked for, and without a range for
  // unread messages.
  if (total === 0) return {page: 'none', overall_notifications: '0'};
  const unread_notifications = bucketOf(unread);
  return tab === ALL
    ? {page: tab, overall_notifications: bucketOf(total), unread_notifications}
    : {page: tab, unread_notifications};
}

export const getEvent = (tab: InboxTab, total: number, unread: number) =>
  notificationEvents.onLoad.notification(getEventProperties(tab, [total, unread]));
