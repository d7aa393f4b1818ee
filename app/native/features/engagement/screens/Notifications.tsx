import {useHeaderHeight} from '@react-navigation/elements';
import {useIsFocused} from '@react-navigation/native';
import {BlurView} from 'expo-blur';
import {useEffect, useEffectEvent, useLayoutEffect, useState} from 'react';
import {ActivityIndicator, FlatList, type NativeScrollEvent, StyleSheet, View} from 'react-native';
import {CircleCheck} from '#/components/icons/CircleCheck';
import {useLoader} from '#/components/overlay/useLoader';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvSegmentControl} from '#/components/primary/vantile/KvSegmentControl';
import {KvSize25Weight600, TypographyColors} from '#/components/primary/vantile/typography';
import {useScreenInsets} from '#/components/primary/vantile/useScreenInsets';
import {useToast} from '#/components/primary/vantile/useToast';
import {
  ALL,
  ANDROID_HEADER_HEIGHT,
  IOS_HEADER_HEIGHT,
  SCROLL_EVENT_THRESHOLD,
  UNREAD,
} from '#/domain/accountConstants';
import {callUserDetails} from '#/features/portfolio/userActions';
import {deviceOS} from '#/platform/os';
import type {ScreenProps} from '#/state/routes';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {MessageCard} from '../components/MessageCard';
import {NotificationsZeroState} from '../components/NotificationsZeroState';
import {WhatsappSwitch} from '../components/WhatsappSwitch';
import {loadNextPage, loadTab} from '../inbox';
import {getEvent, notificationEvents} from '../notificationEvents';
import type {InboxMessage} from '../notificationsApi';
import {notificationActions, updateNotifications} from '../notificationsSlice';
import {openExternalLink} from '../urls';
import {usePreferencesToast} from '../usePreferencesToast';

const tabsArray = [ALL, UNREAD] as const;

/** The inbox. */
export function Notifications({navigation}: ScreenProps<'notifications'>) {
  const dispatch = useAppDispatch();
  const showToast = useToast();
  const leadId = useAppSelector(state => state.user.leadID);
  const {activeTab, notificationsList, totalItems, unreadCount, isListLoading, isMarkedAllRead} =
    useAppSelector(state => state.notifications);
  const [isNextPageLoading, setNextPageLoading] = useState(false);
  const isFocused = useIsFocused();
  const activeTabIndex = tabsArray.indexOf(activeTab);

  // The screen that a message has opened keeps its own loader.
  useLoader(isListLoading && isFocused);
  usePreferencesToast();
  const headerHeight = useHeaderHeight();
  const {bottom} = useScreenInsets();
  const onScroll = useTitleInHeader(navigation, headerHeight);

  const open = useEffectEvent(() => {
    loadTab(ALL);
    dispatch(callUserDetails());
    getEvent(ALL, totalItems, unreadCount);
  });
  useEffect(() => {
    if (leadId) open();
  }, [leadId]);

  const takeInMarkedAll = useEffectEvent(() => {
    showToast({message: 'All notifications marked as read', icon: <CircleCheck stroke={baseColors.white} />});
    notificationEvents.onClick.clickMarkAllRead();
    dispatch(notificationActions.setMarkAllRead(false));
  });
  useEffect(() => {
    if (isMarkedAllRead) takeInMarkedAll();
  }, [isMarkedAllRead]);

  async function chooseTab(index: number) {
    const tab = tabsArray[index];
    if (!tab || tab === activeTab) return;
    dispatch(notificationActions.initialize());
    await loadTab(tab);
    getEvent(tab, totalItems, unreadCount);
  }

  async function addNextPage() {
    if (isListLoading || isNextPageLoading) return;
    setNextPageLoading(true);
    await loadNextPage();
    setNextPageLoading(false);
  }

  async function openMessage({id, read, archived, message_payload: {type, link}}: InboxMessage) {
    notificationEvents.onClick.cardClick(read ? 'read' : 'unread', type);
    openExternalLink(link);
    if (read) return;
    await dispatch(updateNotifications({leadId, messageId: id, payload: {data: {archived, read: true}}}));
    loadTab();
  }

  return (
    <FlatList
      data={notificationsList}
      keyExtractor={({id}) => id}
      renderItem={({item}) => <MessageCard message={item} onPress={() => openMessage(item)} />}
      ListHeaderComponent={
        <>
          <View role="heading" style={styles.title}>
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
      ListEmptyComponent={isListLoading ? null : <NotificationsZeroState activeTabIndex={activeTabIndex} />}
      ListFooterComponent={
        isNextPageLoading ? <ActivityIndicator size="small" color={baseColors.gray_900} /> : null
      }
      onEndReached={addNextPage}
      onEndReachedThreshold={0.2}
      onScroll={onScroll}
      scrollEventThrottle={SCROLL_EVENT_THRESHOLD}
      style={atomicStyles.bgKvLight}
      contentContainerStyle={[styles.page, {paddingTop: headerHeight, paddingBottom: bottom + 24}]}
    />
  );
}

/** Once the page's own title has scrolled away the header shows it, over the blurred page. */
function useTitleInHeader(navigation: ScreenProps<'notifications'>['navigation'], headerHeight: number) {
  const [isScrolled, setScrolled] = useState(false);
  useLayoutEffect(() => {
    navigation.setOptions(
      isScrolled
        ? {
            title: 'Notifications',
            headerBackground: () => <BlurView tint="light" intensity={60} style={StyleSheet.absoluteFill} />,
          }
        : {title: '', headerBackground: undefined, headerStyle: atomicStyles.bgKvLight},
    );
  }, [navigation, isScrolled]);
  const threshold = headerHeight - (deviceOS() === 'ios' ? IOS_HEADER_HEIGHT : ANDROID_HEADER_HEIGHT);
  return ({nativeEvent}: {nativeEvent: NativeScrollEvent}) =>
    setScrolled(nativeEvent.contentOffset.y > threshold);
}

const styles = StyleSheet.create({
  page: {flexGrow: 1, gap: 12, paddingHorizontal: 12},
  title: {paddingHorizontal: 8, paddingTop: 14, paddingBottom: 20},
});
