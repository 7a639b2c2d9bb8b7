/*
 * Draws a centred greeting with the developer menu's slot below it, and starts the waiting room
 * for the global queue when it appears.
 */
import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { DeveloperMenuSlot } from '@/components/DeveloperMenuSlot';
import { GLOBAL_QUEUE } from '@/config/appConstants';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { fontFamily } from '@/theme/fonts';
import { translate } from '@/utils/translation';
import { initializeQueueIt } from '@/utils/waitingRoom';

/** Stands where the navigators will, until there are any. */
export function FirstScreen() {
  // The empty list ties this to mounting, not to each drawing. Nothing here waits for the result:
  // the first callback does nothing and the second answers false.
  useEffect(() => {
    void initializeQueueIt(
      GLOBAL_QUEUE,
      () => undefined,
      () => false,
    );
  }, []);
  return (
    <View style={styles.screen}>
      <Text style={[appStyles.h3, fontFamily(), styles.text]}>
        {translate('splahScreenGreeting')}
      </Text>
      <DeveloperMenuSlot />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    backgroundColor: colors.WHITE,
  },
  text: { textAlign: 'center' },
});
