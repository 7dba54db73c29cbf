/*
 * Renders the jackpot cards against canned service answers and reads the amount from the
 * odometer's accessibility label while a fake clock moves on. A counting case sets the answer
 * before it mounts the card, because the first poll goes out on mounting, and then advances the
 * time with pass(). The expected amounts follow from the one-minute poll period, over which the
 * counter spreads the cents it still has to add.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { getStore } from '../../../app/store/StoreHolder';
import { images } from '../../../assets/images';
import { received, turn, turnBack } from '../../../testing/actions';
import { startAtVelmora } from '../../../testing/book';
import { showScreens } from '../../../testing/screens';
import { navigateToPage, navigationRef } from '../../../utils/navigation';
import { initialSlots } from './digits';
import { NoOdometerCard } from './NoOdometerCard';
import { OdometerCard } from './OdometerCard';

const JACKPOTS = '/gateway/gaming';
const bare = { sitecore_id: '1', onClickImageUrl: '', title: 'Tidewell' };
const data = {
  ...bare,
  mobile_hero_image: 'https://example.com/1.jpg',
  desktop_hero_image: 'https://example.com/2.jpg',
};
const card = { data, isCard: true, carouselImage: 'mobile_hero_image', navigation: navigationRef };

/**
 * A null leaves Details without the jackpot's entry, which stands for an unknown amount and
 * differs from an amount of zero.
 */
async function answer(cents: number | null) {
  await turnBack();
  await turn(JACKPOTS, {
    status: 200,
    body: { Details: cents === null ? {} : { prog_01w: { display_value: `${cents}` } } },
  });
}
/**
 * Advancing the clock fires the timers; the second act then awaits received(), so that what those
 * timers asked for can reach the screen before the next check.
 */
async function pass(ms: number) {
  await act(() => jest.advanceTimersByTimeAsync(ms));
  await act(() => received());
}
const show = async (element: ReactElement) => {
  await showScreens({ Casino: () => element }, ['Casino']);
  await pass(0);
};
/**
 * Hidden elements count too, so the label can be read while another screen is on top. Without an
 * odometer the result is undefined.
 */
const shown = () =>
  screen.queryByTestId('odometer', { includeHiddenElements: true })?.props.accessibilityLabel;

beforeEach(() => {
  startAtVelmora();
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
});
afterEach(() => jest.useRealTimers());

it('counts the last five dollars of a card within a minute, and rests while the screen is away', async () => {
  await answer(712_345);
  await show(<OdometerCard {...card} />);
  // The count starts 500 cents short, at 711,845. A gap of 500 in 60,000 ms gives 120 ms a cent,
  // so the next 12 seconds add 100 cents.
  expect(shown()).toBe('$07,118.45');
  await pass(12_000);
  expect(shown()).toBe('$07,119.45');

  await act(() => navigateToPage(navigationRef, 'shops'));
  await pass(120_000);
  expect(shown()).toBe('$07,119.45');
  expect(await received(JACKPOTS)).toMatchObject([{ query: { SiteCode: 'SVR' } }]);

  await act(() => navigationRef.goBack());
  // The 400 cents left take 48 seconds, so after 70 the full amount stands and the count has
  // stopped there.
  await pass(70_000);
  expect(shown()).toBe('$07,123.45');
});

it('keeps the header counting through an unknown amount, a failure, a win and an amount below the floor', async () => {
  await answer(700_020);
  await show(<OdometerCard {...card} isCard={false} uri="https://example.com/1.jpg" />);
  expect(shown()).toBe('$07,000.00');
  await pass(30_000);
  expect(shown()).toBe('$07,000.10');

  // Each call begins halfway between two polls: the first 30 seconds reach the poll, the other 30
  // count for half a period. For 700,040 the gap from 700,000 is 40 cents at 1,500 ms each, so 20
  // cents are added.
  const next = async (cents: number | null) => {
    await answer(cents);
    await pass(30_000);
    await pass(30_000);
    return shown();
  };
  expect(await next(null)).toBe('$07,000.00');
  expect(getStore().getState().casino.isTidewellCounterError).toBe(true);
  expect(await next(700_040)).toBe('$07,000.20');
  expect(await next(700_010)).toBe('$07,000.05');
  expect(await next(500)).toBeUndefined();
  expect(await next(700_002)).toBe('$07,000.01');
});

it('counts on a card again after a win that left the jackpot empty', async () => {
  await answer(712_345);
  await show(<OdometerCard {...card} />);
  await answer(0);
  await pass(60_000);
  expect(shown()).toBeUndefined();
  await answer(700_020);
  await pass(60_000);
  expect(shown()).toBe('$07,000.00');
});

it('shows a card without the counter after a failure', async () => {
  await turn(JACKPOTS, { status: 500 });
  const onPressAction = jest.fn();
  await show(<OdometerCard {...card} onPressAction={onPressAction} />);
  expect(shown()).toBeUndefined();
  const picture = screen.getByLabelText('Tidewell');
  expect(picture.props.source).toMatchObject([{ uri: data.desktop_hero_image }]);
  await fireEvent.press(picture);
  expect(onPressAction.mock.calls).toEqual([[data, navigationRef]]);
});

it('keeps the last seven digits', () => {
  expect([12_345_678, 9_999_999 + 1].map((amount) => initialSlots(amount, 7).join(''))).toEqual([
    '2345678',
    '0000000',
  ]);
});

it("asks nothing for a teaser, which takes the second property's picture for a missing one", async () => {
  await show(<NoOdometerCard {...card} data={bare} />);
  const picture = screen.getByLabelText('marivel castamer logo');
  expect(picture.props.source).toMatchObject([images.default_image_mcr]);
  await fireEvent.press(picture);
  expect(await received(JACKPOTS)).toEqual([]);
});
