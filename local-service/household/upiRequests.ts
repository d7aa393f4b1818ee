import {dayOf} from './days';
import {latestOf} from './instalments';
import type {Household} from './model';
import {settle} from './orders';

/** The part of a UPI id before "@" decides how a payment request to it ends. */
const ENDS: Record<string, string> = {declines: 'failed', lapses: 'expired', silent: 'initiated'};

export const nameIn = (address: string) => address.split('@')[0] ?? '';
export const endOf = ({address}: {address: string}) => ENDS[nameIn(address)] ?? 'successful';

const ANSWER_TAKES = 60_000;

/** The investor answers in another app, and this one may be closed meanwhile: after a minute no question is needed. */
export function answerUpiRequests(household: Household, now: string) {
  for (const instruction of household.instructions) {
    const {payment, upiRequest} = instruction;
    if (payment !== 'initiated' || !upiRequest || endOf(upiRequest) === 'initiated') continue;
    const answered = new Date(Date.parse(upiRequest.sentAt) + ANSWER_TAKES);
    const day = dayOf(answered);
    const id = latestOf(instruction, day)?.id;
    if (id && answered <= new Date(now))
      settle(household, id, endOf(upiRequest) === 'successful' ? 'paid' : 'failed', day);
  }
}
