/*
 * Supplies the pieces of the FAQ page: a strip of topics, a search field, suggestions and
 * questions that unfold. The parent owns what is selected, typed or open; these parts draw it and
 * report touches back. Only the topic strip remembers something itself, namely where its items
 * lie, because it scrolls the selected one into view.
 */
import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { currentForReaders } from '@/components/accessibility';
import { Field } from '@/components/inputs/Field';
import { Icon } from '@/components/pictures/Icon';
import { looks, Txt } from '@/components/texts/Txt';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { deviceWidth } from '@/theme/window';
import { translate } from '@/utils/language/translation';

import type { Question, Topic } from '../rules/faq';
import { MARGIN, shared } from '../styles';
import { Touch } from './parts';

/**
 * The selection is an index into topics, so it has to be adjusted by the parent if their order
 * changes.
 */
interface MenuProps {
  topics: Topic[];
  selected: number;
  onSelect: (index: number) => void;
}

/** Keeps the selected topic as near to the middle as its ends allow. */
export function TopicMenu({ topics, selected, onSelect }: MenuProps) {
  const strip = useRef<ScrollView>(null);
  // Holds each topic's horizontal middle as measured by onLayout. A ref suits it, since a new
  // measurement need not cause a render.
  const middles = useRef<number[]>([]);
  useEffect(() => {
    // Puts the topic's middle at half the screen width. On a screen 400 wide, a middle of 500
    // gives x = 300; a middle of 120 would give -80 and is held at 0. A topic not measured yet
    // counts as 0 too.
    strip.current?.scrollTo({ x: Math.max(0, (middles.current[selected] ?? 0) - deviceWidth / 2) });
  }, [selected]);
  // Titles serve as React keys and so must differ from one another. The selected topic is also
  // marked for screen readers, because weight and colour alone would not reach them.
  return (
    <ScrollView
      ref={strip}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.menu}
      contentContainerStyle={styles.items}
      testID="ScrollMenu"
    >
      {topics.map(({ title }, index) => (
        <Touch
          key={title}
          style={[styles.item, index === selected && styles.selected]}
          {...currentForReaders(index === selected)}
          onLayout={({ nativeEvent: { layout } }) =>
            (middles.current[index] = layout.x + layout.width / 2)
          }
          onPress={() => onSelect(index)}
        >
          <Txt
            look={index === selected ? 'strong' : 'firm'}
            tone={index === selected ? 'black' : 'grey'}
          >
            {title}
          </Txt>
        </Touch>
      ))}
    </ScrollView>
  );
}

/**
 * Text and activity are separate: a search can be left with its text still in place.
 */
interface SearchProps {
  text: string;
  isActive: boolean;
  onChangeText: (text: string) => void;
  onActive: (isActive: boolean) => void;
}

/**
 * Focus makes the bar active; the end of editing or a submit makes it inactive. The clear button
 * appears while the bar is active or holds text, and it empties the text without touching the
 * active state. Active colours are light on dark, so icon, placeholder and text have to change
 * together.
 */
export const SearchBar = ({ text, isActive, onChangeText, onActive }: SearchProps) => (
  <View style={[shared.pill, styles.search, isActive && styles.activeSearch]}>
    <Icon source={isActive ? Images.searchWhiteIcon : Images.searchDark} size={18} />
    <Field
      value={text}
      onChangeText={onChangeText}
      onFocus={() => onActive(true)}
      onEndEditing={() => onActive(false)}
      onSubmitEditing={() => onActive(false)}
      returnKeyType="search"
      placeholder={translate('enterQuestionPlaceholder')}
      accessibilityLabel={translate('enterQuestionPlaceholder')}
      placeholderTextColor={isActive ? colors.WHITE : colors.BRAND_BLACK}
      style={[looks.firm(), styles.field, isActive && styles.light]}
      testID="input-faqSearch"
    />
    {(isActive || text !== '') && (
      <Touch
        style={styles.clear}
        accessibilityLabel={translate('clearSearch')}
        onPress={() => onChangeText('')}
      >
        <Icon source={isActive ? Images.darkCancelSearch : Images.darkCancel} size={20} />
      </Touch>
    )}
  </View>
);

/**
 * Text and icon are white, so the parent has to put this on a dark ground.
 */
export const Suggestion = ({ question, onPress }: { question: string; onPress: () => void }) => (
  <Touch style={[shared.line, styles.suggestion]} onPress={onPress}>
    <Icon source={Images.searchWhiteIcon} size={16} />
    <Txt look="firm" tone="white" style={shared.grow}>
      {question}
    </Txt>
  </Touch>
);

/**
 * Opening is left to the parent, which can thus decide whether several rows may be open at once.
 * The spoken label adds expanded or collapsed to the question, as the arrow is only a picture. The
 * answer is mounted only while the row is open.
 */
export const QuestionRow = ({
  row,
  isOpen,
  onPress,
}: {
  row: Question;
  isOpen: boolean;
  onPress: () => void;
}) => (
  <View style={isOpen && styles.open}>
    <Touch
      style={[shared.row, styles.question, isOpen && styles.openQuestion]}
      accessibilityLabel={`${row.question} ${translate(isOpen ? 'expanded' : 'collapsed')}`}
      onPress={onPress}
    >
      <Txt look="firm" style={shared.grow}>
        {row.question}
      </Txt>
      <Icon source={isOpen ? Images.accordionUpArrow : Images.accordionDownArrow} size={16} />
    </Touch>
    {isOpen && (
      <Txt look="firm" tone="grey" style={styles.answer}>
        {row.answer}
      </Txt>
    )}
  </View>
);

/**
 * Every topic carries a border 3 high, transparent until selected, so choosing one changes a
 * colour and does not shift the text. In the search field, minWidth 0 lets a long text shrink
 * instead of pushing the clear button out.
 */
const styles = StyleSheet.create({
  menu: { borderBottomWidth: 1, borderColor: colors.LIGHT_GRAY, backgroundColor: colors.WHITE },
  items: { gap: MARGIN, paddingHorizontal: MARGIN },
  item: {
    justifyContent: 'center',
    minHeight: 48,
    borderBottomWidth: 3,
    borderColor: colors.TRANSPARENT,
  },
  selected: { borderColor: colors.BRAND_BLACK },
  search: { paddingRight: 4 },
  activeSearch: { backgroundColor: colors.DARK_GRAY },
  field: { flex: 1, minWidth: 0, minHeight: 44 },
  light: { color: colors.WHITE },
  clear: { padding: 12 },
  suggestion: { minHeight: 48 },
  question: { paddingHorizontal: 12 },
  open: { borderRadius: 8, backgroundColor: colors.WARM_GRAY },
  openQuestion: { borderBottomWidth: 0 },
  answer: { padding: 12, paddingTop: 0 },
});
