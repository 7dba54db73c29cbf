import { Image, type ImageStyle, type StyleProp, TouchableOpacity, type ViewStyle } from 'react-native';
import type { FavoriteProduct } from '../app/records/favorites';
import { updateFavoriteData } from '../app/store/commonActions';
import { useAppDispatch, useAppSelector } from '../app/store/hooks';
import { images } from '../assets/images';
import { setFavoriteList } from '../utils/favorites';

type Props = {
  data: FavoriteProduct;
  buttonStyles?: StyleProp<ViewStyle>;
  iconStyles?: StyleProp<ImageStyle>;
  /** The product's name. */
  accessibilityLabel?: string;
  onPressCallback?: () => void;
};

/** The heart of a product: filled while it is one of the guest's favourites. */
export function FavoriteButton({
  data,
  buttonStyles,
  iconStyles,
  accessibilityLabel,
  onPressCallback,
}: Props) {
  const dispatch = useAppDispatch();
  const isFavorite = useAppSelector(({ common }) => common.favoriteListId.includes(data.sitecore_id ?? ''));
  const label = accessibilityLabel === undefined ? 'favorite' : `favorite ${accessibilityLabel}`;

  const toggle = () => {
    setFavoriteList(!isFavorite, data).then(
      ({ favoriteList, favoriteListId }) => dispatch(updateFavoriteData(favoriteList, favoriteListId)),
      // The refused write has been reported, and the heart stays as it is.
      () => {},
    );
    onPressCallback?.();
  };

  return (
    <TouchableOpacity
      testID="common_favorite_btn"
      accessibilityRole="button"
      hitSlop={12}
      style={buttonStyles}
      onPress={toggle}
    >
      <Image
        source={isFavorite ? images.favorite_selected : images.favorite}
        style={iconStyles}
        resizeMode="contain"
        accessibilityLabel={isFavorite ? `un${label}` : label}
      />
    </TouchableOpacity>
  );
}
