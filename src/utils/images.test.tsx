/*
 * Checks which pictures, colours and status bar styles are chosen for a tier, for signed-in and
 * signed-out guests, and for a property. Pictures are compared with the entries of `images`
 * themselves, and components through their `source` prop, so nothing is rendered. The last test
 * fixes the clock to check the time arithmetic.
 */
import { AppConstants } from '../app/constants/AppConstants';
import { init } from '../app/store/StoreHolder';
import { createAppStore } from '../app/store/store';
import { images } from '../assets/images';
import {
  getChevronIcon,
  getDefaultImage,
  getDrawerImage,
  getHeaderPropertyImage,
  getInboxIcon,
  getStatusBarStyle,
  getTierHeaderLogo,
  getTierTextColor,
  resetImageCache,
} from './images';

const { FOUNDER_TIER, PEARL_TIER, CORAL_TIER, PRIVATE_TIER } = AppConstants;

// A new store for every test keeps state from one out of the next.
beforeEach(() => init(() => createAppStore()));

// The null row stands for a guest without a tier. The private tier shares its bell but has a crest
// of its own.
it.each([
  [FOUNDER_TIER, 'dark-content', images.solmerecrest_dark, images.inbox_bell_dark_dot],
  [PEARL_TIER, 'dark-content', images.solmerecrest, images.inbox_bell_dark_dot],
  [CORAL_TIER, 'light-content', images.solmerecrest, images.inbox_bell_light_dot],
  [PRIVATE_TIER, 'light-content', images.solmerecrest_star, images.inbox_bell_light_coloured_dot],
  [null, 'light-content', images.solmerecrest, images.inbox_bell_light_coloured_dot],
])('dresses the header for the tier %s', (tier, statusBar, crest, unreadBell) => {
  // With `forceDark` off and the guest signed in, the tier alone decides.
  expect(getStatusBarStyle(tier, false, true)).toBe(statusBar);
  expect(getTierHeaderLogo(tier)).toBe(crest);
  expect(getInboxIcon(tier, 3)).toBe(unreadBell);
});

it('draws dark on the light header of a guest of the highest tier, but only while signed in', () => {
  expect(getTierTextColor(FOUNDER_TIER, true)).toBe('#000000');
  expect(getTierTextColor(FOUNDER_TIER, false)).toBe('#FFFFFF');
  // The chevron takes no sign-in flag, so the tier alone makes it dark.
  expect(getChevronIcon(FOUNDER_TIER)).toBe(images['chevron-right-dark']);
  expect(getDrawerImage(FOUNDER_TIER, false, true, true).props.source).toBe(images.header_hamburger_menu);
  expect(getHeaderPropertyImage(FOUNDER_TIER, true, true).props.source).toBe(
    images.header_solmere_logo_dark_home,
  );
  // Signed out and away from home, the brown logo is used and the tier plays no part.
  expect(getHeaderPropertyImage(FOUNDER_TIER, false, false).props.source).toBe(
    images.header_solmere_logo_brown_home,
  );
  // `forceDark` wins even without a tier or a signed-in guest.
  expect(getStatusBarStyle(null, true, false)).toBe('dark-content');
});

it('takes the placeholder of the asked property before that of the current one', () => {
  const list = [
    { siteId: '1', siteCode: 'SVR' },
    { siteId: '2', siteCode: 'MCR' },
  ];
  expect(getDefaultImage({}, list, '2')).toBe(images.default_image_mcr);
  expect(getDefaultImage({}, list, '1')).toBe(images.default_image_svr);
  expect(getDefaultImage({})).toBe(images.default_image_svr);
  // Missing settings end the choice before the list is searched, so id 2 does not lead to its own
  // placeholder.
  expect(getDefaultImage(null, list, '2')).toBe(images.default_image_svr);
});

it('moves the time to empty the picture store only once it has passed', () => {
  // 1,000,999 ms is cut to 1000 s. A stored time of 0 has passed, which gives 1000 + 500 = 1500,
  // while 1200 is still ahead and is returned unchanged.
  jest.spyOn(Date, 'now').mockReturnValue(1_000_999);
  expect(resetImageCache(0, 500)).toBe(1500);
  expect(resetImageCache(1200, 500)).toBe(1200);
});
