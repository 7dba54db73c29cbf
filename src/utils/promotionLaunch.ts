import type { PromotionsAccess } from '../app/records/offers';
import type { WebViewExtra } from '../app/routes/frame';
import type { RootState } from '../app/store/store';

export const launchAddressOf = ({ baseUrl }: PromotionsAccess, promotionId: string | number) =>
  `${baseUrl}/content/launch/promotions/${encodeURIComponent(promotionId)}`;

type Game = Pick<WebViewExtra, 'authToken' | 'type' | 'promotionId' | 'region' | 'hasGeoFenceEnabled'>;

/** The request that launches a promotion's game. The vendor's token is sent with the guest's `token_type`. */
export function getLaunch({ auth, common }: RootState, game: Game) {
  const { latitude = 0, longitude = 0 } = game.region ?? {};
  return {
    headers: {
      'x-device-id': common.deviceId,
      'x-geo-latitude': String(latitude),
      'x-geo-longitude': String(longitude),
      'Content-Type': 'application/json',
      Authorization: `${auth.login.token_type} ${game.authToken}`,
    },
    body: JSON.stringify({
      playerId: auth.login.playerId ?? '',
      contentId: game.promotionId,
      type: game.type ?? undefined,
      hasLocationEnabled: game.hasGeoFenceEnabled ?? undefined,
      geoFenceData: game.hasGeoFenceEnabled
        ? [{ CurrentLatitude: latitude, CurrentLongitude: longitude }]
        : undefined,
    }),
  };
}

export type Launch = ReturnType<typeof getLaunch>;
