/*
 * A green banknote with a rupee sign at its centre (14, 11) and a small mark near each side edge.
 * The same rounded rectangle path is drawn twice, fill first and border second, so edit both
 * copies together.
 */
import {__iconData as indianRupee} from 'lucide-react-native/icons/indian-rupee';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Outline} from './Drawing';

export const RupeeNote = (props: IconProps) => (
  <Drawing width={28} height={22} viewBox="0 0 28 22" {...props}>
    <Outline
      d="M4 3h20a3 3 0 0 1 3 3v10a3 3 0 0 1-3 3h-20a3 3 0 0 1-3-3v-10a3 3 0 0 1 3-3z"
      fill={baseColors.green_200}
    />
    <Outline
      d="M4 3h20a3 3 0 0 1 3 3v10a3 3 0 0 1-3 3h-20a3 3 0 0 1-3-3v-10a3 3 0 0 1 3-3z"
      color={baseColors.green_700}
      stroke={1.5}
    />
    <Glyph icon={indianRupee} color={baseColors.green_700} stroke={3} x={14} y={11} size={9.5} />
    <Outline d="M5 11h.01M23 11h.01" color={baseColors.green_700} stroke={2} />
  </Drawing>
);
