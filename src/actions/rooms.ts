/*
 * Brings the room list and single room pages from the content system into the store. Both reads
 * hand `contentAction` a function that reads and the changes that follow from its outcome. A
 * failed list read stores null, whereas a failed page read keeps the stored page and reports an
 * event if the caller gave one.
 */
import { AppConstants } from '../app/constants/AppConstants';
import { creatorOf } from '../app/store/commonActions';
import { API_URL_ROUTES } from '../config/apiRoutes';
import { fetchContent, queryPage } from '../content/fetchContent';
import { setAnalyticsAction } from '../utils/analytics';
import { createLatest } from '../utils/latest';
import { pageSlugOf } from '../utils/url';
import type { FailureEvent } from './book';
import { contentAction } from './requestAction';

const { REDUX_ACTION_TYPES: types } = AppConstants;

export const updateRoomListAction = creatorOf(types.ROOM_LIST_STATUS);
export const updateRoomDetailsAction = creatorOf(types.ROOM_DETAILS_STATUS);

export const fetchRoomListService = () =>
  contentAction({
    service: 'fetchRoomListService',
    endpoint: '',
    read: () => fetchContent(API_URL_ROUTES.ROOMS.key),
    onAnswer: updateRoomListAction,
    onFailure: () => updateRoomListAction(null),
  });

const startRead = createLatest();

/**
 * Reads the page of a room. When several were asked for, only the last one counts. `onGone` is called when the content
 * system has answered that it holds no such page.
 */
export function fetchRoomDetailsService(slug: string, failureEvent?: FailureEvent, onGone?: () => void) {
  // The turn is taken when the action is created, not when it is dispatched. Creating an action
  // for the suite already makes the king's answer count for nothing.
  const isLast = startRead();
  return contentAction({
    service: 'fetchRoomDetailsService',
    endpoint: '',
    read: async () => {
      const answer = await queryPage(API_URL_ROUTES.ROOM_DETAILS.key, { slug: pageSlugOf(slug) });
      if (!answer.items) onGone?.();
      return answer.transform();
    },
    // The slug is stored as the caller wrote it, not in the shortened form used for the query.
    onAnswer: (record) => (isLast() ? updateRoomDetailsAction({ ...record, slug }) : []),
    onFailure: () => () => failureEvent && setAnalyticsAction(failureEvent, failureEvent.eventName),
  });
}
