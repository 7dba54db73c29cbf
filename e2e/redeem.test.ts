import assert from 'node:assert/strict';
import { enter, openLink, road, signIn } from './road.ts';

road("a member reads an offer's terms and redeems it on the booking engine's page", async (walk) => {
  const { page, received } = walk;
  const webPage = page.frameLocator('iframe');
  const closeWebPage = async () => {
    await page.getByTestId('web_view_close_btn').click();
    await page.getByTestId('web_view_container').waitFor({ state: 'detached' });
  };
  await enter(walk);
  await signIn(walk);
  await openLink(page, 'com.solmere.mobileapp://offers');
  await page.getByTestId('offer_list_container').getByText('Two Nights for Members').click();

  await page.getByTestId('offer_detail_openurl_btn').click();
  await webPage.getByText('Each offer can be used once').waitFor();
  await closeWebPage();

  await page.getByTestId('offer_detail_redeem_btn').click();
  await webPage.getByText('Member rates for Jane').waitFor();
  await closeWebPage();
  await page.getByTestId('offer_detail_promoinfo').getByText('STAY20').waitFor();

  const landings = await received('/booking/ibe/landing.aspx');
  const texts = landings.map(({ query }) => Buffer.from(query.paramkey, 'hex').toString());
  assert.deepEqual(texts, ['solmereid=70000001&offer=STAY20&promo=MEMBER20']);
});
