import { useVideoPlayer, VideoView } from 'expo-video';
import { StyleSheet, View } from 'react-native';
import { isIOS } from '../../platform/system';
import { MediaControls } from './MediaControls';

type Props = {
  /** The URL of the video file itself. */
  videoLink: string;
};

/** Fills its parent with a video that waits for the guest to start it. */
export const VideoPlayer = ({ videoLink }: Props) => <Player key={videoLink} videoLink={videoLink} />;

function Player({ videoLink }: Props) {
  const player = useVideoPlayer(videoLink);
  return (
    <View testID="videoplayer_container" style={styles.container}>
      <VideoView player={player} style={styles.video} contentFit="cover" nativeControls={isIOS()} />
      {!isIOS() && <MediaControls player={player} />}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1 },
  // In the browser, insets alone do not stretch a video: it needs a width and a height.
  video: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%', backgroundColor: 'black' },
});
