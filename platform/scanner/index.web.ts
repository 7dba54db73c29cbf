import { checkPermission } from '../permissions';
import type { Scanner } from './types';

export const prepareScanner: Scanner['prepareScanner'] = async () => {
  const devices = (await navigator.mediaDevices?.enumerateDevices()) ?? [];
  if (!devices.some(({ kind }) => kind === 'videoinput')) return 'typing';
  // A page cannot open the browser's settings, where the camera would be allowed again.
  if ((await checkPermission('camera')) === 'blocked') return 'typing';
  // By default the decoder would be fetched from a public CDN.
  const { setZXingModuleOverrides } = await import('barcode-detector');
  setZXingModuleOverrides({ locateFile: () => require('zxing-wasm/reader/zxing_reader.wasm') });
  return 'camera';
};
