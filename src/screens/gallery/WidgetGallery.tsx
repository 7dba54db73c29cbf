/*
 * Renders the shared widgets one below another with sample data, so that their looks and reactions
 * can be tried without going through the app. The samples are built once when the module loads,
 * from the asset address and the video site of the environment. Three local states drive the
 * interactive parts: the shimmer toggles on a tap, and the country list opens over the page and
 * writes its choice back into the row that opened it.
 */
import { type ReactNode, useState } from 'react';
import { Image, ScrollView, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { Provider } from 'react-redux';
import { AppConstants } from '../../app/constants/AppConstants';
import { GetEnvironmentValueOf } from '../../app/environment/environment';
import { getStore } from '../../app/store/StoreHolder';
import { images } from '../../assets/images';
import { Colors } from '../../styles/Colors';
import { navigationRef } from '../../utils/navigation';
import { ContentCarousel } from '../../widgets/ContentCarousel';
import { CountriesDropdown } from '../../widgets/CountriesDropdown';
import { GeneralLoadingSpinner } from '../../widgets/GeneralLoadingSpinner';
import { HomeBanner } from '../../widgets/HomeBanner';
import { RoomMasking } from '../../widgets/RoomMasking';
import { Shimmer } from '../../widgets/Shimmer';
import { VideoPlayer } from '../../widgets/VideoPlayer';

/**
 * The parts are joined without a separator, so BASE_ASSET_URL has to end with its own slash.
 * picture('pool.jpg') gives that base followed by "gallery/pool.jpg".
 */
const picture = (name: string) => `${AppConstants.BASE_ASSET_URL}gallery/${name}`;
const videoSite = GetEnvironmentValueOf('VIDEO_SITE');
/**
 * A video stands between two pictures, so swiping through shows the change from one kind to the
 * other and back. The video entry is marked by is_video and takes its address from the video site
 * instead of the assets.
 */
const banners = [
  { content: { uri: picture('pool.jpg') } },
  { content: { uri: `${videoSite}/1001` }, is_video: true },
  { content: { uri: picture('garden.jpg') } },
];
/**
 * Each name fills several fields: "spa" becomes the id "spa", the title "The spa" and the picture
 * "spa.jpg". The names must stay distinct, as they serve as the ids.
 */
const products = ['pool', 'spa', 'dining'].map((name) => ({
  sitecore_id: name,
  onClickImageUrl: name,
  title: `The ${name}`,
  description: 'A place to be',
  hero_image: picture(`${name}.jpg`),
}));
/**
 * Sample entries for the digital key form of HomeBanner, which are shaped differently from the
 * banners above: the picture is a plain field and not nested in content.
 */
const rooms = [{ mobile_image_source: picture('suite') }, { mobile_image_source: '' }];

/** All shared widgets on one page, for whoever works on the app. No build that ships holds it. */
export function WidgetGallery() {
  // Starts true, so the page opens with the shimmer running; the first tap reveals the text and
  // the next one hides it again.
  const [isLoading, setIsLoading] = useState(true);
  const [isChoosing, setIsChoosing] = useState(false);
  // A plain word for the row to show until a country is picked; it is not taken from the list.
  const [country, setCountry] = useState('None');

  // The page brings its own Provider with the app's store, so widgets that use the store work even
  // if none is mounted above. The country list is placed after the ScrollView and not inside it,
  // which keeps it from scrolling away with the row that opens it. The carousel gets the shared
  // navigationRef because this component receives no navigation prop. The pictures are taken from
  // the images object itself, so a newly added one appears without a change here.
  return (
    <Provider store={getStore()}>
      <View testID="widget_gallery" style={styles.page}>
        <ScrollView>
          <Part title="GeneralLoadingSpinner">
            <View style={styles.row}>
              <GeneralLoadingSpinner />
              <GeneralLoadingSpinner size="small" color={Colors.POLYCHROME_1} />
            </View>
          </Part>
          <Part title="Shimmer">
            <TouchableOpacity onPress={() => setIsLoading(!isLoading)}>
              <Shimmer isLoading={isLoading} containerStyle={{ width: 240, height: 40 }}>
                <Text>What was loading. Tap to load again.</Text>
              </Shimmer>
            </TouchableOpacity>
          </Part>
          <Part title="RoomMasking">
            <RoomMasking RoomNumber="Room 1204" />
          </Part>
          <Part title="CountriesDropdown">
            <TouchableOpacity testID="widget_gallery_country_btn" onPress={() => setIsChoosing(true)}>
              <Text style={styles.link}>Country: {country}</Text>
            </TouchableOpacity>
          </Part>
          <Part title="HomeBanner" isWide>
            <View style={styles.banner}>
              <HomeBanner banners={banners} />
            </View>
            <HomeBanner isDigitalKey banners={rooms} />
          </Part>
          <Part title="ContentCarousel" isWide>
            <ContentCarousel
              titles="Places"
              item={products}
              isfavoriteButtonShown
              screenName="favorites"
              navigation={navigationRef}
            />
          </Part>
          <Part title="VideoPlayer" isWide>
            <View style={styles.video}>
              <VideoPlayer videoLink={`${videoSite}/file.clip/1001.mp4`} />
            </View>
          </Part>
          <Part title="Pictures" isWide>
            <View style={styles.pictures}>
              {Object.entries(images).map(([name, source]) => (
                <Image key={name} source={source} accessibilityLabel={name} style={styles.picture} />
              ))}
            </View>
          </Part>
        </ScrollView>
        {isChoosing && (
          <CountriesDropdown
            isShowPhoneCode
            context={null}
            onPressAction={({ name }) => {
              // The name is kept and the list closed in the same handler; a press on the blank
              // space closes it and leaves the earlier country in place.
              setCountry(name);
              setIsChoosing(false);
            }}
            onPressBlankSpace={() => setIsChoosing(false)}
          />
        )}
      </View>
    </Provider>
  );
}

/**
 * Frames one sample with its title. The content is inset by default; isWide removes the side
 * padding for widgets that should reach the screen's edges, while the title keeps its own margin
 * either way. It can be declared below its user because it is first read at render, when the whole
 * module has been evaluated.
 */
const Part = ({ title, isWide, children }: { title: string; isWide?: boolean; children: ReactNode }) => (
  <View style={styles.part}>
    <Text style={styles.title}>{title}</Text>
    <View style={!isWide && styles.inset}>{children}</View>
  </View>
);

/**
 * The video box has a fixed height to give the player a definite area. Pictures are fitted whole
 * into equal squares, so icons of different proportions line up in the wrapping rows.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.MONOCHROME_7 },
  part: { paddingVertical: 16, borderBottomWidth: 1, borderBottomColor: Colors.MONOCHROME_5 },
  title: { fontSize: 12, color: Colors.MONOCHROME_3, marginBottom: 12, marginLeft: 16 },
  inset: { paddingHorizontal: 16 },
  row: { flexDirection: 'row', gap: 24 },
  link: { fontSize: 16, color: Colors.POLYCHROME_1 },
  // The dots lie below the pictures.
  banner: { marginBottom: 40 },
  video: { height: 220 },
  pictures: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 8,
    padding: 12,
    backgroundColor: Colors.MONOCHROME_17,
  },
  picture: { width: 42, height: 42, resizeMode: 'contain' },
});
