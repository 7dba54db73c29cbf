/*
 * Turns the lock stack's event-style answers about the phone's endpoint into promises, and adds
 * the backend calls for the same location. `InitLock` has two uses here: on a phone without an
 * endpoint it registers one, and on a phone with one it brings the key list. The waits have no
 * time limit of their own, so a caller must bring one.
 */
import { SeosAPI } from '../../../../platform/lockStack';
import type { Logger } from '../../api/logger';
import { AccessManagementAPI } from '../AccessManagementAPI';
import { awaitStack, SEOS_API_EVENT_NAME } from './stackEvents';

const { LIST_MOBILE_KEYS, SETUP_ENDPOINT, ERROR, DID_TERMINATE_ENDPOINT } = SEOS_API_EVENT_NAME;

type Code = string | null | undefined;

/** The phone's one endpoint: its registration at the lock vendor's server, to which keys are issued. */
export class SeosEndPointService {
  readonly accessGrantId: string;
  readonly locationId: string;
  readonly logger: Logger;

  constructor(accessGrantId: string, locationId: string, logger: Logger) {
    this.accessGrantId = accessGrantId;
    this.locationId = locationId;
    this.logger = logger;
  }

  isEndpointSetup = () => SeosAPI.isEndpointSetup();
  getLocalEndpointTmsId = () => SeosAPI.getEndpointId();
  getRemoteEndpointTmsId = () => AccessManagementAPI.getEndpointTmsId(this.locationId);
  getEndpointInvitationCode = () => AccessManagementAPI.createAssaEndpoint(this.locationId);

  async endpointHasKeys(invitationCode: Code, lockServiceCode: Code) {
    // Without an endpoint, `InitLock` would start a registration instead of listing keys, so the
    // stack is not asked.
    if (!(await this.isEndpointSetup())) return { hasKeys: false };
    const hasKeys = await awaitStack<boolean>(
      (answer) => ({
        [LIST_MOBILE_KEYS]: (keys) => {
          this.logger.info('keys, ', keys);
          answer(Boolean(keys?.length));
        },
        // A set-up event or a stack error counts as "no keys" instead of a rejection.
        [SETUP_ENDPOINT]: () => answer(false),
        [ERROR]: () => answer(false),
      }),
      () => SeosAPI.InitLock({ invitationCode, lockServiceCode }),
    );
    return { hasKeys };
  }

  /** The first `InitLock` registers the endpoint, the second lists its keys. */
  waitForEndpointSetup(invitationCode: Code, lockServiceCode: Code) {
    const initLock = () => SeosAPI.InitLock({ invitationCode, lockServiceCode });
    return awaitStack(
      (done, fail) => ({
        [LIST_MOBILE_KEYS]: (keys) => {
          this.logger.info('SeosAPI finished setup endpoint with mobile keys', keys);
          done();
        },
        [SETUP_ENDPOINT]: () => {
          this.logger.info('SeosAPI Received EventSeosSetupEndpoint');
          // The set-up event does not end the wait. This second call brings the key list, and even
          // an empty list completes the set-up.
          initLock();
        },
        [ERROR]: (detail) => {
          this.logger.error('SeosAPI Received EventSeosErrorToSetupEndpoint', detail);
          fail();
        },
      }),
      () => {
        initLock();
        this.logger.info('Seting endpoint', { lockServiceCode });
      },
    );
  }

  async terminateSeosSDKEndpoint() {
    this.logger.info('Terminating SEOS SDK endpoint');
    // Having no endpoint counts as success, so the wait below never starts for an event that might
    // not come.
    if (!(await this.isEndpointSetup())) return;
    await awaitStack(
      (done, fail) => ({
        [DID_TERMINATE_ENDPOINT]: () => done(),
        [ERROR]: (detail) => {
          this.logger.error('SEOS failed to terminate endpoint ', detail);
          fail(detail);
        },
      }),
      () => SeosAPI.terminateEndpoint(),
    );
    this.logger.info('SEOS SDK endpoint terminated', await this.isEndpointSetup());
  }
}
