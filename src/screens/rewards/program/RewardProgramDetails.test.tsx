/*
 * Tests the rewards programme screen with a stored document, with a fetched one and with a request
 * that fails. The stored cases hold the request open for good, so what is on the screen can come
 * from the store alone. The others prepare the server's answer before the screen is shown, because
 * the request starts when the screen mounts.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import type { RewardsProgramme } from '../../../app/records/rewards';
import * as content from '../../../content/fetchContent';
import { startSignedIn, turn } from '../../../testing/actions';
import { openRoutes, showScreens } from '../../../testing/screens';
import { navigationRef } from '../../../utils/navigation';
import { RewardProgramDetails } from './RewardProgramDetails';

const ID = 'rewardprogram_detail';
const show = () => showScreens({ reward_program_details: RewardProgramDetails }, ['reward_program_details']);

/** The store holds the document from an earlier visit; the new request never brings one. */
function showStored(learnMoreRewardsDetails: RewardsProgramme | null) {
  startSignedIn({ wallet: { learnMoreRewardsDetails } });
  // The promise stays pending on purpose: an answer, good or bad, could replace the stored
  // document during the test. The mock must be in place before the screen mounts.
  jest.spyOn(content, 'fetchDocument').mockReturnValue(new Promise(() => {}));
  return show();
}

// A missing document and an empty title both give the built-in text, while a header without a
// title field gives an empty one. The last case checks that the marker is shown as the reward's
// name.
it.each<[RewardsProgramme | null, string]>([
  [null, 'LEARN MORE'],
  [{ header: { title: '' } }, 'LEARN MORE'],
  [{ header: {} }, ''],
  [{ header: { title: 'More VADURODOZO' } }, 'More FREECREDIT'],
])('titles %j with "%s"', async (programme, title) => {
  await showStored(programme);
  expect(screen.getByTestId(`${ID}_header_title`)).toHaveTextContent(title);
  expect(screen.queryByTestId(`${ID}_nonlogged_container`)).toBeNull();
});

it('opens a section by its toggle, with bullets and links only where they are asked for', async () => {
  // The first item has a link text but no address, so its link must not appear. The second is
  // typed "Bullet" with a capital, so it must get no dot.
  const sectionDetailsContent = [
    { type: 'bullet', content: 'One', ctaText: 'no address' },
    {
      type: 'Bullet',
      content: 'See the',
      ctaText: 'list',
      ctaUrl: 'https://site.example/documents/a',
      ctaViewTitle: 'LIST',
    },
  ];
  await showStored({ sections: [{ title: 'Spending', sectionDetails: [{ sectionDetailsContent }] }] });
  // Sections start closed, and a closed panel does not render its children, so the text cannot be
  // found yet.
  expect(screen.queryByText(/One/)).toBeNull();
  await fireEvent.press(screen.getByTestId(`${ID}_section_0`));
  // The texts of both paragraphs are joined without a gap, which is why "One" runs straight into
  // "See".
  expect(screen.getByTestId(`${ID}_section_details_0`)).toHaveTextContent('• OneSee the list.');

  await fireEvent.press(screen.getByText('list'));
  expect(navigationRef.getCurrentRoute()?.params).toMatchObject({
    extra: {
      headerTitle: 'LIST',
      targetUrl: expect.stringContaining('embedded=true&url=https://site.example/documents/a'),
    },
  });
});

it('skips the nulls that an editor left in the lists, and shows a number as a text', async () => {
  startSignedIn();
  // There is a null at each level of the lists. The test IDs below end in 0 although the real
  // parts stand second in their lists, so the nulls must be gone before positions are counted.
  const sectionDetails = [null, { sectionDetailsContent: [null, { content: 'One' }] }];
  const data = { header: { title: 2026 }, sections: [null, { title: 'Spending', sectionDetails }] };
  await turn('/content-system', {
    status: 200,
    body: { data: { smJsonTypeCollection: { items: [{ data }] } } },
  });
  await show();
  await fireEvent.press(await screen.findByTestId(`${ID}_section_0`));
  expect(screen.getByTestId(`${ID}_section_details_0`)).toHaveTextContent('One');
  expect(screen.getByTestId(`${ID}_header_title`)).toHaveTextContent('2026');
});

it('has its own texts when the document fails, and leads a visitor to the benefits', async () => {
  // No access token is set, which brings up the teaser with its link. The stored title "Old" is
  // there to show that a failed request puts the built-in title in its place.
  startSignedIn({
    auth: { login: { status: false } },
    wallet: { learnMoreRewardsDetails: { highlyRewarding: { title: 'Old' } } },
  });
  await turn('/content-system', { status: 500 });
  await show();
  await screen.findByText('Highly Rewarding');
  await fireEvent.press(screen.getByText('BENEFITS'));
  expect(openRoutes()?.at(-1)).toBe('rewards_benefits');
});
