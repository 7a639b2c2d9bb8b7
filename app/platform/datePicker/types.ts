/** A day of the calendar, the same in every time zone. The month counts from 1. */
export interface CalendarDay {
  year: number;
  month: number;
  day: number;
}

export interface DatePickerProps {
  /** Where it opens. */
  first: CalendarDay;
  earliest: CalendarDay;
  latest: CalendarDay;
  language: string;
  label: string;
  /** The day that it shows; nothing while a typed one is incomplete or out of range. */
  onChange: (day?: CalendarDay) => void;
  /** Only a dialog closes by itself. */
  onDismiss: () => void;
}

export const dayOf = (date: Date): CalendarDay => ({
  year: date.getFullYear(),
  month: date.getMonth() + 1,
  day: date.getDate(),
});

/** On the device's clock. No change to or from summer time skips a noon. */
export const noonOf = ({ year, month, day }: CalendarDay) => new Date(year, month - 1, day, 12);
