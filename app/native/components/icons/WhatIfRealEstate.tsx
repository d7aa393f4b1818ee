import {__iconData as house} from 'lucide-react-native/icons/house';
import {__iconData as questionMark} from 'lucide-react-native/icons/question-mark';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Tile} from './Drawing';

export const WhatIfRealEstate = (props: IconProps) => (
  <Drawing width={101} height={101} {...props}>
    <Tile round color={baseColors.old_lace} size={22} />
    <Glyph icon={house} fill={baseColors.white} size={12.5} />
    <Glyph icon={house} color={baseColors.gray_800} stroke={1.2} size={12.5} />
    <Tile round color={baseColors.white} x={18.5} y={17.5} size={9} />
    <Tile round color={baseColors.orange_600} x={18.5} y={17.5} size={6.5} />
    <Glyph icon={questionMark} color={baseColors.white} stroke={3.5} x={18.5} y={17.5} size={4.29} />
  </Drawing>
);
