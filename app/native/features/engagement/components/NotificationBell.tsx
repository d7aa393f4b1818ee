import {useNavigation} from '@react-navigation/native';
import {useEffect} from 'react';
import {NotificationIcon} from '#/components/icons/NotificationIcon';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {quietly} from '#/services/quietly';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {
  fetchNotificationSeenCount,
  fetchNotificationsCount,
  updateNotificationSeenCount,
} from '../inbox/notificationsSlice';
import {NotificationUnreadIcon} from './NotificationUnreadIcon';

/** A header's way to the inbox: white unless told otherwise, and marked when new messages have come. */
export function NotificationBell({isDark = false, customColour = ''}) {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const leadId = useAppSelector(state => state.user.leadID);
  const {totalItems, unseenCount} = useAppSelector(state => state.notifications);
  useEffect(() => {
    // The header is there before the customer is known.
    if (!leadId) return;
    dispatch(fetchNotificationsCount(leadId));
    dispatch(fetchNotificationSeenCount(leadId));
  }, [dispatch, leadId]);

  async function markSeen() {
    const data = {
      kind: 'lead',
      lead_id: leadId,
      messages_last_seen_at: new Date().toISOString(),
      messages_seen_count: unseenCount,
    } as const;
    await quietly(() => dispatch(updateNotificationSeenCount({notificationPayload: {data}, leadId})));
    dispatch(fetchNotificationSeenCount(leadId));
  }
  function open() {
    if (totalItems > 0) markSeen();
    navigation.navigate('notifications');
  }

  const Bell = unseenCount === 0 ? NotificationIcon : NotificationUnreadIcon;
  return (
    <KvPressable
      role="button"
      aria-label={unseenCount === 0 ? 'Notifications' : 'Notifications, new messages'}
      testID="icon-bell"
      hitSlop={12}
      style={[atomicStyles.ml8, atomicStyles.mr20]}
      onPress={open}
    >
      <Bell fill={isDark ? baseColors.gray_700 : customColour || baseColors.white} />
    </KvPressable>
  );
}
