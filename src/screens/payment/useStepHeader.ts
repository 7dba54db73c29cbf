import { useLayoutEffect, useRef } from 'react';
import { useBackKey } from '../../../platform/useBackKey';
import type { CheckinStay } from '../../app/records/reservation';
import type { ScreenNavigation } from '../../app/routes/RouteParams';
import { askToEndCheckin, isFromItinerary, isItineraryBelow, returnToStart } from '../../utils/checkinFlow';
import { getBackNavigationHeaderWithNumber } from '../../utils/headers';

type Options = {
  stay: CheckinStay;
  step: 2 | 3;
  /** The page name reported to analytics if the guest ends the check-in here. */
  source: string;
  onBack: () => void;
  /** The screen cannot be left while a payment is in flight: the guest would never see its result. */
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
      // A card already submitted may have been charged while the confirmation was open.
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
