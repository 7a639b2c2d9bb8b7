/*
 * A row shows the current choice and, when pressed, opens a panel with the entries and optionally
 * a search field. Whether the panel is open and what was typed are kept here, while the choice
 * belongs to the caller. The typed text filters the list on each render, so no second list has to
 * be kept in step. Choosing an entry closes the panel, moves the focus back to the row and then
 * reports the entry, which appears in the row once the caller passes its text back.
 */
import { useRef, useState } from 'react';
import {
  Keyboard,
  ScrollView,
  StyleSheet,
  TouchableHighlight,
  TouchableOpacity,
  View,
} from 'react-native';

import { accessibilityRoles, SEARCH } from '@/config/appConstants';
import { appStyles } from '@/theme/appStyles';
import { colors, setColorWithOpacity } from '@/theme/colors';
import { BrandSansRegular } from '@/theme/fonts';
import { Images } from '@/theme/images';
import { scaledHeight, scaledWidth } from '@/theme/scale';
import { translate } from '@/utils/language/translation';

import { hiddenFromReaders, stateForReaders, takeFocusTo } from '../accessibility';
import VynTextInputWithImage from '../inputs/VynTextInputWithImage';
import { VynImage } from '../pictures/VynImage';
import { Txt } from '../texts/Txt';

interface DropdownRecord {
  id?: string | number;
  /**
   * A missing or null title is shown as empty text and matches no typed text.
   */
  title?: string | null;
  isDisabled?: boolean;
}

type Entry = string | DropdownRecord;

interface Props<Item extends Entry> {
  /**
   * Null and undefined entries are dropped before drawing, and a missing list counts as an empty
   * one.
   */
  dropdownList?: readonly (Item | null | undefined)[] | null;
  dropdownTitleText?: string;
  /** The chosen text. Equal to the title while nothing is chosen. */
  selectedText?: string;
  enableSearch?: boolean;
  /**
   * Gets the entry itself, not its text, so a caller's extra fields come along.
   */
  onDropdownSelection?: (entry: Item) => void;
  selectionAccessibilityHint?: string;
  whiteMode?: boolean;
}

const textOf = (entry: Entry): string =>
  typeof entry === 'string' ? entry : String(entry.title ?? '');

/**
 * A plain string has nowhere to carry the flag, so it can't be disabled.
 */
const isDisabled = (entry: Entry): boolean =>
  typeof entry !== 'string' && Boolean(entry.isDisabled);

/** Opens a list to choose from. The caller keeps the choice and passes it as `selectedText`. */
export function SearchableDropdownComponent<Item extends Entry>({
  dropdownList,
  dropdownTitleText = '',
  selectedText = '',
  enableSearch = false,
  onDropdownSelection,
  selectionAccessibilityHint = '',
  whiteMode = false,
}: Props<Item>) {
  const [isOpen, setOpen] = useState(false);
  const [query, setQuery] = useState('');
  const row = useRef<View>(null);
  // Decides where the title stands. With the title 'State' and nothing chosen, the closed row
  // reads 'State' and the heading is blank; once open, 'State' moves to the heading and the row is
  // blank. After 'Victoria' is chosen, the heading keeps 'State' and the row reads 'Victoria' in
  // the strong look.
  const hasChoice = selectedText !== dropdownTitleText;

  // Clears the search both on opening and on closing, so that the panel starts with the full list
  // and not with the last filter.
  const flip = () => {
    setOpen(!isOpen);
    setQuery('');
  };
  const wanted = query.toLowerCase();
  // Matches anywhere in the text and ignores case: 'GER' finds 'Burger'. With nothing typed
  // `includes` is true for every text, so just the null entries fall out. The type guard lets the
  // rows below work with `Item`.
  const entries = (dropdownList ?? []).filter(
    (entry): entry is Item =>
      entry !== null && entry !== undefined && textOf(entry).toLowerCase().includes(wanted),
  );

  // The panel is mounted only while open. `keyboardShouldPersistTaps` lets the first tap on an
  // entry choose it while the search keyboard is up; otherwise that tap would merely close the
  // keyboard. String entries have the index in their key, so that repeated texts still get
  // different keys.
  return (
    <View>
      <View style={styles.heading} testID="txt-selectPreference">
        <Txt look="note" tone="grey">
          {hasChoice || isOpen ? dropdownTitleText : ''}
        </Txt>
      </View>
      <TouchableOpacity
        ref={row}
        onPress={flip}
        style={styles.row}
        accessibilityRole={accessibilityRoles.button}
        accessibilityLabel={selectedText}
        accessibilityHint={translate(isOpen ? 'collapse' : 'expand')}
        {...stateForReaders({ expanded: isOpen })}
        testID="btn-showDropdownListPicker"
      >
        <View style={styles.selection}>
          <Txt look={hasChoice ? 'strong' : 'body'}>{hasChoice || !isOpen ? selectedText : ''}</Txt>
        </View>
        <VynImage
          source={isOpen ? Images.upArrow : Images.downArrow}
          isSvgImage
          svgWidth={15}
          svgHeight={15}
          {...hiddenFromReaders}
        />
      </TouchableOpacity>
      {isOpen && (
        <View style={[styles.panel, whiteMode && styles.whitePanel]}>
          {enableSearch && <SearchField query={query} onChange={setQuery} whiteMode={whiteMode} />}
          <ScrollView
            nestedScrollEnabled
            persistentScrollbar
            indicatorStyle="white"
            keyboardShouldPersistTaps="handled"
            style={styles.list}
            accessible={false}
            accessibilityHint={selectionAccessibilityHint}
          >
            {entries.map((entry, index) => (
              <EntryRow
                key={typeof entry === 'string' ? `${entry}${index}` : (entry.id ?? index)}
                entry={entry}
                whiteMode={whiteMode}
                onPress={() => {
                  // Entries exist only while the panel is open, so the flip here closes it. The
                  // pressed entry disappears with the panel, which is why the focus goes to the
                  // row, which stays mounted. The caller is told last.
                  flip();
                  takeFocusTo(row.current);
                  onDropdownSelection?.(entry);
                }}
              />
            ))}
          </ScrollView>
        </View>
      )}
    </View>
  );
}

interface SearchFieldProps {
  query: string;
  onChange: (query: string) => void;
  whiteMode: boolean;
}

/**
 * Holds no text of its own: typing and the clear button both go through `onChange` to the
 * dropdown's `query`, which filters the list.
 */
function SearchField({ query, onChange, whiteMode }: SearchFieldProps) {
  const ground = { backgroundColor: whiteMode ? colors.WHITE : colors.BRAND_BLACK };
  const ink = { color: whiteMode ? colors.BRAND_BLACK : colors.WHITE };
  return (
    <VynTextInputWithImage
      value={query}
      changeText={onChange}
      imageSource={Images.searchWhiteIcon}
      isSvgImage
      placeHolderText={translate('search')}
      placeHolderTextColor={whiteMode ? colors.GRANITE_GRAY : colors.WHITISH_GRAY}
      isAllowClearText
      onClearText={() => onChange('')}
      returnKeyType={SEARCH}
      returnKeyLabel={SEARCH}
      onSubmitEditing={Keyboard.dismiss}
      containerStyle={[styles.search, ground]}
      textStyle={[styles.searchText, BrandSansRegular(), ink]}
      testID="txt-dropdownListPicker"
    />
  );
}

interface EntryRowProps {
  entry: Entry;
  whiteMode: boolean;
  onPress: () => void;
}

/**
 * A disabled entry stays in the list in a fainter colour. The touchable ignores presses on it, so
 * the panel stays open and nothing is reported.
 */
function EntryRow({ entry, whiteMode, onPress }: EntryRowProps) {
  const text = textOf(entry);
  const ink = whiteMode ? colors.BRAND_BLACK : colors.WHITE;
  // On white, the grey that is meant for the dark panel could not be read at all.
  const faint = whiteMode ? colors.DARKER_GRAY : colors.INACTIVE_GRAY_OPACITY;
  return (
    <TouchableHighlight
      onPress={onPress}
      disabled={isDisabled(entry)}
      underlayColor={setColorWithOpacity(colors.WARM_GRAY, '10')}
      style={styles.entry}
      accessibilityRole={accessibilityRoles.button}
      accessibilityLabel={text}
      testID="btn-renderDropdownListItem"
    >
      <Txt style={{ color: isDisabled(entry) ? faint : ink }}>{text}</Txt>
    </TouchableHighlight>
  );
}

/**
 * The heading keeps its height while it is blank, so the row doesn't jump when the title moves up.
 * The list grows with its entries between the two scaled heights and scrolls beyond the larger
 * one.
 */
const styles = StyleSheet.create({
  heading: { minHeight: 22 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 44,
    borderBottomWidth: 1,
    borderBottomColor: colors.BRAND_BLACK,
  },
  selection: { flexShrink: 1 },
  panel: {
    borderBottomLeftRadius: 4,
    borderBottomRightRadius: 4,
    backgroundColor: colors.BRAND_BLACK,
  },
  whitePanel: { ...appStyles.box_shadow, backgroundColor: colors.WHITE },
  search: { height: 48, borderBottomWidth: 1, borderBottomColor: colors.GRANITE_GRAY },
  searchText: { fontSize: 16 },
  list: {
    width: '98%',
    minHeight: scaledHeight(136),
    maxHeight: scaledHeight(210),
  },
  entry: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: scaledWidth(15),
    paddingVertical: 8,
  },
});
