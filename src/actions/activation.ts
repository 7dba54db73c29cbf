import { AppConstants } from '../app/constants/AppConstants';
import { creatorOf } from '../app/store/commonActions';
import type { AppThunk } from '../app/store/store';

const types = AppConstants.REDUX_ACTION_TYPES;

export const updateRewardsActivationError = creatorOf(types.CORAL_CARD_ACTIVATION_STATUS);
export const activedCoralCardStatusAction = creatorOf(types.ACTIVED_CORAL_CARD_STATUS);

// The accounts service has /accounts/v2.1/users/{rewardsCardId}/link/init and
// /accounts/v2.1/users/{playerId}/link/complete for these two, but their methods and bodies are not agreed.
// Until they are, nothing is sent and both end as a failure.

/** Asks for the e-mail with the activation link. The outcome is null, or the code of the refusal. */
export const requestActivationEmail =
  (_card: { email: string; rewardsCardId: string }): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(updateRewardsActivationError({ error: 'NOT_SENT' }));
  };

/** Gives the account of an activation link its password. */
export const requestAccountActivation =
  (_account: {
    playerId?: string;
    email?: string;
    password: string;
    code?: string;
  }): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(activedCoralCardStatusAction({ error: {} }));
  };
