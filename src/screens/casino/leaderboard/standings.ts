/*
 * Turns leaderboard data into the words that the banner and the rows show, and finds the guest
 * among the records. The functions are pure: they keep no state and answer missing dates, names
 * and ranks with null, undefined or shorter text instead of throwing.
 */
import { AppConstants } from '../../../app/constants/AppConstants';
import type { LeaderboardData, LeaderboardEntry } from '../../../app/records/offers';
import { getDateTimeObj } from '../../../utils/format';

export const PromotionStatus = {
  DRAFT: 1,
  APPROVED: 2,
  LIVE: 3,
  PAUSED: 4,
  FINISHED: 5,
  ARCHIVED: 6,
  RECALCULATING: 7,
} as const;

export type BannerContent = Pick<LeaderboardData, 'status' | 'startDateTime' | 'endDateTime'>;

type Banner = {
  title: string;
  when?: { date: string; time: string };
  message?: string;
  isDated?: boolean;
  isTall?: boolean;
};

function whenOf(text: string | null | undefined) {
  const when = text ? getDateTimeObj(text) : undefined;
  // A result without a date is dropped as a whole, so the banner never shows a time on its own.
  return when?.date ? when : undefined;
}

/** What the banner says; null where there is none. */
export function getPromoStatusTitle({ status, startDateTime, endDateTime }: BannerContent): Banner | null {
  // One of the two dates is enough, even if the status uses the other: a draft with just an end
  // date still gets its title and message, without a date.
  if (!status || !(startDateTime || endDateTime)) return null;
  switch (status) {
    case PromotionStatus.DRAFT:
    case PromotionStatus.APPROVED:
      return {
        title: 'Promo starts',
        when: whenOf(startDateTime),
        message: AppConstants.PROMO_STARTS_MSG,
        isDated: true,
        isTall: true,
      };
    case PromotionStatus.LIVE:
      return { title: 'Promo ends', when: whenOf(endDateTime), isDated: true };
    case PromotionStatus.PAUSED:
    case PromotionStatus.RECALCULATING:
      return { title: 'Promotion paused', message: AppConstants.PROMO_PAUSED_MSG };
    case PromotionStatus.FINISHED:
    case PromotionStatus.ARCHIVED:
      return { title: 'Promotion ended' };
    // Any other status gives an empty title, not null, so the banner treats it as content.
    default:
      return { title: '' };
  }
}

export function getDisplayName({ firstName, lastName }: LeaderboardEntry, isOwn: boolean) {
  // Spreading splits the name by code points, so a first character outside the basic plane isn't
  // cut in half. "Ana" and "silva" give "Ana S.".
  const initial = lastName ? ` ${[...lastName][0].toUpperCase()}.` : '';
  return `${firstName ?? ''}${initial}${isOwn ? AppConstants.ME : ''}`;
}

/**
 * A tie hides the rank. `??` replaces a missing rank only, so a rank of 0 would read "0".
 */
export const rankTextOf = ({ tie, rank }: LeaderboardEntry) => (tie ? AppConstants.TIE : String(rank ?? ''));

/** -1 for a guest who is not listed. The vendor may send the id as a number. */
export const findCurrentPlayerIdPosition = (records: LeaderboardEntry[], playerId: string | undefined) =>
  playerId ? records.findIndex((entry) => String(entry.playerId) === String(playerId)) : -1;
