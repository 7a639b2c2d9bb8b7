import { ScrollView, StyleSheet, Text } from 'react-native';

import { TENANT_CODE } from '@/config/build';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { BrandSansRegular, fontFamily, isNewBrand } from '@/theme/fonts';

import { Buttons } from './Buttons';
import { Headers } from './Headers';
import { Loading } from './Loading';
import { Messages } from './Messages';
import { Pictures } from './Pictures';
import { Prices } from './Prices';
import { Sheets } from './Sheets';

/** Every shared component in all its states, in the look of this build. */
export function ComponentGallery() {
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content} testID="gallery">
      <Text style={[appStyles.h3, fontFamily()]}>Components</Text>
      <Text style={[styles.look, BrandSansRegular()]}>
        {isNewBrand ? 'New' : 'Standard'} brand look, country “{TENANT_CODE}”
      </Text>
      <Buttons />
      <Pictures />
      <Headers />
      <Messages />
      <Sheets />
      <Loading />
      <Prices />
    </ScrollView>
  );
}

export default ComponentGallery;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.WHITE },
  content: { padding: 20, paddingBottom: 60 },
  look: { fontSize: 13, lineHeight: 18, color: colors.GRANITE_GRAY },
});
