/*
 * Checks what a carousel passes on: the chevron must open the named route with the right extra,
 * and a pressed card must report its product to the list's handler.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { getStore } from '../app/store/StoreHolder';
import { startSignedIn } from '../testing/actions';
import { ContentCarousel } from './ContentCarousel';

const shows = ['River Lights', 'An Evening'].map((title) => ({
  sitecore_id: title,
  onClickImageUrl: title,
  title,
}));

// An empty `landingScreen` counts as missing, so the title "Tonight" is passed in its place.
it.each([
  ['what it lists', 'show', 'show'],
  ['its title where that is not known', '', 'Tonight'],
])('tells the screen of the whole list %s', async (_name, landingScreen, extra) => {
  startSignedIn();
  const navigation = { dispatch: jest.fn(), goBack: jest.fn() };
  const onPressAction = jest.fn();
  await render(
    <Provider store={getStore()}>
      <ContentCarousel
        titles="Tonight"
        type="Tonight"
        item={shows}
        isChevronShown
        screenName="Book"
        landingScreen={landingScreen}
        navigation={navigation}
        onPressAction={onPressAction}
      />
    </Provider>,
  );
  await fireEvent.press(screen.getByTestId('content_carousel_screen_goto'));
  expect(navigation.dispatch.mock.lastCall?.[0].payload).toMatchObject({ name: 'Book', params: { extra } });
  await fireEvent.press(screen.getByText('An Evening'));
  // The handler gets the carousel's copy of the product, with `type` added, and not the object
  // from `shows`.
  expect(onPressAction).toHaveBeenCalledWith({ ...shows[1], type: 'Tonight' }, navigation);
});
