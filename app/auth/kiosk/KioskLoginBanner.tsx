/*
 * Shows a card with a title and two buttons side by side, one for scanning a code and one for
 * typing it. It holds no state and does no navigation: each press goes straight to the caller's
 * handler, and KioskLoginScreen supplies the ones that open the two screens.
 */
import { StyleSheet, View } from 'react-native';

import { VynButton } from '@/components/buttons/VynButton';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { fontFamily } from '@/theme/fonts';
import { translate } from '@/utils/language/translation';

import { KioskTitle } from './KioskTitle';

interface Props {
  onQRCodePress: () => void;
  onEnterCodePress: () => void;
  /** Texts that take the place of the usual ones. */
  translations?: Partial<
    Record<'signInToKiosk' | 'selectAnOption' | 'scanQrCode' | 'enterCode', string>
  >;
}

/** Offers a member the two ways to sign a kiosk in. */
export function KioskLoginBanner({ onQRCodePress, onEnterCodePress, translations = {} }: Props) {
  // An empty translation counts as missing, because || is used and not ??. In the style arrays the
  // local button style comes last, so its height and padding win over those of the shared styles.
  return (
    <View style={[styles.card, appStyles.box_shadow]}>
      <KioskTitle
        title={translations.signInToKiosk || translate('signintokiosk', 'SIGN INTO KIOSK')}
        subtitle={
          translations.selectAnOption ||
          translate('selectanoptiontoconnecttokiosk', 'Select An Option To Connect To Kiosk.')
        }
      />
      <View style={styles.buttons}>
        <VynButton
          buttonText={translations.scanQrCode || translate('scanqrcode', 'SCAN QR CODE')}
          onPress={onQRCodePress}
          customButtonStyles={[appStyles.redButtonFrench, styles.button]}
          textStyle={[appStyles.h6, fontFamily(), appStyles.white_font]}
          testID="scanQRButton"
        />
        <VynButton
          buttonText={translations.enterCode || translate('entercode', 'ENTER CODE')}
          onPress={onEnterCodePress}
          customButtonStyles={[appStyles.whiteButton, styles.button]}
          textStyle={[appStyles.h6, fontFamily()]}
          testID="enterCodeButton"
        />
      </View>
    </View>
  );
}

/**
 * The equal flex gives both buttons the same width whatever their labels, and the minimum height
 * keeps short labels from making them lower than 48.
 */
const styles = StyleSheet.create({
  card: { margin: 16, padding: 16, borderRadius: 8, gap: 16, backgroundColor: colors.WHITE },
  buttons: { flexDirection: 'row', gap: 12 },
  // Long labels break into lines, and both buttons grow.
  button: { flex: 1, height: 'auto', minHeight: 48, paddingHorizontal: 8 },
});
