import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Outline} from './Drawing';

/** A ribbon, filled once the fund is on the watchlist. */
export const BookmarkIcon = ({
  strokeColor = baseColors.gray_800,
  fillColor = 'none',
}: {
  strokeColor?: string;
  fillColor?: string;
}) => (
  <Drawing width={20} height={20} viewBox="0 0 20 20">
    <Outline
      d="M6.5 2.5h7A2 2 0 0 1 15.5 4.5v13L10 13.8 4.5 17.5v-13a2 2 0 0 1 2-2z"
      color={strokeColor}
      fill={fillColor}
      stroke={1.6}
    />
  </Drawing>
);
