import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline, Tile} from './Drawing';

export const BankAccounts = ({
  width = 44,
  height = 44,
  fill = baseColors.gray_50,
  iconColor = baseColors.gray_600,
}: IconProps & {iconColor?: string}) => (
  <Drawing width={width} height={height} viewBox="0 0 44 44">
    <Tile round color={fill} x={22} y={22} size={44} />
    <Outline
      d="M13 19.2 22 13.5l9 5.7zM16 22.4v5.2M22 22.4v5.2M28 22.4v5.2M13 30.8h18"
      color={iconColor}
      stroke={1.6}
    />
  </Drawing>
);
