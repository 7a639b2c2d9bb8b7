/*
 * Shows the touts of one CMS page as slides, with controls beneath them that depend on the slide
 * in view. `activeSlide` is the single position that all parts share: swipes and dots write it,
 * while the carousel and the controls read it. The last slide offers a button to go on, the
 * earlier ones a link to skip and the dots. Leaving hides the sheet through local state and then
 * navigates, without the caller having to act first.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { ActionButton } from '@/components/buttons/ActionButton';
import { SheetWindow } from '@/components/modals/SheetWindow';
import { TextLink } from '@/components/texts/TextLink';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import { CloseCross } from '../card/CloseCross';
import { goToPromos } from '../steps/ways';
import { CentredTout, Spinner } from './pieces';
import { SlideCarousel } from './SlideCarousel';
import { useTouts } from './useTouts';

/** Introduces the rewards programme in a sheet. Every way out leads to the promotions tab. */
export function OnboardingComponent({ visible = false }: { visible?: boolean }) {
  const { touts, isLoading } = useTouts('rewards-onboarding-modal');
  // Counted from 0 and compared with `touts.length - 1`: of three touts, slide 2 brings the final
  // button. With no touts the comparison is with -1, so the skip link stays as the way out,
  // without dots.
  const [activeSlide, setActiveSlide] = useState(0);
  // Lets the sheet close while the caller still passes `visible` as true.
  const [isDismissed, setDismissed] = useState(false);
  // Resets the dismissal once the caller hides the sheet, so that the next `visible` opens it
  // again. React allows setting state while rendering here because the condition is false on the
  // render that follows; without the check on `isDismissed` it would loop.
  if (isDismissed && !visible) setDismissed(false);

  // Shared by the cross, the skip link, the final button and the system's request to close, so
  // none of them can hide the sheet without navigating.
  function onModalExit() {
    setDismissed(true);
    goToPromos();
  }

  return (
    <SheetWindow visible={visible && !isDismissed} onRequestClose={onModalExit}>
      <SafeAreaView edges={['bottom']} style={styles.sheet}>
        <CloseCross onPress={onModalExit} style={styles.close} testID="btn-errorModalClose" />
        {isLoading ? (
          <Spinner />
        ) : (
          <>
            <ScrollView>
              <SlideCarousel
                slides={touts.map((module, index) => (
                  <CentredTout
                    key={index}
                    module={module}
                    moduleIndex={index}
                    headlineStyle={styles.headline}
                  />
                ))}
                activeSlide={activeSlide}
                onSwipe={setActiveSlide}
              />
            </ScrollView>
            <View style={styles.controls}>
              {activeSlide === touts.length - 1 ? (
                <ActionButton
                  text={translate('lets-go')}
                  isMain
                  onPress={onModalExit}
                  testID="btn-lets-go"
                />
              ) : (
                <>
                  <TextLink
                    text={translate('skip-to-rewards')}
                    onPress={onModalExit}
                    isCentred
                    testID="skip-to-rewards"
                  />
                  <View role="tablist" style={styles.dots}>
                    {touts.map((_, index) => (
                      <Pressable
                        key={index}
                        role="tab"
                        aria-label={`${index + 1} / ${touts.length}`}
                        aria-selected={index === activeSlide}
                        onPress={() => setActiveSlide(index)}
                        style={styles.reach}
                      >
                        <View style={[styles.dot, index === activeSlide && styles.activeDot]} />
                      </Pressable>
                    ))}
                  </View>
                </>
              )}
            </View>
          </>
        )}
      </SafeAreaView>
    </SheetWindow>
  );
}

/**
 * The padding of 16 around a dot of 10 gives a touch area of 42 by 42. The minimum height of the
 * controls limits how far the layout moves when link and dots give way to the button.
 */
const styles = StyleSheet.create({
  sheet: {
    minHeight: '60%',
    maxHeight: '95%',
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: colors.WHITE,
  },
  close: { alignSelf: 'flex-end' },
  headline: { fontSize: 20, lineHeight: 28 },
  controls: { minHeight: 112, justifyContent: 'center', paddingHorizontal: 20 },
  dots: { flexDirection: 'row', justifyContent: 'center' },
  reach: { padding: 16 },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: colors.INACTIVE_GRAY },
  activeDot: { backgroundColor: colors.RED },
});
