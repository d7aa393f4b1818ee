import {roundOffToTwo} from '#/domain/utilities';

/** A share in percent as text: whole above 1, else with two decimals. */
export function getNormalizedPercentage(part: number, whole: number | null | undefined): string {
  if (!whole) return '0';
  const percentage = (part / whole) * 100;
  return percentage > 1 ? String(Math.round(percentage)) : roundOffToTwo(percentage).toFixed(2);
}
