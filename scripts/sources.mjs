// Shared by the checks of the app's components.
import {readdirSync, readFileSync, statSync} from 'node:fs';
import {join, normalize} from 'node:path';
import babel from '@babel/core';

export const APP = join('app', 'native');

const isSource = file => /\.tsx?$/.test(file) && !/\.(test|d)\.tsx?$/.test(file);
const filesOf = path =>
  statSync(path).isDirectory()
    ? readdirSync(path, {recursive: true}).map(file => join(path, file))
    : [normalize(path)];

/** The files that may contain components or hooks: below the paths on the command line, or in the whole app. */
export const drawingFiles = () =>
  (process.argv.length > 2 ? process.argv.slice(2) : [APP])
    .flatMap(filesOf)
    .filter(isSource)
    .filter(file => file.endsWith('x') || /\buse[A-Z]/.test(readFileSync(file, 'utf8')));

export const babelOptions = file => ({
  filename: file,
  babelrc: false,
  configFile: false,
  parserOpts: {plugins: file.endsWith('x') ? ['typescript', 'jsx'] : ['typescript']},
});

export const parse = file => babel.parseSync(readFileSync(file, 'utf8'), babelOptions(file));

/** Prints the faults, if there are any, and makes the check fail. */
export function report(faults, advice) {
  if (faults.length === 0) return;
  console.log(`${[...new Set(faults)].join('\n')}\n\n${advice}`);
  process.exitCode = 1;
}
