import {Circle, Path, Rect} from 'react-native-svg';
import {Drawing, type IconProps} from './Drawing';

/** Stands for a fund that hasn't been chosen yet. */
export const MutualFundIcon = ({width = 44, height = 45, fill = 'none'}: IconProps) => (
  <Drawing width={width} height={height} fill={fill} viewBox="0 0 44 45">
    <Circle cx={14.5} cy={15} r={6} fill="#CACACA" />
    <Path d="M29.5 9l6.5 11.5H23z" fill="#E2E2E2" />
    <Rect x={9} y={24.5} width={11} height={11} rx={2} fill="#C0C0C0" />
    <Path d="M29.5 23.4l2 4.3 4.7.6-3.5 3.2.9 4.6-4.1-2.3-4.1 2.3.9-4.6-3.5-3.2 4.7-.6z" fill="#D2D2D2" />
  </Drawing>
);
