// The bundler puts all code that two screens share into one file, which the page loads before it shows anything. This cuts
// that file into stages: a screen waits only for its own stage and those before it.
import {createHash} from 'node:crypto';
import {readdirSync, readFileSync, rmSync, writeFileSync} from 'node:fs';

/** In the order of a start. The first stage comes with the page, and the last holds all that is left. */
const STAGES = [
  {name: '__start', screens: ['AppIntro', 'AppExpiryUpdate']},
  {name: '__frame', screens: ['AppWrapper', 'Authentication']},
  {name: '__home', screens: ['AuthSteps', 'RootTab', 'MutualFundsTab', 'ServerError']},
  {name: '__later'},
];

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

const prefetch = file => `<link rel="prefetch" as="script" href="${file}" />\n    `;

export function splitStart(out) {
  const dir = out + folder;
  const files = readdirSync(dir);
  const commonName = files.find(name => name.startsWith('__common-'));
  if (!commonName) return;
  const read = name => modulesOf(readFileSync(dir + name, 'utf8'));
  const common = new Map(read(commonName).map(module => [module.id, module]));

  const neededBy = screens => {
    const needed = new Set();
    const add = ids => {
      for (const id of ids) {
        if (needed.has(id) || !common.has(id)) continue;
        needed.add(id);
        add(common.get(id).needs);
      }
    };
    for (const name of files)
      if (screens.includes(name.replace(/-\w+\.js$/, ''))) for (const module of read(name)) add(module.needs);
    return needed;
  };
  const write = (name, modules) => {
    const text = modules.map(module => module.code).join('\n');
    const file = `${name}-${createHash('md5').update(text).digest('hex')}.js`;
    writeFileSync(dir + file, text);
    return folder + file;
  };
  const fileOf = new Map();
  const [start, ...stages] = STAGES.map(({name, screens}) => {
    const needed = screens && neededBy(screens);
    const modules = [...common.values()].filter(({id}) => !fileOf.has(id) && (!needed || needed.has(id)));
    const file = write(name, modules);
    for (const {id} of modules) fileOf.set(id, file);
    return {file, screens};
  });
  rmSync(dir + commonName);

  // A screen that lies in the shared file itself has no file to load: the entry learns which one it is in now.
  const indexName = files.find(name => name.startsWith('index-'));
  const entry = read(indexName).map(module => {
    const moved = module.needs.filter(id => common.has(id) && fileOf.get(id) !== start.file);
    if (!moved.length) return module;
    const paths = {...module.paths, ...Object.fromEntries(moved.map(id => [id, fileOf.get(id)]))};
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
        const first = ${JSON.stringify(start.screens)};
        const stages = ${JSON.stringify(stages)};
        const filesFor = path => {
          const name = path.replace(/.*\\/|-\\w+\\.js.*/g, '');
          if (first.includes(name)) return [];
          const last = stages.findIndex(({file, screens}) => !screens || screens.includes(name) || path === file);
          return stages.slice(0, last + 1).map(({file}) => file).filter(file => file !== path);
        };
        let load;
        Object.defineProperty(window, '__loadBundleAsync', {
          set: own => {
            // The screen's own file comes last: once it is there it may run, and what has failed once fails for good.
            load = async path => {
              await Promise.all(filesFor(path).map(file => own(file)));
              return own(path);
            };
          },
          get: () => load,
        });
      }
    </script>`;
  const html = readFileSync(page, 'utf8')
    .replace(folder + commonName, start.file)
    .replace(folder + indexName, index)
    .replace('</head>', `  ${stages.map(({file}) => prefetch(file)).join('')}${loader}\n  </head>`);
  writeFileSync(page, html);
}
