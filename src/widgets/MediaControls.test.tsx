import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import type { VideoPlayer } from 'expo-video';
import { StyleSheet } from 'react-native';
import { MediaControls } from './MediaControls';

/** Behaves like a player, without rendering any video. */
function fakePlayer() {
  const listeners: Record<string, (event?: object) => void> = {};
  const player = {
    currentTime: 0,
    duration: 60,
    play: jest.fn(),
    pause: jest.fn(),
    addListener(name: string, listener: () => void) {
      listeners[name] = listener;
      return { remove: () => {} };
    },
  };
  return {
    player: player as unknown as VideoPlayer,
    emit: (name: string, event?: object) => listeners[name](event),
  };
}

const rewind = () => userEvent.press(screen.getByTestId('videoplayer_onrewind_btn'));
const forward = () => userEvent.press(screen.getByTestId('videoplayer_onforward_btn'));

async function showLoaded() {
  const { player, emit } = fakePlayer();
  await render(<MediaControls player={player} />);
  expect(screen.queryByLabelText('play')).toBeNull();
  await act(() => emit('statusChange', { status: 'readyToPlay' }));
  return { player, emit };
}

it('waits for the guest, and at the end for the guest again', async () => {
  const { player, emit } = await showLoaded();
  expect(player.play).not.toHaveBeenCalled();
  await userEvent.press(screen.getByLabelText('play'));
  expect(player.play).toHaveBeenCalledTimes(1);
  player.currentTime = 60;
  await act(() => emit('playToEnd'));
  await userEvent.press(screen.getByLabelText('replay'));
  expect(player.currentTime).toBe(0);
  expect(player.play).toHaveBeenCalledTimes(1);
  expect(screen.getByLabelText('play')).toBeOnTheScreen();
});

it('skips within the video only', async () => {
  const { player } = await showLoaded();
  await rewind();
  expect(player.currentTime).toBe(0);
  for (let press = 0; press < 13; press++) await forward();
  expect(player.currentTime).toBe(60);
  await rewind();
  expect(player.currentTime).toBe(55);
});

it('seeks to where the finger leaves the bar', async () => {
  const { player } = await showLoaded();
  const bar = screen.getByTestId('videoplayer_seek_bar');
  await fireEvent(bar, 'layout', { nativeEvent: { layout: { width: 200 } } });
  await fireEvent(bar, 'responderMove', { nativeEvent: { locationX: 50 } });
  expect(player.currentTime).toBe(0);
  await fireEvent(bar, 'responderRelease', { nativeEvent: { locationX: 100 } });
  expect(player.currentTime).toBe(30);
});

it('forgets a drag that the system ends', async () => {
  const { player } = await showLoaded();
  const bar = screen.getByTestId('videoplayer_seek_bar');
  const played = () => StyleSheet.flatten(screen.getByTestId('videoplayer_played').props.style).width;
  await fireEvent(bar, 'layout', { nativeEvent: { layout: { width: 200 } } });
  await fireEvent(bar, 'responderMove', { nativeEvent: { locationX: 50 } });
  expect(played()).toBe('25%');
  await fireEvent(bar, 'responderTerminate');
  expect([played(), player.currentTime]).toEqual(['0%', 0]);
});
