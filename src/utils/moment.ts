import moment from 'moment';
// The plain `moment-timezone` brings the data of every zone there is.
import 'moment-timezone/moment-timezone';
import zones from './zones.json';

moment.tz.add(zones);

/** Knows the zones of the two properties by itself, whatever the phone's engine knows of zones. */
export { moment };
