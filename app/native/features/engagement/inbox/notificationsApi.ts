/*
 * Describes the inbox's messages and what its service answers, and makes the requests for them.
 * Each request joins an endpoint with the lead's id, and with a message's where one is concerned,
 * and sends the same app info options along. They differ in which failing statuses count as
 * handled and in whether they name a canned answer. The answers are typed as sparse, so whoever
 * reads them has to provide for null and for missing fields.
 */
import {UNREAD} from '#/domain/accountConstants';
import {at, call, cannedIn} from '#/services/call';
import {HTTP_ERROR_STATUS_CODE, HTTPStatusCodes} from '#/services/client';
import {ApiEndpoints} from '#/services/endpoints';

export type InboxMessage = {
  id: string;
  title: string;
  description: string;
  read: boolean;
  archived: boolean;
  created_at: string;
  message_payload: {
    type: string;
    link: string;
    icon_link: string;
    /** The account that the message is about. */
    labels?: {
      account_name?: string;
      bank_account_number?: string;
      citizenship_type?: string;
      resident_type?: string;
    };
  };
};

/** What the service answers with; it may leave out what it doesn't know. */
type Sparse<Data> = {data?: Partial<Data>} | null;

/** `start_index` is the place of the page's first message in its tab's whole list, from 1. */
type InboxPage = Sparse<{items: InboxMessage[]; start_index: number; items_per_page: number}>;
export type InboxCounts = Sparse<{total_items: number; unread_count: number}>;
export type SeenRecord = Sparse<{messages_unseen_count: number}>;
export type MarkedAll = Sparse<{updated_items: number}>;

export type SeenUpdate = {
  data: {kind: 'lead'; lead_id: string; messages_last_seen_at: string; messages_seen_count: number};
};
/**
 * Both flags are required, so marking a message as read has to carry its present archived value
 * along.
 */
export type MessageUpdate = {data: {archived: boolean; read: boolean}};

const {FORBIDDEN, NOT_FOUND, UNPROCESSABLE_ENTITY} = HTTPStatusCodes;
const silent = {handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL, dontReportToSentry: [FORBIDDEN]};
/**
 * Narrower than the options above: a status other than these two isn't listed as handled.
 */
const silentWithoutInbox = {
  handledErrorStatusCodes: [FORBIDDEN, NOT_FOUND],
  dontReportToSentry: [FORBIDDEN],
};

const withAppInfo = {addAppInfoInRequest: true, apiVersionNo: 2};

/**
 * The import sits in a callback, so the mocks are no static dependency of this module.
 */
const canned = cannedIn(() => import('#/mocks/notifications'));

/**
 * The start counts messages, not pages: with 10 per page, the second page is asked for with 11.
 * For a tab other than the unread one, spreading false adds nothing, so no read parameter is sent.
 */
export const getNotificationsList = (
  leadId: string,
  items_per_page: number,
  start_index: number,
  tabName: string,
) =>
  call.get<InboxPage>(at(ApiEndpoints.getNotificationsList, leadId), {
    ...withAppInfo,
    query: {
      items_per_page,
      start_index,
      ...(tabName === UNREAD && {read: false}),
    },
    ...silentWithoutInbox,
    canned: canned('notificationsList'),
  });

export const getNotificationsCount = (leadId: string) =>
  call.get<InboxCounts>(at(ApiEndpoints.getNotificationsCount, leadId), {
    ...withAppInfo,
    ...silent,
    canned: canned('notificationsCount'),
  });

export const getNotificationsSeenCount = (leadId: string) =>
  call.get<SeenRecord>(at(ApiEndpoints.getSeenNotificationCount, leadId), {
    ...withAppInfo,
    ...silent,
    canned: canned('notificationsSeenCount'),
  });

/**
 * Takes the payload before the lead's id, the other way round from updateNotification.
 */
export const updateNotificationsSeenCount = (payload: SeenUpdate, leadId: string) =>
  call.patch<SeenRecord>(at(ApiEndpoints.updateSeenNotificationCount, leadId), {
    ...withAppInfo,
    body: payload,
    ...silentWithoutInbox,
  });

/**
 * Names no handled statuses, so a failure is left to the defaults of call.
 */
export const updateMarkAllNotifications = (leadId: string) =>
  call.post<MarkedAll>(at(ApiEndpoints.markAllNotifications, leadId), {
    ...withAppInfo,
    canned: canned('notificationMarkAsRead'),
  });

export const updateNotification = (leadId: string, messageId: string, payload: MessageUpdate) =>
  call.patch<Sparse<InboxMessage>>(at(ApiEndpoints.updateNotification, leadId, messageId), {
    ...withAppInfo,
    body: payload,
  });

/**
 * The answer has the type of a list page, so a message in it would be read from data.items.
 */
export const getNotificationDetails = (leadId: string, messageId: string) =>
  call.post<InboxPage>(at(ApiEndpoints.getNotificationDetails, leadId, messageId), {
    ...withAppInfo,
    handledErrorStatusCodes: [UNPROCESSABLE_ENTITY, FORBIDDEN, NOT_FOUND],
    dontReportToSentry: [FORBIDDEN, UNPROCESSABLE_ENTITY],
    canned: canned('notificationsList'),
  });
