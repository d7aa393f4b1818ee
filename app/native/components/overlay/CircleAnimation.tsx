import {Animated, View} from 'react-native';
import {Circle, Path, Svg} from 'react-native-svg';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {useSpin} from './useSpin';

/** The app's waiting circle. */
export const CircleAnimation = () => (
  <View style={[atomicStyles.loader, atomicStyles.centerAlign, atomicStyles.justifyContentCenter]}>
    <Animated.View style={useSpin()}>
      <Svg width={48} height={48} viewBox="0 0 48 48" fill="none" strokeWidth={4} strokeLinecap="round">
        <Circle cx={24} cy={24} r={20} stroke={baseColors.gray_300} />
        <Path d="M24 4a20 20 0 0 1 20 20" stroke={baseColors.orange_600} />
      </Svg>
    </Animated.View>
  </View>
);
