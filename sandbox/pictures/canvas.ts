/*
 * A small software renderer: shapes are distance functions, and `paint` turns distance into
 * coverage, which gives smooth edges at any size. Each call blends over what the canvas already
 * holds, so later shapes lie on top of earlier ones. Pixels stay floating point until `toPng`
 * rounds them, which leaves the canvas itself unchanged. Lengths are fractions of the canvas
 * height on both axes, so a circle stays round whatever the aspect ratio.
 */
import { crc32, deflateSync } from 'node:zlib';

export type Colour = readonly [red: number, green: number, blue: number];
export type Fill = Colour | ((x: number, y: number) => Colour);

/** `distance`: how far a point lies outside the shape, negative inside. `bounds` limits the pixels to test. */
export type Shape = {
  distance: (x: number, y: number) => number;
  bounds?: readonly [left: number, top: number, right: number, bottom: number];
};

export const mix = (a: Colour, b: Colour, part: number): Colour => {
  // Clamping lets fills pass shares outside 0 to 1, as waves and slopes do, without leaving the
  // range between the two colours.
  const share = Math.min(1, Math.max(0, part));
  return [a[0] + (b[0] - a[0]) * share, a[1] + (b[1] - a[1]) * share, a[2] + (b[2] - a[2]) * share];
};

/** From one colour at the height `top` to another at `bottom`. */
export const gradient =
  (from: Colour, to: Colour, top = 0, bottom = 1) =>
  (_x: number, y: number) =>
    mix(from, to, (y - top) / (bottom - top));

/**
 * A constant -1 lies deep inside the shape, and without bounds `paint` visits the whole canvas.
 */
export const everywhere: Shape = { distance: () => -1 };

export const ellipse = (x: number, y: number, rx: number, ry = rx): Shape => ({
  distance(px, py) {
    // Scales the ellipse to a unit circle, then divides by the steepness of that scaling to get
    // back to canvas lengths. For a circle this is exact: radius 2 and a point 3 away give 1.5 *
    // 0.5 / 0.75 = 1. For other ellipses it is an approximation, good near the edge. The centre
    // has no slope, so it gets the shorter radius.
    const [dx, dy] = [(px - x) / rx, (py - y) / ry];
    const reach = Math.sqrt(dx * dx + dy * dy);
    const slope = Math.sqrt((dx / rx) ** 2 + (dy / ry) ** 2);
    return slope ? (reach * (reach - 1)) / slope : -Math.min(rx, ry);
  },
  bounds: [x - rx, y - ry, x + rx, y + ry],
});

export const box = (left: number, top: number, right: number, bottom: number, round = 0): Shape => {
  // The inner box is smaller by `round` on each side, and `distance` takes `round` off again,
  // which rounds the corners while the straight sides stay in place. `round` should not exceed
  // half the shorter side.
  const [x, y, halfWidth, halfHeight] = [
    (left + right) / 2,
    (top + bottom) / 2,
    (right - left) / 2 - round,
    (bottom - top) / 2 - round,
  ];
  return {
    distance(px, py) {
      const dx = Math.abs(px - x) - halfWidth;
      const dy = Math.abs(py - y) - halfHeight;
      return Math.hypot(Math.max(dx, 0), Math.max(dy, 0)) + Math.min(Math.max(dx, dy), 0) - round;
    },
    bounds: [left, top, right, bottom],
  };
};

type Point = readonly [x: number, y: number];

const toSegment = (px: number, py: number, [ax, ay]: Point, [bx, by]: Point) => {
  const dx = bx - ax;
  const dy = by - ay;
  // The position along the segment is held between its ends, so strokes get round caps. `|| 1`
  // keeps two equal points from dividing zero by zero.
  const along = Math.min(1, Math.max(0, ((px - ax) * dx + (py - ay) * dy) / (dx * dx + dy * dy || 1)));
  return Math.sqrt((px - ax - along * dx) ** 2 + (py - ay - along * dy) ** 2);
};

const boundsOf = (points: Point[], margin = 0): Shape['bounds'] => {
  const [xs, ys] = [points.map(([x]) => x), points.map(([, y]) => y)];
  return [
    Math.min(...xs) - margin,
    Math.min(...ys) - margin,
    Math.max(...xs) + margin,
    Math.max(...ys) + margin,
  ];
};

export const stroke = (points: Point[], width: number): Shape => ({
  distance(x, y) {
    let nearest = Number.POSITIVE_INFINITY;
    for (let i = 1; i < points.length; i++)
      nearest = Math.min(nearest, toSegment(x, y, points[i - 1], points[i]));
    return nearest - width / 2;
  },
  bounds: boundsOf(points, width / 2),
});

export const polygon = (...points: Point[]): Shape => ({
  distance(x, y) {
    let nearest = Number.POSITIVE_INFINITY;
    let isInside = false;
    for (let i = 0, j = points.length - 1; i < points.length; j = i++) {
      const [a, b] = [points[i], points[j]];
      nearest = Math.min(nearest, toSegment(x, y, a, b));
      // Each edge crossed to the right of the point flips the state, so an odd count means inside.
      // The first test also rules out level edges, whose height of zero would be the divisor.
      if (a[1] > y !== b[1] > y && x < ((b[0] - a[0]) * (y - a[1])) / (b[1] - a[1]) + a[0])
        isInside = !isInside;
    }
    return isInside ? -nearest : nearest;
  },
  bounds: boundsOf(points),
});

/** All that lies under a line. */
export const below = (line: (x: number) => number): Shape => ({ distance: (x, y) => line(x) - y });

/** Coordinates: y runs from 0 to 1, and x from 0 to the aspect ratio. */
export function createCanvas(width: number, height: number) {
  const pixels = new Float32Array(width * height * 4);

  /** `soft`: how wide the edge fades. */
  function paint(
    { distance, bounds }: Shape,
    fill: Fill,
    { alpha = 1, soft = 1.5 / height, erase = false } = {},
  ) {
    const [left, top, right, bottom] = bounds ?? [0, 0, width / height, 1];
    // Both axes are multiplied by `height`, the unit of length; the limits keep shapes that stick
    // out of the canvas from touching other pixels.
    const reach = (value: number, most: number) => Math.min(most, Math.max(0, Math.round(value * height)));
    for (let row = reach(top - soft, height); row < reach(bottom + soft, height); row++) {
      for (let column = reach(left - soft, width); column < reach(right + soft, width); column++) {
        const x = (column + 0.5) / height;
        const y = (row + 0.5) / height;
        // The fade is centred on the outline: half cover at distance 0, full at `soft / 2` inside,
        // none at `soft / 2` outside.
        const cover = alpha * Math.min(1, Math.max(0, 0.5 - distance(x, y) / soft));
        if (cover <= 0) continue;
        const colour = typeof fill === 'function' ? fill(x, y) : fill;
        const at = (row * width + column) * 4;
        if (erase) {
          pixels[at + 3] *= 1 - cover;
          continue;
        }
        // Colours are stored without their opacity multiplied in, hence the division. Half cover
        // over an empty pixel gives the full new colour at opacity 0.5; over an opaque one it
        // moves the colour halfway.
        const whole = cover + pixels[at + 3] * (1 - cover);
        for (let i = 0; i < 3; i++) pixels[at + i] += ((colour[i] - pixels[at + i]) * cover) / whole;
        pixels[at + 3] = whole;
      }
    }
  }

  function toPng(): Uint8Array {
    const line = width * 4;
    // Storing into a byte array cuts off the fraction, so the added 0.5 rounds to the nearest
    // value; 255.5 still becomes 255.
    const bytes = new Uint8Array(pixels.length);
    for (let at = 0; at < bytes.length; at++)
      bytes[at] = (at % 4 === 3 ? pixels[at] * 255 : pixels[at]) + 0.5;
    const rows = new Uint8Array((line + 1) * height);
    for (let row = 0; row < height; row++) {
      const start = row * (line + 1);
      // PNG's "Up" filter stores each row as its difference from the row above, which compresses well.
      rows[start] = 2;
      // Differences below zero wrap modulo 256, and a PNG reader adds them back the same way. The
      // first row has nothing above it and is stored as it is.
      for (let at = row * line, i = 1; i <= line; at++, i++)
        rows[start + i] = bytes[at] - (row ? bytes[at - line] : 0);
    }
    const header = Buffer.alloc(13);
    header.writeUInt32BE(width, 0);
    header.writeUInt32BE(height, 4);
    // Eight bits for each of red, green, blue and opacity.
    header.set([8, 6], 8);
    const signature = Buffer.from([137, 80, 78, 71, 13, 10, 26, 10]);
    return Buffer.concat([signature, chunk('IHDR', header), chunk('IDAT', deflateSync(rows)), chunk('IEND')]);
  }

  return { paint, toPng, right: width / height };
}

export type Canvas = ReturnType<typeof createCanvas>;

function chunk(name: string, data = Buffer.alloc(0)) {
  const body = Buffer.concat([Buffer.from(name), data]);
  const [length, check] = [Buffer.alloc(4), Buffer.alloc(4)];
  // The length counts the data alone, while the checksum covers the name as well.
  length.writeUInt32BE(data.length);
  check.writeUInt32BE(crc32(body));
  return Buffer.concat([length, body, check]);
}
