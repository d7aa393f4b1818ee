/*
 * Draws a light bulb outline in fixed gray; the caller's props configure only the surrounding
 * Drawing.
 */
import {__iconData as lightbulb} from 'lucide-react-native/icons/lightbulb';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const Bulb = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={lightbulb} color={baseColors.gray_700} />
  </Drawing>
);
