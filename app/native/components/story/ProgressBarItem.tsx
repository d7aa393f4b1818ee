import {useEffect, useEffectEvent, useReducer} from 'react';
import {StyleSheet, View} from 'react-native';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {PROGRESS, progressBarReducer} from './progressBarReducer';

export type BarStyle = {barActiveColor?: string; barInActiveColor?: string; barHeight?: number};

type Props = {
  enableProgress: boolean;
  duration: number;
  barStyle?: BarStyle;
  /** The bar that fills now. */
  progressIndex: number;
  currentIndex: number;
  onChangePosition: () => void;
};

export function ProgressBarItem(props: Props) {
  const {enableProgress, duration, barStyle, progressIndex, currentIndex, onChangePosition} = props;
  const {
    barActiveColor = baseColors.blue_600,
    barInActiveColor = baseColors.gray_200,
    barHeight = 2,
  } = barStyle ?? {};
  return (
    <View style={[styles.bar, {height: barHeight, backgroundColor: barInActiveColor}]}>
      {currentIndex < progressIndex && <View style={{flex: 1, backgroundColor: barActiveColor}} />}
      {currentIndex === progressIndex && (
        <Filling
          isRunning={enableProgress}
          duration={duration}
          color={barActiveColor}
          onFull={onChangePosition}
        />
      )}
    </View>
  );
}

type FillingProps = {isRunning: boolean; duration: number; color: string; onFull: () => void};

/** Begins empty each time its page is shown. */
function Filling({isRunning, duration, color, onFull}: FillingProps) {
  const [{progress}, dispatch] = useReducer(progressBarReducer, {progress: 0});

  const show = useEffectEvent((share: number) => {
    // After a pause the page's time starts anew, and the bar stays where it is until the time has caught up.
    if (share > progress) dispatch({type: PROGRESS, payload: share});
    if (share === 100) onFull();
  });
  useEffect(() => {
    if (!isRunning) return;
    const start = Date.now();
    let timer: ReturnType<typeof setTimeout>;
    function wait(share: number) {
      if (share === 100) return;
      const due = start + Math.ceil(((share + 1) * duration) / 100);
      timer = setTimeout(() => {
        const reached = Math.min(100, Math.floor(((Date.now() - start) * 100) / duration));
        show(reached);
        wait(reached);
      }, due - Date.now());
    }
    wait(0);
    return () => clearTimeout(timer);
  }, [isRunning, duration]);

  return <View style={{width: `${progress}%`, height: '100%', backgroundColor: color}} />;
}

const styles = StyleSheet.create({bar: {flex: 1, borderRadius: 20, overflow: 'hidden'}});
