/** Days are calendar days, "YYYY-MM-DD": no time zone can shift them. The picker is open while it is mounted. */
export type DatePickerProps = {
  title: string;
  initial: string;
  latest: string;
  onConfirm: (day: string) => void;
  onCancel: () => void;
};

export const EARLIEST_DAY = '1900-01-01';
