/*
 * Checks the pure rules behind the offers screen: which tabs the flags and the property give,
 * which tab a link or the last visit leads to, and which offers count as on sale on a fixed day.
 */
import { moment } from '../../../utils/moment';
import { filterOffersByDate } from './offersOnSale';
import { linkedIndex, visibleTabsOf } from './tabs';

it.each([
  [{}, 'SVR', ['My Offers', 'Promotions']],
  [{ offersTab: null, promoTab: null }, 'MCR', ['Hotel Offers']],
  [{ offersTab: '', promoTab: '' }, 'SVR', ['My Offers']],
  [{ offersTab: false, promoTab: true }, 'MCR', ['Promotions']],
  [{ offersTab: 0, promoTab: false }, 'MCR', []],
])('with the flags %j at %s the tabs are %j', (flags, site, labels) => {
  expect(visibleTabsOf(flags, site).map(({ label }) => label)).toEqual(labels);
});

// These flags leave one tab, promotions at index 0. A link to the hidden offers tab gives -1 even
// though the last index 0 is valid, and a last index of 1 gives -1 because no tab is there.
it.each([
  ['promotions', -1, 0],
  ['offers', 0, -1],
  ['other', 0, 0],
  [undefined, undefined, -1],
  [undefined, 1, -1],
])('with the promotions alone, the link %s and the last tab %s lead to %s', (text, last, index) => {
  expect(linkedIndex(visibleTabsOf({ offersTab: false }, 'MCR'), text, last)).toBe(index);
});

describe('at noon of June 10 on a phone in Los Angeles', () => {
  beforeEach(() => {
    // Los Angeles is seven hours behind UTC in June, so 19:00Z is noon there.
    jest.spyOn(Date, 'now').mockReturnValue(Date.parse('2026-06-10T19:00:00Z'));
    moment.tz.setDefault('America/Los_Angeles');
  });
  afterEach(() => moment.tz.setDefault());

  // Whole days are compared, so an end at midnight of June 10 still counts. The end at 06:00Z does
  // not: in Los Angeles that is 23:00 on June 9.
  it.each([
    [{}, true],
    [{ siteCode: 'aLL' }, true],
    [{ siteCode: 'MCR' }, false],
    [{ siteCode: undefined }, false],
    [{ sellBeginDate: '2026-06-10T00:00:00' }, true],
    [{ sellBeginDate: '2026-06-10T08:00:00' }, true],
    [{ sellBeginDate: '2026-06-11T00:00:00' }, false],
    [{ sellEndDate: '2026-06-10T00:00:00' }, true],
    [{ sellEndDate: '2026-06-10T06:00:00Z' }, false],
    [{ sellEndDate: undefined }, false],
  ])('an offer with %j is on sale: %s', (change, isShown) => {
    const offer = {
      siteCode: 'SVR',
      sellBeginDate: '2026-06-01T00:00:00',
      sellEndDate: '2026-07-01T00:00:00',
      ...change,
    };
    expect(filterOffersByDate([offer], 'SVR')).toHaveLength(Number(isShown));
  });
});
