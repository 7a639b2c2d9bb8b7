/*
 * Plays a timed sequence in one banner: it grows to full height, fades in a locker with a whisper,
 * and then swaps the whisper for a question and a button. The steps hang on two time thresholds,
 * and the glides start when those turn true. Nothing is unlocked here; the press goes to the
 * parent's callback.
 */
import { Animated, Pressable, StyleSheet, Text } from 'react-native';

import { Txt } from '@/components/texts/Txt';
import { colors } from '@/theme/colors';
import { fontFamily, fontFamilyBody } from '@/theme/fonts';
import { translate } from '@/utils/language/translation';

import { useIsPast } from '../hooks/useIsPast';
import { Backdrop, Locker, useGlide } from './pieces';

const HEIGHT = 95;

/** Opens slowly above the list, shows a teaser, and then offers to unlock the secret menu. */
export function SecretMenuBannerComponent({ onUnlock }: { onUnlock: () => void }) {
  // Grows from 0 to 95 in three seconds, which matches the threshold on the next line: the row
  // starts to fade in when the banner has its full height.
  const height = useGlide(HEIGHT, 3000);
  const isOpen = useIsPast(3000);
  // From 3 to 6 seconds the whisper shows, afterwards the prompt. The whisper's condition has to
  // exclude the prompt, since the first threshold has still been passed by then.
  const showUnlockPrompt = useIsPast(6000);
  const opacity = useGlide(isOpen ? 1 : 0, 2000);
  // Separate from the row's opacity, which has reached 1 after about 5 seconds: the prompt can so
  // fade in by itself while the locker stays visible.
  const promptOpacity = useGlide(showUnlockPrompt ? 1 : 0, 1000);
  // Ties the rise to the fade: at opacity 0.5 the row still stands 35 below its place, and at 1 it
  // has arrived.
  const translateY = opacity.interpolate({ inputRange: [0, 1], outputRange: [70, 0] });

  return (
    <Animated.View style={[styles.banner, { height }]}>
      <Backdrop />
      <Animated.View style={[styles.row, { opacity, transform: [{ translateY }] }]}>
        <Locker size={40} />
        {isOpen && !showUnlockPrompt && (
          <Text style={[styles.whisper, fontFamily()]} testID="txt-showSecretText">
            {translate('ssshhh')}
          </Text>
        )}
        {showUnlockPrompt && (
          <Animated.View style={[styles.prompt, { opacity: promptOpacity }]}>
            <Txt look="strong" tone="white" style={styles.text} testID="txt-whatSecretMenu">
              {translate('whatSecretMenu')}
            </Txt>
            <Pressable
              onPress={onUnlock}
              role="button"
              aria-label={`${translate('unlock')} ${translate('secretMenu')}`}
              style={({ pressed }) => [styles.button, pressed && styles.pressed]}
              testID="btn-unlock"
            >
              <Text style={[styles.buttonText, fontFamilyBody()]}>{translate('unlock')}</Text>
            </Pressable>
          </Animated.View>
        )}
      </Animated.View>
    </Animated.View>
  );
}

/**
 * The row has the full height from the start and the banner hides what overflows, so the growing
 * banner uncovers its content instead of squeezing it.
 */
const styles = StyleSheet.create({
  banner: { overflow: 'hidden', backgroundColor: colors.RED },
  row: {
    height: HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 20,
  },
  prompt: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  whisper: { fontSize: 30, color: colors.WHITE },
  text: { flex: 1, fontSize: 15, lineHeight: 21 },
  button: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 20,
    borderRadius: 22,
    backgroundColor: colors.WHITE,
  },
  pressed: { opacity: 0.7 },
  buttonText: { fontSize: 14, color: colors.RED },
});
