/*
 * Paints indoor scenes from back to front, each covering part of what is already there. Rooms with
 * a view first let a landscape fill the canvas, then lay walls around the window opening. Each
 * scene picks a few base colours and derives its shades by mixing them with black, white or the
 * lamp colour. One random stream runs through a scene and its helpers, so adding, removing or
 * moving a draw changes all that is drawn from it later.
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
import { pick, type Random, resortTower, type Scene, times, waterside } from './landscapes.ts';

export const black: Colour = [10, 8, 14];
export const white: Colour = [255, 252, 244];
export const lamp: Colour = [255, 214, 146];

/** Lights far behind, out of focus. */
export function blurredLights({ paint, right }: Canvas, random: Random, tints: Colour[], bottom = 0.7) {
  // Each spot takes five numbers from the stream, 230 in all, whatever the tints are. The bottom
  // limit holds for the centres only; a spot may reach lower, so callers paint the floor
  // afterwards to cover it.
  times(46, () => {
    const [size, tint] = [0.02 + random() * 0.06, pick(tints, random)];
    const spot = ellipse(random() * right, random() * bottom, size);
    paint(spot, tint, { alpha: 0.1 + random() * 0.22, soft: 0.012 });
  });
}

/**
 * A bedroom in front of a landscape. The palette is drawn first, then the view uses up its own
 * share of the stream, and only then is the place of the bed drawn. Pillows, covers and lamps are
 * all measured from the bed, so the group moves as one.
 */
export const room: Scene = (canvas, random) => {
  const { paint, right } = canvas;
  const [wall, cloth]: Colour[] = pick<Colour[]>(
    [
      [
        [214, 200, 182],
        [52, 92, 104],
      ],
      [
        [196, 204, 200],
        [178, 102, 74],
      ],
      [
        [222, 210, 200],
        [92, 84, 120],
      ],
      [
        [188, 182, 176],
        [44, 62, 88],
      ],
    ],
    random,
  );
  // The window shows the land; walls, curtains and bed stand before it.
  pick([resortTower, waterside], random)(canvas, random);
  const [left, end] = [0.46, 1.16];
  const shade = gradient(mix(wall, white, 0.18), mix(wall, black, 0.2), 0, 0.8);
  // The four parts leave a hole from 0.46 to 1.16 across and from 0.1 to 0.62 down. They share one
  // gradient over the full height, so no seams show where they meet.
  for (const part of [
    box(0, 0, left, 1),
    box(end, 0, right, 1),
    box(0, 0, right, 0.1),
    box(0, 0.62, right, 1),
  ])
    paint(part, shade);
  for (const x of [left, (left + end) / 2, end])
    paint(box(x - 0.006, 0.1, x + 0.006, 0.62), mix(wall, black, 0.55));
  for (const [x, toward] of [
    [left, 1],
    [end, -1],
  ]) {
    times(7, (i) => {
      // The seven folds start 0.03 outside the window edge and end 0.066 inside it, 0.43 to 0.526
      // on the left. The sign in toward mirrors them on the right.
      const fold = x + toward * (i * 0.016 - 0.03);
      // Even folds hold 0.3 of the wall colour and odd ones 0.7, and this alternation is what
      // reads as pleats.
      paint(box(fold - 0.012, 0.08, fold + 0.012, 0.76), mix(white, wall, 0.3 + (i % 2) * 0.4), {
        alpha: 0.93,
      });
    });
  }
  paint(box(0, 0.8, right, 1), gradient(mix([150, 116, 88], wall, 0.3), [84, 62, 50], 0.8, 1));
  const bed = 0.5 + random() * 0.12;
  paint(ellipse(bed + 0.36, 0.93, 0.62, 0.05), black, { soft: 0.08, alpha: 0.5 });
  // The headboard's shade follows the absolute value of a sine, which repeats every pi / 15, about
  // 0.21. That gives upright padded panels with dark seams, slightly lighter towards the top.
  paint(box(bed - 0.06, 0.36, bed + 0.78, 0.84, 0.03), (x, y) =>
    mix(
      mix(cloth, black, 0.2),
      mix(cloth, white, 0.12),
      Math.abs(Math.sin((x - bed) * 15)) * 0.8 + (0.5 - y) * 0.2,
    ),
  );
  for (const x of [bed + 0.03, bed + 0.39]) {
    paint(box(x, 0.5, x + 0.3, 0.66, 0.045), gradient(white, mix(white, wall, 0.45), 0.5, 0.66));
    paint(box(x + 0.07, 0.56, x + 0.23, 0.67, 0.03), gradient(mix(cloth, white, 0.45), cloth, 0.54, 0.7));
  }
  // The blanket starts at 0.63 and covers the lower edges of the pillows, which reach 0.66 and
  // 0.67, so it has to come after them.
  paint(box(bed - 0.05, 0.63, bed + 0.77, 0.92, 0.04), gradient(white, mix(wall, white, 0.35), 0.62, 0.92));
  paint(
    box(bed - 0.06, 0.75, bed + 0.78, 0.9, 0.02),
    gradient(mix(cloth, white, 0.18), mix(cloth, black, 0.15), 0.75, 0.9),
  );
  for (const x of [bed - 0.2, bed + 0.92]) {
    paint(box(x - 0.09, 0.7, x + 0.09, 0.9, 0.012), gradient([124, 92, 70], [78, 56, 46], 0.7, 0.9));
    paint(box(x - 0.008, 0.56, x + 0.008, 0.7), [196, 160, 104]);
    // The glow comes before the shade, so that the shade keeps a clear outline against it.
    paint(ellipse(x, 0.52, 0.06), lamp, { soft: 0.5, alpha: 0.55 });
    paint(
      polygon([x - 0.045, 0.44], [x + 0.045, 0.44], [x + 0.07, 0.57], [x - 0.07, 0.57]),
      gradient(white, lamp, 0.44, 0.58),
    );
  }
};

/**
 * Stacked stones, candles and stalks before a blurred wall. The stones and candles hang on one
 * random x, while the stalks keep to the sides.
 */
export const spa: Scene = (canvas, random) => {
  const { paint, right } = canvas;
  const [pale, green]: Colour[] = pick<Colour[]>(
    [
      [
        [232, 226, 208],
        [88, 122, 96],
      ],
      [
        [214, 228, 226],
        [62, 116, 118],
      ],
      [
        [238, 218, 204],
        [138, 108, 98],
      ],
    ],
    random,
  );
  paint(everywhere, gradient(mix(pale, white, 0.4), mix(pale, green, 0.4), 0, 0.72));
  blurredLights(canvas, random, [white, mix(green, white, 0.4), lamp]);
  times(5, (i) => {
    // Even stalks fall within 0.5 of the left edge and odd ones within 0.5 of the right edge,
    // three against two, which leaves the middle freer for the stones.
    const x = random() * 0.5 + (i % 2) * (right - 0.5);
    paint(
      stroke(
        [
          [x, 0],
          [x + 0.02, 0.72],
        ],
        0.022,
      ),
      mix(green, white, 0.2),
      { soft: 0.014, alpha: 0.75 },
    );
    times(6, (j) =>
      paint(box(x - 0.014, j * 0.13, x + 0.03, j * 0.13 + 0.006), mix(green, black, 0.2), { alpha: 0.5 }),
    );
  });
  paint(box(0, 0.72, right, 1.1), gradient(mix(green, white, 0.45), mix(green, black, 0.35), 0.72, 1));
  const x = right * (0.34 + random() * 0.3);
  // Each ring is smaller than the one before and nearly transparent, so the layers add up towards
  // the centre and look like ripples.
  times(5, (i) =>
    paint(ellipse(x, 0.86, 0.7 - i * 0.11, 0.12 - i * 0.018), i % 2 ? mix(green, white, 0.3) : white, {
      alpha: 0.16,
      soft: 0.012,
    }),
  );
  let y = 0.85;
  for (const size of [0.19, 0.15, 0.115, 0.075]) {
    const [cx, high] = [x + (random() - 0.5) * 0.03, size * 0.36];
    const stone = mix([72, 76, 82], green, random() * 0.4);
    // The shadow is painted before its own stone but after the one below, so it falls on that
    // lower stone.
    paint(ellipse(cx, y + high * 0.7, size * 1.05, high * 0.6), black, { soft: 0.04, alpha: 0.5 });
    paint(ellipse(cx, y, size, high), (px, py) =>
      mix(mix(stone, white, 0.35), mix(stone, black, 0.35), (py - y) / high + 0.6 + ((px - cx) / size) * 0.3),
    );
    // The first stone has a half height of 0.068 and lifts y by 0.116. The next one's half height
    // is 0.054, and as the two together make 0.122, the stones overlap a little instead of
    // floating.
    y -= high * 1.7;
  }
  times(3, (i) => {
    // Each further candle stands 0.02 lower in the picture and is 0.015 shorter, and its flame is
    // shifted by the same 0.015 to stay above the wax.
    const [cx, foot] = [x + 0.36 + i * 0.13, 0.88 + i * 0.02];
    paint(ellipse(cx, foot - 0.16, 0.02), lamp, { soft: 0.4, alpha: 0.6 });
    paint(
      box(cx - 0.035, foot - 0.11 + i * 0.015, cx + 0.035, foot, 0.008),
      gradient(white, mix(lamp, white, 0.3), foot - 0.1, foot),
    );
    paint(ellipse(cx, foot - 0.14 + i * 0.015, 0.009, 0.022), [255, 236, 170]);
  });
};

/**
 * Three drinks on a counter before blurred lights. A draw decides for each drink between a
 * straight glass and a stemmed one, and neither branch takes further numbers, so the shape of one
 * glass does not affect the next.
 */
export const bar: Scene = (canvas, random) => {
  const { paint, right } = canvas;
  const mood = pick<Colour>(
    [
      [62, 34, 44],
      [24, 44, 62],
      [58, 42, 28],
      [40, 30, 66],
    ],
    random,
  );
  paint(everywhere, gradient(mix(mood, black, 0.45), mood, 0, 0.74));
  blurredLights(canvas, random, [lamp, [255, 170, 110], mix(mood, white, 0.5)], 0.66);
  paint(
    box(0, 0.78, right, 1.1),
    gradient(mix([132, 82, 54], mood, 0.2), mix([60, 36, 28], black, 0.2), 0.78, 1),
  );
  const drinks: Colour[] = [
    [236, 138, 62],
    [204, 66, 78],
    [244, 200, 104],
    [130, 190, 150],
    [226, 118, 140],
  ];
  const start = 0.3 + random() * 0.1;
  times(3, (i) => {
    const [x, drink, foot] = [
      start + i * (0.38 + random() * 0.06),
      pick(drinks, random),
      0.86 + (i % 2) * 0.03,
    ];
    paint(ellipse(x, foot, 0.13, 0.02), drink, { soft: 0.08, alpha: 0.5 });
    // The gradient is tied to the foot of the glass, so drinks standing nearer or farther are
    // shaded alike.
    const fluid = gradient(mix(drink, white, 0.35), mix(drink, black, 0.12), foot - 0.4, foot - 0.05);
    const glass = mix(white, mood, 0.2);
    if (random() < 0.5) {
      paint(
        polygon([x - 0.105, foot - 0.28], [x + 0.105, foot - 0.28], [x + 0.08, foot], [x - 0.08, foot]),
        glass,
        { alpha: 0.28 },
      );
      paint(
        polygon(
          [x - 0.092, foot - 0.21],
          [x + 0.092, foot - 0.21],
          [x + 0.072, foot - 0.02],
          [x - 0.072, foot - 0.02],
        ),
        fluid,
      );
      // The offset inside Math.abs makes the cubes uneven: 0.015 for the left one and 0.055 for
      // the right one, which therefore sits 0.04 lower.
      for (const dx of [-0.035, 0.035])
        paint(
          box(
            x + dx - 0.032,
            foot - 0.19 + Math.abs(dx + 0.02),
            x + dx + 0.032,
            foot - 0.125 + Math.abs(dx + 0.02),
            0.01,
          ),
          white,
          { alpha: 0.42 },
        );
      paint(ellipse(x + 0.095, foot - 0.28, 0.045), [246, 180, 66]);
      paint(ellipse(x + 0.095, foot - 0.28, 0.034), [255, 222, 140]);
    } else {
      paint(polygon([x - 0.14, foot - 0.38], [x + 0.14, foot - 0.38], [x, foot - 0.2]), glass, {
        alpha: 0.3,
      });
      // The fluid is a smaller triangle within the cup, which leaves a rim of glass visible above
      // and beside it.
      paint(polygon([x - 0.115, foot - 0.35], [x + 0.115, foot - 0.35], [x, foot - 0.205]), fluid);
      paint(
        stroke(
          [
            [x, foot - 0.21],
            [x, foot - 0.01],
          ],
          0.01,
        ),
        glass,
        { alpha: 0.75 },
      );
      paint(ellipse(x, foot - 0.005, 0.075, 0.011), glass, { alpha: 0.6 });
      paint(
        stroke(
          [
            [x - 0.05, foot - 0.24],
            [x + 0.09, foot - 0.44],
          ],
          0.006,
        ),
        [214, 182, 120],
      );
      paint(ellipse(x + 0.012, foot - 0.325, 0.02, 0.016), [120, 134, 66]);
    }
    paint(
      stroke(
        [
          [x - 0.07, foot - 0.24],
          [x - 0.06, foot - 0.12],
        ],
        0.006,
      ),
      white,
      { alpha: 0.5, soft: 0.01 },
    );
  });
};

/**
 * Three laid tables under four hanging lamps. The wall, the blurred lights and the floor come
 * first, and the lamps and tables go over them.
 */
export const diningRoom: Scene = (canvas, random) => {
  const { paint, right } = canvas;
  const mood = pick<Colour>(
    [
      [92, 58, 52],
      [44, 70, 74],
      [98, 76, 52],
    ],
    random,
  );
  paint(everywhere, gradient(mix(mood, black, 0.4), mix(mood, lamp, 0.25), 0, 0.72));
  blurredLights(canvas, random, [lamp, white], 0.5);
  paint(box(0, 0.72, right, 1), gradient(mix(mood, lamp, 0.2), mix(mood, black, 0.5), 0.72, 1));
  times(4, (i) => {
    const [x, y] = [0.2 + i * 0.4 + random() * 0.04, 0.2 + random() * 0.07];
    paint(
      stroke(
        [
          [x, 0],
          [x, y],
        ],
        0.005,
      ),
      black,
    );
    // Glow, shade and bulb go on in this order: the shade cuts into the glow, and the bright
    // ellipse at its lower edge stays visible.
    paint(ellipse(x, y + 0.06, 0.04), lamp, { soft: 0.55, alpha: 0.6 });
    paint(
      polygon([x - 0.02, y], [x + 0.02, y], [x + 0.075, y + 0.07], [x - 0.075, y + 0.07]),
      mix(mood, black, 0.5),
    );
    paint(ellipse(x, y + 0.072, 0.035, 0.014), white);
  });
  times(3, (i) => {
    const [x, y, wide] = [0.28 + i * 0.52, 0.7 + (i % 2) * 0.06, 0.2];
    // Chairs come before the table. Their inner edge lies 0.18 from the centre and the tabletop
    // reaches 0.2, so the cloth hides a strip of each chair.
    for (const side of [-1, 1]) {
      paint(
        box(x + side * 0.23 - 0.05, y - 0.1, x + side * 0.23 + 0.05, y + 0.14, 0.03),
        mix(mood, white, 0.18),
      );
      paint(
        stroke(
          [
            [x + side * 0.23, y + 0.13],
            [x + side * 0.25, y + 0.24],
          ],
          0.01,
        ),
        black,
      );
    }
    paint(ellipse(x, y + 0.24, 0.24, 0.024), black, { soft: 0.05, alpha: 0.5 });
    paint(
      polygon([x - wide, y], [x + wide, y], [x + wide * 0.86, y + 0.2], [x - wide * 0.86, y + 0.2]),
      gradient(white, mix(white, mood, 0.5), y, y + 0.2),
    );
    paint(ellipse(x, y, wide, 0.026), white);
    // One offset places a whole setting: the plate at 0.1 from the middle and the glass at 0.4 of
    // that, 0.04, so the two glasses stand closer together than the plates.
    for (const side of [-0.1, 0.1]) {
      paint(ellipse(x + side, y, 0.05, 0.009), mix(white, mood, 0.22));
      paint(ellipse(x + side * 0.4, y - 0.055, 0.014, 0.026), [170, 54, 66], { alpha: 0.85 });
      paint(
        stroke(
          [
            [x + side * 0.4, y - 0.03],
            [x + side * 0.4, y],
          ],
          0.004,
        ),
        white,
      );
    }
    paint(ellipse(x, y - 0.06, 0.01), lamp, { soft: 0.16, alpha: 0.8 });
  });
};

/** A wall with one wide window, and what is seen through it. */
function windowWall(canvas: Canvas, random: Random, wall: Colour, views: Scene[]) {
  const { paint, right } = canvas;
  // The view has to come first, because it fills the whole canvas and would wipe out anything
  // already painted. Callers therefore call this before they place any furniture.
  pick(views, random)(canvas, random);
  const shade = gradient(mix(wall, white, 0.2), mix(wall, black, 0.15), 0, 0.8);
  const [left, end] = [0.14, right - 0.14];
  for (const part of [
    box(0, 0, left, 1),
    box(end, 0, right, 1),
    box(0, 0, right, 0.07),
    box(0, 0.7, right, 1),
  ])
    paint(part, shade);
  times(5, (i) => {
    // Five bars divide the opening into four equal panes, with the first and last bar on its
    // edges.
    const x = left + ((end - left) * i) / 4;
    paint(box(x - 0.006, 0.07, x + 0.006, 0.7), mix(wall, black, 0.65));
  });
  paint(box(0, 0.78, right, 1), gradient(mix([168, 130, 98], wall, 0.25), [92, 66, 50], 0.78, 1));
}

/**
 * A fan of 13 leaves above a pot. The position is given by the pot's middle and its foot, so the
 * plant can stand on any floor height.
 */
function potPlant({ paint }: Canvas, random: Random, x: number, foot: number) {
  times(13, (i) => {
    // The turn runs from 1.1 to 1.9 times pi. As y grows downwards, the sine is negative there and
    // the leaves point up, with the seventh, at 1.5 pi, upright.
    const [turn, reach] = [Math.PI * (1.1 + (i / 12) * 0.8), 0.16 + random() * 0.12];
    const tip = [x + Math.cos(turn) * reach, foot - 0.13 + Math.sin(turn) * reach] as const;
    paint(stroke([[x, foot - 0.12], tip], 0.014), mix([44, 96, 72], [110, 150, 90], random()));
    paint(ellipse(...tip, 0.03, 0.022), mix([44, 96, 72], [110, 150, 90], random()));
  });
  // The pot comes last and hides the stems' lower ends, which start 0.01 below its rim.
  paint(
    polygon([x - 0.05, foot - 0.13], [x + 0.05, foot - 0.13], [x + 0.036, foot], [x - 0.036, foot]),
    [196, 118, 84],
  );
}

const plain: Colour[] = [
  [216, 202, 186],
  [204, 208, 204],
  [196, 190, 186],
];

/**
 * A sofa, a plant and a floor lamp before a wide window. Both colours are drawn before the window
 * wall takes numbers for its view, and everything on the floor is placed from the sofa's x.
 */
export const livingRoom: Scene = (canvas, random) => {
  const { paint } = canvas;
  const [wall, cloth] = [
    pick(plain, random),
    pick<Colour>(
      [
        [64, 104, 108],
        [190, 110, 78],
        [96, 92, 128],
        [206, 170, 110],
      ],
      random,
    ),
  ];
  windowWall(canvas, random, wall, [resortTower, waterside]);
  const x = 0.42 + random() * 0.2;
  paint(ellipse(x + 0.32, 0.94, 0.72, 0.07), mix(white, wall, 0.4), { soft: 0.01 });
  paint(ellipse(x + 0.32, 0.9, 0.46, 0.03), black, { soft: 0.06, alpha: 0.5 });
  paint(
    box(x - 0.04, 0.56, x + 0.68, 0.86, 0.05),
    gradient(mix(cloth, white, 0.2), mix(cloth, black, 0.2), 0.56, 0.86),
  );
  for (const seat of [0.02, 0.33])
    paint(
      box(x + seat, 0.7, x + seat + 0.29, 0.82, 0.03),
      gradient(mix(cloth, white, 0.32), cloth, 0.7, 0.82),
    );
  // The arms end exactly where the seats begin, at 0.02 and 0.62. They start higher and reach
  // lower than the seats, which makes them stand out in front.
  for (const side of [-0.08, 0.62])
    paint(
      box(x + side, 0.66, x + side + 0.1, 0.88, 0.04),
      gradient(mix(cloth, white, 0.25), mix(cloth, black, 0.25), 0.66, 0.88),
    );
  for (const [at, tint] of [
    [0.06, white],
    [0.46, lamp],
  ] as const)
    paint(box(x + at, 0.59, x + at + 0.13, 0.72, 0.03), gradient(tint, mix(tint, cloth, 0.4), 0.59, 0.72));
  potPlant(canvas, random, x + 0.84, 0.9);
  paint(
    stroke(
      [
        [x - 0.2, 0.36],
        [x - 0.2, 0.9],
      ],
      0.009,
    ),
    mix(wall, black, 0.75),
  );
  paint(ellipse(x - 0.2, 0.34, 0.06), lamp, { soft: 0.5, alpha: 0.5 });
  paint(
    polygon([x - 0.25, 0.28], [x - 0.15, 0.28], [x - 0.12, 0.4], [x - 0.28, 0.4]),
    gradient(white, lamp, 0.28, 0.4),
  );
};

/**
 * A free-standing tub before a wide window. Tub, foam, tap, plant and candles share one x, drawn
 * only after the view has taken its numbers.
 */
export const bath: Scene = (canvas, random) => {
  const { paint, right } = canvas;
  const wall = pick(plain, random);
  windowWall(canvas, random, wall, [waterside, resortTower]);
  const x = right * (0.42 + random() * 0.12);
  paint(ellipse(x, 0.93, 0.44, 0.03), black, { soft: 0.06, alpha: 0.5 });
  // The share of the wall colour grows to the right and downwards: 0.1 at the middle of the rim,
  // about 0.39 at its right end. This gives the white tub its roundness.
  paint(polygon([x - 0.42, 0.6], [x + 0.42, 0.6], [x + 0.32, 0.92], [x - 0.32, 0.92]), (px, y) =>
    mix(white, wall, (px - x) * 0.7 + (y - 0.5)),
  );
  paint(ellipse(x, 0.6, 0.43, 0.045), white);
  paint(ellipse(x, 0.604, 0.4, 0.034), [156, 206, 208]);
  times(26, () =>
    paint(
      ellipse(x + (random() - 0.5) * 0.66, 0.59 + random() * 0.018, 0.03 + random() * 0.03, 0.018),
      white,
      { alpha: 0.9 },
    ),
  );
  paint(
    stroke(
      [
        [x + 0.5, 0.92],
        [x + 0.5, 0.46],
        [x + 0.4, 0.44],
        [x + 0.39, 0.49],
      ],
      0.013,
    ),
    [200, 168, 110],
  );
  potPlant(canvas, random, x - 0.56, 0.92);
  times(3, (i) => paint(ellipse(x - 0.3 + i * 0.04, 0.565, 0.009), lamp, { soft: 0.13, alpha: 0.8 }));
};

/**
 * A brick fireplace with candles and two armchairs. The bricks form a full block first, and the
 * mantel and the black opening are then painted over it, so the rows need no gap for the fire.
 */
export const fireplace: Scene = (canvas, random) => {
  const { paint, right } = canvas;
  const wall = pick<Colour>(
    [
      [74, 60, 62],
      [58, 72, 76],
      [92, 74, 60],
    ],
    random,
  );
  paint(everywhere, gradient(mix(wall, black, 0.35), mix(wall, lamp, 0.12), 0, 0.85));
  paint(box(0, 0.82, right, 1), gradient([122, 80, 54], [58, 38, 32], 0.82, 1));
  const x = right * (0.42 + random() * 0.16);
  times(60, (i) => {
    // Ten bricks make a row and six rows the block. Brick 27 is column 7 in row 2 and starts at x
    // + 0.16 and height 0.5.
    const [column, row] = [i % 10, Math.floor(i / 10)];
    const left = x - 0.4 + column * 0.08 + (row % 2) * 0.02;
    // A brick fills 0.074 of its 0.08 step both ways, so the wall shows through as a joint of
    // 0.006.
    paint(
      box(left, 0.34 + row * 0.08, left + 0.074, 0.414 + row * 0.08, 0.012),
      mix([126, 112, 104], black, random() * 0.35),
    );
  });
  paint(box(x - 0.46, 0.27, x + 0.48, 0.34, 0.01), gradient([146, 98, 64], [96, 62, 42], 0.27, 0.34));
  paint(box(x - 0.25, 0.46, x + 0.27, 0.83, 0.03), black);
  paint(ellipse(x, 0.74, 0.16, 0.1), [255, 140, 50], { soft: 0.8, alpha: 0.5 });
  times(24, (i) => {
    const [at, high] = [x - 0.15 + random() * 0.3, 0.08 + random() * 0.17];
    const flame = mix([255, 120, 34], [255, 226, 130], i / 24);
    // Later flames are yellower and shorter, the factor falling from 1.1 to about 0.72, so a
    // bright core lies before tall red tips. The highest possible tip, 0.79 - 0.25 * 1.1, is about
    // 0.515 and stays below the top of the opening at 0.46.
    paint(polygon([at, 0.79 - high * (1.1 - i / 60)], [at + 0.034, 0.78], [at - 0.034, 0.78]), flame, {
      soft: 0.03,
      alpha: 0.85,
    });
  });
  // The opposite signs of the lean make the two logs cross in the middle.
  for (const lean of [-0.02, 0.02])
    paint(
      stroke(
        [
          [x - 0.17, 0.785 + lean],
          [x + 0.19, 0.785 - lean],
        ],
        0.036,
      ),
      [84, 52, 38],
    );
  for (const side of [-0.4, -0.34, 0.38]) {
    // The candle ends at 0.27, which is the upper edge of the mantel.
    paint(box(x + side, 0.19, x + side + 0.03, 0.27), white);
    paint(ellipse(x + side + 0.015, 0.17, 0.008, 0.016), lamp);
    paint(ellipse(x + side + 0.015, 0.17, 0.014), lamp, { soft: 0.2, alpha: 0.6 });
  }
  for (const [at, cloth] of [
    [x - 0.66, [150, 70, 52]],
    [x + 0.62, [66, 96, 98]],
  ] as const) {
    // The back is painted first and the wider seat over its lower part.
    paint(
      box(at - 0.13, 0.56, at + 0.13, 0.88, 0.07),
      gradient(mix(cloth, lamp, 0.2), mix(cloth, black, 0.35), 0.56, 0.9),
    );
    paint(
      box(at - 0.15, 0.72, at + 0.15, 0.92, 0.05),
      gradient(mix(cloth, lamp, 0.3), mix(cloth, black, 0.3), 0.72, 0.92),
    );
  }
};
