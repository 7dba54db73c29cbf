import { fetchEncryption, updateEncryptionPromoCode } from '../../../actions/accountSettings';
import type { PlayerOffer } from '../../../app/records/offers';
import type { AppThunk } from '../../../app/store/store';
import { selectGroup } from '../../../config/selectors';
import { authorizationOf } from '../../../services/session';
import { isFirstProperty } from '../../../utils/site';

export const getPromoCode = ({ offerCode }: PlayerOffer) => offerCode?.split(',')[0] ?? '';

function getRawString(playerId: string, offer: PlayerOffer) {
  const promoCode = isFirstProperty() ? `&offer=${getPromoCode(offer)}` : '';
  return `solmereid=${playerId}${promoCode}&promo=${offer.rateCode ?? ''}`;
}

/** `targetUrl` lets anyone who has it redeem the offer; `landingPage` is the same URL without that authorization. */
type Redemption = { landingPage: string; targetUrl: string };

/** The URLs for redeeming an offer. Null when nobody is signed in, or after a failure that was already shown. */
export const fetchEncryptionApi =
  (offer: PlayerOffer): AppThunk<Promise<Redemption | null>> =>
  async (dispatch, getState) => {
    const { login } = getState().auth;
    if (!login.playerId || !login.access_token) return null;

    dispatch(updateEncryptionPromoCode(null));
    await dispatch(fetchEncryption(getRawString(login.playerId, offer), authorizationOf(login), true));
    const answer = getState().auth.encryptionsPromoCode;
    dispatch(updateEncryptionPromoCode(null));
    if (!answer) return null;

    const landingPage = selectGroup(getState(), 'endPoints').shr.replace('index.aspx', 'landing.aspx');
    return { landingPage, targetUrl: `${landingPage}&paramkey=${answer.encryptedString}` };
  };
