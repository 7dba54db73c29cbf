import { deepEqual, ok } from 'node:assert/strict';
import { road } from './road.ts';

road('the app starts and shows its first view', async ({ page, origin }) => {
  await page.goto(origin);
  await page.getByTestId('hotelapp_overlay').waitFor();
  ok(await page.title());
});

road(
  'a wide window shows the app in a frame of a phone',
  async ({ page, origin }) => {
    await page.goto(origin);
    const app = page.frameLocator('iframe');
    await app.getByTestId('terms_of_use_accept_btn').click();
    const card = await app.getByTestId('property_banner_SVR').boundingBox();
    ok(card && card.width < 400);

    await page.setViewportSize({ width: 412, height: 915 });
    deepEqual(await page.locator('iframe').boundingBox(), { x: 0, y: 0, width: 412, height: 915 });
  },
  { viewport: { width: 1280, height: 800 } },
);
