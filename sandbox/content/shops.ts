import type { SiteCode } from '../resort.ts';
import { kebab, type Offer } from './entries.ts';

type Shop = Pick<Offer, 'title' | 'picture' | 'short' | 'description'>;

const shops: Record<SiteCode, Shop[]> = {
  SVR: [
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
      title: 'Velmora Gifts',
      picture: 'shop',
      short: 'Something for whoever fed the cat',
      description: 'Mugs, robes and the scent of our lobby. Gift wrap is free. We ship home for you.',
    },
    {
      title: 'Little Compass',
      picture: 'books',
      short: 'Toys that need no battery',
      description: 'Kites, puzzles and wooden ships. Try before you buy, please. Story time is at three.',
    },
  ],
  MCR: [
    {
      title: 'Wool & Weather',
      picture: 'clothes',
      short: 'Sweaters for every forecast',
      description:
        'Sweaters, boots and very good socks. Everything is knitted within two hundred miles. Repairs are free for life.',
    },
    {
      title: 'Castamer Trading Post',
      picture: 'shop',
      short: 'Local maple, honey and crafts',
      description: 'Maple in every form known to science. Potters and carvers fill the shelves. Taste first.',
    },
    {
      title: 'Silver Heron',
      picture: 'watches',
      short: 'Watches and rings inspired by the river',
      description:
        'Rings and chains made at the bench by the window. Engraving takes ten minutes. Stones can be reset.',
    },
    {
      title: 'Page & Pine',
      picture: 'books',
      short: 'Books, maps and a reading corner',
      description:
        'New books in front, old maps in the back. The armchair is for everyone. Staff picks are always right.',
    },
    {
      title: 'The Sweet Locker',
      picture: 'shop',
      short: 'Fudge by the pound',
      description:
        'Nineteen kinds of fudge and one very patient clerk. Samples are encouraged. Boxes travel well.',
    },
  ],
};

export const shopOffers = (siteCode: SiteCode): Offer[] =>
  shops[siteCode].map((shop) => ({
    ...shop,
    slug: `shops/${kebab(shop.title)}`,
    productType: 'Shop',
  }));
