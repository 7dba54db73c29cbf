import { REDUX_ACTION_TYPES as ACTION } from '../constants/actionTypes';
import type { RoomDetailsContent, RoomListContent } from '../records/content';
import { propertyContentReducer } from './fieldReducer';

type RoomsState = {
  roomsListActions: RoomListContent | null;
  /** With the slug that it was read by. */
  roomDetails: (RoomDetailsContent & { slug: string }) | null;
};

export const roomsReducer = propertyContentReducer(
  (): RoomsState => ({ roomsListActions: null, roomDetails: null }),
  {
    [ACTION.ROOM_LIST_STATUS]: 'roomsListActions',
    [ACTION.ROOM_DETAILS_STATUS]: 'roomDetails',
  },
);
