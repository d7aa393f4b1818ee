import {addDays, dayOf, startOf} from './days';
import {fundOf, hasFund, navOf} from './funds';
import {nextAfter} from './instalments';
import {AMOUNT_STEP} from './limits';
import {type Household, memberOf, OUTSIDE} from './model';
import {totalOf} from './money';
import {place, planFor, redeemed, type WithdrawLine, withdraw} from './orders';
import {stagger} from './payments';
import {type Position, positionsOf, unitsOf, valueOn} from './positions';
import {Refused} from './refused';
import {isHealthy, logoOf} from './schemes';

type Side = 'internal' | 'external';

const SIDES: Side[] = ['internal', 'external'];

const SCAN = 'PORTFOLIO_SCAN';
/** Marks withdrawals that sell the liquid funds in which the money from outside funds is parked. */
const PARKED = 'external_portfolio_withdrawal';
const CLUTTER_SHARE = 0.02;
const LEAST_EXIT = 5000;

/** A holding that is about to be sold already isn't recommended for sale again. */
const isLeaving = ({instructions}: Household, {folio, fund}: Position, today: string) =>
  instructions.some(
    instruction =>
      instruction.does !== 'Investment' &&
      instruction.shares.some(
        share =>
          (share.all || instruction.intent === SCAN) && share.folio === folio && share.fund === fund.code,
      ) &&
      nextAfter(instruction, today),
  );

/** The holdings that the service recommends to sell, whole or in part. */
function exitsOf(household: Household, today: string) {
  const {findsClutter, keeps = {}} = household.review ?? {};
  const held = positionsOf(household, today);
  const total = held.reduce((sum, position) => sum + valueOn(position, today), 0);
  return held.flatMap(position => {
    if (household.barred?.[position.member]?.portfolio_audit) return [];
    const {fund} = position;
    const worth = valueOn(position, today);
    const isSmall = findsClutter && worth < total * CLUTTER_SHARE;
    const reasons = [...(isHealthy(fund) ? [] : ['low_score']), ...(isSmall ? ['low_concentration'] : [])];
    const kept = position.outside ? 0 : (keeps[fund.code] ?? 0);
    const value = kept ? Math.floor(worth - kept) : worth;
    const units = kept ? Math.round((value / navOf(fund, today)) * 1000) / 1000 : unitsOf(position);
    const isAdvised = reasons.length && (kept ? value >= LEAST_EXIT : units > 0);
    return isAdvised && !isLeaving(household, position, today)
      ? [{position, units, value, worth, reasons}]
      : [];
  });
}

/** The recommended sales, by investor and plan. */
export function recommendations(household: Household, today: string) {
  const advised = exitsOf(household, today);
  const amountOf = (amount: number) => (household.review?.writesAmounts ? String(amount) : amount);
  const exits = household.members.flatMap(({id, account}) => {
    const offerings = SIDES.flatMap(side => {
      const found = advised.filter(
        ({position: {member, outside}}) => member === id && outside === (side === 'external'),
      );
      // Whatever is held elsewhere counts as one plan.
      const planOf = ({plan}: Position) => (side === 'external' ? 'external' : plan);
      const codes = [...new Set(found.map(({position}) => planOf(position)))];
      return codes.map(code => {
        const rows = found.filter(({position}) => planOf(position) === code);
        return {
          offering: code,
          rebalanceable_amount: amountOf(
            Math.round(rows.reduce((sum, {value}) => sum + value, 0) * 100) / 100,
          ),
          ...(side === 'internal' && {
            withdrawal_date: startOf(addDays(today, 2)),
            reinvestment_date: addDays(today, 10),
          }),
          rebalanceable_investments: rows.map(
            ({position: {fund, folio, plan}, units, value, worth, reasons}) => ({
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
              exit_amount: amountOf(value),
              current_value: amountOf(worth),
              effective_current_value: amountOf(worth),
              source_offering: plan,
              withdraw_type: value < worth ? 'Amount' : 'ALL',
              exit_units: amountOf(units),
              action: 'exit',
              exit_reasons: reasons,
              health_dimensions: reasons.map(reason =>
                reason === 'low_score' ? 'Optimisation Potential' : 'Portfolio clutter',
              ),
            }),
          ),
        };
      });
    });
    return offerings.length ? [{investor_id: id, product_account_id: account.id, offerings}] : [];
  });
  const {audit} = household;
  const actions = SIDES.flatMap(side => Object.values(audit[side]));
  return {
    exits,
    portfolio_audit: {
      first_internal_investment_date: household.instructions[0]?.start ?? null,
      first_ecas_date: household.instructions.find(({outside}) => outside)?.start ?? null,
      first_seen_on: addDays(today, -30),
      last_seen_on: today,
      last_notification_on: addDays(today, -10),
      all_actions_taken_on: exits.length ? null : (actions.sort().at(-1) ?? null),
      can_regenerate: !household.review?.isFinal,
      investors_action: {internal: audit.internal, external: audit.external},
    },
    next_audit_on: addDays(today, 90),
  };
}

type Purchase = {
  start_date: string;
  investor_id?: string;
  funds_split: {fund_scheme_id?: number; fund_scheme?: number; amount: number}[];
};

type Order = {
  investor_id: string;
  offering: {code: string; template_code?: string};
  instruction: {withdraw: {start_date?: string; funds_split_withdraw: WithdrawLine[]}; invest: Purchase};
};

/** An audit's order may sell only what is recommended. Holdings that are being sold no longer are, so none is sold twice. */
export function checkAdvised(
  household: Household,
  member: string,
  lines: {fund: unknown; folio: string}[],
  today: string,
) {
  const seller = memberOf(household, member);
  if (seller?.account.status === 'suspended') throw new Refused('This account is suspended');
  // An investor with a regular and a direct account is refused only if both are barred.
  const selves = household.members.filter(({pan}) => pan === seller?.pan);
  if (selves.every(({id}) => household.barred?.[id]?.portfolio_audit_actionable))
    throw new Refused('The recommendations can’t be acted on');
  const advised = exitsOf(household, today).map(({position}) => position);
  for (const {fund, folio} of lines)
    if (!advised.some(one => one.member === member && one.fund.code === String(fund) && one.folio === folio))
      throw new Refused('This fund is not among the recommended exits');
}

/** The money must go back to the same person, through either of their accounts, and can't be more than the sale brings. */
function checkPurchase(household: Household, {investor_id, instruction: {invest}}: Order, proceeds: number) {
  const [seller, buyer] = [investor_id, invest.investor_id ?? investor_id].map(id => memberOf(household, id));
  if (!seller || (seller !== buyer && (!seller.pan || seller.pan !== buyer?.pan)))
    throw new Refused('The money must be reinvested for the same investor');
  if (Number.isNaN(Date.parse(invest.start_date))) throw new Refused('Choose a valid date');
  if (invest.funds_split.some(one => !hasFund(one.fund_scheme_id ?? one.fund_scheme) || !(one.amount > 0)))
    throw new Refused('Choose funds and amounts to reinvest');
  if (invest.funds_split.some(({amount}) => amount % AMOUNT_STEP))
    throw new Refused(`Amounts go in steps of ₹${AMOUNT_STEP}`);
  // The app may have rounded each amount up to a whole step.
  if (totalOf(invest.funds_split) > proceeds + AMOUNT_STEP * invest.funds_split.length)
    throw new Refused('More is reinvested than the exits bring');
}

/** Places the purchase that follows a sale. Above the mandate's limit it is split in two, and the first part is returned. */
function buyLater(
  household: Household,
  {investor_id, offering, instruction: {invest}}: Order,
  today: string,
) {
  if (!invest.funds_split.length) return undefined;
  const member = invest.investor_id ?? investor_id;
  const shares = invest.funds_split.map(({fund_scheme_id, fund_scheme, amount}) => ({
    fund: fundOf(fund_scheme_id ?? fund_scheme ?? '').code,
    amount,
  }));
  const start = dayOf(new Date(invest.start_date));
  const plan = planFor(household, offering.code, offering.template_code, today).code;
  const draft = {member, plan, does: 'Investment', monthly: false, times: 1, start, intent: SCAN} as const;
  const parts = stagger(shares, memberOf(household, member)?.mandate ?? null);
  if (!parts) return place(household, {...draft, shares}).instruction;
  const {id: rest} = place(household, {
    ...draft,
    shares: parts.rest,
    start: addDays(start, parts.days),
    stagger: 'CHILD',
  }).instruction;
  return place(household, {...draft, shares: parts.first, stagger: 'PARENT', rest}).instruction;
}

function rebalancePlan(household: Household, order: Order, today: string) {
  const {investor_id: member, offering} = order;
  const {funds_split_withdraw: lines} = order.instruction.withdraw;
  if (household.review?.failing?.includes(offering.code)) throw new Refused('The order did not get through');
  const named = lines.map(line => ({fund: line.fund_scheme_code, folio: line.folio_number}));
  checkAdvised(household, member, named, today);
  const sales = lines.map(line => redeemed(household, {member, plan: offering.code}, line, today));
  checkPurchase(household, order, totalOf(sales));
  const request = {investor_id: member, start_date: addDays(today, 1), funds_split_withdraw: lines};
  const sale = withdraw(household, request, today, SCAN).instruction;
  const purchase = buyLater(household, order, today);
  sale.next = purchase?.id;
  household.audit[sale.outside ? 'external' : 'internal'][member] = today;
  return {offering_code: offering.code, staggered_instruction: !!purchase?.stagger};
}

/** Places the recommended sales, plan by plan, and for a later day the purchase of better funds. */
export function rebalance(household: Household, orders: Order[], today: string) {
  if (!orders.length) throw new Refused('Choose funds');
  const successful_offerings: ReturnType<typeof rebalancePlan>[] = [];
  const failed_offerings: {offering_code: string}[] = [];
  for (const order of orders) {
    try {
      successful_offerings.push(rebalancePlan(household, order, today));
    } catch (error) {
      if (!(error instanceof Refused)) throw error;
      failed_offerings.push({offering_code: order.offering.code});
    }
  }
  return {successful_offerings, failed_offerings};
}

/** The outside funds were switched to liquid funds of the same houses. This sells those later, and buys better funds. */
export function buyAfterSwitch(
  household: Household,
  order: Order & {switch_instruction_id?: string},
  today: string,
) {
  const {investor_id: member, switch_instruction_id: completes} = order;
  const {start_date = '', funds_split_withdraw} = order.instruction.withdraw;
  const moved = household.instructions.find(({id}) => id === completes);
  if (moved?.does !== 'Switch' || moved.member !== member)
    throw new Refused('No such switch of this investor');
  if (moved.end) throw new Refused('This switch was cancelled');
  if (household.instructions.some(one => one.completes === completes))
    throw new Refused('This switch has its withdrawal already');
  const shares = funds_split_withdraw.map(({fund_scheme_code, folio_number: folio, value: amount}) => ({
    fund: String(fund_scheme_code),
    folio,
    amount,
    all: true,
  }));
  const parked = new Set(moved.shares.map(({into, folio}) => `${into} ${folio}`));
  if (!shares.length || !shares.every(({fund, folio}) => parked.delete(`${fund} ${folio}`)))
    throw new Refused('Name each liquid fund of the switch once');
  checkPurchase(household, order, totalOf(moved.shares));
  const sale = place(household, {
    member,
    plan: OUTSIDE,
    outside: true,
    does: 'Withdrawal',
    monthly: false,
    times: 1,
    start: dayOf(new Date(start_date)),
    shares,
    intent: PARKED,
    completes,
  });
  sale.instruction.next = buyLater(household, order, today)?.id;
  household.audit.external[member] = today;
  return sale;
}

/** What it costs to sell each fund held elsewhere. Tax-saving funds are left out. */
export const outsideExitLoads = (household: Household, today: string) =>
  positionsOf(household, today)
    .filter(({outside, fund}) => outside && fund.subAssetClass !== 'TAX_SAVING')
    .map(position => {
      const {fund, folio, start, member} = position;
      const hasLoad = start > addDays(today, -fund.exitLoad.days);
      const load = hasLoad ? Math.round((valueOn(position, today) * fund.exitLoad.percent) / 100) : 0;
      return {
        product_account_id: memberOf(household, member)?.account.id,
        folio_number: folio,
        fund_code: fund.code,
        exit_load: household.review?.writesAmounts ? load.toFixed(2) : load,
      };
    });
