import { useEventListener } from 'expo';
import type { VideoPlayer } from 'expo-video';
import { useEffect, useState } from 'react';
import { type GestureResponderEvent, Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { images } from '../assets/images';
import { GeneralLoadingSpinner } from './GeneralLoadingSpinner';

const SKIP_SECONDS = 5;

type PlayerState = 'playing' | 'paused' | 'ended';

const CONTROLS = {
  playing: { label: 'pause', image: images.video_pause },
  paused: { label: 'play', image: images.video_play },
  ended: { label: 'replay', image: images.video_replay },
};

/** Play, pause, replay, seek bar and skip buttons over a video that has no controls of its own. */
export function MediaControls({ player }: { player: VideoPlayer }) {
  const [playerState, setPlayerState] = useState<PlayerState>('paused');
  const [progress, setProgress] = useState(0);
  const [duration, setDuration] = useState<number | null>(null);
  const [barWidth, setBarWidth] = useState(0);
  /** Where the finger is on the seek bar. */
  const [target, setTarget] = useState<number | null>(null);

  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'readyToPlay') setDuration(player.duration);
  });
  useEventListener(player, 'playToEnd', () => {
    player.pause();
    setPlayerState('ended');
  });
  useEffect(() => {
    if (playerState !== 'playing') return;
    const timer = setInterval(() => setProgress(player.currentTime), 250);
    return () => clearInterval(timer);
  }, [player, playerState]);

  const seek = (time: number) => {
    player.currentTime = time;
    setProgress(time);
  };
  const press = () => {
    if (playerState === 'playing') {
      player.pause();
      setPlayerState('paused');
    } else if (playerState === 'paused') {
      player.play();
      setPlayerState('playing');
    } else {
      player.currentTime = 0;
      setProgress(0);
      setPlayerState('paused');
    }
  };

  const length = duration ?? 0;
  const timeAt = ({ nativeEvent }: GestureResponderEvent) =>
    Math.min(Math.max(nativeEvent.locationX / barWidth, 0), 1) * length;
  const played = length && (target ?? progress) / length;
  const { label, image } = CONTROLS[playerState];

  return (
    <View style={styles.overlay}>
      {duration === null ? (
        <GeneralLoadingSpinner color="white" />
      ) : (
        <TouchableOpacity accessibilityRole="button" accessibilityLabel={label} onPress={press}>
          <Image source={image} style={styles.control} />
        </TouchableOpacity>
      )}
      <View testID="videoplayer_controls_container" style={styles.skipButtons}>
        <TouchableOpacity
          testID="videoplayer_onrewind_btn"
          accessibilityRole="button"
          accessibilityLabel="Rewind"
          style={[styles.skip, styles.rewind]}
          onPress={() => seek(Math.max(progress - SKIP_SECONDS, 0))}
        >
          <Image source={images.calendar_arrow_left} style={styles.arrow} />
        </TouchableOpacity>
        <TouchableOpacity
          testID="videoplayer_onforward_btn"
          accessibilityRole="button"
          accessibilityLabel="Forward"
          style={[styles.skip, styles.forward]}
          onPress={() => seek(Math.min(progress + SKIP_SECONDS, length))}
        >
          <Image source={images.calendar_arrow_right} style={styles.arrow} />
        </TouchableOpacity>
      </View>
      <View
        testID="videoplayer_seek_bar"
        style={styles.bar}
        onLayout={({ nativeEvent }) => setBarWidth(nativeEvent.layout.width)}
        onStartShouldSetResponder={() => duration !== null}
        // Returning true stops a surrounding carousel from taking over the gesture.
        onResponderGrant={() => true}
        onResponderTerminationRequest={() => false}
        onResponderTerminate={() => setTarget(null)}
        onResponderMove={(event) => setTarget(timeAt(event))}
        onResponderRelease={(event) => {
          setTarget(null);
          seek(timeAt(event));
        }}
      >
        <View style={styles.track}>
          <View testID="videoplayer_played" style={[styles.played, { width: `${played * 100}%` }]} />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  control: { width: 48, height: 48 },
  skipButtons: { position: 'absolute', bottom: 30, width: '100%', height: 40 },
  skip: { position: 'absolute', padding: 15, backgroundColor: 'rgba(255, 255, 255, 0.7)' },
  rewind: { left: '20%', borderRadius: 20 },
  forward: { right: '20%', borderRadius: 30 },
  arrow: { width: 10, height: 10 },
  bar: { position: 'absolute', bottom: 0, left: 16, right: 16, height: 30, justifyContent: 'center' },
  track: { height: 3, borderRadius: 2, backgroundColor: 'rgba(255, 255, 255, 0.4)', pointerEvents: 'none' },
  played: { height: 3, borderRadius: 2, backgroundColor: 'white' },
});
