/*
 * Builds the names and fields of the analytics events for product pages and sends two kinds of
 * them: page views and actions. The names are put together from the show type, so changing its
 * wording changes the reported names. failureEventOf sends nothing and returns the event for its
 * caller to report.
 */
import type { FailureEvent } from '../../../actions/book';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { BookDetailsParams } from '../../../app/routes/book';
import { setAnalyticsAction, setAnalyticsState } from '../../../utils/analytics';

/**
 * `kind` and `event` shape the event's name and are not sent as fields.
 */
type Action = {
  name: string;
  type: string;
  linkName?: string;
  linkId?: string;
  kind?: 'action' | 'error';
  event?: string;
};

/**
 * Removes all spaces, so 'Night Life' becomes 'nightlife'; a missing show type gives an empty part
 * in the name.
 */
export const eventShowType = ({ showType = '' }: BookDetailsParams) =>
  showType.toLowerCase().replaceAll(' ', '');

/** Reports an action. By default `linkId` is the product's id and the event is named after the control. */
export function setAnalyticAction(page: BookDetailsParams, { kind = 'action', event, ...fields }: Action) {
  // The caller's fields are spread last, so a given `linkId` replaces the product's id.
  setAnalyticsAction(
    { linkId: page.data.sitecore_id, ...fields },
    event ?? `solmere_${kind}_${eventShowType(page)}_details_${fields.name.toLowerCase()}`,
  );
}

export function reportPage({ showType = '', isFromDining }: BookDetailsParams, isSignedIn: boolean) {
  // Needs both conditions: a signed-in guest on a dining page gives
  // `solmere_state_dining_details_loggedin` for 'Dining'.
  const suffix = isSignedIn && isFromDining ? '_loggedin' : '';
  setAnalyticsState(`solmere_state_${showType.toLowerCase()}_details${suffix}`);
}

/** What is reported when the product's page cannot be read. */
export function failureEventOf(params: BookDetailsParams): FailureEvent {
  const { data, showType = '', isFromShops, isFromDining } = params;
  const { ROOM_EXPERIENCES, EXPERIENCES } = AppConstants.SHOW_TYPE;
  // Coming from the shops outranks the show type, and room experiences are counted as experiences.
  // For shops the name becomes 'Shops' and the event `solmere_error_shops_landing`.
  const kind = isFromShops ? 'shops' : showType === ROOM_EXPERIENCES ? EXPERIENCES : showType;
  return {
    name: kind.charAt(0).toUpperCase() + kind.slice(1),
    type: 'Icon',
    linkName: AppConstants.DINING_ANALYTICS.LINK_NOT_SETUP,
    linkId: data.sitecore_id,
    eventName: `solmere_error_${kind}_landing${isFromDining ? '_card' : ''}`,
  };
}
