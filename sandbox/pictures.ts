/*
 * Turns a short text into a PNG, using only Node's checksum and compression. The CRC of the text
 * is the seed that picks colours and shifts shapes, so equal texts give equal pictures.
 * `landscape` and `flag` each describe their view as a function from a point to its colour; `png`
 * calls that function for every point, row by row, and wraps the bytes in chunks.
 */
import { crc32, deflateSync } from 'node:zlib';

type Colour = [number, number, number];

/** A picture file, made of the colour of each point. */
function png(width: number, height: number, colourAt: (x: number, y: number) => Colour): Buffer {
  const points = Buffer.alloc((width * 3 + 1) * height);
  let at = 0;
  for (let y = 0; y < height; y++) {
    at++; // The row's filter: none.
    for (let x = 0; x < width; x++) for (const part of colourAt(x, y)) points[at++] = part;
  }
  // Width and height replace the eight leading zeros; 8 and 2 mean eight bits per channel and
  // plain RGB, hence three bytes a point.
  const header = Buffer.from([0, 0, 0, 0, 0, 0, 0, 0, 8, 2, 0, 0, 0]);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  return Buffer.concat([
    Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'),
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(points)),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}

function chunk(name: string, data: Buffer) {
  const named = Buffer.concat([Buffer.from(name), data]);
  const length = Buffer.alloc(4);
  const sum = Buffer.alloc(4);
  length.writeUInt32BE(data.length);
  sum.writeUInt32BE(crc32(named));
  return Buffer.concat([length, named, sum]);
}

/** Sky above, sky at the horizon, near hills. */
const moods: Colour[][] = [
  [
    [207, 230, 230],
    [246, 233, 210],
    [31, 95, 91],
  ],
  [
    [243, 228, 211],
    [231, 181, 139],
    [90, 63, 51],
  ],
  [
    [79, 68, 94],
    [224, 162, 124],
    [42, 32, 46],
  ],
  [
    [31, 76, 82],
    [120, 166, 152],
    [11, 32, 41],
  ],
  [
    [198, 214, 190],
    [244, 237, 221],
    [84, 100, 62],
  ],
];

const mix = (from: Colour, to: Colour, share: number) =>
  from.map((part, i) => part + (to[i] - part) * share) as Colour;

/** Hills under a wide sky. The same name always gives the same view. */
export function landscape(name: string): Buffer {
  const seed = crc32(name);
  const [top, horizon, near] = moods[seed % moods.length];
  // Rows go from far to near, each lower and closer to the near colour: shares 0.35, 0.65 and
  // 0.95.
  const hills = [0, 1, 2].map((row) => ({
    colour: mix(horizon, near, 0.35 + row * 0.3),
    ridge: Array.from({ length: 600 }, (_, x) => {
      const wide = Math.sin(x / (70 + row * 25) + seed / (row + 3)) * (26 - row * 5);
      return 190 + row * 48 + wide + Math.sin(x / 31 + row) * 5;
    }),
  }));
  return png(600, 338, (x, y) => {
    // y grows downwards, so a point below several ridges takes the last match, the nearest hill.
    const hill = hills.findLast(({ ridge }) => y > ridge[x]);
    return hill?.colour ?? mix(top, horizon, Math.min(y / 220, 1));
  });
}

/** Three stripes for each two letters. */
export function flag(country: string): Buffer {
  const seed = crc32(country);
  const stripes: Colour[] = [moods[seed % 5][2], [245, 245, 240], [150 + (seed % 90), 60, 60]];
  const upright = seed % 2 === 0;
  // The last column gives 49 * 3 / 50 = 2.94, so the index stays within 0 to 2.
  return png(50, 38, (x, y) => stripes[Math.floor(upright ? (x * 3) / 50 : (y * 3) / 38)]);
}
