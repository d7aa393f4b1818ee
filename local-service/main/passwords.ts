import type {Context, MiddlewareHandler} from 'hono';
import {OTP_SCOPE} from '#/domain/accountConstants';
import {householdOf} from '../household/household';
import {newId} from '../household/ids';
import {accountsOf, type Fields, type Household} from '../household/model';
import {Refused} from '../household/refused';
import {isOneTimePassword} from '../people';
import {leadOf} from '../session';
import {perVisitor, type Visit} from '../visitor';

const {INVEST_OTP_WITH_NOMINEE, MF_WITHDRAW, SWITCH_ORDER, P_AUDIT_ORDER, P_AUDIT_EXTERNAL_ORDER} = OTP_SCOPE;

/** For each kind of order, the purposes (OTP scopes) whose one-time password confirms it. */
const SCOPES: Record<'investment' | 'withdrawal' | 'switch' | 'rebalancing', unknown[]> = {
  investment: [INVEST_OTP_WITH_NOMINEE],
  withdrawal: [MF_WITHDRAW],
  switch: [SWITCH_ORDER, P_AUDIT_EXTERNAL_ORDER],
  rebalancing: [P_AUDIT_ORDER, P_AUDIT_EXTERNAL_ORDER],
};

/** Passwords for these purposes may go to a contact that the household doesn't have: a new one, or one from a statement. */
const TO_ANY_CONTACT: unknown[] = [OTP_SCOPE.VERIFY_NEW_CONTACT, P_AUDIT_EXTERNAL_ORDER];

/** The one-time passwords sent for orders: for which account, for what purpose, and to which contact. */
const sent = perVisitor(() => new Map<string, {lead: unknown; scope: unknown; contact: unknown}>());

/** The password that confirmed the order in this request, so that it can be deleted once the order is accepted. */
const confirmedBy = new WeakMap<Context, string>();

const contactsOf = ({contacts, members, registrar}: Household): unknown[] => [
  ...contacts.map(({communication_id}) => communication_id),
  ...members
    .flatMap(accountsOf)
    .flatMap(({folioContacts = []}) => folioContacts.map(({communication_id}) => communication_id)),
  registrar.email,
  registrar.mobile_number,
];

export function sendPassword(c: Context<Visit>, {otp_scope, value}: Fields) {
  if (!Object.values<unknown>(OTP_SCOPE).includes(otp_scope)) throw new Refused('Say what the OTP is for');
  if (!value || !(TO_ANY_CONTACT.includes(otp_scope) || contactsOf(householdOf(c)).includes(value)))
    throw new Refused('This contact is not registered');
  const txn_id = newId();
  sent(c.var.visitor).set(txn_id, {lead: leadOf(c), scope: otp_scope, contact: value});
  return txn_id;
}

/** Checks a password along with the purpose and the contact it was sent for. It stays valid until its order is accepted. */
export function verifyPassword(c: Context<Visit>, fields: Fields = {}) {
  const {txn_id, otp, otp_scope, contact_detail = fields.value} = fields;
  const known = sent(c.var.visitor).get(String(txn_id));
  const isNamed =
    known && known.lead === leadOf(c) && known.scope === otp_scope && known.contact === contact_detail;
  if (!isNamed || !isOneTimePassword(otp)) throw new Refused('Incorrect OTP');
}

/** Checks the password that an order carries, and that it was sent for this kind of order. */
export function checkPassword(c: Context<Visit>, order: keyof typeof SCOPES, fields: Fields = {}) {
  verifyPassword(c, fields);
  if (!SCOPES[order].includes(fields.otp_scope)) throw new Refused('Incorrect OTP');
  confirmedBy.set(c, String(fields.txn_id));
}

/** An audit's order also buys funds. That needs a password sent to the buyer's own contact: a second one, or the order's. */
export function checkReinvestmentPassword(c: Context<Visit>, order: Fields) {
  const fields = (order.nominee_compliance_otp ?? {}) as Fields;
  verifyPassword(c, fields);
  const isOwn = householdOf(c).contacts.some(
    ({communication_id}) => communication_id === fields.contact_detail,
  );
  if (!isOwn || (fields.txn_id !== order.txn_id && fields.otp_scope !== INVEST_OTP_WITH_NOMINEE))
    throw new Refused('Incorrect OTP');
}

/** Moving SIPs to direct funds needs a password of its own. The app recognises a wrong one by this very message. */
export function checkMigrationPassword(c: Context<Visit>, fields?: Fields) {
  if (!fields) throw new Refused('Confirm the change of your SIPs with an OTP');
  const {otp, otp_txn_id: txn_id, otp_contact: contact_detail} = fields;
  try {
    verifyPassword(c, {txn_id, otp, contact_detail, otp_scope: OTP_SCOPE.SIP_MIGRATION});
  } catch {
    throw new Refused('Invalid OTP. Please try again.');
  }
  sent(c.var.visitor).delete(String(txn_id));
}

/** Deletes a password once its order is accepted; after a refusal the same password can be used again. */
export const spendPasswords: MiddlewareHandler<Visit> = async (c, next) => {
  await next();
  const password = confirmedBy.get(c);
  if (password && c.res.ok) sent(c.var.visitor).delete(password);
};
