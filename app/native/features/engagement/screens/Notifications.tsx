/*
 * Shows the inbox as one scrolling list with two tabs, adds pages as its end comes near, and opens
 * the link of a pressed message. What is drawn comes from the notifications slice, while the inbox
 * functions read the store themselves and dispatch the requests that fill it. The screen's own
 * state covers the next page alone: whether it is loading, and in which tab it failed.
 */
import {useHeaderHeight} from '@react-navigation/elements';
import {useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent, useLayoutEffect, useState} from 'react';
import {ActivityIndicator, StyleSheet, View} from 'react-native';
import {FailedLoad} from '#/components/FailedLoad';
import {useLoader} from '#/components/overlay/useLoader';
import {PlaceKeepingList} from '#/components/PlaceKeepingList';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvSegmentControl} from '#/components/primary/vantile/choices/KvSegmentControl';
import {useScreenInsets} from '#/components/primary/vantile/layout/useScreenInsets';
import {useSuccessToast} from '#/components/primary/vantile/sheets/useSuccessToast';
import {KvSize25Weight600, TypographyColors} from '#/components/primary/vantile/typography';
import {useScrolledTitle} from '#/components/useScrolledTitle';
import {ALL, SCROLL_EVENT_THRESHOLD, UNREAD} from '#/domain/accountConstants';
import {callUserDetails} from '#/features/portfolio/user/userActions';
import {openExternalLink} from '#/services/analytics/urls';
import {quietly} from '#/services/quietly';
import type {ScreenProps} from '#/state/routes';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {MessageCard} from '../components/MessageCard';
import {NotificationsMore} from '../components/NotificationsMore';
import {NotificationsZeroState} from '../components/NotificationsZeroState';
import {WhatsappSwitch} from '../components/WhatsappSwitch';
import {findNextPage, loadPage, loadTab, readMessage} from '../inbox/inbox';
import {getEvent, notificationEvents} from '../inbox/notificationEvents';
import type {InboxMessage} from '../inbox/notificationsApi';
import {fetchNotificationsList, type InboxTab, notificationActions} from '../inbox/notificationsSlice';
import {usePreferencesToast} from '../inbox/usePreferencesToast';

/**
 * The order matters: the segment control reports a tab by its index here, and the badges are
 * matched by place, with the unread count second.
 */
const tabsArray = [ALL, UNREAD] as const;

/** The inbox. */
export function Notifications({navigation}: ScreenProps<'notifications'>) {
  const dispatch = useAppDispatch();
  const showSuccess = useSuccessToast();
  const leadId = useAppSelector(state => state.user.leadID);
  const {activeTab, notificationsList, totalItems, unreadCount, isListLoading, isMarkedAllRead} =
    useAppSelector(state => state.notifications);
  const [isNextPageLoading, setNextPageLoading] = useState(false);
  const [tabWithoutNextPage, setTabWithoutNextPage] = useState<InboxTab>();
  const isFocused = useIsFocused();
  const activeTabIndex = tabsArray.indexOf(activeTab);

  // Only in front: a screen that a message has opened has a loader of its own.
  useLoader(isListLoading && isFocused);
  usePreferencesToast();
  const headerHeight = useHeaderHeight();
  const {bottom} = useScreenInsets();
  const onScroll = useScrolledTitle('Notifications');
  // A layout effect runs before the screen is painted, so the header doesn't first appear without
  // its options.
  useLayoutEffect(() => navigation.setOptions({headerRight: () => <NotificationsMore />}), [navigation]);

  // As an effect event it reads the current counts without being tied to them; as dependencies,
  // each new count would load the inbox again.
  const open = useEffectEvent(() => {
    loadTab(ALL);
    quietly(() => dispatch(callUserDetails()));
    getEvent(ALL, totalItems, unreadCount);
  });
  useEffect(() => {
    // Nothing is requested without a lead's id. The inbox loads when the id is there, and again if
    // it changes.
    if (leadId) open();
  }, [leadId]);

  const takeInMarkedAll = useEffectEvent(() => {
    showSuccess('All notifications marked as read');
    notificationEvents.onClick.clickMarkAllRead();
    // The flag has to go down again: left up, a second marking wouldn't change it and so wouldn't
    // run the effect, and a newly mounted screen would announce the first one once more.
    dispatch(notificationActions.setMarkAllRead(false));
  });
  useEffect(() => {
    if (isMarkedAllRead) takeInMarkedAll();
  }, [isMarkedAllRead]);

  // Serves both the end of the list and the retry button. It clears an earlier failure, asks
  // findNextPage where to go on and stops there if nothing is left to load.
  async function addNextPage() {
    // The list can report its end repeatedly, and isListLoading is raised for first pages only, so
    // this holds back further requests while a later page is on its way.
    if (isNextPageLoading) return;
    setTabWithoutNextPage(undefined);
    const startIndex = findNextPage();
    if (!startIndex) return;
    setNextPageLoading(true);
    const answer = await quietly(() => loadPage(startIndex));
    setNextPageLoading(false);
    // Here activeTab is still the tab in which loading began, even if the reader has changed it
    // since. The footer compares the two, so the failure doesn't show under the other tab.
    if (fetchNotificationsList.rejected.match(answer)) setTabWithoutNextPage(activeTab);
  }

  async function chooseTab(index: number) {
    const tab = tabsArray[index];
    // Pressing the tab that is already shown keeps its loaded pages and the reader's place.
    if (!tab || tab === activeTab) return;
    setTabWithoutNextPage(undefined);
    // Both tabs share the list, so without this the old tab's messages would stand under the new
    // one until its first page arrives.
    dispatch(notificationActions.initialize());
    await loadTab(tab);
    getEvent(tab, totalItems, unreadCount);
  }

  function openMessage(message: InboxMessage) {
    const {type, link} = message.message_payload;
    notificationEvents.onClick.cardClick(message.read ? 'read' : 'unread', type);
    openExternalLink(link);
    // Comes after the link and isn't awaited, so opening doesn't depend on the service's answer. A
    // message that is already read needs no update.
    if (!message.read) readMessage(message);
  }

  // The tabs stay while the inbox holds a message in either of them, so an empty unread tab still
  // offers the way back. The zero state waits until the first page is no longer loading. The
  // threshold of 0.2 asks for the next page when the end is within a fifth of the visible length.
  return (
    <PlaceKeepingList
      data={notificationsList}
      keyExtractor={({id}) => id}
      renderItem={({item}) => <MessageCard message={item} onPress={() => openMessage(item)} />}
      ListHeaderComponent={
        <>
          <View accessible role="heading" style={styles.title}>
            <KvSize25Weight600 isParagraph>Notifications</KvSize25Weight600>
          </View>
          <WhatsappSwitch />
          {(totalItems > 0 || isListLoading) && (
            <View style={atomicStyles.alignItemsCenter}>
              <KvSegmentControl
                testID="tab-item"
                tabs={tabsArray}
                currentIndex={activeTabIndex}
                onChange={chooseTab}
                badges={['', `${unreadCount}`]}
                segmentedControlBackgroundColor={baseColors.gray_300}
                activeSegmentBackgroundColor={baseColors.white}
                textColor={TypographyColors.primary}
              />
            </View>
          )}
        </>
      }
      ItemSeparatorComponent={Gap}
      ListEmptyComponent={isListLoading ? null : <NotificationsZeroState activeTabIndex={activeTabIndex} />}
      ListFooterComponent={
        <View style={styles.foot}>
          {isNextPageLoading && <ActivityIndicator size="small" color={baseColors.gray_900} />}
          {tabWithoutNextPage === activeTab && <FailedLoad what="more notifications" onRetry={addNextPage} />}
        </View>
      }
      // A tab's first page begins at its top, whatever stood there before.
      maintainVisibleContentPosition={{disabled: true}}
      onEndReached={addNextPage}
      onEndReachedThreshold={0.2}
      onScroll={onScroll}
      scrollEventThrottle={SCROLL_EVENT_THRESHOLD}
      style={atomicStyles.bgKvLight}
      contentContainerStyle={[styles.page, {paddingTop: headerHeight, paddingBottom: bottom}]}
    />
  );
}

/**
 * Defined outside the screen to keep its identity between renders; created inline, it would be
 * mounted anew each time.
 */
const Gap = () => <View style={atomicStyles.mt12} />;

/**
 * The page grows to fill the screen even with few messages. The foot's 44 is the small indicator's
 * 20 plus 12 of padding above and below, so the list's end doesn't jump when the indicator comes
 * and goes.
 */
const styles = StyleSheet.create({
  page: {flexGrow: 1, paddingHorizontal: 12},
  foot: {minHeight: 44, paddingVertical: 12, justifyContent: 'center'},
  title: {paddingHorizontal: 8, paddingTop: 14, paddingBottom: 20},
});
