import {type Context, Hono} from 'hono';
import {householdOf, instant, today} from '../household/household';
import {newId} from '../household/ids';
import {findInstalment} from '../household/instalments';
import {paymentDetails} from '../household/investing';
import type {Fields} from '../household/model';
import {beginPayment, isOnNse, needsPassword, reopenPayment} from '../household/payments';
import {ownContacts} from '../household/profile';
import {Refused} from '../household/refused';
import type {Visit} from '../visitor';
import {callerOf} from './caller';
import {checkPassword} from './passwords';

type Order = {investor_id?: string; instruction?: {payment_type?: string; investment_otp?: Fields}};

/**
 * Checks the password that `funds-status` asks for. Only NSE orders that are paid at once may come without
 * one: paying by UPI on NSE has no step for a password, and the order doesn't say how it will be paid. Such
 * an order is marked as unconfirmed, and can then be paid only by UPI.
 */
export function confirmInvestment(c: Context<Visit>, {investor_id, instruction}: Order) {
  const {member} = callerOf(c, investor_id);
  const password = instruction?.investment_otp ?? {};
  const isGiven = Object.keys(password).length > 0;
  const isUnconfirmed = !isGiven && needsPassword(member);
  if (isGiven || (isUnconfirmed && !(isOnNse(member) && instruction?.payment_type === 'immediate')))
    checkPassword(c, 'investment', password);
  return {isUnconfirmed};
}

/** Paying for an order by hand. */
export const payments = new Hono<Visit>()
  .get('/v5/payments/details', c => {
    const {transaction_id = '', investor_id} = c.req.query();
    const paid = transaction_id && findInstalment(householdOf(c), transaction_id, today(c));
    if (transaction_id && !paid) throw new Refused('No such transaction');
    const {member} = callerOf(c, paid ? paid.instruction.member : investor_id);
    const link = transaction_id && {initiate_link: `/api/payments/details?transaction_id=${transaction_id}`};
    return c.json({data: {...paymentDetails(member, today(c)), ...link}});
  })
  .put('/v5/transactions/:id/initiate', c => {
    reopenPayment(householdOf(c), c.req.param('id'), today(c));
    return c.body(null, 204);
  })
  .post('/:version{v5(?:[.]1)?}/payments/initiate', async c => {
    const id = c.req.query('transaction_id') ?? '';
    const household = householdOf(c);
    const {member, amount, isUpi} = beginPayment(
      household,
      id,
      await c.req.json(),
      c.req.param('version'),
      instant(c),
    );
    const payment_gateway_url = new URL(`/invest/payment/gateway?transaction_id=${id}`, c.req.url).href;
    if (c.req.param('version') === 'v5') {
      const status = {status_link: `/api/payments/upi/${id}`};
      const isBse = member.account.provider_name === 'bse';
      const payment_details = isOnNse(member)
        ? {nse_upi: {payment_gateway_url}}
        : isBse
          ? {bse_upi: status}
          : {upi: status};
      return c.json({data: {payment_details}});
    }
    const {email, mobile} = ownContacts(household);
    const checkout = {
      payment_provider: 'RP',
      payment_id: id,
      order_id: `payment-${id}`,
      access_id: 'local',
      amount: amount * 100,
      currency: 'INR',
      email,
      contact: mobile,
      razorpay_payment_method: isUpi ? 'upi' : 'netbanking',
      razorpay_bank_code: 'KNKB',
    };
    const payment_gateway_attributes = member.bank?.hasCheckout
      ? checkout
      : {payment_provider: 'TP', payment_gateway_url};
    return c.json({data: {payment_gateway_attributes}});
  })
  .post('/v5/vpas', async c => {
    const {investor_id, payer_address} = await c.req.json();
    if (!/^[\w.-]+@\w+$/.test(payer_address ?? '')) throw new Refused('Enter a valid UPI ID');
    const id = newId();
    callerOf(c, investor_id).member.unverifiedUpi = {id, account: payer_address, asked: 0};
    return c.json({data: {status_link: `/api/vpas/${id}`, payer_address, status: 'initiated'}});
  });
