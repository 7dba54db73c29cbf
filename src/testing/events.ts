import { AnalyticsTracker } from '../app/analytics/tracker';

/** Spies on analytics. The returned function lists the events since then, each with its link name if it has one. */
export function watchEvents() {
  const track = jest.spyOn(AnalyticsTracker, 'track').mockClear().mockResolvedValue(undefined);
  return async () => {
    await new Promise(setImmediate);
    return track.mock.calls.map(([name, fields]) => [name, fields?.action_link].filter(Boolean).join(': '));
  };
}
