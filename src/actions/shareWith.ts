import { AppConstants } from '../app/AppConstants';

const { REDUX_ACTION_TYPES: types, SHARE_WITH_ERROR_STATE, SHARE_WITH_LINKING_STATE } = AppConstants;

/** Where the guest stands who opened an invitation link; empty while that waits for a token. */
export const setShareWithLinkingState = (payload: keyof typeof SHARE_WITH_LINKING_STATE | '' | null) => ({
  type: types.SHAREWITH_LINKING_STATE,
  payload,
});

export const setShareWithErrorState = (payload: keyof typeof SHARE_WITH_ERROR_STATE | null) => ({
  type: types.SHAREWITH_ERROR_STATE,
  payload,
});
