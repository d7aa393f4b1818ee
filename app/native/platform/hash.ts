const rootsOf = (power: number, count: number) => {
  const words: number[] = [];
  for (let candidate = 2; words.length < count; candidate++) {
    let divisor = 2;
    while (divisor * divisor <= candidate && candidate % divisor) divisor++;
    const root = candidate ** power;
    if (divisor * divisor > candidate) words.push(((root - Math.floor(root)) * 2 ** 32) | 0);
  }
  return words;
};

/** The SHA-256 digest of a text as standard Base64 with padding, at once: the platforms' own digests answer late. */
export function sha256Base64(text: string): string {
  const start = rootsOf(1 / 2, 8);
  const constants = rootsOf(1 / 3, 64);
  const message = new TextEncoder().encode(text);
  const padded = new DataView(new ArrayBuffer(Math.ceil((message.length + 9) / 64) * 64));
  message.forEach((byte, index) => {
    padded.setUint8(index, byte);
  });
  padded.setUint8(message.length, 0x80);
  padded.setUint32(padded.byteLength - 4, message.length * 8);

  const turn = (word: number, by: number) => (word >>> by) | (word << (32 - by));
  const hash = Int32Array.from(start);
  for (let block = 0; block < padded.byteLength; block += 64) {
    const words = new Int32Array(64);
    const at = (index: number) => words[index] as number;
    let [a, b, c, d, e, f, g, h] = Array.from(hash) as [
      number,
      number,
      number,
      number,
      number,
      number,
      number,
      number,
    ];
    for (let i = 0; i < 64; i++) {
      if (i < 16) words[i] = padded.getInt32(block + i * 4);
      else {
        const early = at(i - 15);
        const late = at(i - 2);
        const s0 = turn(early, 7) ^ turn(early, 18) ^ (early >>> 3);
        const s1 = turn(late, 17) ^ turn(late, 19) ^ (late >>> 10);
        words[i] = at(i - 16) + s0 + at(i - 7) + s1;
      }
      const mixed =
        h +
        (turn(e, 6) ^ turn(e, 11) ^ turn(e, 25)) +
        ((e & f) ^ (~e & g)) +
        (constants[i] as number) +
        at(i);
      const most = (turn(a, 2) ^ turn(a, 13) ^ turn(a, 22)) + ((a & b) ^ (a & c) ^ (b & c));
      [h, g, f, e, d, c, b, a] = [g, f, e, (d + mixed) | 0, c, b, a, (mixed + most) | 0];
    }
    [a, b, c, d, e, f, g, h].forEach((word, index) => {
      hash[index] = (hash[index] as number) + word;
    });
  }
  const digest = new DataView(new ArrayBuffer(32));
  hash.forEach((word, index) => {
    digest.setInt32(index * 4, word);
  });
  return btoa(String.fromCharCode(...new Uint8Array(digest.buffer)));
}
