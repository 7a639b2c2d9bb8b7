import { StyleSheet, Text, View } from 'react-native';

import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { fontFamily } from '@/theme/fonts';
import { translate } from '@/utils/translation';

/** Stands where the navigators will, until there are any. */
export function FirstScreen() {
  return (
    <View style={styles.screen}>
      <Text style={[appStyles.h3, fontFamily(), styles.text]}>
        {translate('splahScreenGreeting')}
      </Text>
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
