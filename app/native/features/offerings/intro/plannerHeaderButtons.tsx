import {View} from 'react-native';
import {ProfileIcon} from '#/components/icons/ProfileIcon';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {NotificationBell} from '#/features/engagement/components/NotificationBell';
import {useStackNavigation} from '#/state/hooks';

/** The bell and the way to the accounts, dark without a colour: the plan's tab has a light page and a dark one. */
export const plannerHeaderButtons = (color?: string) => ({
  headerLeft: () => (
    <View style={a.ml8}>
      <NotificationBell isDark={!color} customColour={color} />
    </View>
  ),
  headerRight: () => <AccountsButton color={color} />,
});

function AccountsButton({color}: {color?: string}) {
  const navigation = useStackNavigation();
  return (
    <KvPressable
      role="button"
      aria-label="Accounts"
      testID="icon-profile-tab"
      style={[a.px16, a.py10]}
      onPress={() => navigation.navigate('accounts')}
    >
      <ProfileIcon strokeColor={color} />
    </KvPressable>
  );
}
