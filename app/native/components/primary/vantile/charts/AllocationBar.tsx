import {View} from 'react-native';
import {atomicStyles} from '../atomicStyles';
import {baseColors} from '../baseColors';
import {ALLOCATION_BAR_BLOCK_HEIGHT, ALLOCATION_BAR_BLOCK_SPACE} from '../constants';

type Props = {
  data: readonly {percentage: number; color?: string}[];
  defaultColor?: string;
  blockHeight?: number;
  spaceBetweenBlock?: number;
};

const RADIUS = 12;

/** Parts of a whole side by side, each as wide as its share. */
export function AllocationBar({
  data,
  defaultColor = baseColors.gray_100,
  blockHeight = ALLOCATION_BAR_BLOCK_HEIGHT,
  spaceBetweenBlock = ALLOCATION_BAR_BLOCK_SPACE,
}: Props) {
  const blocks = data.filter(({percentage}) => percentage > 0);
  const total = blocks.reduce((sum, {percentage}) => sum + percentage, 0);
  return (
    <View style={atomicStyles.flexRow}>
      {blocks.map(({percentage, color = defaultColor}, place) => (
        <View
          key={place}
          style={{
            // Weights that come to less than 1 would leave a part of the row empty.
            flex: (100 * percentage) / total,
            height: blockHeight,
            marginLeft: spaceBetweenBlock,
            backgroundColor: color,
            ...(place === 0 && {borderTopLeftRadius: RADIUS, borderBottomLeftRadius: RADIUS}),
            ...(place === blocks.length - 1 && {
              borderTopRightRadius: RADIUS,
              borderBottomRightRadius: RADIUS,
            }),
          }}
        />
      ))}
    </View>
  );
}
