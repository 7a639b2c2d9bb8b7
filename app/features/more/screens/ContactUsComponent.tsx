/*
 * Shows the contact page: a call button, a topic selector and, once its topic is chosen, a
 * feedback form. Texts, numbers and links come from the entry in the route parameters and are
 * picked by their position in its body. The selector opens a modal with two choices: one reveals
 * the form on this page, the other pushes a separate screen. Two flags hold the state, one for the
 * open modal and one for the visible form.
 */
import { useLayoutEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { ModalViewComponent } from '@/components/modals/ModalViewComponent';
import { SectionHeading } from '@/components/page/SectionHeading';
import { BrandMark } from '@/components/pictures/BrandMark';
import { Icon } from '@/components/pictures/Icon';
import { Txt } from '@/components/texts/Txt';
import { stackNavigation } from '@/routes/names';
import type { ScreenProps } from '@/routes/screen';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { callPhone } from '@/utils/device/callPhone';
import { translate } from '@/utils/language/translation';

import { FeedbackComponent } from '../components/FeedbackComponent';
import { Pill, SmallPrint, Touch } from '../components/parts';
import { blockAt, type Entry, imageOf } from '../rules/content';
import { MARGIN, shared } from '../styles';

/** Time for the page to be laid out anew. */
const LAYOUT_MILLIS = 100;

export default function ContactUsComponent({
  route,
  navigation,
}: ScreenProps<{ data?: Entry; faqData?: unknown } | undefined>) {
  // The screen can be opened without parameters. The title is then empty and the body undefined,
  // and the header keeps the title it already has.
  const { title = '', body } = route.params?.data?.fields ?? {};
  // The position alone decides what a block means: slot 2 is the call button, slot 6 holds the
  // options of the form. Reordering the entry's body changes the page, and slot 0 is not read
  // here.
  const [head, call, topics, question, experience, categories] = [1, 2, 3, 4, 5, 6].map((slot) =>
    blockAt(body, slot),
  );
  // Needed for the form's `onResize`, which waits 100 ms for the new layout and then scrolls to
  // the end. Scrolling at once would use the old content height. The optional call covers a page
  // that has gone before the timer fires.
  const scrollView = useRef<ScrollView>(null);
  const [isChoosing, setChoosing] = useState(false);
  // Goes from false to true and is not reset, so the form stays if the modal is opened again and
  // the other choice is pressed.
  const [hasForm, setHasForm] = useState(false);

  // A layout effect sets the title before the screen is painted, which avoids a flash of the
  // previous one.
  useLayoutEffect(() => {
    if (title) navigation.setOptions({ title });
  }, [navigation, title]);

  const choice = (text: string | undefined, choose: () => void) => (
    <Touch
      style={shared.row}
      onPress={() => {
        // The modal is closed before the choice acts. A pushed screen leaves this one mounted
        // beneath it, so a modal still open would be there on the way back.
        setChoosing(false);
        choose();
      }}
    >
      <Txt look="firm" style={shared.grow}>
        {text}
      </Txt>
    </Touch>
  );

  return (
    <View style={shared.page}>
      <ScrollView
        ref={scrollView}
        contentContainerStyle={shared.body}
        bounces={false}
        overScrollMode="never"
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
      >
        <View style={shared.block}>
          <BrandMark />
          <Txt look="title" aria-level={2}>
            {head.headline}
          </Txt>
          <Txt look="firm" tone="grey">
            {head.subHeadline}
          </Txt>
          <View style={shared.rule} />
          <Pill
            text={call.buttonText}
            iconUrl={imageOf(call)}
            onPress={() => callPhone(call.phoneNumber)}
            testID="CallButton"
          />
        </View>
        <View style={shared.block}>
          <SectionHeading title={topics.headline ?? ''} />
          <View style={styles.box}>
            <SmallPrint role="heading" aria-level={2}>
              {translate('selectATopic')}
            </SmallPrint>
            <Touch
              style={[shared.row, styles.selector]}
              onPress={() => setChoosing(true)}
              testID="ShowMenu"
            >
              <Txt look="firm" style={shared.grow}>
                {hasForm ? question.linkText : translate('pleaseSelect')}
              </Txt>
              <Icon source={Images.downArrow} size={16} />
            </Touch>
          </View>
        </View>
        {hasForm && (
          <FeedbackComponent
            options={categories.content}
            onResize={() => setTimeout(() => scrollView.current?.scrollToEnd(), LAYOUT_MILLIS)}
          />
        )}
      </ScrollView>
      <ModalViewComponent
        isVisibleModal={isChoosing}
        showSingleButton
        cancelText={translate('popoverDoneButton')}
        cancelConfirmation={() => setChoosing(false)}
        descriptionView={
          <View style={styles.sheet}>
            <SectionHeading title={translate('selectATopic')} />
            {choice(question.linkText, () => setHasForm(true))}
            {choice(experience.linkText, () =>
              navigation.push(stackNavigation.RecentExperience, {
                url: experience.externalurl,
                title,
              }),
            )}
          </View>
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { padding: 16, borderRadius: 8, backgroundColor: colors.WARM_GRAY },
  selector: { minHeight: 44, borderColor: colors.BRAND_BLACK },
  sheet: { alignSelf: 'stretch', padding: MARGIN, paddingTop: 0 },
});
