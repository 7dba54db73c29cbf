/*
 * Holds one painting function per tab icon, each working in a square that runs from 0 to 1 both
 * ways. A solid shape in the given colour comes first, and holes are erased from it afterwards, so
 * the order of the calls matters. The caller chooses the colour, which is how one drawing serves
 * both the selected and the plain state.
 */
import { box, type Canvas, type Colour, ellipse, polygon, stroke } from './canvas.ts';

const line = 0.07;
const clear = { erase: true };

/** The icons of the tab bar, by the last word of their names. */
export const icons: Record<string, (canvas: Canvas, colour: Colour) => void> = {
  home({ paint }, colour) {
    paint(polygon([0.5, 0.12], [0.92, 0.5], [0.08, 0.5]), colour);
    // The walls start at 0.46, above the roof's lower edge at 0.5, so no gap shows between them.
    paint(box(0.2, 0.46, 0.8, 0.86, 0.04), colour);
    paint(box(0.42, 0.58, 0.58, 0.86), colour, clear);
  },
  offers({ paint }, colour) {
    paint(polygon([0.12, 0.14], [0.52, 0.12], [0.9, 0.5], [0.52, 0.88], [0.14, 0.52]), colour);
    paint(ellipse(0.31, 0.31, 0.075), colour, clear);
  },
  rewards({ paint }, colour) {
    const points = Array.from({ length: 10 }, (_, i) => {
      // Ten points, 36 degrees apart, alternate between a reach of 0.43 and 0.19 and make a
      // five-pointed star. Subtracting a quarter turn puts the first tip straight up, at (0.5,
      // 0.09).
      const [turn, reach] = [(i * Math.PI) / 5 - Math.PI / 2, i % 2 ? 0.19 : 0.43];
      return [0.5 + Math.cos(turn) * reach, 0.52 + Math.sin(turn) * reach] as const;
    });
    paint(polygon(...points), colour);
  },
  balance({ paint }, colour) {
    paint(box(0.08, 0.22, 0.92, 0.78, 0.08), colour);
    paint(box(0.08, 0.36, 0.92, 0.46), colour, clear);
    paint(box(0.18, 0.58, 0.42, 0.65), colour, clear);
  },
  book({ paint }, colour) {
    paint(box(0.12, 0.18, 0.88, 0.88, 0.08), colour);
    paint(box(0.19, 0.4, 0.81, 0.81, 0.03), colour, clear);
    for (const x of [0.32, 0.68])
      paint(
        stroke(
          [
            [x, 0.1],
            [x, 0.26],
          ],
          line,
        ),
        colour,
      );
    // The tick lies inside the area erased above, so it has to be painted after that.
    paint(
      stroke(
        [
          [0.33, 0.6],
          [0.46, 0.72],
          [0.68, 0.49],
        ],
        line,
      ),
      colour,
    );
  },
  locator({ paint }, colour) {
    paint(ellipse(0.5, 0.38, 0.28), colour);
    // At height 0.5 the circle is about 0.25 wide on either side of its centre, so the triangle's
    // upper corners meet its edge and the outline runs on smoothly.
    paint(polygon([0.25, 0.5], [0.75, 0.5], [0.5, 0.92]), colour);
    paint(ellipse(0.5, 0.38, 0.11), colour, clear);
  },
  casino({ paint }, colour) {
    paint(box(0.14, 0.14, 0.86, 0.86, 0.12), colour);
    for (const [x, y] of [
      [0.34, 0.34],
      [0.66, 0.34],
      [0.5, 0.5],
      [0.34, 0.66],
      [0.66, 0.66],
    ])
      paint(ellipse(x, y, 0.07), colour, clear);
  },
};
