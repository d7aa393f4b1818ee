import {type ReactNode, useState} from 'react';
import {Animated, StyleSheet, View} from 'react-native';
import {Ellipse, G, Svg} from 'react-native-svg';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {useColumnSize} from '#/platform/column';
import {nativeDriver} from '#/platform/nativeDriver';
import {useOnMount} from '#/state/hooks';

/** The leaves' positions, in degrees from the bottom of the wreath. */
const LEAVES = [16, 31, 46, 61, 76, 91, 106, 121, 136];

/** Draws a wreath around its children. It opens once. */
export function Laurel({children}: {children: ReactNode}) {
  const size = Math.max(useColumnSize().width * 0.7, 256);
  const [grown] = useState(() => new Animated.Value(0));
  useOnMount(() => {
    const grow = Animated.timing(grown, {toValue: 1, duration: 900, useNativeDriver: nativeDriver});
    grow.start();
    return () => grow.stop();
  });
  const scale = grown.interpolate({inputRange: [0, 1], outputRange: [0.8, 1]});
  return (
    <View style={[a.centerAlign, a.justifyContentCenter, a.gap8, {width: size, height: size}]}>
      <Animated.View aria-hidden style={[StyleSheet.absoluteFill, {opacity: grown, transform: [{scale}]}]}>
        <Svg width={size} height={size} viewBox="-100 -100 200 200">
          {[1, -1].flatMap(side =>
            LEAVES.map(angle => (
              <G key={side * angle} transform={`scale(${side} 1) rotate(${angle}) translate(0 80)`}>
                <Ellipse cx={-10} rx={10} ry={3.6} transform="rotate(-24)" fill={baseColors.yellow_600} />
                <Ellipse cx={-10} rx={10} ry={3.6} transform="rotate(38)" fill={baseColors.yellow_700} />
              </G>
            )),
          )}
        </Svg>
      </Animated.View>
      {children}
    </View>
  );
}
