/*
 * Fills the place of a store with a picture, a heading, an explanation and a retry button. It
 * keeps no state and starts no request itself: a press calls `onRetry`, and the parent decides
 * what to load and when to take this view away. The picture is hidden from screen readers, as the
 * texts carry the message.
 */
import { StyleSheet, Text, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { VynImage } from '@/components/VynImage';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { brandSansMedium, fontFamily, newBody1MD } from '@/theme/fonts';
import { Images } from '@/theme/images';
import { translate } from '@/utils/translation';

import { StoreButton } from '../StoreButton';

/** Stands where a store would be that cannot be had. */
export const StoreNotLoaded = ({ onRetry }: { onRetry: () => void }) => (
  <View style={styles.box}>
    <VynImage source={Images.noInternetConnection} isSvgImage {...hiddenFromReaders} />
    <Text style={[appStyles.h5, fontFamily(), styles.title]} role="heading">
      {translate('storeNotLoadedHeader')}
    </Text>
    <Text style={[appStyles.body_medium_r, brandSansMedium(), newBody1MD, styles.text]}>
      {translate('storeNotLoadedDescription')}
    </Text>
    <StoreButton
      text={translate('retry')}
      onPress={onRetry}
      isMain
      style={styles.button}
      testID="btn-retryStore"
    />
  </View>
);

/**
 * `flexGrow` lets the box take the height that its parent has left, without which there would be
 * nothing to centre in. The button centres itself and is as wide as its text and padding.
 */
const styles = StyleSheet.create({
  box: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 32 },
  title: { color: colors.BLACK },
  text: { color: colors.DARK_GRAY, textAlign: 'center', maxWidth: 320 },
  button: { alignSelf: 'center', paddingHorizontal: 40 },
});
