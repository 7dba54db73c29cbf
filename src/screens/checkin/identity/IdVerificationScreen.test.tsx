import { act, screen, waitFor } from '@testing-library/react-native';
import { requestMultiple } from 'react-native-permissions';
import * as system from '../../../../platform/system';
import { setUserProfile } from '../../../actions/account';
import { setUpdateIdmeCode } from '../../../actions/checkin';
import type { RouteParams } from '../../../app/routes/RouteParams';
import { getStore } from '../../../app/store/StoreHolder';
import { doLogout } from '../../../services/session';
import { received, turn } from '../../../testing/actions';
import {
  arrivedAt,
  events,
  holdBack,
  press,
  pressBackKey,
  sent,
  startCheckin,
  stay,
} from '../../../testing/payment';
import { openRoutes, showScreens } from '../../../testing/screens';
import { navigationRef, pop } from '../../../utils/navigation';
import { IdVerificationScreen } from './IdVerificationScreen';
import { getStoredIdVerification, storeIdmeData, storeIdVerification } from './idVerification';

jest.mock('react-native-permissions', () => ({
  ...jest.requireActual('react-native-permissions/mock'),
  requestMultiple: jest.fn(),
}));

const state = () => getStore().getState();
const fromCard = { extra: { origin: 'itinerary', item: stay } };
const fromKeyMenu = { origin: 'digital_key_button', isFromToggle: true };
const fromInvitation = { extra: { origin: 'share_with_validators' } };

type Start = { checkin?: object; isOnFile?: boolean; storedName?: string; credit?: string };

async function start({ checkin, isOnFile = true, storedName, credit }: Start = {}) {
  await startCheckin({ checkin });
  if (credit) getStore().dispatch(setUserProfile({ ...state().auth.userProfile, credit }));
  if (!isOnFile) await turn('/gateway/checkin/v3.1/veridoc', { status: 200, body: { isVerified: false } });
  storeIdmeData({});
  await storeIdVerification(storedName ? Date.now() : 0, storedName ? 'Jane' : '', storedName ?? '');
}

const open = (
  params: RouteParams['id_verification_screen'],
  ...below: ('itinerary' | 'find_reservation')[]
) =>
  showScreens(
    { id_verification_screen: IdVerificationScreen },
    ...below.map((name): [typeof name] => [name]),
    ['id_verification_screen', params],
  );

/** Leaves the provider's pages with this result, or without any. Returns the scope that they were opened with. */
async function leaveWebStep(code?: string) {
  const { extra } = (await arrivedAt('general_webview')) as RouteParams['general_webview'];
  await act(() => {
    if (code) getStore().dispatch(setUpdateIdmeCode(code));
    pop();
  });
  return new URL(extra.url).searchParams.get('scope')?.split('/')[1];
}

const exchanges = async () =>
  (await received('/integration/api/idme')).map(({ query }) => `${query.method} ${query.code}`);

it.each<[string, Start, string]>([
  ['no document on file', { isOnFile: false }, 'document'],
  ['a kept proof, but no document on file', { isOnFile: false, storedName: 'Doe' }, 'document'],
  ['a document on file, but no kept proof', {}, 'telecom'],
])('sends a guest with %s to the provider, then to the profile', async (_name, known, method) => {
  await start(known);
  await open(fromCard);
  expect(await leaveWebStep('good')).toBe(method);
  expect(await arrivedAt('profile_check_in')).toMatchObject({
    extra: { data: stay, origin: 'id_verification_screen' },
  });
  expect(await exchanges()).toEqual([`${method} good`]);
  expect(state().checkin.profileCheckin).toMatchObject({ name: 'Jane Doe', zip: '89000', isFromIDme: true });
  expect(getStoredIdVerification()).toMatchObject({ firstName: 'Jane', lastName: 'Doe' });
});

it('asks for the camera on Android before the page opens, which a guest who refuses gets all the same', async () => {
  jest.spyOn(system, 'isIOS').mockReturnValue(false);
  jest.spyOn(system, 'systemName').mockReturnValue('android');
  const { promise, resolve } = Promise.withResolvers<never>();
  jest.mocked(requestMultiple).mockReturnValue(promise);
  await start({ isOnFile: false });
  await open(fromCard);
  await waitFor(() => expect(requestMultiple).toHaveBeenCalledWith(['android.permission.CAMERA']));
  expect(openRoutes()?.at(-1)).toBe('id_verification_screen');
  await act(() => resolve({ 'android.permission.CAMERA': 'denied' } as never));
  await arrivedAt('web_view');
});

it('asks only for a match of the kept name, and for nothing more when that fails', async () => {
  await start({ storedName: 'Roe' });
  await open(fromCard, 'itinerary');
  await press('idverification_done_btn');
  await arrivedAt('itinerary');
  expect(await sent('/match')).toMatchObject([{ lastName: 'Roe', confirmationId: stay.confirmation_id }]);
  expect(events('sma_id_name_matching_failed')).toHaveLength(1);
});

it('lets a kept proof grow old, however often its name is matched', async () => {
  await start();
  const yesterday = Date.now() - 86_400_000;
  await storeIdVerification(yesterday, 'Jane', 'Doe');
  await open(fromCard);
  await arrivedAt('profile_check_in');
  expect(await sent('/match')).toHaveLength(1);
  expect(getStoredIdVerification().time).toBe(yesterday);
});

it('gives a failed proof by phone one second attempt', async () => {
  await start();
  await open(fromCard);
  expect([await leaveWebStep('unproven-1'), await leaveWebStep('unproven-2')]).toEqual([
    'telecom',
    'telecom',
  ]);
  await screen.findByTestId('idverification_container');
  expect(await exchanges()).toEqual(['telecom unproven-1', 'document unproven-2']);
  expect(getStoredIdVerification().time).toBe('');
});

it('takes no earlier verdict for the answer that did not come', async () => {
  await start({ checkin: { idmeProfile: { headers: { isVerified: true, isAgeVerified: true } } } });
  await turn('/integration/api/idme', { status: 500 });
  await open(fromCard);
  await leaveWebStep('good');
  await screen.findByTestId('idverification_container');
});

it.each([
  ['ends the pages', ['cancel'], 1],
  ['meets their failure page', ['failure'], 0],
  ['swipes them away', [undefined], 1],
  ['swipes the second attempt away', ['unproven-1', undefined], 1],
])('leads a guest back who %s', async (_name, codes, reports) => {
  await start();
  await open(fromCard, 'itinerary');
  for (const code of codes) await leaveWebStep(code);
  await waitFor(() => expect(openRoutes()).toEqual(['drawerNav', 'itinerary']));
  expect(await exchanges()).toHaveLength(codes.length - 1);
  expect(events('sma_checkin_ending_popup')).toHaveLength(reports);
});

it('skips the profile of a guest with credit, and is gone when the payment is left', async () => {
  // The navigator warns of a function among the params.
  jest.spyOn(console, 'warn').mockImplementation();
  await start({ storedName: 'Doe', credit: 'Y' });
  await open(fromCard, 'itinerary');
  expect(await arrivedAt('payment_summary_screen')).toMatchObject({
    extra: { data: stay, hasProfileSkipped: true },
  });
  await act(() => pop());
  await waitFor(() => expect(openRoutes()).toEqual(['drawerNav', 'itinerary']));
});

it('does not count the proof of this run as an earlier one', async () => {
  await start();
  await open(fromCard);
  await leaveWebStep('good');
  // The account has no address, so only an earlier proof could spare the review.
  await arrivedAt('profile_check_in');
  await act(() => pop());
  await waitFor(() => expect(openRoutes()).toEqual(['drawerNav']));
  await act(() => navigationRef.navigate('id_verification_screen', fromCard));
  await arrivedAt('payment_summary_screen');
});

it('checks a registered guest in without a payment', async () => {
  await start({ storedName: 'Doe', credit: 'Y' });
  await open({ extra: { origin: 'home', item: { reservation_id: '500001', preCheckinComplete: true } } });
  expect(await arrivedAt('room_assignment')).toMatchObject({ extra: { data: { room_number: '1204' } } });
  expect(await sent('/v1/reservation')).toEqual([{ playerId: '70000001', reservationId: '500001' }]);
});

it.each([
  ['good', true],
  ['cancel', false],
])("tells the key menu of the result '%s'", async (code, isEnabled) => {
  await start({ isOnFile: false });
  await open(fromKeyMenu);
  expect(await leaveWebStep(code)).toBe('telecom');
  await arrivedAt('drawerNav');
  expect(state().digitalKey.digitalKeyToggleEnabled).toBe(isEnabled);
});

it('matches an invitation with the proven name, not with that of a failed attempt', async () => {
  const idmeProfile = { headers: { isVerified: false }, body: { first_name: 'Eve', last_name: 'Else' } };
  await start({ storedName: 'Doe', checkin: { idmeProfile, isIdMatch: true } });
  await open(fromInvitation);
  await waitFor(async () =>
    expect(await sent('/match')).toMatchObject([{ firstName: 'Jane', inviteLastName: '' }]),
  );
  await pressBackKey();
  expect(openRoutes()?.at(-1)).toBe('id_verification_screen');
});

it('finishes the invitation of a guest who gives up', async () => {
  await start();
  await open(fromInvitation, 'itinerary');
  await leaveWebStep('cancel');
  await arrivedAt('drawerNav');
  expect(state()).toMatchObject({
    shareWith: { shareWithLinkingState: 'FINISH' },
    home: { isFromConfirmation: true },
  });
});

it('ends the whole search for a reservation, with the call centre as a way out', async () => {
  await start({ storedName: 'Roe' });
  await open({ extra: { origin: 'interstitial_screen' } }, 'itinerary', 'find_reservation');
  await screen.findByTestId('idverification_callcenter_btn');
  await press('idverification_done_btn');
  expect(openRoutes()).toEqual(['drawerNav', 'itinerary']);
});

it('keeps nothing of a proof that arrives after the sign-out', async () => {
  await start();
  const release = holdBack('/api/idme');
  await open(fromCard);
  await leaveWebStep('good');
  await screen.findByText('Please wait');
  await act(() => doLogout());
  release();
  await received();
  expect([openRoutes(), getStoredIdVerification().time]).toEqual([['drawerNav'], '']);
});
