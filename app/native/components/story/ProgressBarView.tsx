import {type ImageSourcePropType, StyleSheet, View} from 'react-native';
import {type BarStyle, ProgressBarItem} from './ProgressBarItem';

type Props = {
  enableProgress: boolean;
  images: ImageSourcePropType[];
  duration: number;
  barStyle?: BarStyle;
  /** The bar that fills now; past the last one all are full. */
  progressIndex: number;
  onChange: (index: number) => void;
};

/** A bar for each page. */
export const ProgressBarView = ({images, progressIndex, onChange, ...bar}: Props) => (
  <View style={styles.row}>
    {images.map((_picture, index) => (
      <ProgressBarItem
        key={index}
        {...bar}
        progressIndex={progressIndex}
        currentIndex={index}
        onChangePosition={() => onChange(index + 1)}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({row: {flex: 1, flexDirection: 'row', gap: 4, paddingHorizontal: 12}});
