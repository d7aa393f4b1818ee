import {dayOf} from './days';
import {findInstalment, isGivenUp} from './instalments';
import {type Fields, type Household, type Instruction, type Member, memberOf, type Share} from './model';
import {totalOf} from './money';
import {Refused} from './refused';

/** Whether investments need a one-time password: without a nominee and for non-residents, but never for minors. */
export const needsPassword = ({nominees, guardian_id, resident_type}: Member) =>
  !guardian_id && (!nominees.length || resident_type === 'non_resident');

export const isOnNse = ({account}: Member) => account.provider_name.endsWith('nse');

type Terms = {payment_type?: unknown; frequency?: unknown; annual_investment_increment_rate?: unknown};

/** Refuses an investment that can't be paid in the way it names. */
export function checkCollection(member: Member, terms: Terms, shares: Share[]) {
  const {payment_type, frequency, annual_investment_increment_rate: stepUp = 0} = terms;
  if (payment_type !== 'immediate' && payment_type !== 'automatic') throw new Refused('Unknown payment type');
  if (frequency !== 'MONTHLY' && frequency !== 'ONE_TIME') throw new Refused('Unknown frequency');
  if (typeof stepUp !== 'number' || stepUp < 0 || stepUp > 1) throw new Refused('The step-up is a fraction');

  const {mandate, mandateAttempt} = member;
  if (mandate && frequency === 'MONTHLY' && shares.some(({amount}) => amount > mandate))
    throw new Refused('The amount exceeds the mandate');
  // After a failed registration the investor may still place the order, and register a mandate later.
  if (!mandate && payment_type === 'automatic' && !mandateAttempt?.hasFailed)
    throw new Refused('Register a mandate first');
}

/**
 * Splits a one-time debit above the limit: first the limit, then the rest, as many days later as the bank
 * needs at one limit a day.
 */
export function stagger(shares: Share[], limit: number | null) {
  const total = totalOf(shares);
  if (!limit || total <= limit) return undefined;
  let room = limit;
  const first = shares.map(share => {
    const amount = Math.min(share.amount, room);
    room -= amount;
    return {...share, amount};
  });
  const rest = shares.map((share, place) => ({...share, amount: share.amount - (first[place]?.amount ?? 0)}));
  const filled = (parts: Share[]) => parts.filter(({amount}) => amount > 0);
  return {first: filled(first), rest: filled(rest), days: Math.ceil(total / limit) - 1};
}

export const GIVEN_UP = 'This order has lapsed. Please place a new one.';

/** Finds a transaction that the investor still has to pay by hand, and refuses any other. */
function unpaid(household: Household, transaction: string, today: string) {
  const found = findInstalment(household, transaction, today);
  const member = memberOf(household, found?.instruction.member);
  if (!found || !member) throw new Refused('No such transaction');
  if (!found.instruction.payment) throw new Refused('The bank’s mandate pays for this');
  if (found.instruction.payment === 'paid') throw new Refused('This transaction is paid already');
  if (isGivenUp(found.instruction, today)) throw new Refused(GIVEN_UP);
  return {instruction: found.instruction, amount: found.amount, member};
}

/** "Pay Now" withdraws a payment that was begun but never finished, so that another can begin. */
export function reopenPayment(household: Household, transaction: string, today: string) {
  const {instruction} = unpaid(household, transaction, today);
  if (instruction.payment === 'initiated') instruction.payment = 'waiting';
  instruction.isUnconfirmed = false;
}

/** The UPI id that gets the payment request; undefined where a web page asks for it. */
function addressFor(member: Member, id: unknown) {
  if (member.account.provider_name === 'rta' || isOnNse(member)) return undefined;
  const address = member.upi.find(known => known.id === id);
  if (!address) throw new Refused('No such UPI ID');
  member.upi = [address, ...member.upi.filter(known => known !== address)];
  return address.account;
}

export function beginPayment(
  household: Household,
  transaction: string,
  request: Fields,
  version: string,
  now: string,
) {
  const today = dayOf(new Date(now));
  const {instruction, amount, member} = unpaid(household, transaction, today);
  const {payment_method_type: method, callback_url, investmentAmount = amount} = request;
  const isUpi = method === 'upi';
  if (instruction.payment === 'initiated') throw new Refused('The payment has begun already');
  if ((!isUpi && method !== 'net_banking') || method === member.bank?.closed)
    throw new Refused('Unknown way to pay');
  if (!/^https?:\/\/.+\/payment\/\w+$/.test(String(callback_url)))
    throw new Refused('Name the page to return to');
  if (Math.trunc(Number(investmentAmount)) !== Math.trunc(amount))
    throw new Refused('The amount is not the order’s');
  if (version !== (isUpi && member.account.provider_name !== 'rta' ? 'v5' : 'v5.1'))
    throw new Refused('This version doesn’t take this way to pay');
  if (instruction.isUnconfirmed && !isUpi) throw new Refused('Confirm the order first');

  const address = isUpi ? addressFor(member, request.investor_vpa_uuid) : undefined;
  Object.assign(instruction, {
    payment: 'initiated',
    mode: isUpi ? 'UPI' : 'Netbanking',
    upiRequest: address ? {address, sentAt: now, asked: 0} : undefined,
  } satisfies Partial<Instruction>);
  household.version++;
  return {member, amount, isUpi};
}
