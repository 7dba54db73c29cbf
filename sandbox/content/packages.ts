/*
 * Lists each property's packages and turns them into offers. The home page and the list of rooms
 * both show what `packageOffers` returns, so a package is added or changed here alone.
 */
import { propertyIds, type SiteCode } from '../resort.ts';
import { kebab, type Offer } from './entries.ts';

/**
 * What is written by hand; the slug, product type and booking link are derived from it below.
 */
type Package = Pick<Offer, 'title' | 'picture' | 'short' | 'description'>;

/**
 * The order of a list is the order of the offers in the rails that show them. Titles have to stay
 * distinct within a property, since the slug and the booking link are made from them.
 */
const packages: Record<SiteCode, Package[]> = {
  SVR: [
    {
      title: 'Stay Three, Pay Two',
      picture: 'pool',
      short: 'The third night is ours',
      description:
        'Stay two nights from Sunday to Thursday and the third is our gift. Late check-out is included. Book by the end of the month.',
    },
    {
      title: 'Spa & Suite Retreat',
      picture: 'spa',
      short: 'A suite, two treatments, no plans',
      description:
        'Two nights in a suite and fifty minutes of massage for each of you. Breakfast comes to the room. Robes may be worn all day.',
    },
    {
      title: 'Show Night Package',
      picture: 'show',
      short: 'Front seats and a room upstairs',
      description:
        'Two seats in the first rows, supper before the show and a king room after it. Parking is free. Available from Wednesday to Saturday.',
    },
    {
      title: 'Desert Dawn Escape',
      picture: 'desert',
      short: 'Sunrise ride and breakfast camp',
      description:
        'One night, an early call and a ride into the red hills. Breakfast waits at the camp. Back by ten.',
    },
  ],
  MCR: [
    {
      title: 'Foliage Weekend',
      picture: 'forest',
      short: 'Two nights in the best colors',
      description:
        'Two nights, two breakfasts and a map of the best lookouts. Bring a camera. The colors peak in October.',
    },
    {
      title: 'Family Days',
      picture: 'pool',
      short: 'Kids sleep and eat free',
      description:
        'Two children under twelve sleep and eat free. Pool passes are included. The pirate on duty is included, too.',
    },
    {
      title: "Chef's Table Stay",
      picture: 'restaurant',
      short: 'Seven courses, one elevator ride',
      description:
        'Seven courses at the pass of our kitchen and a bed upstairs. The wine is chosen for you. Late breakfast is a must.',
    },
    {
      title: 'Winter Fireside',
      picture: 'fireplace',
      short: 'Skates, cocoa and a fire of your own',
      description:
        'A suite with a fireplace, two pairs of skates and cocoa for as long as you stay. From December to March. Snow is likely.',
    },
  ],
};

/**
 * The same `kebab` of the title ends the slug and the `offer` parameter, so a new title changes
 * both at once. The property's id comes from `resort.ts`, as it does for the links of rooms.
 * `{local}` stays in the link as literal text, while the `${...}` parts are filled in.
 */
export const packageOffers = (siteCode: SiteCode): Offer[] =>
  packages[siteCode].map((one) => ({
    ...one,
    slug: `offers/${kebab(one.title)}`,
    productType: 'rooms-offers',
    booking: `{local}/booking/ibe/index.aspx?propertyID=${propertyIds[siteCode]}&offer=${kebab(one.title)}`,
  }));
