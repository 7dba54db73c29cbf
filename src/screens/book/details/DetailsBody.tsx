/*
 * Shows the icon row and the texts of a product, and handles the presses on its icons. Values come
 * from the loaded details where there are any and otherwise from the `data` the page was opened
 * with, so the body can render before loading ends. Each press is reported through
 * setAnalyticAction, and the handlers that lead away from the page also stop the playing videos
 * first or on the way.
 */
import { Text, View } from 'react-native';
import { AppConstants } from '../../../app/constants/AppConstants';
import { BookStyles } from '../../../styles/BookStyles';
import { showPhoneCallDialog } from '../../../utils/dialogs';
import { useScreenNavigation } from '../../../utils/navigation';
import {
  checkLocationPermission,
  goToSettingsAlertWayfinding,
  toggleWayFinding,
} from '../../../utils/wayfinding';
import { useFavorite } from '../../../widgets/useFavorite';
import { eventShowType, setAnalyticAction } from './events';
import { stopVideos } from './handOff';
import { IconRow } from './IconRow';
import { getContentTitle, isBookingAllowed, type ProductPage } from './product';

/** The content below the banner: the icons, the title, the opening hours and the description. */
export function DetailsBody({ page }: { page: ProductPage }) {
  const { data, details, settings, pageSettings, isFromDining } = page;
  const navigation = useScreenNavigation();
  // Both ids are passed, since the record from the list and the loaded one may carry different
  // ones. The second is undefined until the details are there.
  const ids = [data.sitecore_id, details?.sitecore_id];
  const { isFavorite, toggleFavorite } = useFavorite(details?.isFromDeepLink ? details : data, ids);

  const title = getContentTitle(details);
  // All three fields come from the same record. Once details exist, an empty description there
  // falls back to their own short description, not to the one in `data`.
  const { description, short_description, product_type } = details ?? data;
  const hours = details?.operational_hours;
  // `||` rather than `??`, so an empty number in the details also gives way to the contact number.
  const phoneNumber = details?.phone_number || data.contact_number;
  const firstSlide = details?.carousel_content?.[0];
  // Affects spacing alone: a wider gap under the title, 12 instead of 8, and the line above the
  // description.
  const isTable = isFromDining || isBookingAllowed(page);

  const onPressLocator = () => {
    const place = details?.location_coordinates ?? '';
    // `kind` changes the event's name: for the show type 'Dining' a known place gives
    // `solmere_action_dining_details_locator`, a missing one
    // `solmere_error_dining_details_locator`.
    const outcome = place
      ? { linkName: 'Wayfinding' }
      : ({ linkName: AppConstants.DINING_ANALYTICS.LINK_NOT_SETUP, kind: 'error' } as const);
    setAnalyticAction(page, { name: 'Locator', type: 'Icon', ...outcome });
    stopVideos();
    // Kept as a function because it has two users: it runs at once when the permission is there,
    // and is otherwise handed to the settings alert.
    const showWay = () => {
      if (pageSettings) toggleWayFinding(settings?.siteId ?? '', pageSettings, place, navigation);
    };
    // The alert is the second argument of `then`, so it answers a rejected permission check and
    // not an error thrown by showWay.
    checkLocationPermission().then(showWay, () => goToSettingsAlertWayfinding(showWay, navigation));
  };

  const onPhoneClick = (number: string) => {
    stopVideos();
    showPhoneCallDialog(number);
    setAnalyticAction(page, { name: 'Phone', type: 'Icon', linkName: data.contact_number });
  };

  const onPressFavorite = () => {
    toggleFavorite();
    // Named here because the default would put `_details` in the middle. 'Night Life' gives
    // `solmere_action_nightlife_favorite`, the same for adding and removing.
    const event = `solmere_action_${eventShowType(page)}_favorite`;
    setAnalyticAction(page, { name: 'Favorite', type: 'Icon', linkName: 'Favorite', event });
  };

  return (
    <View testID="book_details_body_container">
      <IconRow
        idPrefix="book_details"
        title={title}
        marginTop={firstSlide?.mobile_video_source || firstSlide?.desktop_video_source ? 20 : 40}
        onLocator={data.location_coordinates ? onPressLocator : undefined}
        onPhone={phoneNumber ? () => onPhoneClick(phoneNumber) : undefined}
        onFavorite={onPressFavorite}
        isFavorite={isFavorite}
      />
      <View style={BookStyles.containerBookDetailsContent}>
        <Text
          testID="book_details_body_title"
          style={[
            BookStyles.textShowTitle,
            { marginBottom: isTable ? 12 : 8 },
            (isFromDining || product_type?.toLowerCase() === 'casino') && { fontSize: 20 },
          ]}
        >
          {title}
        </Text>
        {hours && typeof hours === 'string' ? (
          <Text style={BookStyles.textBookOperationalHour}>{hours}</Text>
        ) : null}
        {(isTable || data.product_type?.toUpperCase() === AppConstants.BOOK_MENU.DINING) && (
          <View style={[BookStyles.separatorLine, { marginBottom: 20 }]} />
        )}
        <Text testID="book_details_body_description" style={BookStyles.textBookDescription}>
          {description || short_description || ''}
        </Text>
      </View>
    </View>
  );
}
