/*
 * Paints plates of food seen from above, one exported scene per dish. A scene first calls `table`,
 * directly or through `bowl`, which covers the whole canvas and returns where the food goes; the
 * scene then adds layers from the bottom up, so the order of the calls decides what hides what.
 * `somewhere` scatters pieces, `lump` gives them volume and `herbs` adds a garnish. Chance enters
 * through the `random` argument alone, which is passed on to each helper that needs it. Positions
 * are offsets from the plate's centre in fractions of the canvas height.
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
import { pick, type Random, type Scene, times } from './landscapes.ts';

const black: Colour = [18, 12, 14];
const white: Colour = [252, 248, 240];
const herb: Colour = [88, 138, 66];

const tables: [board: Colour, cloth: Colour][] = [
  [
    [96, 64, 48],
    [214, 196, 168],
  ],
  [
    [58, 62, 68],
    [156, 74, 58],
  ],
  [
    [198, 176, 148],
    [62, 96, 102],
  ],
  [
    [62, 84, 84],
    [226, 206, 170],
  ],
];

/**
 * `size` is a radius, measured from the centre at x and y.
 */
type Place = { x: number; y: number; size: number };

/** A laid table seen from above. Returns the position of the plate, where the dish goes. */
function table({ paint, right }: Canvas, random: Random, plate: Colour | null = white): Place {
  // Board and cloth are picked as a pair, so their colours are combined only as listed.
  const [board, cloth] = pick(tables, random);
  paint(everywhere, (x, y) =>
    mix(board, black, 0.12 + 0.1 * Math.sin(x * 3 + y) + 0.05 * Math.sin(y * 90 + Math.sin(x * 5) * 3)),
  );
  times(5, (i) => paint(box(0, i * 0.23 + 0.1, right, i * 0.23 + 0.104), black, { alpha: 0.35 }));
  // The centre moves sideways with chance, between 0.44 and 0.56 of the width; the height is
  // fixed. All else on the table is placed from it.
  const [x, y, size] = [right * (0.44 + random() * 0.12), 0.5, 0.39];
  const lean = 0.2 + random() * 0.2;
  // Runs past the top and bottom of the canvas so that no end of the cloth shows. `lean` moves the
  // lower corners to the left.
  const napkin = polygon([x + 0.24, -0.1], [x + 0.72, -0.05], [x + 0.66 - lean, 1.1], [x + 0.14 - lean, 1.1]);
  paint(napkin, black, { soft: 0.06, alpha: 0.4 });
  paint(napkin, (px, py) => mix(cloth, white, 0.12 + 0.06 * Math.sin(px * 160) * Math.sin(py * 160)));
  // The fork goes to the left and the knife to the right, 0.49 from the centre and so clear of the
  // plate's radius of 0.39. Each handle comes after its own blurred shadow.
  for (const [side, width] of [
    [-1, 0.012],
    [1, 0.016],
  ]) {
    const at = x + side * 0.49;
    paint(
      stroke(
        [
          [at + 0.008, 0.26],
          [at + 0.008, 0.76],
        ],
        width,
      ),
      black,
      { soft: 0.03, alpha: 0.5 },
    );
    paint(
      stroke(
        [
          [at, 0.24],
          [at, 0.74],
        ],
        width,
      ),
      [206, 200, 190],
    );
    // The knife gets a wider blade over the upper part of its handle, the fork four thin tines
    // 0.012 apart.
    if (side > 0)
      paint(
        stroke(
          [
            [at - 0.004, 0.24],
            [at - 0.004, 0.46],
          ],
          0.024,
        ),
        [222, 218, 210],
      );
    else
      times(4, (i) =>
        paint(
          stroke(
            [
              [at - 0.018 + i * 0.012, 0.22],
              [at - 0.018 + i * 0.012, 0.34],
            ],
            0.005,
          ),
          [206, 200, 190],
        ),
      );
  }
  // Null leaves the plate out for scenes that bring their own board; the returned place is the
  // same either way.
  if (plate) {
    paint(ellipse(x + 0.02, y + 0.03, size), black, { soft: 0.09, alpha: 0.6 });
    // The rim darkens towards the lower right and the inner disc towards the upper left. These
    // opposite slopes make the middle look sunken under one light.
    paint(ellipse(x, y, size), (px, py) => mix(plate, black, 0.03 + (px - x + py - y) * 0.16));
    paint(ellipse(x, y, size * 0.74), (px, py) => mix(plate, black, 0.07 - (px - x + py - y) * 0.16), {
      soft: 0.012,
    });
  }
  // 0.39 * 0.7 = 0.273, a little less than the inner disc's radius of 0.289, so food placed within
  // it stays off the rim.
  return { x, y, size: size * 0.7 };
}

/** A uniformly distributed random point on the dish. */
function somewhere({ x, y, size }: Place, random: Random) {
  // The square root evens out the density, since area grows with the square of the radius: a draw
  // of 0.25 lands at half the radius, and a quarter of the points fall within it. Without it they
  // would crowd the centre.
  const [turn, reach] = [random() * 2 * Math.PI, Math.sqrt(random()) * size];
  return [x + Math.cos(turn) * reach, y + Math.sin(turn) * reach] as const;
}

function herbs({ paint }: Canvas, place: Place, random: Random, count = 9) {
  times(count, () => {
    const [x, y] = somewhere(place, random);
    const turn = random() * 7;
    // `turn` does not rotate the leaf but trades width for height: radii run from 0.030 by 0.010,
    // when the cosine is 1, to 0.014 by 0.026, when it is 0.
    const leaf = ellipse(
      x,
      y,
      0.014 + Math.abs(Math.cos(turn)) * 0.016,
      0.01 + Math.abs(Math.sin(turn)) * 0.016,
    );
    paint(leaf, mix(herb, pick<Colour>([white, black], random), 0.15));
  });
}

/**
 * Draws a soft shadow, offset down and to the right, and then the body. The shade runs from a
 * lighter colour at the upper left to a darker one at the lower right. On a circle's edge at 45
 * degrees the share is 1.41 * 0.35 + 0.5, about 1, so the slope just spans the shape.
 */
function lump({ paint }: Canvas, x: number, y: number, rx: number, ry: number, colour: Colour) {
  paint(ellipse(x + 0.006, y + 0.012, rx, ry), black, { soft: 0.03, alpha: 0.4 });
  const shade = (px: number, py: number) =>
    mix(mix(colour, white, 0.25), mix(colour, black, 0.2), ((px - x) / rx + (py - y) / ry) * 0.35 + 0.5);
  paint(ellipse(x, y, rx, ry), shade);
}

export const steak: Scene = (canvas, random) => {
  const place = table(canvas, random, [50, 52, 58]);
  const { x, y } = place;
  const { paint } = canvas;
  // Fills a grid three wide: i = 6 gives column 0 of row 2.
  times(7, (i) =>
    lump(
      canvas,
      x + 0.1 + (i % 3) * 0.05,
      y + 0.09 + Math.floor(i / 3) * 0.045,
      0.034,
      0.024,
      [230, 178, 88],
    ),
  );
  times(6, (i) => {
    const foot = x - 0.16 + i * 0.024;
    paint(
      stroke(
        [
          [foot, y + 0.2],
          [foot + 0.012, y + 0.07],
        ],
        0.013,
      ),
      mix(herb, black, i * 0.04),
    );
    paint(ellipse(foot + 0.012, y + 0.07, 0.009, 0.02), mix(herb, black, 0.2));
  });
  // Slices are 0.1 wide but only 0.068 apart, so each covers part of the one before. The red
  // centre must be painted in the same step as its slice, or it would lie on top of the next one.
  times(5, (i) => {
    const at = x - 0.15 + i * 0.068;
    lump(canvas, at, y - 0.07, 0.05, 0.1, [92, 50, 36]);
    paint(ellipse(at + 0.014, y - 0.07, 0.032, 0.078), [186, 74, 66], { soft: 0.014 });
  });
  herbs(canvas, { ...place, y: y - 0.06, size: 0.15 }, random, 6);
};

/**
 * Fills a deep plate with liquid and returns a slightly smaller place for the contents. The liquid
 * has a radius of 0.306 and the returned `size` is 0.268, which leaves a margin along the edge.
 */
const bowl = (canvas: Canvas, random: Random, broth: Colour) => {
  const place = table(
    canvas,
    random,
    pick<Colour>(
      [
        [52, 74, 88],
        [236, 228, 212],
        [150, 70, 54],
      ],
      random,
    ),
  );
  const { x, y } = place;
  // The share passes 1 a little below the centre, so the lower part has the full colour and the
  // upper part darkens as if shaded by the rim.
  canvas.paint(ellipse(x, y, place.size * 1.12), (_x, py) =>
    mix(mix(broth, black, 0.35), broth, (py - y) / place.size + 0.85),
  );
  return { ...place, size: place.size * 0.98 };
};

export const noodles: Scene = (canvas, random) => {
  const place = bowl(canvas, random, [206, 138, 74]);
  const { x, y, size } = place;
  // Each noodle is an arc of 2.5 radians made of five straight pieces. Its centre lies at most
  // 0.134 from the middle of the pile and its radius stays below 0.12, so even with the shift of
  // 0.03 it ends inside the liquid.
  times(34, () => {
    const [cx, cy] = somewhere({ x, y: y + 0.03, size: size * 0.5 }, random);
    const [reach, turn] = [0.05 + random() * 0.07, random() * 7];
    const curl = [0, 0.5, 1, 1.5, 2, 2.5].map(
      (part) => [cx + Math.cos(turn + part) * reach, cy + Math.sin(turn + part) * reach] as const,
    );
    // The wider, darker stroke leaves an outline of 0.0025 on both sides of the lighter one.
    // Painting them in pairs lets each noodle visibly cross over earlier ones.
    canvas.paint(stroke(curl, 0.017), [176, 112, 52]);
    canvas.paint(stroke(curl, 0.012), mix([246, 214, 140], white, random() * 0.3));
  });
  for (const dx of [-0.09, 0.02]) {
    lump(canvas, x + dx, y - 0.11, 0.05, 0.06, white);
    canvas.paint(ellipse(x + dx, y - 0.105, 0.027, 0.031), [244, 164, 52]);
  }
  times(3, (i) => lump(canvas, x + 0.12 + i * 0.02, y - 0.05 + i * 0.055, 0.055, 0.034, [196, 116, 84]));
  herbs(canvas, { ...place, size: size * 0.75 }, random, 16);
  // Two parallel sticks lie beyond the rim: the closer one passes about 0.41 from the centre,
  // against the plate's 0.39.
  for (const shift of [0, 0.03])
    canvas.paint(
      stroke(
        [
          [x + 0.06, y - 0.44 + shift],
          [x + 0.56, y - 0.28 + shift],
        ],
        0.013,
      ),
      [70, 34, 30],
    );
};

export const pasta: Scene = (canvas, random) => {
  const place = table(canvas, random);
  const { x, y, size } = place;
  canvas.paint(ellipse(x, y, size * 0.86), [214, 92, 56], { soft: 0.05 });
  // The same outlined arcs as in `noodles`, with centres within 0.142 and radii below 0.11, so
  // that the heap stays inside the place's 0.273.
  times(60, () => {
    const [cx, cy] = somewhere({ ...place, size: size * 0.52 }, random);
    const [reach, turn] = [0.04 + random() * 0.07, random() * 7];
    const curl = [0, 0.6, 1.2, 1.8, 2.4].map(
      (part) => [cx + Math.cos(turn + part) * reach, cy + Math.sin(turn + part) * reach] as const,
    );
    canvas.paint(stroke(curl, 0.017), [196, 122, 48]);
    canvas.paint(stroke(curl, 0.012), mix([250, 208, 112], [240, 160, 80], random()));
  });
  times(6, () =>
    lump(canvas, ...somewhere({ ...place, size: size * 0.5 }, random), 0.03, 0.03, [206, 56, 44]),
  );
  herbs(canvas, { ...place, size: size * 0.5 }, random, 10);
};

export const sushi: Scene = (canvas, random) => {
  // No plate here: the dark rounded board painted next takes its place.
  const { x, y } = table(canvas, random, null);
  const { paint } = canvas;
  paint(box(x - 0.42, y - 0.26, x + 0.46, y + 0.3, 0.02), black, { soft: 0.08, alpha: 0.6 });
  paint(box(x - 0.44, y - 0.29, x + 0.44, y + 0.27, 0.02), (px, py) =>
    mix([52, 56, 62], [28, 30, 36], px - x + py - y + 0.5),
  );
  const toppings: Colour[] = [
    [244, 128, 84],
    [206, 62, 62],
    [250, 206, 170],
    [246, 188, 74],
  ];
  // The topping is wider than the rice by 0.005 on each side but shorter, so white shows at both
  // ends.
  times(5, (i) => {
    const [cx, topping] = [x - 0.32 + i * 0.15, pick(toppings, random)];
    paint(box(cx - 0.046, y - 0.2, cx + 0.058, y + 0.02, 0.04), black, { soft: 0.03, alpha: 0.5 });
    paint(box(cx - 0.05, y - 0.21, cx + 0.05, y + 0.005, 0.04), white);
    // Raising the positive half of the wave to the fourth power narrows it into thin, slanting
    // pale stripes with plain colour between them.
    paint(box(cx - 0.055, y - 0.2, cx + 0.055, y - 0.005, 0.035), (px, py) =>
      mix(topping, white, 0.4 * Math.max(0, Math.sin((px + py * 1.4) * 110)) ** 4),
    );
  });
  // Three nested discs: a dark wrapper of radius 0.046, rice of 0.036 and a filling of 0.017.
  times(5, (i) => {
    const cx = x - 0.32 + i * 0.105;
    lump(canvas, cx, y + 0.15, 0.046, 0.046, [34, 48, 42]);
    paint(ellipse(cx, y + 0.15, 0.036), white);
    paint(ellipse(cx, y + 0.15, 0.017), pick([...toppings, herb], random));
  });
  lump(canvas, x + 0.3, y + 0.15, 0.035, 0.03, [146, 182, 88]);
};

export const pizza: Scene = (canvas, random) => {
  const { x, y } = table(canvas, random, [178, 128, 84]);
  const { paint } = canvas;
  lump(canvas, x, y, 0.35, 0.35, [222, 164, 92]);
  paint(ellipse(x, y, 0.305), [196, 66, 42], { soft: 0.02 });
  // Spots may reach 0.27 + 0.05 = 0.32 from the centre, over the sauce's edge at 0.305 but short
  // of the crust's at 0.35.
  times(90, () => {
    const [cx, cy] = somewhere({ x, y, size: 0.27 }, random);
    paint(ellipse(cx, cy, 0.02 + random() * 0.03), mix([252, 220, 140], white, random() * 0.6), {
      soft: 0.016,
      alpha: 0.9,
    });
  });
  times(13, (i) => {
    // A step of 2.4 radians is close to the golden angle, which spreads the pieces without visible
    // spokes, while the distance cycles through 0.07, 0.155 and 0.24.
    const [turn, reach] = [i * 2.4, 0.07 + (i % 3) * 0.085];
    lump(canvas, x + Math.cos(turn) * reach, y + Math.sin(turn) * reach, 0.034, 0.034, [190, 58, 42]);
  });
  herbs(canvas, { x, y, size: 0.26 }, random, 14);
  // Four full diameters, 45 degrees apart, make eight slices. They come last so that the cuts run
  // through the toppings too.
  times(4, (i) => {
    const [dx, dy] = [Math.cos((i * Math.PI) / 4 + 0.3) * 0.36, Math.sin((i * Math.PI) / 4 + 0.3) * 0.36];
    paint(
      stroke(
        [
          [x - dx, y - dy],
          [x + dx, y + dy],
        ],
        0.005,
      ),
      [120, 62, 36],
      { alpha: 0.7 },
    );
  });
};

export const coffee: Scene = (canvas, random) => {
  const { x, y } = table(canvas, random);
  const { paint } = canvas;
  const cup = pick<Colour>([white, [72, 112, 118], [206, 112, 84]], random);
  // The handle precedes the cup, whose radius of 0.23 hides the inner end at 0.2.
  paint(
    stroke(
      [
        [x + 0.2, y - 0.02],
        [x + 0.32, y - 0.05],
      ],
      0.04,
    ),
    mix(cup, black, 0.1),
  );
  lump(canvas, x, y, 0.23, 0.23, cup);
  paint(ellipse(x, y, 0.195), gradient([86, 48, 30], [150, 92, 54], y - 0.2, y + 0.2));
  // Builds a leaf pattern from the bottom up. Each step paints a pale pair left and right of the
  // middle, then a brown line under it, narrower each time; the stem drawn afterwards joins them.
  times(5, (i) => {
    const [at, wide] = [y + 0.1 - i * 0.048, 0.12 - i * 0.02];
    paint(ellipse(x - wide * 0.45, at - 0.01, wide * 0.62, 0.026), [250, 230, 200], { soft: 0.012 });
    paint(ellipse(x + wide * 0.45, at - 0.01, wide * 0.62, 0.026), [250, 230, 200], { soft: 0.012 });
    paint(ellipse(x, at + 0.016, wide * 0.8, 0.01), [140, 84, 50], { soft: 0.012 });
  });
  paint(
    stroke(
      [
        [x, y + 0.14],
        [x, y - 0.13],
      ],
      0.006,
    ),
    [140, 84, 50],
    { soft: 0.01 },
  );
  times(9, () => {
    // Beans stay at the lower left, at least 0.42 from the cup's centre and so off the plate.
    const bean = [x - 0.5 + random() * 0.14, 0.72 + random() * 0.22] as const;
    lump(canvas, ...bean, 0.022, 0.016, [82, 48, 34]);
    paint(
      stroke(
        [
          [bean[0] - 0.016, bean[1]],
          [bean[0] + 0.016, bean[1]],
        ],
        0.003,
      ),
      black,
    );
  });
};

export const bakery: Scene = (canvas, random) => {
  const { x, y } = table(canvas, random, null);
  const { paint } = canvas;
  paint(box(x - 0.46, y - 0.3, x + 0.4, y + 0.38, 0.05), black, { soft: 0.08, alpha: 0.6 });
  // The sine, moved into the range 0 to 1, gives level bands about 0.09 apart.
  paint(box(x - 0.48, y - 0.34, x + 0.38, y + 0.35, 0.05), (_px, py) =>
    mix([206, 158, 108], [180, 130, 84], Math.sin(py * 70) * 0.5 + 0.5),
  );
  times(2, (i) => {
    const [cy, crust] = [
      y - 0.18 + i * 0.17,
      pick<Colour>(
        [
          [196, 122, 62],
          [168, 96, 50],
          [214, 146, 78],
        ],
        random,
      ),
    ];
    lump(canvas, x - 0.12, cy, 0.27, 0.075, crust);
    times(5, (j) =>
      paint(
        stroke(
          [
            [x - 0.3 + j * 0.085, cy + 0.04],
            [x - 0.25 + j * 0.085, cy - 0.04],
          ],
          0.016,
        ),
        [246, 214, 160],
        { soft: 0.01 },
      ),
    );
  });
  times(3, (i) => {
    const [cx, cy] = [x - 0.31 + i * 0.18, y + 0.2];
    lump(canvas, cx, cy, 0.08, 0.08, [224, 160, 88]);
    // The spiral winds inwards for about two turns, 23 * 0.55 = 12.65 radians. Dividing by 26
    // rather than 24 stops it at a radius of 0.0076, just short of the centre.
    const swirl = Array.from({ length: 24 }, (_, j) => {
      const [turn, reach] = [j * 0.55, 0.066 * (1 - j / 26)];
      return [cx + Math.cos(turn) * reach, cy + Math.sin(turn) * reach] as const;
    });
    paint(stroke(swirl, 0.008), [142, 82, 44]);
  });
  times(3, (i) => {
    lump(canvas, x + 0.27, y - 0.2 + i * 0.17, 0.068, 0.068, [214, 138, 72]);
    paint(
      ellipse(x + 0.27, y - 0.2 + i * 0.17, 0.04),
      pick<Colour>(
        [
          [178, 40, 62],
          [250, 232, 200],
          [96, 52, 36],
        ],
        random,
      ),
      { soft: 0.012 },
    );
  });
};

export const fish: Scene = (canvas, random) => {
  const place = table(canvas, random);
  const { x, y } = place;
  const { paint } = canvas;
  times(16, () =>
    lump(
      canvas,
      ...somewhere({ x, y: y + 0.1, size: 0.14 }, random),
      0.024,
      0.02,
      pick<Colour>([[236, 186, 96], [206, 70, 52], herb], random),
    ),
  );
  // Picked once and kept, so that tail, body and the dark stripes match.
  const skin: Colour = pick<Colour>(
    [
      [206, 134, 84],
      [150, 164, 172],
    ],
    random,
  );
  // The tail comes before the body, which covers its point: the body reaches x + 0.19 and the tail
  // starts at x + 0.15.
  paint(
    polygon([x + 0.15, y - 0.05], [x + 0.28, y - 0.13], [x + 0.25, y - 0.04], [x + 0.28, y + 0.05]),
    mix(skin, black, 0.25),
  );
  lump(canvas, x - 0.03, y - 0.05, 0.22, 0.085, skin);
  times(5, (i) =>
    paint(
      stroke(
        [
          [x - 0.1 + i * 0.055, y + 0.005],
          [x - 0.06 + i * 0.055, y - 0.105],
        ],
        0.009,
      ),
      mix(skin, black, 0.55),
      { soft: 0.01 },
    ),
  );
  paint(ellipse(x - 0.19, y - 0.07, 0.013), white);
  paint(ellipse(x - 0.19, y - 0.07, 0.007), black);
  for (const dx of [-0.15, -0.07]) {
    lump(canvas, x + dx, y + 0.14, 0.048, 0.048, [246, 206, 72]);
    paint(ellipse(x + dx, y + 0.14, 0.037), [255, 238, 160]);
  }
  herbs(canvas, { ...place, size: 0.2 }, random, 8);
};

export const curry: Scene = (canvas, random) => {
  const place = bowl(canvas, random, [222, 134, 48]);
  const { x, y, size } = place;
  // Rice takes the left side, from 0.97 of `size` left of the centre to 0.13 right of it. The
  // grains below stay within a circle of half `size` around the same centre, inside the rice's
  // outline.
  canvas.paint(ellipse(x - size * 0.42, y, size * 0.55, size * 0.84), white, { soft: 0.02 });
  times(70, () =>
    canvas.paint(
      ellipse(...somewhere({ x: x - size * 0.42, y, size: size * 0.5 }, random), 0.011, 0.005),
      [224, 214, 194],
    ),
  );
  // The pieces are centred on the right half; a few may overlap the edge of the rice, which is why
  // they follow it.
  times(9, () =>
    lump(
      canvas,
      ...somewhere({ x: x + size * 0.4, y, size: size * 0.48 }, random),
      0.036,
      0.03,
      pick<Colour>(
        [
          [196, 98, 46],
          [232, 160, 70],
          [170, 64, 38],
        ],
        random,
      ),
    ),
  );
  herbs(canvas, { ...place, size: size * 0.7 }, random, 14);
};

export const salad: Scene = (canvas, random) => {
  const place = bowl(canvas, random, [112, 150, 78]);
  const { size } = place;
  // Leaves reach at most 0.227 + 0.05 = 0.277 from the centre, so they stay within the liquid's
  // 0.306. The smaller bits come later and keep to a tighter circle.
  times(46, () =>
    lump(
      canvas,
      ...somewhere({ ...place, size: size * 0.85 }, random),
      0.05,
      0.034 + random() * 0.02,
      mix([132, 176, 84], [58, 112, 62], random()),
    ),
  );
  const bits: Colour[] = [[214, 62, 50], [250, 214, 120], white, [150, 72, 112], [238, 148, 70]];
  times(26, () =>
    lump(canvas, ...somewhere({ ...place, size: size * 0.75 }, random), 0.026, 0.024, pick(bits, random)),
  );
};

export const breakfast: Scene = (canvas, random) => {
  const { x, y } = table(canvas, random);
  const { paint } = canvas;
  // Each pancake lies 0.016 higher than the one before and shifts sideways in turn, so the lower
  // edges of the stack show. At i = 3 the centre is y - 0.018, which is where the syrup is placed.
  times(4, (i) =>
    lump(canvas, x - 0.03 + (i % 2) * 0.012, y + 0.03 - i * 0.016, 0.19, 0.185, [226, 164, 88]),
  );
  paint(ellipse(x - 0.02, y - 0.02, 0.15, 0.13), [176, 92, 34], { soft: 0.05, alpha: 0.8 });
  paint(box(x - 0.06, y - 0.06, x + 0.03, y + 0.02, 0.012), [255, 234, 158]);
  const berries: Colour[] = [
    [198, 42, 60],
    [62, 66, 122],
  ];
  times(10, (i) =>
    lump(
      canvas,
      x + 0.16 + (i % 3) * 0.03,
      y + 0.03 + Math.floor(i / 3) * 0.045,
      0.021,
      0.021,
      pick(berries, random),
    ),
  );
};

export const burger: Scene = (canvas, random) => {
  const { x, y } = table(canvas, random, [206, 176, 140]);
  const { paint } = canvas;
  times(16, () => {
    const [cx, cy, turn] = [x + 0.16 + random() * 0.08, y - 0.12 + random() * 0.26, random() * 3];
    paint(
      stroke(
        [
          [cx, cy],
          [cx + Math.cos(turn) * 0.1, cy + Math.sin(turn) * 0.07],
        ],
        0.021,
      ),
      mix([246, 196, 92], [214, 146, 60], random()),
    );
  });
  // `left` is the centre of the bun, moved left to make room for the fries, and `width` is its
  // radius.
  const [left, width] = [x - 0.07, 0.19];
  // Fourteen steps of 0.45 radians go once around. The pieces are centred on the bun's edge, so
  // the bun painted next hides their inner halves. Every third one is red.
  times(14, (i) =>
    lump(
      canvas,
      left + Math.cos(i * 0.45) * width,
      y + Math.sin(i * 0.45) * width,
      0.034,
      0.03,
      i % 3 ? [124, 172, 78] : [206, 62, 46],
    ),
  );
  lump(canvas, left, y, width, width, [212, 138, 68]);
  times(34, () =>
    paint(ellipse(...somewhere({ x: left, y, size: width * 0.8 }, random), 0.008, 0.0055), [255, 236, 190]),
  );
};

export const tacos: Scene = (canvas, random) => {
  const { x, y } = table(
    canvas,
    random,
    pick<Colour>(
      [
        [56, 102, 108],
        [206, 96, 66],
      ],
      random,
    ),
  );
  const fillings: Colour[] = [[150, 78, 46], [214, 60, 46], [132, 178, 78], white, [250, 198, 82]];
  // Each taco is layered in its own step: back of the shell, fillings, front of the shell. The
  // front begins at cy - 0.01 and hides the lower part of the fillings, which makes them look
  // tucked in.
  times(3, (i) => {
    const cy = y - 0.13 + i * 0.13;
    lump(canvas, x, cy, 0.2, 0.062, [238, 190, 104]);
    times(20, () =>
      lump(
        canvas,
        x - 0.165 + random() * 0.33,
        cy - 0.03 + random() * 0.03,
        0.021,
        0.017,
        pick(fillings, random),
      ),
    );
    // The gradient's limits are the ellipse's own top and bottom, 0.03 - 0.04 and 0.03 + 0.04 from
    // `cy`, and must move with it.
    canvas.paint(
      ellipse(x, cy + 0.03, 0.19, 0.04),
      gradient([250, 212, 132], [222, 166, 82], cy - 0.01, cy + 0.07),
    );
  });
};
