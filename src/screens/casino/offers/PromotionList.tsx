/*
 * Shows the stored promotions and, if a feature flag allows them, the other casino's cards as one
 * list. `usePromotionsRead` starts the reads; the component takes the results from the store
 * through selectors, merges them into `entries` and picks the notice that goes with them. A parent
 * can ask for a read through the `onFocus` handle. Pressing a promotion opens its details, while
 * its icon button leads to the leaderboard, after a search for the guest's position if the
 * promotion is geofenced.
 */
import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { ANALYTICS_EVENT_NAME } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { ContentProduct } from '../../../app/records/content';
import type { Promotion } from '../../../app/records/offers';
import type { ScreenNavigation } from '../../../app/routes/RouteParams';
import { useAppSelector } from '../../../app/store/hooks';
import { images } from '../../../assets/images';
import { OffersStyles } from '../../../styles/OffersStyles';
import { setAnalyticsAction, setAnalyticsState, triggerAnalytics } from '../../../utils/analytics';
import { navigateToPage } from '../../../utils/navigation';
import { showLocationSettingsAlert } from '../../../utils/wayfinding';
import { ContentCard } from '../../../widgets/ContentCard';
import { ListNotice } from '../../../widgets/ListNotice';
import { OTHER_CASINO, openCasinoPromotion } from '../cardPresses';
import { hasLeaderboard, openLeaderboard } from '../leaderboard/access';
import { locateGuest, NO_REGION } from '../location';
import { PromoErrorScreen, PromoServerError } from '../PromoErrorScreen';
import { useLastPress } from '../useLastPress';
import { CardList, type ListHandle } from './CardList';
import { usePromotionsRead } from './usePromotionsRead';

const TEXTS = AppConstants.PROMOTIONS_OFFERS_ERROR_SCREEN;

/**
 * The two kinds are told apart by `'card' in entry`, so a promotion entry must not gain a `card`
 * key.
 */
type Entry = { promotion: Promotion } | { card: ContentProduct };
type Props = { navigation: ScreenNavigation; isActive: boolean; ref?: Ref<ListHandle> };

/** The casino's promotions and, after them, its other cards. */
export function PromotionList({ navigation, isActive, ref }: Props) {
  const promotionsList = useAppSelector((state) => state.offers.promotionsList);
  const hasFailed = useAppSelector((state) => state.offers.promoDataError);
  // Gives null while the flag is off, so cards still held in the store are neither listed nor
  // counted as a known answer.
  const otherCasino = useAppSelector(({ common, casino }) =>
    common.featureFlags.showCasinoPromotions ? casino.otherCasinoLandingData : null,
  );
  const showLeaderboard = useAppSelector((state) => state.common.featureFlags.showLeaderboard);
  const siteId = useAppSelector((state) => state.common.selectedSettingsAction?.siteId);

  const { isWaiting, getPromotionsData, onFocus } = usePromotionsRead(navigation, isActive);
  useImperativeHandle(ref, () => ({ onFocus }));
  useEffect(() => void setAnalyticsState('solmere_state_other_casino_landing'), []);

  const goToLeaderboardScreen = useLeaderboardShortcut(navigation);
  const goToPromotionDetails = (item: Promotion) => {
    const type = AppConstants.GENERAL_ANALYTICS.TEASER_CARD;
    setAnalyticsAction(
      { name: 'Promotions', type, linkName: item.name, linkId: item.id },
      'solmere_action_coralcard_promotions',
    );
    navigateToPage(navigation, 'promo_details', { item });
  };

  const look = {
    navigation,
    siteId,
    carouselImage: 'mobile_hero_image',
    titleMaxLine: 3,
    hideDescription: true,
  };
  // `type` follows the spread so that OTHER_CASINO replaces a type that the card brings itself.
  const renderCard = (entry: Entry) =>
    'card' in entry ? (
      <ContentCard
        {...look}
        data={{ ...entry.card, type: OTHER_CASINO }}
        onPressAction={openCasinoPromotion}
      />
    ) : (
      <ContentCard
        {...look}
        data={cardOf(entry.promotion)}
        onPressAction={() => goToPromotionDetails(entry.promotion)}
        showIconButtonItem={showLeaderboard && hasLeaderboard(entry.promotion)}
        iconButtonImageSrc={images.Leaderboard_Promotions}
        iconButtonLabel={AppConstants.VIEW_LEADERBOARD}
        onIconButtonPress={() => goToLeaderboardScreen(entry.promotion)}
      />
    );

  // A missing list counts as empty: two promotions and no other cards give two entries.
  const entries: Entry[] = [
    ...(promotionsList?.promotions ?? []).map((promotion) => ({ promotion })),
    ...(otherCasino?.casino_list ?? []).map((card) => ({ card })),
  ];
  // True once either source is in the store, even with an empty list. Until then the notice can
  // stay undefined instead of claiming that there are no promotions.
  const isKnown = Boolean(promotionsList || otherCasino);
  // The error notice needs an empty list and no running read. With three stored promotions a
  // failed refresh leaves them without it, and during a retry the waiting notice takes its place.
  const promoServerError = hasFailed && !isWaiting && !entries.length;

  return (
    <CardList
      testIDs={{ list: 'promotion_list_container', row: 'promotions_list_item_' }}
      hasPrompt={!promoServerError}
      entries={entries}
      notice={
        promoServerError ? (
          <PromoServerError onRetry={getPromotionsData} />
        ) : isWaiting ? (
          <ListNotice testID="promotion_list" status="waiting" onRetry={getPromotionsData} />
        ) : isKnown ? (
          <NoPromotions />
        ) : undefined
      }
      listStyle={OffersStyles.promotionContainer}
      emptyStyle={OffersStyles.promoEmptyList}
      onRefresh={getPromotionsData}
      renderCard={renderCard}
    />
  );
}

function useLeaderboardShortcut(navigation: ScreenNavigation) {
  const startPress = useLastPress();
  // Keeps the last position found across presses without causing a render. A promotion without a
  // geofence is opened with that position too, or with NO_REGION if none has been found yet.
  const region = useRef(NO_REGION);

  return async (promotion: Promotion) => {
    const isWanted = startPress();
    triggerAnalytics(ANALYTICS_EVENT_NAME.LEADERBOARD_VIEW_ICON_ACTION, {
      leaderboardId: promotion.promotionId,
      pageName: 'PromotionList',
    });
    if (promotion.hasGeoFenceEnabled) {
      const found = await locateGuest({
        source: 'PromoList',
        isWanted,
        onDenied: () => showLocationSettingsAlert(),
      });
      // Without a position the leaderboard stays closed, and the region from an earlier press is
      // kept.
      if (!found) return;
      region.current = found;
    }
    openLeaderboard(navigation, promotion, region.current);
  };
}

/**
 * Reshapes a promotion for the card. The tile's URL goes under `mobile_hero_image`, the name that
 * `look.carouselImage` holds, so change the two together.
 */
const cardOf = ({ name, tile, desktop_hero_image }: Promotion) => ({
  sitecore_id: '',
  onClickImageUrl: '',
  title: name,
  mobile_hero_image: tile?.url ?? '',
  desktop_hero_image,
});

const NoPromotions = () => (
  <PromoErrorScreen
    imageSrc={images.Promo_Offers_None}
    heading={TEXTS.NO_PROMOTIONS_OFFERS_ERRORS_HEADING}
    description={TEXTS.NO_PROMOTIONS_OFFERS_ERRORS_DESCRIPTION}
  />
);
