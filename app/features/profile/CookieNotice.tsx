/*
 * Renders a notice whose link opens the consent preferences, or null once consent is given. It is
 * a plain function that returns elements and holds no state, and a consent that is still undefined
 * counts as missing, so the notice shows then too.
 */
import { StyleSheet, Text } from 'react-native';

import { Txt } from '@/components/texts/Txt';
import { consentManager } from '@/platform/consent';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

/** Says why marketing choices are out of reach, while the consent that they need is missing. */
export const renderCookieInlineMessage = (hasConsent?: boolean) =>
  hasConsent ? null : (
    <Txt look="detail" style={styles.notice}>
      {translate('optionCurrentlyAvailable')}{' '}
      <Text role="link" style={styles.link} onPress={() => consentManager.showPreferenceCenterUI()}>
        {translate('allowAllCookiesLink')}
      </Text>{' '}
      {translate('enableText')}{' '}
    </Txt>
  );

const styles = StyleSheet.create({
  notice: {
    padding: 12,
    color: colors.RED_ORANGE,
    backgroundColor: colors.WARM_GRAY,
  },
  link: { textDecorationLine: 'underline' },
});
