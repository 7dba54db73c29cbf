import { enter, type Road, road, signIn } from './road.ts';

const rewardsTab = ({ page }: Road) => page.getByRole('tab', { name: 'Rewards' });

road('a visitor is asked to sign in, and is back on the tab before after cancelling', async (walk) => {
  const { page } = walk;
  await enter(walk);
  const openSignIn = async () => {
    const opened = page.waitForEvent('popup');
    await rewardsTab(walk).click();
    return opened;
  };
  await (await openSignIn()).getByRole('link', { name: 'Cancel' }).click();
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();

  await (await openSignIn()).getByRole('button', { name: 'Continue' }).click();
  await page.getByText('Pearl Tier', { exact: true }).waitFor();
  await page.getByTestId('reward_summary_credit_1').getByText('$15.00').waitFor();
});

road('a member goes from a tile to its expirations, back, and on to the programme', async (walk) => {
  const { page } = walk;
  await enter(walk, 'SVR', 'android');
  await signIn(walk);
  await rewardsTab(walk).click();
  await page.getByTestId('reward_summary_credit_0').getByText('$35.50').click();
  await page.getByText('View Upcoming Expirations').click();
  await page.getByTestId('rivoviziviz_expiration_expirationamount_2_text').getByText('$17.75').waitFor();
  await page.goBack();
  await page.getByTestId('rewards_info_rivoviziviz_learn_more_cta').click();

  await page.getByTestId('rewardprogram_detail_section_1').click();
  await page.getByTestId('rewardprogram_detail_sections').getByText('rewards shop').click();
  await page.locator('iframe[src*="rewards-shop"]').waitFor();
});

road('at the second property the gauge fills too, and the benefits are its own', async (walk) => {
  const { page } = walk;
  await enter(walk, 'MCR');
  await signIn(walk, 'Mary');
  await rewardsTab(walk).click();
  await page.locator('[data-testid="reward_summary_progress_circle_tier"][aria-valuenow="36"]').waitFor();
  await page.getByTestId('reward_summary_benefits_cta').click();
  await page.getByText('Ferry tickets').waitFor();
  await page.getByTestId('reward_card_no_reservation_btn').last().click();
  await page.getByText('Ferry tickets').waitFor({ state: 'detached' });
  await page.getByText('Onyx Tier', { exact: true }).waitFor();
});
