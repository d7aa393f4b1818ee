import {crc32, deflateSync} from 'node:zlib';
import {Hono} from 'hono';
import {numberFor} from '../household/ids';
import type {Visit} from '../visitor';

const SIZE = 96;
const COLOURS = [0x006dec, 0x11b5ae, 0xcb5d02, 0x4046ca, 0xde3c82, 0x4bb844];

const chunk = (kind: string, data: Buffer) => {
  const body = Buffer.concat([Buffer.from(kind), data]);
  const ends = Buffer.alloc(8);
  ends.writeUInt32BE(data.length, 0);
  ends.writeUInt32BE(crc32(body), 4);
  return Buffer.concat([ends.subarray(0, 4), body, ends.subarray(4)]);
};

/** A disc in a colour of the house, with a lighter half. */
function badge(name: string) {
  const colour = COLOURS[numberFor(name, COLOURS.length)] ?? 0;
  const rows = Buffer.alloc(SIZE * (SIZE * 4 + 1));
  for (let y = 0; y < SIZE; y++)
    for (let x = 0; x < SIZE; x++) {
      const distance = Math.hypot(x - SIZE / 2 + 0.5, y - SIZE / 2 + 0.5);
      const cover = Math.max(0, Math.min(1, SIZE / 2 - distance));
      const light = x + y > SIZE ? 0.35 : 0;
      const at = y * (SIZE * 4 + 1) + 1 + x * 4;
      for (const [place, shift] of [16, 8, 0].entries()) {
        const part = (colour >> shift) & 255;
        rows[at + place] = part + (255 - part) * light;
      }
      rows[at + 3] = cover * 255;
    }
  const header = Buffer.alloc(13);
  header.writeUInt32BE(SIZE, 0);
  header.writeUInt32BE(SIZE, 4);
  header.set([8, 6, 0, 0, 0], 8);
  const signature = Buffer.from([137, 80, 78, 71, 13, 10, 26, 10]);
  return Buffer.concat([
    signature,
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(rows)),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}

/** The same disc as a drawing, with the house's initial. */
function drawing(name: string) {
  const colour = COLOURS[numberFor(name, COLOURS.length)]?.toString(16).padStart(6, '0');
  const initial = name
    .replace(/[^a-z]/gi, '')
    .charAt(0)
    .toUpperCase();
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24"><circle cx="12" cy="12" r="12" fill="#${colour}"/><text x="12" y="16.5" fill="#ffffff" font-family="Inter-600-30, sans-serif" font-size="13" text-anchor="middle">${initial}</text></svg>`;
}

/** Pictures of fund houses and banks, and the place that files are sent to. */
export const cdn = new Hono<Visit>()
  .get('/houses/:name', c =>
    c.body(new Uint8Array(badge(c.req.param('name'))), 200, {'Content-Type': 'image/png'}),
  )
  .get('/next-assets/images/svg/:file{logo-.+\\.svg}', c => {
    const house = c.req.param('file').slice('logo-'.length, -'.svg'.length);
    return c.body(drawing(house), 200, {'Content-Type': 'image/svg+xml'});
  })
  .put('/uploads/:name', c => c.body(null, 200));
