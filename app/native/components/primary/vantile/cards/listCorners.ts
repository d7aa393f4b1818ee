/** The corners of a card among others: the first is round above, the last below. */
export function listCorners(position: number, length: number) {
  if (position === 0) return {borderTopLeftRadius: 12, borderTopRightRadius: 12};
  if (position === length - 1) return {borderBottomLeftRadius: 12, borderBottomRightRadius: 12};
  return {borderRadius: 0};
}
