import type {ReactNode} from 'react';

type Props = {
  /** Stands above the holdings. */
  heading: ReactNode;
  productGroup: string;
  /** One investor's; without it, the whole family's. */
  member_id?: string | null;
  /** Further accounts of the same person are told by their PAN. */
  member_group_id?: string | null;
  /** Leaves out the buttons, for customers whom a relationship manager serves. */
  isAssisted?: boolean;
};

/** What an investor or the family holds of one product group, within another screen. Nothing yet. */
export const ProductHoldings = (_: Props): ReactNode => null;
