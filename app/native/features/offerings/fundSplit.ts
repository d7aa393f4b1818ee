import type {FundClass} from '#/domain/instructionForm';
import type {Maybe} from '#/domain/maybe';
import {ALA_CARTE} from '#/domain/offeringConstants';
import type {OfferingTemplate} from '#/features/portfolio/user/userRecords';
import type {OfferingDetails} from '#/features/portfolio/wealth/plans';

type Id = number | string;
type Amount = number | string;
type Classed = {asset_class?: Maybe<FundClass | string>; sub_asset_class?: Maybe<FundClass | string>};
type Ordered = {id: Id; amount?: Maybe<Amount>; investment_in_multiples_of?: Maybe<number>};

type FundGroup<Fund> = {funds: Fund[]; order: number; displayName: string};

const sum = (numbers: readonly number[]) => numbers.reduce((total, number) => total + number, 0);
const totalOf = (funds: readonly Ordered[]) => sum(funds.map(({amount}) => Number(amount ?? 0)));

/**
 * Spreads what the investor's selection lacks of the recommended total over its recommended funds. One whose amount was just
 * typed keeps it.
 */
export function getRebalanceFundsAndAmount<Fund extends Ordered>(
  form: {recommendedFundSplit?: Maybe<readonly Ordered[]>; customFundSelection: readonly Fund[]},
  typedId?: Id,
): {customFunds: Fund[]; shares: number[]} {
  const recommended = form.recommendedFundSplit ?? [];
  const selected = form.customFundSelection.filter(fund => recommended.some(({id}) => id === fund.id));
  const gap = totalOf(recommended) - totalOf(selected);
  const customFunds = selected.filter(({id}) => id !== typedId);
  const multiples = customFunds.map(fund => (fund.investment_in_multiples_of === 500 ? 500 : 100));
  return {customFunds, shares: gap === 0 ? [] : spread(gap, multiples)};
}

/** Even shares in each fund's multiple. A rest that fits into no multiple stays. */
function spread(gap: number, multiples: readonly number[]) {
  const even = gap / multiples.length;
  const parts = multiples.map((multiple, place) => ({
    multiple,
    share: (place === 0 ? Math.round : Math.floor)(even / multiple) * multiple,
  }));
  const shares = () => parts.map(({share}) => share);
  const [first, last] = [parts[0], parts.at(-1)];
  if (!first || !last) return [];

  last.share = Math.round((gap - sum(shares().slice(0, -1))) / last.multiple) * last.multiple;
  if (last.share < 0) {
    first.share += last.share;
    last.share = 0;
  }

  for (const part of [...parts].sort((one, other) => one.multiple - other.multiple)) {
    const step = Math.trunc((gap - sum(shares())) / part.multiple) * part.multiple;
    part.share = Math.max(part.share + step, 0);
  }
  return shares();
}

/** The orders of a running SIP that the new list no longer has. */
export const getDroppedFunds = <Order extends {fund_scheme_id?: Maybe<Id>}>(
  orders: Maybe<readonly Order[]>,
  funds: readonly {id: Id}[],
) => orders?.filter(({fund_scheme_id}) => !funds.some(({id}) => id === fund_scheme_id)) ?? [];

const ASSET_CLASSES = ['EQUITY', 'INTERNATIONAL_EQUITY', 'DEBT'];
const SUB_ASSET_CLASSES = [
  'LARGE_CAP',
  'DIVERSIFIED',
  'MID_CAP',
  'INDEX',
  'US',
  'LIQUID',
  'LOW_DURATION',
  'SHORT_TERM',
];

/** Counted from 1; whatever the list lacks comes last. */
const placeIn = (codes: string[]) => (code: Maybe<string>) =>
  codes.indexOf(code ?? '') + 1 || codes.length + 1;

const getAssetClassOrder = placeIn(ASSET_CLASSES);
const getSubAssetClassOrder = placeIn(SUB_ASSET_CLASSES);

const getFundClassOrder = (assetClass: Maybe<string>, subAssetClass: Maybe<string>) =>
  getAssetClassOrder(assetClass) * 10 + getSubAssetClassOrder(subAssetClass);

export const classNameOf = (fundClass: Classed['asset_class']) =>
  (typeof fundClass === 'string' ? fundClass : fundClass?.name) ?? '';
const codeOf = (fundClass: Classed['asset_class']) =>
  typeof fundClass === 'string' ? undefined : fundClass?.code;

function groupBy<Fund>(funds: readonly Fund[], keyOf: (fund: Fund) => string) {
  const groups = new Map<string, Fund[]>();
  for (const fund of funds) groups.set(keyOf(fund), [...(groups.get(keyOf(fund)) ?? []), fund]);
  return [...groups];
}

function headingOf({asset_class, sub_asset_class}: Classed) {
  const names = [classNameOf(asset_class), classNameOf(sub_asset_class)];
  return names.every(Boolean) ? names.join(' : ') : 'Others';
}

/** Funds under the headings of their classes: equity first, debt last. */
export const getGroupedFunds = <Fund extends Classed>(funds: readonly Fund[]): FundGroup<Fund>[] =>
  groupBy(funds, headingOf)
    .map(([displayName, group]) => ({
      funds: group,
      order: getFundClassOrder(codeOf(group[0]?.asset_class), codeOf(group[0]?.sub_asset_class)),
      displayName,
    }))
    .sort((one, other) => one.order - other.order);

export const categorizeFundsByAssetClass = <Fund extends Classed>(
  funds: readonly Fund[],
): Record<string, Fund[]> =>
  Object.fromEntries(
    groupBy(funds, fund => `${classNameOf(fund.asset_class)}-${classNameOf(fund.sub_asset_class)}`),
  );

export const countAssetClasses = (funds: readonly Classed[]): Record<string, number> =>
  Object.fromEntries(
    groupBy(funds, fund => classNameOf(fund.asset_class)).map(([name, group]) => [name, group.length]),
  );

export const getFundIds = <Key extends Id, Rupees extends Amount>(
  funds: Maybe<readonly {id?: Maybe<Key>; fund_scheme?: Key; amount: Rupees}[]>,
) => funds?.map(({id, fund_scheme, amount}) => ({fund_id: id ?? fund_scheme, fund_amount: amount}));

export const getCustomFundSplit = <Rupees extends Amount>(funds: readonly {code: string; amount: Rupees}[]) =>
  funds.map(({code, amount}) => ({code, amount}));

/** The plans into which a fund from the catalogue can go. */
export function getDIYDefaultPlans<Plan extends Pick<OfferingDetails, 'code' | 'template'>>(
  plans: readonly Plan[],
  fund: Classed,
  hasOwnPlans: boolean,
): Plan[] {
  if (!hasOwnPlans) return plans.filter(({code}) => code === ALA_CARTE);
  return plans.flatMap(plan => {
    const meta = plan.template?.meta;
    if (!meta || !('asset_class' in meta)) return [plan];
    const level = 'sub_asset_class' in meta ? 'sub_asset_class' : 'asset_class';
    return (meta[level] ?? []).filter(name => name === classNameOf(fund[level])).map(() => plan);
  });
}

export const isFeatureSupported = (
  templates: Maybe<readonly Pick<OfferingTemplate, 'code' | 'meta'>[]>,
  templateCode: Maybe<string>,
  feature: string,
) => templates?.find(({code}) => code === templateCode)?.meta?.supported_features?.includes(feature) ?? false;
