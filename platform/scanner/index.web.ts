import type { Scanner } from './types';

export const prepareScanner: Scanner['prepareScanner'] = async () => {
  const devices = (await navigator.mediaDevices?.enumerateDevices()) ?? [];
  if (!devices.some(({ kind }) => kind === 'videoinput')) return 'typing';
  // Left alone, the decoder would be fetched from a public content network.
  const { setZXingModuleOverrides } = await import('barcode-detector');
  setZXingModuleOverrides({ locateFile: () => require('zxing-wasm/reader/zxing_reader.wasm') });
  return 'camera';
};
