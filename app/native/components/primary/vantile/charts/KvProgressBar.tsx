import {View} from 'react-native';
import {PERCENT_MULTIPLIER} from '#/domain/numbers';
import {atomicStyles} from '../atomicStyles';
import {Progress} from './Progress';

type Props = {
  /** A percentage. */
  value: number;
  noOfSections?: number;
  colorValue?: string;
  trackColor?: string;
};

/** A thin bar for a share of a whole, in one piece or in equal sections. */
export function KvProgressBar({value, noOfSections = 1, colorValue, trackColor}: Props) {
  const max = Math.trunc(PERCENT_MULTIPLIER / noOfSections);
  const sections = Array.from({length: noOfSections}, (_, place) =>
    Math.min(Math.max(value - place * max, 0), max),
  );
  return (
    <View
      role="progressbar"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={value}
      style={atomicStyles.flexRow}
    >
      {sections.map((filled, place) => (
        <Progress
          key={place}
          value={filled}
          max={max}
          barColor={colorValue}
          trackColor={trackColor}
          oneAndOnly={noOfSections === 1}
          isFirst={noOfSections > 1 && place === 0}
          isLast={noOfSections > 1 && place === noOfSections - 1}
        />
      ))}
    </View>
  );
}
