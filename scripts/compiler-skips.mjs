// Fails where React's compiler would skip a component or hook. The build itself says nothing about it.
import {createHash} from 'node:crypto';
import {existsSync, mkdirSync, readFileSync, writeFileSync} from 'node:fs';
import {join} from 'node:path';
import babel from '@babel/core';
import compiler from 'babel-plugin-react-compiler';
import {babelOptions, drawingFiles, parse, report} from './sources.mjs';

const optsOut = ({directives = []}) => directives.some(({value}) => value.value === 'use no memo');

function skipsIn(file) {
  const tree = parse(file);
  if (optsOut(tree.program)) return [`${file}:1 'use no memo' belongs inside the one function that needs it`];
  const excused = new Set();
  babel.traverse(tree, {
    Function: ({node}) => void (optsOut(node.body) && excused.add(node.loc.start.index)),
  });

  const skips = [];
  const logEvent = (_, {kind, fnLoc, detail, data}) => {
    if (!['CompileError', 'PipelineError'].includes(kind) || excused.has(fnLoc?.start.index)) return;
    const place = detail?.primaryLocation?.()?.start ?? fnLoc?.start;
    skips.push(`${file}:${place?.line ?? 1} ${detail?.reason ?? data}`);
  };
  babel.transformFromAstSync(tree, readFileSync(file, 'utf8'), {
    ...babelOptions(file),
    code: false,
    plugins: [[compiler, {target: '19', panicThreshold: 'none', logger: {logEvent}}]],
  });
  return skips;
}

// Compiling is slow, so files that passed are remembered by their hash. New packages or a changed check start afresh.
const PASSED = join('node_modules', '.cache', 'compiler-skips');
const tools = createHash('sha1')
  .update(readFileSync('package-lock.json'))
  .update(readFileSync(new URL(import.meta.url)));
mkdirSync(PASSED, {recursive: true});

report(
  drawingFiles().flatMap(file => {
    const fingerprint = join(PASSED, tools.copy().update(readFileSync(file)).digest('hex'));
    if (existsSync(fingerprint)) return [];
    const skips = skipsIn(file);
    if (skips.length === 0) writeFileSync(fingerprint, '');
    return skips;
  }),
  "The compiler skips these. Move a `try` into a plain function and read refs in handlers, or write 'use no memo' and the reason inside the function.",
);
