/*
 * Draws a centred notice out of optional parts: picture, heading, description and button.
 * PromoErrorScreen decides part by part what to render, and PromoServerError fills it with the
 * fixed texts and picture for a failed load, passing its onRetry to the button.
 */
import { Image, type ImageSourcePropType, type ImageStyle, type StyleProp, Text, View } from 'react-native';
import { AppConstants } from '../../app/constants/AppConstants';
import { images } from '../../assets/images';
import { OffersStyles } from '../../styles/OffersStyles';
import { Button } from '../../widgets/Button';

type Props = {
  /**
   * An empty string stands for no picture, so a caller has to state that choice.
   */
  imageSrc: ImageSourcePropType | '';
  imageStyles?: StyleProp<ImageStyle>;
  heading: string;
  description: string;
  ctaButtonText?: string;
  /**
   * May be left out even when the button has a text; a press then does nothing.
   */
  ctaClick?: () => void;
};

/** The empty or error state of a list. A part whose string is empty is not rendered. */
export function PromoErrorScreen({
  imageSrc,
  imageStyles,
  heading,
  description,
  ctaButtonText,
  ctaClick,
}: Props) {
  // The strings are compared with '' so that a skipped part yields false and not the empty string
  // itself, since React Native accepts text only inside a Text. The button text may also be
  // undefined, hence the ternary with null.
  return (
    <View testID="promo_error_container" style={OffersStyles.promoErrorContainer}>
      {imageSrc !== '' && <Image source={imageSrc} style={imageStyles} resizeMode="contain" />}
      {heading !== '' && (
        <Text testID="promo_error_heading" accessibilityRole="header" style={OffersStyles.promoErrorHeading}>
          {heading}
        </Text>
      )}
      {description !== '' && (
        <Text testID="promo_error_description" style={OffersStyles.promoErrorDescription}>
          {description}
        </Text>
      )}
      {ctaButtonText ? (
        <Button
          testID="promo_error_cta_btn"
          titleTestID="promo_error_cta_text"
          title={ctaButtonText}
          look={{ frame: OffersStyles.promoErrorReloadCTA, title: OffersStyles.promoErrorReloadCTAText }}
          onPress={() => ctaClick?.()}
        />
      ) : null}
    </View>
  );
}

const TEXTS = AppConstants.PROMOTIONS_OFFERS_ERROR_SCREEN;

export const PromoServerError = ({ onRetry }: { onRetry: () => void }) => (
  <PromoErrorScreen
    imageSrc={images.Promo_Offers_Error}
    heading={TEXTS.PROMOTIONS_ERROR_HEADING}
    description={TEXTS.PROMOTIONS_ERROR_DESCRIPTION}
    ctaButtonText={TEXTS.TRY_AGAIN_CTA_BUTTON_TEXT}
    ctaClick={onRetry}
  />
);
