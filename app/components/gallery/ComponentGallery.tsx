import { StyleSheet, Text, View } from 'react-native';

import { TENANT_CODE } from '@/config/build';
import { colors } from '@/theme/colors';
import { BrandSansRegular, isNewBrand } from '@/theme/fonts';

import { Buttons } from './Buttons';
import { Choices } from './Choices';
import { Fields } from './Fields';
import { Headers } from './Headers';
import { Loading } from './Loading';
import { Messages } from './Messages';
import { Pictures } from './Pictures';
import { Prices } from './Prices';
import { Quantities } from './Quantities';
import { Sheets } from './Sheets';
import { Texts } from './Texts';

/** Every shared component in all its states, in the look of this build. */
export function ComponentGallery() {
  return (
    <View testID="gallery">
      <Text style={[styles.look, BrandSansRegular()]}>
        {isNewBrand ? 'New' : 'Standard'} brand look, country “{TENANT_CODE}”
      </Text>
      <Texts />
      <Buttons />
      <Fields />
      <Choices />
      <Quantities />
      <Pictures />
      <Headers />
      <Messages />
      <Sheets />
      <Loading />
      <Prices />
    </View>
  );
}

export default ComponentGallery;

const styles = StyleSheet.create({
  look: { fontSize: 13, lineHeight: 18, color: colors.GRANITE_GRAY },
});
