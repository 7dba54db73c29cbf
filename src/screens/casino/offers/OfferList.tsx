/*
 * Loads the member's offers into the store and shows those that pass the date and property filter
 * as cards. Mounting, a return to the screen, a reconnect, a pull, a retry and a press on the
 * active tab all run the same getOfferData. The store holds the offers and the error flag, while
 * the local isAnswered tells a finished request from one still under way. Together they choose
 * what an empty list says.
 */
import { type Ref, useCallback, useEffect, useImperativeHandle, useState } from 'react';
import { checkConnection } from '../../../actions/common';
import { getOffersData, updateOfferErrorVal } from '../../../actions/offers';
import { ANALYTICS_EVENT_NAME, ANALYTICS_PAGE_NAME } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { PlayerOffer } from '../../../app/records/offers';
import type { ScreenNavigation } from '../../../app/routes/RouteParams';
import { useAppDispatch, useAppSelector } from '../../../app/store/hooks';
import type { AppThunk } from '../../../app/store/store';
import { images } from '../../../assets/images';
import { authorizationOf } from '../../../services/session';
import { OffersStyles } from '../../../styles/OffersStyles';
import { setAnalyticsAction } from '../../../utils/analytics';
import { showErrorRetryDialog } from '../../../utils/dialogs';
import { navigateToPage } from '../../../utils/navigation';
import { useOnReconnect } from '../../../utils/useOnReconnect';
import { ContentCard } from '../../../widgets/ContentCard';
import { ListNotice } from '../../../widgets/ListNotice';
import { PromoErrorScreen, PromoServerError } from '../PromoErrorScreen';
import { useOnRefocus } from '../useOnRefocus';
import { CardList, type ListHandle } from './CardList';
import { filterOffersByDate } from './offersOnSale';

const TEXTS = AppConstants.OFFERS_ERROR_SCREEN;

/** Resolves with whether a request was sent. */
const readOffers: AppThunk<Promise<boolean>> = async (dispatch, getState) => {
  // Without a connection nothing is sent and isAnswered stays false, so an empty list keeps the
  // waiting notice and doesn't claim that there are no offers.
  if (!(await dispatch(checkConnection()))) return false;
  const { login } = getState().auth;
  // Cleared before each request, so that a repeated failure changes the flag again and the effect
  // that watches it runs once more.
  dispatch(updateOfferErrorVal(false));
  await dispatch(getOffersData(login.playerId ?? '', authorizationOf(login)));
  return true;
};

type Props = { navigation: ScreenNavigation; ref?: Ref<ListHandle> };

/** The member's own offers. */
export function OfferList({ navigation, ref }: Props) {
  const dispatch = useAppDispatch();
  const offers = useAppSelector((state) => state.offers.offersList);
  const offerError = useAppSelector((state) => state.offers.offerDataError);
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  const [isAnswered, setIsAnswered] = useState(false);

  const getOfferData = useCallback(async () => {
    // Back to waiting during a reload. This shows just while the list is empty, since CardList
    // renders the notice only without entries.
    setIsAnswered(false);
    setIsAnswered(await dispatch(readOffers));
  }, [dispatch]);

  // `void` makes the effect return undefined; React would take a returned promise for a cleanup
  // function.
  useEffect(() => void getOfferData(), [getOfferData]);
  const hasReturned = useOnRefocus(getOfferData);
  useOnReconnect(getOfferData);
  // There is no dependency list, so the handle is made anew after each render, with the current
  // getOfferData.
  useImperativeHandle(ref, () => ({ onFocus: getOfferData }));

  useEffect(() => {
    // A failure on the first visit shows in the list alone. After a return the dialog asks as
    // well, which matters when older offers still fill the list and leave no room for the notice.
    if (!offerError || !hasReturned.current) return;
    const { ERROR_API_MESSAGE, ERROR_REQUEST_MESSAGE } = AppConstants;
    showErrorRetryDialog(ERROR_API_MESSAGE.TITLE, ERROR_REQUEST_MESSAGE, navigation, getOfferData);
  }, [offerError, hasReturned, navigation, getOfferData]);

  const goToOfferDetails = (offer: PlayerOffer) => {
    setAnalyticsAction(
      {
        name: 'Promotions',
        type: AppConstants.GENERAL_ANALYTICS.TEASER_CARD,
        linkName: offer.offerDisplayName,
        linkId: offer.offerCode,
        page: ANALYTICS_PAGE_NAME.OFFER_LISTS,
      },
      ANALYTICS_EVENT_NAME.APRIMO_PROMOTIONS,
    );
    // The details page gets its own copy of the offer: missing pictures become empty strings, and
    // the location comes from the selected property, not from the offer.
    const item = {
      ...offer,
      image: offer.PromoPanelURL ?? '',
      desktop_hero_image: offer.desktop_hero_image ?? '',
      title: offer.offerDisplayName,
      locationId: settings?.siteId,
      locationName: settings?.locationName,
    };
    navigateToPage(navigation, 'offer_details', { item });
  };

  // Holds for a list without an error. An empty list counts as "no offers" once the request has
  // been answered.
  const withoutOffers = isAnswered ? (
    <PromoErrorScreen
      imageSrc={images.Promo_Offers_None}
      heading={TEXTS.NO_OFFERS_ERRORS_HEADING}
      description={TEXTS.NO_OFFERS_ERRORS_DESCRIPTION}
    />
  ) : (
    <ListNotice testID="offer_list" status="waiting" onRetry={getOfferData} />
  );

  // The notice is chosen after filtering: if the server sends three offers and none passes
  // filterOffersByDate, the guest reads that there are no offers. An error comes before both other
  // notices.
  return (
    <CardList
      testIDs={{ list: 'offer_list_container', row: 'offer_list_item_' }}
      pageName="OffersPage"
      entries={filterOffersByDate(offers, settings?.siteCode)}
      notice={offerError ? <PromoServerError onRetry={getOfferData} /> : withoutOffers}
      listStyle={OffersStyles.offerListContainer}
      emptyStyle={OffersStyles.offerListEmptyContainer}
      onRefresh={getOfferData}
      renderCard={(offer) => (
        <ContentCard
          data={cardOf(offer)}
          carouselImage="mobile_hero_image"
          descriptionMaxLine={3}
          siteId={settings?.siteId}
          navigation={navigation}
          onPressAction={() => goToOfferDetails(offer)}
        />
      )}
    />
  );
}

/**
 * The picture goes under mobile_hero_image because that is the field carouselImage names. `||`
 * also skips an empty promoPanelURL: null or empty there, with "b.jpg" in PromoPanelURL, gives
 * "b.jpg".
 */
const cardOf = (offer: PlayerOffer) => ({
  ...offer,
  sitecore_id: '',
  onClickImageUrl: '',
  title: offer.offerDisplayName,
  mobile_hero_image: offer.promoPanelURL || offer.PromoPanelURL || '',
});
