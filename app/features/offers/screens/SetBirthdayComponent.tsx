/*
 * Leads through a row of slides with one counter, `activeSlide`. The first tout stays above as a
 * header and the others become slides. The footer button raises the counter and the title bar
 * lowers it, until the closing slide, where the button leaves for the promotions instead.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { ActionButton } from '@/components/buttons/ActionButton';
import { TextLink } from '@/components/texts/TextLink';
import { translate } from '@/utils/language/translation';

import { offersStyles } from '../card/offersStyles';
import { DatePickerComponent } from '../info/DatePickerComponent';
import { CentredTout, PageNotLoaded, Spinner, TitleBar } from '../info/pieces';
import { SlideCarousel } from '../info/SlideCarousel';
import { useTouts } from '../info/useTouts';
import { goToPromos } from '../steps/ways';

/** Slides that ask for a birthday on the last but one. The date is neither kept nor sent. */
export function SetBirthdayComponent({ source = '' }: { source?: string }) {
  const { touts, isLoading, hasFailed, retry } = useTouts(source);
  // Without touts, `header` is undefined and `sections` is empty, which also disables the button.
  const [header, ...sections] = touts;
  const [activeSlide, setActiveSlide] = useState(0);
  // Five touts leave four slides: the date stands on index 4 - 2 = 2 and index 3 closes. A single
  // slide gives -1, so no date is asked and slide 0 closes at once.
  const dateSlide = sections.length - 2;
  const isClosing = activeSlide === sections.length - 1;
  // Changes the label alone; the press moves on by one slide as on the others.
  const onwards = activeSlide === dateSlide ? 'submit' : 'continueTxt';

  const slides = sections.map((module, index) => (
    <View key={index}>
      <CentredTout module={module} moduleIndex={index} headlineStyle={styles.headline} />
      {index === dateSlide && <DatePickerComponent format="d/m" />}
    </View>
  ));

  // `onBack` is left undefined on the first and the closing slide, so neither steps back through
  // the counter. On the last slide the button no longer counts up, which keeps `activeSlide`
  // within the slides.
  return (
    <SafeAreaView style={offersStyles.page}>
      <TitleBar
        title={translate('complete-your-profile')}
        onBack={activeSlide > 0 && !isClosing ? () => setActiveSlide(activeSlide - 1) : undefined}
      />
      <ScrollView contentContainerStyle={styles.content}>
        {header && <CentredTout module={header} />}
        {hasFailed && <PageNotLoaded onRetry={retry} />}
        {isLoading ? <Spinner /> : <SlideCarousel slides={slides} activeSlide={activeSlide} />}
      </ScrollView>
      <View style={styles.footer}>
        <ActionButton
          text={translate(isClosing ? 'take-me-to-rewards' : onwards)}
          isMain
          disabled={sections.length === 0}
          onPress={isClosing ? goToPromos : () => setActiveSlide(activeSlide + 1)}
          testID="btn-continue-submit"
        />
        <View style={styles.skip}>
          {!isClosing && (
            <TextLink
              text={translate('skip-to-rewards')}
              onPress={goToPromos}
              isCentred
              testID="skip-to-rewards"
            />
          )}
        </View>
      </View>
    </SafeAreaView>
  );
}

/**
 * The minimum height of `skip` holds the link's place on the closing slide, so the button above
 * does not jump.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  headline: { fontSize: 38, lineHeight: 46 },
  footer: { paddingHorizontal: 20, paddingTop: 12 },
  skip: { minHeight: 52, justifyContent: 'center' },
});
