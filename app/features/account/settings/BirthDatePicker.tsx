/*
 * Lets the member pick a date of birth in one of two ways. Where the platform's picker is a
 * dialog, it stands alone and a choice is final at once. Elsewhere it sits inside a question,
 * where the choice is only remembered until the member confirms it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Question } from '@/features/basket';
import { DatePicker, isDialog } from '@/platform/datePicker';
import { type CalendarDay, dayOf } from '@/platform/datePicker/types';
import { selectMarket } from '@/store/selectors';
import { getLanguage, translate } from '@/utils/language/translation';

import { pickerRange } from '../rules/birthDate';

interface Props {
  chosen?: CalendarDay;
  onPick: (day: CalendarDay) => void;
  onClose: () => void;
}

const USUAL_MINIMUM_AGE = 18;

export function BirthDatePicker({ chosen, onPick, onClose }: Props) {
  // Only a missing age falls back to the usual one; a market that sets 0 keeps 0.
  const minimumAge = useSelector(selectMarket).minAgeRequirement ?? USUAL_MINIMUM_AGE;
  // Worked out once, when the picker opens, so the limits cannot shift under the member's hands.
  const [range] = useState(() => pickerRange(dayOf(new Date()), minimumAge, chosen));
  // Starts at the day from the range, so confirming without touching the picker takes that day.
  const [shown, setShown] = useState<CalendarDay | undefined>(range.first);

  // Without a day this merely closes. With one, the parent hears of the day before it is told to
  // close.
  function take(day?: CalendarDay) {
    if (day) onPick(day);
    onClose();
  }

  const picker = (
    <DatePicker
      {...range}
      language={getLanguage().split('-')[0]}
      label={translate('dateOfBirth')}
      onChange={isDialog ? take : setShown}
      onDismiss={onClose}
    />
  );
  if (isDialog) return picker;
  return (
    <Question
      isVisibleModal
      title={translate('dateOfBirth')}
      text={translate('minimumAgeNote', { age: minimumAge })}
      cancelText={translate('cancel')}
      cancelConfirmation={onClose}
      submitText={translate('done')}
      submitConfirmation={() => take(shown)}
      disableSaveButton={!shown}
    >
      <View style={styles.picker}>{picker}</View>
    </Question>
  );
}

const styles = StyleSheet.create({ picker: { marginVertical: 8 } });
