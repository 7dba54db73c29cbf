import { type BarcodeSettings, CameraView } from 'expo-camera';
import { useLayoutEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { ScannerProps } from './types';

const settings: BarcodeSettings = { barcodeTypes: ['code128'] };

/** The back camera, filling its parent. It runs as long as it is mounted. */
export function CodeCamera({ isTorchOn, onRead, onUnavailable }: ScannerProps) {
  // In a browser the camera keeps the handler that it got first.
  const read = useRef(onRead);
  useLayoutEffect(() => {
    read.current = onRead;
  });
  return (
    <CameraView
      style={StyleSheet.absoluteFill}
      facing="back"
      enableTorch={isTorchOn}
      barcodeScannerSettings={settings}
      onBarcodeScanned={({ data }) => read.current(data ?? '')}
      onMountError={onUnavailable}
    />
  );
}
