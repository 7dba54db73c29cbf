import { useEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, Text, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { CachedImage } from '../../platform/CachedImage';
import { PHONE_WIDTH } from '../../platform/window';
import { fetchLogin } from '../actions/account';
import { getStayToken } from '../actions/stayToken';
import { sendNewRelicLog } from '../app/log/NewRelicLogger';
import { useAppDispatch, useAppSelector } from '../app/store/hooks';
import { images } from '../assets/images';
import { selectIsSignedIn } from '../config/selectors';
import { Colors } from '../styles/Colors';
import { cardShadow } from '../styles/sharedLooks';
import { navigateToPage, useScreenNavigation } from '../utils/navigation';
import { getURL } from '../utils/url';
import { Shimmer } from './Shimmer';

/** Leads to the property's pages for the stay, where dining and events are reserved. */
export function VYOBanner({ contentStyle }: { contentStyle?: StyleProp<ViewStyle> }) {
  const isOn = useAppSelector((state) => state.common.featureFlags.VYO);
  const settings = useAppSelector((state) => state.common.selectedSettingsAction?.vyoBanner);
  const handlePress = useStayPage();

  if (!isOn) return null;
  return (
    <View testID="vyo_banner" style={[VYOBannerStyles.vyoBannerContainer, contentStyle]}>
      <BannerPicture uri={settings?.bannerImage} />
      <View testID="vyo_banner_container" style={VYOBannerStyles.vyoContainer}>
        <Text testID="vyo_banner_title" numberOfLines={2} style={VYOBannerStyles.vyoBannerTitle}>
          {settings?.bannerHomeTitle}
        </Text>
        <TouchableOpacity
          testID="vyo_banner_reserve_now_button_container"
          accessibilityRole="button"
          hitSlop={4}
          style={VYOBannerStyles.vyoBannerInnerButton}
          onPress={() => handlePress(settings?.vyoPersonalizeEndPoint)}
        >
          <Text testID="vyo_banner_reserve_now_button_text" style={VYOBannerStyles.vyoBannerInnerButtonText}>
            {settings?.bannerButtonText}
          </Text>
        </TouchableOpacity>
        <TouchableOpacity
          testID="vyo_banner_upcoming_button_container"
          accessibilityRole="button"
          hitSlop={{ top: 4, bottom: 14 }}
          style={VYOBannerStyles.vyoBannerUpcomingButton}
          onPress={() => handlePress(settings?.upcomingReservationEndpoint)}
        >
          <Text testID="vyo_banner_upcoming_button_text" style={VYOBannerStyles.vyoUpcomingButton}>
            {settings?.upcomingButtonText}
          </Text>
          <View style={VYOBannerStyles.arrow} />
        </TouchableOpacity>
      </View>
    </View>
  );
}

/** Opens the page of a URL template, after signing in or renewing the token if necessary. */
function useStayPage() {
  const dispatch = useAppDispatch();
  const navigation = useScreenNavigation();
  const isSignedIn = useAppSelector(selectIsSignedIn);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  return async (template: string | undefined) => {
    if (!template) return;
    const open = (token: string | null | undefined) => {
      if (!token) return;
      navigateToPage(navigation, 'vyo_web_content_screen', {
        targetUrl: getURL(template, { 'vyo-session': token }),
      });
    };
    if (isSignedIn) return open(await dispatch(getStayToken));

    // The sign-in page has to be gone before the next one comes up.
    const openSoon = (login: { access_token?: string }) => {
      timer.current = setTimeout(() => open(login.access_token), 500);
    };
    // A guest who does not sign in after all stays here.
    await dispatch(fetchLogin(openSoon, null, null, { screenName: 'VYO_BANNER' })).catch(() => {});
  };
}

function BannerPicture({ uri }: { uri?: string }) {
  const [outcome, setOutcome] = useState<'loaded' | 'failed' | null>(null);
  return (
    <View testID="vyo_banner_image_container" style={VYOBannerStyles.vyoBannerImageContainer}>
      <Shimmer isLoading={!outcome} containerStyle={VYOBannerStyles.shimmerStyles} />
      <CachedImage
        source={uri && outcome !== 'failed' ? { uri } : images.vyo_banner}
        style={VYOBannerStyles.imageStyles}
        loading="eager"
        onLoad={() => setOutcome((known) => known ?? 'loaded')}
        onError={(event) => {
          setOutcome('failed');
          sendNewRelicLog(event, 'VYO Banner', 'Image fails to load');
        }}
      />
    </View>
  );
}

const VYOBannerStyles = StyleSheet.create({
  vyoBannerContainer: {
    flexDirection: 'row',
    minHeight: 141,
    marginTop: 20,
    marginHorizontal: 24,
    borderRadius: 12,
    backgroundColor: Colors.MONOCHROME_7,
    ...cardShadow,
  },
  // On a narrow phone the title needs the room more.
  vyoBannerImageContainer: {
    width: PHONE_WIDTH < 375 ? '33%' : 122,
    overflow: 'hidden',
    borderTopLeftRadius: 12,
    borderBottomLeftRadius: 12,
  },
  imageStyles: StyleSheet.absoluteFill,
  shimmerStyles: { width: 122, height: 141 },
  vyoContainer: { flex: 1, justifyContent: 'center', gap: 10, padding: 12 },
  vyoBannerTitle: {
    fontSize: PHONE_WIDTH < 360 ? 12 : 14,
    lineHeight: 20,
    fontWeight: 'bold',
    textAlign: 'center',
    color: Colors.MONOCHROME_2,
  },
  vyoBannerInnerButton: {
    minHeight: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: Colors.POLYCHROME_1,
  },
  vyoBannerInnerButtonText: {
    fontSize: 12,
    fontWeight: 'bold',
    letterSpacing: 0.5,
    color: Colors.MONOCHROME_7,
  },
  vyoBannerUpcomingButton: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4 },
  vyoUpcomingButton: {
    flexShrink: 1,
    fontSize: 10,
    lineHeight: 18,
    fontWeight: 'bold',
    color: Colors.POLYCHROME_1,
  },
  // A triangle made of borders, so that the first screen does not load the SVG library just for this.
  arrow: {
    borderLeftWidth: 4,
    borderTopWidth: 3,
    borderBottomWidth: 3,
    borderLeftColor: Colors.POLYCHROME_1,
    borderTopColor: 'transparent',
    borderBottomColor: 'transparent',
  },
});
