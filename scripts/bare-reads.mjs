// Fails where a component or hook, while drawing, calls a function that reads the store by itself: React's
// compiler keeps the first result of such a call. Lint can't find these, because the read may lie many
// imports away.
import {existsSync} from 'node:fs';
import {dirname, join} from 'node:path';
import babel from '@babel/core';
import {APP, drawingFiles, parse, report} from './sources.mjs';

const READERS = ['getState', 'getRemoteValue', 'isAdvisoryEnabled'];
/** These call the function that they are given before they return. Other functions may keep it for later. */
const RUN_AT_ONCE =
  /^(map|flatMap|filter|find(Last)?(Index)?|some|every|reduce|forEach|sort|toSorted|from|once|onceFor|useMemo)$/;
const isHook = name => /^use[A-Z]/.test(name);

const programs = new Map();
function programOf(file) {
  if (!programs.has(file))
    babel.traverse(parse(file), {
      Program(program) {
        program.setData('file', file);
        programs.set(file, program);
        program.stop();
      },
    });
  return programs.get(file);
}

/** The app's files that an import may stand for, with the browser's version. */
function filesBehind(path, {value: source}) {
  if (!/^[#.]/.test(source)) return [];
  const importer = path.scope.getProgramParent().path.getData('file');
  const base = source.startsWith('#') ? join(APP, source.slice(2)) : join(dirname(importer), source);
  return ['.ts', '.tsx', '.web.ts', '.web.tsx'].map(ending => base + ending).filter(existsSync);
}

const exported = (path, source, name) =>
  filesBehind(path, source).flatMap(file => {
    const program = programOf(file);
    const passedOn = program.node.body.flatMap(({source: further, specifiers = []}) =>
      specifiers
        .filter(({exported}) => further && exported?.name === name)
        .map(({local}) => [further, local.name]),
    )[0];
    return passedOn ? exported(program, ...passedOn) : valuesOf(program.scope.getBinding(name)?.path);
  });

/** The functions and objects that an expression or a declaration refers to. */
function valuesOf(path) {
  if (!path?.node) return [];
  if (path.isFunction() || path.isObjectExpression() || path.isImportNamespaceSpecifier()) return [path];
  if (path.isIdentifier()) {
    const binding = path.scope.getBinding(path.node.name);
    return binding?.kind === 'param' ? [] : valuesOf(binding?.path);
  }
  if (path.isVariableDeclarator()) return path.get('id').isIdentifier() ? valuesOf(path.get('init')) : [];
  if (path.isImportSpecifier()) return exported(path, path.parent.source, path.node.imported.name);
  if (path.isTSAsExpression() || path.isTSSatisfiesExpression()) return valuesOf(path.get('expression'));
  if (path.isObjectProperty()) return valuesOf(path.get('value'));
  if (!path.isMemberExpression() && !path.isOptionalMemberExpression()) return [];
  const {computed, property} = path.node;
  return valuesOf(path.get('object')).flatMap(owner => {
    if (owner.isImportNamespaceSpecifier()) return exported(owner, owner.parent.source, property.name);
    const fields = owner.isObjectExpression() ? owner.get('properties') : [];
    return fields.filter(({node}) => computed || node.key?.name === property.name).flatMap(valuesOf);
  });
}

const nameOf = ({node}) => node.name ?? node.property?.name ?? '';

/** What a function calls when it runs, including callbacks that are run at once. */
function calledBy(fn) {
  const called = [];
  fn.traverse({
    Function: inner => inner.skip(),
    'CallExpression|OptionalCallExpression'(call) {
      const callee = call.get('callee');
      // A hook is checked where it is defined.
      if (!isHook(nameOf(callee))) called.push(callee);
      if (RUN_AT_ONCE.test(nameOf(callee))) called.push(...call.get('arguments'));
    },
  });
  return called;
}

const ways = new Map();
/** The names of the functions that lead from a callee to the store; undefined if none do. */
function wayToStore(callee) {
  const name = nameOf(callee);
  // Navigators also have a `getState`.
  if (READERS.includes(name) && (callee.isIdentifier() || callee.node.object.name === 'store')) return [name];
  for (const fn of valuesOf(callee).filter(value => value.isFunction())) {
    if (!ways.has(fn.node)) {
      // Set first, so that a function that calls itself doesn't loop for ever.
      ways.set(fn.node, undefined);
      ways.set(fn.node, calledBy(fn).map(wayToStore).find(Boolean));
    }
    const way = ways.get(fn.node);
    if (way) return name ? [name, ...way] : way;
  }
}

function returnsElement(fn) {
  let found = false;
  fn.traverse({
    Function: inner => inner.skip(),
    'JSXElement|JSXFragment'(element) {
      const user = element.findParent(
        parent => !parent.isConditionalExpression() && !parent.isLogicalExpression(),
      );
      found ||= user.node === fn.node || user.isReturnStatement();
    },
  });
  return found;
}

/** Whether a function draws: a component, a hook, or a callback such as `renderItem`. */
function draws(fn) {
  const name = fn.node.id?.name ?? (fn.parentPath.isVariableDeclarator() ? fn.parent.id.name : '');
  return isHook(name) || returnsElement(fn) || (/^[A-Z]/.test(name) && callsHooks(fn));
}

function callsHooks(fn) {
  const names = [];
  fn.traverse({CallExpression: call => void names.push(nameOf(call.get('callee')))});
  return names.some(isHook);
}

const faults = [];
for (const file of drawingFiles()) {
  const check = fn => {
    for (const callee of draws(fn) ? calledBy(fn) : []) {
      const way = wayToStore(callee);
      if (way) faults.push(`${file}:${callee.node.loc.start.line} ${way.join(' > ')}`);
    }
  };
  const functions = [];
  programOf(file).traverse({Function: fn => void functions.push(fn)});
  functions.forEach(check);
}
report(
  faults,
  'These read the store while drawing, and keep their first result. Ask a hook: `useRead(() => …)`.',
);
