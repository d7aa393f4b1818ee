/*
 * Checks which rows `spanOf` picks from a list 600 high.
 */
import {spanOf} from './VisibleRows';

const heights = [100, 50, 100, 50, 100, 50, 100, 50];

// In the second case rows 0 and 1 end at 100 and 150, above 160, so `first` is 2. Row 5 starts at
// 400, before 410, so `end` is 6.
test.each([
  ['far below the screen, only its first rows', -900, -100, 0, 3],
  ['rows that are cut by an edge', 160, 410, 2, 6],
  ['its end', 560, 2000, 7, 8],
  ['nothing once it is scrolled past', 600, 2000, 8, 8],
])('a list draws %s, and keeps its height', (_, from, to, first, end) => {
  const span = spanOf(heights, from, to);
  expect(span).toMatchObject({first, end});
  const drawn = heights.slice(first, end).reduce((sum, height) => sum + height, 0);
  expect(span.above + drawn + span.below).toBe(600);
});
