/*
 * Checks how a reward balance becomes text: the member's name, the tile amounts, the next tier's
 * target and the expiration line. The tables call the helpers directly, without rendering a
 * screen. The tile table alone signs a member in first, because the free credit shown differs by
 * site.
 */
import type { PointBalance } from '../../../app/records/rewards';
import { startSignedIn } from '../../../testing/actions';
import { expiringLineOf } from '../infoSheet/expirations';
import { creditsOf, getBannerText, progressOf, shownValueOf } from './summary';

// "Margarethe Lindqvist" has exactly 20 characters and stays whole; one more letter makes 21, and
// the first name shrinks to its initial.
it.each([
  [{ playerId: '1', firstName: 'MARGARETHE', lastName: 'lindqvist' }, 'Margarethe Lindqvist'],
  [{ playerId: '1', firstName: 'Margarethe', lastName: 'Lindqvists' }, 'M. Lindqvists'],
  [{ firstName: 'Jane', lastName: 'Doe' }, ''],
  [null, ''],
])('names the member %j', (profile, name) => expect(getBannerText(profile)).toBe(name));

/**
 * Strings and numbers are mixed on purpose of the sums below: the free credit is 5 + 10 = 15 at
 * SVR, but 5 + 0.1 = 5.1 at MCR.
 */
const amounts = {
  rivoViziviz: '1234.5',
  globalPoints: '5',
  velmoraPoints: '10',
  castamerPoints: 0.1,
  pointBalance: 12000,
};

it.each<['SVR' | 'MCR', PointBalance['pointBalance'], string[]]>([
  ['SVR', amounts, ['$1,234.50', '$15.00', '12,000']],
  ['MCR', amounts, ['$1,234.50', '$5.10', '12,000']],
  ['SVR', { rivoViziviz: 0, velmoraPoints: 3, pointBalance: 'n/a' }, ['$0.00', '$3.00', '']],
  ['SVR', undefined, ['', '', '']],
])('fills the tiles at %s from %j', (siteCode, given, shown) => {
  startSignedIn({}, siteCode);
  expect(creditsOf(given).map(shownValueOf)).toEqual(shown);
});

it.each([
  ['ONYX', 50000],
  ['Founder', undefined],
  [undefined, undefined],
])('finds the target of the next tier %s', (nextRanking, target) => {
  const tierConfigs = [{ text: 'Onyx', minTierValue: '50000', maxTierValue: 0, imageUrl: '' }];
  expect(
    progressOf({ siteCode: 'SVR', playerId: '1', nextRanking }, { tierConfigs }).nextTierTargetPoints,
  ).toBe(target);
});

// The first non-zero amount wins over earlier zero or null ones. If all are zero, the first entry
// is shown, and a date that cannot be parsed is printed as it came.
it.each([
  [{ '01/31/2025': '$0.00', '03/05/2025': '$1.10', '04/30/2025': '$2.00' }, '$1.10 Expiring March 5, 2025'],
  [{ '01/01/2025': '$0.00', '02/01/2025': '$0.00' }, '$0.00 Expiring January 1, 2025'],
  [{ 'end of May': '$3.00' }, '$3.00 Expiring end of May'],
  [{ '12/03/2025': null, '01/03/2026': '$2.00' }, '$2.00 Expiring January 3, 2026'],
  [{ '12/03/2025': null }, ''],
  [{}, ''],
])('tells the next expiration of %j', (byDate, line) => {
  const list = Object.entries(byDate).map(([expiryRunDate, compDollarBalance]) => ({
    expiryRunDate,
    compDollarBalance,
  }));
  expect(expiringLineOf(list)).toBe(line);
});
