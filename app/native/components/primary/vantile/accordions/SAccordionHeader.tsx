import type {ReactNode} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';
import {ChevronDown} from '#/components/icons/ChevronDown';
import {ChevronUp} from '#/components/icons/ChevronUp';
import {BORDER_RADIUS} from '#/domain/numbers';
import {atomicStyles} from '../atomicStyles';
import {KvPressable} from '../buttons/KvPressable';

export type HeaderProps = {
  children?: ReactNode;
  /** Set by the item, like `onClick`. */
  isOpened?: boolean;
  onClick?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  chevronStyle?: StyleProp<ViewStyle>;
};

export function SAccordionHeader({
  children,
  isOpened = false,
  onClick,
  containerStyle,
  chevronStyle,
}: HeaderProps) {
  const lowerRadius = isOpened ? 0 : BORDER_RADIUS;
  return (
    <KvPressable role="button" aria-expanded={isOpened} onPress={onClick}>
      <View
        style={[
          atomicStyles.flexRow,
          atomicStyles.justifyContentSpaceBetween,
          atomicStyles.bgWhite,
          {borderTopLeftRadius: 16, borderTopRightRadius: 16},
          containerStyle,
          {borderBottomLeftRadius: lowerRadius, borderBottomRightRadius: lowerRadius},
        ]}
      >
        {children}
        <View style={chevronStyle}>{isOpened ? <ChevronUp /> : <ChevronDown />}</View>
      </View>
    </KvPressable>
  );
}
