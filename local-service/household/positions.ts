import {addMonths} from './days';
import {type Fund, fundOf, navOf} from './funds';
import {numberFor} from './ids';
import {amountsAt, doneUpTo, type Instalment} from './instalments';
import {baseOf, type Household, type Move, type Share} from './model';

/** Money put in is negative, money taken out positive. */
export type Flow = {
  day: string;
  amount: number;
  /** The id of the switch that moved this money from one fund to another. */
  moved?: string;
};

export type Lot = {day: string; units: number; cost: number};

/** A fund in one plan of one member, under one folio. */
export type Position = {
  member: string;
  plan: string;
  fund: Fund;
  folio: string;
  outside: boolean;
  start: string;
  lots: Lot[];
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
  String(10_000_000 + numberFor(`${baseOf(member)} ${plan} ${fund.house.code}`, 89_000_000));

export const unitsOf = ({lots}: Position) =>
  round(
    lots.reduce((sum, {units}) => sum + units, 0),
    3,
  );

/** Tax-saving units can't be sold for three years. */
export const freePart = (position: Position, today: string): Position =>
  position.fund.subAssetClass === 'TAX_SAVING'
    ? {...position, lots: position.lots.filter(({day}) => addMonths(day, 36) <= today)}
    : position;

export const costOf = ({lots}: Position) => round(lots.reduce((sum, {cost}) => sum + cost, 0));
export const valueOn = (position: Position, day: string) =>
  round(unitsOf(position) * navOf(position.fund, day));

type Positions = Map<string, Position>;

const keyOf = (plan: string, fund: string, folio: string) => `${plan} ${fund} ${folio}`;

/** What everybody held in funds at the end of a day: the orders up to then, carried out one after the other. */
export function positionsOf(household: Household, day: string) {
  const positions: Positions = new Map();
  const moves = household.moves.filter(({on}) => on <= day);
  for (const instalment of doneUpTo(household, day)) {
    const {on, instruction} = instalment;
    while (moves[0] && (moves[0].on < on || (moves[0].on === on && moves[0].after < instruction.number)))
      carryOver(positions, moves.shift() as Move);
    carryOut(positions, instalment);
  }
  for (const move of moves) carryOver(positions, move);
  return [...positions.values()];
}

function carryOut(positions: Positions, {instruction, index, on}: Instalment) {
  const {member, plan, does, outside = false} = instruction;
  const amounts = amountsAt(instruction, index);
  const at = (code: string, ownFolio?: string) => {
    const fund = fundOf(code);
    const folio = ownFolio ?? folioOf(member, plan, fund);
    const key = keyOf(plan, fund.code, folio);
    // A sale names its folio, because the holding may have moved to another plan since.
    const moved = ownFolio && [...positions.values()].find(one => one.fund === fund && one.folio === folio);
    const position = positions.get(key) ?? (moved || open(member, plan, fund, folio, outside, on));
    positions.set(position.plan === plan ? key : keyOf(position.plan, fund.code, folio), position);
    return position;
  };
  for (const [place, share] of instruction.shares.entries()) {
    if (instruction.rejected?.includes(share.fund)) continue;
    const amount = amounts[place] ?? 0;
    if (does === 'Investment') {
      buy(at(share.fund, share.folio), on, amount);
      continue;
    }
    const moved = share.into && `${instruction.id} ${index} ${place}`;
    const proceeds = sell(at(share.fund, share.folio), on, share, amount, moved);
    if (share.into && proceeds) buy(at(share.into), on, proceeds, moved);
  }
}

/** Moves a holding to another plan, and joins it with the part that this plan already has. */
function carryOver(positions: Positions, {from, to, fund, folio}: Move) {
  const position = positions.get(keyOf(from, fund, folio));
  if (!position) return;
  positions.delete(keyOf(from, fund, folio));
  const key = keyOf(to, fund, folio);
  const older = positions.get(key);
  positions.set(key, {...(older ? join(older, position) : position), plan: to});
}

const byDay = (a: {day: string}, b: {day: string}) => a.day.localeCompare(b.day);

function join(a: Position, b: Position): Position {
  const stepOf = ({steps}: Position, day: string) => steps.findLast(step => step.day <= day);
  const days = [...new Set([...a.steps, ...b.steps].map(({day}) => day))].sort();
  return {
    ...a,
    start: [a.start, b.start].sort()[0] ?? a.start,
    lots: [...a.lots, ...b.lots].sort(byDay),
    invested: a.invested + b.invested,
    realisedCost: a.realisedCost + b.realisedCost,
    realisedValue: a.realisedValue + b.realisedValue,
    flows: [...a.flows, ...b.flows].sort(byDay),
    steps: days.map(day => {
      const [one, other] = [stepOf(a, day), stepOf(b, day)];
      return {
        day,
        units: round((one?.units ?? 0) + (other?.units ?? 0), 3),
        cost: (one?.cost ?? 0) + (other?.cost ?? 0),
      };
    }),
  };
}

const open = (
  member: string,
  plan: string,
  fund: Fund,
  folio: string,
  outside: boolean,
  start: string,
): Position => ({
  member,
  plan,
  fund,
  folio,
  outside,
  start,
  lots: [],
  invested: 0,
  realisedCost: 0,
  realisedValue: 0,
  flows: [],
  steps: [],
});

function buy(position: Position, day: string, amount: number, moved?: string) {
  position.lots.push({day, units: round(amount / navOf(position.fund, day), 3), cost: amount});
  position.invested += amount;
  position.flows.push({day, amount: -amount, moved});
  position.steps.push({day, units: unitsOf(position), cost: costOf(position)});
}

/** Sells the oldest units first, and returns what they brought. */
function sell(position: Position, day: string, {units, all}: Share, amount: number, moved?: string) {
  const nav = navOf(position.fund, day);
  const held = unitsOf(position);
  let left = Math.min(held, all ? held : (units ?? round(amount / nav, 3)));
  const proceeds = round(left * nav);
  if (!left) return 0;
  while (left > 0.0005) {
    const [lot] = position.lots;
    if (!lot) break;
    const taken = Math.min(lot.units, left);
    const cost = taken === lot.units ? lot.cost : round((lot.cost * taken) / lot.units);
    position.realisedCost += cost;
    left = round(left - taken, 3);
    lot.cost = round(lot.cost - cost);
    lot.units = round(lot.units - taken, 3);
    if (lot.units <= 0) position.lots.shift();
  }
  position.realisedValue += proceeds;
  position.flows.push({day, amount: proceeds, moved});
  position.steps.push({day, units: unitsOf(position), cost: costOf(position)});
  return proceeds;
}
