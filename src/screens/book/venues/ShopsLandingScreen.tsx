/*
 * Lists the shops held in the store as cards sorted by title, with a row for the opening hours
 * ahead of them. The rows are derived from the store record, which useListLoad is given
 * fetchShopList to fill. Its load function also serves pull to refresh and the retry in the notice
 * shown for an empty list. A press on a card goes to openShop, and a press on its pin goes to
 * locate.
 */
import { useEffect, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { fetchShopList } from '../../../actions/venues';
import { ANALYTICS_EVENT_NAME, ANALYTICS_PAGE_NAME } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { ContentProduct } from '../../../app/records/content';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { useAppSelector } from '../../../app/store/hooks';
import { Colors } from '../../../styles/Colors';
import { SharedStyles } from '../../../styles/SharedStyles';
import { setAnalyticsAction, setAnalyticsState } from '../../../utils/analytics';
import { useBackHeader } from '../../../utils/useBackHeader';
import { toggleWayFinding } from '../../../utils/wayfinding';
import { ContentCard } from '../../../widgets/ContentCard';
import { ListNotice } from '../../../widgets/ListNotice';
import { PullToRefresh } from '../../../widgets/PullToRefresh';
import { useListLoad } from '../../../widgets/useListLoad';
import { openShop } from './cardPresses';
import { LetterList } from './LetterList';
import { ShopHours } from './ShopHours';

/**
 * A single shared object, so renderRow can recognise this row by identity. A shop that happens to
 * be titled '#' is still drawn as a card.
 */
const HOURS_ROW: ContentProduct = { title: '#', sitecore_id: '', onClickImageUrl: '' };

/** Compares by character code, so upper case sorts before lower case. */
function byTitle(one: ContentProduct, other: ContentProduct) {
  // A missing title counts as an empty string and so sorts to the front.
  const [a, b] = [one.title ?? '', other.title ?? ''];
  // For 'Bakery' against 'Zebra' this is 0 - 1 = -1, and equal titles give 0.
  return Number(a > b) - Number(a < b);
}

/** The shops of the property from A to Z. */
export function ShopsLandingScreen({ route, navigation }: ScreenProps<'shops'>) {
  const record = useAppSelector((state) => state.shops.shopListAction);
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  const shops = record?.shop_list;
  // The list is copied first because sort works in place and the array belongs to the store.
  // Without shops even the hours row is left out, since one row would keep ListEmptyComponent from
  // showing.
  const rows = useMemo(() => (shops?.length ? [HOURS_ROW, ...[...shops].sort(byTitle)] : []), [shops]);
  // An empty list counts as present here; a missing one does not.
  const { status, load } = useListLoad(fetchShopList, shops !== undefined);
  useEffect(() => void setAnalyticsState('solmere_state_shops_landing'), []);
  useBackHeader({ route, navigation }, AppConstants.HEADER_TITLE.SHOPS);

  function locate(linkId = '') {
    setAnalyticsAction(
      {
        name: 'Locator',
        type: 'Icon',
        linkName: 'Wayfinding',
        linkId,
        page: ANALYTICS_PAGE_NAME.SHOP_LANDING,
      },
      ANALYTICS_EVENT_NAME.SHOPS_LANDING_LOCATOR_ACTION,
    );
    // Without selected settings the press is still reported, but no map opens.
    if (settings) toggleWayFinding(settings.siteId ?? '', settings, linkId, navigation);
  }

  function renderRow(shop: ContentProduct, index: number) {
    const hasHours = settings?.ShowShopHours;
    // The hours row stays in the list when hours are switched off and merely renders nothing, so
    // the indexes of the shops do not shift.
    if (shop === HOURS_ROW) return hasHours ? <ShopHours hours={record?.operational_hours_detail} /> : null;
    // Index 0 is the hours row and index 1 the first shop, so dividers begin at index 2: three
    // shops get two lines.
    return (
      <>
        {hasHours && index > 1 && <View style={styles.line} />}
        <View style={styles.card}>
          <ContentCard
            data={shop}
            navigation={navigation}
            isLocatorButtonShown={Boolean(shop.location_coordinates)}
            locatorPoiId={shop.location_coordinates}
            locatorPressedAction={locate}
            descriptionMaxLine={3}
            onPressAction={openShop}
            carouselImage="desktop_hero_image"
          />
        </View>
      </>
    );
  }

  return (
    <View testID="shops_landing_container" style={SharedStyles.container}>
      <LetterList
        rows={rows}
        renderRow={renderRow}
        ListEmptyComponent={<ListNotice testID="shops_landing" status={status} onRetry={load} />}
        refreshControl={<PullToRefresh onRefresh={load} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: 25, paddingVertical: 18 },
  line: { alignSelf: 'center', width: 60, height: 1, backgroundColor: Colors.MONOCHROME_5 },
});
