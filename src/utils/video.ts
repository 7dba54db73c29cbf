import type { VideoPlayer } from 'expo-video';

/** The players that stop when the guest goes to another page, by any key. */
export type PlayingVideos = Record<string, { video?: Pick<VideoPlayer, 'pause' | 'currentTime'> }>;

export function stopPlayingVideo(playing: PlayingVideos) {
  for (const { video } of Object.values(playing)) {
    if (!video) continue;
    video.pause();
    video.currentTime = 0;
  }
}
