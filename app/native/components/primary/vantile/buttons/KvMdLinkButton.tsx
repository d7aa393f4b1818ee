import {type ReactNode, useState} from 'react';
import {Animated, View} from 'react-native';
import {ChevronDown} from '#/components/icons/ChevronDown';
import {ChevronUp} from '#/components/icons/ChevronUp';
import {atomicStyles} from '../atomicStyles';
import {KvSize15Weight520, TypographyColors} from '../typography';
import {KvPressable} from './KvPressable';
import {usePressSpring} from './usePressSpring';

type Props = {
  children?: ReactNode;
  onPress: () => void;
  disabled?: boolean;
  /** The most lines to show; 0 shows them all. */
  numberOfLines?: number;
  testID?: string;
};

/** A short link that shows the present choice; its chevron turns with every press. */
export function KvMdLinkButton({children, onPress, disabled = false, numberOfLines, testID}: Props) {
  const [isExpanded, setExpanded] = useState(false);
  const {scale, onPressIn, onPressOut} = usePressSpring();
  const color = disabled ? TypographyColors.low_contrast : TypographyColors.primary;
  function press() {
    setExpanded(!isExpanded);
    onPress();
  }
  return (
    <KvPressable
      role="button"
      testID={testID}
      disabled={disabled}
      onPress={press}
      onPressIn={onPressIn}
      onPressOut={onPressOut}
    >
      <Animated.View style={[atomicStyles.flexRowVerticalCenter, {width: 60, transform: [{scale}]}]}>
        <KvSize15Weight520 color={color} truncate={numberOfLines}>
          {children}
        </KvSize15Weight520>
        {isExpanded ? (
          <View style={atomicStyles.ml4}>
            <ChevronUp width={12} height={12} fill={color} />
          </View>
        ) : (
          <ChevronDown width={16} height={16} fill={color} />
        )}
      </Animated.View>
    </KvPressable>
  );
}
