/** A day of the calendar, the same in every time zone. The month counts from 1. */
export interface CalendarDay {
  year: number;
  month: number;
  day: number;
}

export interface DatePickerProps {
  /** The day at which the picker opens. */
  first: CalendarDay;
  earliest: CalendarDay;
  latest: CalendarDay;
  language: string;
  label: string;
  /** Called with the day shown; with none while a typed date is incomplete or out of range. */
  onChange: (day?: CalendarDay) => void;
  /** Called when the picker closes by itself, which only a dialog does. */
  onDismiss: () => void;
}

export const dayOf = (date: Date): CalendarDay => ({
  year: date.getFullYear(),
  month: date.getMonth() + 1,
  day: date.getDate(),
});

/** The day's noon on the device's clock: no change of summer time ever skips a noon. */
export const noonOf = ({ year, month, day }: CalendarDay) => new Date(year, month - 1, day, 12);
