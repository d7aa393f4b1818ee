import {View} from 'react-native';
import {baseColors} from '#/components/primary/vantile/baseColors';

/** Stands between two texts of one line. */
export const KvDotSeparator = () => <View style={dot} />;

const dot = {
  width: 3,
  height: 3,
  borderWidth: 2,
  borderRadius: 3,
  borderColor: baseColors.gray_400,
  alignSelf: 'center',
  marginHorizontal: 6,
} as const;
