import type { ReactNode } from 'react';
import { Image, type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useAppSelector } from '../app/store/hooks';
import { images } from '../assets/images';
import { selectIsSignedIn, selectPointBalance } from '../config/selectors';
import { Colors } from '../styles/Colors';
import { homeStyles } from '../styles/homeStyles';
import { getTierCardColor } from '../utils/images';

type Props = { style?: StyleProp<ViewStyle>; pictureStyle?: StyleProp<ImageStyle>; children?: ReactNode };

/** Carries the app's header on into a tab: in the colour of the guest's tier, or as a picture without one. */
export function TierBand({ style, pictureStyle, children }: Props) {
  const hasTier = useAppSelector((state) => selectIsSignedIn(state) && !state.wallet.isNonLoggedTier);
  const tier = useAppSelector((state) => selectPointBalance(state)?.ranking);
  return (
    <View style={[{ backgroundColor: hasTier ? getTierCardColor(tier) : Colors.POLYCHROME_27 }, style]}>
      {!hasTier && (
        <Image
          source={images['homepage_background-2']}
          style={[homeStyles.bannerWelcomeCard, pictureStyle]}
          resizeMode="stretch"
        />
      )}
      <View style={[homeStyles.gradientContainer, hasTier ? styles.shade : styles.blend]} />
      {children}
    </View>
  );
}

const { HEADER_GRADIENT_BG, POLYCHROME_27: headerEdge } = Colors;

const styles = StyleSheet.create({
  shade: { backgroundImage: `linear-gradient(0deg, ${HEADER_GRADIENT_BG.join(', ')})` },
  // The header has a picture of its own: no edge may show between the two.
  blend: { backgroundImage: `linear-gradient(180deg, ${headerEdge} 40%, ${headerEdge}00)` },
});
