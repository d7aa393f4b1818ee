import {changeUndescoreToWord} from '#/domain/utilities';
import {useAppSelector} from '#/state/store';

/** The name of a product group. If the names haven't loaded, it is made from the code. */
export const useProductLabel = (productGroup: string) =>
  useAppSelector(state => state.uds.generalLabels.product_group?.[productGroup]) ??
  changeUndescoreToWord(productGroup);
