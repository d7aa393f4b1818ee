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

/** What a password must have been sent for, to confirm each kind of order. */
const SCOPES: Record<'investment' | 'withdrawal' | 'switch' | 'rebalancing', unknown[]> = {
  investment: [INVEST_OTP_WITH_NOMINEE],
  withdrawal: [MF_WITHDRAW],
  switch: [SWITCH_ORDER, P_AUDIT_EXTERNAL_ORDER],
  rebalancing: [P_AUDIT_ORDER, P_AUDIT_EXTERNAL_ORDER],
};

/** These go to a contact that the household hasn't told: a new one, or one from a statement. */
const TO_ANY_CONTACT: unknown[] = [OTP_SCOPE.VERIFY_NEW_CONTACT, P_AUDIT_EXTERNAL_ORDER];

/** One-time passwords that confirm orders: whose each is, what it was sent for, and where to. */
const sent = perVisitor(() => new Map<string, {lead: unknown; scope: unknown; contact: unknown}>());

/** The password that a request has shown for its order. */
const shown = new WeakMap<Context, string>();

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

/** Whoever shows a password names what it was sent for, and where to. It stays good for its order. */
export function verifyPassword(c: Context<Visit>, fields: Fields = {}) {
  const {txn_id, otp, otp_scope, contact_detail = fields.value} = fields;
  const known = sent(c.var.visitor).get(String(txn_id));
  const isNamed =
    known && known.lead === leadOf(c) && known.scope === otp_scope && known.contact === contact_detail;
  if (!isNamed || !isOneTimePassword(otp)) throw new Refused('Incorrect OTP');
}

/** An order carries the password that confirms it. */
export function checkPassword(c: Context<Visit>, order: keyof typeof SCOPES, fields: Fields = {}) {
  verifyPassword(c, fields);
  if (!SCOPES[order].includes(fields.otp_scope)) throw new Refused('Incorrect OTP');
  shown.set(c, String(fields.txn_id));
}

/** An audit's order buys too: that takes a password of its own, or the order's if it went to the buyer's contact. */
export function checkReinvestmentPassword(c: Context<Visit>, order: Fields) {
  const fields = (order.nominee_compliance_otp ?? {}) as Fields;
  verifyPassword(c, fields);
  const isOwn = householdOf(c).contacts.some(
    ({communication_id}) => communication_id === fields.contact_detail,
  );
  if (!isOwn || (fields.txn_id !== order.txn_id && fields.otp_scope !== INVEST_OTP_WITH_NOMINEE))
    throw new Refused('Incorrect OTP');
}

/** SIPs move to direct funds only with a password of their own. The app knows a wrong one by these words. */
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

/** An order that is taken uses its password up; after a refusal it can be tried again. */
export const spendPasswords: MiddlewareHandler<Visit> = async (c, next) => {
  await next();
  const password = shown.get(c);
  if (password && c.res.ok) sent(c.var.visitor).delete(password);
};
