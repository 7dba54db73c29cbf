import * as accountTexts from './accountTexts';
import * as actionTypes from './actionTypes';
import * as addresses from './addresses';
import * as analytics from './analytics';
import * as checkInTexts from './checkInTexts';
import * as checkOutTexts from './checkOutTexts';
import * as contentNames from './contentNames';
import * as encryption from './encryption';
import * as findReservationTexts from './findReservationTexts';
import * as generalTexts from './generalTexts';
import * as headerTitles from './headerTitles';
import * as homeTexts from './homeTexts';
import * as limits from './limits';
import * as offersTexts from './offersTexts';
import * as parkingTexts from './parkingTexts';
import * as patterns from './patterns';
import * as payment from './payment';
import * as permissionTexts from './permissionTexts';
import * as properties from './properties';
import * as propertyTexts from './propertyTexts';
import * as requestTitles from './requestTitles';
import * as reservationNames from './reservationNames';
import * as rewardsTexts from './rewardsTexts';
import * as roomKeyTexts from './roomKeyTexts';
import * as services from './services';
import * as shareWithStates from './shareWithStates';
import * as shareWithTexts from './shareWithTexts';
import * as tiers from './tiers';

/** The app's single table of constants; each group of members has a file of its own in `constants`. */
export const AppConstants = {
  ...accountTexts,
  ...actionTypes,
  ...addresses,
  ...analytics,
  ...checkInTexts,
  ...checkOutTexts,
  ...contentNames,
  ...encryption,
  ...findReservationTexts,
  ...generalTexts,
  ...headerTitles,
  ...homeTexts,
  ...limits,
  ...offersTexts,
  ...parkingTexts,
  ...patterns,
  ...payment,
  ...permissionTexts,
  ...properties,
  ...propertyTexts,
  ...requestTitles,
  ...reservationNames,
  ...rewardsTexts,
  ...roomKeyTexts,
  ...services,
  ...shareWithStates,
  ...shareWithTexts,
  ...tiers,
} as const;
