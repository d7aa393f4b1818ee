import {INVESTMENT, WITHDRAWAL} from '#/domain/accountConstants';
import {TypographyColors} from '../typography';

/** The colour of a transaction's type. */
export function getCardTypeTextColor(type?: string) {
  if (type === INVESTMENT) return TypographyColors.invest;
  return type === WITHDRAWAL ? TypographyColors.withdraw : TypographyColors.bold;
}
