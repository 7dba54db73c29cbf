import { useLayoutEffect, useRef } from 'react';
import { useBackKey } from '../../../platform/useBackKey';
import type { CheckinStay } from '../../app/records/reservation';
import type { ScreenNavigation } from '../../app/routes/RouteParams';
import { askToEndCheckin, isFromItinerary, isItineraryBelow, returnToStart } from '../../utils/checkinFlow';
import { getBackNavigationHeaderWithNumber } from '../../utils/headers';

type Options = {
  stay: CheckinStay;
  step: 2 | 3;
  /** Names the page when the guest ends the check-in on it. */
  source: string;
  onBack: () => void;
  /** While a payment is out there is no way off the screen: its answer would never be seen. */
  isPaying: () => boolean;
};

/** The numbered header of a payment step, and the back key. */
export function useStepHeader(navigation: ScreenNavigation, options: Options) {
  const latest = useRef(options);
  useLayoutEffect(() => {
    latest.current = options;
  });

  useBackKey(() => {
    if (!options.isPaying()) options.onBack();
  });

  useLayoutEffect(() => {
    const unlessPaying = (act: () => void) => () => {
      if (!latest.current.isPaying()) act();
    };
    const leave = unlessPaying(() => {
      // A card that was on its way may have been charged while the question stood.
      if (navigation.isFocused())
        returnToStart(navigation, isFromItinerary(latest.current.stay) || isItineraryBelow(navigation));
    });
    const close = unlessPaying(() => askToEndCheckin(latest.current.stay, latest.current.source, leave));
    const back = unlessPaying(() => latest.current.onBack());
    navigation.setOptions(
      getBackNavigationHeaderWithNumber({}, navigation, options.step, 1, true, close, back),
    );
  }, [navigation, options.step]);
}
