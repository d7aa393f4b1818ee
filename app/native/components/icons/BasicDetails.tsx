/*
 * Draws a page with three text lines through DiscIcon; d follows the spread and so wins.
 */
import {DiscIcon, type DiscIconProps} from './DiscIcon';

export const BasicDetails = (props: DiscIconProps) => (
  <DiscIcon
    {...props}
    d="M17 12.5h10a2.5 2.5 0 0 1 2.5 2.5v14a2.5 2.5 0 0 1-2.5 2.5H17a2.5 2.5 0 0 1-2.5-2.5V15a2.5 2.5 0 0 1 2.5-2.5zM18.2 18h7.6M18.2 22h5.4M18.2 26h3.2"
  />
);
