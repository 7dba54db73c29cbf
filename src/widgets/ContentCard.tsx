import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { SharedStyles } from '../styles/SharedStyles';
import { isWebAddress } from '../utils/bookingHost';
import type { NavigationHandle } from '../utils/navigation';
import { ContentCardButtons } from './ContentCardButtons';
import { ContentCardIcons, type IconProps } from './ContentCardIcons';
import type { CardPress, CardProduct } from './cardProduct';
import { lazyScreen } from './lazyScreen';
import { Picture } from './Picture';
import { ShrinkingButton } from './ShrinkingButton';
import { useVideoFiles } from './useVideoFiles';

// Few cards have a video, and Home should not wait for its player.
const VideoPlayer = lazyScreen(() => import('./VideoPlayer'), 'VideoPlayer');

/** What a list hands to its cards. */
type Props = IconProps & {
  data: CardProduct;
  navigation: NavigationHandle;
  onPressAction?: CardPress;
  /** The name of the product's field that holds the picture, or the picture's URL. */
  carouselImage?: string;
  /** Without it the card is a picture and nothing else. */
  isShowDescription?: boolean;
  titleMaxLine?: number;
  descriptionMaxLine?: number;
  hideDescription?: boolean;
  /** Offers the booking buttons with any product, not only with offers of rooms. */
  isRoomsList?: boolean;
  /** The property whose placeholder replaces a missing picture; defaults to the current one. */
  siteId?: string;
};

/** One product of a content list. Where a press leads is up to the list. */
export function ContentCard(props: Props) {
  const { data: product, navigation, onPressAction, carouselImage = 'hero_image', siteId } = props;
  const { isShowDescription = true } = props;
  const videoPage = (product.is_video && product.mobile_video_source) || '';
  const videoFile = useVideoFiles([videoPage])[videoPage];
  const title = product.mobile_page_title || product.title || '';

  return (
    <ShrinkingButton
      testID="content_card_container"
      onPress={onPressAction && (() => onPressAction(product, navigation))}
    >
      <View accessibilityLabel={title}>
        {videoFile ? (
          <View style={SharedStyles.imageHotelFeatureVid}>
            <VideoPlayer videoLink={videoFile} />
          </View>
        ) : (
          <Picture path={picturePathOf(product, carouselImage)} label={title} siteId={siteId} />
        )}
        {isShowDescription && <CardTexts {...props} title={title} />}
      </View>
    </ShrinkingButton>
  );
}

function CardTexts(props: Props & { title: string }) {
  const { data: product, title, titleMaxLine = 2, descriptionMaxLine = 1, isRoomsList } = props;
  const [hideDescription] = useState(props.hideDescription);
  const hasButtons = (isRoomsList || isRoomOffer(product)) && Boolean(product.mobile_ctas?.length);

  return (
    <View style={[SharedStyles.containerHotelFeatureText, hasButtons && styles.withButtons]}>
      <View
        style={[SharedStyles.containerContentCardTitle, props.isLocatorButtonShown && styles.withLocator]}
      >
        <Text style={SharedStyles.textHotelFeatureItemTitle} numberOfLines={titleMaxLine}>
          {title}
        </Text>
        <ContentCardIcons {...props} />
      </View>
      {product.description && !hideDescription ? (
        <Text style={SharedStyles.textHotelFeatureItemSubtitle} numberOfLines={descriptionMaxLine}>
          {product.short_description || product.description}
        </Text>
      ) : null}
      {hasButtons && <ContentCardButtons {...props} isRoomOffer={isRoomOffer(product)} />}
    </View>
  );
}

const isRoomOffer = ({ product_type }: CardProduct) => product_type?.toLowerCase() === 'rooms-offers';

function picturePathOf(product: CardProduct, field: string) {
  const path = product[field as keyof CardProduct] as string | null | undefined;
  if (path === undefined) return isWebAddress(field) ? field : null;
  return path || product.desktop_hero_image;
}

const styles = StyleSheet.create({
  withButtons: { minHeight: 180 },
  withLocator: { paddingRight: 15 },
});
