type Known = {results: Map<string, unknown>; further: WeakMap<object, Known>};

const nothingKnown = (): Known => ({results: new Map(), further: new WeakMap()});
const known = nothingKnown();

function knownOf({further}: Known, answer: object) {
  const found = further.get(answer) ?? nothingKnown();
  further.set(answer, found);
  return found;
}

/** `once` for a figure that is worked out from several answers: when any of them is new, it is worked out again. */
export function onceFor<Result>(answers: readonly object[], question: unknown, workOut: () => Result) {
  const {results} = answers.reduce(knownOf, known);
  const key = JSON.stringify(question);
  if (!results.has(key)) results.set(key, workOut());
  return results.get(key) as Result;
}

/**
 * Screens ask for figures while they draw. So each figure is worked out once for an answer of the service, and stays the same
 * record until the next answer.
 */
export const once = <Result>(answer: object, question: unknown, workOut: () => Result) =>
  onceFor([answer], question, workOut);
