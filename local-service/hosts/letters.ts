/** Capitals as lines and curves around their middle, 20 high: M goes to a point, L draws there, C curves there. */
const LETTERS: Record<string, string> = {
  A: 'M-8 10 L0 -10 L8 10 M-5.2 3.5 L5.2 3.5',
  B: 'M-6 0 L-6 -10 L1 -10 C8.5 -10 8.5 0 1 0 L-6 0 L-6 10 L1.5 10 C9.5 10 9.5 0 1.5 0',
  C: 'M8 -5.5 C6.5 -8.5 3.8 -10 0.5 -10 C-5.5 -10 -9 -5.5 -9 0 C-9 5.5 -5.5 10 0.5 10 C3.8 10 6.5 8.5 8 5.5',
  D: 'M-7 -10 L-7 10 L-1 10 C11.5 10 11.5 -10 -1 -10 L-7 -10',
  E: 'M6 -10 L-5.5 -10 L-5.5 10 L6 10 M-5.5 0 L4.5 0',
  F: 'M6 -10 L-5.5 -10 L-5.5 10 M-5.5 0 L4.5 0',
  G: 'M7.5 -6 C6 -8.8 3.5 -10 0 -10 C-6 -10 -9 -5.5 -9 0 C-9 5.5 -6 10 0 10 C5.5 10 8.7 6.5 8.7 1 L1.5 1',
  H: 'M-7 -10 L-7 10 M7 -10 L7 10 M-7 0 L7 0',
  I: 'M0 -10 L0 10',
  J: 'M5 -10 L5 4 C5 12 -6 12 -6 4.5',
  K: 'M-6 -10 L-6 10 M7 -10 L-6 3.5 M-1.2 -1.5 L7.5 10',
  L: 'M-5 -10 L-5 10 L6 10',
  M: 'M-8.5 10 L-8.5 -10 L0 4 L8.5 -10 L8.5 10',
  N: 'M-7 10 L-7 -10 L7 10 L7 -10',
  O: 'M0 -10 C-6 -10 -9 -5.5 -9 0 C-9 5.5 -6 10 0 10 C6 10 9 5.5 9 0 C9 -5.5 6 -10 0 -10',
  P: 'M-6 10 L-6 -10 L1 -10 C9.5 -10 9.5 1.5 1 1.5 L-6 1.5',
  Q: 'M0 -10 C-6 -10 -9 -5.5 -9 0 C-9 5.5 -6 10 0 10 C6 10 9 5.5 9 0 C9 -5.5 6 -10 0 -10 M3 4 L9 10.5',
  R: 'M-6 10 L-6 -10 L1 -10 C9.5 -10 9.5 1 1 1 L-6 1 M1.5 1 L7.5 10',
  S: 'M6.5 -6 C5.5 -8.7 3.3 -10 0 -10 C-4 -10 -6.6 -8 -6.6 -5 C-6.6 -1.5 -3.3 -0.9 0 -0.2 C3.6 0.6 7.2 1.5 7.2 5 C7.2 8 4.3 10 0 10 C-3.8 10 -6.3 8.5 -7.2 5.6',
  T: 'M-8 -10 L8 -10 M0 -10 L0 10',
  U: 'M-7 -10 L-7 3 C-7 12.3 7 12.3 7 3 L7 -10',
  V: 'M-8 -10 L0 10 L8 -10',
  W: 'M-11 -10 L-5.5 10 L0 -8 L5.5 10 L11 -10',
  X: 'M-7.5 -10 L7.5 10 M7.5 -10 L-7.5 10',
  Y: 'M-8 -10 L0 1 L8 -10 M0 1 L0 10',
  Z: 'M-7 -10 L7 -10 L-7 10 L7 10',
};

export const outlineOf = (letter: string) => LETTERS[letter] ?? '';

type Line = readonly [x1: number, y1: number, x2: number, y2: number];

const CURVE_PARTS = 10;

/** An outline's straight lines; its curves in short ones. */
export function linesOf(outline: string) {
  const lines: Line[] = [];
  let [x, y] = [0, 0];
  for (const [, command, places = ''] of outline.matchAll(/([MLC])([^MLC]*)/g)) {
    const [a = 0, b = 0, c = 0, d = 0, e = 0, f = 0] = places.trim().split(' ').map(Number);
    const [fromX, fromY] = [x, y];
    if (command === 'C')
      for (let part = 1; part <= CURVE_PARTS; part++) {
        const t = part / CURVE_PARTS;
        const on = (p0: number, p1: number, p2: number, p3: number) =>
          (1 - t) ** 3 * p0 + 3 * (1 - t) ** 2 * t * p1 + 3 * (1 - t) * t ** 2 * p2 + t ** 3 * p3;
        const next = [on(fromX, a, c, e), on(fromY, b, d, f)] as const;
        lines.push([x, y, ...next]);
        [x, y] = next;
      }
    else {
      if (command === 'L') lines.push([x, y, a, b]);
      [x, y] = [a, b];
    }
  }
  return lines;
}

export function distanceTo([x1, y1, x2, y2]: Line, x: number, y: number) {
  const [dx, dy] = [x2 - x1, y2 - y1];
  const along = ((x - x1) * dx + (y - y1) * dy) / (dx * dx + dy * dy || 1);
  const nearest = Math.max(0, Math.min(1, along));
  return Math.hypot(x - x1 - nearest * dx, y - y1 - nearest * dy);
}
