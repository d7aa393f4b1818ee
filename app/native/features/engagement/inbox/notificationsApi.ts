import {UNREAD} from '#/domain/accountConstants';
import {BASE_URL, HTTP_ERROR_STATUS_CODE, HTTPStatusCodes, type HttpOptions} from '#/services/client';
import {ApiEndpoints} from '#/services/endpoints';
import {Http} from '#/services/http';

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
type Body<Data> = {data?: Partial<Data>} | null;

/** `start_index` is the place of the page's first message in its tab's whole list, from 1. */
export type InboxPage = Body<{items: InboxMessage[]; start_index: number; items_per_page: number}>;
export type InboxCounts = Body<{total_items: number; unread_count: number}>;
export type SeenRecord = Body<{messages_unseen_count: number}>;
export type MarkedAll = Body<{updated_items: number}>;

export type SeenUpdate = {
  data: {kind: 'lead'; lead_id: string; messages_last_seen_at: string; messages_seen_count: number};
};
export type MessageUpdate = {data: {archived: boolean; read: boolean}};

const {FORBIDDEN, NOT_FOUND, UNPROCESSABLE_ENTITY} = HTTPStatusCodes;
const silent = {handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL, dontReportToSentry: [FORBIDDEN]};
const silentWithoutInbox = {
  handledErrorStatusCodes: [FORBIDDEN, NOT_FOUND],
  dontReportToSentry: [FORBIDDEN],
};

const client = ({service, version}: {service: string; version: string}, options?: HttpOptions) =>
  new Http(BASE_URL.KOVANTRA_API_URL, '', {
    service,
    version,
    addAppInfoInRequest: true,
    apiVersionNo: 2,
    ...options,
  });

const canned = (name: keyof typeof import('#/mocks/notifications')) => () =>
  import('#/mocks/notifications').then(answers => answers[name]);

export const getNotificationsList = (
  leadId: string,
  items_per_page: number,
  start_index: number,
  tabName: string,
) => {
  const {getNotificationsList: endpoint} = ApiEndpoints;
  return client(endpoint, silentWithoutInbox)
    .enableDevMock(canned('notificationsList'))
    .httpGet<InboxPage>(endpoint.path(leadId), {
      items_per_page,
      start_index,
      ...(tabName === UNREAD && {read: false}),
    });
};

export const getNotificationsCount = (leadId: string) => {
  const {getNotificationsCount: endpoint} = ApiEndpoints;
  return client(endpoint, silent)
    .enableDevMock(canned('notificationsCount'))
    .httpGet<InboxCounts>(endpoint.path(leadId));
};

export const getNotificationsSeenCount = (leadId: string) => {
  const {getSeenNotificationCount: endpoint} = ApiEndpoints;
  return client(endpoint, silent)
    .enableDevMock(canned('notificationsSeenCount'))
    .httpGet<SeenRecord>(endpoint.path(leadId));
};

export const updateNotificationsSeenCount = (payload: SeenUpdate, leadId: string) => {
  const {updateSeenNotificationCount: endpoint} = ApiEndpoints;
  return client(endpoint, silentWithoutInbox).httpPatch<SeenRecord>(endpoint.path(leadId), {}, payload);
};

export const updateMarkAllNotifications = (leadId: string) => {
  const {markAllNotifications: endpoint} = ApiEndpoints;
  return client(endpoint)
    .enableDevMock(canned('notificationMarkAsRead'))
    .httpPost<MarkedAll>(endpoint.path(leadId));
};

export const updateNotification = (leadId: string, messageId: string, payload: MessageUpdate) => {
  const {updateNotification: endpoint} = ApiEndpoints;
  return client(endpoint).httpPatch<Body<InboxMessage>>(endpoint.path(leadId, messageId), {}, payload);
};

export const getNotificationDetails = (leadId: string, messageId: string) => {
  const {getNotificationDetails: endpoint} = ApiEndpoints;
  return client(endpoint, {
    handledErrorStatusCodes: [UNPROCESSABLE_ENTITY, FORBIDDEN, NOT_FOUND],
    dontReportToSentry: [FORBIDDEN, UNPROCESSABLE_ENTITY],
  })
    .enableDevMock(canned('notificationsList'))
    .httpPost<InboxPage>(endpoint.path(leadId, messageId));
};
