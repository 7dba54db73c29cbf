/*
 * Draws the row of optional buttons beside a card's title: a heart, a way-finding button, a phone
 * button and one that the list defines. The caller's flags switch them on, but some also need
 * data, such as a phone number or an image. The heart keeps its own state through
 * `FavoriteButton`, while the other buttons share the `IconButton` frame. Way-finding passes
 * through the location permission first, and a refusal opens a dialog through the store instead of
 * calling the list.
 */
import { type ReactNode, useState } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, TouchableOpacity } from 'react-native';
import { AppConstants } from '../app/constants/AppConstants';
import { permissionsDialogAction } from '../app/store/commonActions';
import { useAppDispatch } from '../app/store/hooks';
import { images } from '../assets/images';
import { SharedStyles } from '../styles/SharedStyles';
import { setAnalyticsAction } from '../utils/analytics';
import { showPhoneCallDialog } from '../utils/dialogs';
import { checkLocationPermission } from '../utils/wayfinding';
import type { CardProduct } from './cardProduct';
import { FavoriteButton } from './FavoriteButton';
import { LocatorIcon } from './LocatorIcon';

export type IconProps = {
  isfavoriteButtonShown?: boolean;
  isFavIconPaddingRight?: boolean;
  isLocatorButtonShown?: boolean;
  locatorPoiId?: string;
  /** Called once the app may know where the guest is. */
  locatorPressedAction?: (poiId: string | undefined, product: CardProduct) => void;
  /** Offers a call to products that have a number. */
  isShowDialerButton?: boolean;
  /**
   * Has no effect without `iconButtonImageSrc`.
   */
  showIconButtonItem?: boolean;
  iconButtonImageSrc?: ImageSourcePropType;
  iconButtonLabel?: string;
  onIconButtonPress?: () => void;
  /** The analytics event of the favourite and call buttons. */
  eventName?: string;
};

/**
 * `title` is the text the card shows, which may differ from `data.title`.
 */
type Props = IconProps & { data: CardProduct; title: string };

/** The small buttons beside a card's title. */
export function ContentCardIcons(props: Props) {
  const { data: product, title, eventName, iconButtonImageSrc, locatorPressedAction, locatorPoiId } = props;
  // `type` serves as the name of the favourite event; a carousel overwrites it on its products
  // with its own type.
  const { contact_number, sitecore_id: linkId, type: list } = product;
  const dispatch = useAppDispatch();
  // Whether the card has a heart is decided once, on mount.
  const [hasHeart] = useState(
    props.isfavoriteButtonShown && Boolean(product.onClickImageUrl || product.slug),
  );
  // The heart and the locator are labelled with the product's own title, the call button with the
  // shown one. With `mobile_page_title` "Spa" and `title` "The Spa" they read "favorite The Spa"
  // and "call Spa".
  const name = product.title ?? '';

  // The refusal handler is the second argument of `then`, not a `catch`, so an error thrown by
  // `locatorPressedAction` does not bring up the permission dialog.
  const locate = () =>
    checkLocationPermission().then(
      () => locatorPressedAction?.(locatorPoiId, product),
      () =>
        dispatch(
          permissionsDialogAction({
            isAllowLocation: false,
            type: 'location',
            message: AppConstants.LOCATION_PERMISSION_MESSAGE,
          }),
        ),
    );

  // The event is sent as soon as the dialog has been requested, so it counts presses and not calls
  // made.
  const call = (number: string) => {
    showPhoneCallDialog(number);
    setAnalyticsAction({ name: 'Phone', type: 'Icon', linkName: number, linkId }, eventName ?? '');
  };

  // The phone button ends in `: null` because an empty number would otherwise be left as a bare
  // string, which React Native accepts only inside a `Text`.
  return (
    <>
      {hasHeart && (
        <FavoriteButton
          data={product}
          buttonStyles={[SharedStyles.imageFavoriteIcon, props.isFavIconPaddingRight && styles.farFromEdge]}
          iconStyles={SharedStyles.favoriteIcon}
          accessibilityLabel={name}
          onPressCallback={() =>
            setAnalyticsAction({ name: list, type: 'Icon', linkName: 'Favorite', linkId }, eventName)
          }
        />
      )}
      {props.isLocatorButtonShown && (
        <IconButton onPress={locate}>
          <LocatorIcon label={name} styles={SharedStyles.locatorButton} />
        </IconButton>
      )}
      {props.isShowDialerButton && contact_number ? (
        <IconButton label={`call ${title}`} onPress={() => call(contact_number)}>
          <Image source={images.phone} style={SharedStyles.imagePhone} accessibilityLabel={`call ${title}`} />
        </IconButton>
      ) : null}
      {props.showIconButtonItem && iconButtonImageSrc && (
        <IconButton label={props.iconButtonLabel} onPress={props.onIconButtonPress}>
          <Image source={iconButtonImageSrc} style={SharedStyles.imagePhone} resizeMode="contain" />
        </IconButton>
      )}
    </>
  );
}

type IconButtonProps = { label?: string; onPress?: () => void; children: ReactNode };

/**
 * `label` may be missing, as with the locator, whose icon is given the name itself.
 */
const IconButton = ({ label, onPress, children }: IconButtonProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={label}
    hitSlop={10}
    style={styles.button}
    onPress={onPress}
  >
    {children}
  </TouchableOpacity>
);

/**
 * A button is 30 high, and its `hitSlop` of 10 on both sides brings the touch height to as much as
 * 50.
 */
const styles = StyleSheet.create({
  button: { height: 30, marginLeft: 16, justifyContent: 'center' },
  farFromEdge: { marginRight: 10 },
});
