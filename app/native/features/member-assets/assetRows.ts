import {DD_MMM_YYYY, formatDate} from '#/domain/dates';
import {changeUndescoreToWord} from '#/domain/utilities';
import {
  INSTRUMENT_PRODUCT_GROUP,
  INSURANCE_PRODUCT_GROUP,
  LOANS_PRODUCT_GROUP,
  OTHER_INSTRUMENT_PRODUCT_GROUP,
} from '#/features/portfolio/wealth/aggregationKeys';
import type {
  HoldingRow,
  InsurancePolicyRow,
  LiabilityAccountRow,
} from '#/features/portfolio/wealth/udsRecords';

/** A holding, a policy or a loan. */
export type AssetRow = HoldingRow | InsurancePolicyRow | LiabilityAccountRow;

/** The kinds of assets that are entered by hand. Each has its own form and slice. */
export type AssetKind = 'deposit' | 'scheme' | 'property' | 'loan' | 'insurance';

const {BANK_ACCOUNTS, GOVERNMENT_SAVINGS, REAL_ESTATE} = INSTRUMENT_PRODUCT_GROUP;

/** "other" has no form, and can only be removed. For funds and stocks the result is undefined. */
export function assetKindOf(row: AssetRow): AssetKind | 'other' | undefined {
  const group = row.product_group ?? '';
  if (group === BANK_ACCOUNTS) return 'deposit';
  if (group === GOVERNMENT_SAVINGS) return 'scheme';
  if (group === REAL_ESTATE) return 'property';
  if (group in LOANS_PRODUCT_GROUP) return 'loan';
  if (group in INSURANCE_PRODUCT_GROUP) return 'insurance';
  return group in OTHER_INSTRUMENT_PRODUCT_GROUP ? 'other' : undefined;
}

export const isEpfLinked = ({product, product_group}: AssetRow) =>
  [product, product_group].includes(INSURANCE_PRODUCT_GROUP.PF_LINKED_INSURANCE);

export const lastUpdatedOn = (date: string | null | undefined, format = DD_MMM_YYYY) =>
  `Last updated on ${formatDate(date, format) ?? ''}`;

/** The label of a row's product, or else the row's name. */
export const productLabelOf = (row: AssetRow, labels?: Record<string, string>) =>
  labels?.[row.product ?? ''] || changeUndescoreToWord((row as HoldingRow).instrument_name);
