import type {Context} from 'hono';
import {householdOf} from '../household/household';
import {memberOf} from '../household/model';
import {Refused} from '../household/refused';
import type {Visit} from '../visitor';

/** The caller's household, and its member with this id or account; the first one where none is named. */
export function callerOf(c: Context<Visit>, id?: string) {
  const household = householdOf(c);
  const member = id ? memberOf(household, id) : household.members[0];
  if (!member) throw new Refused('No such investor');
  return {household, member};
}
