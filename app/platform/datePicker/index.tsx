/*
 * Wraps the community date picker so that callers deal in calendar days only. Days become noon
 * dates on the way in and calendar days again on the way out through `onChange`.
 */
import DateTimePicker from '@react-native-community/datetimepicker';
import { useState } from 'react';
import { Platform } from 'react-native';

import { type DatePickerProps, dayOf, noonOf } from './types';

/** The picker brings its own window and buttons, and its one change is the final choice. */
export const isDialog = Platform.OS === 'android';

export function DatePicker({ first, earliest, latest, language, ...props }: DatePickerProps) {
  const [shown, setShown] = useState(() => noonOf(first));
  return (
    <DateTimePicker
      value={shown}
      minimumDate={noonOf(earliest)}
      maximumDate={noonOf(latest)}
      mode="date"
      display="spinner"
      themeVariant="light"
      locale={language}
      accessibilityLabel={props.label}
      onValueChange={(_, date) => {
        // On Android this change is already the final choice. Elsewhere the spinner is controlled
        // by `value`, and would spring back without the new date.
        if (!isDialog) setShown(date);
        props.onChange(dayOf(date));
      }}
      onDismiss={props.onDismiss}
      testID="dateTimePicker"
    />
  );
}
