/*
 * Draws a hand holding coins in gray_700, a different glyph from the banknote used by
 * InvestLumpSumpIcon.
 */
import {__iconData as handCoins} from 'lucide-react-native/icons/hand-coins';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const InvestmentLumSumpIcon = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={handCoins} color={baseColors.gray_700} />
  </Drawing>
);
