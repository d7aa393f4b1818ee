import {Refused} from '../household/refused';

/** The fields that a query names, each with those asked of the records in it. */
type Selection = {[field: string]: Selection};

const FRAGMENT = '...';
/** Types that only stand for others. */
const FAMILIES: unknown[] = ['InsurancePolicyAnnotation'];

function fieldsIn(words: string[]): Selection {
  const fields: Selection = {};
  let last = '';
  for (let word = words.shift(); word && word !== '}'; word = words.shift())
    if (word === '{') fields[last] = fieldsIn(words);
    else {
      fields[word] = {};
      last = word;
    }
  return fields;
}

function pick(value: unknown, fields: Selection): unknown {
  if (Array.isArray(value)) return value.map(one => pick(one, fields));
  if (typeof value !== 'object' || !value) return value ?? null;
  const record = value as Record<string, unknown>;
  const told: Record<string, unknown> = {};
  // Large portfolios have ten thousand rows: a list of the fields for each would take twice as long.
  for (const name in fields) {
    const inner = fields[name] ?? {};
    const type = name.startsWith(FRAGMENT) && name.slice(FRAGMENT.length);
    if (!type) told[name] = pick(record[name], inner);
    else if (type === record.__typename || FAMILIES.includes(type)) Object.assign(told, pick(record, inner));
  }
  return told;
}

/** Cuts an answer to what the GraphQL query asks for. */
export function selected(answer: object, query: unknown) {
  const words = String(query)
    .replace(/\([^)]*\)/g, '')
    .replace(/\.{3}\s*on\s+/g, FRAGMENT)
    .match(/[.\w]+|[{}]/g);
  const {query: fields} = fieldsIn(words ?? []);
  if (!fields) throw new Refused('Ask for some fields');
  return pick(answer, fields);
}
