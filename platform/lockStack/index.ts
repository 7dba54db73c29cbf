import { NativeModules } from 'react-native';
import { keysComeFromSandbox } from '../accessSettings';
import { missingStack } from './missingStack';
import { simulatedStack } from './simulatedStack';
import type { LockStack } from './types';

/** The native projects add the vendor's closed-source SDK as a native module of this name. */
export const SeosAPI: LockStack = keysComeFromSandbox
  ? simulatedStack
  : (NativeModules.SeosAPI ?? missingStack);
