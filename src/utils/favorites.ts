/*
 * Keeps the guest's favourites in the preferences as two lists: products grouped by category, and
 * their ids alone. A change waits for the one before it, reads both lists, builds new ones and
 * writes them back. Without that queue, two quick presses could read the same state and the later
 * write would erase the earlier change.
 */
import { getRecordDB, PREF_KEYS, setValueDB } from '../app/preferences/PrefManager';
import type { FavoriteGroup, FavoriteProduct } from '../app/records/favorites';
import { getSiteCode } from './site';

type Favorites = { favoriteList: FavoriteGroup[]; favoriteListId: string[] };

/**
 * Keys are in lower case, as the lookup lowercases the type. A type that isn't here serves as its
 * own title, so "Dining" stays "Dining".
 */
const GROUP_TITLES = new Map([
  ['experience', 'Experiences'],
  ['show', 'Shows'],
  ['shop', 'Shops'],
  ['venue', 'Venues'],
]);

/**
 * The end of the queue, shared by all callers of this module.
 */
let lastChange: Promise<unknown> = Promise.resolve();

/** Adds or removes a favourite and resolves with both lists. Rejects if they could not be stored. */
export function setFavoriteList(isAdd: boolean, product: FavoriteProduct): Promise<Favorites> {
  // Each change starts from what the one before it has written.
  const change = lastChange.then(() => changeFavorites(isAdd, product));
  // The queue continues from a promise that can't reject, so one failed write doesn't block later
  // changes. The caller still gets `change` itself, with its error.
  lastChange = change.catch(() => {});
  return change;
}

async function changeFavorites(isAdd: boolean, product: FavoriteProduct): Promise<Favorites> {
  const stored: Favorites = {
    favoriteList: getRecordDB(PREF_KEYS.FAVORITE_LIST) ?? [],
    favoriteListId: getRecordDB(PREF_KEYS.FAVORITE_LIST_ID) ?? [],
  };
  const id = product.sitecore_id;
  // Without an id the product could never be found again, so nothing is written and the present
  // lists are the answer.
  if (!id) return stored;
  const changed = isAdd ? add(stored, product, id) : remove(stored, id);
  await setValueDB(PREF_KEYS.FAVORITE_LIST, JSON.stringify(changed.favoriteList));
  await setValueDB(PREF_KEYS.FAVORITE_LIST_ID, JSON.stringify(changed.favoriteListId));
  return changed;
}

function add(stored: Favorites, product: FavoriteProduct, id: string): Favorites {
  // Removing first keeps each id single. A product added again moves to the end, and to another
  // group if its type has changed.
  const { favoriteList, favoriteListId } = remove(stored, id);
  const type = product.product_type ?? '';
  const title = GROUP_TITLES.get(type.toLowerCase()) ?? type;
  const copy = { ...product, product_type: title, property: getSiteCode() };
  const group = favoriteList.find(({ category_title }) => category_title === title);
  // Changing the group in place is fine here, since `remove` has just built new groups and arrays.
  if (group) group.products_list.push(copy);
  else favoriteList.push({ category_title: title, products_list: [copy] });
  return { favoriteList, favoriteListId: [...favoriteListId, id] };
}

/** The same product may have been marked under another type, so every group is looked through. */
function remove({ favoriteList, favoriteListId }: Favorites, id: string): Favorites {
  return {
    favoriteList: favoriteList
      .map((group) => ({
        ...group,
        products_list: group.products_list.filter(({ sitecore_id }) => sitecore_id !== id),
      }))
      .filter(({ products_list }) => products_list.length > 0),
    favoriteListId: favoriteListId.filter((one) => one !== id),
  };
}
