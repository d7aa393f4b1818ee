import {changeUndescoreToWord} from '#/domain/utilities';
import {GS_PRODUCTS, GS_TYPES, NPS_CONSTANTS, type SchemeKey} from '#/features/portfolio/wealth/schemeCodes';
import type {CatalogueScheme, SchemeFund} from './api';

const {NPS_ONE, NPS_TWO, NPS_ONE_LABEL, NPS_TWO_LABEL} = NPS_CONSTANTS;

/** A scheme as the picker lists it. A scheme with funds is listed once for each tier. */
export type SchemeEntry = CatalogueScheme & {tier_type: string | null};

export type FundOption = {
  label: string;
  value: number;
  tier_type: SchemeFund['tier_type'];
  asset_class_name: string[];
};

const tierOf = (fund: SchemeFund) => (fund.tier_type === NPS_TWO ? NPS_TWO : NPS_ONE);

/** The pension scheme's tiers, then the other schemes by their id. */
export function parseGSfundData(catalogue: CatalogueScheme[]): SchemeEntry[] {
  const offered = catalogue.filter(({scheme_name}) => scheme_name !== GS_TYPES.PMVY);
  const tiers = new Map<string, SchemeEntry & {funds: SchemeFund[]}>();
  const others = new Map<number, SchemeEntry>();
  for (const scheme of offered) {
    if (!scheme.funds) others.set(scheme.scheme_id, {...scheme, tier_type: null});
    for (const fund of scheme.funds ?? []) {
      const key = `${scheme.scheme_id}-${tierOf(fund)}`;
      const entry = tiers.get(key) ?? {...scheme, tier_type: tierOf(fund), funds: []};
      tiers.set(key, {...entry, funds: [...entry.funds, fund]});
    }
  }
  return [
    ...[NPS_ONE, NPS_TWO].flatMap(tier => [...tiers.values()].filter(({tier_type}) => tier_type === tier)),
    ...[...others.values()].sort((a, b) => a.scheme_id - b.scheme_id),
  ];
}

/** The funds of a tier, by name. */
export function parseFundList(entries: SchemeEntry[], tier: string | null): FundOption[] {
  const options = new Map<number, FundOption>();
  for (const fund of entries.find(({tier_type}) => tier_type === tier)?.funds ?? []) {
    const {fund_id: value, fund_name: label, tier_type} = fund;
    const option = options.get(value) ?? {label, value, tier_type, asset_class_name: []};
    option.asset_class_name.push(fund.asset_class_name);
    options.set(value, option);
  }
  return [...options.values()].sort((a, b) => Number(a.label > b.label) - Number(a.label < b.label));
}

/** The name for a key such as "2-Tier 1"; empty if the catalogue doesn't have it (yet). */
export function getSelectedSchemeName(key: SchemeKey, entries: SchemeEntry[]) {
  const [id, tier = null] = String(key).split('-');
  const entry = entries.find(({scheme_id, tier_type}) => scheme_id === Number(id) && tier_type === tier);
  return entry ? [entry.scheme_name, entry.tier_type].filter(Boolean).join(' ') : '';
}

/** The schemes that a member can still add: each scheme and tier once, but any number of saving certificates. */
export function getFilterGovermentList(
  heldNames: readonly (string | null | undefined)[],
  entries: SchemeEntry[],
) {
  const held = new Set(heldNames);
  held.delete(changeUndescoreToWord(GS_PRODUCTS.NSC));
  const isTierHeld = (tier: string | null) =>
    (tier === NPS_ONE && held.has(NPS_ONE_LABEL)) || (tier === NPS_TWO && held.has(NPS_TWO_LABEL));
  return entries.filter(({scheme_name, tier_type}) => !held.has(scheme_name) && !isTierHeld(tier_type));
}
