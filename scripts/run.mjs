// Runs other scripts side by side.
import {spawn} from 'node:child_process';

const started = Date.now();

/** Runs a script, and resolves with its name if it failed. Its output is printed only if it failed, or with `tells`. */
export const run = (name, script, args, {settings, tells} = {}) =>
  new Promise(done => {
    const child = spawn(process.execPath, [script, ...args], {
      env: {...process.env, FORCE_COLOR: process.stdout.isTTY ? '1' : '0', ...settings},
    });
    let said = '';
    child.stdout.on('data', text => {
      said += text;
    });
    child.stderr.on('data', text => {
      said += text;
    });
    // A process that was killed has no exit code, and counts as failed.
    child.on('close', code => {
      const failed = code !== 0;
      console.log(
        `${failed ? 'failed' : 'ok    '} ${name} (${((Date.now() - started) / 1000).toFixed(1)} s)`,
      );
      if (failed || tells) console.log(said);
      done(failed && name);
    });
  });

/** Ends with the names of what failed, since their output may be long. */
export function end(results) {
  const failed = results.filter(Boolean);
  if (failed.length) console.log(`Failed: ${failed.join(', ')}`);
  process.exit(failed.length ? 1 : 0);
}
