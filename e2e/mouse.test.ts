/*
 * Drives a mouse over the lists of Home and checks that a drag moves a list without pressing the
 * card beneath, while a plain click still opens it. `drag` makes the gesture and `restsAt` waits
 * until the item has come to a stop at an exact left edge. The steps build on one another, as each
 * drag starts where the one before left the list.
 */
import { equal } from 'node:assert/strict';
import type { Locator } from 'playwright-core';
import { enter, road, signIn } from './road.ts';
import { setResortHour } from './stayRoad.ts';

/** Drags from the middle of what is given; a negative distance goes to the left. */
async function drag(from: Locator, distance: number) {
  const { mouse } = from.page();
  await from.hover();
  const { x = 0, y = 0, width = 0, height = 0 } = (await from.boundingBox()) ?? {};
  await mouse.down();
  await mouse.move(x + width / 2 + distance, y + height / 2, { steps: 5 });
  await mouse.up();
}

async function restsAt(item: Locator, left: number) {
  const isThere = ([element, x]: readonly [Element | null, number]) =>
    element?.getBoundingClientRect().x === x;
  await item.page().waitForFunction(isThere, [await item.elementHandle(), left] as const);
}

road(
  'a mouse drags the lists of Home without pressing a card, and a click still presses',
  async (walk) => {
    const { page } = walk;
    await setResortHour(page, 13);
    await enter(walk);
    await signIn(walk);
    const stay = (index: number) => page.getByTestId('mobile_itinerary_card_container').nth(index);
    const checkIn = page.getByLabel('CHECK IN-BUTTON');

    await drag(stay(0), -80);
    await restsAt(stay(1), 25);
    // Twenty pixels are too few to change the card, so the list falls back to the second stay.
    await drag(checkIn, -20);
    await restsAt(stay(1), 25);
    await drag(checkIn, 80);
    await restsAt(stay(0), 25);

    const venue = page.getByTestId('content_carousel_item_0').first();
    const { x: before = 0 } = (await venue.boundingBox()) ?? {};
    await drag(venue, -100);
    // This list rests where the drag leaves it: a venue that began at 25 has to end at -75.
    await restsAt(venue, before - 100);
    // A drag across text must not leave any of it selected.
    equal(await page.evaluate(() => String(getSelection())), '');

    // Neither list could be reached if a drag had opened a screen over Home.
    await venue.click();
    await page.getByText('RESERVE A TABLE').waitFor();
  },
  { hasTouch: false },
);
