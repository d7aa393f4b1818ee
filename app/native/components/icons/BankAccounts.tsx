/*
 * Draws a columned bank front, in DiscIcon's 44-unit coordinates, on its disc.
 */
import {DiscIcon, type DiscIconProps} from './DiscIcon';

export const BankAccounts = (props: DiscIconProps) => (
  <DiscIcon {...props} d="M13 19.2 22 13.5l9 5.7zM16 22.4v5.2M22 22.4v5.2M28 22.4v5.2M13 30.8h18" />
);
