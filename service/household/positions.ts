/*
 * Replays the paid orders of a household up to a day and works out what each member holds per plan
 * and fund. positionsOf sorts the instalments and hands them to carryOut, which buys, sells, or
 * feeds the proceeds of a sale into another fund. buy and sell change the position in place, and
 * the figures are then read from its lots with unitsOf, costOf and valueOn. Orders must run oldest
 * first, because a sale can only use lots that are already there.
 */
import {type Fund, fundOf, navOf} from './funds';
import {numberFor} from './ids';
import {amountsAt, dueUpTo, type Instalment, isPaid} from './instalments';
import type {Household, Share} from './model';

/** Money put in is negative, money taken out positive. */
export type Flow = {day: string; amount: number};

/**
 * In lots, what remains of one purchase; in steps, the totals of the whole position after an
 * order.
 */
export type Lot = {day: string; units: number; cost: number};

/** A fund in one plan of one member, under one folio. */
export type Position = {
  member: string;
  plan: string;
  fund: Fund;
  folio: string;
  outside: boolean;
  start: string;
  /**
   * Oldest first, which sell relies on.
   */
  lots: Lot[];
  /**
   * Sum of all purchases. A sale leaves it alone, so the cost of what is still held comes from
   * costOf instead.
   */
  invested: number;
  realisedCost: number;
  realisedValue: number;
  flows: Flow[];
  /** Units and their cost after each order, for figures of the past. */
  steps: Lot[];
};

const round = (value: number, digits = 2) => Math.round(value * 10 ** digits) / 10 ** digits;

/** One folio for each house, member and plan. */
export const folioOf = (member: string, plan: string, fund: Fund) =>
  String(10_000_000 + numberFor(`${member} ${plan} ${fund.house.code}`, 89_000_000));

export const unitsOf = ({lots}: Position) =>
  round(
    lots.reduce((sum, {units}) => sum + units, 0),
    3,
  );
export const costOf = ({lots}: Position) => round(lots.reduce((sum, {cost}) => sum + cost, 0));
/**
 * The day picks only the price; the units are those in the lots now.
 */
export const valueOn = (position: Position, day: string) =>
  round(unitsOf(position) * navOf(position.fund, day));

/** What everybody held in funds at the end of a day: the orders up to then, carried out one after the other. */
export function positionsOf(household: Household, day: string) {
  const positions = new Map<string, Position>();
  // Orders of the same day run by instruction number, which keeps the outcome repeatable.
  const done = household.instructions
    .filter(isPaid)
    .flatMap(instruction => dueUpTo(instruction, day))
    .sort((a, b) => a.on.localeCompare(b.on) || a.instruction.number - b.instruction.number);
  for (const instalment of done) carryOut(positions, instalment);
  return [...positions.values()];
}

function carryOut(positions: Map<string, Position>, {instruction, index, on}: Instalment) {
  const {member, plan, does, outside = false} = instruction;
  const amounts = amountsAt(instruction, index);
  const at = (code: string) => {
    const fund = fundOf(code);
    // Holdings from outside stay apart from the others, even in the same fund and plan.
    const key = `${member} ${plan} ${fund.code} ${outside}`;
    const position = positions.get(key) ?? open(member, plan, fund, outside, on);
    positions.set(key, position);
    return position;
  };
  for (const [place, share] of instruction.shares.entries()) {
    const amount = amounts[place] ?? 0;
    if (does === 'Investment') {
      buy(at(share.fund), on, amount);
      continue;
    }
    const proceeds = sell(at(share.fund), on, share, amount);
    // A sale that brought nothing must not open an empty lot in the target fund.
    if (share.into && proceeds) buy(at(share.into), on, proceeds);
  }
}

const open = (member: string, plan: string, fund: Fund, outside: boolean, start: string): Position => ({
  member,
  plan,
  fund,
  folio: folioOf(member, plan, fund),
  outside,
  start,
  lots: [],
  invested: 0,
  realisedCost: 0,
  realisedValue: 0,
  flows: [],
  steps: [],
});

function buy(position: Position, day: string, amount: number) {
  position.lots.push({day, units: round(amount / navOf(position.fund, day), 3), cost: amount});
  position.invested += amount;
  position.flows.push({day, amount: -amount});
  position.steps.push({day, units: unitsOf(position), cost: costOf(position)});
}

/** Takes the oldest units first. Answers what they brought. */
function sell(position: Position, day: string, {units, all}: Share, amount: number) {
  const nav = navOf(position.fund, day);
  const held = unitsOf(position);
  // 'all' beats units, and units beat the amount. With 100 held at a price of 50, an amount of
  // 2000 sells 40 units; 6000 would be 120 and is cut to 100.
  let left = Math.min(held, all ? held : (units ?? round(amount / nav, 3)));
  const proceeds = round(left * nav);
  if (!left) return 0;
  // Units have three decimals, so anything below half of 0.001 counts as nothing left.
  while (left > 0.0005) {
    const [lot] = position.lots;
    if (!lot) break;
    const taken = Math.min(lot.units, left);
    // A lot used up gives its entire cost, so no rounding remainder stays behind. Taking 40 of 100
    // units that cost 5000 moves 2000 and leaves 3000.
    const cost = taken === lot.units ? lot.cost : round((lot.cost * taken) / lot.units);
    position.realisedCost += cost;
    left = round(left - taken, 3);
    lot.cost = round(lot.cost - cost);
    lot.units = round(lot.units - taken, 3);
    if (lot.units <= 0) position.lots.shift();
  }
  position.realisedValue += proceeds;
  position.flows.push({day, amount: proceeds});
  position.steps.push({day, units: unitsOf(position), cost: costOf(position)});
  return proceeds;
}
