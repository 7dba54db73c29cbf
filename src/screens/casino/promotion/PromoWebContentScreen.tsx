/*
 * Runs a promotion's game in a web page, started with the address and token that came with the
 * route. The launch request is built once, logged and handed to the page, whose callbacks then
 * drive the spinner, the error message and the way out. Exit pops two screens, the game and the
 * details below it.
 */
import { useEffect, useState } from 'react';
import { sendNewRelicLog } from '../../../app/log/NewRelicLogger';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { getStore } from '../../../app/store/StoreHolder';
import { pop } from '../../../utils/navigation';
import { getLaunch, launchAddressOf } from '../../../utils/promotionLaunch';
import { useBackHeader } from '../../../utils/useBackHeader';
import { PromotionPage } from '../../../widgets/PromotionPage';
import { PageFrame } from './PageFrame';

/** A promotion's game on iOS. Leaving the game also closes the promotion's details screen. */
export function PromoWebContentScreen(props: ScreenProps<'promo_web_content_screen'>) {
  const { navigation, route } = props;
  const { title, promoContentResult, ...game } = route.params.extra;
  const url = launchAddressOf(promoContentResult, game.promotionId);
  // Built in the state initialiser so that later renders pass the same object. A new one each time
  // would also run the logging effect below again.
  const [launch] = useState(() =>
    getLaunch(getStore().getState(), { ...game, authToken: promoContentResult.token }),
  );
  const [isLoading, setIsLoading] = useState(true);
  const [hasFailed, setHasFailed] = useState(false);

  useBackHeader(props, title);
  useEffect(() => void sendNewRelicLog('', 'PromoWebContentScreen', '', url, '', launch.body), [url, launch]);

  // A status code marks an answer from the server: 403 is logged as `onHttpError`, while a failure
  // without a code is logged as `onError`.
  const logErrorEvent = (message: string, statusCode?: number) => {
    setHasFailed(true);
    sendNewRelicLog({ message, statusCode }, statusCode ? 'onHttpError' : 'onError', '', url);
  };

  // The game may send its exit message again while the screen animates out.
  const onCloseWebView = () => navigation.isFocused() && pop(2, navigation);

  return (
    <PageFrame isLoading={isLoading} hasFailed={hasFailed}>
      <PromotionPage
        url={url}
        launch={launch}
        onExit={onCloseWebView}
        onLoadEnd={() => setIsLoading(false)}
        onError={logErrorEvent}
      />
    </PageFrame>
  );
}
