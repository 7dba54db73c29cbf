import { firebase } from '../firebase';

/** Adds a line to the report that would follow a crash. */
export function logToCrashReport(line: string) {
  const kit = firebase?.crashlytics();
  kit?.log(kit.getCrashlytics(), line);
}

/** Reports an error that the app survived. */
export function reportToCrashReport(error: unknown) {
  const kit = firebase?.crashlytics();
  if (error instanceof Error) kit?.recordError(kit.getCrashlytics(), error);
}

/** Starts reporting JavaScript crashes; native crashes are reported from launch. */
export const startCrashReports = () => void firebase?.crashlytics().getCrashlytics();

/** Logs a minor failure as a Firebase Analytics event. Returns false when Firebase is not linked. */
export async function countFailure(name: string, details: Record<string, unknown>): Promise<boolean> {
  const kit = firebase?.analytics();
  if (!kit) return false;
  // Event parameters take strings of up to 100 characters, and no objects.
  const texts = Object.entries(details).map(([key, value]) => [key, JSON.stringify(value)?.slice(0, 100)]);
  await kit.logEvent(kit.getAnalytics(), name, Object.fromEntries(texts));
  return true;
}
