import type {Context} from 'hono';
import {leadOf} from '../session';
import {now, perVisitor, type Visit, type Visitor} from '../visitor';
import {dayOf} from './days';
import {emptyHousehold, type Household} from './model';
import {seeds} from './seeds';

const households = perVisitor(() => new Map<string, Household>());

/** The data of one account of the visitor: seeded, or empty for somebody who has just signed up. */
export function householdFor(visitor: Visitor, lead: string) {
  const known = households(visitor);
  const today = dayOf(now(visitor));
  const found = known.get(lead) ?? seeds[lead]?.(today) ?? newcomer(visitor, lead);
  known.set(lead, found);
  return found;
}

/** The household of the account that sends this call. */
export const householdOf = (c: Context<Visit>) => householdFor(c.var.visitor, leadOf(c));

export const today = (c: Context<Visit>) => dayOf(now(c.var.visitor));
export const instant = (c: Context<Visit>) => `${now(c.var.visitor).toISOString().slice(0, 19)}Z`;

function newcomer(visitor: Visitor, lead: string): Household {
  const person = visitor.people.find(({leads}) => leads.includes(lead));
  const verified = now(visitor).toISOString();
  return emptyHousehold(lead, '', person?.mobile, person?.email, verified);
}
