/*
 * Serves small HTML pages for menus, reservations and terms. Names come from the URL, pass through
 * `title` to become headings, and `sheet` wraps heading and content in one shared layout.
 */
import { page, type Routes } from '../frame.ts';

/**
 * Turns "garden-cafe" into "Garden Cafe". The last step drops everything but ASCII letters,
 * digits, underscores and spaces, and `sheet` relies on it, as it puts the heading into the markup
 * unescaped.
 */
const title = (name: string) =>
  name
    .split('-')
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ')
    .replace(/[^\w ]/g, '');

/**
 * Inserts `content` as markup, so a caller must escape any text that does not come from this code.
 */
const sheet = (heading: string, content: string) =>
  page(`<!doctype html><meta name="viewport" content="width=device-width"><title>${heading}</title>
    <style>body{font:16px/1.6 Georgia,serif;max-width:34em;margin:2em auto;padding:0 1.2em;color:#3e1d0b}
    dt{display:flex;justify-content:space-between;margin-top:1em}dd{margin:0;color:#775c3d}</style>
    <h1>${heading}</h1>${content}`);

const dishes = [
  ['Soup of the Day', '9', 'With warm bread'],
  ['Garden Greens', '12', 'Leaves, seeds and a lemon dressing'],
  ['Dish of the House', '28', 'Ask what is in season'],
  ['Cake of the Day', '8', 'Baked this morning'],
];

/** Pages of the web site to which the content of the venues links. */
export const venueRoutes: Routes = {
  'GET /site/menus/{name}': ({ params }) => {
    // Every menu lists the same dishes; only the heading depends on the name.
    const lines = dishes.map(([dish, price, text]) => `<dt><b>${dish}</b> ${price}</dt><dd>${text}</dd>`);
    return sheet(`${title(params.name)} Menu`, `<dl>${lines.join('')}</dl>`);
  },
  'GET /site/reserve/{name}': ({ params }) =>
    sheet(
      title(params.name),
      '<p>Reservations are taken here. This is a sample page: nothing gets booked.</p>',
    ),
  'GET /site/terms/booking': () =>
    sheet('Terms of Booking', '<p>Bookings can be changed or canceled until the day before.</p>'),
};
