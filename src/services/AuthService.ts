import {
  createIdentityClient,
  type IdentityCredentials,
  RenewalRefused,
  SignInCancelled,
} from '../../platform/signIn';
import { ANALYTICS_EVENT_NAME, ANALYTICS_PAGE_NAME } from '../app/analytics/names';
import { GetEnvironmentValueOf } from '../app/environment/environment';
import { LOG_TYPE, sendNewRelicLog } from '../app/log/NewRelicLogger';
import { getStore } from '../app/store/StoreHolder';
import { identityProviderUrl } from '../config/builtInEndpoints';
import { setAnalyticsAction } from '../utils/analytics';
import { onGeneralError } from '../utils/dialogs';
import { getSiteCode } from '../utils/site';

const client = createIdentityClient(identityProviderUrl(), GetEnvironmentValueOf('AUTH0_CLIENT_ID'));

const log = (message: unknown, service: string, type: string = LOG_TYPE.AUTH0_ERROR) =>
  sendNewRelicLog({ message }, service, {}, '', type);

/** Closing the page is the guest's choice, not an error to report. */
const isCancelled = (failure: unknown) => failure instanceof SignInCancelled;

const scopes = () => getStore().getState().common.selectedSettingsAction?.auth0Scope;

/** The parameters of a hosted page. A scope that the settings do not name is not sent. */
const pageParameters = (scope: string | undefined, own: Record<string, string> = {}) => ({
  ...(scope && { scope }),
  ...own,
  'ext-sitecode': getSiteCode().toLowerCase(),
});

type SignInPage = {
  /** In analytics, the screen from which the guest comes. */
  name: string | undefined;
  linkName: string;
  page: string;
  events: { action: string; success: string; error: string };
  errorType: string;
  service: string;
  parameters?: Record<string, string>;
};

async function signInOn(shown: SignInPage): Promise<IdentityCredentials> {
  const { name, linkName, page, events, errorType, service, parameters } = shown;
  const event = { name, type: 'Button', linkName, page };
  setAnalyticsAction(event, events.action);
  try {
    const credentials = await client.authorize({
      audience: GetEnvironmentValueOf('AUTH0_AUDIENCE'),
      ...pageParameters(scopes()?.authenticationScope, { prompt: 'login', ...parameters }),
    });
    setAnalyticsAction(event, events.success);
    return credentials;
  } catch (failure) {
    if (!isCancelled(failure)) {
      log(failure, service);
      setAnalyticsAction({ ...event, type: errorType, linkName: String(failure) }, events.error);
    }
    throw failure;
  }
}

/** The app's only way to the identity provider. The credentials of a sign-in are not kept until `storeCredentials`. */
export const AuthService = {
  /** Rejects with the provider's failure, also when the guest closes the page. */
  login: ({ screenName }: { screenName?: string } = { screenName: 'Sign In' }) =>
    signInOn({
      name: screenName,
      linkName: 'Sign In',
      page: ANALYTICS_PAGE_NAME.SIGNIN_SCREEN,
      events: {
        action: ANALYTICS_EVENT_NAME.SIGNIN_ACTION,
        success: ANALYTICS_EVENT_NAME.SIGNIN_SUCCESS,
        error: ANALYTICS_EVENT_NAME.SIGNIN_ERROR,
      },
      errorType: 'Functional Alert',
      service: 'Login',
    }),

  /** Resolves with null when the guest has no account in the end. */
  signup: () =>
    signInOn({
      name: 'Sign Up',
      linkName: 'Sign Up',
      page: ANALYTICS_PAGE_NAME.SIGNUP_SCREEN,
      events: {
        action: ANALYTICS_EVENT_NAME.SIGNUP_ACTION,
        success: ANALYTICS_EVENT_NAME.SIGNUP_SUCCESS,
        error: ANALYTICS_EVENT_NAME.SIGNUP_ERROR,
      },
      errorType: 'Server Alert',
      service: 'signUp',
      parameters: { screen_hint: 'signup' },
    }).catch((failure) => {
      if (!isCancelled(failure)) onGeneralError();
      return null;
    }),

  /** Its credentials are never kept: the guest has to sign in anew. */
  async changeEmail(
    onSuccess?: () => void,
    onFailure?: () => void,
  ): Promise<IdentityCredentials | undefined> {
    try {
      const credentials = await client.authorize(pageParameters(scopes()?.changeEmailScope));
      onSuccess?.();
      return credentials;
    } catch (failure) {
      onFailure?.();
      if (isCancelled(failure)) return;
      log(failure, 'changeEmail');
      onGeneralError();
    }
  },

  storeCredentials: (credentials: IdentityCredentials) =>
    client.save(credentials).catch((failure) => {
      log(failure, 'storeCredentials');
    }),

  logout: () =>
    client.clear().catch((failure) => {
      log(failure, 'logout');
    }),

  /** Resolves with the provider's user info, or with the error itself. */
  getUserInfo: (token: string): Promise<{ firstName?: string; playerId?: string }> =>
    client.userInfo(token).catch((failure) => {
      log(failure, 'getUserInfo');
      return failure;
    }),

  hasValidCredentials: () =>
    client.hasValid().catch((failure) => {
      log(failure, 'hasValidCredentials');
      return null;
    }),

  /**
   * The stored credentials, renewed when they have expired or a service has refused their token. Null when the
   * sign-in is over; an outage rejects.
   */
  async getValidCredentials(refusedToken?: string): Promise<IdentityCredentials | null> {
    try {
      const held = (await client.hasValid()) ? await client.read() : null;
      return held && held.accessToken !== refusedToken ? held : await client.renew();
    } catch (failure) {
      log(failure, 'getValidCredentials', LOG_TYPE.AUTH0_CREDENTIAL_RENEWAL);
      if (failure instanceof RenewalRefused) return null;
      throw failure;
    }
  },

  /** Forces a renewal, even if the stored credentials are still valid. Null when none can be had now. */
  async renewCredentials(onRefused: () => void): Promise<IdentityCredentials | null> {
    try {
      if (!(await client.read())?.refreshToken) {
        log('No valid refresh token found', 'renewCredentials', LOG_TYPE.AUTH0_LOG);
        return null;
      }
      const credentials = await client.renew();
      log('Token Refreshed Successfully', 'renewCredentials', LOG_TYPE.AUTH0_LOG);
      return credentials;
    } catch (failure) {
      if (failure instanceof RenewalRefused) onRefused();
      log(failure, 'renewCredentials');
      return null;
    }
  },
};
