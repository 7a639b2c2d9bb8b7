/*
 * Turns a date pattern into columns of choices and keeps the chosen parts together in one
 * selection. Each column's options are worked out from the whole selection, the minimum age and
 * the current year, so a choice in one column can bear on what another offers. A choice passes
 * through `withChoice` into the state, and an effect then reports the new selection to the caller.
 * A column keeps for itself only whether its list is open.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { hiddenFromReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import { getContentCall } from '@/content/marketConfig/getContentCall';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { getContentFulObject } from '@/utils/cms/cmsQueries';
import { translate } from '@/utils/language/translation';
import { DayJsUtil } from '@/utils/time/dateTime';

import {
  type DatePart,
  type DateSelection,
  fieldOf,
  noDate,
  optionsOf,
  parseDateStringFormat,
  withChoice,
} from '../rules/dateParts';
import { selectMinimumAge } from '../selectors';

/**
 * A caller without `onChange` gets a working picker that reports to nobody. `spacing` serves both
 * as the padding at the sides and as the gap between the columns.
 */
interface Props {
  format?: string;
  onChange?: (selected: DateSelection) => void;
  spacing?: number;
}

/** A drop-down for each part of a date that the pattern names. */
export function DatePickerComponent({ format = 'dd/mm', onChange, spacing = 16 }: Props) {
  const dispatch = useDispatch();
  const minimumAge = useSelector(selectMinimumAge);
  const [selected, setSelected] = useState(noDate);

  // Asks for the market configuration on mount. `dispatch` keeps its identity between renders, so
  // it is in the dependency list without causing further requests.
  useEffect(() => {
    const contentFull = { content_type: 'marketConfig', 'fields.channel': 'app', include: '5' };
    dispatch(getContentCall({ object: getContentFulObject(), contentFull }));
  }, [dispatch]);
  // Calls the latest `onChange` without making it a dependency. Otherwise a caller that passes a
  // new inline function on each render, and sets its own state in it, would set off the effect
  // below again and again.
  const report = useEffectEvent((date: DateSelection) => onChange?.(date));
  // Runs after the first render too, so the caller first receives `noDate` and must cope with a
  // selection in which nothing is chosen.
  useEffect(() => {
    report(selected);
  }, [selected]);

  return (
    <View style={[styles.row, { paddingHorizontal: spacing, gap: spacing }]}>
      {parseDateStringFormat(format).map((part, index) => (
        <PickerComponent
          key={index}
          title={part}
          value={selected[fieldOf(part)]}
          options={optionsOf(part, selected, minimumAge, DayJsUtil.dayjs().year())}
          select={(value) => setSelected(withChoice(selected, part, value))}
        />
      ))}
    </View>
  );
}

/**
 * `value` is the chosen option as it is stored, not as it is shown. While it is empty the field
 * shows the prompt in grey.
 */
interface ColumnProps {
  title: DatePart;
  value: string;
  options: string[];
  select: (value: string) => void;
}

/**
 * Each column has its own open state, so opening one does not close another.
 */
function PickerComponent({ title, value, options, select }: ColumnProps) {
  const [dropdownOpen, setDropdownOpen] = useState(false);
  // Month options are translation keys, whereas days and years are shown as they are. Only the
  // shown text is translated: `select` passes on the untranslated option, so the stored selection
  // does not depend on the language.
  const textOf = (option: string) => (title === 'Month' ? translate(option) : option);
  const shown = value ? textOf(value) : translate('select');
  return (
    <View style={styles.column}>
      <Txt look="small" tone="grey" testID="txt-scheduledPicker">
        {translate(title)}
      </Txt>
      <Pressable
        role="button"
        aria-label={shown}
        aria-expanded={dropdownOpen}
        onPress={() => setDropdownOpen(!dropdownOpen)}
        style={styles.field}
        testID="btn-scheduledPicker"
      >
        <Txt
          look={value ? 'name' : 'detail'}
          tone={value ? 'black' : 'grey'}
          style={[styles.capitalised, styles.shown]}
        >
          {shown}
        </Txt>
        <VynImage
          source={dropdownOpen ? Images.upArrow : Images.downArrow}
          svgWidth={14}
          svgHeight={14}
          {...hiddenFromReaders}
        />
      </Pressable>
      <View style={styles.room}>
        {dropdownOpen && (
          <ScrollView
            nestedScrollEnabled
            accessibilityHint={translate(`select${title}`)}
            style={styles.list}
          >
            {options.map((option) => (
              <Pressable
                key={option}
                role="button"
                aria-label={textOf(option)}
                onPress={() => {
                  // Hands over the choice and closes the list in the same press; React draws both
                  // changes together. Apart from a press on the field, this is the only thing that
                  // closes the list.
                  select(option);
                  setDropdownOpen(false);
                }}
                style={styles.option}
                testID={`item-${option}`}
              >
                <Txt look="detail" tone="grey" numberOfLines={1} style={styles.capitalised}>
                  {textOf(option)}
                </Txt>
              </Pressable>
            ))}
          </ScrollView>
        )}
      </View>
    </View>
  );
}

/**
 * Options are at least 40 high, so about three and a half fit into the room of 141 and the rest
 * are reached by scrolling. The room is kept while the list is closed, so opening it moves nothing
 * below.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  column: { flex: 1 },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    borderBottomWidth: 1,
    borderColor: colors.BRAND_BLACK,
  },
  shown: { flexShrink: 1 },
  capitalised: { textTransform: 'capitalize' },
  // Room for the open list: the carousel cuts off what reaches beyond its slide.
  room: { height: 141 },
  list: { backgroundColor: colors.WARM_GRAY },
  option: { minHeight: 40, justifyContent: 'center', paddingHorizontal: 12 },
});
