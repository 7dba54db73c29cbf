// Native modules that the preset does not mock get a stub whose methods return undefined.
jest.mock('react-native/Libraries/TurboModule/TurboModuleRegistry', () => {
  const registry = jest.requireActual('react-native/Libraries/TurboModule/TurboModuleRegistry');
  const silent = new Proxy(
    {},
    { get: (_, name) => (name === 'getConstants' ? () => ({}) : () => undefined) },
  );
  return { ...registry, getEnforcing: (name) => registry.get(name) ?? silent };
});
jest.mock('react-native-mmkv', () => ({
  deleteMMKV: () => false,
  createMMKV: require('react-native-mmkv/lib/createMMKV/createMockMMKV').createMockMMKV,
}));
jest.mock('react-native-keyboard-controller', () => require('react-native-keyboard-controller/jest'));
jest.mock('react-native-worklets', () => require('react-native-worklets/lib/module/mock'));
jest.mock('@react-native-community/netinfo', () =>
  require('@react-native-community/netinfo/jest/netinfo-mock'),
);
jest.mock('./platform/bluetooth/nativeModule', () => ({
  BluetoothStateModule: {
    getState: () => 'PoweredOn',
    addListener: () => ({ remove() {} }),
    requestToEnable: async () => true,
  },
}));
// One jar for all hosts: tests open one page at a time.
jest.mock('@preeternal/react-native-cookie-manager', () => {
  let jar = [];
  const clearAll = async () => {
    jar = [];
  };
  return {
    clearAll,
    clearAllStores: clearAll,
    set: async (_address, cookie) => {
      jar = [...jar.filter(({ name }) => name !== cookie.name), cookie];
    },
    getAsArray: async () => jar,
  };
});

// The pager changes pages through native commands, and there is no native view in a test.
jest.mock('react-native-pager-view/lib/commonjs/PagerViewNativeComponent', () => ({
  ...jest.requireActual('react-native-pager-view/lib/commonjs/PagerViewNativeComponent'),
  __esModule: true,
  Commands: { setPage() {}, setPageWithoutAnimation() {}, setScrollEnabledImperatively() {} },
}));

// What a test waits for often comes from the sandbox, over a socket: on a busy machine the usual second is too short.
require('@testing-library/react-native/dist/config').configure({ asyncUtilTimeout: 5000 });
