/*
 * Shows a promotion's picture, description and terms link above one main button. The promotion
 * comes whole from the route, while the property's name, terms address and leaderboard flag come
 * from the store. A single `target` decides both what the button says and what
 * `usePromotionLaunch` is asked to open, so the label and the action cannot disagree.
 */
import { useEffect } from 'react';
import { ScrollView, Text, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ANALYTICS_EVENT_NAME as EVENT } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { useAppSelector } from '../../../app/store/hooks';
import { OffersStyles } from '../../../styles/OffersStyles';
import { triggerAnalytics } from '../../../utils/analytics';
import { navigateToPage } from '../../../utils/navigation';
import { useBackHeader } from '../../../utils/useBackHeader';
import { Button } from '../../../widgets/Button';
import { hasLeaderboard } from '../leaderboard/access';
import { PromoBannerImage } from './PromoBannerImage';
import { usePromotionLaunch } from './usePromotionLaunch';

/** One promotion, with the way to its game or to its leaderboard. */
export function PromotionDetailsScreen(props: ScreenProps<'promo_details'>) {
  const { navigation, route } = props;
  const { item } = route.params.extra;
  const { bottom } = useSafeAreaInsets();
  // No property may be selected, or it may lack a name; the fallback keeps this a string for the
  // analytics and the launch hook.
  const locationName = useAppSelector((state) => state.common.selectedSettingsAction?.locationName ?? '');
  const termsUrl = useAppSelector((state) => state.common.selectedSettingsAction?.promoTermsConditions ?? '');
  const showLeaderboard = useAppSelector((state) => state.common.featureFlags.showLeaderboard);
  // The hook is called on each render, whatever the target; the choice between game and
  // leaderboard is made on the press, through the argument.
  const onPressLaunchButton = usePromotionLaunch(navigation, item, locationName);
  // Both conditions must hold for the leaderboard. With the flag off, a promotion that has a
  // leaderboard still gets the launch button and starts its game.
  const target = showLeaderboard && hasLeaderboard(item) ? 'leaderboard' : 'promotion';
  // Shared by the details event and the terms event, so both report the same promotion and
  // location.
  const about = { PromotionID: item.promotionId, Location: locationName };

  useBackHeader(props, item.name ?? '');
  useEffect(() => void triggerAnalytics(EVENT.PROMOTION_DETAILS, { OfferName: item.name, ...about }));

  // The press is reported before the page opens, and the address is the property's, not the
  // promotion's: all promotions of a property lead to the same terms.
  const launchTermsAndCondition = () => {
    triggerAnalytics(EVENT.PROMOTION_TERMS_AND_CONDITIONS_ACTION, about);
    navigateToPage(navigation, 'web_view', {
      headerTitle: AppConstants.TERMS_AND_CONDITIONS_TITLE,
      targetUrl: termsUrl,
    });
  };

  return (
    <View
      testID="promotion_details_container"
      style={[OffersStyles.promoContainer, { paddingBottom: bottom }]}
    >
      <ScrollView>
        <PromoBannerImage path={item.tile?.url} />
        <View style={OffersStyles.promoScrollContainer}>
          <Text testID="promotion_details_description" style={OffersStyles.descPromo}>
            {item.description}
          </Text>
          <TouchableOpacity
            testID="promotion_details_termsandconditions_btn"
            accessibilityRole="link"
            hitSlop={14}
            style={OffersStyles.promoTandCContainer}
            onPress={launchTermsAndCondition}
          >
            <Text testID="promotion_details_termsandconditions_text" style={OffersStyles.promoTandCText}>
              {AppConstants.VIEW_TERMS_AND_CONDITIONS}
            </Text>
          </TouchableOpacity>
        </View>
      </ScrollView>
      <Button
        title={target === 'leaderboard' ? AppConstants.VIEW_LEADERBOARD : AppConstants.LAUNCH_PROMOTION}
        onPress={() => void onPressLaunchButton(target)}
        testID="promotion_details_launch_btn"
        titleTestID="promotion_details_launch_text"
        look={{ frame: OffersStyles.promoLaunchBtn, title: OffersStyles.textRedeemButton }}
      />
    </View>
  );
}
