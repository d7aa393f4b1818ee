export type FaqItem = {
  question: string;
  /** The answer; it may break its lines. */
  explanation_one: string;
  /** Points under the answer. */
  explanation_two?: string[];
};
