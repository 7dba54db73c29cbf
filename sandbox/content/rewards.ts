/*
 * Builds the rewards page with its tables of benefits, and two JSON documents: one that explains
 * the programme and one for guests without a host. The page runs from `benefits` through `cell`
 * and `table` into two columns, with the footnotes below one of them. The documents are plain data
 * that take the house's name, desk and phones from `houses`.
 */
import type { SiteCode } from '../resort.ts';
import { container, type Entry, entry, flexPage, richText } from './entries.ts';

/** What the tiers Coral, Pearl and Onyx get: a text, a tick or nothing. */
type Benefit = [label: string, coral: string | boolean, pearl: string | boolean, onyx: string | boolean];
/**
 * The title of a table leads to its rows, in the order in which they are shown.
 */
type Column = Record<string, Benefit[]>;

/**
 * The tuple type holds each property to exactly two columns. Marks such as "(1)" are typed into
 * the labels and refer to `notes` below; nothing links the two, so they have to be renumbered
 * together. The asterisks around the Onyx values are part of the text and are passed on as they
 * are.
 */
const benefits: Record<SiteCode, [first: Column, second: Column]> = {
  SVR: [
    {
      Rooms: [
        ['Member rates', true, true, true],
        ['Late checkout', false, '1 p.m.', '**3 p.m.**'],
        ['Suite upgrade (1)', false, false, true],
      ],
      'Dining & Spa': [
        ['Off at our own restaurants', '5%', '10%', '**15%**'],
        ['Off spa treatments', false, '10%', '**20%**'],
        ['Priority seating', false, true, true],
      ],
    },
    {
      Casino: [
        ['Points for a dollar played', '1', '2', '**3**'],
        ['Birthday gift (2)', true, true, true],
        ['A host of your own', false, false, true],
      ],
      'Getting Around': [
        ['Free self-parking', false, true, true],
        ['Free valet parking (3)', false, false, true],
      ],
    },
  ],
  MCR: [
    {
      Rooms: [
        ['Member rates', true, true, true],
        ['Early check-in (1)', false, '1 p.m.', '**Noon**'],
        ['River view at no charge', false, false, true],
      ],
      Dining: [
        ['Off at our own restaurants', '5%', '10%', '**20%**'],
        ['Welcome drink', true, true, true],
      ],
    },
    {
      Casino: [
        ['Points for a dollar played', '1', '2', '**4**'],
        ['Drawing entries a week (2)', '1', '5', '**10**'],
      ],
      'Getting Around': [
        ['Free garage parking', false, true, true],
        ['Ferry tickets', false, '2', '**4**'],
      ],
    },
  ],
};

/**
 * The numbers restart for each property and follow the marks in its own tables: three for SVR, two
 * for MCR.
 */
const notes: Record<SiteCode, string[]> = {
  SVR: [
    '(1) When a suite is free on the day of arrival.',
    '(2) To be picked up at the rewards desk during the month of your birthday.',
    '(3) For one car a stay.',
  ],
  MCR: [
    '(1) When the room is ready. We call you.',
    '(2) Entries end on Sunday at midnight and do not carry over.',
  ],
};

/**
 * Text becomes a text cell, true a dot and false null, which keeps the place of the empty cell.
 * The row `['Late checkout', false, '1 p.m.', '**3 p.m.**']` gives a text, null and two more
 * texts.
 */
const cell = (value: string | boolean) => {
  if (typeof value === 'string') return { text: value };
  return value ? { item: 'dot' } : null;
};

/**
 * Takes the pairs that `Object.entries` makes of a column. The label is mapped like the other
 * cells, so each row has four: the label, then Coral, Pearl and Onyx. It also names the row's
 * entry.
 */
const table = ([title, rows]: [string, Benefit[]]) =>
  entry('OrTable', `Tier Benefits > ${title}`, {
    rowsCollection: rows.map((row) => entry('OrTableRow', row[0], { content: row.map(cell) })),
  });

/**
 * `placeOfNotes` counts from zero, whereas the names of the columns count from one: SVR's notes
 * stand in "Column 2", MCR's in "Column 1".
 */
export function rewardsPage(siteCode: SiteCode): Entry {
  // Each property keeps the notes under a column of its own.
  const placeOfNotes = siteCode === 'SVR' ? 1 : 0;
  // Each note is passed as an argument of its own. The block goes in after the tables of its
  // column.
  const bottomText = entry('MlRichText', 'Bottom Text', { content: richText(...notes[siteCode]) });
  const columns = benefits[siteCode].map((column, place) =>
    entry('MlColumn', `Tier Benefits > Column ${place + 1}`, {
      blocksCollection: [
        ...Object.entries(column).map(table),
        ...(place === placeOfNotes ? [bottomText] : []),
      ],
    }),
  );
  return flexPage(
    { title: 'Solmere Rewards', slug: 'solmere-rewards' },
    container('Solmere Rewards > Tier Benefits', ...columns),
  );
}

/**
 * `desk` finishes the sentence "Rewards desk, ...". `phones` is a single string with commas
 * between the numbers: two for SVR, one for MCR. The names also stand in `information.ts`, so a
 * new name has to be entered in both.
 */
const houses = {
  SVR: { name: 'Solmere Velmora', desk: 'beside the garden pool', phones: '7025550120,7025550121' },
  MCR: { name: 'Marivel Castamer', desk: 'across from the indoor falls', phones: '6175550120' },
};

/**
 * The two kinds of content differ only in `type`. A link is added by spreading a paragraph and
 * setting the `cta` fields beside it, as under "What points pay for".
 */
const paragraph = (content: string) => ({ type: 'text', content });
const bullet = (content: string) => ({ type: 'bullet', content });

/** Line breaks in these texts are escaped, as the editors' form leaves them. */
const programme = (siteCode: SiteCode) => ({
  header: {
    headerImage: { Url: `{local}/assets/${siteCode === 'SVR' ? 'pool' : 'river'}/rewards.jpg` },
    title: 'Solmere Rewards',
    description: `Stay, dine and play at ${houses[siteCode].name}, and the house gives something back.`,
  },
  highlyRewarding: {
    title: 'Highly Rewarding',
    content: 'One card for both resorts.\\n\\nPoints from a dinner here pay for a night there.',
  },
  sections: [
    {
      title: 'Earning',
      sectionDetails: [
        {
          title: 'Where points come from',
          sectionDetailsContent: [
            paragraph('Show your card, or the one in this app, when you pay.'),
            bullet('Rooms: five points for a dollar.'),
            bullet('Restaurants, spa and shops: three points for a dollar.'),
            bullet('Casino: by the game and the time you play.'),
          ],
        },
      ],
    },
    {
      title: 'Spending',
      sectionDetails: [
        {
          title: 'What points pay for',
          sectionDetailsContent: [
            {
              ...paragraph('Rooms, dinners, treatments and everything in the'),
              ctaText: 'rewards shop',
              ctaUrl: '{local}/site/rewards-shop',
              ctaViewTitle: 'REWARDS SHOP',
            },
          ],
        },
        {
          title: 'How long they last',
          sectionDetailsContent: [paragraph('Twelve months from your last visit.')],
        },
      ],
    },
    {
      title: 'Moving Up',
      sectionDetails: [
        {
          title: 'Coral, Pearl and Onyx',
          sectionDetailsContent: [
            paragraph('Tier credits count from January to December. Your new tier starts the next day.'),
          ],
        },
      ],
    },
  ],
});

/**
 * The hours are rich text like the notes, but only the `json` part is used here, while the notes
 * pass on the whole result. The hours and the picture are the same for both properties.
 */
const hostDesk = (siteCode: SiteCode) => ({
  host_na_description: 'You have no host of your own yet. Our hosts at the rewards desk are glad to help.',
  host_na_location: `Rewards desk, ${houses[siteCode].desk}`,
  host_na_phone: houses[siteCode].phones,
  host_na_hours_title: 'Hours',
  host_na_hours_message: richText(
    'Monday to Thursday: 10 a.m. - 8 p.m.',
    'Friday to Sunday: 10 a.m. - midnight',
  ).json,
  host_na_image: '{local}/assets/lounge/rewards-desk.jpg',
});

/**
 * Both names are fixed and the same for each property; only the data differs.
 */
export const rewardsDocuments = (siteCode: SiteCode): Entry[] => [
  entry('SmJsonType', 'Solmere Rewards Learn More', { data: programme(siteCode) }),
  entry('SmJsonType', 'Wallet Coral Card No Host', { data: hostDesk(siteCode) }),
];
