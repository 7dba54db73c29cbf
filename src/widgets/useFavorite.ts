import { shallowEqual } from 'react-redux';
import type { FavoriteProduct } from '../app/records/favorites';
import { updateFavoriteData } from '../app/store/commonActions';
import { useAppDispatch, useAppSelector } from '../app/store/hooks';
import { setFavoriteList } from '../utils/favorites';

/**
 * The heart shows what is stored, so a write that fails leaves it as it was. A product may have been marked
 * under the id of its card or under that of its page.
 */
export function useFavorite(record: FavoriteProduct, otherIds: (string | undefined)[] = []) {
  const dispatch = useAppDispatch();
  const marked = useAppSelector(
    ({ common }) => common.favoriteListId.filter((id) => id === record.sitecore_id || otherIds.includes(id)),
    shallowEqual,
  );
  const isFavorite = marked.length > 0;

  function toggleFavorite() {
    for (const product of isFavorite ? marked.map((id) => ({ sitecore_id: id })) : [record]) {
      setFavoriteList(!isFavorite, product).then(
        ({ favoriteList, favoriteListId }) => dispatch(updateFavoriteData(favoriteList, favoriteListId)),
        // The failed write is already logged.
        () => {},
      );
    }
  }

  return { isFavorite, toggleFavorite };
}
