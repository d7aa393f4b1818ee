import {addDays, startOf} from './days';
import type {Household} from './model';
import {place, Refused, type WithdrawLine, withdraw} from './orders';
import {type Position, positionsOf, unitsOf, valueOn} from './positions';
import {isHealthy, logoOf} from './schemes';

type Side = 'internal' | 'external';

const SIDES: Side[] = ['internal', 'external'];

/** A sale that is on its way answers the advice already. */
const isLeaving = (household: Household, {member, outside, fund}: Position, today: string) =>
  household.instructions.some(
    ({does, member: owner, outside: isOutside = false, start, shares}) =>
      does !== 'Investment' &&
      start > today &&
      owner === member &&
      isOutside === outside &&
      shares.some(share => share.fund === fund.code),
  );

function exitsOf(household: Household, member: string, side: Side, today: string) {
  return positionsOf(household, today)
    .filter(
      ({member: owner, outside, fund}) =>
        owner === member && outside === (side === 'external') && !isHealthy(fund),
    )
    .map(position => ({position, units: unitsOf(position), value: valueOn(position, today)}))
    .filter(({position, units}) => units > 0 && !isLeaving(household, position, today));
}

/** The funds that the service advises to leave, by investor and plan. */
export function recommendations(household: Household, today: string) {
  const exits = household.members.flatMap(({id, account}) => {
    const offerings = SIDES.flatMap(side => {
      const found = exitsOf(household, id, side, today);
      const codes = [...new Set(found.map(({position}) => position.plan))];
      return codes.map(code => {
        const rows = found.filter(({position}) => position.plan === code);
        return {
          offering: side === 'external' ? 'external' : code,
          rebalanceable_amount: Math.round(rows.reduce((sum, {value}) => sum + value, 0) * 100) / 100,
          ...(side === 'internal' && {
            withdrawal_date: startOf(addDays(today, 2)),
            reinvestment_date: addDays(today, 10),
          }),
          rebalanceable_investments: rows.map(({position: {fund, folio}, units, value}) => ({
            amc_image: logoOf(fund),
            amc_name: fund.house.name,
            amc_code: fund.house.code,
            asset_class_code: fund.assetClass.toLowerCase(),
            sub_asset_class_code: fund.subAssetClass,
            folio_number: folio,
            fund_code: fund.code,
            fund_name: fund.name,
            fund_id: fund.id,
            fund_uuid: fund.uuid,
            exit_amount: value,
            current_value: value,
            effective_current_value: value,
            withdraw_type: 'ALL',
            exit_units: units,
            action: 'exit',
            exit_reasons: ['low_score'],
            health_dimensions: ['Optimisation Potential'],
          })),
        };
      });
    });
    return offerings.length ? [{investor_id: id, product_account_id: account.id, offerings}] : [];
  });
  const {audit} = household;
  const isDone = !exits.length && SIDES.some(side => Object.keys(audit[side]).length);
  return {
    exits,
    portfolio_audit: {
      first_internal_investment_date: household.instructions[0]?.start ?? null,
      first_ecas_date: household.instructions.find(({outside}) => outside)?.start ?? null,
      first_seen_on: addDays(today, -30),
      last_seen_on: today,
      last_notification_on: addDays(today, -10),
      all_actions_taken_on: isDone ? today : null,
      investors_action: {internal: audit.internal, external: audit.external},
    },
    next_audit_on: addDays(today, 90),
  };
}

type Rebalance = {
  investor_id: string;
  offering: {code: string};
  instruction: {
    withdraw: {funds_split_withdraw: WithdrawLine[]};
    invest: {
      start_date: string;
      investor_id?: string;
      funds_split: {fund_scheme_id: number; amount: number}[];
    };
  };
};

/** Sells what is advised to leave, plan by plan, and buys the better funds ten days later. */
export function rebalance(household: Household, instructions: Rebalance[], today: string) {
  const successful_offerings: {offering_code: string; staggered_instruction: boolean}[] = [];
  const failed_offerings: {offering_code: string}[] = [];
  for (const {investor_id, offering, instruction} of instructions) {
    try {
      const sale = withdraw(
        household,
        {
          investor_id,
          offering: offering.code,
          funds_split_withdraw: instruction.withdraw.funds_split_withdraw,
        },
        today,
      );
      sale.instruction.intent = 'PORTFOLIO_SCAN';
      buyLater(household, instruction.invest.investor_id ?? investor_id, offering.code, instruction.invest);
      household.audit.internal[investor_id] = today;
      successful_offerings.push({offering_code: offering.code, staggered_instruction: false});
    } catch (error) {
      if (!(error instanceof Refused)) throw error;
      failed_offerings.push({offering_code: offering.code});
    }
  }
  return {successful_offerings, failed_offerings};
}

type Purchase = {
  start_date: string;
  funds_split: {fund_scheme_id?: number; fund_scheme?: number; amount: number}[];
};

export const buyLater = (
  household: Household,
  member: string,
  plan: string,
  {start_date, funds_split}: Purchase,
) =>
  funds_split.length
    ? place(household, {
        member,
        plan,
        does: 'Investment',
        monthly: false,
        times: 1,
        start: start_date.slice(0, 10),
        shares: funds_split.map(({fund_scheme_id, fund_scheme, amount}) => ({
          fund: String(fund_scheme_id ?? fund_scheme),
          amount,
        })),
        intent: 'PORTFOLIO_SCAN',
      })
    : undefined;

/** What leaving each outside fund costs. */
export const outsideExitLoads = (household: Household, today: string) =>
  household.members.flatMap(({id, account}) =>
    exitsOf(household, id, 'external', today).map(({position, value}) => ({
      product_account_id: account.id,
      folio_number: position.folio,
      fund_code: position.fund.code,
      exit_load: position.start > addDays(today, -position.fund.exitLoad.days) ? Math.round(value / 100) : 0,
    })),
  );
