import {USER_PROPERTIES} from '#/domain/accountConstants';
import {getUserDataType} from '#/domain/members';
import {
  ALA_CARTE,
  BROOKLING,
  ELSS,
  PRINCIPAL_PROTECTION,
  PRINCIPAL_PROTECTION_US,
} from '#/domain/offeringConstants';
import {isScheduledSip, Transaction, type TransactionRecord} from '#/features/portfolio/transactionRecords';
import type {OfferingTemplate} from '#/features/portfolio/user/userRecords';
import type {OfferingDetails} from '#/features/portfolio/wealth/plans';
import type {RootState} from '#/state/store';

type Plans = readonly Pick<OfferingDetails, 'template_code'>[];

export const isGoal = ({template}: Pick<OfferingDetails, 'template'>) => template?.meta?.is_goal ?? false;

/** Ascending, and what has no place comes last in the order it had. */
export const sortByPlace = <Item>(
  items: readonly Item[],
  placeOf: (item: Item) => number | null | undefined,
) =>
  [...items].sort(
    (one, other) => (placeOf(one) ?? Number.MAX_SAFE_INTEGER) - (placeOf(other) ?? Number.MAX_SAFE_INTEGER),
  );

/** These plans are on offer and important, whatever their templates say. */
const isPromoted = (code: string) => code === BROOKLING || code === PRINCIPAL_PROTECTION;

/** The templates that the investor can still start. */
const getNewPlans = (plans: Plans, templates: readonly OfferingTemplate[]) =>
  templates.filter(({code, meta}) => {
    const isHeldOnce = meta?.is_singleton || code === PRINCIPAL_PROTECTION;
    if (isHeldOnce && plans.some(({template_code}) => template_code === code)) return false;
    return meta?.is_purpose || isPromoted(code);
  });

/** The same templates in the lists that the screens show. One can stand in several lists. */
export function getNewPlanList(plans: Plans, templates: readonly OfferingTemplate[]) {
  const offered = getNewPlans(plans, templates);
  return {
    newPlansList: sortByPlace(
      offered.filter(({meta}) => !meta?.is_goal),
      ({meta}) => meta?.display_order,
    ),
    newGoalsList: offered.filter(({meta}) => meta?.is_goal),
    newNonImportantPlanList: offered.filter(({meta}) => !meta?.is_important),
    newImportantPlanList: offered.filter(({code, meta}) => meta?.is_important || isPromoted(code)),
    newPlansDefaultList: offered.filter(
      ({code, meta}) => code === ALA_CARTE && meta?.is_default && meta.is_purpose,
    ),
  };
}

export const getNewOffering = (state: RootState, plans: Plans) =>
  getNewPlanList(plans, state.user.meJsonResponse?.offering_data ?? []);

type Target = {offering: string; amount: number};
type UserProperties = {
  targets?: Target[] | null;
  /** The outcome of the risk survey. */
  asset_allocation?: {ability?: string | null} | null;
  [property: string]: unknown;
};

// Always the same ones, so that a selector which finds nothing draws nothing anew.
const NO_PROPERTIES: UserProperties = {};
const NO_TARGETS: Target[] = [];

export const getUserProperties = (state: RootState): UserProperties =>
  getUserDataType(state.user.meJsonResponse?.user_data?.data, USER_PROPERTIES)?.data ?? NO_PROPERTIES;

export const getUserPropertiesTargets = (state: RootState) => getUserProperties(state).targets ?? NO_TARGETS;

/** Lists of rows by key. A row that doesn't count still opens its list, which may stay empty. */
function listsOf<Row>(
  rows: readonly Row[] | null | undefined,
  keyOf: (row: Row) => string | null | undefined,
  counts: (row: Row) => boolean,
): Record<string, Row[]> {
  const lists = new Map<string, Row[]>();
  for (const row of rows ?? []) {
    const key = keyOf(row) ?? '';
    lists.set(key, [...(lists.get(key) ?? []), ...(counts(row) ? [row] : [])]);
  }
  return Object.fromEntries(lists);
}

/** A plan's scheduled SIPs, by investor. */
export const getTransactionDataByMember = <Row extends TransactionRecord>(
  rows: readonly Row[] | null | undefined,
  offeringCode: string | undefined,
) =>
  listsOf(
    rows,
    row => row.investor_id,
    row => isScheduledSip(row) && row.offering === offeringCode,
  );

/** SIPs of any status, by the title of their plan. */
export const getTransactionDataByOffering = <Row extends TransactionRecord & {title?: string | null}>(
  rows: readonly Row[] | null | undefined,
) =>
  listsOf(
    rows,
    row => row.title,
    row =>
      row.instruction_type === Transaction.Every_Month && row.transaction_type === Transaction.Investment,
  );

/** Despite its name: true for the plans that take no more money from a holding's summary. */
export const isInvestmentAllowed = (code: string | null | undefined) =>
  code === PRINCIPAL_PROTECTION || code === PRINCIPAL_PROTECTION_US;

/** Holdings of these plans can't be moved to another. */
export const moveInvestmentNotAllowedOffering = (code: string | null | undefined) =>
  isInvestmentAllowed(code) || code === ELSS;
