import type {ReactNode} from 'react';
import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {screen} from '#/components/screen';

type Props = {
  /** Shown above the holdings. */
  heading: ReactNode;
  productGroup: string;
  /** Without an id the whole family's holdings are shown. */
  member_id?: string | null;
  /** The PAN shared by several accounts of the same person. */
  member_group_id?: string | null;
  /** Leaves out the buttons, for customers with a relationship manager. */
  isAssisted?: boolean;
};

// Loaded only after the page above has been drawn, because the chart and the list would slow down the start.
const ProductSections = screen(() => import('../product/ProductSections').then(m => m.ProductSections));

/** An investor's or the family's holdings in one product group. The page around it must call `pageMoved`. */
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
