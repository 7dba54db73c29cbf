import { NativeModules } from 'react-native';

jest.unmock('react-native/Libraries/EventEmitter/NativeEventEmitter');

it('keeps the native module talking when a wait that was cut off cleans up late', () => {
  let nativeCount = 0;
  NativeModules.SeosAPI = {
    addListener: () => nativeCount++,
    removeListeners: (count: number) => {
      nativeCount -= count;
    },
  };
  const {
    emitStackEvent,
    onStackEvent,
    removeStackListeners,
  }: typeof import('./events') = require('./events');
  const heard: string[] = [];

  const cutOff = onStackEvent('EventSeosError', () => heard.push('error'));
  onStackEvent('SeosReaderConnectionClosed', () => heard.push('door'));
  removeStackListeners(['EventSeosError']);
  cutOff.remove();

  expect(nativeCount).toBe(1);
  emitStackEvent('EventSeosError');
  emitStackEvent('SeosReaderConnectionClosed');
  expect(heard).toEqual(['door']);
});
