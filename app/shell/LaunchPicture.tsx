import { StyleSheet, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';
import { colors } from '@/theme/colors';

/** The platform's launch screen, drawn once more. It stays below every page, where nobody needs it. */
export function LaunchPicture() {
  return (
    <View style={styles.page}>
      <VynImage source={{ uri: 'vyn_logo' }} width={98} height={99} {...hiddenFromReaders} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.BLACK,
  },
});
