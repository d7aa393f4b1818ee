import {MILESTONE_POINTS} from '#/features/portfolio/insights/insightConstants';

/** Which of five pictures shows a missed growth: 0 up to a tenth of the wealth, 4 above 70 % of it. */
export const growthBracket = (growth: number, wealth: number) =>
  wealth ? [10, 30, 50, 70].filter(percent => growth * 100 > percent * wealth).length : 4;

export const nextMilestone = (wealth: number) =>
  Object.values(MILESTONE_POINTS).find(point => point > wealth);

/** Where the two streaks stand on a track of this width, and whether their labels would meet. */
export function placeMarkers(first: number, second: number, width: number) {
  const scale = Math.max(first, second) + 20;
  return {
    firstLeft: (width * first) / scale,
    secondLeft: (width * second) / scale,
    areClose: 100 * (second - first) <= 55 * scale,
  };
}
