/*
 * Draws an orange pill with the word NEW built from three separate letter glyphs, so no font is
 * involved.
 */
import {__iconData as letterE} from 'lucide-react-native/icons/letter-e';
import {__iconData as letterN} from 'lucide-react-native/icons/letter-n';
import {__iconData as letterW} from 'lucide-react-native/icons/letter-w';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Outline} from './Drawing';

/**
 * The pill fills the 36 by 18 viewBox with end radius 9, half its height. Letters are placed by
 * hand at x 9.13, 17.13 and 26, since nothing here spaces them automatically.
 */
export const New = (props: IconProps) => (
  <Drawing width={36} height={18} viewBox="0 0 36 18" {...props}>
    <Outline
      d="M9 0h18a9 9 0 0 1 9 9v0a9 9 0 0 1-9 9h-18a9 9 0 0 1-9-9v-0a9 9 0 0 1 9-9z"
      fill={baseColors.orange_600}
    />
    <Glyph icon={letterN} color={baseColors.white} stroke={3} x={9.13} y={9} size={8.5} />
    <Glyph icon={letterE} color={baseColors.white} stroke={3} x={17.13} y={9} size={8.5} />
    <Glyph icon={letterW} color={baseColors.white} stroke={3} x={26} y={9} size={8.5} />
  </Drawing>
);
