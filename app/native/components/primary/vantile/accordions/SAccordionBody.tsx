import type {ReactNode} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';
import {atomicStyles} from '../atomicStyles';
import {baseColors} from '../baseColors';

/** Stands below an open header, and makes one card with it. */
export const SAccordionBody = ({
  children,
  containerStyle,
}: {
  children?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
}) => (
  <View
    style={[
      atomicStyles.pb16,
      {borderBottomLeftRadius: 16, borderBottomRightRadius: 16, borderTopColor: baseColors.gray_400},
      containerStyle,
    ]}
  >
    {children}
  </View>
);
