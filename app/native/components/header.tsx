import type {StackNavigationOptions} from '@react-navigation/stack';
import {Pressable, View} from 'react-native';
import {ChevronLeft} from './icons/ChevronLeft';
import {InputClose} from './icons/InputClose';
import {atomicStyles} from './primary/vantile/atomicStyles';
import {OverRiddenBackButton} from './primary/vantile/buttons/OverRiddenBackButton';
import {getDefaultHeaderProps} from './primary/vantile/layout/getDefaultHeaderProps';
import {KvSize14Weight520, TypographyColors} from './primary/vantile/typography';

type Header = StackNavigationOptions & {
  /** "library" is the navigation's own arrow, which shows when there is a screen to go back to. */
  left?: 'back' | 'close' | 'library' | 'none';
  /** Called by the header's left button instead of going back. */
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
  ...getDefaultHeaderProps(),
  title: '',
  headerBackAccessibilityLabel: 'Back',
  headerBackImage: () => (
    <View style={atomicStyles.px10}>
      <ChevronLeft />
    </View>
  ),
  headerLeft: {
    back: () => <OverRiddenBackButton isCustomBackEnabled={!!onLeft} navigateToCustomBack={onLeft} />,
    close: () => (
      <OverRiddenBackButton
        label="Close"
        icon={<InputClose />}
        isCustomBackEnabled={!!onLeft}
        navigateToCustomBack={onLeft}
      />
    ),
    library: undefined,
    none: nothing,
  }[left],
  ...(right === 'none' && {headerRight: nothing}),
  ...options,
});

export const HeaderButton = (props: {label: string; testID?: string; onPress: () => void}) => (
  <Pressable role="button" testID={props.testID} style={atomicStyles.pa16} onPress={props.onPress}>
    <KvSize14Weight520 color={TypographyColors.base}>{props.label}</KvSize14Weight520>
  </Pressable>
);
