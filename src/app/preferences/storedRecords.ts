import { isRecord } from '../../utils/isRecord';
import { mendItem } from '../../utils/soundForm';
import type { LoginInfo, UserProfile } from '../records/account';
import type { LiveActivityData, OpenRooms, StoredReservation } from '../records/digitalKey';
import type { FavoriteGroup } from '../records/favorites';

/** Accepts a record that has the required fields. Drops the fields whose type differs from the example's. */
const recordLike =
  <Form extends object>(example: { [Name in keyof Form]?: unknown }, ...required: (keyof Form)[]) =>
  (value: unknown): Form | null => {
    if (!isRecord(value)) return null;
    const record = mendItem(value, [example]) as Form;
    return required.every((name) => (record[name] ?? null) !== null) ? record : null;
  };

/** Accepts a list, without the items that are not accepted. */
const listOf =
  <Item>(accept: (item: unknown) => Item | null) =>
  (value: unknown): Item[] | null =>
    Array.isArray(value) ? value.map(accept).filter((item) => item !== null) : null;

const profileLike = recordLike<UserProfile>({
  middleName: '',
  primaryEmail: '',
  onlineEmail: '',
  phoneCell: '',
  dateOfBirth: '',
  addresses: [{ address1: '', address2: '', city: '', stateProvince: '', postalCode: '', countryCode: '' }],
});

/** Null without a proper name: cards are charged under it. */
export function soundProfile(value: unknown): UserProfile | null {
  const names = isRecord(value) ? [value.firstName, value.lastName].filter(Boolean) : [];
  return names.length && names.every((name) => typeof name === 'string') ? profileLike(value) : null;
}

/**
 * The preferences that hold JSON. Each check runs when the record is saved and again when it is read. It returns what
 * readers can rely on, or null if that is nothing.
 */
const storedRecords = {
  loginInfo: recordLike<LoginInfo>({ status: true, userName: '', profileName: '' }, 'status'),
  userProfile: soundProfile,
  favoriteList: listOf(
    recordLike<FavoriteGroup>({ category_title: '', products_list: [{}] }, 'category_title', 'products_list'),
  ),
  favoriteListId: listOf((id) => (typeof id === 'string' ? id : null)),
  preCheckinSuccess: listOf(recordLike<{ reservationID: string }>({ reservationID: '' }, 'reservationID')),
  dataCheckinFailPayment: listOf((reservationId) => reservationId ?? null),
  checkinPayments: listOf((reservationId) => reservationId ?? null),
  idmeData: recordLike<Record<string, unknown>>({}),
  reservationData: recordLike<StoredReservation>({ reservation: {} }),
  liveActivityData: recordLike<LiveActivityData>({ resource: {} }),
  openRooms: recordLike<OpenRooms>({}),
  notificationPromptCooldown: recordLike<{ count: number; time: string }>({ count: 0, time: '' }),
  // What these two hold is checked in `services/remoteConfig.ts`, against the built-in values.
  remoteConfigCacheData: recordLike<Record<string, unknown>>({}),
  appSettings: (value: unknown): unknown[] | null => (Array.isArray(value) ? value : null),
};

type StoredRecords = typeof storedRecords;
export type RecordKey = keyof StoredRecords;
export type StoredRecord<Key extends RecordKey> = NonNullable<ReturnType<StoredRecords[Key]>>;

export const isRecordKey = (key: string): key is RecordKey => key in storedRecords;

/** Null for a text that is not JSON, or not this record. */
export function parseRecord<Key extends RecordKey>(key: Key, json: string): StoredRecord<Key> | null {
  try {
    return storedRecords[key](JSON.parse(json)) as StoredRecord<Key> | null;
  } catch {
    // The parser's own error message would quote the stored value.
    return null;
  }
}
