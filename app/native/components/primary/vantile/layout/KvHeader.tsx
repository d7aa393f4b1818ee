import {StyleSheet, View} from 'react-native';
import {baseColors, kvLightColors} from '../baseColors';

/** Lies behind a header that shall not let the page through. */
export const KvHeader = ({variant}: {variant?: 'kvLight'}) => (
  <View
    style={[
      StyleSheet.absoluteFill,
      {backgroundColor: variant === 'kvLight' ? baseColors.bg : kvLightColors.white},
    ]}
  />
);
