/*
 * Describes the rooms of both properties and builds the list page, a page for each room and the
 * card that guests agree to at check-in. `roomOffers` adds slugs and booking links to the table,
 * and both kinds of page start from its result. The properties share the data but not the layout,
 * so `listPage` and `roomPage` branch on the site code and a change to one branch leaves the other
 * as it was.
 */
import { propertyIds, type SiteCode } from '../resort.ts';
import {
  bulletList,
  container,
  type Entry,
  entry,
  flexPage,
  kebab,
  link,
  media,
  type Offer,
  rail,
  richText,
  selectablePage,
  teaserCard,
} from './entries.ts';
import { packageOffers } from './packages.ts';
import { slidesOf } from './venuePage.ts';

/** `code`: the room type of the reservation service. */
type Room = Pick<Offer, 'title' | 'picture' | 'short' | 'description'> & {
  /**
   * Goes into the booking link as written and into the page's tags in lower case. It has to be
   * unique within a property. "TK" and "TKC" start alike, so a search by tag must compare whole
   * codes.
   */
  code: string;
  /**
   * One bullet each on the room's page. The list page does not read them itself.
   */
  features: string[];
};

/**
 * The titles do more than label a room: they make the slug and the name of the floor plan's file,
 * and decide between rooms and suites. "Summit Suite" exists in both properties and so has the
 * same slug in both; slugs are unique within one property only.
 */
const rooms: Record<SiteCode, Room[]> = {
  SVR: [
    {
      code: 'RKD',
      picture: 'room',
      title: 'Deluxe King',
      short: 'A king bed and a wide view of the valley',
      description:
        'Soft light, a king bed and windows from wall to wall. A desk and a deep armchair wait by the view. The rain shower is lit like a summer evening.',
      features: [
        'King bed with feather pillows',
        'Rain shower',
        'Desk by the window',
        '55-inch television',
        'Coffee and tea',
        'Safe that fits a laptop',
      ],
    },
    {
      code: 'RDD',
      picture: 'lounge',
      title: 'Deluxe Two Queens',
      short: 'Two queen beds and room to spread out',
      description:
        'Two queen beds, two sinks and enough hooks for everyone. The sofa opens for a fifth guest. Blackout curtains keep the morning away.',
      features: [
        'Two queen beds',
        'Sofa bed for a fifth guest',
        'Two sinks',
        'Blackout curtains',
        'Small refrigerator',
        'Safe that fits a laptop',
      ],
    },
    {
      code: 'TKC',
      picture: 'bath',
      title: 'Corner Suite',
      short: 'Living room, bedroom and two horizons',
      description:
        'Two walls of glass meet at the bathtub. The living room seats eight. Sunset comes free of charge.',
      features: [
        'King bed',
        'Living room for eight',
        'Bathtub between two views',
        'Guest bathroom',
        'Wet bar',
        'Late check-out until 1 p.m.',
      ],
    },
    {
      code: 'TK',
      picture: 'room',
      title: 'Summit Suite',
      short: 'The quiet floors high above the pools',
      description:
        'High floors, a private lift and a butler who remembers your tea. The terrace looks over the pools to the hills. Breakfast is served until noon.',
      features: [
        'King bed',
        'Private lift',
        'Terrace above the pools',
        'Butler from 7 a.m. to 11 p.m.',
        'Steam shower',
        'Breakfast until noon',
      ],
    },
    {
      code: 'GV',
      picture: 'pool',
      title: 'Garden Villa',
      short: 'A door of your own into the palm garden',
      description:
        'Two bedrooms around a small plunge pool. Step straight into the palm garden. The kitchen is stocked before you arrive.',
      features: [
        'Two bedrooms',
        'Plunge pool',
        'Garden door',
        'Stocked kitchen',
        'Outdoor shower',
        'Parking by the house',
      ],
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
      features: [
        'Queen bed with linen sheets',
        'Window over the herb garden',
        'Walk-in shower',
        'Reading lamps on both sides',
        'Coffee and tea',
      ],
    },
    {
      code: 'RK',
      picture: 'bath',
      title: 'River King',
      short: 'A king bed and a window seat on the river',
      description:
        'Read in the window seat while the boats pass. The king bed faces the water. Heated floors help on cold mornings.',
      features: [
        'King bed facing the river',
        'Window seat',
        'Heated bathroom floor',
        'Binoculars for the boats',
        'Coffee and tea',
      ],
    },
    {
      code: 'FL',
      picture: 'room',
      title: 'Family Loft',
      short: 'A staircase, four beds and a lookout',
      description:
        'Children take the loft, you take the door. Four beds on two levels and a telescope for the hills. Board games are in the chest.',
      features: [
        'One king bed and three single beds',
        'Two levels',
        'Telescope',
        'Chest of board games',
        'Two bathrooms',
        'Bottle warmer on request',
      ],
    },
    {
      code: 'LS',
      picture: 'fireplace',
      title: 'Lantern Suite',
      short: 'A fireplace and a very long sofa',
      description:
        'Light the fire with one switch. The sofa holds a family. The bath is cut from one piece of stone.',
      features: ['King bed', 'Gas fireplace', 'Stone bathtub', 'Sofa for six', 'Wet bar'],
    },
    {
      code: 'MS',
      picture: 'lounge',
      title: 'Summit Suite',
      short: 'Two floors up where the hawks fly',
      description:
        'The highest rooms of the house, with a view as far as the sea on clear days. A private lounge serves supper. Check-in takes place in your chair.',
      features: [
        'King bed',
        'Private lounge with supper',
        'Check-in in the room',
        'Steam shower',
        'Balcony toward the sea',
      ],
    },
  ],
};

/**
 * Keeps `code` and `features` beside the fields of an offer, because `roomPage` needs them for the
 * tags and the bullets.
 */
type RoomOffer = Offer & Room;

/**
 * Spreads the whole room and derives the rest. The link names the room by its code and not by its
 * title, so renaming a room moves its page but leaves its booking link alone.
 */
export const roomOffers = (siteCode: SiteCode): RoomOffer[] =>
  rooms[siteCode].map((room) => ({
    ...room,
    slug: `rooms-and-suites/${kebab(room.title)}`,
    productType: 'Room',
    booking: `{local}/booking/ibe/index.aspx?propertyID=${propertyIds[siteCode]}&room=${room.code}`,
  }));

/**
 * Shared by both layouts, so the list has the same slug in each property. Its title also starts
 * the names of SVR's rails.
 */
const list = { title: 'Rooms & Suites', slug: 'mobile-rooms-and-suites' };

function listPage(siteCode: SiteCode): Entry {
  const offers = roomOffers(siteCode);
  // Goes by the title, with capitals as written. SVR's Corner Suite, Summit Suite and Garden Villa
  // count as suites, but MCR's Family Loft stays with the rooms. A suite under another kind of
  // name needs its word added here.
  const isSuite = ({ title }: Offer) => /Suite|Villa/.test(title);
  // The order of the keys is the order of the rails. Each room lands in exactly one of its two
  // groups, since both use the same test.
  const groups = {
    Rooms: offers.filter((offer) => !isSuite(offer)),
    // Home's rail of packages leads here too, so they show without scrolling.
    Packages: packageOffers(siteCode),
    Suites: offers.filter(isSuite),
  };
  // The rail of packages is called "Rooms & Suites > Packages Mobile" for SVR and just "Packages"
  // for MCR.
  const rails = Object.entries(groups).map(([title, group]) =>
    rail(siteCode === 'SVR' ? `${list.title} > ${title} Mobile` : title, group.map(teaserCard)),
  );
  // SVR's page takes the rails as separate arguments; MCR's takes them as one list under the
  // single choice "All".
  return siteCode === 'SVR' ? flexPage(list, ...rails) : selectablePage(list, { All: rails });
}

/**
 * Prepares the parts that both layouts need, the link, the features and the floor plan, then
 * places them by property. `fields` is passed to `flexPage` in both branches, so the slug and the
 * tags do not depend on the layout.
 */
function roomPage(siteCode: SiteCode, offer: RoomOffer): Entry {
  const { title, slug, productType, code, description } = offer;
  // A stay only has its room code, so the room's page is found by that.
  const fields = { name: `Rooms > ${title}`, title, slug, productType, tags: [code.toLowerCase()] };
  // `booking` may be absent by the type of an offer, hence the fallback; `roomOffers` sets it for
  // every room.
  const linksCollection = [link('Book Now', offer.booking ?? '', { variant: 'button-primary' })];
  const features = entry('MlRichText', `${title} Features`, { content: bulletList(...offer.features) });
  // Lower case is applied to the whole path, because the site code is written in capitals: SVR's
  // files start with "floor-plan/svr-". The entry's name before it keeps its capitals.
  const floorPlan = media(`${title} Floor Plan`, `floor-plan/${siteCode}-${kebab(title)}.jpg`.toLowerCase());
  const featuresName = `${title} > ROOM FEATURES`;
  // SVR opens with a carousel of the slides, followed by the description with the booking link,
  // and keeps the floor plan in a modal beside the features.
  if (siteCode === 'SVR') {
    const text = { title, description: richText(description), linksCollection };
    const modal = { previewContent: link('Floor Plan', ''), modalContentCollection: [floorPlan] };
    return flexPage(
      fields,
      entry('OrHeroCarousel', `${title} > HERO`, { slidesCollection: slidesOf(offer) }),
      container(`${title} Description`, entry('MlSubheadingSection', `${title} Text`, text)),
      container(featuresName, features, entry('OrModal', `${title} Modal`, modal)),
    );
  }
  // MCR has no modal: the floor plan is the picture beside the description. The title and the
  // booking link move up into the banner, and the slides follow in a gallery, each wrapped in an
  // item that takes over the slide's name.
  const text = { description: richText(description), imagesCollection: [floorPlan] };
  return flexPage(
    fields,
    entry('OrHeroBanner', `${title} > HERO`, {
      content: entry('MlSubheadingSection', `${title} Text`, { title, linksCollection }),
    }),
    entry('OrGalleryCarousel', `${title} Gallery`, {
      itemsCollection: slidesOf(offer).map((galleryImage) =>
        entry('OrGalleryItem', String(galleryImage.name), { galleryImage }),
      ),
    }),
    entry('OrContainer', featuresName, {
      title: `${title} Features`,
      blocksCollection: [entry('MlFeaturedItem', `${title} Description`, text), features],
    }),
  );
}

/**
 * The list page, then the five rooms in the order of the table: six entries for either property.
 */
export const roomPages = (siteCode: SiteCode): Entry[] => [
  listPage(siteCode),
  ...roomOffers(siteCode).map((offer) => roomPage(siteCode, offer)),
];

/**
 * Becomes the third of the four paragraphs on the registration card; the other three are the same
 * for both properties.
 */
const houseRules: Record<SiteCode, string> = {
  SVR: 'Quiet hours are from 11 p.m. to 7 a.m. All rooms are free of smoke.',
  MCR: 'Quiet hours are from 10 p.m. to 7 a.m. Fires are lit in the fireplaces only.',
};

/** What a guest agrees to when checking in. Editors write line breaks as a literal "\n". */
export const registrationCard = (siteCode: SiteCode): Entry =>
  entry('SmJsonType', 'Check In Registration Card', {
    data: {
      reg_card: {
        description: [
          'I agree to pay for the room, the resort fee and whatever is charged to the room during my stay.',
          'Check-out is at 11 a.m. Keys open the room until then.',
          houseRules[siteCode],
          'Valuables belong in the safe of the room. The resort is not liable for what is left elsewhere.',
        ].join('\\n\\n'),
      },
    },
  });
