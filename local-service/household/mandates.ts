import {addDays} from './days';
import {isDebited, nextAfter} from './instalments';
import type {Household, Member} from './model';

const debitsOf = ({instructions}: Household, {id}: Member) =>
  instructions.filter(instruction => instruction.member === id && isDebited(instruction));

/** From today on the bank pays the instalments that fall due. */
export function grantMandate(household: Household, member: Member, limit: number, today: string) {
  member.mandate = limit;
  for (const {unbacked = []} of debitsOf(household, member)) for (const gap of unbacked) gap.to ??= today;
  household.version++;
}

/** A mandate belongs to one bank account. Without that account it ends, and nothing is debited from the next day on. */
export function endMandate(household: Household, member: Member, today: string) {
  if (member.mandate)
    for (const instruction of debitsOf(household, member))
      instruction.unbacked = [...(instruction.unbacked ?? []), {from: addDays(today, 1)}];
  Object.assign(member, {mandate: null, mandateAttempt: undefined});
  household.version++;
}

/** Members with monthly debits, but no mandate that lets the bank pay them. */
export const lackMandate = (household: Household, today: string) =>
  household.members.filter(
    member =>
      member.status === 'active' &&
      !member.mandate &&
      debitsOf(household, member).some(instruction => instruction.monthly && nextAfter(instruction, today)),
  );
