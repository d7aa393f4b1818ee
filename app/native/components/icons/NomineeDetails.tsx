/*
 * Gives DiscIcon a bookmark shape with a star inside; d follows the spread, so callers can't
 * replace the path.
 */
import {DiscIcon, type DiscIconProps} from './DiscIcon';

export const NomineeDetails = (props: DiscIconProps) => (
  <DiscIcon
    {...props}
    d="M16.5 12.5h11A1.5 1.5 0 0 1 29 14v17.5l-7-4.5-7 4.5V14a1.5 1.5 0 0 1 1.5-1.5zM22 16.1L22.98 18.45L25.52 18.66L23.58 20.31L24.17 22.79L22 21.46L19.83 22.79L20.42 20.31L18.48 18.66L21.02 18.45z"
  />
);
