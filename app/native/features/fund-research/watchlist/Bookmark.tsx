/*
 * Draws a bookmark button that keeps no state of its own. A press only calls onPress, and the
 * colours and the pressed state change when the parent passes another isOn.
 */
import type {StyleProp, ViewStyle} from 'react-native';
import {BookmarkIcon} from '#/components/icons/BookmarkIcon';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';

/**
 * A style that is passed replaces the default padding; it isn't added to it.
 */
type Props = {isOn: boolean; onPress: () => void; testID?: string; style?: StyleProp<ViewStyle>};

/** A bookmark that is filled if the fund is on the watchlist. */
export const Bookmark = ({
  isOn,
  onPress,
  testID = 'pressable-bookmark',
  style = atomicStyles.pa12,
}: Props) => (
  <KvPressable
    role="button"
    aria-label="Watchlist"
    aria-pressed={isOn}
    testID={testID}
    style={style}
    onPress={onPress}
  >
    <BookmarkIcon
      strokeColor={isOn ? baseColors.blue_600 : baseColors.gray_800}
      fillColor={isOn ? baseColors.blue_600 : baseColors.white}
    />
  </KvPressable>
);
