/*
 * Turns rows from the server into the records that the plan works with, without touching any
 * state. Amounts of exits become numbers, and missing lists become empty ones. Each record gets
 * its `fundUUID` from `getFundUUID`, so `counts` must be keyed by the same function. An exit
 * starts out selected, and its folio number is shown only if its fund has more than one row: a
 * count of 2 shows it, while 1 or no entry hides it.
 */
import type {FundRecord} from '#/features/funds/records';
import {getFundUUID} from './figures';
import type {AuditExitFund, AuditReinvestFund, ExitRow, FundUUID, SplitGroup, SwitchInFund} from './records';

/** `counts` is the number of rows that each fund has in the plan. */
export const convertExitFunds = (
  row: ExitRow,
  counts: ReadonlyMap<FundUUID, number> = new Map(),
): AuditExitFund => ({
  fundId: row.fund_id,
  fundCode: row.fund_code,
  fundName: row.fund_name,
  amcImage: row.amc_image,
  amcCode: row.amc_code,
  folioNumber: row.folio_number,
  currentValue: Number(row.current_value),
  withdrawType: row.withdraw_type,
  exitAmount: Number(row.exit_amount),
  exitUnit: Number(row.exit_units),
  exitReasons: row.exit_reasons ?? [],
  healthDimensions: row.health_dimensions ?? [],
  action: row.action,
  isSelected: true,
  displayOption: {showFolioNumber: (counts.get(getFundUUID(row)) ?? 0) > 1},
  sourceOffering: row.source_offering,
  fundUUID: getFundUUID(row),
});

/**
 * With `||` an empty string falls through just as null does. The code falls back to the scheme's
 * id, so a scheme with id 'S1' and no code gets 'S1' for both.
 */
export const convertLiquidFunds = (item: FundRecord): SwitchInFund => ({
  fundId: item.ostra_fund_scheme?.fund_scheme_id || item.ostra_fund_scheme_id,
  fundCode: item.ostra_fund_scheme?.fund_scheme_code || item.ostra_fund_scheme?.fund_scheme_id,
  logoUrl: item.amc_icon || item.amc_logo,
  amcCode: item.amc_code,
  fundName: item.name,
  fundUUID: getFundUUID(item),
});

/** The funds of a split that get any money. */
export const convertReinvestFunds = (groups: readonly SplitGroup[] | null | undefined): AuditReinvestFund[] =>
  (groups ?? [])
    .flatMap(({funds_split}) => funds_split ?? [])
    .flatMap(({fund_scheme: scheme, fund_split}) => {
      // A fund without a split counts as 0 and is dropped below.
      const amount = fund_split?.onetime ?? 0;
      // Written as a negation so that text which isn't a number is dropped too: NaN > 0 is false,
      // and NaN <= 0 would be false as well and let it through.
      if (!(Number(amount) > 0)) return [];
      return {
        amcImage: scheme.logo_url,
        fundId: scheme.id,
        fundCode: scheme.code,
        fundName: scheme.name,
        subAssetClassName: scheme.sub_asset_class?.name,
        assetClassName: scheme.asset_class?.name,
        fundSchemeId: scheme.id,
        recommendedReinvestAmount: typeof amount === 'string' ? Number.parseInt(amount, 10) : amount,
        investmentInMultiplesOf: scheme.investment_in_multiples_of,
        firstInvestmentAmount: scheme.first_investment_amount,
        additionalInvestmentAmount: scheme.additional_investment_amount,
        fundUUID: getFundUUID(scheme),
      };
    });
