import * as permissions from '../../platform/permissions';
import type { PermissionStatus } from '../../platform/permissions/types';
import * as system from '../../platform/system';
import { WayfindingModule } from '../../platform/wayfinding';
import { AppConstants } from '../app/constants/AppConstants';
import { checkLocationPermission, requestLocationPermissionCallback, toggleWayFinding } from './wayfinding';

test.each<[PermissionStatus | 'fails', PermissionStatus, 'granted' | 'denied' | null]>([
  ['granted', 'granted', 'granted'],
  ['limited', 'limited', null],
  ['blocked', 'blocked', 'denied'],
  ['fails', 'unavailable', 'denied'],
])('a location permission that is %s is told as %s', async (answer, status, called) => {
  const reply = async () => {
    if (answer === 'fails') throw new Error('no answer');
    return answer;
  };
  jest.spyOn(permissions, 'checkPermission').mockImplementation(reply);
  jest.spyOn(permissions, 'requestPermission').mockImplementation(reply);
  const checked = expect(checkLocationPermission());
  await (status === 'granted' ? checked.resolves : checked.rejects).toBe(status);

  const calls: string[] = [];
  await requestLocationPermissionCallback(
    (given) => calls.push(`granted ${given}`),
    (given) => calls.push(`denied ${given}`),
  );
  expect(calls).toEqual(called ? [`${called} ${status}`] : []);
});

jest.mock('../../platform/wayfinding', () => ({ WayfindingModule: { toggleWayfinding: jest.fn() } }));

const settings = {
  siteCode: 'MCR',
  position: { latitude: '41.5', longitude: '-72.1' },
  endPoints: { siteCore: { host: 'https://resort.example', route: '' } },
  locationName: 'Marivel',
  buildingId: '7',
};

test('iOS shows the indoor map, with the position as a text of its own', () => {
  toggleWayFinding('2', settings, 'grill', { dispatch: jest.fn() });
  expect(WayfindingModule?.toggleWayfinding).toHaveBeenCalledWith(
    '{"position":"{\\"latitude\\":\\"41.5\\",\\"longitude\\":\\"-72.1\\"}","siteId":"2","poiIdentifier":"grill",' +
      '"baseUrl":"https://resort.example","locationName":"Marivel","buildingId":"7"}',
  );
});

test.each([
  [undefined, AppConstants.MAP_VIEW_URL.MCR],
  ['https://resort.example/new.pdf', 'https://resort.example/new.pdf'],
])('Android opens the map document: %s', (mapViewUrl, map) => {
  jest.spyOn(system, 'isIOS').mockReturnValue(false);
  const dispatch = jest.fn();
  toggleWayFinding('2', { ...settings, mapViewUrl }, '', { dispatch });
  const { name, params } = dispatch.mock.calls[0][0].payload;
  expect(name).toBe('web_view');
  expect(params.extra).toEqual({
    headerTitle: 'LOCATOR',
    targetUrl: expect.stringMatching(new RegExp(`/viewerng/viewer\\?embedded=true&url=${map}$`)),
  });
});
