import type { SiteCode } from '../resort.ts';
import { kebab, type Offer } from './entries.ts';

type Show = Pick<Offer, 'title' | 'picture' | 'short' | 'description'>;

const shows: Record<SiteCode, Show[]> = {
  SVR: [
    {
      title: 'An Evening of Songs',
      picture: 'show',
      short: 'Ninety minutes, one voice, a full band',
      description:
        'The songs you know, sung as if for the first time. A band of twelve fills the Grand Theater. Doors open one hour before the show.',
    },
    {
      title: 'Meridian',
      picture: 'fireworks',
      short: 'Acrobats over a stage of water',
      description:
        'Thirty acrobats fly, dive and vanish over a stage of water. The first three rows may get wet. Suitable for ages five and up.',
    },
    {
      title: 'The Velvet Hour',
      picture: 'comedy',
      short: 'Comedy after nine',
      description:
        'Three comedians, no script and a very dry host. New faces every week. Guests are 18 or older.',
    },
    {
      title: 'Strings & Sparks',
      picture: 'arena',
      short: 'A violin, forty lasers',
      description:
        'Old concertos meet new light. The violin leads, the lasers follow. Earplugs are free at the door.',
    },
    {
      title: 'The Great Pellegrin',
      picture: 'show',
      short: "Magic at arm's length",
      description: 'He will borrow your watch. He may give it back. Sixty seats make it hard to look away.',
    },
  ],
  MCR: [
    {
      title: 'River Lights',
      picture: 'fireworks',
      short: 'Music and light on the water',
      description:
        'Fountains, lanterns and a string quartet on a raft. Take a blanket and a seat on the steps. In rain we move to the atrium.',
    },
    {
      title: 'Harvest Moon Concerts',
      picture: 'show',
      short: 'Folk and country in the old barn',
      description:
        'Fiddles, banjos and a floor made for boots. Two bands play each night. Supper is served at long tables.',
    },
    {
      title: 'The Late Laugh',
      picture: 'comedy',
      short: 'Stand-up for people who slept in',
      description: 'Five comedians in one hour. The best heckle wins a dessert. Guests are 18 or older.',
    },
    {
      title: 'Castamer Arena Live',
      picture: 'arena',
      short: 'The big tours stop here',
      description:
        'Ten thousand seats and not one bad view. Names change every weekend. Parking is free with a ticket.',
    },
    {
      title: 'Tales by the Fire',
      picture: 'fireplace',
      short: 'Stories for small and tall listeners',
      description:
        'A storyteller, a harp and a real fire. Forty minutes are just right for children. Hot chocolate is included.',
    },
  ],
};

export const showOffers = (siteCode: SiteCode): Offer[] =>
  shows[siteCode].map((show) => ({
    ...show,
    slug: `entertainment/${kebab(show.title)}`,
    productType: 'Show',
    booking: `{local}/site/reserve/${kebab(show.title)}`,
  }));
