/*
 * Draws the member's name and number over a coloured tier band, and ties the header's height and
 * the text's opacity to the scroll position. The caller owns the animated value and must update it
 * as the page scrolls; this component just derives two values from it. The texts and their colour
 * come from the store.
 */
import { Animated, StyleSheet, Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppSelector } from '../../../app/store/hooks';
import { selectIsSignedIn, selectPointBalance } from '../../../config/selectors';
import { getTierTextColor } from '../../../utils/images';
import { TierBand } from '../../../widgets/TierBand';
import { getBannerText } from './summary';

/** The member's name and number, which move away as the page scrolls. The first card overlaps its bottom edge. */
export function MemberHeader({ scrollY }: { scrollY: Animated.Value }) {
  const { top } = useSafeAreaInsets();
  const name = useAppSelector((state) => getBannerText(state.auth.userProfile));
  const playerId = useAppSelector((state) => state.auth.login.playerId);
  // The colour depends on both the tier and the sign-in state, and is worked out inside the
  // selector, so the header renders again when the resulting colour changes and not at every
  // change of the balance.
  const color = useAppSelector((state) =>
    getTierTextColor(selectPointBalance(state)?.ranking, selectIsSignedIn(state)),
  );
  const hasNoTier = useAppSelector((state) => state.wallet.isNonLoggedTier);

  // Over the first 120 points of scrolling the height moves from 120 to the top inset plus 74.
  // With an inset of 20 it ends at 94 and is 107 halfway. Clamping holds the end values when the
  // page is pulled down or scrolled further. Height is a layout property, which the native
  // animation driver does not support, so the scroll value has to be driven from JavaScript.
  const height = scrollY.interpolate({
    inputRange: [0, 120],
    outputRange: [120, top + 74],
    extrapolate: 'clamp',
  });
  // The text fades in a quarter of that distance: it is half visible at 15 and gone at 30, well
  // before the height has settled.
  const opacity = scrollY.interpolate({ inputRange: [0, 30], outputRange: [1, 0], extrapolate: 'clamp' });

  // The band comes first so that it lies behind the text. It is positioned absolutely and has a
  // fixed height, so it takes no room in the layout and does not follow the animated height.
  return (
    <Animated.View style={[styles.header, { height }]}>
      <TierBand style={[styles.band, hasNoTier && styles.pictureBand]} pictureStyle={styles.picture} />
      <Animated.View style={[styles.member, { opacity }]}>
        <Text
          testID="reward_summary_profile_name_text"
          accessibilityRole="header"
          numberOfLines={1}
          maxFontSizeMultiplier={1.1}
          style={[styles.name, { color }]}
        >
          {name}
        </Text>
        <Text
          testID="reward_summary_player_id_text"
          maxFontSizeMultiplier={1.1}
          style={[styles.number, { color }]}
        >
          {playerId}
        </Text>
      </Animated.View>
    </Animated.View>
  );
}

/**
 * The negative margin pulls what follows up by 48, so at rest the next content starts 72 below the
 * header's top. For a member without a tier the picture is 175 high in a band of 110, and the
 * hidden overflow cuts off the rest.
 */
const styles = StyleSheet.create({
  header: { marginBottom: -48 },
  band: { position: 'absolute', left: 0, right: 0, height: 100 },
  pictureBand: { height: 110, overflow: 'hidden' },
  picture: { height: 175 },
  member: { paddingTop: 4, paddingHorizontal: 20 },
  name: { minHeight: 36, fontSize: 28, lineHeight: 36 },
  number: { fontSize: 14, lineHeight: 20, letterSpacing: 1 },
});
