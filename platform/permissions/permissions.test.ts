import { requestMultiple } from 'react-native-permissions';
import * as system from '../system';
import { requestPermission } from './index';

jest.mock('react-native-permissions', () => ({
  ...jest.requireActual('react-native-permissions/mock'),
  requestMultiple: jest.fn(),
}));

const FINE = 'android.permission.ACCESS_FINE_LOCATION';
const COARSE = 'android.permission.ACCESS_COARSE_LOCATION';

it.each([
  ['the exact position', 'granted'],
  ['only the rough one', 'denied'],
])('Android asks for the position; once the guest allows %s, it is %s', async (_what, status) => {
  jest.spyOn(system, 'systemName').mockReturnValue('android');
  jest.mocked(requestMultiple).mockImplementation(async (asked: string[]) => {
    const answers = { [FINE]: status, [COARSE]: 'granted' };
    // Android ignores a request for fine location alone.
    return (asked.includes(COARSE) ? answers : { [FINE]: 'unavailable' }) as never;
  });
  expect(await requestPermission('location')).toBe(status);
});
