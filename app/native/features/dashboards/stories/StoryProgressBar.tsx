import {useNavigation} from '@react-navigation/native';
import {useState} from 'react';
import {Animated, StyleSheet, View} from 'react-native';
import {InputClose} from '#/components/icons/InputClose';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {useOnMount} from '#/state/hooks';

type Props = {
  segments: number;
  activeIndex: number;
  /** Milliseconds for each page. */
  duration?: number;
  setActiveIndex: (next: (index: number) => number) => void;
};

/** A progress bar for each page of a story. When a bar is full it turns the page. Also contains the close button. */
export function StoryProgressBar({segments, activeIndex, duration = 5000, setActiveIndex}: Props) {
  const navigation = useNavigation();
  const turnPage = () => setActiveIndex(index => Math.min(index + 1, segments - 1));
  return (
    <View style={[a.flexRow, a.gap4, a.px16, a.pt12, a.zIndex1]}>
      {Array.from({length: segments}, (_, index) => (
        <View key={index} testID="progress-bar" style={[styles.segment, index < activeIndex && a.bgWhite]}>
          {index === activeIndex && (
            <Running testID={`progress-bar-${index}`} duration={duration} onFull={turnPage} />
          )}
        </View>
      ))}
      <KvPressable
        role="button"
        aria-label="Close"
        testID="close-button"
        style={styles.close}
        onPress={() => navigation.goBack()}
      >
        <InputClose fill={baseColors.white} />
      </KvPressable>
    </View>
  );
}

function Running({testID, duration, onFull}: {testID: string; duration: number; onFull: () => void}) {
  const [progress] = useState(() => new Animated.Value(0));
  useOnMount(() => {
    const run = Animated.timing(progress, {toValue: 1, duration, useNativeDriver: false});
    run.start();
    const turn = setTimeout(onFull, duration);
    return () => {
      run.stop();
      clearTimeout(turn);
    };
  });
  const width = progress.interpolate({inputRange: [0, 1], outputRange: ['0%', '100%']});
  return <Animated.View testID={testID} style={[a.fullHeight, a.bgWhite, {width}]} />;
}

const styles = StyleSheet.create({
  segment: {flex: 1, height: 3, borderRadius: 2, overflow: 'hidden', backgroundColor: baseColors.white_300},
  close: {position: 'absolute', top: 15, left: 0, padding: 16},
});
