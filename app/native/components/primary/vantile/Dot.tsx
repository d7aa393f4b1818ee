import {View} from 'react-native';

type Props = {
  size?: number;
  color?: string;
  paddingHorizontal?: number;
};

/** Marks an entry of a chart's legend, or stands between two texts. */
export const Dot = ({size = 12, color, paddingHorizontal = 0}: Props) => (
  <View
    style={{
      width: size,
      height: size,
      borderRadius: 50,
      marginHorizontal: paddingHorizontal,
      backgroundColor: color,
    }}
  />
);
