import {View} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {CircleCheck} from '#/components/icons/CircleCheck';
import {Logout} from '#/components/icons/Logout';
import {ShieldZap} from '#/components/icons/ShieldZap';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {BaseStackCard} from '#/components/primary/vantile/cards/BaseStackCard';
import {type MenuEntry, MenuStackCards} from '#/components/primary/vantile/cards/MenuStackCards';
import {KvAlert} from '#/components/primary/vantile/sheets/KvAlert';

const say = (title: string) => () => KvAlert({title});

const endIcon = <ChevronRight />;
const validation = {
  item: {
    startIcon: <ShieldZap width={44} height={44} />,
    text: 'Kovantra',
    description: 'Account validation in progress',
    endIcon,
  },
  onClick: say('clicked full name'),
};

const singles = [
  {
    item: {startIcon: <Logout />, text: 'Logout', description: 'Logout action', endIcon},
    onClick: say('clicked logout'),
  },
  {
    item: {startIcon: <Logout />, text: 'Full Name', value: 'Test', endIcon},
    onClick: say('clicked full name'),
  },
  validation,
  validation,
];

const menu: MenuEntry[] = [
  {
    item: {startIcon: <Logout />, text: 'Personal Information', endIcon},
    onClick: say('Clicked personal Info'),
  },
  {
    item: {startIcon: <CircleCheck />, text: 'Notification Preferences', endIcon},
    onClick: say('Notification'),
  },
  {item: {text: 'Email', value: 'meera@example.com', endIcon}, onClick: say('Clicked Email')},
  {item: {text: 'Change Password', endIcon}, onClick: say('password click')},
  {
    item: {text: 'Biometric Login'},
    isSwitchCard: true,
    onClick: isOn => KvAlert({title: 'biometric toggle', message: JSON.stringify(isOn)}),
  },
  {item: {startIcon: <Logout />, text: 'Logout', endIcon}, onClick: say('clicked logout')},
];

export const StackCards = () => (
  <View>
    {singles.map((card, index) => (
      <View key={index} style={atomicStyles.my8}>
        <BaseStackCard {...card} />
      </View>
    ))}
    <View style={atomicStyles.my8}>
      <MenuStackCards listArray={menu} testID="TEST-STACK-0" />
    </View>
  </View>
);
