/*
 * Runs ContentfulDataTransformer on small hand-made answers, without a network. The tests cover
 * which entry it takes as its subject, the cases in which transform gives null, and the readers
 * for phone number, hours, description and carousel. The last test turns to the registry, which
 * throws for an unknown site or key.
 */
import { richText } from '../../sandbox/content/entries.ts';
import { ContentfulDataTransformer } from './ContentfulDataTransformer';
import { getQuery } from './registry';
import type { ContentData } from './shared/entries';

/**
 * Wraps the items as the blocks of the first page; without arguments the page has a title and no
 * blocks.
 */
const pageOf = (...items: object[]): ContentData => ({
  pgPageCollection: { items: [{ title: 'Page', template: { blocksCollection: { items } } }] },
});

it('takes the card of a show before its page', () => {
  const both = { ...pageOf(), mlTeaserCardCollection: { items: [{ title: 'Card' }] } };
  expect(new ContentfulDataTransformer(both, 'SHOW_DETAILS', 'SVR').items?.title).toBe('Card');
  expect(new ContentfulDataTransformer(pageOf(), 'SHOW_DETAILS', 'SVR').items?.title).toBe('Page');
  expect(new ContentfulDataTransformer(both, 'DINING', 'SVR').items?.title).toBe('Page');
});

// FAQ_CONTENT has no transformer at all. HOME has one, which here gets no page, then a rail whose
// items are a string and not a list.
it.each<[string, ContentData | null]>([
  ['FAQ_CONTENT', pageOf()],
  ['HOME', null],
  ['HOME', pageOf({ __typename: 'OrCardRail', itemsCollection: { items: 'broken' } })],
])('gives null when nothing comes of %s', (key, data) => {
  jest.spyOn(console, 'error').mockImplementation();
  expect(new ContentfulDataTransformer(data, key, 'SVR').transform()).toBeNull();
});

it('reads the facts and the pictures of a page', () => {
  // Two paragraphs: the text "Daily", then a linked number followed by plain text.
  const description = richText('Daily', [['555-0110', 'tel:1'], ' or 555-0111']);
  const items = ['TELEPHONE', 'HOURS OF OPERATION'].map((title) => ({ title, description }));
  const facts = { itemsCollection: { items } };
  const asset = (name: string) => [{ secure_url: name }];
  const slide = { __typename: 'MlMedia', name: 'Hall', imageMobile: asset('m'), imageDesktop: asset('d') };
  // The order matters, since getDescription reads the second block of the page and the first block
  // within it.
  const data = pageOf(
    { __typename: 'OrHeroCarousel', slidesCollection: { items: [slide] } },
    { blocksCollection: { items: [{ description }, facts] } },
  );
  const page = new ContentfulDataTransformer(data, 'DINING', 'SVR');
  // The linked number is passed over because its text lies one level deeper than getPhoneNumber
  // looks. The leading space is kept.
  expect(page.getPhoneNumber()).toBe(' or 555-0111');
  expect(page.getOperationalHours()).toEqual(['Daily']);
  // The second paragraph starts with the link, which has no text of its own, so an empty string is
  // joined after the blank line.
  expect(page.getDescription()).toBe('Daily\n\n');
  expect(page.getHeroCarouselSlides()).toEqual({
    imageMobile: 'm',
    imageDesktop: 'd',
    name: 'Hall',
    carouselContent: null,
  });
  // Without an answer the readers give null and do not throw.
  const empty = new ContentfulDataTransformer(null, 'DINING', 'SVR');
  expect([empty.getPhoneNumber(), empty.getOperationalHours(), empty.getDescription()]).toEqual([
    null,
    null,
    null,
  ]);
  expect(empty.getHeroCarouselSlides()).toBeNull();
});

// The second row shows that documents are found by site code, not by the number of the site.
it.each([
  ['SVR', 'CASINO', 'No query found for type: CASINO and site code: SVR'],
  ['1', 'HOME', 'No queries found for site code: 1'],
])('has no document for the site %s and the key %s', (siteCode, key, message) => {
  expect(() => getQuery(siteCode, key)).toThrow(message);
});
