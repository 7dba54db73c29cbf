import { LOG_TYPE, sendNewRelicLog } from '../../../app/log/NewRelicLogger';
import type { IdVerificationParams } from '../../../app/routes/checkin';
import { getStore } from '../../../app/store/StoreHolder';
import { type AnalyticsEventParams, triggerAnalytics } from '../../../utils/analytics';
import { confirmationIdOf } from './rules';

/** Sends an analytics event with the guest's and the reservation's parameters. */
export function report(event: string, { item }: IdVerificationParams, more?: AnalyticsEventParams) {
  const account = getStore().getState().auth.userProfile;
  const stay = item && {
    reservation_id: item.reservation_id,
    'Room type': item.room_code,
    'Number of Guest': {
      number_of_adults: item.number_of_adults,
      number_of_children: item.number_of_children,
    },
  };
  const Name = `${account?.firstName ?? ''} ${account?.lastName ?? ''}`;
  triggerAnalytics(event, { ...more, reservation_details: { Name, ...stay } });
}

export function postNewRelicForIdVerification(params: IdVerificationParams) {
  const { auth, checkin } = getStore().getState();
  const { body, headers } = checkin.idmeProfile ?? {};
  const errorDescription = JSON.stringify({
    firstName: body?.first_name,
    lastName: body?.last_name,
    isAgeVerified: headers?.isAgeVerified,
    isVerified: headers?.isVerified,
    isValidIdOnFile: checkin.isValidIdOnfile,
    origin: params.origin,
    playerId: auth.login.playerId,
    confirmationId: confirmationIdOf(params),
  });
  const message = `ID_ME-${LOG_TYPE.SERVICE_LOG}`;
  sendNewRelicLog({ message, errorDescription }, 'ID_ME', '', '', LOG_TYPE.SERVICE_LOG);
}
