/*
 * A four-pointed star in a solid colour or an orange gradient. Leaving `fill` undefined gives
 * gray, because the default applies before the falsy check.
 */
import {useId} from 'react';
import {LinearGradient, Stop} from 'react-native-svg';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline} from './Drawing';

/** An empty `fill` paints the orange gradient. */
export function VoiceRecommended({width = 16, height = 16, fill = baseColors.gray_800}: IconProps) {
  // Called on every render, as hooks require. The id is unique per instance, so several icons on
  // screen don't share a gradient.
  const gradient = useId();
  return (
    <Drawing width={width} height={height} viewBox="0 0 16 16">
      {!fill && (
        <LinearGradient
          id={gradient}
          x1={3.635}
          y1={-1.273}
          x2={8.545}
          y2={10.182}
          gradientUnits="userSpaceOnUse"
        >
          <Stop offset={0} stopColor="#F5AE24" />
          <Stop offset={1} stopColor="#F58024" />
        </LinearGradient>
      )}
      <Outline
        d="M8 0q1.28 6.72 8 8q-6.72 1.28 -8 8q-1.28 -6.72 -8 -8q6.72 -1.28 8 -8z"
        fill={fill || `url(#${gradient})`}
      />
    </Drawing>
  );
}
