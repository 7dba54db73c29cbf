import { Linking } from 'react-native';
import { isAwaitedReturn } from '../signInReturn';
import type { Links } from './types';

export const getInitialURL: Links['getInitialURL'] = async () => (await Linking.getInitialURL()) ?? null;
export const onLink: Links['onLink'] = (handler) => {
  const subscription = Linking.addEventListener('url', ({ url }) => {
    if (!isAwaitedReturn(url)) handler(url);
  });
  return () => subscription.remove();
};
export const openURL: Links['openURL'] = async (url) => {
  await Linking.openURL(url);
};
export const canOpenURL: Links['canOpenURL'] = (url) => Linking.canOpenURL(url);
