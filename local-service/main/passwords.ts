import type {Context} from 'hono';
import {newId} from '../household/ids';
import type {Fields} from '../household/model';
import {Refused} from '../household/refused';
import {isOneTimePassword} from '../people';
import {perVisitor, type Visit} from '../visitor';

/** One-time passwords that confirm orders: what each was sent for, and where to. */
const sent = perVisitor(() => new Map<string, {scope: unknown; contact: unknown}>());

export function sendPassword(c: Context<Visit>, {otp_scope, value}: Fields) {
  const txn_id = newId();
  sent(c.var.visitor).set(txn_id, {scope: otp_scope, contact: value});
  return txn_id;
}

/** An order carries the password that confirms it, and names what that was sent for. */
export function checkPassword(c: Context<Visit>, fields: Fields = {}) {
  const {txn_id, otp, otp_scope, contact_detail = fields.value} = fields;
  const known = sent(c.var.visitor).get(String(txn_id));
  const isSame = (told: unknown, asked: unknown) => !told || !asked || told === asked;
  if (!known || !isOneTimePassword(otp)) throw new Refused('Incorrect OTP');
  if (!isSame(otp_scope, known.scope) || !isSame(contact_detail, known.contact))
    throw new Refused('Incorrect OTP');
}
