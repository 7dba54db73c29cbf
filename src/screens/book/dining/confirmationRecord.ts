import type { DiningConfirmationParams, DiningReservation } from '../../../app/records/book';
import { createImgArr, getContentTitle, type ProductPage } from '../details/product';
import { wallClock } from './timeSlots';

export type Table = Pick<DiningReservation, 'partySz' | 'reservDate' | 'reservTime'>;

/**
 * Builds the confirmation screen's params from the service's reservation or, without one, from the page's `data`. The
 * form (`table`) fills in a missing party size, date or time.
 */
export function confirmationRecordOf(
  page: ProductPage,
  reservInfo: DiningReservation | null | undefined,
  table: Table,
  userName: string,
): DiningConfirmationParams {
  const { data, details, showType = '' } = page;
  const record = reservInfo ?? data;
  return {
    ...record,
    partySz: record.partySz || table.partySz || null,
    reservDate: record.reservDate || table.reservDate,
    reservTime: record.reservTime || table.reservTime,
    userName,
    data,
    bannerImages: createImgArr(page),
    isFromBook: !data.isFromItinerary,
    product_type: showType,
    location_coordinates: details?.location_coordinates ?? '',
  };
}

/** Adds the field names that the reservations list uses. With `isBack`, party size and time are not updated. */
export function itineraryRecordOf(
  { data, details }: ProductPage,
  record: DiningConfirmationParams,
  request: string,
  isBack: boolean,
): DiningConfirmationParams {
  const time = wallClock(`${record.reservDate} ${record.reservTime}`, 'YYYYMMDD HHmm');
  return {
    ...record,
    sitecore_id: data.sitecore_id,
    contact_number: data.contact_number ?? '',
    mobile_page_title: getContentTitle(details),
    client_notes: request,
    ...(isBack
      ? { contentCarousel: data.header_carousel }
      : {
          header_carousel: data.header_carousel,
          party_size: record.partySz,
          booked_date_time: time.format('YYYY-MM-DDTHH:mm:00'),
        }),
  };
}
