import {stripVTControlCharacters} from 'node:util';
import type {Reporter, Suite} from '@playwright/test/reporter';

/** Lists at the very end the walks that passed only when tried again, with what went wrong first. */
export default class RetriedWalks implements Reporter {
  private suite?: Suite;

  onBegin(_settings: unknown, suite: Suite) {
    this.suite = suite;
  }

  onEnd() {
    for (const walk of this.suite?.allTests() ?? []) {
      if (walk.outcome() !== 'flaky') continue;
      const [reason] = stripVTControlCharacters(walk.results[0]?.error?.message ?? '').split('\n');
      const [, , file] = walk.titlePath();
      console.log(`Needed ${walk.results.length} tries: ${file}, "${walk.title}" (${reason})`);
    }
  }

  printsToStdio() {
    return false;
  }
}
