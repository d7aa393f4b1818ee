/*
 * Keeps the inbox's state: the messages of one tab, where each tab's last page began, the counts
 * and the loading flags. The thunks wrap the service's requests, and the extra reducers store the
 * answers. Both tabs share a single list, so a page is taken in only if its tab is still the
 * active one; setActiveTab therefore has to run before the page is requested. The reducers write
 * to Immer drafts, so assigning and pushing leave the earlier state untouched.
 */
import {createSlice, isAnyOf, type PayloadAction} from '@reduxjs/toolkit';
import {ALL, type UNREAD} from '#/domain/accountConstants';
import {createAnswerThunk, holdsRecord} from '#/services/requestThunk';
import {
  getNotificationsCount,
  getNotificationsList,
  getNotificationsSeenCount,
  type InboxCounts,
  type InboxMessage,
  type MarkedAll,
  type MessageUpdate,
  type SeenRecord,
  type SeenUpdate,
  updateMarkAllNotifications,
  updateNotification,
  updateNotificationsSeenCount,
} from './notificationsApi';

export type InboxTab = typeof ALL | typeof UNREAD;

export const fetchNotificationSeenCount = createAnswerThunk(
  'get/seenCount',
  getNotificationsSeenCount,
  holdsRecord,
);
/**
 * A thunk is dispatched with one argument, so both values travel in one object and are put into
 * the request's order here.
 */
export const updateNotificationSeenCount = createAnswerThunk(
  'patch/updateSeenCount',
  ({notificationPayload, leadId}: {notificationPayload: SeenUpdate; leadId: string}) =>
    updateNotificationsSeenCount(notificationPayload, leadId),
);
export const fetchNotificationsCount = createAnswerThunk(
  'get/notificationsCount',
  getNotificationsCount,
  holdsRecord,
);
/**
 * The whole argument comes back as meta.arg, from which the reducers learn which tab and start an
 * answer belongs to.
 */
export const fetchNotificationsList = createAnswerThunk(
  'get/notificationsList',
  (page: {leadId: string; itemsPerPage: number; startIndex: number; tabName: InboxTab}) =>
    getNotificationsList(page.leadId, page.itemsPerPage, page.startIndex, page.tabName),
  holdsRecord,
);
export const markAllNotifications = createAnswerThunk('post/updatemarkallnotifications', (leadId: string) =>
  updateMarkAllNotifications(leadId),
);
export const updateNotifications = createAnswerThunk(
  'patch/updatenotification',
  ({leadId, messageId, payload}: {leadId: string; messageId: string; payload: MessageUpdate}) =>
    updateNotification(leadId, messageId, payload),
);

const initialState = {
  isLoading: false,
  notificationSeenCount: null as SeenRecord,
  notificationsUpdateSeenCount: null as SeenRecord,
  notificationsCount: null as InboxCounts,
  notificationsMarkedResponse: null as MarkedAll,
  notificationsList: [] as InboxMessage[],
  /** Messages that came since the inbox was last opened from a bell. */
  unseenCount: 0,
  totalItems: 0,
  unreadCount: 0,
  /** A first page is on its way. */
  isListLoading: false,
  /** All messages were marked as read, and the inbox hasn't taken it in yet. */
  isMarkedAllRead: false,
  // Where each tab's last page began
  startIndexUnread: 1,
  startIndex: 1,
  activeTab: ALL as InboxTab,
  itemsPerPage: 10,
};

const slice = createSlice({
  name: 'notifications',
  initialState,
  reducers: {
    // Empties the list alone. The tab, the counts and the page starts stay until new answers
    // replace them.
    initialize(state) {
      state.notificationsList = [];
    },
    // Does nothing when the message isn't in the list, which may hold another tab by now. In the
    // full list the message stays and is flagged; in the unread list it is taken out. The counts
    // aren't touched, so they have to be fetched afterwards.
    markRead(state, {payload}: PayloadAction<string>) {
      const message = state.notificationsList.find(({id}) => id === payload);
      if (!message) return;
      message.read = true;
      if (state.activeTab === ALL) return;
      // With a last page from 11 and ten per page, the next would begin at 21. Once a message is
      // gone, the last page begins at 10 and the next at 20, so none is skipped.
      state.notificationsList = state.notificationsList.filter(({id}) => id !== payload);
      // All that follows has moved up by one, the next page too.
      state.startIndexUnread -= 1;
    },
    setLoading(state, {payload}: PayloadAction<boolean>) {
      state.isLoading = payload;
    },
    setMarkAllRead(state, {payload}: PayloadAction<boolean>) {
      state.isMarkedAllRead = payload;
    },
    setActiveTab(state, {payload}: PayloadAction<InboxTab>) {
      state.activeTab = payload;
    },
  },
  extraReducers: builder =>
    builder
      .addCase(fetchNotificationSeenCount.fulfilled, (state, {payload}) => {
        state.notificationSeenCount = payload;
        // A missing count becomes 0 and replaces the earlier value; the total and unread counts
        // below are treated the same way.
        state.unseenCount = payload?.data?.messages_unseen_count ?? 0;
      })
      .addCase(updateNotificationSeenCount.fulfilled, (state, {payload}) => {
        state.notificationsUpdateSeenCount = payload;
      })
      .addCase(fetchNotificationsCount.fulfilled, (state, {payload}) => {
        state.notificationsCount = payload;
        state.totalItems = payload?.data?.total_items ?? 0;
        state.unreadCount = payload?.data?.unread_count ?? 0;
      })
      .addCase(markAllNotifications.fulfilled, (state, {payload}) => {
        state.notificationsMarkedResponse = payload;
      })
      .addCase(fetchNotificationsList.pending, (state, {meta}) => {
        // Later pages leave the flag down, so the messages already shown aren't covered by the
        // loader for a first page.
        if (meta.arg.startIndex === 1) state.isListLoading = true;
      })
      .addCase(fetchNotificationsList.fulfilled, (state, {payload, meta}) => {
        // The tab was left meanwhile; the other one has its own request on the way.
        if (meta.arg.tabName !== state.activeTab) return;
        const {itemsPerPage, startIndex} = meta.arg;
        // The place and size that the service names win over those asked for, which stand in when
        // it leaves them out.
        const {start_index = startIndex, items_per_page = itemsPerPage} = payload?.data ?? {};
        const items = payload?.data?.items ?? [];
        const lastPage = state.activeTab === ALL ? 'startIndex' : 'startIndexUnread';
        // A message that has arrived since the last page pushes one of that page into this one.
        const known = new Set(state.notificationsList.map(({id}) => id));
        // A start of 1 replaces the list, and a repeated answer for the last page adds nothing.
        // Otherwise only unknown ids are added: if ten messages are shown and a new one pushes the
        // tenth to place 11, the page from 11 brings it again and it is dropped.
        if (start_index === 1) state.notificationsList = items;
        else if (start_index !== state[lastPage])
          state.notificationsList.push(...items.filter(({id}) => !known.has(id)));
        // Has to follow the comparison above, which needs the earlier start. The next page is
        // worked out from this and the page size: 11 and 10 lead to 21.
        state[lastPage] = start_index;
        state.itemsPerPage = items_per_page;
        state.isListLoading = false;
      })
      .addCase(fetchNotificationsList.rejected, (state, {meta}) => {
        // A failure in a tab that was left must not end the loading of the one now shown.
        if (meta.arg.tabName === state.activeTab) state.isListLoading = false;
      })
      .addMatcher(
        isAnyOf(
          fetchNotificationSeenCount.pending,
          updateNotificationSeenCount.pending,
          fetchNotificationsCount.pending,
          markAllNotifications.pending,
          updateNotifications.pending,
        ),
        state => {
          // These five requests share one flag, which doesn't count them; the list has its own in
          // isListLoading.
          state.isLoading = true;
        },
      )
      .addMatcher(
        isAnyOf(
          fetchNotificationSeenCount.settled,
          updateNotificationSeenCount.settled,
          fetchNotificationsCount.settled,
          markAllNotifications.settled,
          updateNotifications.settled,
        ),
        state => {
          // Settled covers success and failure alike. Matchers run after the cases, so an answer
          // is already stored when the flag goes down.
          state.isLoading = false;
        },
      ),
});

export const notificationActions = slice.actions;
export const notificationsReducer = slice.reducer;
