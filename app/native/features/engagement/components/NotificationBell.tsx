import {useNavigation} from '@react-navigation/native';
import {NotificationIcon} from '#/components/icons/NotificationIcon';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvPressable} from '#/components/primary/vantile/KvPressable';

/** The way to the inbox, in a header: white unless told otherwise. */
export function NotificationBell({isDark = false, customColour = ''}) {
  const navigation = useNavigation();
  return (
    <KvPressable
      role="button"
      aria-label="Notifications"
      testID="icon-bell"
      hitSlop={12}
      style={[atomicStyles.ml8, atomicStyles.mr20]}
      onPress={() => navigation.navigate('notifications')}
    >
      <NotificationIcon fill={isDark ? baseColors.gray_700 : customColour || baseColors.white} />
    </KvPressable>
  );
}
