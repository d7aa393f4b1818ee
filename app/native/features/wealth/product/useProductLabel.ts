import {changeUndescoreToWord} from '#/domain/utilities';
import {useAppSelector} from '#/state/store';

/** A product group's name; its code in words where a link has come before the labels. */
export const useProductLabel = (productGroup: string) =>
  useAppSelector(state => state.uds.generalLabels.product_group?.[productGroup]) ??
  changeUndescoreToWord(productGroup);
