/*
 * Turns small programme pages into reward records and compares them with hand-built expectations.
 * One set of builders makes the columns, tables and notes of a page, another makes the tagged
 * records that should come out. The first two tests install a page with `contentPages` before they
 * call `fetchContent`, so they cover the whole way from page to record. The last one hands a text
 * straight to `transformRichText`.
 */
import {
  container,
  type Entry,
  entry,
  flexPage,
  type RichText,
  richText,
} from '../../../sandbox/content/entries.ts';
import { contentPages } from '../../testing/contentPages';
import { fetchContent } from '../fetchContent';
import { transformRichText } from './rewards';

const column = (name: string, ...blocksCollection: Entry[]) => entry('MlColumn', name, { blocksCollection });
/**
 * `name` comes after the spread so that it replaces the entry's own name, and so that a test can
 * pass null for a table without one.
 */
const table = (name: string | null, ...rows: (object | null)[][]) => ({
  ...entry('OrTable', '', { rowsCollection: rows.map((content) => entry('OrTableRow', 'Row', { content })) }),
  name,
});
const notes = (...paragraphs: Parameters<typeof richText>) =>
  entry('MlRichText', 'Bottom Text', { content: richText(...paragraphs) });

const programmePage = (...columns: Entry[]) =>
  flexPage(
    { title: 'Rewards', slug: 'solmere-rewards' },
    container('Rewards > Introduction', column('Column 1', notes('Welcome'))),
    container('Rewards > Tier Benefits', ...columns),
  );

const value = (Value: string | boolean) => ({
  Type: typeof Value === 'string' ? 'Text' : 'Boolean',
  Value,
  Attributes: {},
});
/**
 * The order of `cells` decides the tier: label, Coral, Pearl, Onyx. A tier that gets nothing must
 * be given as false, or the later values would move one tier to the left.
 */
const row = (Title: string, Description: string, cells: (string | boolean)[]) => {
  const [Label, Coral, Pearl, Onyx] = cells.map(value);
  const Fields = { Label, Layout: value('dots'), Coral, Pearl, Onyx };
  return { Title, Description, Attributes: {}, Fields };
};
const header = (title: string) => row('Header', title, [title, 'Coral', 'Pearl', 'Onyx\n']);

it.each(['SVR', 'MCR'])('tells of each benefit at %s what each tier gets', async (siteCode) => {
  // `***Once***` loses one pair of marks and becomes `*Once*`. The bold text with a line break
  // keeps its marks, because the dot in the pattern does not match a line break. In the Valet row
  // the empty text and the absent fourth cell both give false, and the number 2 becomes '2'.
  const first = column(
    'Tier Benefits > Column 1',
    table('Tier Credits', [{ text: 'Points' }]),
    table(
      'Benefits > Rooms > Your Stay ',
      [{ text: 'Late checkout' }, { text: 'By **2** or **3** p.m.' }, { item: 'tick' }, { item: 'tick' }],
      // The first tier gets nothing: its place stays free.
      [{ text: 'Suite' }, null, { text: '***Once***' }, { text: '**Twice\na year**' }],
      [{ text: 'Valet' }, { text: '' }, { text: 2 }],
    ),
    table(null),
    notes('A note is no benefit'),
  );
  contentPages([programmePage(first, column('Tier Benefits > Column 2', table('Other')))]);
  // The group title is the trimmed part after the last `>`, and a table whose name is null still
  // yields a group with its header row.
  expect(await fetchContent('REWARD_BENEFIT', { column_name: 'Column%1' }, siteCode)).toEqual([
    {
      Title: 'Your Stay',
      Description: 'Your Stay',
      Items: [
        header('Your Stay'),
        row('Late checkout', 'Late checkout', ['Late checkout', 'By 2 or 3 p.m.', true, true]),
        row('Suite', 'Suite', ['Suite', false, '*Once*', '**Twice\na year**']),
        row('Valet', 'Valet', ['Valet', false, '2', false]),
      ],
    },
    { Title: '', Description: '', Items: [header('')] },
  ]);
});

it.each([
  ['SVR', 'second'],
  ['MCR', 'first'],
])('reads the notes of %s from the %s column, by their numbers', async (siteCode, place) => {
  // A pair inside a paragraph is a link: its text is kept and its address dropped. The empty
  // second paragraph makes 'Last' number 3.
  const notesOf = (name: string) => notes([`From the ${name}`, ['a link', 'https://x.example']], '', 'Last');
  contentPages([programmePage(column('Column 1', notesOf('first')), column('Column 2', notesOf('second')))]);
  const note = (position: string, text: string) => ({
    Title: '',
    Description: '',
    Attributes: {},
    Fields: { Position: value(position), Description: value(text) },
  });
  expect(await fetchContent('REWARD_DISCLAIMER', {}, siteCode)).toEqual([
    note('1', `From the ${place}a link`),
    note('3', 'Last'),
  ]);
});

it('reads a whole text, line by line and without its links', () => {
  // Here the link goes with its text, unlike in the notes above, and the empty paragraph leaves
  // two line breaks in a row.
  const { json }: RichText = richText(['Daily ', '9 a.m.', [' Call', 'tel:1']], '', 'Closed on Mondays');
  expect(transformRichText(json)).toBe('Daily 9 a.m.\n\nClosed on Mondays');
});
