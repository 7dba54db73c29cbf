import { init } from '../app/store/StoreHolder';
import { createAppStore } from '../app/store/store';
import { sandboxFetch } from '../testing/sandboxFetch';
import { getAddressAutoComplete, getAddressDetails } from './places';

beforeEach(() => {
  init(createAppStore);
  sandboxFetch();
});

it('finds a typed address and its parts', async () => {
  const { predictions } = await getAddressAutoComplete('US', '12 main', 'key');
  expect(predictions?.map(({ description }) => description)).toEqual([
    '12 Main Street, Springfield, NV, USA',
  ]);
  const { result } = await getAddressDetails(predictions?.[0].place_id ?? '', 'key');
  expect(result?.address_components).toContainEqual({
    types: ['postal_code'],
    short_name: '89001',
    long_name: '89001',
  });
});

it('rejects when the service gives no readable answer', async () => {
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('<html>'));
  await expect(getAddressDetails('1', 'key')).rejects.toThrow();
});
