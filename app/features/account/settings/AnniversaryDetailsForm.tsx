/*
 * Edits the member's anniversaries as a list of entries, each with a name, a month and a day. The
 * form owns the whole list, including which drop-downs are open, and the parts below it hold no
 * state. A change therefore travels upwards: a drop-down or name field hands a new entry to
 * replace, which builds a new list and passes it to change. Saving sends what anniversariesOf
 * makes of the entries, and is blocked while that gives nothing.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { TextInputWithRightImageComponent } from '@/components/inputs/TextInputWithRightImageComponent';
import { InlineAlertComponent } from '@/components/messages/InlineAlertComponent';
import { SectionHeading } from '@/components/page/SectionHeading';
import { TextLink } from '@/components/texts/TextLink';
import { Txt } from '@/components/texts/Txt';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { scaledHeight } from '@/theme/scale';
import { translate } from '@/utils/language/translation';
import { DayJsUtil } from '@/utils/time/dateTime';

import { FormButtons } from '../components/parts';
import {
  anniversariesOf,
  blankEntry,
  type DatePart,
  daysIn,
  entriesOf,
  type Entry,
  MOST_ANNIVERSARIES,
  pick,
  toggleList,
} from '../rules/anniversaries';
import { dayText, monthText } from '../texts';
import { FieldFrame, FieldValue } from './fields';
import type { FormProps } from './useSettings';

interface EntryProps {
  entry: Entry;
  onChange: (entry: Entry) => void;
}

/**
 * Draws the month or the day of an entry as a field with a list that unfolds beneath it. Whether
 * the list is open is part of the entry itself, so a press has to go through onChange like any
 * other edit.
 */
function DropDown({ entry, onChange, part }: EntryProps & { part: DatePart }) {
  const isMonth = part === 'month';
  const value = entry[part];
  // The days depend on the month that is chosen: when daysIn gives 30, the list runs from "01" to
  // "30". The items are mere labels. A press stores the place plus one, so the first month is kept
  // as 1 and "01" as day 1.
  const items = isMonth
    ? DayJsUtil.getAllMonthsInShort()
    : Array.from({ length: daysIn(entry.month) }, (_, day) => String(day + 1).padStart(2, '0'));
  return (
    <View style={styles.half}>
      <FieldFrame caption={isMonth ? translate('anniversaryDate') : ''}>
        <FieldValue
          text={value ? (isMonth ? monthText : dayText)(value) : ''}
          placeholder={translate(isMonth ? 'monthPlaceholder' : 'dayPlaceholder')}
          isOpen={entry.open[part]}
          onPress={() => onChange(toggleList(entry, part))}
        />
      </FieldFrame>
      {entry.open[part] && items.length > 0 && (
        <ScrollView nestedScrollEnabled keyboardShouldPersistTaps="handled" style={styles.list}>
          {items.map((item, place) => (
            <Pressable
              key={item}
              role="button"
              onPress={() => onChange(pick(entry, part, place + 1))}
              style={({ pressed }) => [styles.item, pressed && styles.pressed]}
            >
              <Txt look="detail">{item}</Txt>
            </Pressable>
          ))}
        </ScrollView>
      )}
    </View>
  );
}

/**
 * A name of spaces alone is marked as wrong, while an empty one is not, so a blank entry does not
 * start out with an error.
 */
const EntryFields = ({ entry, onChange }: EntryProps) => (
  <View style={styles.form}>
    <TextInputWithRightImageComponent
      value={entry.name}
      onChangeText={(name) => onChange({ ...entry, name })}
      placeHolderText={translate('anniversaryName')}
      showMandatory={false}
      errorFlag={entry.name !== '' && entry.name.trim() === ''}
      errorMessage={translate('anniversaryNameErrMessage')}
    />
    <View style={styles.date}>
      <DropDown part="month" entry={entry} onChange={onChange} />
      <DropDown part="day" entry={entry} onChange={onChange} />
    </View>
  </View>
);

export function AnniversaryDetailsForm({
  basic,
  save,
  isSaving,
  noteTyped,
  cancelPersonalInfo,
}: FormProps) {
  const stored = basic.anniversaryDates ?? [];
  // The function form reads the stored list on the first render only; later changes to it are
  // handled by the comparison below.
  const [entries, setEntries] = useState(() => entriesOf(stored));
  const [hasFailed, setHasFailed] = useState(false);

  // Every refresh brings a new list; only one that says something else replaces what was typed.
  const storedText = JSON.stringify(entriesOf(stored));
  const [lastStoredText, setLastStoredText] = useState(storedText);
  // State is set during the render, so React renders again at once and the old entries are never
  // painted. Noting the new text is what ends this: without it the condition would stay true and
  // the form would render without end.
  if (storedText !== lastStoredText) {
    setLastStoredText(storedText);
    // A stored list that has become empty leaves the entries on the screen as they are. This path
    // avoids change, since a refresh is not typing.
    if (stored.length > 0) setEntries(entriesOf(stored));
  }

  const anniversaryDates = anniversariesOf(entries);
  const isFull = entries.length >= MOST_ANNIVERSARIES;
  // Every edit by the member passes here, the adding of an entry and the opening of a list
  // included, so noteTyped hears of those too.
  function change(changed: Entry[]) {
    setEntries(changed);
    noteTyped();
  }
  // Entries carry no id, so they are told apart by place. That holds because the form adds entries
  // at the end and offers no way to remove or reorder them.
  const replace = (place: number, entry: Entry) =>
    change(entries.map((other, otherPlace) => (otherPlace === place ? entry : other)));

  function submit() {
    setHasFailed(false);
    // A failure called 'reported' brings up no alert here; any other one shows the message above
    // the buttons.
    save({ anniversaryDates }, (failure) => setHasFailed(failure !== 'reported'));
  }

  return (
    <View style={styles.form}>
      <SectionHeading title={translate('anniversaryDetails')} />
      {entries.map((entry, place) => (
        <EntryFields key={place} entry={entry} onChange={(changed) => replace(place, changed)} />
      ))}
      <TextLink
        text={translate('addAnotherAnniversary')}
        icon={isFull ? Images.addDisable : Images.addEnable}
        disabled={isFull}
        onPress={() => change([...entries, blankEntry])}
      />
      {hasFailed && <InlineAlertComponent type="error" message={translate('notSaved')} />}
      <FormButtons
        onCancel={cancelPersonalInfo}
        onSave={submit}
        isSaveDisabled={isSaving || !anniversaryDates}
      />
    </View>
  );
}

/**
 * The list has a height limit and scrolls within the page, which is why it sets
 * nestedScrollEnabled: Android needs that for a scroll view inside another.
 */
const styles = StyleSheet.create({
  form: { gap: 12 },
  date: { flexDirection: 'row', gap: 16 },
  half: { flex: 1 },
  list: { maxHeight: scaledHeight(220), borderWidth: 1, borderColor: colors.INACTIVE_GRAY },
  item: { justifyContent: 'center', minHeight: 44, paddingHorizontal: 12 },
  pressed: { backgroundColor: colors.WARM_GRAY },
});
