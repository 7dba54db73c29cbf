import { firebase } from '../firebase';

/** Adds a line to the report that would follow a crash. */
export function logToCrashReport(line: string) {
  const kit = firebase?.crashlytics();
  kit?.log(kit.getCrashlytics(), line);
}

/** Has crashes of the script reported from now on; the native side reports its own from the start. */
export const startCrashReports = () => void firebase?.crashlytics().getCrashlytics();

/** Counts a small failure as an event of the analytics beside the crash reports. False where there are none. */
export async function countFailure(name: string, details: Record<string, unknown>): Promise<boolean> {
  const kit = firebase?.analytics();
  if (!kit) return false;
  // It takes texts of up to 100 characters, and no records.
  const texts = Object.entries(details).map(([key, value]) => [key, JSON.stringify(value)?.slice(0, 100)]);
  await kit.logEvent(kit.getAnalytics(), name, Object.fromEntries(texts));
  return true;
}
