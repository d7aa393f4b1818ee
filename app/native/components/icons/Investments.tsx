/*
 * Draws a briefcase in gray_700; with no width or height given here, sizing rests with props and
 * Drawing.
 */
import {__iconData as briefcaseBusiness} from 'lucide-react-native/icons/briefcase-business';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const Investments = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={briefcaseBusiness} color={baseColors.gray_700} />
  </Drawing>
);
