/*
 * Supplies the outdoor scenes and the helpers they are built from. A scene picks a light, whose
 * colours tint most of what follows, and then paints from the sky forwards, so nearer things cover
 * the feet of farther ones. Heights run from 0 at the top to 1 at the bottom, which is why rising
 * means subtracting. All helpers draw from the one random stream they are handed, so the order of
 * the calls is part of the picture.
 */
import {
  below,
  box,
  type Canvas,
  type Colour,
  ellipse,
  everywhere,
  gradient,
  mix,
  polygon,
  stroke,
} from './canvas.ts';

/** Random numbers from 0 to 1, seeded by the picture's path so that it always looks the same. */
export type Random = () => number;
/**
 * A scene returns nothing and leaves its result on the canvas. It may be called by another scene
 * as a backdrop, which then goes on with the same canvas and stream.
 */
export type Scene = (canvas: Canvas, random: Random) => void;

/**
 * The colours of one time of day. The sky compares lights by identity, so a copy of night or dusk
 * would not get the stars or the low sun.
 */
type Light = { top: Colour; horizon: Colour; sun: Colour; far: Colour; near: Colour; isDark: boolean };

const morning: Light = {
  top: [104, 146, 186],
  horizon: [252, 222, 190],
  sun: [255, 244, 222],
  far: [154, 164, 178],
  near: [58, 78, 84],
  isDark: false,
};
const noon: Light = {
  top: [72, 142, 196],
  horizon: [214, 236, 240],
  sun: [255, 255, 244],
  far: [136, 172, 182],
  near: [42, 88, 82],
  isDark: false,
};
const dusk: Light = {
  top: [54, 52, 104],
  horizon: [248, 168, 124],
  sun: [255, 224, 170],
  far: [128, 92, 130],
  near: [40, 36, 68],
  isDark: true,
};
const night: Light = {
  top: [12, 18, 46],
  horizon: [66, 86, 138],
  sun: [236, 240, 255],
  far: [42, 54, 98],
  near: [14, 20, 42],
  isDark: true,
};

/**
 * The index stays in range because the stream never reaches 1. An entry listed twice is twice as
 * likely, which the scenes use to weight their lights. An empty list would give undefined.
 */
export const pick = <One>(list: readonly One[], random: Random) => list[Math.floor(random() * list.length)];
export const times = (count: number, draw: (index: number) => void) => {
  for (let index = 0; index < count; index++) draw(index);
};

/** A line of hills; `rough` from rolling to jagged. */
function ridge(random: Random, height: number, swing: number, rough = 1) {
  // All ten numbers are drawn here at once, so the finished line can be asked for any x, any
  // number of times, without touching the stream.
  const waves = [1.3, 2.9, 6.1, 13, 27].map((pace, i) => ({
    pace: pace * (0.8 + random() * 0.5),
    shift: random() * 7,
    size: (swing / 1.9 ** i) * (i > 1 ? rough : 1),
  }));
  return tabled((x) =>
    waves.reduce((y, { pace, shift, size }) => y - size * Math.sin(x * pace + shift), height),
  );
}

/** The same line, precomputed as a lookup table. */
function tabled(line: (x: number) => number) {
  const heights = Array.from({ length: 1700 }, (_, i) => line(i / 1000));
  // The table holds steps of 0.001, so 0.5 reads entry 500. Values outside 0 to 1.699 are clamped
  // and repeat the first or last height, which lets callers place things slightly beyond the
  // edges.
  return (x: number) => heights[Math.round(Math.min(1.699, Math.max(0, x)) * 1000)];
}

/**
 * Fills the whole canvas, so it has to be the first thing a scene paints. It returns the x of the
 * sun or moon, which the water needs to put its glitter below it.
 */
function sky({ paint, right }: Canvas, random: Random, light: Light) {
  const horizon = 0.62;
  paint(everywhere, gradient(light.top, light.horizon, 0, horizon));
  const [x, y] = [
    right * (0.2 + random() * 0.6),
    light.isDark ? 0.2 + random() * 0.12 : 0.16 + random() * 0.14,
  ];
  if (light === night) {
    times(90, () => {
      const size = 0.0012 + random() * 0.0022;
      paint(ellipse(random() * right, random() * 0.5, size), light.sun, { alpha: 0.3 + random() * 0.6 });
    });
  }
  // At dusk the sun always stands at 0.52, just above the horizon, where hills painted later may
  // hide part of it. The drawn height is then unused, but the number has been taken from the
  // stream all the same.
  const sunHeight = light === dusk ? horizon - 0.1 : y;
  // A wide glow, a tighter one and the sharp disc lie over each other, from faint to full.
  paint(ellipse(x, sunHeight, 0.05), light.sun, { soft: 0.9, alpha: 0.5 });
  paint(ellipse(x, sunHeight, 0.05), light.sun, { soft: 0.2, alpha: 0.6 });
  paint(ellipse(x, sunHeight, light === night ? 0.03 : 0.04), light.sun);
  if (light !== night) {
    // A cloud is two thin soft strokes, the lower one shifted to the right by starting later and
    // ending farther out.
    times(5, () => {
      const [cx, cy, size] = [random() * right, 0.08 + random() * 0.3, 0.1 + random() * 0.18];
      paint(
        stroke(
          [
            [cx - size, cy],
            [cx + size, cy],
          ],
          0.004,
        ),
        light.sun,
        { soft: 0.05, alpha: 0.5 },
      );
      paint(
        stroke(
          [
            [cx - size * 0.4, cy + 0.02],
            [cx + size * 1.3, cy + 0.02],
          ],
          0.002,
        ),
        light.sun,
        { soft: 0.04, alpha: 0.4 },
      );
    });
  }
  return x;
}

/** Hills behind hills: the farther, the paler. */
function hills({ paint }: Canvas, random: Random, light: Light, from = 0.5, to = 0.7, count = 3, rough = 1) {
  times(count, (i) => {
    // With three rows the part is 0, 0.5 and 1, so the default heights are 0.5, 0.6 and 0.7. A
    // single row is treated as the nearest, which avoids dividing 0 by 0.
    const part = count > 1 ? i / (count - 1) : 1;
    const height = from + (to - from) * part;
    const colour = mix(mix(light.horizon, light.far, 0.55), light.near, part * 0.8);
    const line = ridge(random, height, 0.045, rough);
    // The colour fades towards the horizon below the crest: 0.25 further down it holds a share of
    // 0.4. Each row thus seems to stand in mist, and the next crest stands out against it.
    paint(below(line), (x, y) => mix(colour, light.horizon, (y - line(x)) * 1.6), { soft: 0.006 });
  });
}

/**
 * A surface from the given height to the bottom edge with 70 glints on it. The glints grow with
 * nearness, and about six in ten gather below the sun.
 */
function water({ paint, right }: Canvas, random: Random, light: Light, top: number, sunX: number) {
  const deep = mix(light.top, light.near, 0.45);
  paint(box(0, top, right, 1.1), gradient(mix(light.horizon, light.top, 0.25), deep, top, 1));
  times(70, () => {
    // The power crowds the glints towards the far edge. With a top of 0.63 and a draw of 0.5, y is
    // about 0.76 and the nearness 0.35.
    const y = top + 0.008 + random() ** 1.6 * (1 - top);
    const near = (y - top) / (1 - top);
    const isGlitter = random() < 0.6;
    // The glitter path widens from 0.12 at the far edge to about 0.62 in front. Either branch
    // takes one number, so the stream advances equally.
    const x = isGlitter ? sunX + (random() - 0.5) * (0.12 + near * 0.5) : random() * right;
    const shape = ellipse(x, y, 0.015 + near * 0.06, 0.0012 + near * 0.003);
    paint(shape, isGlitter ? light.sun : light.horizon, { alpha: isGlitter ? 0.6 : 0.25, soft: 0.005 });
  });
}

/**
 * A curved trunk with nine drooping leaves, all scaled by the height. The lean is at most 0.15 of
 * the height to either side.
 */
function palm({ paint }: Canvas, random: Random, x: number, ground: number, height: number, colour: Colour) {
  const lean = (random() - 0.5) * height * 0.3;
  const top = ground - height;
  const trunk = [0, 0.25, 0.5, 0.75, 1].map(
    (part) => [x + lean * part * part, ground - height * part] as const,
  );
  paint(stroke(trunk, height * 0.035), colour);
  times(9, (i) => {
    const turn = Math.PI * (1.12 + (i / 8) * 0.76 + (random() - 0.5) * 0.1);
    const length = height * (0.34 + random() * 0.1);
    const leaf = [0, 0.2, 0.4, 0.6, 0.8, 1].map((part) => {
      // The drop also grows with the square, so a leaf leaves the trunk straight and sinks at its
      // tip.
      const drop = part * part * height * 0.3;
      return [
        x + lean + Math.cos(turn) * length * part,
        top + Math.sin(turn) * length * part * 0.7 + drop,
      ] as const;
    });
    // A leaf is painted as five separate strokes, because each needs its own width. They thin out
    // from the full width to 0.32 of it.
    times(5, (j) => paint(stroke([leaf[j], leaf[j + 1]], height * 0.05 * (1 - j * 0.17)), colour));
  });
}

/**
 * Four overlapping triangles on a short trunk. It takes no random numbers, so callers bring all
 * the variation, and without a snow colour the white caps are left out.
 */
function pine({ paint }: Canvas, x: number, ground: number, height: number, colour: Colour, snow?: Colour) {
  paint(box(x - height * 0.02, ground - height * 0.2, x + height * 0.02, ground), colour);
  times(4, (i) => {
    // The tiers start 0.2 of the height apart but are 0.34 deep, so each overlaps the next. The
    // lowest ends 0.06 above the ground and leaves a bit of trunk in sight.
    const [top, width] = [ground - height * (1 - i * 0.2), height * (0.1 + i * 0.05)];
    const foot = top + height * 0.34;
    paint(polygon([x, top], [x + width, foot], [x - width, foot]), colour);
    if (snow)
      paint(
        polygon([x, top], [x + width * 0.45, foot - height * 0.17], [x - width * 0.6, foot - height * 0.13]),
        snow,
      );
  });
}

/**
 * A block with a grid of windows, lit at random, more often in dark lights. Each window takes one
 * number, so the size of a tower decides how far the stream moves on.
 */
function tower(
  canvas: Canvas,
  random: Random,
  left: number,
  top: number,
  width: number,
  ground: number,
  light: Light,
) {
  const { paint } = canvas;
  const wall = mix(light.near, light.far, light.isDark ? 0.25 : 0.7);
  paint(box(left, top, left + width, ground, 0.008), (x, y) =>
    mix(mix(wall, light.horizon, 0.28), wall, (x - left) / width + (y - top) * 0.3),
  );
  // A tower 0.2 wide from 0.42 to 0.8 gets 9 columns and 13 rows, 117 windows. The column step is
  // then stretched to leave a margin of 0.008 on both sides.
  const [columns, rows] = [Math.round(width / 0.022), Math.floor((ground - top - 0.03) / 0.026)];
  const [stepX, lamp] = [(width - 0.016) / columns, [255, 222, 160] as const];
  times(rows * columns, (i) => {
    // One index covers the grid row by row: with 9 columns, window 20 is column 2 in row 2.
    const x = left + 0.008 + (i % columns) * stepX;
    const y = top + 0.02 + Math.floor(i / columns) * 0.026;
    const isLit = random() < (light.isDark ? 0.55 : 0.12);
    const glass = isLit ? lamp : mix(light.top, light.sun, light.isDark ? 0.08 : 0.45);
    paint(box(x + 0.002, y, x + stepX - 0.002, y + 0.015), glass, { alpha: isLit ? 0.9 : 0.7 });
  });
}

/**
 * Three towers behind a row of palms, also used as the view from a window. Dusk is listed twice
 * and comes up half of the time.
 */
export const resortTower: Scene = (canvas, random) => {
  const light = pick([dusk, night, morning, dusk], random);
  sky(canvas, random, light);
  hills(canvas, random, light, 0.56, 0.64, 2);
  const middle = canvas.right * (0.35 + random() * 0.3);
  tower(canvas, random, middle - 0.34, 0.42, 0.2, 0.8, light);
  tower(canvas, random, middle + 0.16, 0.34, 0.24, 0.8, light);
  // The middle tower comes last because it is the tallest and nearest; its top lies between 0.16
  // and 0.22, against 0.34 and 0.42 for its neighbours.
  tower(canvas, random, middle - 0.13, 0.16 + random() * 0.06, 0.27, 0.8, light);
  canvas.paint(below(ridge(random, 0.8, 0.012)), mix(light.near, [0, 0, 0], 0.2));
  times(9, (i) =>
    palm(
      canvas,
      random,
      0.05 + i * 0.19 + random() * 0.07,
      0.86,
      0.16 + random() * 0.14,
      mix(light.near, [8, 12, 18], 0.55),
    ),
  );
  canvas.paint(
    box(0, 0.88, canvas.right, 1),
    gradient(mix(light.horizon, light.near, 0.4), light.near, 0.88, 1),
  );
};

/**
 * A parasol with its shadow and a lounger. All parts are multiples of the size, and y is near the
 * top of the pole, so the foot stands at y + size.
 */
const umbrella = ({ paint }: Canvas, x: number, y: number, size: number, cloth: Colour) => {
  paint(ellipse(x + size * 0.2, y + size * 1.05, size * 0.8, size * 0.1), [20, 40, 50], {
    soft: 0.04,
    alpha: 0.4,
  });
  paint(
    stroke(
      [
        [x, y],
        [x, y + size],
      ],
      size * 0.04,
    ),
    [236, 228, 214],
  );
  paint(
    polygon([x - size * 0.7, y + size * 0.22], [x, y - size * 0.16], [x + size * 0.7, y + size * 0.22]),
    (px) => mix(cloth, [255, 255, 255], (px - x) / size < 0 ? 0.3 : 0),
  );
  paint(box(x - size * 0.55, y + size * 0.86, x + size * 0.5, y + size * 0.94, 0.004), [250, 246, 238]);
  paint(
    stroke(
      [
        [x - size * 0.55, y + size * 0.88],
        [x - size * 0.8, y + size * 0.66],
      ],
      size * 0.07,
    ),
    [250, 246, 238],
  );
};

/**
 * A pool that widens towards the viewer. The palms stand at 0.6, and the hedge and deck painted
 * after them cover their feet.
 */
export const pool: Scene = (canvas, random) => {
  const light = pick([noon, morning, noon, dusk], random);
  const { paint, right } = canvas;
  sky(canvas, random, light);
  hills(canvas, random, light, 0.46, 0.52, 2);
  times(8, (i) =>
    palm(
      canvas,
      random,
      i * 0.22 + random() * 0.1,
      0.6,
      0.3 + random() * 0.16,
      mix(light.near, light.far, random() * 0.3),
    ),
  );
  paint(below(ridge(random, 0.57, 0.01, 2)), mix(light.near, [40, 110, 70], 0.4));
  const deck: Colour = mix([232, 216, 190], light.near, light.isDark ? 0.35 : 0);
  paint(box(0, 0.62, right, 1.1), gradient(deck, mix(deck, light.near, 0.25), 0.62, 1));
  const [bright, deep]: Colour[] = [
    [126, 218, 214],
    [22, 130, 158],
  ];
  const [left, end] = [0.1 + random() * 0.2, right - 0.1 - random() * 0.2];
  // The near corners lie at 1.1, below the picture, and 0.42 further out than the far ones, so the
  // basin runs out of the frame and gains depth.
  const basin = polygon([left + 0.12, 0.67], [end - 0.12, 0.67], [end + 0.3, 1.1], [left - 0.3, 1.1]);
  // The same shape is painted twice: a pale, soft one first, whose blurred edge remains as the rim
  // around the water.
  paint(basin, mix(deck, [255, 255, 255], 0.6), { soft: 0.04 });
  paint(basin, gradient(mix(bright, light.horizon, 0.25), deep, 0.67, 1.02));
  times(46, () => {
    const y = 0.69 + random() ** 1.3 * 0.31;
    const x = left + 0.06 + random() * (end - left - 0.12);
    // Glints lengthen with nearness, from about 0.033 at the far side to 0.076 at the bottom edge.
    paint(ellipse(x, y, 0.02 + (y - 0.6) * 0.14, 0.0025), [226, 250, 246], { alpha: 0.5, soft: 0.006 });
  });
  const cloth = pick<Colour>(
    [
      [222, 106, 78],
      [240, 186, 88],
      [52, 112, 128],
      [214, 122, 132],
    ],
    random,
  );
  // With a size of 0.13 from 0.54, the poles end at 0.67, level with the far edge of the basin.
  times(3, (i) => umbrella(canvas, left - 0.02 + i * 0.5 + random() * 0.06, 0.54, 0.13, cloth));
};

/**
 * A small boat on a lake before hills and pines. The water starts at 0.63 and so covers the feet
 * of the pines at 0.64, which gives a straight shore.
 */
export const waterside: Scene = (canvas, random) => {
  const light = pick([morning, dusk, noon], random);
  const { paint, right } = canvas;
  const sunX = sky(canvas, random, light);
  hills(canvas, random, light, 0.46, 0.6, 3);
  times(26, (i) =>
    pine(canvas, i * 0.065 + random() * 0.04, 0.64, 0.05 + random() * 0.08, mix(light.near, light.far, 0.25)),
  );
  water(canvas, random, light, 0.63, sunX);
  const [x, y, colour] = [
    right * (0.3 + random() * 0.4),
    0.82,
    pick<Colour>(
      [
        [214, 92, 62],
        [236, 178, 74],
      ],
      random,
    ),
  ];
  paint(ellipse(x, y + 0.022, 0.16, 0.012), mix(light.near, [0, 0, 0], 0.3), { soft: 0.02, alpha: 0.5 });
  paint(
    polygon(
      [x - 0.17, y - 0.02],
      [x - 0.1, y + 0.014],
      [x + 0.1, y + 0.014],
      [x + 0.17, y - 0.02],
      [x, y - 0.002],
    ),
    colour,
  );
  paint(
    stroke(
      [
        [x - 0.01, y],
        [x, y - 0.06],
      ],
      0.034,
    ),
    mix(light.near, [0, 0, 0], 0.2),
  );
  paint(ellipse(x + 0.002, y - 0.094, 0.016), mix(light.near, [0, 0, 0], 0.2));
  paint(
    stroke(
      [
        [x - 0.1, y - 0.09],
        [x + 0.1, y + 0.01],
      ],
      0.007,
    ),
    [240, 226, 200],
  );
};

/**
 * Three bands of rock, each lower and less hazy than the one behind it, with cacti on the dark
 * ground in front.
 */
export const desert: Scene = (canvas, random) => {
  const light = pick([dusk, morning], random);
  const { paint, right } = canvas;
  sky(canvas, random, light);
  const rocks: Colour[] = [
    [206, 148, 128],
    [186, 104, 80],
    [142, 66, 52],
  ];
  rocks.forEach((rock, i) => {
    const base = ridge(random, 0.58 + i * 0.09, 0.02);
    const mesas = [0, 1, 2].map(() => ({
      x: random() * right,
      width: 0.1 + random() * 0.16,
      high: 0.08 + random() * 0.12,
    }));
    const line = tabled(
      (x) =>
        base(x) -
        Math.max(
          ...mesas.map(
            (one) => one.high * Math.min(1, Math.max(0, (one.width - Math.abs(x - one.x)) / 0.05)),
          ),
        ),
    );
    const shade = mix(rock, light.horizon, 0.42 - i * 0.18);
    paint(
      below(line),
      (x, y) =>
        mix(shade, light.near, 0.16 * Math.sin((y + 0.03 * Math.sin(x * 3)) * 60) ** 2 + (y - 0.5) * 0.4),
      {
        soft: 0.005,
      },
    );
  });
  paint(below(ridge(random, 0.86, 0.02)), gradient([150, 78, 58], [74, 38, 44], 0.84, 1));
  times(5, () => {
    const [x, y, size] = [random() * right, 0.9 + random() * 0.06, 0.06 + random() * 0.1];
    const green: Colour = [40, 46, 50];
    paint(
      stroke(
        [
          [x, y],
          [x, y - size],
        ],
        size * 0.17,
      ),
      green,
    );
    paint(
      stroke(
        [
          [x, y - size * 0.4],
          [x + size * 0.26, y - size * 0.45],
          [x + size * 0.26, y - size * 0.8],
        ],
        size * 0.12,
      ),
      green,
    );
    paint(
      stroke(
        [
          [x, y - size * 0.3],
          [x - size * 0.24, y - size * 0.34],
          [x - size * 0.24, y - size * 0.6],
        ],
        size * 0.12,
      ),
      green,
    );
  });
};

/**
 * Four rows of mixed trees, from hazy to clear. The number of draws depends on the kinds of trees
 * chosen, so a small change in one row reshapes all the rows after it.
 */
export const forest: Scene = (canvas, random) => {
  const light = pick([morning, dusk], random);
  const { paint, right } = canvas;
  sky(canvas, random, light);
  const leaves: Colour[] = [
    [214, 132, 62],
    [186, 84, 52],
    [226, 176, 82],
    [92, 122, 78],
  ];
  times(4, (row) => {
    const line = ridge(random, 0.5 + row * 0.12, 0.04);
    const haze = 0.62 - row * 0.18;
    paint(below(line), mix(light.near, light.horizon, haze));
    times(26 - row * 4, (i) => {
      // The divisor is smaller than the last index, 24 against 25 in the first row, so the row
      // runs slightly past the right edge and leaves no gap there.
      const [x, size] = [(i / (24 - row * 4)) * right + random() * 0.04, 0.05 + row * 0.02 + random() * 0.03];
      // The first row stops at the row test and takes no number here, so the farthest trees are
      // all green before the haze is added.
      const tint = row > 0 && random() < 0.55 ? pick(leaves, random) : mix(light.near, [30, 70, 60], 0.5);
      const colour = mix(tint, light.horizon, haze);
      if (random() < 0.45) pine(canvas, x, line(x) + 0.03, size * 2.3, colour);
      else {
        // A crown is two low ellipses and a larger one above, painted last. Each is lit from the
        // upper left, as the share of the plain colour grows to the right and downwards.
        for (const [dx, dy, part] of [
          [-0.4, 0, 0.6],
          [0.4, 0.05, 0.6],
          [0, -0.5, 0.75],
        ]) {
          const [cx, cy] = [x + dx * size, line(x) + dy * size];
          const shine = mix(colour, light.sun, 0.22);
          paint(ellipse(cx, cy, size * part), (px, py) =>
            mix(shine, colour, (px - cx + py - cy) / size + 0.7),
          );
        }
      }
    });
  });
};

/**
 * A green with a flag before rolling ground. The three slopes start around 0.64, where the pines
 * have their feet, and are painted over them.
 */
export const golf: Scene = (canvas, random) => {
  const light = pick([morning, noon], random);
  const { paint, right } = canvas;
  sky(canvas, random, light);
  hills(canvas, random, light, 0.48, 0.56, 2);
  times(30, (i) =>
    pine(
      canvas,
      i * 0.058 + random() * 0.03,
      0.64,
      0.08 + random() * 0.1,
      mix([34, 74, 58], light.far, random() * 0.4),
    ),
  );
  const greens: Colour[] = [
    [128, 176, 98],
    [104, 160, 84],
    [148, 192, 104],
  ];
  greens.forEach((green, i) => {
    const line = ridge(random, 0.64 + i * 0.1, 0.03);
    paint(
      below(line),
      (x, y) => mix(mix(green, light.sun, 0.2), green, (y - line(x)) * 7 + 0.12 * Math.sin(x * 60 + y * 30)),
      {
        soft: 0.01,
      },
    );
  });
  const x = right * (0.35 + random() * 0.3);
  // From here on the order is bunker, green, hole, pole and flag, each lying on the one before.
  paint(ellipse(x + 0.34, 0.82, 0.16, 0.03), [238, 222, 186], { soft: 0.012 });
  paint(ellipse(x, 0.88, 0.34, 0.055), [170, 212, 122], { soft: 0.02 });
  paint(ellipse(x, 0.878, 0.012, 0.004), [40, 60, 40]);
  paint(
    stroke(
      [
        [x, 0.878],
        [x, 0.6],
      ],
      0.005,
    ),
    [250, 250, 244],
  );
  paint(polygon([x, 0.6], [x + 0.09, 0.628], [x, 0.656]), [206, 72, 58]);
  paint(ellipse(x - 0.12, 0.895, 0.008), [255, 255, 255]);
};

/**
 * Two ranges of peaks, a snowfield and a string of small lights. The peaks end at 0.8, and the
 * snowfield, whose edge stays above about 0.76, hides that straight base.
 */
export const winter: Scene = (canvas, random) => {
  const light = pick([dusk, night, morning], random);
  const { paint, right } = canvas;
  sky(canvas, random, light);
  const snow = mix([244, 248, 255], light.far, light.isDark ? 0.35 : 0.08);
  times(2, (i) => {
    const rock = mix(light.far, light.near, i * 0.35);
    times(6, (j) => {
      const [x, top, wide] = [
        j * 0.3 + random() * 0.14,
        0.22 + i * 0.16 + random() * 0.14,
        0.3 + random() * 0.14,
      ];
      const crease = x + (random() - 0.3) * 0.1;
      paint(polygon([x, top], [x + wide, 0.8], [x - wide, 0.8]), mix(rock, snow, 0.5));
      // The left part is painted again in plain rock up to the crease, which leaves the lighter
      // right side as the sunlit face.
      paint(polygon([x, top], [crease, 0.8], [x - wide, 0.8]), rock);
      const cap = 0.13 + random() * 0.05;
      const foot = (part: number) =>
        [x + wide * part * (cap / (0.8 - top)), top + cap * Math.abs(part) ** 0.6] as const;
      paint(polygon([x, top], foot(1), foot(0.35), foot(0.1), foot(-0.3), foot(-0.5), foot(-1)), snow);
    });
  });
  paint(below(ridge(random, 0.7, 0.03)), gradient(snow, mix(snow, light.top, 0.35), 0.68, 1));
  times(16, () => {
    const y = 0.74 + random() * 0.14;
    pine(canvas, random() * right, y, 0.14 + random() * 0.16, mix([32, 62, 66], light.near, 0.4), snow);
  });
  paint(ellipse(right / 2, 0.98, 0.8, 0.09), mix(light.horizon, snow, 0.4), { soft: 0.02 });
  times(24, (i) => {
    // Dividing by 23 puts the first and last of the 24 lights exactly on the picture's edges.
    const [x, y] = [(i / 23) * right, 0.66 + 0.05 * Math.sin(i * 0.55) ** 2];
    paint(ellipse(x, y, 0.006), [255, 214, 140], { soft: 0.06, alpha: 0.7 });
    paint(ellipse(x, y, 0.004), [255, 244, 214]);
  });
};

/**
 * The one scene here with a band of dense stars, so it takes the night light without picking. The
 * hills come after the stars and hide those that fall too low.
 */
export const stars: Scene = (canvas, random) => {
  const { paint, right } = canvas;
  sky(canvas, random, night);
  times(260, () => {
    const along = random() * 1.7;
    // The sum of three numbers gathers around 1.5, so the spread is mostly small and at most 0.33.
    // The points crowd along a slanting line and thin out to both sides.
    const spread = (random() + random() + random() - 1.5) * 0.22;
    paint(ellipse(along, 0.62 - along * 0.34 + spread, 0.001 + random() * 0.0022), [226, 232, 255], {
      alpha: 0.6,
    });
  });
  // A wide, faint stroke along nearly the same slope joins the single points into a glowing band.
  paint(
    stroke(
      [
        [0, 0.6],
        [right, 0.07],
      ],
      0.05,
    ),
    [150, 150, 214],
    { soft: 0.34, alpha: 0.35 },
  );
  hills(canvas, random, night, 0.72, 0.8, 2);
  const [x, dark] = [right * (0.3 + random() * 0.4), [8, 10, 24] as const];
  paint(below(ridge(random, 0.86, 0.01)), dark);
  // The legs end at 0.88 in the same dark colour as the ground, so they merge into it.
  for (const foot of [-0.07, 0.01, 0.08])
    paint(
      stroke(
        [
          [x, 0.72],
          [x + foot, 0.88],
        ],
        0.008,
      ),
      dark,
    );
  paint(
    stroke(
      [
        [x - 0.09, 0.76],
        [x + 0.12, 0.62],
      ],
      0.034,
    ),
    dark,
  );
  paint(
    stroke(
      [
        [x + 0.1, 0.633],
        [x + 0.13, 0.613],
      ],
      0.046,
    ),
    dark,
  );
};

/**
 * A road towards the horizon with one car on its right side. All road parts are placed from the
 * middle of the picture, so they keep a common vanishing point.
 */
export const road: Scene = (canvas, random) => {
  const light = pick([dusk, morning, night], random);
  const { paint, right } = canvas;
  sky(canvas, random, light);
  hills(canvas, random, light, 0.5, 0.6, 3);
  const middle = right / 2;
  paint(box(0, 0.62, right, 1.1), gradient(mix(light.near, light.far, 0.4), light.near, 0.62, 1));
  paint(
    polygon([middle - 0.02, 0.62], [middle + 0.02, 0.62], [right, 1.05], [0, 1.05]),
    mix(light.near, [70, 72, 80], 0.5),
  );
  for (const [top, end] of [
    [0.64, 0.67],
    [0.7, 0.75],
    [0.8, 0.88],
    [0.94, 1.05],
  ])
    paint(
      stroke(
        [
          [middle, top],
          [middle, end],
        ],
        (top - 0.6) * 0.05,
      ),
      [246, 232, 190],
    );
  const [x, y, body] = [
    middle + 0.24,
    0.82,
    pick<Colour>(
      [
        [236, 236, 232],
        [40, 70, 96],
        [150, 50, 46],
      ],
      random,
    ),
  ];
  paint(ellipse(x, y + 0.1, 0.24, 0.022), [0, 0, 0], { soft: 0.05, alpha: 0.5 });
  paint(box(x - 0.15, y - 0.13, x + 0.15, y + 0.03, 0.05), mix(body, [0, 0, 0], 0.12));
  paint(box(x - 0.12, y - 0.105, x + 0.12, y - 0.01, 0.03), mix(light.top, light.horizon, 0.4));
  // The body is painted over the cabin's lower edge, and the wheels and lamps follow because they
  // lie on the body.
  paint(box(x - 0.19, y - 0.01, x + 0.19, y + 0.085, 0.035), body);
  for (const side of [-1, 1]) {
    paint(box(x + side * 0.13 - 0.035, y + 0.06, x + side * 0.13 + 0.035, y + 0.12, 0.012), [22, 22, 28]);
    paint(ellipse(x + side * 0.14, y + 0.03, 0.022, 0.016), [255, 240, 200], { soft: 0.1, alpha: 0.7 });
    paint(ellipse(x + side * 0.14, y + 0.03, 0.022, 0.016), [255, 250, 232]);
  }
};

/** Dark hills behind a still water; what happens above it is the caller's. */
export const nightByTheWater: Scene = (canvas, random) => {
  // The position of the moon is handed on to the water for its glitter. Callers have to add their
  // own drawing after this scene, as its sky fills the canvas.
  const x = sky(canvas, random, night);
  hills(canvas, random, night, 0.54, 0.6, 2);
  water(canvas, random, night, 0.64, x);
};
