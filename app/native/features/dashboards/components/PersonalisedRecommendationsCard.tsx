/** Three ready-made first investments. */
export function PersonalisedRecommendationsCard() {
  return null;
}
