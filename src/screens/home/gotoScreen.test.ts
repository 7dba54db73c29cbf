/*
 * Checks which page a home card opens, by reading the navigation action that gotoScreen
 * dispatches. The store is real and signed in, while the links module is mocked, so an outside
 * address is recorded and not opened.
 */
import { openURL } from '../../../platform/links';
import { startSignedIn } from '../../testing/actions';
import { gotoScreen } from './gotoScreen';

jest.mock('../../../platform/links');

const card = { sitecore_id: 'x', onClickImageUrl: 'x', title: 'X' };
const details = (params: object) => ({ name: 'book_details', params });

beforeEach(() => {
  startSignedIn();
  // The reset drops calls recorded by an earlier test, and openURL then resolves again like the
  // real one.
  jest.mocked(openURL).mockReset().mockResolvedValue();
});

// "Show" and "show" share a showType but differ in isFromShow, as only the exact spelling counts.
// A card without a kind falls back to nightlife.
it.each([
  ['Room', {}, { name: 'room_details', params: { detailsId: 'x', title: 'X' } }],
  ['Show', {}, details({ showType: 'shows', isFromShow: true })],
  ['show', {}, details({ showType: 'shows', isFromShow: false })],
  [
    'Restaurant',
    { productCategory: { menu: 'm' } },
    details({ showType: 'dining', productCategory: { menu: 'm' } }),
  ],
  ['Rooms-Offers', {}, details({ showType: 'experiences', isFromShow: false })],
  ['transportation', {}, details({ showType: 'transportation', isFromTransportation: true })],
  [null, {}, details({ showType: 'nightlife', productCategory: { menu: '' } })],
])('opens the page of a card of the kind %s', (product_type, fields, expected) => {
  const dispatch = jest.fn();
  gotoScreen({ ...card, product_type, ...fields }, { dispatch, goBack: jest.fn() });
  expect(dispatch.mock.lastCall?.[0].payload).toMatchObject(expected);
});

it('opens the address of a card that leads out of the app, whatever its buttons open', () => {
  const dispatch = jest.fn();
  // The button has a target of its own, to prove that the card's address wins.
  const mobile_ctas = [{ target: 'https://tickets.example.com' } as never];
  const product = { ...card, onClickImageUrl: 'https://shop.example.com', mobile_ctas };
  gotoScreen(product, { dispatch, goBack: jest.fn() });
  expect(openURL).toHaveBeenCalledWith('https://shop.example.com');
  expect(dispatch).not.toHaveBeenCalled();
});
