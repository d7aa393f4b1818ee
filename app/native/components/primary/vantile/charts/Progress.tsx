import {View} from 'react-native';
import {baseColors} from '../baseColors';

type Props = {
  value: number;
  max: number;
  isFirst?: boolean;
  isLast?: boolean;
  /** The bar has no other section. */
  oneAndOnly?: boolean;
  barColor?: string;
  trackColor?: string;
};

const leftCorners = {borderTopLeftRadius: 20, borderBottomLeftRadius: 25};
const rightCorners = {borderTopRightRadius: 20, borderBottomRightRadius: 25};

/** One section of a bar: its track, and how far it is filled. */
export function Progress({
  value,
  max,
  isFirst,
  isLast,
  oneAndOnly,
  barColor,
  trackColor = baseColors.gray_100,
}: Props) {
  const percent = (Math.trunc(value) / Math.trunc(max)) * 100;
  const startsBar = isFirst || oneAndOnly;
  return (
    <View
      style={[
        {flex: 1, height: 4, marginLeft: isFirst ? 0 : 2, backgroundColor: trackColor},
        startsBar && leftCorners,
        (isLast || oneAndOnly) && rightCorners,
      ]}
    >
      <View
        testID="progress-fill"
        style={[
          {height: 4, width: `${percent}%`, backgroundColor: barColor},
          startsBar && leftCorners,
          isLast && percent === 100 && rightCorners,
        ]}
      />
    </View>
  );
}
