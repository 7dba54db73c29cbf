/*
 * Renders a content card against the app store and checks where its presses lead and which picture
 * it draws. `show` builds the card from the sample offer, lets a test override its props, and
 * hands back mocks of the list's handler and of the navigation. Web bookings are read from the
 * last action dispatched to that navigation mock, presses left to the list from the handler mock.
 * The location permission is mocked and starts out denied in each test.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Provider } from 'react-redux';
import * as links from '../../platform/links';
import { GetEnvironmentValueOf } from '../app/environment/environment';
import type { ContentCta } from '../app/records/content';
import { getStore } from '../app/store/StoreHolder';
import { images } from '../assets/images';
import { appSettingsDefaults } from '../config/appSettingsDefaults';
import { linkCta } from '../content/shared/ctas';
import { startSignedIn } from '../testing/actions';
import { ContentCard } from './ContentCard';

/**
 * Jest hoists the `jest.mock` call below above this line and the imports, so the object fetched
 * here is the one the factory made.
 */
const permissions = jest.requireMock('../../platform/permissions');
jest.mock('../../platform/permissions', () => ({ checkPermission: jest.fn() }));

type Props = ComponentProps<typeof ContentCard>;

/**
 * The cast covers the fields left out. Without a `cta_type` a link does not count as secondary, so
 * it can become the BOOK button.
 */
const cta = (target_type: string, target: string) => ({ target_type, target }) as ContentCta;
/**
 * It already has a query, so the expected booking address continues it with `&subchan=MAP`.
 */
const engine = `${appSettingsDefaults[0].endPoints?.shrBaseUrl?.[0]}index.aspx?x=1`;
const offer = {
  sitecore_id: 'stay',
  onClickImageUrl: 'stay',
  title: 'Stay Three',
  product_type: 'Rooms-Offers',
  description: 'The third night is ours',
  mobile_ctas: [cta('Link', engine), cta('Content', 'stay')],
};

/**
 * `props` is spread last and so wins over the defaults. A test that passes its own `onPressAction`
 * must watch that one, since the returned mock is then not wired to the card.
 */
async function show(props: Partial<Props> = {}) {
  const onPressAction = jest.fn();
  const navigation = { dispatch: jest.fn(), goBack: jest.fn() };
  const card = <ContentCard data={offer} navigation={navigation} onPressAction={onPressAction} {...props} />;
  await render(<Provider store={getStore()}>{card}</Provider>);
  return { onPressAction, navigation };
}

beforeEach(() => {
  startSignedIn();
  permissions.checkPermission.mockResolvedValue('denied');
});

it('opens the booking page of a room offer and leaves the rest to the list', async () => {
  const { onPressAction, navigation } = await show();
  await fireEvent.press(screen.getByText('BOOK'));
  expect(navigation.dispatch.mock.lastCall?.[0].payload).toMatchObject({
    name: 'web_view',
    params: { extra: { targetUrl: `${engine}&subchan=MAP`, isEncryptCookie: true } },
  });
  // The card opens a room offer's web page itself, so the list must not hear of that press.
  expect(onPressAction).not.toHaveBeenCalled();
  await fireEvent.press(screen.getByText('VIEW DETAILS'));
  expect(onPressAction).toHaveBeenLastCalledWith(offer, navigation, false);
  // A press on the card itself passes two arguments, while VIEW DETAILS adds `false` and a booking
  // left to the list adds `true`.
  await fireEvent.press(screen.getByTestId('content_card_container'));
  expect(onPressAction.mock.lastCall).toEqual([offer, navigation]);
});

// The booking host gains the extra parameter, another host stays as it is, and a bare path gets
// the content server in front. An empty link has no target, so no BOOK button is drawn.
it.each([
  [engine, `${engine}&subchan=MAP`],
  ['https://partner.example/offers/summer', 'https://partner.example/offers/summer'],
  ['/offers/summer', `${GetEnvironmentValueOf('CONTENTFUL.SVR.BASE_URL')}/offers/summer`],
  ['', undefined],
])(
  'books an offer that was marked on its page by its link %j, not by the menu or the terms',
  async (link, targetUrl) => {
    // The secondary links stand first on purpose: a card that took the first link it found would
    // fail here.
    const mobile_ctas = [
      linkCta('Secondary', 'View Menu'),
      linkCta('Secondary', 'Terms', { href: 'https://site.example.com/terms' }),
      linkCta('Primary', 'Book Now', { href: link }),
    ];
    const { navigation } = await show({ data: { ...offer, mobile_ctas } });
    if (!targetUrl) return expect(screen.queryByText('BOOK')).toBeNull();
    await fireEvent.press(screen.getByText('BOOK'));
    expect(navigation.dispatch.mock.lastCall?.[0].payload.params.extra).toMatchObject({ targetUrl });
  },
);

it('leaves a call to the phone', async () => {
  const openURL = jest.spyOn(links, 'openURL').mockResolvedValue();
  const { navigation } = await show({ data: { ...offer, mobile_ctas: [cta('Link', 'tel:7025550110')] } });
  await fireEvent.press(screen.getByText('BOOK'));
  expect(openURL).toHaveBeenCalledWith('tel:7025550110');
  expect(navigation.dispatch).not.toHaveBeenCalled();
});

it('lets the rooms list book its rooms itself', async () => {
  // This type is not a room offer, so the buttons appear because of `isRoomsList` alone, and the
  // booking goes to the list with `true`.
  const room = { ...offer, product_type: 'Room' };
  const { onPressAction, navigation } = await show({ data: room, isRoomsList: true });
  await fireEvent.press(screen.getByText('BOOK'));
  expect(onPressAction).toHaveBeenCalledWith(room, navigation, true);
});

// In the last case the field name falls back to `hero_image`, which the offer lacks. A missing
// field gives the placeholder even though a wide picture exists; just an empty one falls back to
// `desktop_hero_image`.
it.each([
  [
    'the named field',
    { mobile_hero_image: 'https://assets.example.com/m.jpg' },
    'mobile_hero_image',
    'https://assets.example.com/m.jpg',
  ],
  [
    'the wide picture where that is empty',
    { mobile_hero_image: '', desktop_hero_image: 'https://assets.example.com/d.jpg' },
    'mobile_hero_image',
    'https://assets.example.com/d.jpg',
  ],
  [
    'an address in place of a name',
    {},
    'https://assets.example.com/own.jpg',
    'https://assets.example.com/own.jpg',
  ],
  [
    'no picture where the field is missing',
    { desktop_hero_image: 'https://assets.example.com/d.jpg' },
    undefined,
    null,
  ],
])('draws %s', async (_name, fields, carouselImage, expected) => {
  await show({ data: { ...offer, ...fields }, carouselImage });
  // The view around the card's content carries the title as its label too, so the picture is the
  // last match and not the sole one.
  const [picture] = screen.getAllByLabelText(expected ? 'Stay Three' : 'defaultImage').slice(-1);
  expect(picture.props.source).toEqual([expected ? { uri: expected } : images.default_image_svr]);
});

it('asks for the location before it shows the way', async () => {
  const locatorPressedAction = jest.fn();
  await show({ isLocatorButtonShown: true, locatorPoiId: 'poi', locatorPressedAction });
  await fireEvent.press(screen.getByLabelText('locate Stay Three'));
  expect(locatorPressedAction).not.toHaveBeenCalled();
  expect(getStore().getState().common.permissionsDialog.isAllowLocation).toBe(false);
  // The card asks again on each press, so the new answer counts without rendering it anew.
  permissions.checkPermission.mockResolvedValue('granted');
  await fireEvent.press(screen.getByLabelText('locate Stay Three'));
  expect(locatorPressedAction).toHaveBeenCalledWith('poi', offer);
});
