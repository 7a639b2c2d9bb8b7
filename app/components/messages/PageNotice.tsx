import { StyleSheet, Text, View } from 'react-native';

import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { brandSansMedium, fontFamily, newBody1MD, newHeadingMD } from '@/theme/fonts';
import type { Drawing } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { hiddenFromReaders } from '../accessibility';
import { ActionButton } from '../buttons/ActionButton';
import { VynImage } from '../pictures/VynImage';

interface Props {
  picture: Drawing;
  title: string;
  text: string;
  /** Offers another try. */
  onRetry?: () => void;
  retryTestID?: string;
  /** Offers the home page, where another try may not help. */
  onLeave?: () => void;
}

/** Stands in the place of a page that has nothing to show, and says why. */
export const PageNotice = ({
  picture,
  title,
  text,
  onRetry,
  retryTestID = 'btn-retry',
  onLeave,
}: Props) => (
  <View style={styles.page}>
    <VynImage source={picture} isSvgImage {...hiddenFromReaders} />
    <Text style={[appStyles.h3, fontFamily(), newHeadingMD, styles.title]} role="heading">
      {title}
    </Text>
    <Text style={[appStyles.body_medium_r, brandSansMedium(), newBody1MD, styles.text]}>
      {text}
    </Text>
    {onRetry && (
      <ActionButton
        text={translate('retry')}
        onPress={onRetry}
        isMain
        style={styles.button}
        testID={retryTestID}
      />
    )}
    {onLeave && (
      <ActionButton
        text={translate('takeMeHome')}
        onPress={onLeave}
        style={styles.button}
        testID="btn-takeMeHome"
      />
    )}
  </View>
);

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 32,
    gap: 12,
    backgroundColor: colors.WHITE,
  },
  title: { textAlign: 'center', color: colors.BRAND_BLACK },
  text: { textAlign: 'center', color: colors.DARK_GRAY, maxWidth: 320 },
  button: { marginTop: 12, paddingHorizontal: 40 },
});
