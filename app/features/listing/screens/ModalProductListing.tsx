/*
 * Shows a fixed page whose first button opens the listing by its stack route; what stands below is
 * sample content with texts written into the code, and its two buttons get no handler. It has no
 * props, state or requests.
 */
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { hiddenFromReaders } from '@/components/accessibility';
import { ActionButton } from '@/components/buttons/ActionButton';
import { VynButton } from '@/components/buttons/VynButton';
import { SectionHeading } from '@/components/page/SectionHeading';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import { stackNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

/** For developers: the way to the listing outside its tab, and a mock-up of a step of options. */
export const ModalProductListing = () => (
  <SafeAreaView style={styles.screen}>
    <ActionButton
      text={translate('openPLP')}
      onPress={() => navigation.navigate(stackNavigation.PLP)}
      isMain
      testID="btn-openPLP"
    />
    <SectionHeading title="BEVERAGE" />
    <Txt look="detail" isCentred>
      Herb fries
    </Txt>
    <VynButton buttonText="Larger drink" customButtonStyles={appStyles.whiteButton} />
    <View style={styles.card}>
      <VynImage
        source={Images.placeHolder1}
        svgWidth={116}
        svgHeight={116}
        {...hiddenFromReaders}
      />
      <Txt>Lemon cooler</Txt>
      <Txt look="detail">500-880 cal.</Txt>
    </View>
    <VynButton buttonText="Confirm Selection" customButtonStyles={appStyles.whiteButton} />
  </SafeAreaView>
);

/**
 * The screen's gap of 12 separates the blocks but does not reach into the card. There, the picture
 * takes 116 of the height of 215, and the two texts share the other 99 with the even spaces
 * between them. The height is fixed, so the card does not grow with longer texts or larger type.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, gap: 12, padding: 18, backgroundColor: colors.WHITE },
  card: {
    width: 155,
    height: 215,
    alignItems: 'center',
    justifyContent: 'space-evenly',
    borderRadius: 3,
    backgroundColor: colors.WARM_GRAY,
  },
});
