/** Products of tracked government schemes, as they are picked. */
export const GS_PRODUCTS = {
  NPS_ONE: 'NPS_TIER_1',
  NPS_TWO: 'NPS_TIER_2',
  EPF: 'EPF',
  PPF: 'PPF',
  SCSS: 'SENIOR_CITIZEN_SAVING_SCHEME',
  SSY: 'SUKANYA_SAMRIDHI_YOJNA',
  GPF: 'GENERAL_PROVIDENT_FUND',
  NSC: 'NATIONAL_SAVING_CERTIFICATE',
} as const;

/** The same as holdings name them. */
export const GS_PRODUCT_UDS = {...GS_PRODUCTS, NSC: 'NSC'} as const;

/** The catalogue's ids; the two tiers of the pension scheme share one, and have a key each in the picker. */
export const GS_TYPES = {
  NPS_ONE: '2-Tier 1',
  NPS_TWO: '2-Tier 2',
  EPF: 1,
  NPS: 2,
  PPF: 3,
  GPF: 4,
  SSY: 5,
  NSC: 6,
  SCSS: 7,
  PMVY: 'Pradhanmantri Vaya Vandhan Yojna',
} as const;

export type SchemeKey = string | number;

export const NPS_CONSTANTS = {
  EQUITY: 'Scheme E - Equity',
  SECURITY: 'Scheme G - Government securities',
  DEBT: 'Scheme C - Corporate Debt',
  ALTERNATIVE: 'Scheme A - Alternative Investment Funds',
  NPS_ONE: 'Tier 1',
  NPS_TWO: 'Tier 2',
  NPS_ONE_LABEL: 'National Pension Scheme_TIER_1',
  NPS_TWO_LABEL: 'National Pension Scheme_TIER_2',
} as const;

const PICKER_KEYS: Record<string, SchemeKey> = {
  [GS_PRODUCTS.EPF]: GS_TYPES.EPF,
  [GS_PRODUCTS.PPF]: GS_TYPES.PPF,
  [GS_PRODUCTS.SCSS]: GS_TYPES.SCSS,
  [GS_PRODUCTS.SSY]: GS_TYPES.SSY,
  [GS_PRODUCTS.GPF]: GS_TYPES.GPF,
  [GS_PRODUCTS.NPS_ONE]: GS_TYPES.NPS_ONE,
  [GS_PRODUCTS.NPS_TWO]: GS_TYPES.NPS_TWO,
};

/** The picker's key for a holding's product. */
export const getSchemeIdFromProduct = (product: string | null | undefined): SchemeKey =>
  PICKER_KEYS[product ?? ''] ?? GS_TYPES.NSC;

const ICON_SCHEMES: Record<string, SchemeKey> = {
  ...PICKER_KEYS,
  [GS_PRODUCT_UDS.NPS_ONE]: GS_TYPES.NPS,
  [GS_PRODUCT_UDS.NPS_TWO]: GS_TYPES.NPS,
  [GS_PRODUCT_UDS.NSC]: GS_TYPES.NSC,
};

/** The scheme of the catalogue whose logo a holding shows. */
export const getSchemeIdFromProductForIcon = (product: string | null | undefined) =>
  Number(ICON_SCHEMES[product ?? ''] ?? 9);
