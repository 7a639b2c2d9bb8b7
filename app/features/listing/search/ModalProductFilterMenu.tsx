import { StyleSheet, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';

/** The menu has no filters: this page holds their route, and only the developer menu opens it. */
export default function ModalProductFilterMenu() {
  return (
    <View style={styles.page}>
      <VynImage source={Images.confirmed} isSvgImage {...hiddenFromReaders} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.WHITE },
});
