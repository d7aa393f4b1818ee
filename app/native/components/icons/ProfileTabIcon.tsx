/*
 * Draws a rounded profile card for a tab at a fixed 21 by 20, filled orange when focused and
 * outlined in grey otherwise.
 */
import {baseColors} from '../primary/vantile/baseColors';
import {Drawing, Outline} from './Drawing';

/**
 * In the focused path the head and bar run in the opposite direction to the card, which leaves
 * them as holes in the fill.
 */
export const ProfileTabIcon = ({isFocused = false}: {isFocused?: boolean}) => (
  <Drawing width={21} height={20} viewBox="0 0 21 20">
    {isFocused ? (
      <Outline
        d="M6.5 2h8a4 4 0 0 1 4 4v8a4 4 0 0 1-4 4h-8a4 4 0 0 1-4-4V6a4 4 0 0 1 4-4zM10.5 5.7a2.3 2.3 0 1 0 0 4.6a2.3 2.3 0 0 0 0-4.6zM7.75 13.25a.75.75 0 0 0 0 1.5h5.5a.75.75 0 0 0 0-1.5z"
        fill={baseColors.orange_600}
      />
    ) : (
      <Outline
        d="M6.5 2h8a4 4 0 0 1 4 4v8a4 4 0 0 1-4 4h-8a4 4 0 0 1-4-4V6a4 4 0 0 1 4-4zM10.5 5.7a2.3 2.3 0 1 1 0 4.6a2.3 2.3 0 0 1 0-4.6zM7.75 14h5.5"
        color={baseColors.gray_600}
        stroke={1.5}
      />
    )}
  </Drawing>
);
