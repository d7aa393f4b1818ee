import {MILESTONE_POINTS} from '#/features/portfolio/insights/insightConstants';

/** Which of five pictures to show for the growth that was missed: 0 up to 10% of the wealth, 4 above 70%. */
export const growthBracket = (growth: number, wealth: number) =>
  wealth ? [10, 30, 50, 70].filter(percent => growth * 100 > percent * wealth).length : 4;

export const nextMilestone = (wealth: number) =>
  Object.values(MILESTONE_POINTS).find(point => point > wealth);

/** The positions of two streaks on a track of this width, and whether their labels would overlap. */
export function placeMarkers(first: number, second: number, width: number) {
  const scale = Math.max(first, second) + 20;
  return {
    firstLeft: (width * first) / scale,
    secondLeft: (width * second) / scale,
    areClose: 100 * (second - first) <= 55 * scale,
  };
}
