import {readdirSync, readFileSync} from 'node:fs';

const sources = readdirSync('app/native', {recursive: true, encoding: 'utf8'})
  .filter(path => /\b(params|nextRoutes)\.ts$/.test(path))
  .map(path => readFileSync(`app/native/${path}`, 'utf8'));

/** The text of a declaration: from its name to the next line that is indented no deeper and begins something new. */
const declarationIn = (source: string, start: string, indent: number) =>
  new RegExp(`^${start}(.*?);\\n+(?= {0,${indent}}[\\w/]| {0,${Math.max(0, indent - 2)}}}\\n)`, 'ms').exec(
    source,
  )?.[1];

function fieldsOf(type: string, source: string): string[] {
  const code = type.replace(/\/\*.*?\*\/|\/\/[^\n]*/gs, '');
  const named = [...new Set(code.match(/\b[A-Z]\w+/g))].flatMap(name => {
    const start = `(?:export )?type ${name}\\b`;
    const home = [source, ...sources].find(one => declarationIn(one, start, 0));
    return home ? fieldsOf(declarationIn(home, start, 0) ?? '', home) : [];
  });
  return [...(code.match(/(?<![\w[])\w+(?=\??:)/g) ?? []), ...named];
}

/** The parameters that a route's type names, read from the source so that new ones are tried too. */
export function paramNamesOf(route: string) {
  for (const source of sources) {
    const type = declarationIn(source, ` {6}${route}:`, 6);
    if (type) return [...new Set(fieldsOf(type, source))];
  }
  throw new Error(`No params.ts declares ${route}.`);
}
