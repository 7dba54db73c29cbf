/*
 * Drives the date screen through taps on a phone whose clock and time zone are fixed, then checks
 * the header, the apply button and what the store holds. `open` signs in, puts a stay into the
 * store, shows the screen and makes the taps; the tests then apply or look at what is offered. The
 * last table leaves the screen aside and calls `todayOf` directly.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { BookDates } from '../../../app/reducers/book';
import type { SelectDatesExtra } from '../../../app/routes/venues';
import { getStore } from '../../../app/store/StoreHolder';
import { appSettingsDefaults } from '../../../config/appSettingsDefaults';
import { startSignedIn } from '../../../testing/actions';
import { openRoutes, showScreens } from '../../../testing/screens';
import { formatPhoneNumber } from '../../../utils/format';
import { moment } from '../../../utils/moment';
import { stayRecordOf, todayOf } from './days';
import { SelectDates } from './SelectDates';

const [svr] = appSettingsDefaults;
const day = (date: string) => screen.getByTestId(`calendar_day_2026-${date}`);
const apply = () => screen.getByTestId('select_date_setdate_btn');
const stored = () => getStore().getState().book;
/**
 * Builds the stored stay with the function the screen itself uses, so label and days fit together.
 */
const stay = (start: string, end: string) => stayRecordOf({ start: `2026-${start}`, end: `2026-${end}` });

/**
 * The zone has to be set first: a time without an offset, such as "2026-10-20 22:00", is read in
 * the default zone.
 */
function setPhone(zone: string, now: string) {
  moment.tz.setDefault(zone);
  jest.spyOn(Date, 'now').mockReturnValue(moment(now).valueOf());
}

/**
 * The store must be filled before the screen is shown, as the screen takes its first range at
 * mount. Taps are awaited one by one because the meaning of each depends on the one before.
 */
async function open(taps: string[], extra?: SelectDatesExtra, bookDateValues: BookDates = { label: '' }) {
  startSignedIn({ book: { bookDateValues }, common: { selectedSettingsAction: svr } });
  await showScreens({ select_dates: SelectDates }, ['select_dates', extra && { extra }]);
  for (const date of taps) await fireEvent.press(day(date));
}

// It is the next day in Greenwich, and the clocks go back on 1 November.
beforeEach(() => setPhone('America/Los_Angeles', '2026-10-20 22:00'));
// Called without a zone, `setDefault` goes back to the zone of the machine, so none leaks into
// other tests.
afterEach(() => {
  jest.restoreAllMocks();
  moment.tz.setDefault();
});

// The columns are the name, the stored stay, the taps, and the label that applying stores, or null
// where the range has no end yet and can't be applied.
it.each<[string, [string, string] | null, string[], string | null]>([
  ['nothing is chosen at first', null, [], null],
  ['the first tap ends a stay from today', null, ['10-22'], 'OCT 20, 2026 - OCT 22, 2026'],
  [
    'today and the days before it take no first tap',
    null,
    ['10-19', '10-20', '10-21'],
    'OCT 20, 2026 - OCT 21, 2026',
  ],
  ['the tap after a range begins another', null, ['10-22', '10-25'], null],
  ['an earlier day begins again', null, ['10-22', '10-28', '10-26', '11-02'], 'OCT 26, 2026 - NOV 2, 2026'],
  ['a stored stay can be applied as it is', ['10-25', '10-27'], [], 'OCT 25, 2026 - OCT 27, 2026'],
  [
    'the first tap moves the end of a stored stay',
    ['10-25', '10-27'],
    ['10-30'],
    'OCT 25, 2026 - OCT 30, 2026',
  ],
  ['a tap before a stored stay begins another', ['10-25', '10-27'], ['10-23'], null],
  [
    'a stored stay that has begun counts for nothing',
    ['10-18', '10-27'],
    ['10-22'],
    'OCT 20, 2026 - OCT 22, 2026',
  ],
])('%s', async (_name, before, taps, label) => {
  await open(taps, undefined, before ? stay(...before) : undefined);
  if (!label) {
    expect(screen.getByTestId('select_date_checkout_view')).toHaveTextContent('--');
    return expect(apply()).toBeDisabled();
  }
  await fireEvent.press(apply());
  expect(stored().bookDateValues.label).toBe(label);
  // The date screen has left the stack, so applying also closed it.
  expect(openRoutes()).toEqual(['drawerNav']);
});

// From 20 October to 3 November is 14 nights, the longest stay that passes; one more is the case
// of the next test.
it('stores 14 nights over a clock change', async () => {
  await open(['11-03']);
  expect(screen.getByTestId('select_date_header_container')).toHaveTextContent(
    'CHECK IN20OCT 2026TUESDAYCHECK OUT3NOV 2026TUESDAY',
  );
  await fireEvent.press(apply());
  expect(stored().bookDateValues).toMatchObject({
    startDate: '2026-10-20',
    endDate: '2026-11-03',
  });
});

// Without a site in the route the screen takes the one of the selected settings, here `svr`; a
// site in the route goes first.
it.each([
  [null, 'SVR'],
  ['2', 'MCR'],
] as const)(
  'sends a guest who wants 15 nights at site %s to the telephone of %s',
  async (siteId, siteCode) => {
    await open(['11-04'], { siteId });
    await fireEvent.press(apply());
    expect(screen.getByTestId('select_date_phonenumber_btn')).toHaveTextContent(
      formatPhoneNumber(AppConstants.PROPERTY[siteCode].ROOM_RESERVATION_PHONE),
    );
    expect(stored().bookDateValues.label).toBe('');
    await fireEvent.press(screen.getByTestId('select_date_error_message_btn'));
    expect(screen.queryByTestId('select_date_error_message')).toBeNull();
    // Closing the message leaves the range as it was, so the guest can shorten it.
    expect(screen.getByTestId('select_date_checkout_date')).toHaveTextContent('4');
  },
);

// The second tap replaces the first instead of making a range from 22 October to 5 November, and
// the stored stay is untouched.
it('takes each tap for the one day of a table', async () => {
  await open(['10-22', '11-05'], { isFromDining: true });
  await fireEvent.press(apply());
  expect(stored()).toMatchObject({
    bookDateValues: { label: '' },
    bookDateDiningValues: {
      label: 'Thursday, Nov 05 2026',
      date: '20261105',
      startDate: '2026-11-05',
      endDate: '2026-11-05',
    },
  });
});

// At -07:00, 07:30Z is 00:30 on 1 July and 06:30Z is 23:30 on 30 June. Summer time is judged by
// the phone's zone: in UTC there is none, so -08:00 applies and 07:30Z is still 30 June.
it.each([
  ['America/New_York', '2026-07-01T07:30Z', '2026-07-01'],
  ['America/New_York', '2026-07-01T06:30Z', '2026-06-30'],
  ['UTC', '2026-07-01T07:30Z', '2026-06-30'],
])("knows the restaurant's day on a phone in %s at %s", (zone, now, today) => {
  setPhone(zone, now);
  expect(todayOf({ dining: { timeZone: '-08:00', timeZoneDST: '-07:00' } })).toBe(today);
});
