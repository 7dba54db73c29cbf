import { getCurrentPositionAsync } from 'expo-location';
import type { GetCurrentPosition } from './types';

export const getCurrentPosition: GetCurrentPosition = (timeout) =>
  new Promise((resolve, reject) => {
    // The library has no time limit of its own.
    const timer = setTimeout(() => reject(new Error('Location request timed out')), timeout);
    // Android uses `timeInterval` as the maximum age of a fix.
    getCurrentPositionAsync({ distanceInterval: 50, timeInterval: 0 })
      .then(({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }), reject)
      .finally(() => clearTimeout(timer));
  });
