/*
 * Checks the rewards card in its full and its one-line form against a signed-in store with a
 * prepared wallet. The cases cover the amounts for each property, when the card stays away, the
 * way from a failure back to a balance, and the timing of the carousel.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { PointBalance } from '../app/records/rewards';
import { jane, startSignedIn } from '../testing/actions';
import { openRoutes, showScreens } from '../testing/screens';
import { navigateToPage, navigationRef } from '../utils/navigation';
import { RewardsBalanceCard } from './RewardsBalanceCard';

/**
 * Mixes numbers and numeric strings on purpose of the checks below, which expect both to be
 * formatted alike.
 */
const balance: PointBalance = {
  siteCode: 'SVR',
  playerId: jane.playerId,
  title: 'Pearl',
  tierPoints: '1234567',
  pointBalance: {
    rivoViziviz: 5,
    globalPoints: '5',
    velmoraPoints: '10',
    castamerPoints: 1000.1,
    pointBalance: 3200,
  },
};

const Compact = () => <RewardsBalanceCard title="" sourceScreen="Anywhere" hasReservation />;
const Full = () => <RewardsBalanceCard title="" sourceScreen="Anywhere" />;

/**
 * The wallet has to be in the store before the screens render, so sign-in comes first.
 */
function show(wallet: object, hasReservation = false, siteCode: 'SVR' | 'MCR' = 'SVR') {
  startSignedIn({ wallet }, siteCode);
  return showScreens({ Home: hasReservation ? Compact : Full }, ['Home']);
}
/**
 * The carousel hides the texts that are not its current one, so the query must include hidden
 * elements.
 */
const line = (position: number) =>
  screen.getByTestId(`text_carousel_item_${position}`, { includeHiddenElements: true });

// Restores the clock even when the test with fake timers fails halfway.
afterEach(() => jest.useRealTimers());

// Free credit depends on the property: SVR adds 5 + 10 = $15.00, MCR adds 5 + 1000.1 = $1,005.10.
// In the last row missing values and "n/a" count as zero, which leaves $2.00.
it.each<['SVR' | 'MCR', Partial<PointBalance>, string[]]>([
  ['SVR', {}, ['1,234,567 TIER CREDITS', '$5.00 COMPDOLLARS', '$15.00 FREECREDIT', '3,200 SLOT POINTS']],
  ['MCR', {}, ['1,234,567 TIER CREDITS', '$5.00 COMPDOLLARS', '$1,005.10 FREECREDIT', '3,200 SLOT POINTS']],
  [
    'SVR',
    { tierPoints: undefined, pointBalance: { velmoraPoints: 2, rivoViziviz: 'n/a' } },
    ['0 TIER CREDITS', '$0.00 COMPDOLLARS', '$2.00 FREECREDIT', '0 SLOT POINTS'],
  ],
])('tells the balances at %s of %j', async (siteCode, change, texts) => {
  await show({ pointBalanceProgressBar: { ...balance, ...change } }, false, siteCode);
  for (const [position, text] of texts.entries()) expect(line(position)).toHaveTextContent(text);
});

// The first row fails on the player id alone, as its balance is otherwise complete.
it.each([
  ['the balance of another guest', { pointBalanceProgressBar: { ...balance, playerId: '70000002' } }, false],
  ['a failure above the reservations', { pointBalanceProgressBarError: true }, true],
])('draws nothing for %s', async (_name, wallet, hasReservation) => {
  await show(wallet, hasReservation);
  expect(screen.queryByText(/Solmere Rewards/)).toBeNull();
});

// Pressing the tier text proves that the reloaded card has replaced the error box and reacts to a
// press.
it('loads a failed balance again on whatever screen, and then leads to the Rewards tab', async () => {
  await show({ pointBalanceProgressBarError: true });
  expect(screen.getByTestId('reward_card_error_message').props.children).toContain('Rewards.\nPlease');
  await fireEvent.press(screen.getByText('TRY AGAIN'));
  await fireEvent.press(await screen.findByText('PEARL TIER'));
  expect(openRoutes()?.at(-1)).toBe('Rewards');
});

it('goes round its texts only while its screen is in front', async () => {
  jest.useFakeTimers();
  await show({ pointBalanceProgressBar: balance }, true);
  const shownAfter = async (time: number) => {
    await act(() => jest.advanceTimersByTime(time));
    return [0, 1, 2, 3].find((position) => !line(position).props['aria-hidden']);
  };
  // The text changes every 5 seconds: after 4.9 s it is still 0, at 5 s it is 1, and three more
  // changes by 20 s lead past 3 back to 0.
  expect([await shownAfter(4900), await shownAfter(100), await shownAfter(15_000)]).toEqual([0, 1, 0]);
  // With another screen in front, a further 5 seconds must not move the carousel on.
  await act(() => navigateToPage(navigationRef, 'Rewards'));
  expect(await shownAfter(5000)).toBe(0);
});
