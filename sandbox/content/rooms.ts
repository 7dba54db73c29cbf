import type { SiteCode } from '../resort.ts';
import { kebab, type Offer } from './entries.ts';

/** `code`: the room type of the reservation service. */
type Room = Pick<Offer, 'title' | 'picture' | 'short' | 'description'> & { code: string };

export const rooms: Record<SiteCode, Room[]> = {
  SVR: [
    {
      code: 'DK',
      picture: 'room',
      title: 'Deluxe King',
      short: 'A king bed and a wide view of the valley',
      description:
        'Soft light, a king bed and windows from wall to wall. A desk and a deep armchair wait by the view. The rain shower is lit like a summer evening.',
    },
    {
      code: 'DQ',
      picture: 'lounge',
      title: 'Deluxe Two Queens',
      short: 'Two queen beds and room to spread out',
      description:
        'Two queen beds, two sinks and enough hooks for everyone. The sofa opens for a fifth guest. Blackout curtains keep the morning away.',
    },
    {
      code: 'CS',
      picture: 'bath',
      title: 'Corner Suite',
      short: 'Living room, bedroom and two horizons',
      description:
        'Two walls of glass meet at the bathtub. The living room seats eight. Sunset comes free of charge.',
    },
    {
      code: 'SS',
      picture: 'room',
      title: 'Summit Suite',
      short: 'The quiet floors high above the pools',
      description:
        'High floors, a private lift and a butler who remembers your tea. The terrace looks over the pools to the hills. Breakfast is served until noon.',
    },
    {
      code: 'GV',
      picture: 'pool',
      title: 'Garden Villa',
      short: 'A door of your own into the palm garden',
      description:
        'Two bedrooms around a small plunge pool. Step straight into the palm garden. The kitchen is stocked before you arrive.',
    },
  ],
  MCR: [
    {
      code: 'GQ',
      picture: 'room',
      title: 'Garden Queen',
      short: 'A queen bed above the herb garden',
      description:
        'Wide boards, linen curtains and a queen bed. The window opens to the herb garden. Sleep well, the river is the loudest neighbor.',
    },
    {
      code: 'RK',
      picture: 'bath',
      title: 'River King',
      short: 'A king bed and a window seat on the river',
      description:
        'Read in the window seat while the boats pass. The king bed faces the water. Heated floors help on cold mornings.',
    },
    {
      code: 'FL',
      picture: 'room',
      title: 'Family Loft',
      short: 'A staircase, four beds and a lookout',
      description:
        'Children take the loft, you take the door. Four beds on two levels and a telescope for the hills. Board games are in the chest.',
    },
    {
      code: 'LS',
      picture: 'fireplace',
      title: 'Lantern Suite',
      short: 'A fireplace and a very long sofa',
      description:
        'Light the fire with one switch. The sofa holds a family. The bath is cut from one piece of stone.',
    },
    {
      code: 'MS',
      picture: 'lounge',
      title: 'Summit Suite',
      short: 'Two floors up where the hawks fly',
      description:
        'The highest rooms of the house, with a view as far as the sea on clear days. A private lounge serves supper. Check-in takes place in your chair.',
    },
  ],
};

export const roomOffers = (siteCode: SiteCode): Offer[] =>
  rooms[siteCode].map((room) => ({
    ...room,
    slug: `rooms-and-suites/${kebab(room.title)}`,
    productType: 'Room',
    booking: `{local}/booking?room=${room.code}`,
  }));
