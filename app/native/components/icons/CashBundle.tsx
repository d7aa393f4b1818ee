/*
 * Draws three overlapping green banknotes on an 80 by 36 grid, back to front, with a rupee sign on
 * the nearest.
 */
import {__iconData as indianRupee} from 'lucide-react-native/icons/indian-rupee';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Outline, Tile} from './Drawing';

/**
 * Each note sits 5 units left of and 4.5 below the one behind. The white shapes extend 1.3 units
 * past the next note on every side, which keeps the greens apart. The front note spans 9 to 61 and
 * 10.5 to 34.5, so its centre, 35 by 22.5, places the disc and rupee; move them together.
 */
export const CashBundle = (props: IconProps) => (
  <Drawing width={80} height={36} viewBox="0 0 80 36" {...props}>
    <Outline
      d="M22.5 1.5h45a3.5 3.5 0 0 1 3.5 3.5v17a3.5 3.5 0 0 1-3.5 3.5h-45a3.5 3.5 0 0 1-3.5-3.5v-17a3.5 3.5 0 0 1 3.5-3.5z"
      fill={baseColors.green_200}
    />
    <Outline
      d="M17.3 4.7h45.4a4.6 4.6 0 0 1 4.6 4.6v17.4a4.6 4.6 0 0 1-4.6 4.6h-45.4a4.6 4.6 0 0 1-4.6-4.6v-17.4a4.6 4.6 0 0 1 4.6-4.6z"
      fill={baseColors.white}
    />
    <Outline
      d="M17.5 6h45a3.5 3.5 0 0 1 3.5 3.5v17a3.5 3.5 0 0 1-3.5 3.5h-45a3.5 3.5 0 0 1-3.5-3.5v-17a3.5 3.5 0 0 1 3.5-3.5z"
      fill={baseColors.green_500}
    />
    <Outline
      d="M12.3 9.2h45.4a4.6 4.6 0 0 1 4.6 4.6v17.4a4.6 4.6 0 0 1-4.6 4.6h-45.4a4.6 4.6 0 0 1-4.6-4.6v-17.4a4.6 4.6 0 0 1 4.6-4.6z"
      fill={baseColors.white}
    />
    <Outline
      d="M12.5 10.5h45a3.5 3.5 0 0 1 3.5 3.5v17a3.5 3.5 0 0 1-3.5 3.5h-45a3.5 3.5 0 0 1-3.5-3.5v-17a3.5 3.5 0 0 1 3.5-3.5z"
      fill={baseColors.green_600}
    />
    <Tile round color={baseColors.green_200} x={35} y={22.5} size={15} />
    <Glyph icon={indianRupee} color={baseColors.green_700} stroke={2.75} x={35} y={22.5} size={9.5} />
    <Outline d="M16 22.5h.01M54 22.5h.01" color={baseColors.green_200} stroke={3.5} />
  </Drawing>
);
