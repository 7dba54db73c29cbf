/*
 * Lays out the scrolled content of a product page: the slides, or a default image when there are
 * none, with the body below. The caller's scroll position drives the movement of the banner, and
 * the caller also says how much room to leave at the bottom for the booking bar or the safe area.
 */
import { useIsFocused } from '@react-navigation/native';
import { useMemo } from 'react';
import { Animated, Image, View } from 'react-native';
import { isIOS } from '../../../../platform/system';
import { BookStyles } from '../../../styles/BookStyles';
import { getDefaultImage } from '../../../utils/images';
import { bannerMotion } from '../parallax';
import { ConditionalVideoBanner } from './ConditionalVideoBanner';
import { DetailsBody } from './DetailsBody';
import { createImgArr, type ProductPage } from './product';
import { BlankScrollFooter } from './scrollFooters';

type Props = { page: ProductPage; scrollY: Animated.Value; bottomSpace: number };

/** The banner, which moves with the scrolling, and the body. */
export function DetailsView({ page, scrollY, bottomSpace }: Props) {
  // Losing focus unmounts the video player, which stops its sound; on return a new player loads
  // from scratch.
  const isFocused = useIsFocused();
  // Rebuilt when `scrollY` changes, which does not happen while the caller keeps the same
  // Animated.Value.
  const motion = useMemo(() => bannerMotion(scrollY), [scrollY]);
  const banners = createImgArr(page);

  return (
    <View testID="book_details_view" style={{ paddingBottom: bottomSpace }}>
      <View
        testID={isIOS() ? 'book_details_view_ios_banner_content' : 'book_details_view_android_banner_content'}
        style={BookStyles.containerScrollViewBookDetails}
      >
        <Animated.View style={motion}>
          {banners.length > 0 ? (
            <ConditionalVideoBanner banners={banners} isStopped={!isFocused} />
          ) : (
            <Image source={getDefaultImage(page.settings)} style={BookStyles.imageBookDetails} />
          )}
        </Animated.View>
        <DetailsBody page={page} />
      </View>
      {!isIOS() && <BlankScrollFooter />}
    </View>
  );
}
