import moment from 'moment';
// The plain `moment-timezone` brings the data of every zone there is.
import 'moment-timezone/moment-timezone';
import zones from './zones.json';

moment.tz.add(zones);

/** Ships with the two properties' time zones, so it does not depend on the JavaScript engine's zone data. */
export { moment };
