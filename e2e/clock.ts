/** Runs in Node and in the page. Its clock is moved, and goes on from there; timers and frames stay as they are. */
export function moveClock(by: number) {
  globalThis.Date = new Proxy(Date, {
    apply: real => String(new real(real.now() + by)),
    construct: (real, values, made) =>
      Reflect.construct(real, values.length ? values : [real.now() + by], made),
    get: (real, name) => (name === 'now' ? () => real.now() + by : Reflect.get(real, name)),
  });
}

// The first process counts how far it is to that time. The service and the workers inherit it, so that all agree.
const {WALKS_NOW} = process.env;
if (WALKS_NOW) process.env.WALKS_AHEAD ??= String(Date.parse(WALKS_NOW) - Date.now());
export const ahead = Number(process.env.WALKS_AHEAD ?? 0);
if (Number.isNaN(ahead)) throw new Error('WALKS_NOW must be a time, such as 2027-01-31T23:30+05:30.');
if (ahead) moveClock(ahead);
