/*
 * Tests the benefits screen through the store and a simulated server, and the benefit table by
 * itself. The screen tests count requests to prove that stored data is used again, and they change
 * the property to prove that old data is not shown. Closing and opening the screen is the way to
 * start another load, so order matters: the server's answers and store changes must be set before
 * the screen opens again.
 */
import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { PROPERTY_CHANGED } from '../../../app/constants/ownActionTypes';
import type { RewardBenefitGroup } from '../../../app/records/content';
import { updateSelectedSettings } from '../../../app/store/commonActions';
import { getStore } from '../../../app/store/StoreHolder';
import { received, startSignedIn, turn } from '../../../testing/actions';
import { showScreens } from '../../../testing/screens';
import { navigateToPage, navigationRef } from '../../../utils/navigation';
import { BenefitTable } from './BenefitTable';
import { RewardsBenefitsScreen } from './RewardsBenefitsScreen';

const show = () => showScreens({ rewards_benefits: RewardsBenefitsScreen }, ['rewards_benefits']);
/**
 * Going back first takes the screen away, so that navigating to it mounts it anew and starts its
 * load. The callback runs in between, while the screen is closed, and does nothing by default.
 */
const reopen = async (between = () => {}) => {
  await act(() => navigationRef.goBack());
  await act(between);
  await act(() => navigateToPage(navigationRef, 'rewards_benefits'));
};

it('shows a visitor the tiers and the tables, and reads them once', async () => {
  // The visitor is not signed in but holds a guest token, which is the one that the gateway
  // request must carry.
  startSignedIn({
    auth: { login: { status: false } },
    common: { guestResponse: { token_type: 'Bearer', access_token: 'visitor' } },
  });
  await show();
  await screen.findByText('Suite upgrade (1)');
  // Tiers in the middle show a range, while the last one shows its lower end with a plus.
  expect(screen.getByTestId('rewardbenefits_tier_credits_valuetext_1')).toHaveTextContent('10,000 - 49,999');
  expect(screen.getByTestId('rewardbenefits_tier_credits_valuetext_3')).toHaveTextContent('250,000+');
  expect(screen.queryByTestId('rewardbenefits_tiercard_container')).toBeNull();

  await reopen();
  // The counts cover both visits. Three content requests and one gateway request in total mean
  // that the second visit found what it needed in the store.
  expect(await received('/content-system')).toHaveLength(3);
  expect((await received('/gateway')).map(({ headers }) => headers.authorization)).toEqual([
    'Bearer visitor',
  ]);
});

it('shows nothing of the other property when the reload fails, and everything after another try', async () => {
  startSignedIn();
  await show();
  await screen.findByText('(3) For one car a stay.');
  // Set after the first load has succeeded, so that the reload for the new property is the one
  // that fails.
  await turn('/content-system', { status: 500 });
  await reopen(() => {
    // Both changes happen while the screen is closed, so the load that starts on opening already
    // runs for the new property.
    getStore().dispatch({ type: PROPERTY_CHANGED, payload: { siteCode: 'MCR', by: 'drawer' } });
    getStore().dispatch(updateSelectedSettings({ siteCode: 'MCR' }));
  });
  const retry = await screen.findByTestId('rewardbenefits_retry_btn');
  expect(screen.queryByText(/Suite upgrade|For one car/)).toBeNull();

  // Lifts the forced failure; without this the retry would fail as well.
  await fetch('http://localhost/sandbox/switches', { method: 'DELETE' });
  await fireEvent.press(retry);
  await screen.findByText('Ferry tickets');
  await screen.findByText('(1) When the room is ready. We call you.');
});

it('asks again for notes that alone are missing', async () => {
  // The empty list still counts as loaded tables, because the check looks at the record and its
  // site code and not at the number of groups. One request remains, the one for the notes.
  startSignedIn({ wallet: { benefits: { siteCode: 'SVR', rewardsBenefitData: [] } } });
  await show();
  await screen.findByText('(3) For one car a stay.');
  expect(await received('/content-system')).toHaveLength(1);
});

it('draws a table with its own column headings, and each cell by its kind', async () => {
  // Derives the type from the value: a string becomes a "Text" field, and true or false a
  // "Boolean" one.
  const field = (Value: string | boolean) => ({
    Type: typeof Value === 'string' ? 'Text' : 'Boolean',
    Value,
  });
  const item = (Title: string, ...[Label, Coral, Pearl, Onyx]: (string | boolean)[]) => ({
    Title,
    Fields: { Label: field(Label), Coral: field(Coral), Pearl: field(Pearl), Onyx: field(Onyx) },
  });
  // The header's own "A", "B" and "C" must not appear. The row covers the three kinds of cell:
  // false is empty, "10%" is text and true is a dot.
  const Items = [
    item('Header', 'Casino', 'A', 'B', 'C'),
    item('Row', 'SPA CREDIT, FREECREDIT, RIVOVIZIVIZ', false, '10%', true),
  ];
  await render(<BenefitTable group={{ Items } as RewardBenefitGroup} />);

  expect(screen.getByTestId('benefit_table_header')).toHaveTextContent('CasinoCoralPearlOnyx');
  const row = screen.getByTestId('benefit_table_row_1');
  expect(row).toHaveTextContent('SPA CREDIT, FREECREDIT, COMPDOLLARS10%');
  expect(within(row).getByTestId('benefit_table_column_element_dot')).toHaveStyle({
    backgroundColor: '#000000',
  });
  // Styles may be nested arrays, so they are searched as JSON text. "CREDIT" after "SPA " stays
  // plain, which leaves the one in "FREECREDIT" and the one drawn for the marker.
  const slanted = row.queryAll(({ props }) => JSON.stringify(props.style ?? '').includes('italic'));
  expect(slanted).toHaveLength(2);
  expect(slanted[0]).toHaveTextContent('CREDIT');
});
