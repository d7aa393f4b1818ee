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
    writeFileSync(dir + file, text);
    return folder + file;
  };
  const fileOf = new Map();
  const [start, ...stages] = STAGES.map(({name, screens}) => {
    const ownFiles = files.filter(file => screens?.includes(file.replace(/-\w+\.js$/, '')));
    const own = ownFiles.flatMap(read);
    const needed = screens && neededBy(own);
    const shared = [...common.values()].filter(({id}) => !fileOf.has(id) && (!needed || needed.has(id)));
    const file = write(name, [...shared, ...own]);
    for (const {id} of shared) fileOf.set(id, file);
    for (const ownFile of ownFiles) rmSync(dir + ownFile);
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
  const html = readFileSync(page, 'utf8')
    .replace(`<script src="${folder}${commonName}"`, `${loadEarly}<script src="${start.file}"`)
    .replace(folder + indexName, index)
    .replace('</head>', `  ${stages.map(({file}) => prefetch(file)).join('')}${loader}\n  </head>`);
  writeFileSync(page, html);
}
