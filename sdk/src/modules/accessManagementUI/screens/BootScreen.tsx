/*
 * Shows a spinner until `useBoot` has opened the next screen.
 */
import { ActivityIndicator, StyleSheet } from 'react-native';
import { useBoot } from '../hooks/useBoot';

export function BootScreen() {
  useBoot();
  return <ActivityIndicator size="large" color="#999" style={StyleSheet.absoluteFill} />;
}
