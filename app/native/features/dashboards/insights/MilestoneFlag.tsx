import {Path, Svg} from 'react-native-svg';
import {baseColors} from '#/components/primary/vantile/baseColors';

/** A small flag on a mound. */
export const MilestoneFlag = ({width = 11, height = 15}: {width?: number; height?: number}) => (
  <Svg aria-hidden width={width} height={height} viewBox="0 0 11 15">
    <Path d="M7.6 1 .3 4.2l7.3 3.2z" fill={baseColors.red_600} />
    <Path d="M8.1.7v13" stroke="#8A5A36" strokeWidth={1.1} strokeLinecap="round" />
    <Path d="M5.2 15a2.9 2.6 0 0 1 5.8 0z" fill={baseColors.gray_400} />
  </Svg>
);
