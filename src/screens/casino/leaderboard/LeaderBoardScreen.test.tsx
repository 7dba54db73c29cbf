/*
 * Checks the leaderboard's text helpers on their own and then the screen as a whole, with the
 * promotions service answering, failing or refusing. The screen cases set an answer, open the
 * screen and wait for a text that proves the answer has arrived. Refreshing and retrying go
 * through the real buttons, so a second answer has to be set before the press.
 */
import { act, screen } from '@testing-library/react-native';
import type { LeaderboardData } from '../../../app/records/offers';
import { turn, turnBack } from '../../../testing/actions';
import { PATIENT, press } from '../../../testing/book';
import { startAtMarivel } from '../../../testing/casino';
import { showScreens } from '../../../testing/screens';
import { LeaderBoardScreen } from './LeaderBoardScreen';
import { getDisplayName, getPromoStatusTitle } from './standings';

/**
 * The expected times lie four hours behind UTC, so 02:30 on June 12 becomes 10:30 p.m. on June 11,
 * and the date moves back with the hour.
 */
const dates = { startDateTime: '2026-06-10T14:00:00+00:00', endDateTime: '2026-06-12T02:30:00Z' };

it.each([
  [
    { ...dates, status: 2 },
    { title: 'Promo starts', when: { date: 'June 10, 2026', time: '10:00 a.m.' } },
  ],
  [
    { ...dates, status: 3 },
    { title: 'Promo ends', when: { date: 'June 11, 2026', time: '10:30 p.m.' } },
  ],
  [{ ...dates, status: 3, endDateTime: null }, { title: 'Promo ends' }],
  [{ ...dates, status: 7 }, { title: 'Promotion paused' }],
  [{ ...dates, status: 6 }, { title: 'Promotion ended' }],
  [{ ...dates, status: 9 }, { title: '' }],
  [{ ...dates, status: 0 }, null],
  [{ status: 3 }, null],
])('the banner of %j', (content, expected) => {
  const banner = getPromoStatusTitle(content);
  // A null banner stays null, and toEqual ignores an undefined when, so the rows without a time
  // need not mention it.
  expect(banner && { title: banner.title, when: banner.when }).toEqual(expected);
});

// The initial is taken from the start of the whole last name and put in upper case, so "de Vries"
// gives D. A missing first name leaves the space before the initial.
it.each([
  ['Ann', 'de Vries', 'Ann D.'],
  ['Ann', null, 'Ann'],
  [null, 'Lee', ' L.'],
])('shortens %s %s', (firstName, lastName, name) => {
  expect(getDisplayName({ firstName, lastName, rank: 1, score: 0 }, false)).toBe(name);
});

const ann = { playerId: '1', firstName: 'Ann', rank: 1, tie: true, score: 1234567 };
/**
 * This entry is the guest's own, as the "(me)" in the cases below shows. Its id is a number while
 * the other one is a string.
 */
const jane = { playerId: 70000001, firstName: 'Jane', rank: 1, tie: true, score: 90 };
const answer = async (body: LeaderboardData) => {
  await turnBack();
  await turn('GET /promotions', { status: 200, body });
};
const text = (words: string) => screen.findByText(words, {}, PATIENT);
const open = (hasGeofence = false) =>
  showScreens({ leaderboard_screen: LeaderBoardScreen }, [
    'leaderboard_screen',
    { extra: { promotionId: 9002, hasGeofence, region: { latitude: 0, longitude: 0 } } },
  ]);

beforeEach(() => void startAtMarivel());

it('pins the own standing while its row is out of view, also when a refresh has moved it', async () => {
  await answer({ records: [ann, jane], playerRecord: jane, topPlayersNumber: 1 });
  await open();
  await text('1,234,567');
  // Both have the first rank, but only one place is a top place.
  expect(screen.getByText('Ann')).toHaveStyle({ color: '#FFFFFF', fontWeight: '400' });
  expect(screen.getByText('Jane (me)')).toHaveStyle({ color: '#626262', fontWeight: '700' });

  // The test renderer does no layout, so the list reports nothing by itself and the handler is
  // called by hand with row 0 as the visible one.
  const { onViewableItemsChanged } = screen.getByTestId('leaderboard_list').props;
  await act(() => onViewableItemsChanged({ viewableItems: [{ index: 0 }] }));
  expect(screen.getByTestId('leaderboard_sticky_footer_rank')).toHaveTextContent('TIE');

  // The guest moves from position 1 to 0 while the last report still says that row 0 is visible,
  // so the pin must go without a further report.
  await answer({ records: [jane, ann], playerRecord: jane, banner: 'A car' });
  await press('leaderboard_getleaderboard_btn');
  await text('A car');
  expect(screen.queryByTestId('leaderboard_sticky_footer')).toBeNull();
});

it('pins the standing of a member outside the board without the gold of the top places', async () => {
  // The guest is missing from the records, so the position is -1. That is less than the one top
  // place, and a bare comparison would colour the pinned row as a winner's.
  await answer({ records: [ann], playerRecord: jane, topPlayersNumber: 1 });
  await open();
  await text('1,234,567');
  const { onViewableItemsChanged } = screen.getByTestId('leaderboard_list').props;
  await act(() => onViewableItemsChanged({ viewableItems: [{ index: 0 }] }));
  expect(screen.getByText('Ann')).toHaveStyle({ color: '#FFFFFF' });
  expect(screen.getByText('Jane (me)')).not.toHaveStyle({ color: '#FFFFFF' });
});

it('replaces the board when a refresh fails, and brings it back', async () => {
  await open();
  await text('Alice A.');
  await turn('GET /promotions', { status: 500 });
  await press('leaderboard_getleaderboard_btn');
  await text('Something went wrong.');
  // An onProperty of null must not withhold the board, as false does. Without records the column
  // titles and the prize stay away too, though the banner's title shows.
  await answer({ ...dates, status: 4, records: null, onProperty: null, banner: 'A car' });
  await press('promo_error_cta_btn');
  await text('Promotion paused');
  expect(screen.queryByText(/RANK|A car|Alice/)).toBeNull();
});

it('takes an answer with the status "error" for a failure', async () => {
  // The HTTP status is a success here, so the failure has to be recognised from the body.
  await turn('GET /promotions', { status: 200, body: { status: 'error' } });
  await open();
  await text('Something went wrong.');
});

it('withholds the board away from the property', async () => {
  await open(true);
  await text('This is only available while you are at Marivel Castamer.');
  // This notice offers neither a refresh nor a retry, which sets it apart from the failure screen.
  expect(screen.queryByText(/Refresh|TRY AGAIN|Alice/)).toBeNull();
});
