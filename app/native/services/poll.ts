import type {IsCurrent} from '#/state/guard';

type Options = {
  /** Milliseconds between an answer and the next question. A function gets the number of that question; the first one is 0. */
  every: number | ((attempt: number) => number);
  /** How often to ask at most. */
  times: number;
  /** The poll ends as soon as this returns false. */
  isCurrent: IsCurrent;
  /** Wait before the first question too. */
  waitsFirst?: boolean;
};

/** For what tells people of something they have just done: after 2, 4, 6 … seconds, in the end every 30, and without end. */
export const UNTIL_IT_COMES = {
  every: attempt => Math.min(attempt, 15) * 2000,
  times: Number.POSITIVE_INFINITY,
} satisfies Partial<Options>;

type PollEnd<Answer> = {end: 'settled'; answer: Answer} | {end: 'exhausted' | 'stopped'};

export const pause = (milliseconds: number) =>
  new Promise<void>(resolve => setTimeout(resolve, milliseconds));

/** Asks, one question at a time, until `ask` gives something other than `undefined`. What it throws ends the poll too. */
export async function poll<Answer>(
  ask: (attempt: number) => Promise<Answer | undefined> | Answer | undefined,
  {every, times, isCurrent, waitsFirst = false}: Options,
): Promise<PollEnd<Answer>> {
  for (let attempt = 0; attempt < times; attempt++) {
    const gap = typeof every === 'number' ? every : every(attempt);
    if (gap > 0 && (attempt > 0 || waitsFirst)) await pause(gap);
    if (!isCurrent()) return {end: 'stopped'};
    const answer = await ask(attempt);
    if (!isCurrent()) return {end: 'stopped'};
    if (answer !== undefined) return {end: 'settled', answer};
  }
  return {end: 'exhausted'};
}
