import { StyleSheet, Text } from 'react-native';

import { consentManager } from '@/platform/consent';
import { colors } from '@/theme/colors';
import { BrandSansRegular } from '@/theme/fonts';
import { translate } from '@/utils/language/translation';

/** Says why marketing choices are out of reach, while the consent that they need is missing. */
export const renderCookieInlineMessage = (hasConsent?: boolean) =>
  hasConsent ? null : (
    <Text style={[styles.notice, BrandSansRegular()]}>
      {translate('optionCurrentlyAvailable')}{' '}
      <Text role="link" style={styles.link} onPress={() => consentManager.showPreferenceCenterUI()}>
        {translate('allowAllCookiesLink')}
      </Text>{' '}
      {translate('enableText')}
    </Text>
  );

const styles = StyleSheet.create({
  notice: {
    padding: 12,
    fontSize: 14,
    lineHeight: 21,
    color: colors.RED_ORANGE,
    backgroundColor: colors.WARM_GRAY,
  },
  link: { textDecorationLine: 'underline' },
});
