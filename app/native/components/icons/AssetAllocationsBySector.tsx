/*
 * Draws a gray factory glyph; its colour is fixed here, while the caller's props go to Drawing
 * alone.
 */
import {__iconData as factory} from 'lucide-react-native/icons/factory';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps} from './Drawing';

export const AssetAllocationsBySector = (props: IconProps) => (
  <Drawing {...props}>
    <Glyph icon={factory} color={baseColors.gray_700} />
  </Drawing>
);
