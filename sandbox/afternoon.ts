import { setClock } from './clock.ts';
import { at, resort, zones } from './resort.ts';

const HOUR = 3_600_000;

/**
 * Check-in and check-out are closed at night, so for trying the app the resort repeats one afternoon: today from
 * noon to three in Los Angeles, which is three to six in New York. The date never changes, so no stay runs out.
 */
export function repeatAfternoon() {
  setClock(Date.now());
  const nearNoon = Date.parse(`${at('SVR', 0, '20:00')}Z`);
  const hour = new Intl.DateTimeFormat('en-GB', { timeZone: zones.SVR, hour: 'numeric' }).format(nearNoon);
  setClock(nearNoon + (12 - Number(hour)) * HOUR, 3 * HOUR);
  resort.reset();
}
