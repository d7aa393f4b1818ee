import {render} from '@testing-library/react';
import type {Milestone} from '#/features/portfolio/insights/insightConstants';
import {MileStoneSvg} from './MileStoneSvg';

test.each<[Milestone, number, string | undefined, number]>([
  ['1L', 100_000, '·1·', 4],
  ['5L', 99_999, '·5·', 5],
  ['10L', 1_000_000, '10·', 5],
  ['1Cr', 9_999_999, '·1·', 5],
  ['20Cr', 0, '20·', 6],
  ['0', 0, undefined, 0],
])('%s with a wealth of %d', (item, wealthValue, number, letters) => {
  const {container} = render(<MileStoneSvg item={item} wealthValue={wealthValue} />);
  expect(container.querySelector('tspan')?.textContent?.replaceAll('\u00a0', '·')).toBe(number);
  expect(container.querySelectorAll('g g path')).toHaveLength(letters);
  const isReached = container.innerHTML.includes('#FF5400');
  expect(isReached).toBe(item === '1L' || item === '10L');
});
