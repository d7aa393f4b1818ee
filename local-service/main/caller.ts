import type {Context} from 'hono';
import {householdOf} from '../household/household';
import {memberOf} from '../household/model';
import {Refused} from '../household/refused';
import type {Visit} from '../visitor';

/**
 * The caller's household and its member with this id. A missing id is refused too: it means that the app has
 * lost the investor.
 */
export function callerOf(c: Context<Visit>, id: unknown) {
  const household = householdOf(c);
  const member = memberOf(household, id);
  if (!member) throw new Refused('No such investor');
  return {household, member};
}
