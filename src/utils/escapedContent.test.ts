/*
 * Checks the two treatments of stored content: real line breaks in the strings of a record, and a
 * full HTML page built from escaped markup.
 */
import { cleanHtmlContent, contentfulFixEscapedNewlines } from './escapedContent';

it('gives real line breaks to every text of a copy', () => {
  const record = { title: 'a\\n\\nb', lines: [{ text: 'c\\nd' }], count: 2 };
  expect(contentfulFixEscapedNewlines(record)).toEqual({
    title: 'a\n\nb',
    lines: [{ text: 'c\nd' }],
    count: 2,
  });
  // The input keeps its backslash and n, so a caller may go on using the record it passed.
  expect(record.title).toBe('a\\n\\nb');
});

// In HTML an escaped line break becomes a space, and a whole page is cut down to the trimmed
// inside of its body.
it.each([
  ['a fragment', '"<p class=\\"x\\">Terms\\n&amp; more</p>"', '<p class="x">Terms & more</p>'],
  ['an escaped fragment', '&lt;p&gt;Terms&lt;/p&gt;', '<p>Terms</p>'],
  ['a whole page', '<!doctype HTML><html><body id="a"> <p>Terms</p> </body></html>', '<p>Terms</p>'],
  ['something else than a text', { terms: true }, '<p>Error loading content. Please try again later.</p>'],
])('makes a page of %s', (_name, text, content) => {
  expect(cleanHtmlContent(text)).toContain(`<div class="content-wrapper">${content}</div>`);
});

it('makes no page of nothing', () => {
  expect(cleanHtmlContent('')).toBeNull();
});
