import { showAlert } from '../../../../platform/alert';
import { GRAPHQL_ERROR_CODE } from '../constants/SdkBackendConstants';
import { LOG } from '../logger';
import { ClearPrimaryAuthTokens } from '../TokenStorage';
import { ClientError } from './createClient';

function tellGuest(failure: unknown, onExpiryAccepted?: () => void) {
  if (failure instanceof ClientError && failure.graphQLErrors[0]?.code === GRAPHQL_ERROR_CODE.EXPIRED) {
    showAlert('Sorry', 'Your session has been expired, please log in again', [
      { text: 'OK', onPress: onExpiryAccepted },
    ]);
  } else showAlert('Error', 'Something went wrong. Please try again later');
}

export function handleExchangeRefreshTokenError(error: unknown) {
  LOG.error({ error }, 'Refresh Token Error');
  tellGuest(error, () => ClearPrimaryAuthTokens().catch(LOG.error));
}

export function handleExchangeApiTokenError(error: unknown) {
  LOG.error({ error }, 'Api Token Error');
  tellGuest(error);
}
