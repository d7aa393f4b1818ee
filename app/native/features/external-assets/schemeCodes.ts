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

const ICON_SCHEMES: Record<string, number> = {
  [GS_PRODUCT_UDS.EPF]: 1,
  [GS_PRODUCT_UDS.NPS_ONE]: 2,
  [GS_PRODUCT_UDS.NPS_TWO]: 2,
  [GS_PRODUCT_UDS.PPF]: 3,
  [GS_PRODUCT_UDS.GPF]: 4,
  [GS_PRODUCT_UDS.SSY]: 5,
  [GS_PRODUCT_UDS.NSC]: 6,
  [GS_PRODUCT_UDS.SCSS]: 7,
};

/** The scheme of the catalogue whose logo a holding shows. */
export const getSchemeIdFromProductForIcon = (product: string | null | undefined) =>
  ICON_SCHEMES[product ?? ''] ?? 9;
