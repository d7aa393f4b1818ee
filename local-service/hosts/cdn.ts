import {readFile} from 'node:fs/promises';
import {parse} from 'node:path';
import {crc32, deflateSync} from 'node:zlib';
import {type Context, Hono} from 'hono';
import {houses} from '../household/funds';
import {numberFor} from '../household/ids';
import type {Visit} from '../visitor';
import {distanceTo, linesOf, outlineOf, WORDS} from './letters';

// Dark enough for white letters.
const COLOURS = [
  0x1d5fc4, 0x0b8783, 0xd6353b, 0x7a3fb8, 0x2f8f3e, 0x9b1d52, 0xcb5d02, 0xd63384, 0x1585b8, 0x35466b,
  0x8a6d1f, 0x4b4fd1, 0x5d7a1e, 0x8c5a3c, 0x0f6e54,
];
const firstWord = (name: string) => /[a-z]+/.exec(name.toLowerCase())?.[0] ?? '';
const HOUSES = [...houses.map(({slug}) => firstWord(slug)), 'ppfas'];

/** Every fund house has its own colour. Its pictures' names vary, but they all begin with the same word, so that is looked up. */
function colourOf(name: string) {
  const place = HOUSES.indexOf(firstWord(name));
  return COLOURS[place < 0 ? numberFor(name, COLOURS.length) : place] ?? 0;
}
const initialOf = (name: string) => firstWord(name).charAt(0).toUpperCase();

const chunk = (kind: string, data: Buffer) => {
  const body = Buffer.concat([Buffer.from(kind), data]);
  const ends = Buffer.alloc(8);
  ends.writeUInt32BE(data.length, 0);
  ends.writeUInt32BE(crc32(body), 4);
  return Buffer.concat([ends.subarray(0, 4), body, ends.subarray(4)]);
};

/** For a point of the picture: how opaque it is, and how white; both from 0 to 1. */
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

/** The size of one unit of the letters' outlines, and the thickness of their lines, as fractions of the disc's width. */
const UNIT = 1 / 46;
const STROKE = 3.8 * UNIT;

/** A disc in the house's colour, with its initial. */
function badge(name: string) {
  const lines = linesOf(outlineOf(initialOf(name)));
  return png(name, SIZE, SIZE, (column, row) => {
    const [x, y] = [column - SIZE / 2 + 0.5, row - SIZE / 2 + 0.5];
    const unit = SIZE * UNIT;
    const toLetter = Math.min(...lines.map(line => distanceTo(line, x / unit, y / unit))) * unit;
    return {
      cover: Math.max(0, Math.min(1, SIZE / 2 - Math.hypot(x, y))),
      light: Math.max(0, Math.min(1, (SIZE * STROKE) / 2 - toLetter + 0.5)),
    };
  });
}

/** The assistant's avatar: a white spark on the app's orange. */
const avatar = () => {
  const fromMiddle = (place: number) => Math.sqrt(Math.abs(place - SIZE / 2 + 0.5));
  const spark: Paint = (x, y) => ({
    cover: 1,
    light: Math.max(0, Math.min(1, 4 * (6.2 - fromMiddle(x) - fromMiddle(y)))),
  });
  return png('avatar', SIZE, SIZE, spark, 0xf58024);
};

/** The same disc as `badge` draws, as SVG. */
function drawing(name: string) {
  const colour = colourOf(name).toString(16).padStart(6, '0');
  const scale = 24 * UNIT;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24"><circle cx="12" cy="12" r="12" fill="#${colour}"/><path transform="translate(12 12) scale(${scale})" d="${outlineOf(initialOf(name))}" fill="none" stroke="#ffffff" stroke-width="${STROKE / UNIT}" stroke-linecap="round" stroke-linejoin="round"/></svg>`;
}

/** Icons of the action items, by kind. */
const TO_DOS: Record<string, string> = {
  invest: 'M3 6.5H21V17.5H3ZM12 9.7A2.3 2.3 0 0 1 12 14.3A2.3 2.3 0 0 1 12 9.7ZM6.3 12H6.31M17.7 12H17.71',
  plan: 'M5 21V4M5 4.5C9 2.5 12 7 19 4.5V13.5C12 16 9 11.5 5 13.5',
  sip: 'M20.5 12A8.5 8.5 0 1 1 17.6 5.6M18 2.5V6H14.5M9.3 8H14.7M9.3 10.7H14.7M9.3 8H10.6C14 8 14 13.3 10.6 13.3H9.3L13.2 17',
  risk: 'M5.3 18.5A9 9 0 1 1 18.7 18.5M12 13.5L15.5 9M12 13.5H12.01',
};

const toDo = (kind: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24"><path d="${TO_DOS[kind] ?? ''}" fill="none" stroke="#63605f" stroke-width="1.75" stroke-linecap="round" stroke-linejoin="round"/></svg>`;

/** How much each strategy grows and how volatile it is, on a scale from 1 to 5. */
const STRATEGY_LEVELS: Record<string, [growth: number, volatility: number]> = {
  aggressive: [5, 5],
  growth: [4, 4],
  balanced: [3, 3],
  safe: [2, 2],
  debt: [1, 1],
};

/** Two gauges: a strategy's growth and its volatility. The labels are drawn as outlines, because an SVG picture has no fonts. */
function strategyGauges(code: string) {
  const [growth, volatility] = STRATEGY_LEVELS[code] ?? [0, 0];
  const gauge = (label: keyof typeof WORDS, level: number, y: number, colour: string) =>
    `<path transform="translate(16 ${y + 9})" fill="#6b6766" d="${WORDS[label]}"/>${[0, 1, 2, 3, 4]
      .map(
        step =>
          `<rect x="${92 + step * 27}" y="${y}" width="24" height="8" rx="4" fill="${step < level ? colour : '#e2dfdd'}"/>`,
      )
      .join('')}`;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 240 72">${gauge('Growth', growth, 10, '#4bb844')}${gauge('Volatility', volatility, 40, '#f59524')}</svg>`;
}

// Headers are made anew for each answer, because the server adds the length to them.
const picture = (c: Context<Visit>, data: Uint8Array<ArrayBuffer>, kind = 'png') =>
  c.body(data, 200, {'Content-Type': `image/${kind}`});
const sketch = (c: Context<Visit>, text: string) => c.body(text, 200, {'Content-Type': 'image/svg+xml'});

/** A video's cover, drawn from `art/covers.json`; the app asks for it as a PNG. */
async function cover(c: Context<Visit>) {
  const {shelf = '', name = ''} = c.req.param();
  const data = await readFile(`local-service/covers/${shelf}/${parse(name).name}.webp`).catch(
    () => undefined,
  );
  return data ? picture(c, new Uint8Array(data), 'webp') : c.notFound();
}

/** Serves pictures of fund houses, banks, action items and videos, and takes uploaded files. */
export const cdn = new Hono<Visit>()
  .get('/avatar.png', c => picture(c, avatar()))
  .get('/houses/:name', c => picture(c, badge(c.req.param('name'))))
  .get('/assets/amc/icon/:name', c => picture(c, badge(c.req.param('name'))))
  .get('/assets/customers/:name', c => picture(c, badge(c.req.param('name'))))
  .get('/assets/:shelf{reviews|podcast|stories}/:name{[\\w-]+\\.png}', cover)
  .get('/strategies/:code', c => sketch(c, strategyGauges(c.req.param('code'))))
  .get('/to-dos/:kind{\\w+\\.svg}', c => sketch(c, toDo(parse(c.req.param('kind')).name)))
  .get('/assets/images/svg/:file', c => sketch(c, drawing(c.req.param('file'))))
  .get('/next-assets/images/svg/:file{logo-.+\\.svg}', c =>
    sketch(c, drawing(c.req.param('file').slice('logo-'.length))),
  )
  .put('/uploads/:name', c => c.body(null, 200));
