/*
 * Works out what holdings were worth on past days and shapes that into three series: values by day
 * or month, a monthly journey with markers, and rows by financial year. Each one takes holdings
 * from holdingsOf, finds the earliest start date and returns an empty list if there is none.
 * Values come from totalOn, which adds up pointOn over the holdings, so the three agree on what a
 * day's value is. Days are year-month-day strings, which is why they can be compared and sorted as
 * plain text.
 */
import {addDays, addMonths, daysBetween} from './days';
import {navOf} from './funds';
import {assetValue, type Holding, holdingsOf, money} from './holdings';
import {amountsAt, doneUpTo, type Instalment} from './instalments';
import type {Household, Instruction} from './model';
import {paise} from './money';
import {xirr} from './xirr';

type Point = {value: number; net: number};

const flowsUpTo = (holding: Holding, day: string) => holding.flows.filter(flow => flow.day <= day);

/** What a holding was worth at the end of a day, and the money put into it until then. */
function pointOn(holding: Holding, day: string): Point {
  // Flows are signed as the investor sees them: money paid in is negative, money received
  // positive. After -1000 and +200 the net investment is 800.
  const net = -flowsUpTo(holding, day).reduce((sum, {amount}) => sum + amount, 0);
  const {position, asset} = holding;
  if (position) {
    // The last step on or before the day tells how many units were held then, which relies on the
    // steps being in date order. Before the first step the value is 0.
    const step = position.steps.findLast(one => one.day <= day);
    return {value: step ? paise(step.units * navOf(position.fund, day)) : 0, net};
  }
  return {value: asset ? assetValue(asset, day) : 0, net};
}

const totalOn = (holdings: Holding[], day: string): Point =>
  holdings
    .map(holding => pointOn(holding, day))
    .reduce((sum, {value, net}) => ({value: sum.value + value, net: sum.net + net}), {value: 0, net: 0});

/**
 * Going back to the first of the month avoids adding a month to a day that the next month lacks.
 * 2024-02-10 becomes 2024-02-01, then 2024-03-01, and one day less is 2024-02-29.
 */
const endOfMonth = (day: string) => addDays(addMonths(`${day.slice(0, 8)}01`, 1), -1);

/** Every day, or the last day of every month and the last day asked for. */
function daysOf(from: string, to: string, isDaily: boolean) {
  const days: string[] = [];
  // The loop stops before the last day, which is then added once, even if it ends a month. By
  // month, 2024-01-15 to 2024-03-10 gives 2024-01-31, 2024-02-29 and 2024-03-10. If the start
  // isn't before the end, a single daily point remains.
  for (
    let day = isDaily ? from : endOfMonth(from);
    day < to;
    day = isDaily ? addDays(day, 1) : endOfMonth(addDays(day, 1))
  )
    days.push(day);
  return [...days, to];
}

type Asked = {
  from_date?: string;
  to_date?: string;
  granularity?: string;
  investor_id?: string | null;
  member_group_id?: string | null;
  dimension?: {managed_by?: string | null; offering?: string | null; product_group?: string | null};
};

/** The value of a part of the portfolio over time. The value for today is the same as in the holdings. */
export function dailyValues(household: Household, asked: Asked, today: string) {
  const {managed_by, offering, product_group} = asked.dimension ?? {};
  // The keys must be named like the fields of a holding, because the filter below looks them up by
  // name. An empty or absent wish doesn't restrict anything.
  const wanted = {
    managed_by,
    offering,
    product_group,
    member_id: asked.investor_id,
    member_group_id: asked.member_group_id,
  };
  const holdings = holdingsOf(household, today).filter(holding =>
    Object.entries(wanted).every(([key, value]) => !value || holding[key as keyof typeof wanted] === value),
  );
  const first = holdings.map(({instrument_start_date}) => instrument_start_date).sort()[0];
  if (!first) return [];
  // The range is cut to what can be shown: it doesn't end after today or begin before the first
  // holding.
  const to = asked.to_date && asked.to_date < today ? asked.to_date : today;
  const from = asked.from_date && asked.from_date > first ? asked.from_date : first;
  return daysOf(from, to, asked.granularity === 'daily').map(day => {
    const {value, net} = totalOn(holdings, day);
    return {trade_date: day, current_value: money(value), net_investment: money(net)};
  });
}

/**
 * Must stay in ascending order, as the journey takes the last match as the highest.
 */
const MILESTONES: [value: number, name: string][] = [
  [1e5, '1 L'],
  [2.5e5, '2.5 L'],
  [5e5, '5 L'],
  [1e6, '10 L'],
  [2.5e6, '25 L'],
  [5e6, '50 L'],
  [1e7, '1 Cr'],
];

/**
 * 45000 becomes '45.00 K' and 250000 becomes '2.50 L'.
 */
const short = (amount: number) =>
  amount < 1e5 ? `${(amount / 1e3).toFixed(2)} K` : `${(amount / 1e5).toFixed(2)} L`;

const fundsOf = (household: Household, today: string) =>
  holdingsOf(household, today).filter(({position, managed_by}) => position && managed_by === 'KOVANTRA');

const sumAt = (instruction: Instruction, index: number) =>
  amountsAt(instruction, index).reduce((sum, amount) => sum + amount, 0);

/** The label that an instalment gets in the investment journey; a SIP gets one when it begins and when it grows. */
function decisionOf({instruction, index, amount}: Instalment) {
  // The result is a list so that instalments without a label vanish in flatMap. Of a repeated
  // withdrawal only the first instalment gets a label.
  const {does, monthly, outside} = instruction;
  const told = (text: string, style: string) => [{label: `${text} ${short(amount)}`, style}];
  if (outside || does === 'Switch') return [];
  if (does === 'Withdrawal') return index || !amount ? [] : told('Withdrawal of', 'withdrawal');
  if (!index)
    return monthly ? told('SIP started for', 'sip_started') : told('One-time investment of', 'lumpsum');
  // Compares with the scheduled total of the instalment before: 5500 after 5000 is labelled, while
  // an equal or smaller amount isn't.
  return amount > sumAt(instruction, index - 1) ? told('SIP increased to', 'sip_increase') : [];
}

/** The investment journey: the value at the end of each month, with what happened in it. */
export function journey(
  household: Household,
  from: string | undefined,
  to: string | undefined,
  today: string,
) {
  const holdings = fundsOf(household, today);
  const first = holdings.map(({instrument_start_date}) => instrument_start_date).sort()[0];
  if (!first) return [];
  const done = doneUpTo(household, today);
  let reached = 0;
  const points = daysOf(first, today, false).map(day => {
    const {value} = totalOn(holdings, day);
    const month = day.slice(0, 7);
    const markers: {label: string; style: string}[] = [];
    // Only the highest milestone newly passed is marked: a rise from 80000 to 600000 between two
    // points shows just '5 L'. The mark reached doesn't fall again, so a dip and recovery adds no
    // second marker.
    const passed = MILESTONES.filter(([threshold]) => threshold > reached && value >= threshold).at(-1);
    if (passed) {
      markers.push({
        label: `${reached ? 'Crossed a milestone of' : 'Hit a first milestone of'} ${passed[1]}`,
        style: 'milestone',
      });
      reached = passed[0];
    }
    // Each month has exactly one point, so matching on the month places an instalment once.
    markers.push(...done.filter(({on}) => on.startsWith(month)).flatMap(decisionOf));
    return {value: String(Math.round(value * 1e4) / 1e4), date: day, markers};
  });
  // The range is applied last because milestones depend on the months before it. Starting at the
  // requested date would announce old milestones as new.
  return points.filter(({date}) => date >= (from ?? '') && date <= (to ?? today));
}

/** Inflation in percent of the financial years that began in 2016 and later. */
const INFLATION = [4.5, 3.6, 3.4, 4.8, 6.2, 5.5, 6.7, 5.4, 4.6, 3.9];

/** What was paid in or out on each day. Money switched between funds cancels out. */
function netFlows(holdings: Holding[]) {
  const days = new Map<string, number>();
  for (const {day, amount} of holdings.flatMap(({flows}) => flows))
    days.set(day, (days.get(day) ?? 0) + amount);
  return [...days].map(([day, amount]) => ({day, amount: paise(amount)}));
}

/** Money and returns by financial year: each opens with what the year before closed with. */
export function yearly(household: Household, today: string) {
  const holdings = fundsOf(household, today);
  const first = holdings.map(({instrument_start_date}) => instrument_start_date).sort()[0];
  if (!first) return [];
  const rows = [];
  let start = first;
  let opening = 0;
  while (start <= today) {
    // January to March belong to the financial year that began the April before: 2024-02-10 gives
    // 2023, and its row ends on 2024-03-31.
    const year = Number(start.slice(0, 4)) - (start.slice(5) < '04-01' ? 1 : 0);
    const lastDay = `${year + 1}-03-31`;
    const end = lastDay < today ? lastDay : today;
    const closing = paise(totalOn(holdings, end).value);
    const flows = netFlows(holdings).filter(({day}) => day >= start && day <= end);
    // Adds up the days of one sign as a positive number. Since flows are netted by day, 1000 paid
    // in and 300 taken out on the same day count as 700 invested.
    const sum = (sign: number) =>
      paise(flows.reduce((all, {amount}) => (amount * sign > 0 ? all + amount * sign : all), 0));
    const [invested, withdrawn] = [sum(-1), sum(1)];
    // The opening value is treated as money paid in on the first day and the closing value as what
    // is there at the end, so each year's rate stands on its own.
    const rate = xirr([{day: start, amount: -opening}, ...flows], closing, end) ?? 0;
    // Returns are what the flows don't explain: opening at 1000, with 500 invested, 200 withdrawn
    // and a close of 1400, gives 100. The rate is shown as 0 for spans of 30 days or less, where a
    // yearly figure would exaggerate small changes. Years outside the inflation table get 4.5.
    rows.push({
      start_date: start,
      end_date: end,
      opening_value: opening,
      closing_value: closing,
      invested_amount: invested,
      withdrawn_amount: withdrawn,
      returns: paise(closing - opening - invested + withdrawn),
      xirr: daysBetween(start, end) > 30 ? Math.round(rate * 100) / 100 : 0,
      fy_inflation_rate: String(INFLATION[year - 2016] ?? 4.5),
      inflation_end_date: null,
    });
    opening = closing;
    // Starting the day after the last end keeps a flow from being counted in two years.
    start = addDays(end, 1);
    if (end === today) break;
  }
  return rows;
}
