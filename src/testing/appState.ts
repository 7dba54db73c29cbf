/*
 * Replays app state changes to the listeners registered through the mocked
 * `AppState.addEventListener`, so that a test can send the app away and bring it back.
 */
import { act } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';

/** The guest turns to another app, and comes back after so many milliseconds. */
export async function leaveAppFor(ms: number, meanwhile?: () => Promise<unknown>) {
  const { calls, results } = jest.mocked(AppState.addEventListener).mock;
  const change = (state: AppStateStatus) =>
    act(async () => {
      // Call `i` and result `i` belong together, so a listener whose subscription was removed
      // hears nothing more.
      for (const [i, [, handler]] of calls.entries())
        if (jest.mocked(results[i].value.remove).mock.calls.length === 0) handler(state);
    });
  await change('background');
  await meanwhile?.();
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + ms);
  await change('active');
  clock.mockRestore();
}
