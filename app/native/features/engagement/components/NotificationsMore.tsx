import {useNavigation} from '@react-navigation/native';
import {useState} from 'react';
import {View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {MoreVertical} from '#/components/icons/MoreVertical';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {BaseStackCard} from '#/components/primary/vantile/cards/BaseStackCard';
import {KvActionSheet} from '#/components/primary/vantile/sheets/KvActionSheet';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {loadTab} from '../inbox/inbox';
import {notificationEvents} from '../inbox/notificationEvents';
import {markAllNotifications, notificationActions} from '../inbox/notificationsSlice';

/** What can be done with the whole inbox. */
export function NotificationsMore() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const leadId = useAppSelector(state => state.user.leadID);
  const hasUnread = useAppSelector(state => state.notifications.unreadCount > 0);
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);

  function open() {
    setOpen(true);
    notificationEvents.onClick.onLoadMore();
  }
  function openPreferences() {
    close();
    navigation.navigate('notification_preferences', {source: 'notifications'});
  }
  const [markAll] = useOnePress(async () => {
    close();
    const answer = await dispatch(markAllNotifications(leadId));
    if (!markAllNotifications.fulfilled.match(answer)) return;
    dispatch(notificationActions.setMarkAllRead(true));
    loadTab();
  });

  return (
    <>
      <KvPressable
        role="button"
        aria-label="Notification Options"
        testID="icon-more"
        hitSlop={{left: 40}}
        style={atomicStyles.pa20}
        onPress={open}
      >
        <MoreVertical />
      </KvPressable>
      <KvActionSheet
        open={isOpen}
        onClose={close}
        headerText="Notification Options"
        footer={{text: 'Cancel', buttonVariant: 'secondary', testID: 'button-cancel', onPress: close}}
      >
        <View style={atomicStyles.gap12}>
          <BaseStackCard
            testID="card-stack-mark"
            item={{text: 'Mark all as Read', endIcon: <ChevronRight />}}
            isDisabled={!hasUnread}
            onClick={() => markAll()}
          />
          <BaseStackCard
            testID="card-stack-pref"
            item={{text: 'Notification Preferences', endIcon: <ChevronRight />}}
            onClick={openPreferences}
          />
        </View>
      </KvActionSheet>
    </>
  );
}
