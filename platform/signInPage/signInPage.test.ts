/*
 * Plays Android's link and app state events against the real sign-in code, with only the native
 * browser module and the redirect address replaced. A redirect that comes during a sign-in settles
 * it and goes nowhere else; one that comes after the sign-in has ended is followed as a link.
 */
import { AppState, Linking, Platform } from 'react-native';
import { onLink } from '../links';
import { openSignInPage, returnAddress } from './index';

jest.mock('../../node_modules/expo-web-browser/build/ExpoWebBrowser', () => ({
  __esModule: true,
  default: { openBrowserAsync: async () => ({ type: 'opened' }) },
}));
// Jest has no manifest to read the app's scheme from.
jest.mock('expo-auth-session', () => ({
  makeRedirectUri: ({ path }: { path: string }) => `com.solmere.mobileapp://${path}`,
}));

/** Replaces a source of the system's events. Returns a function to send one. */
function eventsOf(source: { addEventListener: unknown }) {
  const listeners = new Set<(event: unknown) => void>();
  jest.spyOn(source as typeof AppState, 'addEventListener').mockImplementation((_, listener) => {
    listeners.add(listener as never);
    return { remove: () => listeners.delete(listener as never) } as never;
  });
  // Goes through a copy, because a listener may remove itself while it is being called.
  return (event: unknown) => {
    for (const listener of [...listeners]) listener(event);
  };
}

it('on Android, passes on as a link only a redirect that comes too late', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  Object.assign(AppState, { currentState: 'active' });
  const [openLink, turnTo] = [eventsOf(Linking), eventsOf(AppState)];
  const follow = jest.fn();
  onLink(follow);
  const url = `${returnAddress()}?code=1`;
  // The promise is wrapped in an object: returned bare, it would be awaited here, before the event
  // that settles it is sent.
  const open = async () => {
    const result = openSignInPage(Promise.resolve('https://id.example/authorize'));
    await new Promise(setImmediate);
    return { result };
  };

  const first = await open();
  openLink({ url });
  expect(await first.result).toBe(url);
  turnTo('active');
  await new Promise(setImmediate);
  expect(follow).not.toHaveBeenCalled();

  // Back in the app without a redirect, the guest counts as having closed the page.
  const second = await open();
  turnTo('active');
  expect(await second.result).toBeNull();
  openLink({ url });
  expect(follow.mock.calls).toEqual([[url]]);
});
