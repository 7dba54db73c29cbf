import { randomUUID } from 'node:crypto';
import { now } from '../clock.ts';
import { endpointRoutes } from '../endpoints.ts';
import { json, type SandboxRequest } from '../frame.ts';
import { at, resort, type SiteCode } from '../resort.ts';
import { guestOf } from './identity.ts';

const offers = [
  {
    offerCode: 'STAY20,WINTER',
    offerDisplayName: 'Two Nights for Members',
    offerDescription: 'Stay two nights and save 20% on your room, with breakfast for two.',
    offerBusinessSegment: 'HOT',
    rateCode: 'MEMBER20',
    picture: 'offers/room-suite-morning.jpg',
  },
  {
    offerCode: 'DINE50',
    offerDisplayName: '$50 Dining Credit',
    offerDescription: 'Enjoy a $50 credit at any restaurant of the resort during your next stay.',
    offerBusinessSegment: 'FNB',
    rateCode: '',
    picture: 'offers/dining-table-wine.jpg',
  },
  {
    offerCode: 'SPADAY',
    offerDisplayName: 'A Day at the Spa',
    offerDescription: 'One treatment of 50 minutes and the use of the baths for the whole day.',
    offerBusinessSegment: 'SPA',
    rateCode: '',
    picture: 'offers/spa-garden.jpg',
  },
];

const playerOffers = ({ query, origin }: SandboxRequest) => {
  const siteCode = query.siteCode as SiteCode;
  const own = resort.guests.some(({ playerId }) => playerId === query.playerId) ? offers : [];
  return json({
    getPlayerOffers: own.map(({ picture, ...offer }) => ({
      ...offer,
      siteCode,
      sellBeginDate: at(siteCode, -7, '00:00'),
      sellEndDate: at(siteCode, 60, '23:59'),
      PromoPanelURL: picture,
      promoPanelURL: picture,
      desktop_hero_image: picture,
      promoTermsURL: `${origin}/site/offer-terms.html`,
    })),
  });
};

const promotions = [
  {
    id: 'spin-1',
    promotionId: 9001,
    name: 'Daily Spin',
    description: 'Spin the wheel once a day for free credit and dining rewards.',
    type: 'WHEEL',
    hasGeoFenceEnabled: false,
    picture: 'casino-wheel',
  },
  {
    id: 'race-1',
    promotionId: 9002,
    name: 'Slot Race',
    description: 'Play your favorite slots and climb the leaderboard. The first five places win.',
    type: 'LEADERBOARD',
    hasGeoFenceEnabled: false,
    picture: 'casino-slots',
  },
  {
    id: 'drop-1',
    promotionId: 9003,
    name: 'Weekend Prize Drop',
    description: 'Open a gift on the casino floor every Saturday and Sunday.',
    type: 'PICK',
    hasGeoFenceEnabled: true,
    picture: 'casino-gifts',
  },
  {
    id: 'race-2',
    promotionId: 9004,
    name: 'Grand Leaderboard',
    description: 'A thousand players and ten prizes. The standings are shown on the property.',
    type: 'LEADERBOARD',
    hasGeoFenceEnabled: true,
    picture: 'casino-wheel',
  },
  ...['Spring Race', 'Midnight Race', 'Autumn Race'].map((name, index) => ({
    id: `race-${index + 3}`,
    promotionId: [9012, 9014, 9015][index],
    name,
    description: 'Every point of the week counts for the leaderboard.',
    type: 'LEADERBOARD',
    hasGeoFenceEnabled: false,
    picture: 'casino-slots',
  })),
];

const players = ['Alice Adams', 'Bob Brown', 'Carol Clark', 'David Davis', 'Emma Evans', 'Frank Foster'];

/**
 * The calling guest is listed fourth, tied with the third; in promotion 9004 with its thousand players, 120th.
 * Promotions 9011 to 9017 have their last digit as their status, and the first two have no players yet.
 */
function leaderboard({ query, headers }: SandboxRequest) {
  const guest = guestOf(headers.authorization);
  const isGrand = query.promotionId === '9004';
  const status = Number(/^901([1-7])$/.exec(query.promotionId)?.[1] ?? 3);
  const isUpcoming = status <= 2;
  const names = Array.from({ length: isGrand ? 999 : players.length }, (_, place) => ({
    playerId: String(80000001 + place),
    name: players[place % players.length],
  }));
  if (guest)
    names.splice(isGrand ? 119 : 3, 0, {
      playerId: guest.playerId,
      name: `${guest.firstName} ${guest.lastName}`,
    });
  const records = (isUpcoming ? [] : names).map(({ playerId, name }, place) => {
    const [firstName, lastName] = name.split(' ');
    const tie = place === 2 || place === 3;
    const rank = tie ? 3 : place + 1;
    return { playerId, firstName, lastName, rank, tie, score: (isGrand ? 1_200_000 : 12000) - rank * 850 };
  });
  return json({
    records,
    topPlayersNumber: isGrand ? 10 : 5,
    playerRecord: records.find(({ playerId }) => playerId === guest?.playerId) ?? null,
    onProperty: query.geofencing !== 'true' || Number(headers['x-geo-latitude']) !== 0,
    banner: 'First place wins $1,000 in free credit',
    startDateTime: at('MCR', isUpcoming ? 2 : -2, '10:00'),
    endDateTime: at('MCR', status === 5 || status === 6 ? -1 : 5, '22:00'),
    status,
  });
}

/** It grows by five dollars a minute, and somebody wins it every day. */
function jackpots() {
  const minutes = Math.floor(now() / 60_000) % (24 * 60);
  return json({ Details: { prog_01w: { display_value: String(712_345 + minutes * 500) } } });
}

const tableRoutes = endpointRoutes({
  OFFERS_DATA: playerOffers,

  EVERI_PROMOTION_LIST: ({ params, origin }) => {
    const pictureOf = (name: string) =>
      `${origin}/assets/promotions/${params.siteCode.toLowerCase()}-${name}.jpg`;
    return json({
      promotions: promotions.map(({ picture, ...promotion }) => ({
        ...promotion,
        tile: { url: pictureOf(picture) },
        desktop_hero_image: pictureOf(picture),
      })),
    });
  },

  EVERI_ACCESS_TOKEN: ({ origin }) => json({ baseUrl: `${origin}/promotions`, token: randomUUID() }),

  LEADERBOARD_DATA: leaderboard,
});

export const offersRoutes = { ...tableRoutes, 'GET /gateway/gaming/v1.0/progressive/jackpots': jackpots };
