import {LinearGradient} from 'expo-linear-gradient';
import type {ReactNode} from 'react';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';

export const PLAN_DARK = baseColors.darkBlue;

/** The gradient begins with the colour of whatever is above it. */
export const PlanBackdrop = ({children}: {children: ReactNode}) => (
  <LinearGradient
    colors={[PLAN_DARK, baseColors.cool_black]}
    locations={[0.2, 1]}
    start={{x: 0.48, y: 0}}
    end={{x: 0.52, y: 1}}
    style={[a.px12, a.pb28]}
  >
    {children}
  </LinearGradient>
);
