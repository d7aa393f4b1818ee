const known = new WeakMap<object, Map<string, unknown>>();

/**
 * Screens ask for figures while they draw, so each is worked out once for an answer of the service, and stays the same
 * record until the next.
 */
export const once = <Result>(answer: object, question: unknown, workOut: () => Result) => {
  const results = known.get(answer) ?? new Map<string, unknown>();
  known.set(answer, results);
  const key = JSON.stringify(question);
  if (!results.has(key)) results.set(key, workOut());
  return results.get(key) as Result;
};
