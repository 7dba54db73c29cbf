/*
 * Draws a heart that adds a product to the guest's favourites or takes it out. `useFavorite` holds
 * the state and the toggling; this component turns them into an icon, a label and a press.
 */
import { Image, type ImageStyle, type StyleProp, TouchableOpacity, type ViewStyle } from 'react-native';
import { chosen } from '../../platform/spoken';
import type { FavoriteProduct } from '../app/records/favorites';
import { images } from '../assets/images';
import { useFavorite } from './useFavorite';

type Props = {
  data: FavoriteProduct;
  buttonStyles?: StyleProp<ViewStyle>;
  iconStyles?: StyleProp<ImageStyle>;
  /** The product's name. */
  accessibilityLabel?: string;
  /**
   * Runs on adding and on removing alike and is not told which it was.
   */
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
  const { isFavorite, toggleFavorite } = useFavorite(data);
  // The label names what a press will do, not the current state: "favorite Spa" on an empty heart,
  // and with "un" put before it, "unfavorite Spa" on a filled one.
  const label = accessibilityLabel === undefined ? 'favorite' : `favorite ${accessibilityLabel}`;

  const toggle = () => {
    toggleFavorite();
    onPressCallback?.();
  };

  return (
    <TouchableOpacity
      testID="common_favorite_btn"
      accessibilityRole="button"
      {...chosen(isFavorite)}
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
