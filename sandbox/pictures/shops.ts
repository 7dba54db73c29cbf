/*
 * Paints four shop interiors in layers from back to front: wall or backdrop first, goods and their
 * shadows later, so a later paint call hides what lies under it. Positions are fractions, with y
 * running down from 0 to 1 and x from 0 to right. The scenes keep no state between calls. Their
 * variety comes from random, whose values are taken in sequence, so adding or moving a draw
 * changes what the rest of the picture gets.
 */
import { box, type Colour, ellipse, everywhere, gradient, mix, polygon, stroke } from './canvas.ts';
import { black, lamp, white } from './interiors.ts';
import { pick, type Scene, times } from './landscapes.ts';

const walls: Colour[] = [
  [226, 208, 188],
  [188, 206, 200],
  [220, 194, 190],
  [198, 200, 218],
];
/**
 * Read by clothes and books. shop declares its own goods, which hides this list there, so a colour
 * changed here does not reach it.
 */
const goods: Colour[] = [
  [192, 92, 70],
  [52, 96, 108],
  [226, 178, 96],
  [122, 98, 132],
  [240, 232, 216],
  [70, 74, 82],
];

export const shop: Scene = (canvas, random) => {
  const { paint, right } = canvas;
  const wall = pick<Colour>(
    [
      [226, 208, 188],
      [188, 206, 200],
      [220, 194, 190],
      [198, 200, 218],
    ],
    random,
  );
  const goods: Colour[] = [
    [192, 92, 70],
    [52, 96, 108],
    [226, 178, 96],
    [122, 98, 132],
    [240, 232, 216],
    [70, 74, 82],
  ];
  paint(everywhere, gradient(mix(wall, white, 0.25), mix(wall, black, 0.12), 0, 0.86));
  times(3, (i) => {
    const [left, width] = [0.1 + i * 0.49, 0.42];
    paint(ellipse(left + width / 2, 0.28, width / 2, 0.18), mix(wall, white, 0.5));
    // Starts at the middle of the ellipse and covers its lower half, so the upper half remains as
    // an arch reaching up to 0.1.
    paint(
      box(left, 0.28, left + width, 0.86),
      gradient(mix(wall, white, 0.5), mix(wall, lamp, 0.3), 0.28, 0.86),
    );
    paint(ellipse(left + width / 2, 0.2, 0.05), lamp, { soft: 0.5, alpha: 0.5 });
    for (const y of [0.42, 0.62, 0.82]) {
      paint(box(left, y, left + width, y + 0.014), mix([146, 106, 78], black, 0.1));
      let x = left + 0.03;
      while (x < left + width - 0.08) {
        const [wide, high, tint] = [0.04 + random() * 0.05, 0.06 + random() * 0.08, pick(goods, random)];
        // Reads the shared x when paint asks for a colour, so the item has to be painted before x
        // moves on at the end of the turn.
        const shade = (px: number) => mix(mix(tint, white, 0.22), mix(tint, black, 0.18), (px - x) / wide);
        // Below 0.35 gives a box with a handle, below 0.7 a round body with a neck, the rest three
        // slabs. The slabs ignore high and tint: they are 0.02 thick on a step of 0.022 and draw
        // new colours.
        const kind = random();
        if (kind < 0.35) {
          paint(box(x, y - high, x + wide, y, 0.006), shade);
          paint(
            stroke(
              [
                [x + wide * 0.3, y - high],
                [x + wide * 0.35, y - high - 0.025],
                [x + wide * 0.65, y - high - 0.025],
                [x + wide * 0.7, y - high],
              ],
              0.005,
            ),
            tint,
          );
        } else if (kind < 0.7) {
          paint(ellipse(x + wide / 2, y - high * 0.4, wide / 2, high * 0.4), shade);
          paint(box(x + wide * 0.36, y - high, x + wide * 0.64, y - high * 0.6, 0.004), shade);
        } else
          times(3, (j) =>
            paint(box(x, y - 0.022 * (j + 1), x + wide, y - 0.022 * j - 0.002, 0.007), pick(goods, random)),
          );
        x += wide + 0.018 + random() * 0.02;
      }
    }
  });
  paint(box(0, 0.86, right, 1), gradient([176, 138, 106], [112, 82, 64], 0.86, 1));
};

export const clothes: Scene = ({ paint, right }, random) => {
  const wall = pick(walls, random);
  paint(everywhere, gradient(mix(wall, white, 0.35), mix(wall, black, 0.1), 0, 0.84));
  paint(box(0, 0.84, right, 1), gradient([186, 148, 114], [122, 90, 70], 0.84, 1));
  paint(ellipse(right / 2, 0, 0.4, 0.1), lamp, { soft: 0.9, alpha: 0.5 });
  paint(
    stroke(
      [
        [0.16, 0.2],
        [right - 0.16, 0.2],
      ],
      0.012,
    ),
    [176, 142, 90],
  );
  for (const x of [0.18, right - 0.18])
    paint(
      stroke(
        [
          [x, 0.2],
          [x, 0.9],
        ],
        0.012,
      ),
      [176, 142, 90],
    );
  times(11, (i) => {
    const [x, tint] = [0.28 + i * 0.105, pick(goods, random)];
    const [foot, flare] = [0.52 + random() * 0.24, 0.055 + random() * 0.03];
    // Runs from light on the left to dark on the right. At px = x the base is 0.5, and the sine
    // shifts it by up to 0.14 to suggest folds.
    const shade = (px: number) =>
      mix(mix(tint, white, 0.25), mix(tint, black, 0.22), (px - x) / 0.12 + 0.5 + 0.14 * Math.sin(px * 190));
    paint(
      stroke(
        [
          [x, 0.2],
          [x, 0.235],
        ],
        0.005,
      ),
      black,
    );
    // This soft shadow also falls on the garment hung before. It shares its seven points with the
    // garment below, so change both together, and it must come first or it would darken the
    // garment itself.
    paint(
      polygon(
        [x - 0.05, 0.27],
        [x, 0.235],
        [x + 0.05, 0.27],
        [x + 0.035, 0.42],
        [x + flare, foot],
        [x - flare, foot],
        [x - 0.035, 0.42],
      ),
      black,
      { soft: 0.03, alpha: 0.3 },
    );
    paint(
      polygon(
        [x - 0.05, 0.27],
        [x, 0.235],
        [x + 0.05, 0.27],
        [x + 0.035, 0.42],
        [x + flare, foot],
        [x - flare, foot],
        [x - 0.035, 0.42],
      ),
      shade,
    );
  });
};

export const watches: Scene = ({ paint, right }, random) => {
  const [cloth, metal] = [
    pick<Colour>(
      [
        [36, 58, 66],
        [84, 40, 48],
        [52, 48, 70],
      ],
      random,
    ),
    pick<Colour>(
      [
        [216, 180, 118],
        [196, 200, 206],
      ],
      random,
    ),
  ];
  paint(everywhere, (x, y) =>
    mix(mix(cloth, white, 0.14), mix(cloth, black, 0.4), x * 0.4 + y * 0.5 + 0.08 * Math.sin(x * 9 + y * 14)),
  );
  times(3, (i) => {
    const [x, y, size] = [right * (0.5 + (i - 1) * 0.32), i === 1 ? 0.5 : 0.46, i === 1 ? 0.25 : 0.15];
    const face = pick<Colour>([white, [32, 48, 74], [44, 44, 50], [188, 206, 196]], random);
    // Compares references, not numbers: a copy of white in the list would get white hands on a
    // white face.
    const hands = face === white ? black : white;
    paint(box(x - size * 0.5, -0.1, x + size * 0.5, 1.1), black, { soft: 0.06, alpha: 0.45 });
    paint(box(x - size * 0.46, -0.1, x + size * 0.46, 1.1), (px) =>
      mix([124, 78, 52], black, Math.abs(px - x) / size + 0.1),
    );
    paint(ellipse(x + 0.01, y + 0.02, size), black, { soft: 0.06, alpha: 0.6 });
    paint(box(x + size * 0.9, y - size * 0.1, x + size * 1.12, y + size * 0.1, 0.008), metal);
    paint(ellipse(x, y, size), (px, py) =>
      mix(mix(metal, white, 0.5), mix(metal, black, 0.3), ((px - x + py - y) / size) * 0.5 + 0.5),
    );
    paint(ellipse(x, y, size * 0.84), (px, py) => mix(face, black, ((px - x + py - y) / size) * 0.12 + 0.1));
    // turn is in radians clockwise from twelve, reach a share of size. A turn of 0 gives the point
    // straight above the centre, and Math.PI / 2, which is hour 3, the one to its right.
    const at = (turn: number, reach: number) =>
      [x + Math.sin(turn) * size * reach, y - Math.cos(turn) * size * reach] as const;
    times(12, (hour) =>
      paint(stroke([at((hour * Math.PI) / 6, 0.66), at((hour * Math.PI) / 6, 0.76)], size * 0.04), metal),
    );
    // 5.2 radians is about 298 degrees, just short of ten, and 1.05 about 60, so the hands show
    // roughly ten past ten.
    paint(stroke([[x, y], at(5.2, 0.42)], size * 0.055), hands);
    paint(stroke([[x, y], at(1.05, 0.62)], size * 0.04), hands);
    paint(ellipse(x, y, size * 0.05), metal);
  });
};

export const books: Scene = ({ paint, right }, random) => {
  const wood = pick<Colour>(
    [
      [126, 84, 58],
      [86, 66, 58],
      [174, 134, 96],
    ],
    random,
  );
  paint(everywhere, mix(wood, black, 0.55));
  times(4, (row) => {
    // Shelves lie at 0.23, 0.48, 0.73 and 0.98. Books are at most 0.2 tall, which fits the 0.228
    // between one plank and the next.
    const foot = 0.23 + row * 0.25;
    let x = 0.03;
    while (x < right - 0.04) {
      const [wide, high, tint] = [0.018 + random() * 0.026, 0.13 + random() * 0.07, pick(goods, random)];
      paint(box(x, foot - high, x + wide, foot, 0.003), (px) =>
        mix(mix(tint, white, 0.2), mix(tint, black, 0.35), (px - x) / wide),
      );
      paint(box(x + 0.003, foot - high * 0.8, x + wide - 0.003, foot - high * 0.76), lamp, { alpha: 0.8 });
      x += wide + (random() < 0.06 ? 0.07 : 0.002);
    }
    paint(
      box(0, foot, right, foot + 0.022),
      gradient(mix(wood, white, 0.2), mix(wood, black, 0.2), foot, foot + 0.022),
    );
  });
  paint(ellipse(right * (0.3 + random() * 0.4), 0.3, 0.3), lamp, { soft: 1.4, alpha: 0.3 });
};
