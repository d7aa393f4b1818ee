import {addDays, addMonths, daysBetween} from './days';
import {idFor} from './ids';
import type {Household, Instruction} from './model';

export type Instalment = {
  /** The transaction's id. */
  id: string;
  instruction: Instruction;
  index: number;
  on: string;
  amount: number;
  /** The bank refused the money, or was never asked for want of a mandate. */
  isRefused: boolean;
};

/** Whether the bank's mandate pays for it. */
export const isDebited = ({does, payment, outside, entry}: Instruction) =>
  does === 'Investment' && !payment && !outside && !entry;

/** Whether a mandate lets the bank pay on a day. */
export const isBacked = ({unbacked = []}: Instruction, day: string) =>
  !unbacked.some(({from, to}) => from <= day && (!to || day < to));

/** How often a SIP has stepped up by then. */
const yearsAt = ({sinceStepUp = 0}: Instruction, index: number) => Math.floor((index + sinceStepUp) / 12);

export const nextStepUp = (instruction: Instruction, index: number) =>
  addMonths(instruction.start, 12 * (yearsAt(instruction, index) + 1) - (instruction.sinceStepUp ?? 0));

/** A SIP that steps up grows once a year, to a whole hundred. */
export function amountsAt(instruction: Instruction, index: number) {
  const growth = (1 + instruction.stepUp) ** yearsAt(instruction, index);
  return instruction.shares.map(({amount}) =>
    growth === 1 ? amount : Math.round((amount * growth) / 100) * 100,
  );
}

export const dayOfInstalment = ({start, weekly}: Instruction, index: number) =>
  weekly ? addDays(start, 7 * index) : addMonths(start, index);

function instalment(instruction: Instruction, index: number): Instalment {
  const amounts = amountsAt(instruction, index);
  const on = dayOfInstalment(instruction, index);
  return {
    // Few of them are asked for their name.
    get id() {
      return idFor(`${instruction.id} ${index}`);
    },
    instruction,
    index,
    on,
    amount: amounts.reduce((sum, amount) => sum + amount, 0),
    isRefused: Boolean(instruction.refused?.includes(on)) || !isBacked(instruction, on),
  };
}

/** Those due up to a day, without the skipped ones. */
export function dueUpTo(instruction: Instruction, day: string) {
  const due: Instalment[] = [];
  for (let index = 0; index < instruction.times; index++) {
    const next = instalment(instruction, index);
    if (next.on > day || (instruction.end && next.on >= instruction.end)) break;
    if (!instruction.skipped.includes(next.on)) due.push(next);
  }
  return due;
}

/** The first one after a day that isn't skipped. */
export function nextAfter(instruction: Instruction, day: string) {
  const passed = Math.max(0, Math.floor(daysBetween(instruction.start, day) / 31));
  for (let index = passed; index < instruction.times; index++) {
    const next = instalment(instruction, index);
    if (instruction.end && next.on >= instruction.end) return undefined;
    if (next.on > day && !instruction.skipped.includes(next.on)) return next;
  }
  return undefined;
}

/** Money has moved: by the mandate, or by hand. */
export const isPaid = ({payment}: Instruction) => !payment || payment === 'paid';

/** So many days later nobody waits any more for a payment by hand. */
const DAYS_TO_PAY = 3;

export const isGivenUp = (instruction: Instruction, today: string) =>
  !isPaid(instruction) && addDays(instruction.start, DAYS_TO_PAY) < today;

/** What a household has paid or sold up to a day, in the order in which it happened. */
export const doneUpTo = ({instructions}: Household, day: string) =>
  instructions
    .filter(isPaid)
    .flatMap(instruction => dueUpTo(instruction, day))
    .filter(({isRefused}) => !isRefused)
    .sort((a, b) => a.on.localeCompare(b.on) || a.instruction.number - b.instruction.number);

/** The one that is due or was, else the first to come. */
export const latestOf = (instruction: Instruction, day: string) =>
  dueUpTo(instruction, day).at(-1) ?? nextAfter(instruction, day);

export const findInstalment = (household: Household, id: string, day: string) => {
  for (const instruction of household.instructions) {
    const next = nextAfter(instruction, day);
    const found = [...dueUpTo(instruction, day), ...(next ? [next] : [])].find(one => one.id === id);
    if (found) return found;
  }
  return undefined;
};

/** The ids of an instalment's orders, one for each fund. */
export const ordersOf = ({id, instruction}: Instalment) =>
  instruction.shares.map((_, place) => idFor(`${id} order ${place}`));
