import {addMonths, startOf} from './days';
import type {Fields, Household} from './model';
import {Refused} from './refused';

const MONTHS_PAID = 6;

/** A plan that was paid for and hasn't lapsed. */
export const isPaid = ({subscription: {start_at, end_at}}: Household, now: string) =>
  !!start_at && !(end_at && end_at < now);

export const UNPAID = 'The subscription has not been paid';

function switchTo(household: Household, fee_mode: string, now: string) {
  if (household.subscription.fee_mode === fee_mode) return;
  household.wantsDirect = false;
  Object.assign(household.subscription, {fee_mode, fee_mode_switched_at: now});
  if (fee_mode === 'distribution') Object.assign(household.subscription, {start_at: null, end_at: null});
}

/** Starts the paid time, which lasts half a year. */
export function paySubscription(household: Household, now: string) {
  if (isPaid(household, now)) return;
  const end_at = `${addMonths(now.slice(0, 10), MONTHS_PAID)}${now.slice(10)}`;
  Object.assign(household.subscription, {start_at: now, end_at});
}

/** Saves the plan that the investor chose. Its dates are set here, and not taken from the app. */
export function changeSubscription(
  household: Household,
  {fee_mode, subscription_code}: Fields,
  today: string,
) {
  if (fee_mode !== 'advisory' && fee_mode !== 'distribution') throw new Refused('Choose a plan');
  if (fee_mode === 'advisory' && !isPaid(household, startOf(today))) throw new Refused(UNPAID);
  switchTo(household, fee_mode, `${today}T06:30:00Z`);
  if (subscription_code) household.subscription.subscription_code = String(subscription_code);
}

/** The app doesn't let "Assisted" customers manage their plan: their relationship manager does. */
function regionOf({service_channel, fee_mode}: Household['subscription']) {
  if (service_channel === 'assisted') return 'Assisted';
  return fee_mode === 'advisory' ? 'Digital RIA' : 'Digital';
}

export const subscriptionRecord = ({subscription}: Household) => ({
  end_at: null,
  fee_mode_switched_at: null,
  ...subscription,
  etag: null,
  kind: 'subscription',
  service_type: 'self_served',
  service_region: regionOf(subscription),
});
