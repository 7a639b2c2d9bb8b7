import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { useAnnouncement } from '@/components/messages/useAnnouncement';
import { hideLaunchScreen } from '@/platform/launchScreen';
import { colors } from '@/theme/colors';

import { LaunchPicture } from './LaunchPicture';
import { startUpText } from './startUp/builtInTexts';

/** A start that takes longer than this says why. */
const PATIENCE_MILLIS = { offline: 2000, online: 8000 };

interface LaunchScreenProps {
  isOnline?: boolean;
  /** Another page already says what is going on. */
  isSilent?: boolean;
}

/**
 * Lies under the app until it is ready, so that the start never shows an empty page. If the start
 * takes long, this replaces the platform's launch screen and says why.
 */
export function LaunchScreen({ isOnline = true, isSilent = false }: LaunchScreenProps) {
  const [shownHint, setShownHint] = useState<'offline' | 'online'>();
  const situation = isOnline ? 'online' : 'offline';
  const hint = !isSilent && shownHint === situation ? situation : undefined;

  useEffect(() => {
    if (isSilent) {
      // The platform's launch screen would cover the page that is shown now.
      void hideLaunchScreen();
      return;
    }
    const timer = setTimeout(() => {
      setShownHint(situation);
      void hideLaunchScreen();
    }, PATIENCE_MILLIS[situation]);
    return () => clearTimeout(timer);
  }, [situation, isSilent]);

  const text = hint && startUpText(hint === 'offline' ? 'startUpOfflineHint' : 'startUpSlowHint');
  useAnnouncement(text ?? '');

  return (
    <View style={styles.screen} testID="launch-screen">
      <LaunchPicture />
      {/* In the system's font, because the app's may not have loaded yet. */}
      <Text style={styles.hint}>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, alignItems: 'center' },
  // Positioned apart, so that the logo stays where the platform drew it.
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
