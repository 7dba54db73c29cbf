import type { StackNavigationProp } from '@react-navigation/stack';
import type { AccountRoutes } from './account';
import type { BookRoutes } from './book';
import type { CheckinRoutes } from './checkin';
import type { DigitalKeyRoutes } from './digitalKey';
import type { FindReservationRoutes } from './findReservation';
import type { FrameRoutes } from './frame';
import type { OffersRoutes } from './offers';
import type { PaymentRoutes } from './payment';
import type { RewardsRoutes } from './rewards';
import type { StayRoutes } from './stay';
import type { VenueRoutes } from './venues';

/** The params of every route, as its screen reads them. Footer tabs are the names with a capital letter. */
export type RouteParams = StayRoutes &
  FindReservationRoutes &
  CheckinRoutes &
  PaymentRoutes &
  DigitalKeyRoutes &
  BookRoutes &
  VenueRoutes &
  RewardsRoutes &
  OffersRoutes &
  AccountRoutes &
  FrameRoutes;

export type RouteName = keyof RouteParams;

/**
 * A screen's navigation object without the methods that open a route: they would push a second copy of a screen that is
 * in the stack, and cannot reach a footer tab. Use `navigateToPage`, which handles both cases.
 */
export type ScreenNavigation = Omit<
  StackNavigationProp<RouteParams>,
  'navigate' | 'navigateDeprecated' | 'push' | 'popTo' | 'replace' | 'setParams'
>;

/** What a navigator gives to the screen of a route. */
export type ScreenProps<Name extends RouteName> = {
  route: { key: string; name: string; params: RouteParams[Name] };
  navigation: ScreenNavigation;
};
