/*
 * Draws a wide picture of a move: a grey layers tile on the left, an arrow, and a larger orange
 * tile on the right.
 */
import {__iconData as layers} from 'lucide-react-native/icons/layers';
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Glyph, type IconProps, Outline, Tile} from './Drawing';

/**
 * Coordinates are in the 168 by 96 viewBox and x, y are centres: the left tile covers 6 to 66, the
 * arrow 74 to 90, the right tile 98 to 166. Resizing one part means rechecking these gaps.
 */
export const MoveAssetBig = (props: IconProps) => (
  <Drawing width={168} height={96} viewBox="0 0 168 96" {...props}>
    <Tile color={baseColors.gray_100} x={36} y={48} size={60} />
    <Glyph icon={layers} color={baseColors.gray_600} stroke={1.5} x={36} y={48} size={32} />
    <Outline d="M74 48h16M83.5 41.5l6.5 6.5-6.5 6.5" color={baseColors.gray_500} stroke={2.5} />
    <Tile color={baseColors.orange_600} x={132} y={48} size={68} />
    <Outline
      d="M119.58 30h5.04a1.98 1.98 0 0 1 1.98 1.98v32.04a1.98 1.98 0 0 1-1.98 1.98h-5.04a1.98 1.98 0 0 1-1.98-1.98v-32.04a1.98 1.98 0 0 1 1.98-1.98zM129.3 47.1v-6.5a10.6 10.6 0 0 1 10.6-10.6h6.5v6.5a10.6 10.6 0 0 1-10.6 10.6zM129.3 48.9v6.5a10.6 10.6 0 0 0 10.6 10.6h6.5v-6.5a10.6 10.6 0 0 0-10.6-10.6z"
      fill={baseColors.white}
    />
  </Drawing>
);
