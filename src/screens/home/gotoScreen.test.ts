import { startSignedIn } from '../../testing/actions';
import { gotoScreen } from './gotoScreen';

const card = { sitecore_id: 'x', onClickImageUrl: 'x', title: 'X' };
const details = (params: object) => ({ name: 'book_details', params });

beforeEach(() => void startSignedIn());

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
