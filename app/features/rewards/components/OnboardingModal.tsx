/*
 * Shows a story of pictures that moves on by itself, or a single fallback picture if the response
 * yields no slides. Story holds the index of the slide and one animated value for the bars. The
 * end of that animation is what turns the slide, so the bar and the change cannot drift apart.
 * After the last slide the story calls onClose, while joining is left to onJoinNow.
 */
import X from 'lucide-react-native/icons/x';
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Easing, Pressable, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ActionButton } from '@/components/buttons/ActionButton';
import { ModalComponent } from '@/components/modals/ModalComponent';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import { type ImageUrls, slidesOf } from '../rules/pictures';
import { Picture } from './Picture';

/**
 * The time of one slide: three slides that nobody touches take 12 seconds, and then the story
 * ends.
 */
const SLIDE_MILLIS = 4000;

interface Props {
  visible: boolean;
  onClose: () => void;
  onJoinNow: () => void;
  /** The fields of the home page's rewards entry. */
  response?: object;
  imageUrls?: ImageUrls;
}

/** The story that introduces the programme, with "Join Now" on every slide. */
export function OnboardingModal({ visible, onClose, onJoinNow, response, imageUrls }: Props) {
  const { top, bottom } = useSafeAreaInsets();
  const slides = slidesOf(response);
  // Hiding unmounts Story and with it the index, so the next opening starts at the first slide.
  if (!visible) return null;
  // The close button is rendered after the story and so lies over it and gets its own presses. The
  // bars take 23 below the inset (10 + 3 + 10), and the offset of 36 puts the button beneath them.
  return (
    <ModalComponent
      isVisible
      onRequestClose={onClose}
      accessibilityLabel={translate('rewards')}
      mainElement={
        <View
          style={[styles.modal, { paddingTop: top, paddingBottom: bottom }]}
          testID="onboarding-modal"
        >
          {slides.length > 0 ? (
            <Story slides={slides} onEnd={onClose} onJoinNow={onJoinNow} />
          ) : (
            <View style={styles.story}>
              <Picture
                uri={imageUrls?.imageFallbackUrl}
                width="100%"
                height="100%"
                testID="fallback-image"
              />
              <JoinButton onPress={onJoinNow} />
            </View>
          )}
          <TouchableOpacity
            onPress={onClose}
            style={[styles.close, { top: top + 36 }]}
            accessibilityRole="button"
            aria-label={translate('close')}
            testID="close-button"
          >
            <X size={22} color={colors.WHITE} />
          </TouchableOpacity>
        </View>
      }
    />
  );
}

/**
 * Shared by the story and the fallback. In the story it must come after the zones, or they would
 * lie over it and take its presses.
 */
const JoinButton = ({ onPress }: { onPress: () => void }) => (
  <View style={styles.join}>
    <ActionButton text={translate('joinNow')} onPress={onPress} isMain testID="join-now-button" />
  </View>
);

interface StoryProps {
  /**
   * Not empty, since OnboardingModal renders Story only for at least one slide.
   */
  slides: string[];
  onEnd: () => void;
  onJoinNow: () => void;
}

function Story({ slides, onEnd, onJoinNow }: StoryProps) {
  const [index, setIndex] = useState(0);
  const [progress] = useState(() => new Animated.Value(0));
  // Serves the press and the timer alike. With three slides, index 0 and 1 lead to the next one
  // and index 2 calls onEnd.
  const next = () => (index < slides.length - 1 ? setIndex(index + 1) : onEnd());
  // Lets the effect call the newest next without depending on it. As a dependency, next would be
  // new on each render and would start the slide's time again.
  const slideIsOver = useEffectEvent(next);

  useEffect(() => {
    // The same value serves each slide in turn, so it must go back to 0 before the next run, or
    // the new bar would start out full.
    progress.setValue(0);
    // The value drives a width, which the native driver cannot animate, hence useNativeDriver:
    // false.
    const run = Animated.timing(progress, {
      toValue: 1,
      duration: SLIDE_MILLIS,
      easing: Easing.linear,
      useNativeDriver: false,
    });
    // finished is false when stop() has cut the run short. A press that changes the slide
    // therefore does not count as the end of its time as well, which would skip a slide.
    run.start(({ finished }) => finished && slideIsOver());
    return () => run.stop();
  }, [index, progress]);

  const growing = progress.interpolate({ inputRange: [0, 1], outputRange: ['0%', '100%'] });
  // Bars before the current one are full, the current one grows and later ones stay empty. On the
  // first slide a press on the left zone sets the index to 0 again, which changes nothing, so the
  // slide's time runs on.
  return (
    <>
      <View style={styles.bars}>
        {slides.map((_, place) => (
          <View key={place} style={styles.bar} testID="progress-bar">
            {place <= index && (
              <Animated.View style={[styles.fill, { width: place < index ? '100%' : growing }]} />
            )}
          </View>
        ))}
      </View>
      <View style={styles.story} testID="story-container">
        <Picture uri={slides[index]} width="100%" height="100%" testID="carousel-item" />
        <View style={styles.zones}>
          <Pressable
            style={styles.back}
            onPress={() => setIndex(Math.max(index - 1, 0))}
            role="button"
            aria-label={translate('storyPrevious')}
          />
          <Pressable
            style={styles.story}
            onPress={next}
            role="button"
            aria-label={translate('storyNext')}
          />
        </View>
        <JoinButton onPress={onJoinNow} />
      </View>
    </>
  );
}

/**
 * The story style serves the story, the fallback and the right zone. In the zone its flex: 1 takes
 * the 60% that back leaves.
 */
const styles = StyleSheet.create({
  modal: { flex: 1, backgroundColor: colors.DARK_BLACK },
  close: {
    position: 'absolute',
    right: 16,
    alignItems: 'center',
    justifyContent: 'center',
    width: 44,
    height: 44,
    borderRadius: 22,
    backgroundColor: colors.BLACK_SHADOW,
  },
  bars: { flexDirection: 'row', gap: 4, padding: 10 },
  bar: { flex: 1, height: 3, backgroundColor: 'rgba(255, 255, 255, 0.3)' },
  fill: { height: 3, backgroundColor: colors.WHITE },
  story: { flex: 1 },
  zones: { position: 'absolute', inset: 0, flexDirection: 'row' },
  back: { width: '40%' },
  join: { position: 'absolute', bottom: 32, alignSelf: 'center', minWidth: 250 },
});
