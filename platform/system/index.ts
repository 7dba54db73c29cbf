/*
 * Tells which system the phone runs, counting every platform but Android as iOS.
 */
import { Platform } from 'react-native';
import type { System } from './types';

export const systemName: System['systemName'] = () => (Platform.OS === 'android' ? 'android' : 'ios');
export const isIOS: System['isIOS'] = () => systemName() === 'ios';
export const isAndroid: System['isAndroid'] = () => systemName() === 'android';
