/*
 * Runs changes to the favourites against the preference storage and checks the lists that come
 * back. The cases cover changes started at the same time, removal under another type, a product
 * without an id and a write that fails. Both stored lists are reset before each test, because they
 * would otherwise carry over.
 */
import * as NewRelicLogger from '../app/log/NewRelicLogger';
import * as DBManager from '../app/preferences/DBManager';
import { PREF_KEYS, setValueDB } from '../app/preferences/PrefManager';
import { init } from '../app/store/StoreHolder';
import { createAppStore } from '../app/store/store';
import { setFavoriteList } from './favorites';

const spa = { sitecore_id: 'spa', product_type: 'Experience' };
const show = { sitecore_id: 'show', product_type: 'show' };
const grill = { sitecore_id: 'grill', product_type: 'Dining' };
/**
 * The form in which a product is kept: its type replaced by the group title, and the site code
 * added.
 */
const marked = (product: object, product_type: string) => ({ ...product, product_type, property: 'SVR' });

beforeEach(async () => {
  init(createAppStore);
  await setValueDB(PREF_KEYS.FAVORITE_LIST, '');
  await setValueDB(PREF_KEYS.FAVORITE_LIST_ID, '');
});

test('quick presses are all kept, each product once', async () => {
  // The changes run one after another, so the fourth answer holds the result of all four. Adding
  // `spa` again first removes it, which leaves three products with `spa` last; hence the sorted
  // comparison.
  const [, , , last] = await Promise.all([spa, show, grill, spa].map((one) => setFavoriteList(true, one)));
  expect(last.favoriteListId.toSorted()).toEqual(['grill', 'show', 'spa']);
  expect(last.favoriteList).toHaveLength(3);
  expect(last.favoriteList).toEqual(
    expect.arrayContaining([
      { category_title: 'Experiences', products_list: [marked(spa, 'Experiences')] },
      { category_title: 'Shows', products_list: [marked(show, 'Shows')] },
      { category_title: 'Dining', products_list: [marked(grill, 'Dining')] },
    ]),
  );
});

test('a product leaves the group that holds it, whatever type it comes with', async () => {
  await setFavoriteList(true, show);
  await setFavoriteList(true, spa);
  // The type `venue` would point to the group Venues, yet the product is found by its id in
  // Experiences, and the emptied group goes too.
  expect(await setFavoriteList(false, { ...spa, product_type: 'venue' })).toEqual({
    favoriteList: [{ category_title: 'Shows', products_list: [marked(show, 'Shows')] }],
    favoriteListId: ['show'],
  });
});

test('a product without an id changes nothing and is answered all the same', async () => {
  const before = await setFavoriteList(true, spa);
  expect(await setFavoriteList(true, { product_type: 'show' })).toEqual(before);
});

test('after a change that could not be stored the next one works', async () => {
  jest.spyOn(NewRelicLogger, 'sendNewRelicLog').mockResolvedValue();
  // One write fails, once. That change rejects for its own caller, while the next runs normally
  // and finds no trace of `spa`.
  jest.spyOn(DBManager, 'setValue').mockRejectedValueOnce(new Error('full'));
  await expect(setFavoriteList(true, spa)).rejects.toThrow('full');
  expect((await setFavoriteList(true, show)).favoriteListId).toEqual(['show']);
});
