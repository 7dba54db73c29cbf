/*
 * Shows an offer's picture, name, description and terms link, with a redeem button for the hotel
 * segment. Redeeming first asks a thunk for the booking URL, which takes a request, and then opens
 * it in the web view; the terms open there directly. Both paths record an analytics action just
 * before they navigate, and both make sure that this page is still the one in front.
 */
import { useEffect } from 'react';
import { ScrollView, Text, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { isAndroid } from '../../../../platform/system';
import { ANALYTICS_EVENT_NAME, ANALYTICS_PAGE_NAME } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { useAppDispatch, useAppSelector } from '../../../app/store/hooks';
import { OffersStyles } from '../../../styles/OffersStyles';
import { setAnalyticsAction, setAnalyticsState } from '../../../utils/analytics';
import { navigateToPage } from '../../../utils/navigation';
import { isFirstProperty } from '../../../utils/site';
import { getImage, isValidURL } from '../../../utils/url';
import { useBackHeader } from '../../../utils/useBackHeader';
import { useIsOpen } from '../../../utils/useIsOpen';
import { useTask } from '../../../utils/useTask';
import { Button } from '../../../widgets/Button';
import { PictureOrDefault } from '../PictureOrDefault';
import { fetchEncryptionApi, getPromoCode } from './redemption';

const { HEADER_TITLE, PROMOTIONS_ANALYTICS, SOLMERE_WALLET, TERMS_AND_CONDITIONS_TITLE } = AppConstants;

/** One of the member's offers. A hotel offer is redeemed on the booking engine's page. */
export function OfferDetailsScreen({ route, navigation }: ScreenProps<'offer_details'>) {
  const { item } = route.params.extra;
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  // A function and not a value, so that redeem can ask again after its wait.
  const isOpen = useIsOpen(navigation, route);
  // The redeem button goes through run, so that a second tap during the request does not start
  // another one.
  const { run } = useTask();

  useBackHeader({ route, navigation }, 'OFFER DETAILS');
  // The void makes the arrow function return undefined, because React would take a returned value
  // for a cleanup function. With no dependencies the page view is recorded once per mount.
  useEffect(() => void setAnalyticsState('solmere_state_coralcard_promotions_details'), []);

  // The fields that both analytics actions share; a missing name is sent as an empty string.
  const offerFields = { linkName: item.offerDisplayName ?? '', page: ANALYTICS_PAGE_NAME.OFFER_DETAILS };

  async function redeem() {
    // Gives null when nobody is signed in or the request failed. The thunk's side has already
    // shown a failure, so this function ends without a message of its own.
    const redemption = await dispatch(fetchEncryptionApi(item));
    // The member may have gone back or opened another offer during the request. Without the second
    // check the web view would come up over a page that did not ask for it.
    if (!redemption || !isOpen()) return;
    // Logs landingPage and not targetUrl, because the latter carries the authorization to redeem
    // and must stay out of analytics.
    setAnalyticsAction(
      { ...offerFields, name: 'Promotion Details', type: 'Button', linkId: redemption.landingPage },
      ANALYTICS_EVENT_NAME.CORAL_CARD_PROMOTIONS_REDEEM_ACTION,
    );
    navigateToPage(navigation, 'web_view', {
      headerTitle: HEADER_TITLE.REDEEM_OFFER,
      targetUrl: redemption.targetUrl,
      isEncryptCookie: true,
    });
  }

  function openUrl(targetUrl: string) {
    // After the first tap has navigated, the page is no longer focused, so a quick second tap
    // neither opens the terms twice nor records a second action.
    if (!navigation.isFocused()) return;
    setAnalyticsAction(
      {
        ...offerFields,
        name: PROMOTIONS_ANALYTICS.TERMS_AND_CONDITIONS,
        type: 'Link',
        linkId: item.offerCode ?? '',
      },
      ANALYTICS_EVENT_NAME.CORAL_CARD_PROMOTIONS_TERMS_ACTION,
    );
    navigateToPage(navigation, 'web_view', { targetUrl, headerTitle: TERMS_AND_CONDITIONS_TITLE });
  }

  const { promoTermsURL } = item;
  // The field comes in two spellings, and the first non-empty one is used. With neither,
  // PictureOrDefault gets no address and shows its default picture.
  const picture = item.promoPanelURL || item.PromoPanelURL;
  // The code after the description appears only at the first property; elsewhere the expression is
  // false, which React renders as nothing. It is the part before the first comma, cut to 13
  // characters: "WINTERSTAY2030X,OTHER" shows as WINTERSTAY203. The cut is for display alone, as
  // the request takes the uncut code from getPromoCode. The terms link needs an address that
  // passes isValidURL, and the redeem button needs the segment to be exactly "HOT".
  return (
    <View testID="offer_detail_container" style={[OffersStyles.offerContainer, { paddingBottom: bottom }]}>
      <ScrollView contentContainerStyle={OffersStyles.promoScrollContainer}>
        <View style={OffersStyles.promoHead}>
          <PictureOrDefault
            uri={picture ? getImage(picture, settings) : undefined}
            label="offerImage"
            style={OffersStyles.imageOffersDet}
            defaultStyle={isAndroid() ? OffersStyles.imageDefaultAndroid : OffersStyles.imageDefaultIos}
          />
          <Text
            testID="offer_detail_name"
            accessibilityRole="header"
            style={[OffersStyles.promoTitleContainer, OffersStyles.txtPromoTitle]}
          >
            {item.offerDisplayName}
          </Text>
        </View>
        <Text testID="offer_detail_promoinfo" style={OffersStyles.descPromo}>
          {item.offerDescription} {isFirstProperty() && getPromoCode(item).slice(0, 13)}
        </Text>
        {promoTermsURL && isValidURL(promoTermsURL) ? (
          <TouchableOpacity
            testID="offer_detail_openurl_btn"
            accessibilityRole="link"
            hitSlop={{ top: 14 }}
            style={OffersStyles.containerLinkTermsAndConditions}
            onPress={() => openUrl(promoTermsURL)}
          >
            <Text testID="offer_detail_termsandcontitions_title" style={OffersStyles.linkTermsAndConditions}>
              TERMS & CONDITIONS
            </Text>
            <Text testID="offer_detail_apply" style={OffersStyles.applyText}>
              Apply.
            </Text>
          </TouchableOpacity>
        ) : null}
      </ScrollView>
      {item.offerBusinessSegment === 'HOT' && (
        <Button
          look={{ frame: OffersStyles.containerRedeemButton, title: OffersStyles.textRedeemButton }}
          title={SOLMERE_WALLET.REDEEM_OFFER}
          testID="offer_detail_redeem_btn"
          titleTestID="offer_detail_redeem_title"
          onPress={() => run(redeem)}
        />
      )}
    </View>
  );
}
