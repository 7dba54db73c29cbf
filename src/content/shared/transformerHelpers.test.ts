/*
 * Checks the helpers that pull texts, hours, telephone numbers and links out of content entries,
 * by calling them directly on small hand-made entries. `text` makes the rich text and `holding`
 * nests entries the way a page nests sections, so a test states just the fields that its helper
 * reads. Most cases are about precedence: which of several candidates wins, and when an empty one
 * is passed over.
 */
import { bulletList, richText } from '../../../sandbox/content/entries.ts';
import { blocksOf, type ContentEntry, type RichText, type RichTextNode } from './entries';
import { readRichText } from './richText';
import {
  extractDescription,
  extractOperationalHours,
  extractTermsLink,
  findPhoneNumber,
  getDescription,
  getDescriptionText,
  sanitizeUrl,
} from './transformerHelpers';

const text = (...paragraphs: Parameters<typeof richText>): RichText => richText(...paragraphs);
/**
 * `blocksOf(holding(a, b))` gives `[a, b]`; nested calls make the levels of page, section and
 * entry.
 */
const holding = (...items: ContentEntry[]): ContentEntry => ({ blocksCollection: { items } });

// A cut needs at least one character after the host's slash and no space before the second URL. So
// the first address is cut after `menu.pdf`, while the second (a space) and the third (nothing
// between slash and second URL) stay whole.
it.each([
  ['https://a.example/menu.pdfhttps://b.example/', 'https://a.example/menu.pdf'],
  ['see HTTP://a.example/x https://b.example/', 'see HTTP://a.example/x https://b.example/'],
  ['https://a.example/https://b.example/', 'https://a.example/https://b.example/'],
  ['https://a.example/menu', 'https://a.example/menu'],
  [null, ''],
])('cleans the address %s', (url, expected) => {
  expect(sanitizeUrl(url)).toBe(expected);
});

it('reads paragraphs, and each bullet on a line of its own', () => {
  const field = text('First ', ['Second with a ', ['link', 'https://x.example']], '\n');
  // The space after "First" stays because trimming affects just the ends of the whole text, which
  // also removes the paragraph that is a bare line break.
  expect(getDescriptionText(field)).toBe('First \nSecond with a link');
  expect(extractDescription(field)).toBe('First \n\nSecond with a link');
  const { content: bullets } = bulletList('Breakfast', 'Parking').json as RichTextNode;
  const [intro, end] = (text('Your stay includes:', 'Not on holidays.').json as RichTextNode).content ?? [];
  // The list is placed between two paragraphs to test the separators on both of its sides.
  const offer = { json: { content: [intro, ...(bullets ?? []), end] } };
  const list = 'Your stay includes:\n• Breakfast\n• Parking';
  expect(getDescriptionText(offer)).toBe(`${list}\nNot on holidays.`);
  // A list follows its intro after a single line break even where paragraphs are joined by two;
  // the paragraph after the list gets the full separator again.
  expect(extractDescription(offer)).toBe(`${list}\n\nNot on holidays.`);
  // Joining by a space would run the last paragraph into the final bullet, so a line break
  // replaces the space after a list.
  expect(readRichText(offer, { join: ' ' })).toBe(`${list}\nNot on holidays.`);
});

it('keeps the cells of a table and the paragraphs of a quote apart', () => {
  const blocks = (nodeType: string, content: RichTextNode['content']) => ({ nodeType, content });
  const paragraphs = (text('Adults', '$10').json as RichTextNode).content ?? [];
  // The paragraph sits three levels deep, in cell, row and table, and each level has to add its
  // space, or the result would be "Adults$10".
  const cells = paragraphs.map((paragraph) => blocks('table-cell', [paragraph]));
  const content = [blocks('table', [blocks('table-row', cells)]), blocks('blockquote', paragraphs)];
  expect(getDescriptionText({ json: { content } })).toBe('Adults $10\nAdults $10');
});

it('takes the first hours that say something', () => {
  const hours = (title: string, ...paragraphs: string[]) => ({ title, description: text(...paragraphs) });
  // The first title matches but its text is empty, so the search goes on to "Daily".
  const group = { itemsCollection: { items: [hours('Opening Hours', ''), hours('HOURS', 'Daily')] } };
  expect(extractOperationalHours([holding(hours('Rules', 'None')), holding({}, group)])).toBe('Daily');
  const fact = (categoryTitle: string, time: string) => ({ categoryTitle, description: text(time) });
  // `categoryTitle` is compared in capitals, unlike `title`, so "Happy Hours" is passed over and
  // the result is "5 p.m.".
  const facts = { itemsCollection: { items: [fact('Happy Hours', '4 p.m.'), fact('HOURS', '5 p.m.')] } };
  expect(extractOperationalHours([holding(facts)])).toBe('5 p.m.');
});

it('prefers a description anywhere to the text of a block', () => {
  const blocks = [
    { content: text('Block') },
    holding({ content: text('Inner') }, { description: text('Best') }),
  ];
  expect(getDescription(blocks)).toBe('Best');
  // With no description, a block's own content comes before nested content, even when the nested
  // one stands earlier on the page.
  expect(getDescription([holding({ content: text('Inner') }), { content: text('Block') }])).toBe('Block');
});

describe('the telephone number', () => {
  // The URI holds the number 1 whatever the label says, so a result shows whether the printed
  // label or the URI was used.
  const call = (label: string) => text(['Call ', [label, 'tel:1']]);
  const page = (label: string, description: RichText) => {
    // An empty label makes this link yield an empty string, and the search moves on to the
    // description.
    const group = { title: 'TELEPHONE', description: call(label) };
    const facts = { __typename: 'MlHorizontalGroup', itemsCollection: { items: [group] } };
    // The type name makes this entry count as a text in `ownEntries`, which is what ends the
    // search at a second page's section.
    const own = { __typename: 'MlSubheadingSection', description };
    return { template: holding({ name: 'Venue Information', ...holding(own, facts) }) };
  };
  // Puts the sections of several pages one after another on a single page.
  const joined = (...pages: ContentEntry[]) => ({
    template: holding(...pages.flatMap(({ template }) => blocksOf(template))),
  });
  const silent = page('', text('Come in'));
  const facts = { itemsCollection: { items: [{ title: 'TELEPHONE', description: call('555-0113') }] } };
  const notice = {
    template: holding({ name: 'Notice Container', ...holding({ content: call('555-0112') }) }),
  };

  // "Call our host" is no printed number, so the URI's 1 is returned. The facts in a section of
  // their own count because no second text precedes them, whereas the place further down brings a
  // second text and is cut off. The notice has no text type, so it doesn't use up the first text,
  // and its number sits in `content`, which isn't searched.
  it.each([
    ['stands beside the description', page('555-0110', call('555-0111')), '555-0110'],
    ['stands in the description', page('', call('555-0111')), '555-0111'],
    ['stands behind words', page('Call our host', call('555-0111')), '1'],
    ['is missing', silent, ''],
    ['stands in a section of its own', joined(silent, { template: holding(holding(facts)) }), '555-0113'],
    ['is that of a place further down', joined(silent, page('555-0110', text('Dine nearby'))), ''],
    ['stands under a notice', joined(notice, page('555-0110', text('Come in'))), '555-0110'],
  ])('%s', (_name, venue, expected) => {
    expect(findPhoneNumber(venue)).toBe(expected);
  });
});

it('takes the first link of a text for the terms only when it says so', () => {
  const terms: [string, string] = ['Terms of sale', 'https://terms.example'];
  // All pieces go into one paragraph, so their order decides which link is first.
  const container = (...pieces: [string, string][]) =>
    holding({ __typename: 'MlRichText', content: text(pieces) });
  expect(extractTermsLink(container(terms))).toBe('https://terms.example');
  expect(extractTermsLink(container(['News', 'https://news.example'], terms))).toBe('');
});
