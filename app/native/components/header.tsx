import {useNavigation} from '@react-navigation/native';
import type {StackNavigationOptions} from '@react-navigation/stack';
import {Pressable, Text} from 'react-native';
import {alert} from '#/platform/alert';
import {SUPPORT_EMAIL, SUPPORT_PHONE} from '#/services/config';
import {atomicStyles} from './primary/vantile/atomicStyles';
import {TypographyColors, textStyles} from './primary/vantile/typography';

type Header = StackNavigationOptions & {
  /** "library" is the navigation's own arrow, which shows when there is a screen to go back to. */
  left?: 'back' | 'close' | 'library' | 'none';
  /** In place of going back. */
  onLeft?: () => void;
  right?: 'help' | 'none';
};

const nothing = () => null;

/** A screen's header: with a way back, no title and nothing on the right, unless told otherwise. */
export const header = ({
  left = 'back',
  onLeft,
  right = 'none',
  ...options
}: Header = {}): StackNavigationOptions => ({
  title: '',
  headerTransparent: true,
  headerShadowVisible: false,
  headerLeft: {
    back: () => <BackButton label="Back" onPress={onLeft} />,
    close: () => <BackButton label="Close" onPress={onLeft} />,
    library: undefined,
    none: nothing,
  }[left],
  headerRight: right === 'help' ? () => <HeaderButton label="Help" onPress={showHelp} /> : nothing,
  ...options,
});

const showHelp = () => alert('Help', `Call ${SUPPORT_PHONE.display} or write to ${SUPPORT_EMAIL}.`);

function BackButton({label, onPress}: {label: string; onPress?: () => void}) {
  const navigation = useNavigation();
  return <HeaderButton label={label} testID="back-button" onPress={onPress ?? navigation.goBack} />;
}

export const HeaderButton = (props: {label: string; testID?: string; onPress: () => void}) => (
  <Pressable role="button" testID={props.testID} style={atomicStyles.pa16} onPress={props.onPress}>
    <Text style={[textStyles.KvSize14Weight520, {color: TypographyColors.base}]}>{props.label}</Text>
  </Pressable>
);
