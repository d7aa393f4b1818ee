/**
 * Whether digits were only added behind a point: one that the field shows, or one that was typed behind this text and that a
 * field for whole rupees doesn't show. They are paise, and would otherwise join the rupees: "5000.00" would be 5,00,000.
 */
export const addsPaise = (text: string, shown: string, pointBehind: string) =>
  text.length > shown.length &&
  text.startsWith(shown) &&
  (shown.includes('.') || (shown !== '' && shown === pointBehind));

/** The text behind which a point now stands unseen. A phone may report further digits before the point is taken away. */
export function unseenPoint(text: string, shown: string, next: string, before: string) {
  const isTyped = text.endsWith('.') && !shown.startsWith(text);
  if (isTyped) return next;
  return text.includes('.') ? before : '';
}
