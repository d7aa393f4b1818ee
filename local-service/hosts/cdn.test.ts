import {Hono} from 'hono';
import {videoReviews} from '#/features/planner/content/reviews';
import {VIDEO_LIST} from '#/features/portfolio/insights/insightConstants';
import {api} from '../api';
import {houses} from '../household/funds';
import {type Visit, visit} from '../visitor';

const app = new Hono<Visit>().use(visit).route('/', api);

async function pictureAt(address: string) {
  const answer = await app.request(address.slice(address.indexOf('/cdn/')));
  return answer.ok
    ? Buffer.from(await answer.arrayBuffer()).toString('base64')
    : `${address}: ${answer.status}`;
}

test('all fund houses have different logos, whichever name is used, and every video has a cover', async () => {
  const discs = await Promise.all(houses.map(({slug}) => pictureAt(`/cdn/houses/${slug}.png`)));
  expect(new Set(discs).size).toBe(houses.length);
  expect(await pictureAt('/cdn/assets/amc/icon/hdfc.png')).toBe(discs[0]);

  const covers = [
    ...VIDEO_LIST.map(({thumbnailURL}) => thumbnailURL),
    ...Object.values(videoReviews).map(({image}) => image),
  ];
  // How a WebP file begins in base64
  for (const cover of covers) expect(await pictureAt(cover)).toMatch(/^UklGR/);
});
