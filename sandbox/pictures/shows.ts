/*
 * Paints six scenes of evening entertainment on dark grounds, from back to front, so lights,
 * bodies and foreground silhouettes rely on coming after what they cover. stage and arena draw a
 * colour pair from the same list, and arena fills its front with the audience helper; slots fills
 * its reels from a table of small drawing functions. Nothing is kept between calls. The values
 * taken from random depend on the order of the draws, so a new one in the middle changes the rest
 * of the picture.
 */
import {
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
import { black, blurredLights, lamp, white } from './interiors.ts';
import { nightByTheWater, pick, type Random, type Scene, times } from './landscapes.ts';

const moods: [deep: Colour, bright: Colour][] = [
  [
    [36, 14, 52],
    [232, 96, 138],
  ],
  [
    [12, 24, 60],
    [92, 178, 236],
  ],
  [
    [48, 16, 20],
    [250, 156, 84],
  ],
  [
    [10, 38, 48],
    [110, 224, 190],
  ],
];

/** Heads, and here and there a hand in the air. */
function audience({ paint }: Canvas, random: Random, height: number, size: number) {
  // The step is 2.1 sizes and the count 0.8 / size, so a row spans about 1.68 whatever the size:
  // 0.026 gives 31 heads, 0.042 gives 20. right plays no part.
  times(Math.ceil(0.8 / size), (i) => {
    const x = i * size * 2.1 + random() * size * 0.6;
    paint(ellipse(x, height, size, size * 1.25), black);
    // Shoulders reach 1.6 sizes to either side while neighbours stand at most 2.7 sizes apart, so
    // they merge into one dark mass that runs past the bottom edge.
    paint(box(x - size * 1.6, height + size, x + size * 1.6, 1.1, size * 0.8), black);
    if (random() < 0.3)
      paint(
        stroke(
          [
            [x + size, height + size],
            [x + size * 1.3, height - size * 2.2],
          ],
          size * 0.4,
        ),
        black,
      );
  });
}

export const stage: Scene = (canvas, random) => {
  const { paint, right } = canvas;
  const [deep, bright] = pick(moods, random);
  paint(everywhere, gradient(mix(deep, black, 0.5), mix(deep, bright, 0.35), 0, 0.75));
  times(6, (i) => {
    const [x, aim] = [0.12 + i * 0.27, right * (0.25 + random() * 0.5)];
    const light = mix(bright, white, random() * 0.7);
    const beam = polygon([x - 0.012, -0.02], [x + 0.012, -0.02], [aim + 0.17, 0.84], [aim - 0.17, 0.84]);
    paint(beam, (_x, y) => mix(light, deep, y * 0.8), { alpha: 0.2, soft: 0.03 });
    paint(ellipse(x, 0.01, 0.02), white, { soft: 0.1, alpha: 0.9 });
    paint(ellipse(aim, 0.83, 0.19, 0.035), light, { soft: 0.05, alpha: 0.35 });
  });
  paint(box(0, 0.84, right, 1.1), gradient(mix(deep, bright, 0.3), mix(deep, black, 0.6), 0.84, 1));
  const people = 1 + Math.floor(random() * 4);
  times(people, (i) => {
    // Centres the group: with four people the offsets are -0.36, -0.12, 0.12 and 0.36, with one it
    // is 0.
    const x = right / 2 + (i - (people - 1) / 2) * 0.24;
    const tall = 0.26 + random() * 0.05;
    const raised = random() < 0.6;
    const body = mix(deep, black, 0.75);
    paint(ellipse(x, 0.86 - tall, 0.13, 0.2), bright, { soft: 0.3, alpha: 0.35 });
    for (const side of [-1, 1]) {
      paint(
        stroke(
          [
            [x, 0.86 - tall * 0.45],
            [x + side * 0.03, 0.86],
          ],
          0.024,
        ),
        body,
      );
      // Heights are shares of tall, measured up from 0.86 where the feet stand. A raised hand ends
      // at 1.02, just above the centre of the head; otherwise it hangs at 0.5. Only the arm on the
      // right goes up.
      const hand = raised && side > 0 ? 1.02 : 0.5;
      paint(
        stroke(
          [
            [x, 0.86 - tall * 0.8],
            [x + side * 0.05, 0.86 - tall * (0.65 + hand * 0.1)],
            [x + side * 0.075, 0.86 - tall * hand],
          ],
          0.015,
        ),
        body,
      );
    }
    paint(
      stroke(
        [
          [x, 0.86 - tall * 0.8],
          [x, 0.86 - tall * 0.45],
        ],
        0.046,
      ),
      body,
    );
    paint(ellipse(x, 0.86 - tall, 0.024, 0.029), body);
  });
  for (const side of [0, 1]) {
    times(9, (i) => {
      // Folds are counted inward from the edge of their side. The stroke of 0.032 is wider than
      // the step of 0.03, which keeps gaps from opening between them.
      const x = side ? right - i * 0.03 : i * 0.03;
      paint(
        stroke(
          [
            [x, 0],
            [x + (side ? 0.03 : -0.03), 0.9],
          ],
          0.032,
        ),
        mix([150, 26, 40], black, 0.2 + (i % 2) * 0.3 + i * 0.02),
      );
    });
  }
  times(17, (i) => {
    const x = i * 0.1 + random() * 0.03;
    paint(ellipse(x, 1.01, 0.042, 0.055), black);
    if (random() < 0.25)
      paint(
        stroke(
          [
            [x + 0.03, 1],
            [x + 0.045, 0.9],
          ],
          0.014,
        ),
        black,
      );
  });
};

export const arena: Scene = (canvas, random) => {
  const { paint, right } = canvas;
  const [deep, bright] = pick(moods, random);
  paint(everywhere, gradient(mix(deep, black, 0.6), mix(deep, bright, 0.55), 0, 0.7));
  const screen = right / 2;
  paint(box(screen - 0.3, 0.2, screen + 0.3, 0.52, 0.01), (x, y) =>
    mix(bright, white, 0.3 + 0.4 * Math.sin(x * 14) * Math.sin(y * 17)),
  );
  paint(box(0, 0.08, right, 0.1), black);
  times(13, (i) => {
    const [x, aim] = [0.08 + i * 0.12, random() * right];
    const light = pick([bright, white, lamp], random);
    paint(polygon([x - 0.006, 0.1], [x + 0.006, 0.1], [aim + 0.1, 0.8], [aim - 0.1, 0.8]), light, {
      alpha: 0.16,
      soft: 0.02,
    });
    paint(ellipse(x, 0.11, 0.012), white, { soft: 0.09, alpha: 0.9 });
  });
  paint(box(0.2, 0.6, right - 0.2, 0.68), mix(deep, black, 0.6));
  times(4, (i) => {
    const x = screen - 0.3 + i * 0.2;
    paint(
      stroke(
        [
          [x, 0.6],
          [x, 0.52],
        ],
        0.026,
      ),
      black,
    );
    paint(ellipse(x, 0.49, 0.015), black);
  });
  paint(ellipse(screen, 0.7, 0.8, 0.05), bright, { soft: 0.2, alpha: 0.5 });
  // The far row is smaller and higher and has to come first, so that the nearer one covers its
  // lower part.
  audience(canvas, random, 0.78, 0.026);
  audience(canvas, random, 0.88, 0.042);
};

export const comedy: Scene = (canvas, random) => {
  const { paint, right } = canvas;
  const brick = pick<Colour>(
    [
      [132, 66, 52],
      [96, 82, 92],
      [70, 92, 96],
    ],
    random,
  );
  paint(everywhere, mix(brick, black, 0.65));
  times(14 * 15, (i) => {
    // Turns one counter into 14 rows of 15. Odd rows shift left by about half a brick: i = 16 is
    // column 1, row 1, so left is 0.115 - 0.057 = 0.058. The last row ends at 0.835, just above
    // the floor.
    const [column, row] = [i % 15, Math.floor(i / 15)];
    const left = column * 0.115 - (row % 2) * 0.057;
    paint(
      box(left, row * 0.06, left + 0.11, row * 0.06 + 0.055, 0.004),
      mix(brick, black, 0.2 + random() * 0.25),
    );
  });
  const x = right * (0.4 + random() * 0.2);
  // Dims the finished bricks. The spotlight follows because it would be darkened as well if it
  // came first.
  paint(everywhere, black, { alpha: 0.45 });
  paint(ellipse(x, 0.46, 0.34, 0.38), lamp, { soft: 0.5, alpha: 0.42 });
  paint(box(0, 0.84, right, 1), gradient([112, 72, 50], [46, 30, 28], 0.84, 1));
  paint(ellipse(x, 0.91, 0.36, 0.05), lamp, { soft: 0.04, alpha: 0.55 });
  for (const foot of [-0.06, 0, 0.06])
    paint(
      stroke(
        [
          [x, 0.88],
          [x + foot, 0.92],
        ],
        0.01,
      ),
      black,
    );
  paint(
    stroke(
      [
        [x, 0.9],
        [x, 0.42],
      ],
      0.012,
    ),
    [52, 50, 56],
  );
  paint(
    stroke(
      [
        [x, 0.42],
        [x - 0.07, 0.36],
      ],
      0.018,
    ),
    [52, 50, 56],
  );
  paint(ellipse(x - 0.085, 0.345, 0.032), (px, y) =>
    mix([226, 224, 220], [120, 120, 126], Math.sin(px * 400) * Math.sin(y * 400)),
  );
  const stool = x + 0.24;
  for (const foot of [-0.06, 0.06])
    paint(
      stroke(
        [
          [stool + foot * 0.6, 0.66],
          [stool + foot, 0.92],
        ],
        0.014,
      ),
      [74, 44, 34],
    );
  paint(
    stroke(
      [
        [stool - 0.05, 0.82],
        [stool + 0.05, 0.82],
      ],
      0.009,
    ),
    [74, 44, 34],
  );
  paint(ellipse(stool, 0.655, 0.075, 0.018), [148, 92, 60]);
  paint(box(stool - 0.018, 0.58, stool + 0.018, 0.65, 0.004), white, { alpha: 0.6 });
};

export const fireworks: Scene = (canvas, random) => {
  const { paint, right } = canvas;
  // Comes before the bursts so that nothing it paints can cover them.
  nightByTheWater(canvas, random);
  const tints: Colour[] = [
    [255, 190, 110],
    [240, 110, 140],
    [140, 200, 255],
    [190, 240, 190],
  ];
  times(5, (i) => {
    const [x, y, size, tint] = [
      0.15 + i * 0.31 + random() * 0.08,
      0.14 + random() * 0.2,
      0.09 + random() * 0.08,
      pick(tints, random),
    ];
    paint(ellipse(x, y, size * 0.3), tint, { soft: 0.5, alpha: 0.4 });
    times(22, (j) => {
      const [turn, reach] = [(j / 22) * 2 * Math.PI, size * (0.85 + random() * 0.3)];
      // Gives the point at a share of the ray. The sag grows with the square of part, about 0.0025
      // at 0.35 but 0.02 at the tip, so the sparks bend downwards as if falling.
      const at = (part: number) =>
        [x + Math.cos(turn) * reach * part, y + Math.sin(turn) * reach * part + part * part * 0.02] as const;
      paint(stroke([at(0.35), at(0.7), at(1)], 0.004), mix(tint, white, 0.3), { alpha: 0.8 });
      paint(ellipse(...at(1), 0.005), white);
    });
    // Keeps the centre of the reflection inside the picture when a burst lies beyond right.
    paint(ellipse(Math.min(x, right), 0.8, 0.1, 0.05), tint, { soft: 0.14, alpha: 0.3 });
  });
};

export const casino: Scene = (canvas, random) => {
  const { paint, right } = canvas;
  const felt = pick<Colour>(
    [
      [18, 84, 74],
      [24, 54, 104],
      [106, 24, 48],
    ],
    random,
  );
  paint(everywhere, gradient(mix(felt, black, 0.78), mix(felt, black, 0.45), 0, 0.5));
  blurredLights(canvas, random, [lamp, [240, 120, 110], [150, 130, 240], white], 0.48);
  paint(ellipse(right / 2, 1.12, 1.3, 0.66), mix([120, 76, 46], black, 0.2));
  // Its top lies 0.04 below that of the ellipse before it, and it is narrower, so a rim of wood
  // stays visible: the wood starts at 0.46, the felt at 0.5.
  paint(
    ellipse(right / 2, 1.16, 1.26, 0.66),
    gradient(mix(felt, white, 0.12), mix(felt, black, 0.25), 0.5, 1),
  );
  const cards = right * 0.24 + random() * 0.1;
  times(3, (i) => {
    const [x, y, lean] = [cards + i * 0.12, 0.74 - i * 0.012, (i - 1) * 0.035];
    // Tilts a corner around the middle of the card by adding a share of the other offset, which is
    // close to a rotation for small angles. With lean 0.035 the share is 0.175, about ten degrees,
    // and corner(0.075, -0.11) lands 0.094 right of the centre and 0.097 above it.
    const corner = (dx: number, dy: number) => [x + dx - dy * lean * 5, y + dy + dx * lean * 5] as const;
    const card = polygon(
      corner(-0.075, -0.11),
      corner(0.075, -0.11),
      corner(0.075, 0.11),
      corner(-0.075, 0.11),
    );
    paint(card, black, { soft: 0.05, alpha: 0.5 });
    paint(card, white);
    const ink: Colour = i % 2 ? [34, 34, 44] : [200, 44, 52];
    paint(polygon([x, y - 0.045], [x + 0.03, y], [x, y + 0.045], [x - 0.03, y]), ink);
  });
  const tints: Colour[] = [
    [204, 52, 58],
    [44, 92, 170],
    [236, 178, 70],
    [36, 40, 52],
  ];
  times(5, (i) => {
    // Three stacks stand in the back row and two in front. Odd i are raised by 0.05, so the feet
    // are at 0.84, 0.79, 0.84, 0.87 and 0.92.
    const [x, foot, tint] = [
      right * 0.6 + (i % 3) * 0.17 + random() * 0.02,
      0.84 + Math.floor(i / 3) * 0.08 - (i % 2) * 0.05,
      pick(tints, random),
    ];
    paint(ellipse(x + 0.02, foot + 0.02, 0.09, 0.03), black, { soft: 0.05, alpha: 0.5 });
    // Builds 3 to 9 chips from the bottom up, since a chip must cover the top of the one beneath
    // it.
    times(3 + Math.floor(random() * 7), (j) => {
      const y = foot - j * 0.021;
      paint(ellipse(x, y + 0.012, 0.075, 0.026), mix(tint, black, 0.35));
      for (const side of [-0.05, 0, 0.05])
        paint(box(x + side - 0.011, y + 0.016, x + side + 0.011, y + 0.034), white, { alpha: 0.85 });
      // Painted after the white marks to cut off their upper ends, leaving them on the edge only.
      paint(ellipse(x, y, 0.075, 0.026), tint);
      paint(ellipse(x, y, 0.052, 0.018), mix(tint, white, 0.75));
      paint(ellipse(x, y, 0.046, 0.015), mix(tint, white, 0.12));
    });
  });
};

/**
 * x and y are the centre of the symbol. The drawings reach less than 0.095 above or below it, half
 * the row step in slots, so symbols in neighbouring rows stay apart.
 */
type Drawing = (paint: Canvas['paint'], x: number, y: number) => void;

const reelSymbols: Drawing[] = [
  function cherries(paint, x, y) {
    const stem: Colour = [70, 130, 70];
    paint(
      stroke(
        [
          [x - 0.035, y + 0.03],
          [x + 0.02, y - 0.06],
          [x + 0.04, y + 0.02],
        ],
        0.008,
      ),
      stem,
    );
    paint(ellipse(x - 0.035, y + 0.035, 0.03), [206, 44, 56]);
    paint(ellipse(x + 0.04, y + 0.025, 0.03), [180, 30, 46]);
  },
  function gem(paint, x, y) {
    paint(
      polygon(
        [x - 0.06, y - 0.02],
        [x - 0.03, y - 0.055],
        [x + 0.03, y - 0.055],
        [x + 0.06, y - 0.02],
        [x, y + 0.06],
      ),
      [40, 140, 170],
    );
    paint(polygon([x - 0.022, y - 0.02], [x + 0.022, y - 0.02], [x, y + 0.06]), [120, 210, 226]);
  },
  function seven(paint, x, y) {
    paint(
      stroke(
        [
          [x - 0.04, y - 0.05],
          [x + 0.04, y - 0.05],
          [x - 0.01, y + 0.06],
        ],
        0.026,
      ),
      [200, 44, 52],
    );
  },
  function bell(paint, x, y) {
    paint(ellipse(x, y + 0.045, 0.014), [150, 96, 40]);
    paint(
      polygon([x - 0.026, y - 0.03], [x + 0.026, y - 0.03], [x + 0.055, y + 0.04], [x - 0.055, y + 0.04]),
      [232, 170, 60],
    );
    paint(ellipse(x, y - 0.028, 0.027), [232, 170, 60]);
  },
  function bar(paint, x, y) {
    for (const dy of [-0.035, 0, 0.035])
      paint(box(x - 0.055, y + dy - 0.012, x + 0.055, y + dy + 0.012, 0.005), [46, 44, 66]);
  },
];

/** Three reels that stand still for a moment. */
export const slots: Scene = (canvas, random) => {
  const { paint, right } = canvas;
  const cabinet = pick<Colour>(
    [
      [122, 28, 54],
      [24, 74, 100],
      [84, 44, 116],
      [150, 76, 34],
    ],
    random,
  );
  const [middle, width] = [right / 2, 0.24];
  paint(everywhere, gradient(mix(cabinet, black, 0.8), mix(cabinet, black, 0.5)));
  blurredLights(canvas, random, [lamp, [240, 120, 110], [150, 130, 240], white], 0.9);
  paint(box(middle - 0.47, 0.1, middle + 0.47, 1.2, 0.08), black, { soft: 0.08, alpha: 0.6 });
  paint(
    box(middle - 0.47, 0.1, middle + 0.47, 1.2, 0.08),
    gradient(mix(cabinet, white, 0.25), mix(cabinet, black, 0.3), 0.1, 1),
  );
  paint(box(middle - 0.42, 0.2, middle + 0.42, 0.82, 0.03), [226, 186, 110]);
  times(3, (reel) => {
    const x = middle + (reel - 1) * (width + 0.03);
    // The cube keeps the strip light over most of its height and darkens it close to the ends,
    // like a drum turning away: halfway from the centre the share is 0.125, at 0.22 or 0.8 it is
    // 1.
    const strip = (_x: number, y: number) =>
      mix([252, 248, 238], [120, 108, 104], (Math.abs(y - 0.51) / 0.29) ** 3);
    paint(box(x - width / 2, 0.22, x + width / 2, 0.8, 0.015), strip);
    // Rows sit at 0.32, 0.51 and 0.7. Symbols are picked independently, so a reel can show the
    // same one twice.
    times(3, (row) => pick(reelSymbols, random)(paint, x, 0.51 + (row - 1) * 0.19));
  });
  // Lies across the middle row, after the symbols, and stays half transparent so they show
  // through.
  paint(box(middle - 0.42, 0.506, middle + 0.42, 0.514), [200, 44, 52], { alpha: 0.5 });
  times(17, (i) => {
    const [x, tint] = [middle - 0.4 + i * 0.05, i % 2 ? lamp : white];
    for (const y of [0.15, 0.87]) {
      paint(ellipse(x, y, 0.022), tint, { soft: 0.03, alpha: 0.5 });
      paint(ellipse(x, y, 0.011), tint);
    }
  });
};
