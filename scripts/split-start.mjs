// The bundler puts all code that two screens share into one file, which the page loads before it shows anything. This cuts
// that file into stages. The screens of a start lie within their stage, and wait only for it and those before it.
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
    if (!end) throw new Error(`no module ends ${code.slice(0, 80)}`);
    const needs = JSON.parse(end[2]);
    const {paths, ...byPlace} = Array.isArray(needs) ? {...needs} : needs;
    return {code, id: Number(end[1]), needs: Object.values(byPlace), byPlace, paths, list: end[2]};
  });

const prefetch = file => `<link rel="prefetch" as="script" href="${file}" />\n    `;

/** The files of the split start by name, and the page that loads them; null if the bundler made no shared file. */
function splitFiles(files, page) {
  const names = [...files.keys()];
  const commonName = names.find(name => name.startsWith('__common-'));
  if (!commonName) return null;
  const split = new Map(files);
  const read = name => modulesOf(files.get(name));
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
  const write = (name, modules) => {
    const text = modules.map(module => module.code).join('\n');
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

  // A screen that lies in the shared file itself has no file to load: the entry learns which one it is in now.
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
  const index = write('index', entry);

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
        // Whoever has been here before is past the intro: their stages are compiled while the entry runs.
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
            // One after the other: once a module is there it may run, and what has failed once fails for good.
            load = async path => {
              for (const file of filesFor(path)) if (!(await early.get(file))) await own(file);
            };
          },
          get: () => load,
        });
      }
    </script>`;
  // As a module it runs in its turn: after the bundler's runtime, which the stages need.
  const loadEarly = '<script type="module">loadStagesEarly()</script>';
  const replace = (html, from, to) => {
    if (!html.includes(from)) throw new Error(`the page lacks ${from}`);
    return html.replace(from, () => to);
  };
  let html = replace(page, `<script src="${folder}${commonName}"`, `${loadEarly}<script src="${start.file}"`);
  html = replace(html, folder + indexName, index);
  html = replace(html, '</head>', `  ${stages.map(({file}) => prefetch(file)).join('')}${loader}\n  </head>`);
  return {split, html};
}

/** Nothing is written before all is worked out: a bundle of another form than expected stays as it is, and only starts slower. */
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
  for (const [name, code] of result.split) writeFileSync(dir + name, COMPILE_AHEAD + code);
  writeFileSync(page, result.html);
}
