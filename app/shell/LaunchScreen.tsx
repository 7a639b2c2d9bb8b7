import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { hideLaunchScreen } from '@/platform/launchScreen';
import { colors } from '@/theme/colors';

import { LaunchPicture } from './LaunchPicture';
import { startUpText } from './startUp/builtInTexts';

/** A start that takes longer than this says why. */
const PATIENCE_MILLIS = { offline: 2000, online: 8000 };

interface LaunchScreenProps {
  isOnline?: boolean;
  /** Something else on the screen already says what goes on. */
  isSilent?: boolean;
}

/**
 * Lies under everything until the app stands, so that the start never shows an empty page. When the
 * start drags on, it takes over from the platform's launch screen and says why.
 */
export function LaunchScreen({ isOnline = true, isSilent = false }: LaunchScreenProps) {
  const [shownHint, setShownHint] = useState<'offline' | 'online'>();
  const situation = isOnline ? 'online' : 'offline';
  const hint = !isSilent && shownHint === situation ? situation : undefined;

  useEffect(() => {
    if (isSilent) {
      // It would hide what stands there now.
      void hideLaunchScreen();
      return;
    }
    const timer = setTimeout(() => {
      setShownHint(situation);
      void hideLaunchScreen();
    }, PATIENCE_MILLIS[situation]);
    return () => clearTimeout(timer);
  }, [situation, isSilent]);

  return (
    <View style={styles.screen} testID="launch-screen">
      <LaunchPicture />
      {/* In the system's face: ours may not be here yet. */}
      <Text style={styles.hint} accessibilityLiveRegion="polite">
        {hint && startUpText(hint === 'offline' ? 'startUpOfflineHint' : 'startUpSlowHint')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, alignItems: 'center' },
  // Out of the flow, so that the logo stays where the platform drew it.
  hint: {
    position: 'absolute',
    bottom: '18%',
    maxWidth: 348,
    paddingHorizontal: 24,
    color: colors.WHITE,
    fontSize: 16,
    lineHeight: 24,
    textAlign: 'center',
  },
});
