import type {ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {screen} from '#/components/screen';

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

// Loaded once the page above it is drawn: the chart and the list would hold back the start.
const ProductSections = screen(() => import('../product/ProductSections').then(m => m.ProductSections));

/** What an investor or the family holds of one product group, within a page that calls `pageMoved`. */
export const ProductHoldings = ({heading, productGroup, member_id, member_group_id, isAssisted}: Props) => (
  <View testID="product-holdings" style={atomicStyles.gap12}>
    {heading}
    <ProductSections
      view={{
        product_group: productGroup,
        member_id: member_id ?? undefined,
        member_group_id: member_group_id ?? undefined,
      }}
      isAssisted={isAssisted}
      isEmbedded
    />
  </View>
);
