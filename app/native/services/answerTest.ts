/** What an answer must hold, as `body => body.data.id`: a falsy result fails it, and so does a missing step on the way. */
export type AnswerTest<Data> = (body: Data) => unknown;

export function passes<Data>(body: Data, holds: AnswerTest<Data>) {
  try {
    return Boolean(holds(body));
  } catch {
    return false;
  }
}
