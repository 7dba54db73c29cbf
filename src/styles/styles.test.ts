/*
 * Checks style values that depend on the window size or phone system. The sheets work these out
 * while loading, so the helper loads them afresh for each system under mocked platform modules,
 * and the cases then compare the two finished sets. Each case lists only the fields that matter;
 * toMatchObject ignores the rest.
 */
import type { SystemName } from '../../platform/system/types';

/**
 * Returns the exports of all five modules merged by name. If two modules exported the same name,
 * the one required later would win.
 */
const sheetsOn = (system: SystemName) => {
  let sheets: Record<string, Record<string, object>> = {};
  // Gives each call its own module registry. Without it the second call would get the cached
  // sheets of the first, and iOS and Android would look the same.
  jest.isolateModules(() => {
    // doMock, unlike jest.mock, is not hoisted, so the factory can use the system argument. It
    // must run before the requires below, because the sheets ask for the platform as they load.
    jest.doMock('../../platform/system', () => ({
      isIOS: () => system === 'ios',
      isAndroid: () => system === 'android',
    }));
    // Window and screen get different sizes, so a style measured by the wrong one shows up as a
    // wrong number.
    jest.doMock('../../platform/window', () => ({
      PHONE_WIDTH: 400,
      PHONE_HEIGHT: 800,
      SCREEN_WIDTH: 410,
      SCREEN_HEIGHT: 850,
    }));
    sheets = {
      ...require('./AuthAccountStyles'),
      ...require('./CheckinStyles'),
      ...require('./DigitalKeyStyles'),
      ...require('./SharedStyles'),
      ...require('./homeStyles'),
    };
  });
  return sheets;
};

/**
 * Both sets are built before any case runs, as the tests only read them.
 */
const ios = sheetsOn('ios');
const android = sheetsOn('android');

// The mocked window of 400 leaves card pictures 352 wide, and the expected heights of 198 and 264
// are 0.5625 and 0.75 of that.
it.each([
  ['homeStyles', 'imageStyle', { width: 400, height: 225 }],
  ['homeStyles', 'dotWrapper', { top: 225 }],
  ['SharedStyles', 'imageDefaultIos', { height: 198 }],
  ['SharedStyles', 'imageHotelFeatureBig', { height: 264 }],
])('%s.%s is measured by the window or the screen', (sheet, style, expected) => {
  expect(ios[sheet][style]).toMatchObject(expected);
});

// The third column holds the iOS values and the fourth the Android ones.
it.each([
  ['SharedStyles', 'containerFloating', { bottom: 100 }, { bottom: 60 }],
  ['SharedStyles', 'modalContainer', { paddingBottom: 5 }, { paddingBottom: 0 }],
  ['homeStyles', 'containerShadow', { elevation: 15 }, { elevation: 10 }],
  ['CheckinStyles', 'containerButtonRoomIsReady', { paddingBottom: 40 }, { paddingBottom: 10 }],
  ['CheckinStyles', 'roomNumberSvr', { marginBottom: 10 }, { marginBottom: 5 }],
  ['AuthAccountStyles', 'deleteTitle', { fontWeight: '500' }, { fontWeight: 'bold' }],
])('%s.%s follows the phone system', (sheet, style, onIOS, onAndroid) => {
  expect(ios[sheet][style]).toMatchObject(onIOS);
  expect(android[sheet][style]).toMatchObject(onAndroid);
});
