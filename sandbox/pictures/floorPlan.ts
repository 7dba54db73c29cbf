/*
 * Paints a hotel room as a plan, from the floor up: floors first, then furniture, then walls, and
 * last the openings that have to lie over the walls. The outer walls are fixed, while the size of
 * the bath and the place of the bed vary. Most furniture is placed relative to those values or to
 * the outer walls, so it moves along with them.
 */
import { box, type Colour, ellipse, everywhere, polygon, stroke } from './canvas.ts';
import { pick, type Scene, times } from './landscapes.ts';

const paper: Colour = [250, 248, 243];
const wall: Colour = [52, 60, 68];
const line: Colour = [120, 128, 134];
const glass: Colour = [150, 200, 214];

/** A room seen from above: door and bath on the left, bed in the middle, windows on the right. */
export const floorPlan: Scene = ({ paint }, random) => {
  const [left, top, right, bottom] = [0.14, 0.12, 1.46, 0.88];
  // The bath ends between 0.5 and 0.6 across and between 0.46 and 0.54 down, which keeps its lower
  // wall above the door gap that starts at 0.65.
  const bathEnd = 0.5 + random() * 0.1;
  const bathBottom = 0.46 + random() * 0.08;
  const cloth = pick<Colour>(
    [
      [196, 214, 214],
      [226, 208, 190],
      [206, 204, 222],
    ],
    random,
  );
  const furniture = (x: number, y: number, width: number, height: number, fill: Colour = paper) => {
    // The larger box in the line colour goes first, and the smaller one on top leaves a rim of
    // 0.006 as the outline.
    paint(box(x, y, x + width, y + height, 0.014), line);
    paint(box(x + 0.006, y + 0.006, x + width - 0.006, y + height - 0.006, 0.01), fill);
  };

  paint(everywhere, paper);
  paint(box(left, top, right, bottom), [238, 229, 214]);
  paint(box(left, top, bathEnd, bathBottom), [222, 234, 236]);

  furniture(left + 0.05, top + 0.05, 0.13, bathBottom - top - 0.1);
  paint(ellipse(left + 0.115, bathBottom - 0.09, 0.01), line);
  furniture(bathEnd - 0.15, top + 0.04, 0.11, 0.1);
  paint(ellipse(bathEnd - 0.095, top + 0.09, 0.034, 0.026), glass);

  // The bed starts 0.16 to 0.22 past the bath wall, so the bedside table at bed - 0.09 still has
  // at least 0.07 of free floor.
  const bed = bathEnd + 0.16 + random() * 0.06;
  furniture(bed, top + 0.03, 0.36, 0.42, cloth);
  for (const x of [bed + 0.025, bed + 0.19]) furniture(x, top + 0.05, 0.145, 0.09);
  for (const x of [bed - 0.09, bed + 0.38]) furniture(x, top + 0.03, 0.07, 0.07);
  furniture(bathEnd + 0.02, bottom - 0.13, 0.34, 0.1, cloth);
  furniture(right - 0.2, bottom - 0.15, 0.17, 0.12);
  paint(ellipse(right - 0.24, bottom - 0.2, 0.04), line);
  paint(ellipse(right - 0.24, bottom - 0.2, 0.034), cloth);

  // The last wall stops 0.14 short of the bath's corner and so leaves the way into the bath open.
  for (const [from, to] of [
    [
      [left, top],
      [right, top],
    ],
    [
      [left, bottom],
      [right, bottom],
    ],
    [
      [left, top],
      [left, bottom],
    ],
    [
      [right, top],
      [right, bottom],
    ],
    [
      [bathEnd, top],
      [bathEnd, bathBottom],
    ],
    [
      [left, bathBottom],
      [bathEnd - 0.14, bathBottom],
    ],
  ] as const)
    paint(stroke([from, to], 0.022), wall);

  // The two windows span 0.22 to 0.46 and 0.52 to 0.76, and show only because they are painted
  // after the wall.
  times(2, (i) => {
    const y = top + 0.1 + i * 0.3;
    paint(box(right - 0.012, y, right + 0.012, y + 0.24), glass);
  });
  // The door stands open into the room.
  const [hinge, opening] = [bottom - 0.06, 0.17];
  paint(box(left - 0.012, hinge - opening, left + 0.012, hinge), paper);
  paint(
    polygon(
      [left, hinge],
      ...Array.from({ length: 13 }, (_, i) => {
        // The turn runs from 0 to a quarter circle in 12 steps, from (0.14, 0.65) at the wall to
        // (0.31, 0.82), where the open door ends.
        const turn = (i / 12) * (Math.PI / 2);
        return [left + Math.sin(turn) * opening, hinge - Math.cos(turn) * opening] as const;
      }),
    ),
    paper,
    { alpha: 0.7 },
  );
  paint(
    stroke(
      [
        [left, hinge],
        [left + opening, hinge],
      ],
      0.01,
    ),
    wall,
  );
};
