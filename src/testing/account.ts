import { waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import type { UserProfile } from '../app/records/account';
import { getStore } from '../app/store/StoreHolder';
import { isCovered, startCheckin } from './payment';

export const janesProfile: UserProfile = {
  firstName: ' Jane   Ann ',
  lastName: 'Doe',
  primaryEmail: 'jane.doe@example.com',
  phoneCell: '7025550143',
  dateOfBirth: '1980-04-07T00:00:00',
  addresses: [
    {
      address1: '1 Main Street',
      city: 'Springfield',
      stateProvince: 'NV',
      postalCode: '89000',
      countryCode: '840',
    },
  ],
  credit: 'N',
};

/** Jane with her profile, a stay, and the built-in settings. Alerts, analytics and the back key are mocked. */
export async function startAccount(userProfile: UserProfile | null = janesProfile) {
  await startCheckin();
  getStore().dispatch({ type: 'USER_PROFILE', payload: userProfile });
}

/** Waits until exactly these alerts have been shown, each as its title and its text, and the overlay is gone. */
export const expectAlerts = (...shown: (string | undefined)[][]) =>
  waitFor(() => {
    expect(jest.mocked(Alert.alert).mock.calls.map(([title, text]) => [title, text])).toEqual(shown);
    expect(isCovered()).toBe(false);
  });

export const expectGuestToken = () =>
  waitFor(() => expect(getStore().getState().common.guestResponse?.access_token).toBeTruthy(), {
    timeout: 6000,
  });

export const expectOfflineNotice = () =>
  waitFor(() => expect(getStore().getState().common.noConnectionAction.isConnected).toBe(false));
