/*
 * Gives DiscIcon a card with a small portrait and two text lines; path and stroke follow the
 * spread, so callers can't override them.
 */
import {DiscIcon, type DiscIconProps} from './DiscIcon';

export const PanDetails = (props: DiscIconProps) => (
  <DiscIcon
    {...props}
    d="M14.2 14.5h15.6A2.2 2.2 0 0 1 32 16.7v10.6a2.2 2.2 0 0 1-2.2 2.2H14.2A2.2 2.2 0 0 1 12 27.3V16.7a2.2 2.2 0 0 1 2.2-2.2zM18 18.4a1.7 1.7 0 1 1 0 3.4a1.7 1.7 0 0 1 0-3.4zM15.2 25.8a2.9 2.9 0 0 1 5.6 0M24 20h4.8M24 24h3.2"
    stroke={1.5}
  />
);
