import {crc32, deflateSync} from 'node:zlib';
import {type Context, Hono} from 'hono';
import {numberFor} from '../household/ids';
import type {Visit} from '../visitor';

const COLOURS = [0x006dec, 0x11b5ae, 0xcb5d02, 0x4046ca, 0xde3c82, 0x4bb844];
const colourOf = (name: string) => COLOURS[numberFor(name, COLOURS.length)] ?? 0;

const chunk = (kind: string, data: Buffer) => {
  const body = Buffer.concat([Buffer.from(kind), data]);
  const ends = Buffer.alloc(8);
  ends.writeUInt32BE(data.length, 0);
  ends.writeUInt32BE(crc32(body), 4);
  return Buffer.concat([ends.subarray(0, 4), body, ends.subarray(4)]);
};

/** How much of a point is covered, and how much white is in it; from 0 to 1. */
type Paint = (x: number, y: number) => {cover: number; light: number};

function png(name: string, width: number, height: number, paint: Paint, colour = colourOf(name)) {
  const rows = Buffer.alloc(height * (width * 4 + 1));
  for (let y = 0; y < height; y++)
    for (let x = 0; x < width; x++) {
      const {cover, light} = paint(x, y);
      const at = y * (width * 4 + 1) + 1 + x * 4;
      for (const [place, shift] of [16, 8, 0].entries()) {
        const part = (colour >> shift) & 255;
        rows[at + place] = part + (255 - part) * light;
      }
      rows[at + 3] = cover * 255;
    }
  const header = Buffer.alloc(13);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  header.set([8, 6, 0, 0, 0], 8);
  const signature = Buffer.from([137, 80, 78, 71, 13, 10, 26, 10]);
  return new Uint8Array(
    Buffer.concat([
      signature,
      chunk('IHDR', header),
      chunk('IDAT', deflateSync(rows)),
      chunk('IEND', Buffer.alloc(0)),
    ]),
  );
}

const SIZE = 96;

/** A disc in a colour of the house, with a lighter half. */
const badge = (name: string) =>
  png(name, SIZE, SIZE, (x, y) => {
    const distance = Math.hypot(x - SIZE / 2 + 0.5, y - SIZE / 2 + 0.5);
    return {cover: Math.max(0, Math.min(1, SIZE / 2 - distance)), light: x + y > SIZE ? 0.35 : 0};
  });

/** The assistant: a white spark on the app's orange. */
const avatar = () => {
  const fromMiddle = (place: number) => Math.sqrt(Math.abs(place - SIZE / 2 + 0.5));
  const spark: Paint = (x, y) => ({
    cover: 1,
    light: Math.max(0, Math.min(1, 4 * (6.2 - fromMiddle(x) - fromMiddle(y)))),
  });
  return png('avatar', SIZE, SIZE, spark, 0xf58024);
};

/** The cover of a video: lighter towards the top. */
const cover = (name: string) =>
  png(name, 266, 408, (x, y) => ({cover: 1, light: 0.5 * (1 - y / 408) + (x + y > 400 ? 0.1 : 0)}));

/** The same disc as a drawing, with the house's initial. */
function drawing(name: string) {
  const colour = colourOf(name).toString(16).padStart(6, '0');
  const initial = name
    .replace(/[^a-z]/gi, '')
    .charAt(0)
    .toUpperCase();
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24"><circle cx="12" cy="12" r="12" fill="#${colour}"/><text x="12" y="16.5" fill="#ffffff" font-family="Inter-600-30, sans-serif" font-size="13" text-anchor="middle">${initial}</text></svg>`;
}

/** Of five, by strategy. */
const TEMPERS: Record<string, [growth: number, volatility: number]> = {
  aggressive: [5, 5],
  growth: [4, 4],
  balanced: [3, 3],
  safe: [2, 2],
  debt: [1, 1],
};

/** Two gauges: how much a strategy grows, and how much it swings. */
function temper(code: string) {
  const [growth, volatility] = TEMPERS[code] ?? [0, 0];
  const gauge = (label: string, level: number, y: number, colour: string) =>
    `<text x="16" y="${y + 9}" fill="#6b6766" font-family="Inter, Helvetica, Arial, sans-serif" font-size="13">${label}</text>${[
      0, 1, 2, 3, 4,
    ]
      .map(
        step =>
          `<rect x="${92 + step * 27}" y="${y}" width="24" height="8" rx="4" fill="${step < level ? colour : '#e2dfdd'}"/>`,
      )
      .join('')}`;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 240 72">${gauge('Growth', growth, 10, '#4bb844')}${gauge('Volatility', volatility, 40, '#f59524')}</svg>`;
}

// Each answer gets headers of its own: the server writes the length into them.
const picture = (c: Context<Visit>, data: Uint8Array<ArrayBuffer>) =>
  c.body(data, 200, {'Content-Type': 'image/png'});
const sketch = (c: Context<Visit>, name: string) =>
  c.body(drawing(name), 200, {'Content-Type': 'image/svg+xml'});

/** A story of the financial plan: a white play mark on its colour. */
const story = (name: string) =>
  png(name, 315, 350, (x, y) => {
    const inMark = Math.min(x - 135, (195 - x) * 0.5 - Math.abs(y - 175) * 0.87);
    return {cover: 1, light: Math.max((350 - y) / 900, Math.min(1, inMark))};
  });

/** Pictures of fund houses, banks and videos, and the place that files are sent to. */
export const cdn = new Hono<Visit>()
  .get('/avatar.png', c => picture(c, avatar()))
  .get('/houses/:name', c => picture(c, badge(c.req.param('name'))))
  .get('/assets/amc/icon/:name', c => picture(c, badge(c.req.param('name'))))
  .get('/assets/customers/:name', c => picture(c, badge(c.req.param('name'))))
  .get('/assets/reviews/:name', c => picture(c, cover(c.req.param('name'))))
  .get('/assets/podcast/:name', c => picture(c, cover(c.req.param('name'))))
  .get('/strategies/:code', c => c.body(temper(c.req.param('code')), 200, {'Content-Type': 'image/svg+xml'}))
  .get('/assets/stories/:name', c => picture(c, story(c.req.param('name'))))
  .get('/assets/images/svg/:file', c => sketch(c, c.req.param('file')))
  .get('/next-assets/images/svg/:file{logo-.+\\.svg}', c =>
    sketch(c, c.req.param('file').slice('logo-'.length)),
  )
  .put('/uploads/:name', c => c.body(null, 200));
