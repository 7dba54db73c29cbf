/*
 * Checks that hearts of the same product move together, that the choice is written to the phone's
 * storage, and that a failed write leaves them empty. Two hearts are rendered before each test,
 * and the first one is pressed.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import * as DBManager from '../app/preferences/DBManager';
import { getValueDB, PREF_KEYS } from '../app/preferences/PrefManager';
import { getStore } from '../app/store/StoreHolder';
import { startSignedIn } from '../testing/actions';
import { FavoriteButton } from './FavoriteButton';

const spa = { sitecore_id: 'spa', product_type: 'Experience' };

beforeEach(async () => {
  startSignedIn();
  // The two differ in `product_type` but share an id, so both must follow one press.
  await render(
    <Provider store={getStore()}>
      <FavoriteButton data={spa} accessibilityLabel="Spa" />
      <FavoriteButton data={{ ...spa, product_type: 'venue' }} accessibilityLabel="Spa" />
    </Provider>,
  );
});

/**
 * Looks the heart up at each press, as the element may have been rendered anew since.
 */
const press = () => fireEvent.press(screen.getAllByTestId('common_favorite_btn')[0]);

it('fills every heart of a product, remembers it and empties them again', async () => {
  await press();
  expect(await screen.findAllByLabelText('unfavorite Spa')).toHaveLength(2);
  // The ids are stored as JSON text, apart from the list of products checked below.
  expect(getValueDB(PREF_KEYS.FAVORITE_LIST_ID)).toBe('["spa"]');
  await press();
  expect(await screen.findAllByLabelText('favorite Spa')).toHaveLength(2);
  expect(getValueDB(PREF_KEYS.FAVORITE_LIST)).toBe('[]');
});

it('stays empty when the phone could not remember the product', async () => {
  jest.spyOn(DBManager, 'setValue').mockRejectedValue(new Error('full'));
  await press();
  expect(await screen.findAllByLabelText('favorite Spa')).toHaveLength(2);
});
