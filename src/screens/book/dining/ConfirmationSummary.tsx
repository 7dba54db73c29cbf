/*
 * Turns a confirmation record into a thank-you message and four label and value rows: number,
 * date, time and party size. The record may use the field names of a fresh booking or those of the
 * reservations list, so a value is looked up under one set of names first and then under the
 * other. A missing row value shows as a dash.
 */
import { Fragment } from 'react';
import { Text, View } from 'react-native';
import type { DiningConfirmationParams } from '../../../app/records/book';
import { BookStyles } from '../../../styles/BookStyles';
import { atResortTime } from '../../../utils/site';
import { wallClock, withPeriods } from './timeSlots';

const ID = 'bookconfirmation_book_details_info';

function dateOf({ reservDate, booked_date_time }: DiningConfirmationParams) {
  const day = reservDate || booked_date_time;
  // The replacement has to come before the upper-casing, because it looks for "May." in mixed
  // case. May is not an abbreviation and loses its period, while 4 March 2020 gives "WEDNESDAY -
  // MAR. 04, 2020".
  return day ? atResortTime(day).format('dddd - MMM. DD, YYYY').replace('May.', 'May').toUpperCase() : '-';
}

function timeOf({ reservDate, reservTime, booked_date_time }: DiningConfirmationParams) {
  // The separate time counts only if a date came with it; otherwise the combined date and time is
  // used. "1930" becomes "07:30 p.m.".
  const time =
    reservDate && reservTime
      ? wallClock(reservTime, 'HHmm')
      : booked_date_time && atResortTime(booked_date_time);
  return time ? withPeriods(time.format('hh:mm a')) : '-';
}

export function ConfirmationSummary({ record }: { record: DiningConfirmationParams }) {
  const title = record.title || record.data?.title;
  const number = record.reservRefCode || record.confirmation_id || record.reservation_id || record.reservId;
  const partySize = record.partySz || record.party_size;
  // The second and fourth entries end up in the test IDs, and the second is also the React key, so
  // it must stay unique.
  const rows = [
    ['Confirmation No', 'confirmation_title', number, 'bookingref'],
    ['Date', 'booking_date_title', dateOf(record), 'booking_date'],
    ['Time', 'booking_time_title', timeOf(record), 'booking_time'],
    [
      'Party Size',
      'booking_partysize_title',
      partySize ? String(partySize).padStart(2, '0') : '-',
      'partysize',
    ],
  ];

  return (
    <View testID={`${ID}_container`} style={BookStyles.containerBookDetailsContent}>
      <Text testID={`${ID}_username`} style={BookStyles.userNameBookConfirmation}>
        {record.userName}
      </Text>
      <Text testID={`${ID}_message`} style={BookStyles.bookCormationMessage}>
        {title ? `Thank you for booking your table at ${title}` : '_'}
      </Text>
      {rows.map(([label, labelId, value, valueId], index) => (
        <Fragment key={labelId}>
          {index > 0 && <View style={BookStyles.separatorLine} />}
          <View style={BookStyles.confirmationRow}>
            <Text testID={`${ID}_${labelId}`} style={BookStyles.titleBookConfirmation}>
              {label}
            </Text>
            <Text testID={`${ID}_${valueId}`} style={BookStyles.descriptionBookConfirmation}>
              {value}
            </Text>
          </View>
        </Fragment>
      ))}
    </View>
  );
}
