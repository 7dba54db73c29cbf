import { REDUX_ACTION_TYPES as ACTION } from '../constants/actionTypes';
import type { RoomDetailsContent, RoomListContent } from '../records/content';
import { fieldReducer } from './fieldReducer';

type RoomsState = { roomsListActions: RoomListContent | null; roomDetails: RoomDetailsContent | null };

export const roomsReducer = fieldReducer((): RoomsState => ({ roomsListActions: null, roomDetails: null }), {
  [ACTION.ROOM_LIST_STATUS]: 'roomsListActions',
  [ACTION.ROOM_DETAILS_STATUS]: 'roomDetails',
});
