// The long half of `npm test`. The phones' tests use only two processors, so they run beside the walks.
import {end, run} from './run.mjs';

console.log("Walking through the app, and running the phones' own code (several minutes) ...");

async function phones() {
  const args = ['-c', 'jest.phones.js', '--maxWorkers=2'];
  return [
    await run("phones' tests", 'node_modules/jest/bin/jest.js', args, {tells: true}),
    await run("phones' bundles", 'scripts/build.mjs', ['phones']),
  ];
}

const failed = await Promise.all([
  run('walks', 'node_modules/@playwright/test/cli.js', ['test'], {tells: true}),
  phones(),
]);
end(failed.flat());
