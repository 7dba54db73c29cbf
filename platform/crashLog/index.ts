import { NativeModules } from 'react-native';

// Crashes are caught by native code, which a phone project adds under this name.
const native: { log: (line: string) => void } | undefined = NativeModules.CrashLogModule;

/** Adds a line to the report that would follow a crash. */
export const logToCrashReport = (line: string) => native?.log(line);
