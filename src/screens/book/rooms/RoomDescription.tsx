/*
 * Lays out a room's title, description and features, followed by optional links to a floor plan
 * and a virtual tour, and a video. `RoomDescription` draws the text from the record it is given,
 * while `WaysToExplore` decides by itself whether its section appears at all. The links open other
 * screens through the navigation hook, so no navigation prop has to be handed down.
 */
import { Text, TouchableOpacity, View } from 'react-native';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { RoomDetailsContent } from '../../../app/records/content';
import { useAppSelector } from '../../../app/store/hooks';
import { navigateToPage, useScreenNavigation } from '../../../utils/navigation';
import { getImage } from '../../../utils/url';
import { useVideoFiles } from '../../../widgets/useVideoFiles';
import { VideoPlayer } from '../../../widgets/VideoPlayer';
import { RoomsStyles as styles } from './RoomsStyles';

const { FLOOR_PLAN, VIRTUAL_ROOM } = AppConstants.HEADER_TITLE;

type Props = { room: RoomDetailsContent };

/** What is told of a room below its pictures. */
export function RoomDescription({ room }: Props) {
  // `||` rather than `??`, so an empty description also gives way to the short one. If both are
  // empty, the whole block is left out, along with its border.
  const description = room.description || room.short_description;
  return (
    <View testID="rooms_roomdetails_container" style={styles.column}>
      <Text testID="rooms_roomdetails_title" accessibilityRole="header" style={styles.title}>
        {room.mobile_page_title || room.title}
      </Text>
      {description ? (
        <View testID="rooms_roomdetails_description_container" style={styles.descriptionBlock}>
          <Text testID="rooms_roomdetails_description" style={styles.description}>
            {description}
          </Text>
        </View>
      ) : null}
      <Text testID="rooms_roomdetails_subtitle" style={styles.subtitle}>
        {room.features_title}
      </Text>
      {room.features.features.map(({ feature }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the rows never move, and two may read the same
        <View key={index} testID={`rooms_roomdetails_features_${index}`} style={styles.feature}>
          <View style={styles.bullet} />
          <Text testID={`rooms_roomdetails_features_text_${index}`} style={styles.featureText}>
            {feature}
          </Text>
        </View>
      ))}
      <WaysToExplore room={room} />
    </View>
  );
}

/**
 * A component of its own, so that its hooks run on each render of it, whatever the room offers. It
 * must call them all before the early return, as React needs the same hooks in the same order
 * every time.
 */
function WaysToExplore({ room }: Props) {
  const { room_floor_plan_image: floorPlan, room_virtual_tour_link: tour, video_link } = room;
  const navigation = useScreenNavigation();
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  // The result is looked up by the link itself. Until it holds an entry for `video_link`, the
  // video counts as absent, and the section can appear later, when the entry arrives.
  const videoURL = useVideoFiles([video_link])[video_link];
  // Leaves out the rule and the heading too, so a room with nothing to explore shows no empty
  // section.
  if (!floorPlan && !tour && !videoURL) return null;

  // Builds both links alike. `name` only goes into the test ids, and the title is put in capitals
  // here. The separator is drawn between them only when both exist: a room with just a tour gets
  // one link and no line.
  const link = (name: string, title: string, open: () => void) => (
    <TouchableOpacity
      testID={`rooms_roomdetails_${name}_view_btn`}
      accessibilityRole="button"
      hitSlop={14}
      style={styles.linkButton}
      onPress={open}
    >
      <Text testID={`rooms_roomdetails_${name}_view_title`} style={styles.link}>
        {title.toUpperCase()}
      </Text>
    </TouchableOpacity>
  );
  // The image address is resolved against the selected property's settings at the press, while the
  // tour link is passed on unchanged.
  const openFloorPlan = () =>
    navigateToPage(
      navigation,
      'floor_plan',
      { headerTitle: FLOOR_PLAN, targetUrl: getImage(floorPlan, settings) },
      false,
      1,
    );
  const openTour = () =>
    navigateToPage(navigation, 'web_view', { headerTitle: VIRTUAL_ROOM, targetUrl: tour }, false, 1);

  return (
    <>
      <View style={styles.rule} />
      <Text
        testID="rooms_roomdetails_exploringoptions_title"
        style={[styles.subtitle, styles.exploringTitle]}
      >
        {room.room_exploring_options_title.toUpperCase()}
      </Text>
      <View style={styles.links}>
        {floorPlan ? link('floorplan', room.room_floor_plan_title, openFloorPlan) : null}
        {floorPlan && tour ? <View style={styles.separator} /> : null}
        {tour ? link('virtualroom', room.room_virtual_tour_title, openTour) : null}
      </View>
      {videoURL ? (
        <View testID="rooms_roomdetails_video_container" style={styles.video}>
          <VideoPlayer videoLink={videoURL} />
        </View>
      ) : null}
    </>
  );
}
