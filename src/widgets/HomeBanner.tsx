import { type ReactElement, useState } from 'react';
import { Animated, Image, StyleSheet, View } from 'react-native';
import { NATIVE_DRIVER } from '../../platform/nativeDriver';
import { PHONE_WIDTH } from '../../platform/window';
import { useAppSelector } from '../app/store/hooks';
import { images } from '../assets/images';
import { DigitalKeyStyles } from '../styles/DigitalKeyStyles';
import { homeStyles } from '../styles/homeStyles';
import { getDefaultImage } from '../utils/images';
import { getImage } from '../utils/url';
import { useVideoFiles } from './useVideoFiles';
import { VideoPlayer } from './VideoPlayer';

export type BannerItem = {
  /** The URL of a picture, or of a video's page. */
  content?: { uri?: string };
  is_video?: boolean;
};

/** The URL of a room's picture has no file extension. */
type RoomPicture = { mobile_image_source?: string | null };

type Props =
  | { banners?: (BannerItem | null)[] | null; isDigitalKey?: false }
  | { banners?: (RoomPicture | null)[] | null; isDigitalKey: true };

/** Pictures and videos to swipe through, one to a page, with a dot for each. */
export function HomeBanner({ banners, isDigitalKey }: Props) {
  if (!banners?.some(Boolean)) return null;
  return isDigitalKey ? (
    <RoomPictures banners={banners.filter((one) => one !== null)} />
  ) : (
    <Banners banners={banners.filter((one) => one !== null)} />
  );
}

function Banners({ banners }: { banners: BannerItem[] }) {
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  const [hasLoaded, setHasLoaded] = useState(false);
  const videoFiles = useVideoFiles(
    banners.flatMap(({ content, is_video }) => (is_video && content?.uri) || []),
  );

  const drawItem = ({ content, is_video }: BannerItem, index: number) => {
    const address = is_video ? videoFiles[content?.uri ?? ''] : content?.uri;
    if (!address) return null;
    const uri = getImage(address, settings);
    if (is_video) {
      return (
        <View testID={`home_banner_video_${index}`} style={homeStyles.vidStyle}>
          <VideoPlayer videoLink={uri} />
        </View>
      );
    }
    return (
      <View testID={`home_banner_image_btn_${index}`} accessible accessibilityLabel="homeImg">
        <Image
          source={{ uri }}
          style={homeStyles.imageStyle}
          resizeMode="contain"
          accessibilityLabel="homeImg"
          onLoadEnd={() => setHasLoaded(true)}
        />
        {!hasLoaded && (
          <Image
            source={getDefaultImage(settings)}
            style={[homeStyles.imageStyle, styles.placeholder]}
            accessibilityLabel="defaultHomeImg"
          />
        )}
      </View>
    );
  };

  return (
    <Carousel
      pages={banners.map(drawItem)}
      style={banners.length === 1 ? homeStyles.homeBannerWrapperOneContent : homeStyles.homeBannerWrapper}
      dotsStyle={homeStyles.dotWrapper}
      dotStyle={homeStyles.homeBannerDots}
    />
  );
}

const drawRoomPicture = ({ mobile_image_source }: RoomPicture, index: number) => (
  <View testID={`home_banner_${index}`} style={homeStyles.viewWrapper}>
    <Image
      source={
        mobile_image_source ? { uri: getImage(`${mobile_image_source}.jpeg`) } : images.default_image_svr
      }
      style={DigitalKeyStyles.imageDetailRoom}
    />
  </View>
);

const RoomPictures = ({ banners }: { banners: RoomPicture[] }) => (
  <Carousel
    pages={banners.map(drawRoomPicture)}
    style={homeStyles.homeBannerWrapper}
    dotsStyle={homeStyles.dotWrapperDigitalKey}
    dotStyle={homeStyles.homeBannerDotsDigitalKey}
  />
);

type CarouselProps = {
  /** A page that is null takes no room, but has its dot. */
  pages: (ReactElement | null)[];
  style: object;
  dotsStyle: object;
  dotStyle: object;
};

function Carousel({ pages, style, dotsStyle, dotStyle }: CarouselProps) {
  const [offset] = useState(() => new Animated.Value(0));
  const current = Animated.divide(offset, PHONE_WIDTH);

  return (
    <View testID="home_banner_container" style={style}>
      <View style={homeStyles.viewWrapper}>
        <Animated.FlatList
          horizontal
          pagingEnabled
          showsHorizontalScrollIndicator={false}
          data={pages}
          keyExtractor={(_page, index) => String(index)}
          renderItem={({ item }) => item}
          scrollEventThrottle={16}
          onScroll={Animated.event([{ nativeEvent: { contentOffset: { x: offset } } }], {
            useNativeDriver: NATIVE_DRIVER,
          })}
        />
      </View>
      {pages.length > 1 && (
        <View testID="home_banner_dots_container" style={dotsStyle}>
          {pages.map((_page, index) => {
            const opacity = current.interpolate({
              inputRange: [index - 1, index, index + 1],
              outputRange: [0.3, 1, 0.3],
              extrapolate: 'clamp',
            });
            return (
              <Animated.View
                // biome-ignore lint/suspicious/noArrayIndexKey: a dot stands for a position
                key={index}
                testID={`home_banner_dots_${index}`}
                style={[dotStyle, { opacity }]}
              />
            );
          })}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ placeholder: { position: 'absolute' } });
