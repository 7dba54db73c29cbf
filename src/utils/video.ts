import type { VideoPlayer } from 'expo-video';

/** The players to stop when the guest navigates away. The keys are arbitrary. */
export type PlayingVideos = Record<string, { video?: Pick<VideoPlayer, 'pause' | 'currentTime'> }>;

export function stopPlayingVideo(playing: PlayingVideos) {
  for (const { video } of Object.values(playing)) {
    if (!video) continue;
    video.pause();
    video.currentTime = 0;
  }
}
