/*
 * Checks that the home page's categories become rows in the right order, and that each row leads
 * to the right list screen.
 */
import type { ContentCategory, HomePageContent } from '../../app/records/content';
import { getScreenName, homeRowsOf } from './homeRows';

const rail = (category_title: string, category_section: unknown, product_type = '') =>
  ({ category_title, category_section, product_type, products_list: [] }) as unknown as ContentCategory;

// Sections arrive as numbers or as text and are compared as numbers, so 10 comes after "2". Dining
// and Shows share section 2 and keep their given order.
it('shows the categories that have a section, in its order', () => {
  const products_by_category = [
    rail('Shops', 10),
    rail('Dining', '2'),
    rail('Nowhere', 0),
    rail('Shows', 2),
    rail('Hidden', ''),
    rail('Unnumbered', undefined),
  ];
  const rows = homeRowsOf({ products_by_category } as HomePageContent);
  expect(rows.map(({ title }) => title)).toEqual(['Dining', 'Shows', 'Shops']);
});

// With an empty kind the title decides. Dining has no list screen of its own and falls back to
// Book.
it.each([
  ['Tonight', 'Rooms & Suites', 'rooms_suites'],
  ['Exclusives & Packages', '', 'rooms_suites'],
  ['Tonight', 'Experience', 'experience'],
  ['Tonight', 'Dining', 'Book'],
])('leads from "%s" of the kind "%s" to %s', (title, kind, route) => {
  const [row] = homeRowsOf({ products_by_category: [rail(title, 1, kind)] } as HomePageContent);
  expect(getScreenName(row)).toBe(route);
});
