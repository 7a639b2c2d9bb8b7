/*
 * Offers the browser's date field under the same props as the phone's picker, translating days to
 * and from its text.
 */
import type { CalendarDay, DatePickerProps } from './types';

export const isDialog = false;

/**
 * Year 2024, month 3, day 9 becomes "2024-03-09"; a date field ignores text without the zeros.
 */
const written = ({ year, month, day }: CalendarDay) =>
  [year, month, day].map((part) => String(part).padStart(2, '0')).join('-');

/** The browser's own date field. */
export const DatePicker = ({ first, earliest, latest, label, onChange }: DatePickerProps) => (
  <input
    type="date"
    required
    defaultValue={written(first)}
    min={written(earliest)}
    max={written(latest)}
    aria-label={label}
    data-testid="dateTimePicker"
    onChange={({ target }) => {
      // The text counts months from 1, as `CalendarDay` does, so nothing is shifted.
      const [year, month, day] = target.value.split('-').map(Number);
      onChange(target.validity.valid ? { year, month, day } : undefined);
    }}
    style={{ padding: 12, fontSize: 18, border: '1px solid gray', borderRadius: 8 }}
  />
);
