let depth = 0;

/** Whether a request that is built now was made `quietly`. */
export const isQuiet = () => depth > 0;

/**
 * For work in the background: if a request that `work` sends fails, no error page opens, but the failure is reported.
 * A store action sends its request before `dispatch` returns, so `quietly(() => dispatch(callMeJson()))` is enough. What is
 * sent after an `await` needs a `quietly` of its own. Returns what `work` returns.
 */
export function quietly<Result>(work: () => Result): Result {
  depth += 1;
  try {
    return work();
  } finally {
    depth -= 1;
  }
}

/** Call it before an `await`, and wrap in its result what is sent afterwards: that is then as quiet as the work before it. */
export const asQuietAsNow = (): typeof quietly => (isQuiet() ? quietly : work => work());
