import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline, Tile} from './Drawing';

export const BasicDetails = ({
  width = 44,
  height = 44,
  fill = baseColors.gray_50,
  iconColor = baseColors.gray_600,
}: IconProps & {iconColor?: string}) => (
  <Drawing width={width} height={height} viewBox="0 0 44 44">
    <Tile round color={fill} x={22} y={22} size={44} />
    <Outline
      d="M17 12.5h10a2.5 2.5 0 0 1 2.5 2.5v14a2.5 2.5 0 0 1-2.5 2.5H17a2.5 2.5 0 0 1-2.5-2.5V15a2.5 2.5 0 0 1 2.5-2.5zM18.2 18h7.6M18.2 22h5.4M18.2 26h3.2"
      color={iconColor}
      stroke={1.6}
    />
  </Drawing>
);
