/*
 * Drives the dining form through a real store and navigator, with a small page that exposes the
 * hook's state to the tests. The helpers play the part of the booking service: they dispatch free
 * times and booking answers, and the form reacts to them as store changes. The tests then look at
 * the screen, the route params, the open routes and the analytics events. They cover a guest
 * without an account, a change to an existing reservation, a new day and a new calling code.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { setBookDateDiningValue, updateDiningAvails, updateDiningBooking } from '../../../actions/book';
import type { BookDetails, DetailsProduct, DiningBookingAnswer } from '../../../app/records/book';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { getStore } from '../../../app/store/StoreHolder';
import { received } from '../../../testing/actions';
import { currentParams, mcr, press, startAtVelmora, svr } from '../../../testing/book';
import { openRoutes, showScreens } from '../../../testing/screens';
import { navigationRef } from '../../../utils/navigation';
import { DiningForm } from './DiningForm';
import { type DiningFormState, useDiningForm } from './useDiningForm';

const details = { title: 'Amber & Rye', party_size: '8', location_coordinates: 'P1' } as BookDetails;
const profile = {
  firstName: 'Jane',
  lastName: 'Doe',
  primaryEmail: 'jane@home.example',
  phoneCell: '7025550100',
};

/**
 * Holds the state of the latest render, so read it again after an action instead of keeping a
 * copy.
 */
let form: DiningFormState;
function Page({ route }: ScreenProps<'book_details'>) {
  form = useDiningForm({ ...route.params, details, settings: svr, pageSettings: mcr });
  return <DiningForm form={form} />;
}

/**
 * The guest token goes into the common state, apart from the login, so a test can pass an empty
 * login and still have one.
 */
async function open(data: DetailsProduct, auth: object, mobileDiningBooking = true) {
  const common = { featureFlags: { mobileDiningBooking }, guestResponse: { access_token: 'guest' } };
  const started = startAtVelmora({ auth, common });
  await showScreens({ book_details: Page }, [
    'book_details',
    { data, isFromDining: true, showType: 'dining' },
  ]);
  return started;
}

async function offerTimes(...times: string[]) {
  await act(received);
  // The slots share one past day. With no day chosen they still show, because today's list takes
  // in earlier dates.
  const availabilities = times.map((timeFrom) => ({ slotDate: '2020-03-04', timeFrom }));
  await act(
    () => void getStore().dispatch(updateDiningAvails({ sites: [{ venues: [{ availabilities }] }] })),
  );
}

/**
 * The order matters: awaitBooking clears the previous answer and starts the wait, so an answer
 * dispatched before it would be wiped.
 */
async function book(answer: DiningBookingAnswer) {
  await act(() => form.awaitBooking());
  await act(() => void getStore().dispatch(updateDiningBooking(answer)));
}

/**
 * The blur is needed because an error message is set when a field loses focus, not while text
 * changes.
 */
async function type(field: string, text: string) {
  await fireEvent.changeText(screen.getByTestId(`book_details_${field}_input`), text);
  await fireEvent(screen.getByTestId(`book_details_${field}_input`), 'blur');
}

// React Native warns of its keypad bar, and the navigator of a callback among the params.
beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation());

it('is not there while the feature is off', async () => {
  await open({}, { userProfile: profile }, false);
  expect(screen.queryByTestId('book_details_partysize_container')).toBeNull();
});

it('takes a guest who is not signed in from an empty form to the confirmation', async () => {
  const { events } = await open({ title: 'Amber & Rye' }, { login: {} });
  expect(screen.getByText('No time slots available')).toBeTruthy();
  await offerTimes('0900', '1930');
  // Three parts are one too many for a name, which allows a single separator between two runs of
  // letters.
  await type('firstname', 'Mary Ann Lee');
  expect(screen.getByTestId('book_details_firstname_error_message')).toHaveTextContent(/valid first name/);
  // The emoji is dropped as the text is entered, which is why the confirmation below carries "Mary
  // Lee".
  await type('firstname', 'Mary😀');
  await type('lastname', 'Lee');
  await type('email', 'mary@home.example');
  await fireEvent.press(screen.getByText('7:30 p.m.'));
  // The phone number has never been touched.
  expect(form.isValidBookDining()).toBe(false);
  await type('phonenumber', '702 555 0100');
  expect(form.isValidBookDining()).toBe(true);

  // The index starts at zero, so button 7 stands for 8 guests, the partySz expected below.
  await press('book_details_partysize_btn_7');
  await offerTimes('2100');
  // The 7:30 choice must not outlive the new offer, so the form is incomplete until a time is
  // picked again.
  expect(form.isValidBookDining()).toBe(false);
  await press('book_details_selectavail_0');

  // A refusal clears the answer in the store and leaves the guest on the form, so the second
  // attempt starts afresh.
  await book({ error: { code: 409, message: 'Taken' } });
  expect(getStore().getState().book.bookDiningBooking).toBeNull();
  await book({ reservInfo: { reservId: 'R1' } });
  expect(currentParams()).toMatchObject({
    extra: {
      reservId: 'R1',
      partySz: 8,
      reservDate: '20200304',
      reservTime: '2100',
      userName: 'Mary Lee',
      isFromBook: true,
    },
  });
  // Once confirmed, the form is in update mode and remembers the reservation's ID.
  expect(form).toMatchObject({ isUpdateBooking: true, bookingId: 'R1' });
  await received();
  // The failure is logged as "makereserve" because no booking had been confirmed on the page at
  // that moment.
  expect(events()).toEqual([
    'Solmere_action_dining_numberofguests',
    'solmere_error_dining_details_makereserve',
  ]);
});

it('starts from a reservation, and hands the changed one back', async () => {
  const onUpdateData = jest.fn();
  const reservation = {
    isFromItinerary: true,
    party_size: 4,
    booked_date_time: '2020-03-04T19:30:00',
    client_notes: 'Window',
  };
  await open({ ...reservation, onUpdateData }, { userProfile: profile });
  await offerTimes('1900', '1930');
  expect(screen.getByRole('radio', { checked: true })).toHaveTextContent('4 Guests');
  // The slot that matches the reservation's 19:30 is selected without a press, so the form is
  // valid from the start.
  expect(screen.getByRole('checkbox', { checked: true })).toHaveTextContent('7:30 p.m.');
  expect(screen.queryByTestId('book_details_email_input')).toBeNull();
  expect(form.isValidBookDining()).toBe(true);

  // Slot 0 is 19:00, which turns the booked time handed back from 19:30 into 19:00 and leaves the
  // party size at 4.
  await press('book_details_selectavail_0');
  await book({ reservInfo: { reservId: 'R1' } });
  expect(onUpdateData.mock.lastCall?.[0]).toMatchObject({
    userName: 'Jane Doe',
    party_size: 4,
    booked_date_time: '2020-03-04T19:00:00',
    client_notes: 'Window',
    isFromBook: false,
  });
  // The details page is gone from the stack: a changed reservation goes back through the callback,
  // not to a confirmation screen.
  expect(openRoutes()).toEqual(['drawerNav']);
});

it('forgets the time when another day is chosen', async () => {
  await open({}, { userProfile: profile });
  await offerTimes('1900');
  await press('book_details_selectavail_0');
  await act(() => form.chooseDay());
  expect(currentParams()).toMatchObject({ extra: { isFromDining: true } });
  await act(() => {
    // The label must not be empty, or the form takes it that no day was chosen and keeps the old
    // time.
    getStore().dispatch(setBookDateDiningValue({ label: 'Later', date: '20990101' }));
    navigationRef.goBack();
  });
  await waitFor(() => expect(form.selectedAvail).toBeNull());
  // This offer is for 4 March 2020, not for the chosen day in 2099, so its slot is filtered out.
  await offerTimes('1900');
  expect(screen.getByText('No time slots available')).toBeTruthy();
});

it('takes the calling code of the chosen country', async () => {
  await open({}, { userProfile: profile });
  await press('book_details_flag_btn');
  await fireEvent.press(screen.getByText('Albania +355'));
  // The code is the first of the country's calling codes, while the flag's file name comes from
  // its two-letter code.
  expect(form.selectedCountryCode).toMatchObject({
    selectedCountryCode: '355',
    countryFlagUrl: expect.stringMatching(/AL\.png$/),
  });
  expect(screen.queryByTestId('countrydropdown_container')).toBeNull();
});
