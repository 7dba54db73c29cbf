export * from 'react-native-safe-area-context';
export * from './lockConstants';
export * from './SdkBackendConstants';
