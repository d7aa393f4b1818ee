/*
 * Turns a holding's product group into the address of a picture. For a fund, a bank account or a
 * government scheme it looks for the issuer or scheme in the list that the caller passes; the rest
 * get a fixed SVG from the CDN. The checks run from top to bottom and the first that fits returns,
 * so their order matters. A missing list, an unknown id or an empty address ends in a placeholder.
 */
import {AppConfig} from '#/services/config';
import {
  INSTRUMENT_PRODUCT_GROUP,
  INSURANCE_PRODUCT_GROUP,
  LOANS_PRODUCT_GROUP,
  MUTUAL_FUND_TYPE,
  PRODUCT,
} from './wealth/aggregationKeys';
import {getSchemeIdFromProductForIcon} from './wealth/schemeCodes';

const {BANK_ACCOUNTS, GOVERNMENT_SAVINGS, MUTUAL_FUNDS, REAL_ESTATE} = INSTRUMENT_PRODUCT_GROUP;

type Logos = {
  fundHouses?: readonly {amc_code: string; amc_icon?: string | null}[] | null;
  banks?: readonly {bank_id: string | number; bank_logo_url?: string | null}[] | null;
  schemes?: readonly {scheme_id: string | number; logo_url?: string | null}[] | null;
};

const placeholder = (name: string) => `${AppConfig.KOVANTRA_CDN_HOST_URL}/assets/images/svg/${name}.svg`;

/** Where a holding's logo lies; `id` is its issuer's, or its product's code for a government scheme. */
export function getLogoForInstrument(
  id: string | number | null | undefined,
  productGroup: string,
  fundHouses: Logos['fundHouses'],
  mutualFundType: string,
  banks: Logos['banks'],
  schemes: Logos['schemes'],
): string {
  const bankPlaceholder = placeholder('bank-liability-insurance');
  // `in` looks at the keys of the two groups, not at their values.
  const isProtection = [INSURANCE_PRODUCT_GROUP, LOANS_PRODUCT_GROUP].some(groups => productGroup in groups);
  // Fund houses are compared without conversion, so a numeric id never matches a code.
  if (productGroup === MUTUAL_FUNDS) {
    const isOwn = mutualFundType === MUTUAL_FUND_TYPE.KOVANTRA;
    return (
      fundHouses?.find(({amc_code}) => amc_code === id)?.amc_icon ||
      placeholder(isOwn ? 'kovantra-avatar' : 'active-external-wealth')
    );
  }
  // Ids are compared as text: 12 finds a bank listed as "12".
  if (productGroup === BANK_ACCOUNTS || productGroup === PRODUCT.SAVINGS_AC)
    return banks?.find(({bank_id}) => String(bank_id) === String(id))?.bank_logo_url || bankPlaceholder;
  if (productGroup === REAL_ESTATE) return placeholder('real-estate-placeholder');
  // This stands before the check for protection, which would otherwise give a group that is also a
  // key there the bank picture.
  if (productGroup === INSURANCE_PRODUCT_GROUP.PF_LINKED_INSURANCE) return placeholder('epf');
  if (isProtection) return bankPlaceholder;
  if (productGroup !== GOVERNMENT_SAVINGS) return placeholder('active-external-wealth');
  const scheme = getSchemeIdFromProductForIcon(String(id));
  // A listed id of "7" becomes 7 here, since the comparison is strict.
  return schemes?.find(({scheme_id}) => Number(scheme_id) === scheme)?.logo_url || bankPlaceholder;
}
