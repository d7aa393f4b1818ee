/** The amount under the line when the ruler has moved that far to the left. */
export function calculateCurrentValue(
  scrollOffset: number,
  stepWidth: number,
  gapBetweenSteps: number,
  min: number,
  max: number,
  step: number,
  fractionDigits: number,
) {
  const tick = Math.round(scrollOffset / (stepWidth + gapBetweenSteps));
  return Math.min(Math.max(min + tick * step, min), max).toFixed(fractionDigits);
}
