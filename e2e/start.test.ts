import { ok } from 'node:assert/strict';
import { road } from './road.ts';

road('the app starts and shows its first view', async ({ page, origin }) => {
  await page.goto(origin);
  await page.getByTestId('hotelapp_overlay').waitFor();
  ok(await page.title());
});
