/*
 * Turns the dining availability in the store into a list of selectable times and keeps track of
 * the one the guest has picked. Asking and answering are two separate steps: `doRequestAvails`
 * records a question once `canAsk` agrees, and an effect takes the answer when `book.diningAvails`
 * holds another object than it did at the time of asking. Taking the answer closes the question,
 * refills the times and carries the selection over where it can.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { fetchUserProfile } from '../../../actions/account';
import { setBookDateDiningValue } from '../../../actions/book';
import { checkConnection } from '../../../actions/common';
import type { DiningAvails } from '../../../app/records/book';
import { useAppDispatch, useAppSelector } from '../../../app/store/hooks';
import type { AppThunk } from '../../../app/store/store';
import { authorizationOf } from '../../../services/session';
import { atResortTime } from '../../../utils/site';
import { isBookingAllowed, type ProductPage } from '../details/product';
import { type DiningTimeSlot, dayOf, diningDayOf, timeSlotsOf } from './timeSlots';

/** Whether availability can be requested now. Loads a signed-in guest's profile first if it is missing. */
const canAsk: AppThunk<Promise<boolean>> = async (dispatch, getState) => {
  if (!(await dispatch(checkConnection()))) return false;
  // Read after the await, so that the sign-in state is the current one.
  const { auth, common } = getState();
  if (!auth.login.access_token) return common.guestResponse !== null;
  if (!auth.userProfile)
    await dispatch(
      fetchUserProfile(auth.login.playerId ?? '', authorizationOf(auth.login), { showLoader: false }),
    );
  return true;
};

/** `held` is the store's value from before the request, which must not be mistaken for the response. */
type Question = { isInitialize: boolean; held: DiningAvails | null };

/** The restaurant's available times, taken from the response that arrives in `book.diningAvails`. */
export function useTimeSlots(page: ProductPage, onFirstAnswer: () => void) {
  const dispatch = useAppDispatch();
  const answer = useAppSelector((state) => state.book.diningAvails);
  const chosenDay = useAppSelector((state) => state.book.bookDateDiningValues);
  const [question, setQuestion] = useState<Question | null>(null);
  const [timeAvails, setTimeAvails] = useState<DiningTimeSlot[]>([]);
  const [selectedAvail, setSelectedAvail] = useState<DiningTimeSlot | null>(null);
  const booked = page.data.isFromItinerary ? page.data.booked_date_time : undefined;

  async function doRequestAvails(isInitialize: boolean) {
    // `answer` is the value from the render this call was made in, so a response that lands while
    // `canAsk` is still awaited differs from `held` and counts.
    if (await dispatch(canAsk)) setQuestion({ isInitialize, held: answer });
  }

  // Effects run in the order they are declared, so the booked day is dispatched before the first
  // question starts.
  useEffect(() => {
    if (booked) dispatch(setBookDateDiningValue(diningDayOf(booked)));
  }, [booked, dispatch]);

  const isAllowed = isBookingAllowed(page);
  // An effect event sees the latest render without being a dependency, so only a change of
  // `isAllowed` runs the effect below again.
  const askFirst = useEffectEvent(() => doRequestAvails(true));
  useEffect(() => {
    if (isAllowed) askFirst();
  }, [isAllowed]);

  const takeAnswer = useEffectEvent(({ sites }: DiningAvails, { isInitialize }: Question) => {
    setQuestion(null);
    if (!sites?.length) return onFirstAnswer();
    const venue = sites[0].venues?.[0];
    if (!venue) return;
    const slots = timeSlotsOf(venue.availabilities ?? [], chosenDay);
    // Compares day and time joined into one string: a booking for 14 March 2025 at 18:30 needs
    // `20250314` from `dayOf` and `1830` as `key`. Without a booking nothing matches.
    const isBooked = ({ date, key }: DiningTimeSlot) =>
      booked && dayOf(date) + key === atResortTime(booked).format('YYYYMMDDHHmm');
    setTimeAvails(slots);
    // A time that is no longer on offer must not be booked.
    setSelectedAvail(slots.find(isBooked) ?? slots.find(({ key }) => key === selectedAvail?.key) ?? null);
    if (isInitialize) onFirstAnswer();
  });
  useEffect(() => {
    if (question && answer && answer !== question.held) takeAnswer(answer, question);
  }, [answer, question]);

  return { timeAvails, selectedAvail, setSelectedAvail, chosenDay, doRequestAvails };
}
