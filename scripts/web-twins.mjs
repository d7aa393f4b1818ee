// Fails where a browser's twin ends otherwise than its phone's file: the bundler then ignores the twin, though Jest takes it.
import {existsSync, readdirSync} from 'node:fs';
import {join} from 'node:path';
import {APP, report} from './sources.mjs';

const lonely = readdirSync(APP, {recursive: true})
  .filter(file => /\.web\.tsx?$/.test(file) && !existsSync(join(APP, file.replace('.web', ''))))
  .map(file => join(APP, file));
report(lonely, 'A browser’s twin needs a file for phones with the same ending: `x.tsx` and `x.web.tsx`.');
