// The bundler puts all code that two screens share into one file, which the page loads before it shows
// anything. This script splits that file into stages. A start's screens are put into their stage, and wait
// only for it and the stages before it.
import {createHash} from 'node:crypto';
import {readdirSync, readFileSync, rmSync, writeFileSync} from 'node:fs';

/** In the order in which they load. The first comes with the page; the last contains everything else. */
const STAGES = [
  {name: '__start', screens: ['AppIntro', 'AppExpiryUpdate']},
  {name: '__frame', screens: ['AppWrapper', 'Authentication']},
  {name: '__home', screens: ['AuthSteps', 'RootTab', 'MutualFundsTab', 'ServerError']},
  {name: '__later'},
];

/** The browser compiles each file on a thread of its own, so the entry file comes in as many parts. */
const ENTRY_PARTS = 3;

const folder = '/_expo/static/js/web/';

/** Makes the browser compile every function of a file while it loads, also those that are called later or never. */
const COMPILE_ALL = '//# allFunctionsCalledOnLoad\n';

/**
 * Splits a file into its modules. Each ends in its number and the numbers of the modules that it needs. In
 * brackets its function is compiled while the file loads, not when it is called.
 */
const modulesOf = text =>
  text.split(/\n(?=__d\()/).map(module => {
    const end = module.match(/,(\d+),(\[[\d,]*\]|\{[\s\S]*\})\);\s*(?:__r[\s\S]*)?$/);
    if (!end) throw new Error(`no module ends ${module.slice(0, 80)}`);
    const code = module.slice(0, end.index).replace(/^__d\((function[\s\S]*)$/, '__d(($1)') + end[0];
    const needs = JSON.parse(end[2]);
    const {paths, ...byPlace} = Array.isArray(needs) ? {...needs} : needs;
    return {code, id: Number(end[1]), needs: Object.values(byPlace), byPlace, paths, list: end[2]};
  });

const textOf = modules => modules.map(({code}) => code).join('\n');

const prefetch = file => `<link rel="prefetch" as="script" href="${file}" />\n    `;

/** The files of the split bundle by name, and the page that loads them; null if the bundler made no shared file. */
function splitFiles(files, page) {
  const names = [...files.keys()];
  const commonName = names.find(name => name.startsWith('__common-'));
  if (!commonName) return null;
  const read = name => modulesOf(files.get(name));
  const split = new Map(
    [...files].map(([name, text]) => [name, text.startsWith('__d(') ? textOf(modulesOf(text)) : text]),
  );
  const common = new Map(read(commonName).map(module => [module.id, module]));

  const neededBy = modules => {
    const needed = new Set();
    const add = ids => {
      for (const id of ids) {
        if (needed.has(id) || !common.has(id)) continue;
        needed.add(id);
        add(common.get(id).needs);
      }
    };
    for (const module of modules) add(module.needs);
    return needed;
  };
  const write = (name, modules, hint = '') => {
    const text = hint + textOf(modules);
    const file = `${name}-${createHash('md5').update(text).digest('hex')}.js`;
    split.set(file, text);
    return folder + file;
  };
  const fileOfScreen = screen => {
    const file = names.find(name => name.replace(/-\w+\.js$/, '') === screen);
    if (!file) throw new Error(`${screen} has no file of its own`);
    return file;
  };
  const fileOf = new Map();
  const [start, ...stages] = STAGES.map(({name, screens}) => {
    const ownFiles = screens?.map(fileOfScreen) ?? [];
    const own = ownFiles.flatMap(read);
    const needed = screens && neededBy(own);
    const shared = [...common.values()].filter(({id}) => !fileOf.has(id) && (!needed || needed.has(id)));
    const file = write(name, [...shared, ...own]);
    for (const {id} of shared) fileOf.set(id, file);
    for (const ownFile of ownFiles) split.delete(ownFile);
    return {file, screens};
  });
  split.delete(commonName);

  // Screens that were in the shared file had no file to load. The entry file must learn in which stage they are now.
  const indexName = names.find(name => name.startsWith('index-'));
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
  split.delete(indexName);
  const parts = Array.from({length: ENTRY_PARTS}, () => []);
  const whole = textOf(entry).length;
  let size = 0;
  for (const module of entry) {
    parts[Math.floor((size / whole) * ENTRY_PARTS)].push(module);
    size += module.code.length;
  }
  // The first part holds React, of which the most runs at once.
  const entryFiles = parts.map((part, at) => write(`index${at + 1}`, part, at ? '' : COMPILE_ALL));

  const loader = `<script>
      {
        const stages = ${JSON.stringify(stages)};
        const filesFor = path => {
          const name = path.replace(/.*\\/|-\\w+\\.js.*/g, '');
          const files = stages.map(({file}) => file);
          const at = stages.findIndex(({file, screens}) => screens?.includes(name) || path === file);
          return at < 0 ? [...files, path] : files.slice(0, at + 1);
        };
        const early = new Map();
        // With stored data the intro is over, so the next stages are loaded and compiled while the entry file runs.
        window.loadStagesEarly = () => {
          if (!localStorage.length) return;
          for (const {file} of stages.filter(({screens}) => screens)) {
            const script = Object.assign(document.createElement('script'), {src: file, async: false});
            early.set(file, new Promise(done => {
              script.onload = () => done(true);
              script.onerror = () => done(false);
            }));
            document.head.append(script);
          }
        };
        let load;
        Object.defineProperty(window, '__loadBundleAsync', {
          set: own => {
            // Load one file after the other: a module may run as soon as it is there, and one that has failed
            // can't be loaded again.
            load = async path => {
              for (const file of filesFor(path)) if (!(await early.get(file))) await own(file);
            };
          },
          get: () => load,
        });
      }
    </script>`;
  // A module script runs after the bundler's runtime, which the stages need.
  const loadEarly = '<script type="module">loadStagesEarly()</script>';
  const replace = (html, from, to) => {
    if (!html.includes(from)) throw new Error(`the page lacks ${from}`);
    return html.replace(from, () => to);
  };
  let html = replace(page, `<script src="${folder}${commonName}"`, `${loadEarly}<script src="${start.file}"`);
  const entryScript = file => `<script src="${file}" defer></script>`;
  html = replace(html, entryScript(folder + indexName), entryFiles.map(entryScript).join(''));
  html = replace(html, '</head>', `  ${stages.map(({file}) => prefetch(file)).join('')}${loader}\n  </head>`);
  return {split, html};
}

/** Works everything out before it writes anything. A bundle of an unexpected form stays as it is, and only starts slower. */
export function splitStart(out) {
  const dir = out + folder;
  const page = `${out}/index.html`;
  const files = new Map(readdirSync(dir).map(name => [name, readFileSync(dir + name, 'utf8')]));
  let result;
  try {
    result = splitFiles(files, readFileSync(page, 'utf8'));
  } catch ({message}) {
    console.warn(
      `The app starts slower than it could, as its bundle has another form than scripts/split-start.mjs knows: ${message}`,
    );
  }
  if (!result) return;
  for (const name of files.keys()) if (!result.split.has(name)) rmSync(dir + name);
  for (const [name, code] of result.split) writeFileSync(dir + name, code);
  writeFileSync(page, result.html);
}
