/*
 * Turns the restaurant tables of both properties into offers and then into pages. `diningOffers`
 * adds to each restaurant what can be derived from its title, its property and its position: slug,
 * phone number, menu and booking address. `diningPages` puts those offers on one list page, with a
 * view for each group, and gives each restaurant a page of its own. Cards and pages share the same
 * offer objects, so their links, hours and phone numbers agree.
 */
import type { SiteCode } from '../resort.ts';
import { type Entry, kebab, listPage, type Offer } from './entries.ts';
import { venuePage } from './venuePage.ts';

/**
 * Only what is written by hand. The other fields that dining offers carry are filled in by
 * `toOffer`, so a table row can't set its own slug or phone number. `hours` and `dressCode` stay
 * optional, as in `Offer`; the teaser card shows null for one that is left out.
 */
type Restaurant = Pick<Offer, 'title' | 'picture' | 'short' | 'description' | 'hours' | 'dressCode'>;

/**
 * Restaurants by property, then by view. The inner keys become the names of the views and the
 * titles of their rails, in the order written here. None may be called "All": `listPage` adds a
 * view of that name first, and a group with the same key would replace it. Titles must be unique
 * within a property, since slugs, entry ids and the menu and booking addresses all come from them.
 * The words in `picture` become a folder of the image path: "Vista 32" gets
 * `dining-cocktail-night-tower/vista-32.jpg`.
 */
const restaurants: Record<SiteCode, Record<string, Restaurant[]>> = {
  SVR: {
    Signature: [
      {
        title: 'Amber & Rye',
        picture: 'dining steak',
        short: 'Dry-aged steaks over an oak fire',
        description:
          'Prime cuts, aged for thirty days, meet an open oak fire and a cellar of four hundred wines. Ask for a table by the hearth. Our sommelier pours a tasting flight every evening.',
        hours: '5 p.m. - 10:30 p.m. daily',
        dressCode: 'Resort elegant',
      },
      {
        title: 'Casa Lirio',
        picture: 'dining pasta',
        short: 'Handmade pasta from the Ligurian coast',
        description:
          'Three cooks roll fresh pasta at the counter from noon on. The terrace looks over the fountains and the evening light. Finish with lemon cake and a glass of sweet wine.',
        hours: '12 p.m. - 10 p.m. daily',
        dressCode: 'Smart casual',
      },
      {
        title: 'Kitsu Garden',
        picture: 'dining sushi',
        short: 'A quiet counter for fourteen guests',
        description:
          'The chef serves nineteen small courses at a cedar counter beside a moss garden. Fish arrives by air four times a week. Please book well ahead.',
        hours: '6 p.m. - 10 p.m., closed Mondays',
        dressCode: 'Smart casual',
      },
      {
        title: 'The Saffron Room',
        picture: 'dining curry',
        short: 'Slow curries and bread from a clay oven',
        description:
          'Lamb, lentils and greens simmer for a day before they reach the table. Bread comes straight from the clay oven. Half of the menu is vegetarian.',
        hours: '5 p.m. - 10 p.m. daily',
        dressCode: 'Smart casual',
      },
    ],
    Casual: [
      {
        title: 'Noodle House',
        picture: 'dining noodles',
        short: 'Broths that have simmered since dawn',
        description:
          'Hand-pulled noodles, dumplings and three broths that have simmered since dawn. Open late, when the show is over. No reservation is needed at the counter.',
        hours: '11 a.m. - 2 a.m. daily',
        dressCode: 'Casual',
      },
      {
        title: 'Corner Table',
        picture: 'dining breakfast',
        short: 'All-day breakfast by the main lobby',
        description:
          'Pancakes, eggs and a good strong coffee at any hour. The salad bar opens at noon. Children under five eat with us.',
        hours: 'Open 24 hours',
        dressCode: 'Casual',
      },
      {
        title: 'Tidepool Grill',
        picture: 'dining fish',
        short: 'Grilled fish next to the garden pool',
        description:
          'Whole fish from the grill, cold oysters and long iced drinks a few steps from the garden pool. Come as you are, towels are fine. Shade is plentiful.',
        hours: '11 a.m. - 8 p.m. daily',
        dressCode: 'Poolside casual',
      },
      {
        title: 'Mesa Cantina',
        picture: 'dining tacos',
        short: 'Tacos, smoke and forty agave spirits',
        description:
          'Corn is ground here every morning for the tortillas. The kitchen smokes its own brisket and peppers. A trio plays from Thursday to Saturday.',
        hours: '4 p.m. - 11 p.m. daily',
        dressCode: 'Casual',
      },
    ],
    'Bars & Lounges': [
      {
        title: 'The Lantern Bar',
        picture: 'dining cocktail',
        short: 'Classic cocktails under paper lanterns',
        description:
          'Forty classics and eight of our own, stirred under a ceiling of paper lanterns. The bartenders like a challenge. Small plates are served until midnight.',
        hours: '4 p.m. - 2 a.m. daily',
        dressCode: 'Smart casual',
      },
      {
        title: 'Vista 32',
        picture: 'dining cocktail night tower',
        short: 'The city from the thirty-second floor',
        description:
          'The lift takes forty seconds, the view takes the rest of the evening. Sparkling wine by the glass and a short menu of oysters and toast. Guests are 21 or older.',
        hours: '6 p.m. - 2 a.m., Wednesday to Sunday',
        dressCode: 'Resort elegant',
      },
    ],
    'Quick Bites': [
      {
        title: 'Daily Loaf',
        picture: 'dining bakery',
        short: 'Sourdough, pastry and the first coffee',
        description:
          'The ovens start at four and the doors open at six. Order ahead and skip the line. Whatever is left at eight goes to our neighbors.',
        hours: '6 a.m. - 8 p.m. daily',
        dressCode: 'Casual',
      },
      {
        title: 'Slice Yard',
        picture: 'dining pizza',
        short: 'Square pizza by the slice',
        description:
          'Two days of rising, six minutes of fire. Pick a slice or take the whole tray to your room. Gluten-free bases are ready on request.',
        hours: '11 a.m. - 3 a.m. daily',
        dressCode: 'Casual',
      },
      {
        title: 'Cold Drip',
        picture: 'dining coffee',
        short: 'Slow coffee between two meetings',
        description:
          'Twelve hours drip into every bottle of cold brew. Beans change with the month. Oat and almond milk cost nothing extra.',
        hours: '6 a.m. - 6 p.m. daily',
        dressCode: 'Casual',
      },
    ],
  },
  MCR: {
    Restaurants: [
      {
        title: 'Harbor & Hearth',
        picture: 'dining fish',
        short: 'Day-boat fish and a driftwood fire',
        description:
          'The menu is written when the boats are in. Lobster is split and grilled over driftwood. Window tables look across the river to the hills.',
        hours: '5 p.m. - 10 p.m. daily',
        dressCode: 'Resort elegant',
      },
      {
        title: 'Osteria Bellamar',
        picture: 'dining pasta',
        short: 'Family recipes, long tables',
        description:
          'Big bowls for the middle of a long table, as it should be. The ragu takes eleven hours. Leave room for the cannoli.',
        hours: '4 p.m. - 10 p.m. daily',
        dressCode: 'Smart casual',
      },
      {
        title: 'Lotus & Reed',
        picture: 'dining noodles',
        short: 'Noodles, dumplings and a view of the pond',
        description:
          'Soup noodles for cold evenings and cold noodles for warm ones. Dumplings are folded in front of you. Tea is poured without end.',
        hours: '11 a.m. - 11 p.m. daily',
        dressCode: 'Casual',
      },
      {
        title: 'The Carving Room',
        picture: 'dining steak',
        short: 'Roasts carved at the table',
        description:
          'A silver trolley, a sharp knife and a very patient oven. Every roast comes with pudding and gravy. On Sundays we open at noon.',
        hours: '5 p.m. - 10 p.m., closed Tuesdays',
        dressCode: 'Resort elegant',
      },
    ],
    Casual: [
      {
        title: 'Pine Street Diner',
        picture: 'dining breakfast',
        short: 'Booths, pie and bottomless coffee',
        description:
          'Red booths, blue plates and four kinds of pie. Breakfast never ends here. The jukebox takes requests for free.',
        hours: 'Open 24 hours',
        dressCode: 'Casual',
      },
      {
        title: 'Clamshell Shack',
        picture: 'dining burger',
        short: 'Fried clams, rolls and burgers',
        description:
          'Paper baskets of clams, buttered rolls and burgers with everything. Eat on the deck when the sun is out. Dogs are welcome there.',
        hours: '11 a.m. - 9 p.m. daily',
        dressCode: 'Casual',
      },
      {
        title: 'Smoke & Barrel',
        picture: 'dining barbecue steak',
        short: 'Low smoke, long tables, local beer',
        description:
          "Brisket rests for an hour before the first slice. Twenty taps pour beer from within a day's ride. Ask for the burnt ends early.",
        hours: '12 p.m. - 11 p.m. daily',
        dressCode: 'Casual',
      },
    ],
    Lounges: [
      {
        title: 'Reedwater Lounge',
        picture: 'dining cocktail',
        short: 'Low light beside the indoor falls',
        description:
          'Deep chairs, a short list of long drinks and the sound of water. Light bites are served until one. The fireplace is lit from October.',
        hours: '3 p.m. - 1 a.m. daily',
        dressCode: 'Smart casual',
      },
      {
        title: 'The Copper Still',
        picture: 'dining whisky cocktail',
        short: 'Two hundred whiskies and one good ice pick',
        description:
          'From island smoke to orchard sweetness, poured neat or over hand-cut ice. Tastings start at six on Fridays. Guests are 21 or older.',
        hours: '4 p.m. - 2 a.m. daily',
        dressCode: 'Smart casual',
      },
      {
        title: 'Starboard Piano Bar',
        picture: 'dining piano cocktail',
        short: 'Two pianos, your songs',
        description:
          'Two players, one stage and a bowl for your requests. Singing along is expected. Tables go quickly on weekends.',
        hours: '7 p.m. - 2 a.m., Thursday to Sunday',
        dressCode: 'Smart casual',
      },
    ],
    'Quick Bites': [
      {
        title: 'First Light Coffee',
        picture: 'dining coffee',
        short: 'The earliest cup in the house',
        description:
          'Open before the first bus leaves. Beans are roasted nine miles from here. Refills are half the price.',
        hours: '5 a.m. - 5 p.m. daily',
        dressCode: 'Casual',
      },
      {
        title: 'Sugar Birch Bakery',
        picture: 'dining bakery',
        short: 'Maple buns and birthday cakes',
        description:
          'Maple buns at seven, birthday cakes by noon the next day. Everything is baked behind the glass. The line moves fast.',
        hours: '6 a.m. - 9 p.m. daily',
        dressCode: 'Casual',
      },
      {
        title: 'Greens & Grains',
        picture: 'dining salad',
        short: 'Bowls that keep you going',
        description:
          'Build a bowl or trust ours. Grains are cooked all day long and never reheated. Take one along on the river walk.',
        hours: '10 a.m. - 8 p.m. daily',
        dressCode: 'Casual',
      },
    ],
  },
};

/**
 * The start of each restaurant's slug, without slashes at either end, because `toOffer` and the
 * links add them. For MCR it is one level deeper than the list page, whose own slug is
 * `dining-and-nightlife`.
 */
const paths = { SVR: 'dining', MCR: 'dining-and-nightlife/dining' };
/**
 * Kept as strings, since they are joined with the other digits and not added to them.
 */
const areaCodes = { SVR: '702', MCR: '617' };

/** The restaurants by the view of the list page that they stand on. */
export function diningOffers(siteCode: SiteCode): Record<string, Offer[]> {
  // The counter starts anew with each call, so a restaurant gets the same number every time the
  // offers are built. Both properties begin at 110 and are told apart by the area code. With
  // thirteen restaurants each, the numbers run from 110 to 122; they have to stay at three digits
  // for the phone number to keep its ten.
  let number = 110;
  // "Amber & Rye", the first at SVR, gets the slug `dining/amber-and-rye` and the phone number
  // 7025550110; "Harbor & Hearth", the first at MCR, gets
  // `dining-and-nightlife/dining/harbor-and-hearth` and 6175550110. Because `booking` is set for
  // every restaurant, each teaser card carries a "Book Now" link. The function advances `number`,
  // so it must run exactly once for each restaurant.
  const toOffer = (restaurant: Restaurant): Offer => ({
    ...restaurant,
    slug: `${paths[siteCode]}/${kebab(restaurant.title)}`,
    productType: 'Dining',
    phone: `${areaCodes[siteCode]}5550${number++}`,
    menu: `{local}/site/menus/${kebab(restaurant.title)}`,
    booking: `{local}/site/reserve/${kebab(restaurant.title)}`,
  });
  const views = Object.entries(restaurants[siteCode]);
  // The lists are mapped view by view in table order, and the phone numbers follow that order:
  // "Mesa Cantina", the eighth at SVR, gets 117. A restaurant inserted in the middle therefore
  // shifts the numbers of all that come after it.
  return Object.fromEntries(views.map(([view, list]) => [view, list.map(toOffer)]));
}

export function diningPages(siteCode: SiteCode): Entry[] {
  // Built once and used for both the list and the single pages. The keys are still the names of
  // the views, which `listPage` needs.
  const views = diningOffers(siteCode);
  // The title also decides the address of the list page: `kebab` writes "&" as "and", which gives
  // `dining` for SVR and `dining-and-nightlife` for MCR. A new title would move the page.
  const title = siteCode === 'SVR' ? 'Dining' : 'Dining & Nightlife';
  // Fourteen entries for either property: the list page first, then the thirteen restaurant pages
  // in table order. On the list page a restaurant's card appears in two views, "All" and that of
  // its group, but its own page is made only once, because the pages come from the groups and not
  // from the views of the finished list.
  return [
    listPage({ title, slug: kebab(title), productType: 'Dining' }, views),
    ...Object.values(views).flatMap((offers) => offers.map((offer) => venuePage(siteCode, offer))),
  ];
}
