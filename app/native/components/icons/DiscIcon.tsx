/*
 * Draws a caller's path over a filled disc, on a grid that stays 44 units whatever the width and
 * height.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, type IconProps, Outline, Tile} from './Drawing';

/**
 * Here fill colours the disc, so iconColor exists to colour the line drawing separately.
 */
export type DiscIconProps = IconProps & {iconColor?: string};

/** A line drawing on a disc of 44 units. */
export const DiscIcon = ({
  width = 44,
  height = 44,
  fill = baseColors.gray_50,
  iconColor = baseColors.gray_600,
  d,
  stroke = 1.6,
}: DiscIconProps & {d: string; stroke?: number}) => (
  <Drawing width={width} height={height} viewBox="0 0 44 44">
    <Tile round color={fill} x={22} y={22} size={44} />
    <Outline d={d} color={iconColor} stroke={stroke} />
  </Drawing>
);
