import dayjs from 'dayjs';
import {ALA_CARTE, DEFAULT_DISPLAY_ORDER, EXTERNAL} from '#/domain/offeringConstants';
import {isFeatureEnabled} from '#/services/switches';
import {getState, type RootState} from '#/state/store';
import {isScheduledSip, type TransactionRecord} from '../transactionRecords';
import type {OfferingTemplate, UserOffering} from '../user/userRecords';
import {aggregateWealth, wealthRows} from './aggregateWealth';
import {onceFor} from './once';
import type {HoldingRow, WealthRow} from './udsRecords';

/** A plan of the investor with its template, or a template that they have no plan of. */
export type OfferingDetails = Partial<UserOffering> & {
  code: string;
  title: string;
  template?: OfferingTemplate;
  order?: number;
};

export const UserOfferingPlanStatus = {ACTIVE: 'active', CLOSED: 'closed', DRAFT: 'draft'} as const;

export type Kinds = {withExternal?: boolean; withStructuredPlan?: boolean; excludeClosed?: boolean};

/** Plans with less than this in them count as residues of what was withdrawn. */
const RESIDUAL_AMOUNT = 1000;
const DAYS_A_PLAN_IS_NEW = 30;

const templateOf = (templates: OfferingTemplate[], wanted: string | undefined) =>
  templates.findLast(({code}) => code === wanted);

/** Looks through the given plans and templates, or else through those in the store. */
export const getOfferingDetails = ({
  offeringCode,
  userOfferings = [],
  offeringTemplates = [],
  withExternal = false,
  fetchOfferingDetails = true,
  withStructuredPlan = false,
  excludeClosed = false,
}: Kinds & {
  offeringCode: string;
  userOfferings?: UserOffering[];
  offeringTemplates?: OfferingTemplate[];
  fetchOfferingDetails?: boolean;
}): OfferingDetails | null => {
  let plans = userOfferings;
  let templates = offeringTemplates;
  if (fetchOfferingDetails && !(plans.length && templates.length)) {
    const me = getState().user.meJsonResponse;
    plans = me?.user_offerings ?? [];
    templates = me?.offering_data ?? [];
  }

  const ownTemplate = templateOf(templates, offeringCode);
  if (ownTemplate?.meta?.is_external && !withExternal) return null;
  if (ownTemplate?.meta?.is_structured_plans && !withStructuredPlan) return null;

  const plan = plans.findLast(
    ({code, status}) => code === offeringCode && !(excludeClosed && status === 'closed'),
  );
  if (plan) {
    const template = templateOf(templates, plan.template_code);
    return {...plan, template, order: template?.meta?.display_order ?? undefined};
  }
  if (!ownTemplate) return null;
  return {
    title: ownTemplate.name,
    code: ownTemplate.code,
    template: ownTemplate,
    template_code: ownTemplate.code,
    order: ownTemplate.meta?.display_order || DEFAULT_DISPLAY_ORDER,
  };
};

type PlanShare = Pick<HoldingRow | WealthRow, 'offering' | 'cost_value' | 'current_value'>;

/** What is in the investor's plans: every holding or, until those are there, the sum of each plan. */
const getPlanShares = ({uds}: RootState): readonly PlanShare[] =>
  uds.investmentList.length ? uds.investmentList : wealthRows({offering: true});

const isNew = ({created_on}: OfferingDetails) =>
  !!created_on && dayjs().diff(created_on, 'day') <= DAYS_A_PLAN_IS_NEW;

/**
 * The investor's plans in the order of their templates. Closed ones are left out. So are residues, if the switch
 * "avoid_residual_plans" is on and `withResidualAmount` isn't set.
 */
const getOfferingDetailsList = ({
  investmentList,
  userOfferings,
  offeringTemplates,
  withDefaultOffering = false,
  withExternal = false,
  withStructuredPlan = false,
  excludeClosed = true,
  withAlaCarteDefault = false,
  withResidualAmount = false,
}: Kinds & {
  investmentList: readonly PlanShare[];
  userOfferings: UserOffering[];
  offeringTemplates: OfferingTemplate[];
  withDefaultOffering?: boolean;
  withAlaCarteDefault?: boolean;
  withResidualAmount?: boolean;
}): OfferingDetails[] => {
  const codes = new Set(userOfferings.map(({code}) => code));
  const totals = new Map<string, number>();
  for (const {offering, cost_value, current_value} of investmentList) {
    if (!offering) continue;
    const current = Number(current_value ?? 0);
    if (current > 0) codes.add(offering);
    totals.set(offering, (totals.get(offering) ?? 0) + Math.max(Number(cost_value ?? 0), current));
  }

  const hidesResidues = !withResidualAmount && isFeatureEnabled('avoid_residual_plans');
  const isResidue = (plan: OfferingDetails) => {
    const total = totals.get(plan.code);
    if (plan.code === ALA_CARTE) return false;
    return total === undefined || (total < RESIDUAL_AMOUNT && !isNew(plan));
  };

  const plans = [...codes]
    .map(offeringCode =>
      getOfferingDetails({
        offeringCode,
        userOfferings,
        offeringTemplates,
        withExternal,
        withStructuredPlan,
        excludeClosed,
      }),
    )
    .filter(plan => plan !== null)
    .filter(plan => !(hidesResidues && isResidue(plan)));

  if (withDefaultOffering)
    for (const {code, meta} of offeringTemplates) {
      if (!meta?.is_default || !meta.is_purpose || (withAlaCarteDefault && code !== ALA_CARTE)) continue;
      if (plans.some(plan => plan.code === code)) continue;
      const template = templateOf(offeringTemplates, code);
      plans.push({
        code,
        template_code: code,
        title: template?.name ?? '',
        order: template?.meta?.display_order ?? undefined,
        template,
      });
    }

  return plans.sort((one, other) =>
    one.order === undefined || other.order === undefined ? 0 : one.order - other.order,
  );
};

export type PlanListOptions = Omit<Kinds, 'excludeClosed'> & {
  withDefaultOffering?: boolean;
  withAlaCarteDefault?: boolean;
  withResidualAmount?: boolean;
};

const NO_PLANS: OfferingDetails[] = [];

/** The investor's plans. It is the same list, which nobody may change, until plans, holdings, that switch or the day change. */
export function getOfferingList({state, ...options}: PlanListOptions & {state: RootState}) {
  const me = state.user.meJsonResponse;
  if (!me) return NO_PLANS;
  const investmentList = getPlanShares(state);
  const question = ['plans', options, isFeatureEnabled('avoid_residual_plans'), new Date().toDateString()];
  return onceFor([me, investmentList], question, () =>
    getOfferingDetailsList({
      ...options,
      investmentList,
      userOfferings: me.user_offerings ?? [],
      offeringTemplates: me.offering_data ?? [],
    }),
  );
}

export const getOfferingName = (
  templates: readonly Pick<OfferingTemplate, 'code' | 'name'>[] | null | undefined,
  wanted: string | null | undefined,
) => templates?.find(({code}) => code === wanted)?.name ?? '';

/** What goes into a plan every month; nothing before its transactions are known. */
export const getAggregateSipAmount = (
  transactions: readonly TransactionRecord[] | null | undefined,
  plan: string,
) =>
  transactions
    ?.filter(transaction => transaction.offering === plan && isScheduledSip(transaction))
    .reduce((total, {amount}) => total + Number(amount ?? 0), 0);

/** What analytics is told about the investor: names of the plans, and of those with money in them. */
export function getInvestedAndNonInvestedPlan(plans: readonly OfferingDetails[]) {
  const nameOf = ({template}: OfferingDetails) => template?.name ?? [];
  const invested = plans.filter(
    ({code}) => code !== EXTERNAL && aggregateWealth({offering: code}).current_value > 0,
  );
  const names = {invested_plans: invested.flatMap(nameOf), user_plans: plans.flatMap(nameOf)};
  const filled = Object.entries(names).filter(([, list]) => list.length);
  return filled.length ? (Object.fromEntries(filled) as Partial<typeof names>) : null;
}
