import type {ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '../atomicStyles';
import {KvSize16Weight520} from '../typography';
import {KvPressable} from './KvPressable';

type Props = {
  onPress?: () => void;
  label: string;
  labelColor?: string;
  testID?: string;
  prefixIcon?: ReactNode;
  suffixIcon?: ReactNode;
  textAlign?: 'left' | 'center' | 'right';
};

/** A white row for what can be done with an account, such as logging out. */
export const ActionButton = ({
  onPress,
  label,
  labelColor,
  testID,
  prefixIcon,
  suffixIcon,
  textAlign = 'center',
}: Props) => (
  <KvPressable
    role="button"
    testID={`button-${testID}`}
    onPress={onPress}
    style={[
      atomicStyles.flexOne,
      atomicStyles.flexRow,
      atomicStyles.alignItemsCenter,
      atomicStyles.justifyContentCenter,
      atomicStyles.px16,
      atomicStyles.py14,
      atomicStyles.br13,
      atomicStyles.bgWhite,
    ]}
  >
    {prefixIcon && <View testID="icon-action-prefix">{prefixIcon}</View>}
    <View style={atomicStyles.flexOne}>
      <KvSize16Weight520 color={labelColor} textAlign={textAlign}>
        {label}
      </KvSize16Weight520>
    </View>
    {suffixIcon && <View testID="icon-action-suffix">{suffixIcon}</View>}
  </KvPressable>
);
