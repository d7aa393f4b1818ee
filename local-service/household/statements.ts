import {addDays, addMonths, dayOf} from './days';
import {newId} from './ids';
import {type Asset, type Household, type Instruction, OUTSIDE, type Statement} from './model';

/** A statement that has been processed. */
export const processed = (member: string, kind: Statement['kind'], updated_at: string): Statement => ({
  id: newId(),
  status: 'processed',
  failure_reason: null,
  kind,
  member,
  asked: 0,
  updated_at,
});

/** The day of the newest statement of a member's funds. */
export const readOn = ({statements}: Household, member: string) => {
  const last = statements.findLast(
    statement => statement.member === member && statement.kind === 'cams' && statement.status === 'processed',
  );
  return last && dayOf(new Date(last.updated_at));
};

const FUNDS = ['9102', '4107'];

const bought = (household: Household, member: string, today: string): Instruction[] =>
  FUNDS.map((fund, place) => ({
    id: newId(),
    number: 600_000 + household.instructions.length + place,
    member,
    plan: OUTSIDE,
    does: 'Investment',
    times: 1,
    monthly: false,
    start: addMonths(addDays(today, -3), -20 - place * 15),
    shares: [{fund, amount: 75_000 + place * 25_000}],
    stepUp: 0,
    skipped: [],
    outside: true,
  }));

const STOCKS = ['Sabarmati Motors', 'Godavari Labs'];

/** Where shares are known from: the depository's statement, or the broker. */
const SOURCES = {nsdl: 'stock.data_aggregator.equity', broker: 'stock.data_aggregator.zerodha'};

const shares = (member: string, from: keyof typeof SOURCES, today: string): Asset[] =>
  STOCKS.map(name => ({
    id: `${from}-${member}-${name.toLowerCase().replaceAll(' ', '-')}`,
    member,
    group: 'STOCKS',
    product: 'STOCKS',
    asset_class: 'EQUITY',
    sub_asset_class: 'STOCKS',
    source: SOURCES[from],
    name,
    issuer_id: name.toLowerCase().replaceAll(' ', '-'),
    issuer_name: name,
    start: addMonths(today, -14),
    units: 50,
    cost: 42_000,
    price: {growth: 0.12, swing: 0.22},
    updated: today,
  }));

type Source = 'cams' | keyof typeof SOURCES;

/** Adds what a member holds elsewhere. Reading the same source again only raises the portfolio's version. */
export function bring(household: Household, member: string, from: Source, today: string) {
  household.version++;
  if (from === 'cams') {
    // A statement belongs to a PAN, so outside funds listed under the investor's other account move to this member.
    const {pan} = household.members.find(({id}) => id === member) ?? {};
    const twins = household.members.filter(one => pan && one.pan === pan).map(({id}) => id);
    for (const one of household.instructions)
      if (one.outside && twins.includes(one.member)) one.member = member;
    const isKnown = household.instructions.some(one => one.outside && one.member === member);
    if (!isKnown) household.instructions.push(...bought(household, member, today));
    return;
  }
  const known = household.assets.filter(one => one.member === member && one.source === SOURCES[from]);
  if (known.length) for (const asset of known) asset.updated = today;
  else household.assets.push(...shares(member, from, today));
}

/** Forgets what statements or a broker brought for a member. */
export function forget(household: Household, member: string, from: Source) {
  household.version++;
  if (from === 'cams')
    household.instructions = household.instructions.filter(one => !(one.outside && one.member === member));
  else
    household.assets = household.assets.filter(
      one => !(one.member === member && one.source === SOURCES[from]),
    );
  if (from !== 'broker')
    household.statements = household.statements.filter(one => !(one.member === member && one.kind === from));
}
