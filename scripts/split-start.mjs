// The bundler puts all code that two screens share into one file, which the page loads before it shows anything. This leaves
// in that file what the first screens need, and moves the rest into a second one that comes along with the first other screen.
import {createHash} from 'node:crypto';
import {readdirSync, readFileSync, rmSync, writeFileSync} from 'node:fs';

/** The screens that a start can begin with, and the frame that they stand in. */
const FIRST = ['AppWrapper', 'AppIntro', 'Authentication', 'AppExpiryUpdate'];

const folder = '/_expo/static/js/web/';

/** Has the browser compile a whole file while it arrives, and not each function when it is first called. */
const COMPILE_AHEAD = '//# allFunctionsCalledOnLoad\n';

/** A file is a list of modules, each ending in its number and those of the modules that it asks for. */
const modulesOf = text =>
  text.split(/\n(?=__d\()/).map(code => {
    const end = code.match(/,(\d+),(\[[\d,]*\]|\{[\s\S]*\})\);\s*(?:__r[\s\S]*)?$/);
    if (!end) throw new Error(`The bundle has another form than expected: ${code.slice(0, 80)}`);
    const needs = JSON.parse(end[2]);
    const {paths, ...byPlace} = Array.isArray(needs) ? {...needs} : needs;
    return {code, id: Number(end[1]), needs: Object.values(byPlace), byPlace, paths, list: end[2]};
  });

export function splitStart(out) {
  const dir = out + folder;
  const files = readdirSync(dir);
  const commonName = files.find(name => name.startsWith('__common-'));
  if (!commonName) return;
  const read = name => modulesOf(readFileSync(dir + name, 'utf8'));
  const common = new Map(read(commonName).map(module => [module.id, module]));

  const kept = new Set();
  const keep = ids => {
    for (const id of ids) {
      if (kept.has(id) || !common.has(id)) continue;
      kept.add(id);
      keep(common.get(id).needs);
    }
  };
  for (const name of files)
    if (FIRST.includes(name.replace(/-\w+\.js$/, ''))) for (const module of read(name)) keep(module.needs);

  const write = (name, modules) => {
    const text = modules.map(module => module.code).join('\n');
    const file = `${name}-${createHash('md5').update(text).digest('hex')}.js`;
    writeFileSync(dir + file, text);
    return folder + file;
  };
  const all = [...common.values()];
  const start = write(
    '__start',
    all.filter(module => kept.has(module.id)),
  );
  const later = write(
    '__later',
    all.filter(module => !kept.has(module.id)),
  );
  rmSync(dir + commonName);

  // A screen that lies in the shared file itself has no file to load: the entry learns which one it is in now.
  const indexName = files.find(name => name.startsWith('index-'));
  const entry = read(indexName).map(module => {
    const moved = module.needs.filter(id => common.has(id) && !kept.has(id));
    if (!moved.length) return module;
    const paths = {...module.paths, ...Object.fromEntries(moved.map(id => [id, later]))};
    const at = module.code.lastIndexOf(module.list);
    const code =
      module.code.slice(0, at) +
      JSON.stringify({...module.byPlace, paths}) +
      module.code.slice(at + module.list.length);
    return {...module, code};
  });
  const index = write('index', entry);
  if (index !== folder + indexName) rmSync(dir + indexName);
  for (const name of readdirSync(dir))
    writeFileSync(dir + name, COMPILE_AHEAD + readFileSync(dir + name, 'utf8'));

  const page = `${out}/index.html`;
  const loader = `<script>
      {
        const early = /\\/(${FIRST.join('|')})-/;
        let load;
        Object.defineProperty(window, '__loadBundleAsync', {
          set: own => {
            // The screen's own file comes last: once it is there it may run, and what has failed once fails for good.
            load = async path => {
              if (!early.test(path)) await own('${later}');
              return own(path);
            };
          },
          get: () => load,
        });
      }
    </script>`;
  const html = readFileSync(page, 'utf8')
    .replace(folder + commonName, start)
    .replace(folder + indexName, index)
    .replace('</head>', `  <link rel="prefetch" as="script" href="${later}" />\n    ${loader}\n  </head>`);
  writeFileSync(page, html);
}
