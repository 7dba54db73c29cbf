import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { AppConstants } from '../../app/constants/AppConstants';
import { useAppSelector } from '../../app/store/hooks';
import type { RootState } from '../../app/store/store';
import { selectIsSignedIn, selectPointBalance } from '../../config/selectors';
import { homeStyles } from '../../styles/homeStyles';
import { capitalizeFirstLetter } from '../../utils/format';
import { getTierTextColor } from '../../utils/images';
import { createReservationData } from '../../utils/reservations';
import { getCurrentTime } from '../../utils/site';
import { useReopenMyTicket } from '../../utils/ticketOrder';
import { lazyScreen } from '../../widgets/lazyScreen';
import { TierBand } from '../../widgets/TierBand';
import { VYOBanner } from '../../widgets/VYOBanner';
import { GuestBox } from './GuestBox';

const MemberContent = lazyScreen(() => import('./MemberContent'), 'MemberContent', null);

type Content = 'guest' | 'reservations' | 'balance' | null;

/** Greets the guest. A member sees balance and reservations here, everybody else is invited to sign in. */
export function HomePersonalizedBanner() {
  const isSignedIn = useAppSelector(selectIsSignedIn);
  const greeting = useAppSelector(selectGreeting);
  const balance = useAppSelector(selectPointBalance);
  const hasStayBanner = useAppSelector((state) => state.common.featureFlags.VYO);
  const hasBalanceFailed = useAppSelector((state) => state.wallet.pointBalanceProgressBarError);
  const content = useContent();
  useReopenMyTicket();

  // The content lies over the band's lower part. A greeting that takes more lines makes the band grow.
  const bandHeight = content === 'guest' ? 130 : content === 'reservations' && balance ? 90 : 80;
  const { lineHeight, marginTop } = homeStyles.textBannerWelcome;
  const overlap = bandHeight - marginTop - lineHeight * (content === 'guest' ? 2 : 1);
  // Without a card, don't overlap the band: the content then starts with text, which would be unreadable on it.
  const lift = content === 'balance' && !balance?.pointBalance && !hasBalanceFailed ? 0 : overlap;
  const isLineThin = !hasStayBanner && (content === 'guest' || (content === 'balance' && balance));

  return (
    <View testID="homepersonalized_banner_container">
      <TierBand style={{ paddingBottom: overlap }}>
        <Text
          testID="homepersonalized_banner_text_welcome"
          accessibilityRole="header"
          style={[homeStyles.textBannerWelcome, { color: getTierTextColor(balance?.ranking, isSignedIn) }]}
        >
          {greeting}
        </Text>
      </TierBand>
      <View testID="homepersonalized_banner_view_container" style={{ marginTop: -lift, minHeight: lift }}>
        {content === 'guest' && <GuestBox />}
        {content && content !== 'guest' && <MemberContent hasReservation={content === 'reservations'} />}
      </View>
      <VYOBanner />
      {(content || hasStayBanner) && (
        <View
          style={[
            styles.divider,
            isLineThin ? homeStyles.hotelFeatureContainerBorderLine : homeStyles.cardBorderLine,
          ]}
        />
      )}
    </View>
  );
}

function selectGreeting({ auth, common: { selectedSettingsAction: settings } }: RootState) {
  if (auth.login.access_token) {
    return `Welcome, ${capitalizeFirstLetter(auth.userProfile?.firstName || auth.login.profileName)}`;
  }
  return settings
    ? `${AppConstants.WELCOME_TO}\n${(settings.locationName ?? '').replace(/\s+/g, ' ').trim()}`
    : 'Welcome';
}

function useContent(): Content {
  const { access_token: hasToken, playerId } = useAppSelector((state) => state.auth.login);
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  const reservations = useAppSelector((state) => state.home.homeReservations);
  const isReading = useAppSelector((state) => state.home.isLoadReservation);
  /** Whose stays a read has not brought: the next one takes nothing away that is shown. */
  const [triedFor, setTriedFor] = useState<string>();
  useEffect(() => {
    if (isReading) return () => setTriedFor(playerId);
  }, [isReading, playerId]);
  const isWaiting = isReading && !reservations && triedFor !== playerId;

  if (!hasToken) return settings ? 'guest' : null;
  if (createReservationData(reservations, getCurrentTime()[2]).length > 0) return 'reservations';
  return isWaiting || !settings?.siteCode ? null : 'balance';
}

const styles = StyleSheet.create({ divider: { marginTop: 24 } });
