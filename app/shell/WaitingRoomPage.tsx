/*
 * Shows the user's place in line over the app, as long as there is one and an interruption is
 * allowed. The place comes from an outside store and updates the text while the window stays open.
 * The user has no means to close it here: it goes when the store has no place any more, or when
 * `useMayInterrupt` turns false.
 */
import { useSyncExternalStore } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';

import { LiveText } from '@/components/messages/LiveText';
import { ModalWindow } from '@/components/modals/ModalWindow';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import { waitingRoomView } from '@/platform/waitingRoom';
import { colors } from '@/theme/colors';
import { fontFamily } from '@/theme/fonts';
import { translate } from '@/utils/language/translation';

import { useMayInterrupt } from './root/useMayInterrupt';

/**
 * Answers the window's close request, such as Android's back button, by doing nothing.
 */
const stay = () => undefined;

/** Covers the app while the user waits in line. */
export function WaitingRoomPage() {
  const place = useSyncExternalStore(waitingRoomView.subscribe, waitingRoomView.current);
  const mayInterrupt = useMayInterrupt();
  // Both hooks run before this return. A place that arrives at a bad moment is not lost: the
  // window opens once `mayInterrupt` turns true, if the place still stands.
  if (!place || !mayInterrupt) return null;
  return (
    <ModalWindow animationType="fade" onRequestClose={stay} testID="waiting-room">
      <View style={styles.page}>
        <VynImage source={{ uri: 'vyn_logo' }} width={72} height={73} />
        <Text style={[styles.header, fontFamily()]} accessibilityRole="header">
          {translate('waitingRoomHeader')}
        </Text>
        <Txt tone="white" isCentred style={styles.body}>
          {translate('waitingRoomBody')}
        </Txt>
        <View style={styles.place}>
          <ActivityIndicator color={colors.WHITE} aria-label={translate('loading')} />
          <LiveText style={[styles.ahead, fontFamily()]}>
            {place.ahead
              ? translate('waitingRoomAhead', { people: place.ahead })
              : translate('waitingRoomSoon')}
          </LiveText>
        </View>
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 32,
    backgroundColor: colors.BLACK,
  },
  header: {
    marginTop: 32,
    color: colors.WHITE,
    fontSize: 32,
    lineHeight: 38,
    textAlign: 'center',
  },
  body: {
    marginTop: 12,
    maxWidth: 320,
  },
  place: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 36 },
  ahead: { flexShrink: 1, color: colors.WHITE, fontSize: 20, lineHeight: 26 },
});
