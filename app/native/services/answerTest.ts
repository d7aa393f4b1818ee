/** Tests an answer, as in `body => body.data.id`. A falsy result rejects the answer, and so does a missing field on the way. */
export type AnswerTest<Data> = (body: Data) => unknown;

export function passes<Data>(body: Data, holds: AnswerTest<Data>) {
  try {
    return Boolean(holds(body));
  } catch {
    return false;
  }
}
