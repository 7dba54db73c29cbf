export type FindReservationResult = {
  itineraryItemID?: string;
  itinStatus?: string;
  confirmationId?: string;
  /** Where there is one, the reservation is attached by it. */
  extReservationID?: string;
  startDate?: string;
};

/** After a failed search there is nothing but the status "error". */
export type FindReservationAnswer = { status?: string; results?: FindReservationResult[] };

/** The answer to an attach, or why it failed. */
export type AttachReservationAnswer = {
  success?: boolean;
  status?: string;
  message?: string;
  isFromBaseService?: true;
};

/** The days of a search: "YYYY-MM-DD". */
export type StayDates = { checkinDate?: string; checkoutDate?: string; firstName?: string };

/** What the identity check gets to know of a found reservation. */
export type FoundReservationSummary = Record<
  'itineraryItemId' | 'itineraryStatus' | 'confirmationId' | 'checkinDate',
  string
>;
