let depth = 0;

/** Whether a request that is built now belongs to nobody who waits. */
export const isQuiet = () => depth > 0;

/**
 * For what nobody waits for: a request that `work` sends opens no page when it fails, and is reported all the same.
 * A store action sends its request before `dispatch` returns, so `quietly(() => dispatch(callMeJson()))` is enough; after an
 * `await` it has to be said again. Gives what `work` gives.
 */
export function quietly<Result>(work: () => Result): Result {
  depth += 1;
  try {
    return work();
  } finally {
    depth -= 1;
  }
}

/** For what is sent after an `await`: sends it quietly if this is asked for while something quiet is under way. */
export const asQuietAsNow = (): typeof quietly => (isQuiet() ? quietly : work => work());
