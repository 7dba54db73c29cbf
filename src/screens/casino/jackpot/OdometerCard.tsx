/*
 * Draws the jackpot's picture as a header or as a pressable card, with a counter over it, and
 * polls the service while the screen has focus. The poll writes nothing here: it dispatches an
 * action, and the component reads the amount and the error flag back from the store. A card
 * without a usable amount drops the counter and changes its picture, while the header mounts the
 * counter regardless.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { getCounterValue } from '../../../actions/jackpot';
import { useAppDispatch, useAppSelector } from '../../../app/store/hooks';
import { CasinoStyles } from '../CasinoStyles';
import { POLL_PERIOD } from './digits';
import {
  CardButton,
  CardPicture,
  HeaderPicture,
  type JackpotCardProps,
  picturePathOf,
} from './JackpotPicture';
import { Odometer } from './Odometer';

/** The jackpot's promotion, with the amount counting up over its picture. */
export function OdometerCard(props: JackpotCardProps & { siteId?: string }) {
  const { data, isCard, carouselImage, uri, siteId } = props;
  const hasAmount = useAppSelector(
    ({ casino }) => Boolean(casino.tidewellServiceCounter) && !casino.isTidewellCounterError,
  );
  useJackpotPoll();

  if (!isCard)
    return (
      <View>
        <HeaderPicture uri={uri} />
        <Counter />
      </View>
    );

  // A card that names a carousel image turns to the alternative one while the amount is missing,
  // zero or failed; a card that names none keeps passing none.
  const path = picturePathOf(data, carouselImage && !hasAmount ? 'mobile_hero_image_alt' : carouselImage);
  const picture = <CardPicture data={data} path={path} siteId={siteId} standInLabel="defaultImage" />;
  if (!path) return picture;
  return (
    <CardButton {...props}>
      {picture}
      {hasAmount && <Counter />}
    </CardButton>
  );
}

function useJackpotPoll() {
  const dispatch = useAppDispatch();
  const isFocused = useRef(false);
  const serviceCallInProgress = useRef(false);

  // The callback must keep its identity, since useFocusEffect runs its effect again for a new one,
  // and each render would then restart the poll.
  useFocusEffect(
    useCallback(() => {
      const poll = async () => {
        // A call slower than the poll period makes the next tick pass without a second request.
        if (serviceCallInProgress.current) return;
        serviceCallInProgress.current = true;
        // Focus is handed over as a function, so the action can ask for it when the answer is in,
        // not just when the call starts.
        await dispatch(getCounterValue(() => isFocused.current));
        serviceCallInProgress.current = false;
      };
      isFocused.current = true;
      poll();
      const timer = setInterval(poll, POLL_PERIOD);
      return () => {
        isFocused.current = false;
        clearInterval(timer);
      };
    }, [dispatch]),
  );
}

function Counter() {
  const progressive = useAppSelector((state) => state.common.selectedSettingsAction?.progressive);
  return (
    <View style={CasinoStyles.odometerContainer}>
      <Odometer slotCount={7} progressive={progressive} styles={slotStyles} />
    </View>
  );
}

const slotStyles = StyleSheet.create({
  container: { width: 30, height: 40, alignItems: 'center', justifyContent: 'center' },
  slotText: { fontSize: 30 },
});
