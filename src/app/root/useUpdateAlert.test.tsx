import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import * as platform from '../../../platform/alert';
import * as device from '../../../platform/device';
import { createAppStore } from '../store/store';
import { useUpdateAlert } from './useUpdateAlert';

it.each([
  ['shows a forced update again', 'app_update_force', 2],
  ['leaves a mere notice of an update away', 'app_update_notify', 1],
])('%s when another alert takes its place on Android', async (_name, kind, times) => {
  const alert = jest.spyOn(platform, 'showAlert').mockImplementation();
  jest.replaceProperty(device, 'appVersion', '1.0');
  const texts = { [`${kind}_title`]: 'Please update', [`${kind}_version`]: '99.0' };
  const store = createAppStore({ common: { appUpdateData: { forceUpdateProperties: texts } } });
  const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
  await renderHook(useUpdateAlert, { wrapper });
  await act(() => alert.mock.lastCall?.[3]?.onDismiss?.());
  expect(alert.mock.calls.map(([title]) => title)).toEqual(Array(times).fill('Please update'));
});
