import type {ReactNode} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';
import {ChevronRight} from '#/components/icons/ChevronRight';
import {atomicStyles} from '../atomicStyles';
import {KvPressable} from '../buttons/KvPressable';

type Props<Id> = {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Shows a chevron and makes the card pressable. */
  isActionable?: boolean;
  onPress?: (id: Id) => void;
  /** Handed to `onPress`. */
  id?: Id;
  testID?: string;
  noPadding?: boolean;
  /** As wide and as high as the cards beside it. */
  sharesRow?: boolean;
};

export const Card = <Id,>({
  children,
  style,
  isActionable = false,
  onPress,
  id,
  testID = '',
  noPadding = false,
  sharesRow = false,
}: Props<Id>) => (
  <KvPressable
    testID={testID}
    style={sharesRow && atomicStyles.flexOne}
    // iOS reads a pressable as one element, and would hide the controls in it.
    accessible={isActionable}
    role={isActionable ? 'button' : undefined}
    tabIndex={isActionable ? 0 : -1}
    onPress={() => {
      if (isActionable) onPress?.(id as Id);
    }}
  >
    <View
      style={[
        atomicStyles.flexRow,
        atomicStyles.cardContainer,
        atomicStyles.bgWhite,
        sharesRow && atomicStyles.flexGrowOne,
        style,
        noPadding && noPaddingAtAll,
      ]}
    >
      <View style={atomicStyles.flexOne}>{children}</View>
      {isActionable && (
        <View style={atomicStyles.justifyContentCenter}>
          <ChevronRight />
        </View>
      )}
    </View>
  </KvPressable>
);

/** Names each edge and axis: with `padding: 0` alone, one that the caller sets would remain. */
const noPaddingAtAll = {
  padding: 0,
  paddingHorizontal: 0,
  paddingVertical: 0,
  paddingTop: 0,
  paddingBottom: 0,
  paddingLeft: 0,
  paddingRight: 0,
};
