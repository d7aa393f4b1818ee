import {__iconData as questionMark} from 'lucide-react-native/icons/question-mark';
import {__iconData as treePalm} from 'lucide-react-native/icons/tree-palm';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const WhatIfRetirement = (props: IconProps) => (
  <Drawing width={101} height={101} {...props}>
    <Tile round color={baseColors.light_green} size={22} />
    <Glyph icon={treePalm} fill={baseColors.white} size={12.5} />
    <Glyph icon={treePalm} color={baseColors.gray_800} stroke={1.2} size={12.5} />
    <Tile round color={baseColors.white} x={18.5} y={17.5} size={9} />
    <Tile round color={baseColors.green_600} x={18.5} y={17.5} size={6.5} />
    <Glyph icon={questionMark} color={baseColors.white} stroke={3.5} x={18.5} y={17.5} size={4.29} />
  </Drawing>
);
