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
  /** The bank refused the debit, or there was no mandate for it. */
  isRefused: boolean;
};

/** Whether the instalments are debited by a mandate. */
export const isDebited = ({does, payment, outside, entry}: Instruction) =>
  does === 'Investment' && !payment && !outside && !entry;

/** Whether a mandate allows the bank to pay on this day. */
export const isBacked = ({unbacked = []}: Instruction, day: string) =>
  !unbacked.some(({from, to}) => from <= day && (!to || day < to));

/** How often the SIP has been stepped up by this instalment. */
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
    // Computed only when read: most instalments never need their id.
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

/** The instalments due up to a day, without skipped ones. */
export function dueUpTo(instruction: Instruction, day: string) {
  const due: Instalment[] = [];
  for (let index = 0; index < instruction.times; index++) {
    const next = instalment(instruction, index);
    if (next.on > day || (instruction.end && next.on >= instruction.end)) break;
    if (!instruction.skipped.includes(next.on)) due.push(next);
  }
  return due;
}

/** The first instalment after a day, without skipped ones. */
export function nextAfter(instruction: Instruction, day: string) {
  const passed = Math.max(0, Math.floor(daysBetween(instruction.start, day) / 31));
  for (let index = passed; index < instruction.times; index++) {
    const next = instalment(instruction, index);
    if (instruction.end && next.on >= instruction.end) return undefined;
    if (next.on > day && !instruction.skipped.includes(next.on)) return next;
  }
  return undefined;
}

/** True for payments by mandate, and for payments by hand that have arrived. */
export const isPaid = ({payment}: Instruction) => !payment || payment === 'paid';

/** An order that must be paid by hand lapses after this many days. */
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

/** The last instalment that has fallen due, or else the first one to come. */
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
