/** Told to the app as 422, with these words. */
export class Refused extends Error {}

/** Forms send amounts as texts, and leave out what they don't ask for. */
export function amountIn(value: unknown) {
  const amount = Number(value ?? 0);
  if (!(amount >= 0 && amount < 1e12)) throw new Refused('Enter a valid amount');
  return amount;
}

export function dayIn(value: unknown) {
  if (typeof value !== 'string' || !/^\d{4}-\d\d-\d\d$/.test(value) || Number.isNaN(Date.parse(value)))
    throw new Refused('Enter a valid date');
  return value;
}
