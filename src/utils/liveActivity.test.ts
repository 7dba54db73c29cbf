/*
 * Stores a key's data, ends its Live Activity and checks both what the native module is told and
 * what remains stored.
 */
import { DigitalKeyModule } from '../../platform/liveActivity';
import { init } from '../app/store/StoreHolder';
import { createAppStore } from '../app/store/store';
import { endLiveActivity, getLiveActivityData, setLiveActivityData } from './liveActivity';

// The setting is a text in seconds, and the message divides it by 60, so 90 reads as 1.5. A
// missing setting falls back to 900.
test.each([
  ['600', 600, '10'],
  ['90', 90, '1.5'],
  [undefined, 900, '15'],
])('with a countdown of %s the notice stays for %s seconds', async (countdown, seconds, minutes) => {
  init(() =>
    createAppStore({
      auth: { login: { playerId: '7', status: true } },
      common: { selectedSettingsAction: { liveActivitiesCountdown: countdown } },
    }),
  );
  const end = jest.spyOn(DigitalKeyModule, 'endNotificationActivity');
  const reservation = { reservation_id: '1', confirmation_id: 'C1', room_number: '1204' };
  // Must finish first, because ending the activity reads the confirmation id back from this stored
  // data.
  await setLiveActivityData('grant', 'user', reservation, { reservation }, 5000);

  endLiveActivity();
  const message = `Quick access remains available for ${minutes} minutes after using your Digital Key.`;
  expect(end).toHaveBeenCalledWith(message, seconds, 'C1', expect.any(Function));
  // Tapping the Live Activity still opens the key.
  expect(getLiveActivityData()).toEqual({
    reservationData: { reservation },
    liveActivityData: { accessGrantId: 'grant', userId: 'user', resource: { name: '1204' }, playerId: '7' },
  });
});
