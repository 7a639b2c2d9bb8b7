/*
 * Shows the questions and answers, grouped by topic, with a search and two ways to get in touch.
 * The page has three modes, derived from the search text and from whether the search field is
 * active: the topic list, suggestions while typing, and results afterwards. In the topic list a
 * scroll hook ties the menu to the list in both directions, which needs each topic's measured
 * position. Opened answers are kept in one record by row key, and the navigation header changes
 * with the search.
 */
import { useLayoutEffect, useRef, useState } from 'react';
import { Keyboard, type NativeScrollEvent, ScrollView, StyleSheet, Text, View } from 'react-native';

import { VynHeaderBackButton, VynHeaderCloseButtonCallback } from '@/components/header';
import { HeaderSpacer } from '@/components/header/sideElements';
import { SectionHeading } from '@/components/page/SectionHeading';
import { BrandMark } from '@/components/pictures/BrandMark';
import { Txt } from '@/components/texts/Txt';
import { stackNavigation } from '@/routes/names';
import type { ScreenProps } from '@/routes/screen';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { scaledHeight } from '@/theme/scale';
import { callPhone } from '@/utils/device/callPhone';
import { translate } from '@/utils/language/translation';

import { QuestionRow, SearchBar, Suggestion, TopicMenu } from '../components/faqParts';
import { Pill } from '../components/parts';
import { blockAt, type Entry, iconOf, imageOf } from '../rules/content';
import { faqSections, type Question, searchQuestions, topicAt } from '../rules/faq';
import { MARGIN, shared } from '../styles';

interface Params {
  content?: Entry;
  selectedTopic?: string;
  contactUsData?: Entry;
}

/**
 * Used both as the fixed height of the head and as the offset in the scroll sums below. The two
 * must stay equal, or the menu would select the wrong topic.
 */
const HEAD_HEIGHT = scaledHeight(110);

/** Keeps the topic menu and the list in step. Positions are measured from the lower edge of the head. */
function useTopicScroll(preselected: number) {
  const list = useRef<ScrollView>(null);
  // Each topic's top inside the list body, by topic index. It is a ref because a new measurement
  // need not render anything.
  const tops = useRef<number[]>([]);
  // The topic to jump to once it has been laid out, or -1 for none, which is also what `findIndex`
  // gives when no title matches.
  const awaited = useRef(preselected);
  /** While the list moves to a pressed topic, those that it passes are not selected. */
  const pressedAt = useRef(0);
  // With no preselected topic, -1 becomes 0 and the first topic is marked.
  const [selected, setSelected] = useState(Math.max(0, preselected));

  // The sticky menu stands between head and body, so its height is left out of the target on
  // purpose. With a menu of 50 and a topic top of 300, the topic lies at head + 350. Scrolling to
  // head + 300 puts it 50 below the upper edge, just under the menu. A topic not yet measured
  // counts as 0, the start of the body.
  function select(index: number) {
    setSelected(index);
    // Stamped before the scroll starts, so that `follow` already ignores its first events.
    pressedAt.current = Date.now();
    list.current?.scrollTo({ y: HEAD_HEIGHT + (tops.current[index] ?? 0) });
  }
  // Runs on every layout of a topic, also after answers open above it, and keeps the stored
  // position current.
  function place(index: number, top: number) {
    tops.current[index] = top;
    if (index !== awaited.current) return;
    // Cleared so that the jump happens once. Otherwise each later layout of that topic would pull
    // the list back to it.
    awaited.current = -1;
    select(index);
  }
  function follow({ contentOffset: { y }, contentSize, layoutMeasurement }: NativeScrollEvent) {
    // One second covers the animated scroll, during which the pressed topic stays marked.
    if (Date.now() - pressedAt.current < 1000) return;
    // A short last topic may never reach the menu, so the end of the list is told to `topicAt`
    // separately. With 600 visible of 1500, the end counts from y = 899, as the 1 absorbs
    // fractions. The test for y > 0 keeps a list at its start from counting as ended.
    const isAtEnd = y > 0 && y + layoutMeasurement.height >= contentSize.height - 1;
    // Taking off the head puts y on the scale of `tops`: head + 300 becomes 300. The value is
    // negative while the head is still in view.
    setSelected(topicAt(tops.current, y - HEAD_HEIGHT, isAtEnd));
  }
  return { list, selected, select, place, follow };
}

/**
 * The head scrolls with the questions, and the topics stay above them. If the head shrank above the list
 * instead, the rows would move while somebody presses one.
 */
export default function FaqComponent({ route, navigation }: ScreenProps<Params | undefined>) {
  const { content, selectedTopic, contactUsData } = route.params ?? {};
  const { title = '', body } = content?.fields ?? {};
  const [call, contact] = [blockAt(body, 2), blockAt(body, 3)];
  const topics = faqSections(content?.fields);
  const [searchText, setSearchText] = useState('');
  const [searchActive, setSearchActive] = useState(false);
  const [opened, setOpened] = useState<Record<string, boolean>>({});
  // The index matters on the first render only, since the hook uses it as an initial value. Topics
  // that arrive later do not trigger the jump.
  const { list, selected, select, place, follow } = useTopicScroll(
    topics.findIndex((topic) => topic.title === selectedTopic),
  );
  const found = searchQuestions(topics, searchText);
  // Active with text shows suggestions, inactive with text shows results, and inactive without
  // text shows the topics. Active without text leaves just the search bar.
  const showsTopics = !searchActive && searchText === '';

  // The header is drawn by the navigator, so its options are set anew whenever the search starts
  // or ends. `endSearch` uses only state setters, which never change, and so needs no dependency.
  useLayoutEffect(() => {
    const endSearch = () => {
      setSearchText('');
      setSearchActive(false);
      Keyboard.dismiss();
      return true;
    };
    navigation.setOptions({
      title: searchActive ? translate('refineItemsHeader') : title,
      headerLeft: () => (searchActive ? <HeaderSpacer /> : <VynHeaderBackButton />),
      headerRight: () =>
        searchActive ? (
          <VynHeaderCloseButtonCallback closeCallback={endSearch} />
        ) : (
          <HeaderSpacer />
        ),
    });
  }, [navigation, title, searchActive]);

  // Leaving the text in place while ending the active state moves the page from suggestions to
  // results for that question.
  function suggest(question: string) {
    setSearchText(question);
    setSearchActive(false);
    Keyboard.dismiss();
  }

  // Shared by topics and results, so both read the same record of opened answers. A key not yet in
  // it counts as closed, and the first press makes it true.
  const rows = (questions: Question[]) =>
    questions.map((row) => (
      <QuestionRow
        key={row.key}
        row={row}
        isOpen={Boolean(opened[row.key])}
        onPress={() => setOpened({ ...opened, [row.key]: !opened[row.key] })}
      />
    ));

  // `stickyHeaderIndices` counts the direct children of the scroll view. The wrappers around head
  // and menu therefore stay even when empty, or index 1 would point at the questions.
  return (
    <View style={[shared.page, searchActive && styles.searching]}>
      <ScrollView
        ref={list}
        bounces={false}
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
        scrollEventThrottle={16}
        stickyHeaderIndices={[1]}
        onScroll={({ nativeEvent }) => showsTopics && follow(nativeEvent)}
        testID="MainList"
      >
        <View>
          {!searchActive && (
            <View style={styles.head}>
              <BrandMark />
              <Txt look="title">{title}</Txt>
            </View>
          )}
        </View>
        <View>
          {showsTopics && <TopicMenu topics={topics} selected={selected} onSelect={select} />}
        </View>
        <View style={shared.body}>
          <SearchBar
            text={searchText}
            isActive={searchActive}
            onChangeText={setSearchText}
            onActive={setSearchActive}
          />
          {searchActive && searchText !== '' && (
            <View>
              {found.map(({ key, question }) => (
                <Suggestion key={key} question={question} onPress={() => suggest(question)} />
              ))}
            </View>
          )}
          {!searchActive && searchText !== '' && (
            <View>
              <Txt look="firm" testID="txt-faqResult">
                {found.length > 0 && `${found.length} ${translate('searchResultHeader')}`}
                <Text style={appStyles.red_font}>
                  {found.length > 0 ? ` “${searchText}”` : translate('emptySearchResultHeader')}
                </Text>
              </Txt>
              {rows(found.length > 0 ? found : searchQuestions(topics, ''))}
            </View>
          )}
          {showsTopics &&
            topics.map((topic, index) => (
              // Browsers report a new size, but not a new position. So the `key` changes with each answer
              // that opens above, and the topic is measured again.
              <View
                key={`${index}-${
                  topics
                    .slice(0, index)
                    .flatMap(({ data }) => data)
                    .filter(({ key }) => opened[key]).length
                }`}
                onLayout={({ nativeEvent }) => place(index, nativeEvent.layout.y)}
              >
                <SectionHeading title={topic.title} />
                {rows(topic.data)}
              </View>
            ))}
          {!searchActive && (
            <View style={shared.block}>
              <SectionHeading title={translate('haveQuestion')} />
              <View style={shared.rule} />
              <View style={shared.line}>
                <Pill
                  style={shared.grow}
                  text={call.buttonText}
                  iconUrl={imageOf(call)}
                  onPress={() => callPhone(call.phoneNumber)}
                  testID="CallButton"
                />
                <Pill
                  style={shared.grow}
                  text={contact.linkText}
                  iconUrl={iconOf(contact)}
                  onPress={() =>
                    navigation.replace(stackNavigation.ContactUs, {
                      data: contactUsData,
                      faqData: content,
                    })
                  }
                  testID="ContactButton"
                />
              </View>
            </View>
          )}
        </View>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  searching: { backgroundColor: colors.BRAND_BLACK },
  head: { justifyContent: 'center', gap: 8, height: HEAD_HEIGHT, paddingHorizontal: MARGIN },
});
