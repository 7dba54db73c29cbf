import type { SiteCode } from '../resort.ts';
import { kebab, type Offer } from './entries.ts';

type Experience = Pick<Offer, 'title' | 'picture' | 'short' | 'description'>;

const experiences: Record<SiteCode, Experience[]> = {
  SVR: [
    {
      title: 'Solana Spa',
      picture: 'spa',
      short: 'Stone, steam and a long silence',
      description:
        'Warm stone, eucalyptus steam and hands that know what they do. Arrive an hour early for the pools. Treatments start at ten.',
    },
    {
      title: 'Garden Pool',
      picture: 'pool',
      short: 'Palms, cabanas and cold towels',
      description:
        'Three pools and a lazy river between old palms. Cabanas seat eight. Cold towels come by every half hour.',
    },
    {
      title: 'Red Canyon Ride',
      picture: 'desert',
      short: 'On horseback into the red hills',
      description:
        'A guide, a calm horse and two hours of red rock. Sunrise rides end with breakfast at the camp. Boots can be borrowed.',
    },
    {
      title: 'Desert Links',
      picture: 'golf',
      short: 'Eighteen holes, one lake',
      description:
        'Eighteen holes run along the lake and back. The light is best at seven. Clubs and shoes are for rent.',
    },
    {
      title: 'Night Sky Deck',
      picture: 'night stars',
      short: 'Telescopes on the roof',
      description:
        'An astronomer shows you the rings of a planet and the craters of the moon. Blankets and cocoa are on us. On cloudy nights we tell stories.',
    },
  ],
  MCR: [
    {
      title: 'Birchwater Spa',
      picture: 'spa',
      short: 'A forest bath under glass',
      description:
        'Birch steam, a cold plunge and a warm bench. The quiet room looks into the treetops. Stay as long as you like.',
    },
    {
      title: 'River Kayaks',
      picture: 'river lake',
      short: 'Two hours on calm water',
      description: 'Paddle past herons and old mills. A guide goes with every group. Dry bags are included.',
    },
    {
      title: 'Canopy Walk',
      picture: 'forest garden',
      short: 'A bridge among the treetops',
      description:
        'Nine bridges hang between old oaks. The highest is sixty feet up. Children need to be seven.',
    },
    {
      title: 'Fairway Pines',
      picture: 'golf',
      short: 'A course cut through the pines',
      description:
        'Narrow, green and honest. Eighteen holes cut through old pines. The halfway house serves chowder.',
    },
    {
      title: 'Snow & Ice Rink',
      picture: 'winter mountain',
      short: 'Skates, lights and hot cider',
      description:
        'Skate under ten thousand small lights. Lessons start at four. The cider is hot from November to March.',
    },
  ],
};

export const experienceOffers = (siteCode: SiteCode): Offer[] =>
  experiences[siteCode].map((experience) => ({
    ...experience,
    slug: `experiences/${kebab(experience.title)}`,
    productType: 'Experience',
    booking: `{local}/site/reserve/${kebab(experience.title)}`,
  }));
