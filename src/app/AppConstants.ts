import * as accountTexts from './constants/accountTexts';
import * as actionTypes from './constants/actionTypes';
import * as addresses from './constants/addresses';
import * as analytics from './constants/analytics';
import * as checkInTexts from './constants/checkInTexts';
import * as checkOutTexts from './constants/checkOutTexts';
import * as contentNames from './constants/contentNames';
import * as encryption from './constants/encryption';
import * as findReservationTexts from './constants/findReservationTexts';
import * as generalTexts from './constants/generalTexts';
import * as headerTitles from './constants/headerTitles';
import * as homeTexts from './constants/homeTexts';
import * as limits from './constants/limits';
import * as offersTexts from './constants/offersTexts';
import * as parkingTexts from './constants/parkingTexts';
import * as patterns from './constants/patterns';
import * as payment from './constants/payment';
import * as permissionTexts from './constants/permissionTexts';
import * as properties from './constants/properties';
import * as propertyTexts from './constants/propertyTexts';
import * as requestTitles from './constants/requestTitles';
import * as reservationNames from './constants/reservationNames';
import * as rewardsTexts from './constants/rewardsTexts';
import * as roomKeyTexts from './constants/roomKeyTexts';
import * as services from './constants/services';
import * as shareWithStates from './constants/shareWithStates';
import * as shareWithTexts from './constants/shareWithTexts';
import * as tiers from './constants/tiers';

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
