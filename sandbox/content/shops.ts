/*
 * Keeps the shop texts of both properties and turns those of one property into content entries: a
 * list page under the slug `shops`, then a page for each shop. The texts are grouped by site code
 * and, within that, by heading. offersBySort makes offers of one property's groups, and that
 * grouped result goes to listPage as it is and to venuePage after the groups are flattened. No
 * result is kept between calls, so an edit to the table reaches the list and the single pages
 * alike.
 */
import type { SiteCode } from '../resort.ts';
import { type Entry, listPage, type OwnTexts, offersBySort } from './entries.ts';
import { venuePage } from './venuePage.ts';

/**
 * The outer Record makes the type checker ask for an entry for each site code, while the inner
 * headings are free strings and may differ: Essentials exists only for SVR, Sweets & Snacks only
 * for MCR. SVR has 4 + 3 + 1 = 8 texts, MCR 3 + 2 + 2 = 7. A picture is a kind that several shops
 * share, not an id. The title is more than a label: venuePage builds the names of a page's entries
 * from it, so renaming a shop renames those too.
 */
const shops: Record<SiteCode, Record<string, OwnTexts[]>> = {
  SVR: {
    'Fashion & Jewelry': [
      {
        title: 'Sol & Sand',
        picture: 'shop',
        short: 'Swimwear, hats and good sunscreen',
        description:
          'Everything you forgot for the pool. Hats are steamed to fit your head. Open until midnight.',
      },
      {
        title: 'The Watch Room',
        picture: 'watches',
        short: 'Fine watches, new and old',
        description:
          'Two watchmakers work behind the glass. New and vintage pieces, all with papers. Straps are changed while you wait.',
      },
      {
        title: 'Petal & Thread',
        picture: 'clothes',
        short: 'Summer dresses and silk scarves',
        description:
          'Small labels from five countries. Hems are done the same day. Ask for the garden fitting room.',
      },
      {
        title: 'North & Lapel',
        picture: 'clothes',
        short: 'Jackets, ties and shirts for tonight',
        description:
          'Forgot a jacket for dinner? We press one in ten minutes. Shirts come in forty sizes. Ties can be borrowed.',
      },
    ],
    'Gifts & Books': [
      {
        title: 'Velmora Gifts',
        picture: 'shop',
        short: 'Something for whoever fed the cat',
        description: 'Mugs, robes and the scent of our lobby. Gift wrap is free. We ship home for you.',
      },
      {
        title: 'Little Compass',
        picture: 'shop',
        short: 'Toys that need no battery',
        description: 'Kites, puzzles and wooden ships. Try before you buy, please. Story time is at three.',
      },
      {
        title: 'The Reading Chair',
        picture: 'books',
        short: 'Paperbacks for the pool',
        description:
          'Leave the book that you have finished and take another for half the price. New novels arrive on Tuesdays. The chair is free after noon.',
      },
    ],
    Essentials: [
      {
        title: 'Lobby Pantry',
        picture: 'shop',
        short: 'Chargers, aspirin and midnight snacks',
        description:
          'Water, fruit, chargers and whatever fell out of your suitcase. Open around the clock. Call and we bring it up.',
      },
    ],
  },
  MCR: {
    'Fashion & Jewelry': [
      {
        title: 'Wool & Weather',
        picture: 'clothes',
        short: 'Sweaters for every forecast',
        description:
          'Sweaters, boots and very good socks. Everything is knitted within two hundred miles. Repairs are free for life.',
      },
      {
        title: 'Silver Heron',
        picture: 'watches',
        short: 'Watches and rings inspired by the river',
        description:
          'Rings and chains made at the bench by the window. Engraving takes ten minutes. Stones can be reset.',
      },
      {
        title: 'Harborline',
        picture: 'clothes',
        short: 'Linen, stripes and a proper raincoat',
        description:
          'Clothes that do not mind the sea. Every coat is tested in our own shower. Hems are free.',
      },
    ],
    'Gifts & Books': [
      {
        title: 'Castamer Trading Post',
        picture: 'shop',
        short: 'Local maple, honey and crafts',
        description:
          'Maple in every form known to science. Potters and carvers fill the shelves. Taste first.',
      },
      {
        title: 'Page & Pine',
        picture: 'books',
        short: 'Books, maps and a reading corner',
        description:
          'New books in front, old maps in the back. The armchair is for everyone. Staff picks are always right.',
      },
    ],
    'Sweets & Snacks': [
      {
        title: 'The Sweet Locker',
        picture: 'shop',
        short: 'Fudge by the pound',
        description:
          'Nineteen kinds of fudge and one very patient clerk. Samples are encouraged. Boxes travel well.',
      },
      {
        title: 'Night Owl Market',
        picture: 'shop',
        short: 'Sandwiches at any hour',
        description:
          'Sandwiches, cold drinks and phone chargers. Open around the clock. The clerk knows the weather.',
      },
    ],
  },
};

/**
 * Both exports below start from this call, which keeps the list page and the single pages on the
 * same slug and product type arguments. The word `shops` is also the list page's slug further
 * down, so look at both before changing either.
 */
const shopsBySort = (siteCode: SiteCode) => offersBySort(shops[siteCode], 'shops', 'Shop');

/**
 * Drops the headings and joins the groups into one list, in the order of the groups and of the
 * offers within them. A property without groups would give an empty list.
 */
export const shopOffers = (siteCode: SiteCode) => Object.values(shopsBySort(siteCode)).flat();

/**
 * The offers are made twice per call, once for the list and once through shopOffers. Code that
 * changes an offer in one of them must not count on the other seeing it.
 */
export const shopPages = (siteCode: SiteCode): Entry[] => [
  listPage({ title: 'Shops', slug: 'shops', productType: 'Shop' }, shopsBySort(siteCode)),
  ...shopOffers(siteCode).map((shop) => venuePage(siteCode, shop)),
];
