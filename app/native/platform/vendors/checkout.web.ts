import {amountWithComma} from '#/domain/amounts';
import {alert} from '../alert';
import {ownOrigin} from '../page';
import {record} from '../recorder';
import type {Checkout} from './vendors';

const PAISE = 100;

/** The browser has no vendor's screens. It asks how they end, and tells the local service as the vendor would. */
export const openCheckout: Checkout = async options => {
  record('checkout', 'open', options);
  const {amount = 0, method, recurring, order_id = ''} = options;
  const what = recurring ? 'to set up UPI Autopay' : `by ${method === 'upi' ? 'UPI' : 'net banking'}`;
  const type = await new Promise<string>(choose =>
    alert('Checkout', `Pay ₹ ${amountWithComma(amount / PAISE)} to Kovantra ${what}.`, [
      {text: 'Fail', style: 'cancel', onPress: () => choose('failure')},
      {text: 'Pay', onPress: () => choose('success')},
    ]),
  );
  const told = await fetch(`${ownOrigin}/invest/checkout/${encodeURIComponent(order_id)}/${type}`, {
    method: 'POST',
  });
  if (type !== 'success' || !told.ok) throw new Error('The checkout has ended without a payment.');
};
