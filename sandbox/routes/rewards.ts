/*
 * Serves the loyalty data of a guest: tier progress, expiring comp dollars and casino hosts. The
 * handlers look the guest up in the shared resort and derive the answer anew on each request, so
 * nothing is stored here. Balances and expirations answer 404 for a player id that no guest has.
 */
import { now } from '../clock.ts';
import { endpointRoutes } from '../endpoints.ts';
import { json } from '../frame.ts';
import { type Guest, resort } from '../resort.ts';

/**
 * Must stay in ascending order of `minTierValue`, because `pointBalance` takes the first row above
 * the guest's points as the next tier.
 */
const tiers = [
  { text: 'Coral', minTierValue: 0, maxTierValue: 9999, imageUrl: 'tiers/coral.png' },
  { text: 'Pearl', minTierValue: 10000, maxTierValue: 49999, imageUrl: 'tiers/pearl.png' },
  { text: 'Onyx', minTierValue: 50000, maxTierValue: 249999, imageUrl: 'tiers/onyx.png' },
  { text: 'Founder', minTierValue: 250000, maxTierValue: 9999999, imageUrl: 'tiers/founder.png' },
];

const benefits = {
  Coral: 'Earn DINING CREDIT with every stay.',
  Pearl: 'Enjoy a $50 DINING CREDIT and a $25 SPA CREDIT with every stay.',
  Onyx: 'Enjoy a $200 RESORT CREDIT with every stay.',
  Founder: 'Enjoy a $500 RESORT CREDIT with every stay.',
  INNER_CIRCLE: '',
};

/**
 * The ranking is the guest's own tier, while the next tier follows from the points alone. With
 * 12000 points the next is Onyx, 38000 away; with exactly 50000 it is already Founder, 200000
 * away. Above the last minimum there is no next tier, and the message for the highest one appears.
 */
function pointBalance({ tier, tierPoints, balance }: Guest) {
  // The inner circle is by invitation, and has no place among the tiers.
  const next = tiers.find(({ minTierValue }) => minTierValue > tierPoints);
  return {
    ranking: tier,
    nextRanking: next?.text ?? '',
    title: tier === 'INNER_CIRCLE' ? 'Inner Circle' : tier,
    rankingImageUrlMobile: `tiers/${tier.toLowerCase()}.png`,
    tierPoints,
    pointsToNextTier: next ? next.minTierValue - tierPoints : 0,
    nextTierMessage: next ? `tier credits to reach ${next.text}` : '',
    noProgressBarMessage: next ? '' : 'You have reached the highest tier.',
    benefitsDisclaimer: benefits[tier],
    pointBalance: balance,
  };
}

/** The last days of the next twelve months; half of the comp dollars ends in two months, the rest in five. */
function expirations({ balance }: Guest) {
  const today = new Date(now());
  return Array.from({ length: 12 }, (_, month) => {
    // Day 0 of a month is the last day of the one before, and a month past December rolls into the
    // next year. In July 2026, step 0 gives 31 July and step 6 gives 31 January 2027.
    const end = new Date(Date.UTC(today.getUTCFullYear(), today.getUTCMonth() + month + 1, 0));
    const [year, ...monthAndDay] = end.toISOString().slice(0, 10).split('-');
    // A balance of 100 shows $50.00 at steps 2 and 5 and $0.00 at the others.
    const amount = [2, 5].includes(month) ? balance.rivoViziviz / 2 : 0;
    return {
      expiryRunDate: [...monthAndDay, year].join('/'),
      compDollarBalance: amount.toLocaleString('en-US', { style: 'currency', currency: 'USD' }),
    };
  });
}

/** The casino hosts of each player, one a property. */
const hosts: Record<string, object[]> = {
  '70000001': [
    {
      siteId: 'SVR',
      hostId: 'H100',
      firstName: 'Paula',
      lastName: 'Stone',
      email: 'paula.stone@example.com',
      hostPhone: '7025550125',
      hostImage: '',
    },
  ],
};

const guestWith = (playerId: string) => resort.guests.find((guest) => guest.playerId === playerId);
const unknownPlayer = () => json({ message: 'No such player' }, 404);

export const rewardsRoutes = endpointRoutes({
  SITECORE_POINT_BALANCE: ({ params }) => {
    const guest = guestWith(params.playerId);
    return guest ? json(pointBalance(guest)) : unknownPlayer();
  },

  TIER_DETAILS: () => json({ tierConfigs: tiers }),

  COMP_DOLLAR_EXPIRATION: ({ query }) => {
    const guest = guestWith(query.playerId);
    return guest ? json({ compDollarExpirations: expirations(guest) }) : unknownPlayer();
  },

  // A player without hosts, even an unknown one, gets an empty list and no 404.
  WALLET_CORAL_CARD_HOST: ({ params }) => json({ hosts: hosts[params.playerId] ?? [] }),

  // The status is the text "true" or "false"; an empty or absent message gives "false".
  MESSAGE_CORAL_CARD_HOST: (request) => json({ status: String(Boolean(request.json().messageText)) }),
});
