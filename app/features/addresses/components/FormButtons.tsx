/*
 * Draws the foot of a form: an optional message, what is still missing, and a row with the main
 * button and perhaps a cancel button. It keeps no state; the caller decides what is enabled, busy
 * or missing and passes it in.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { VynButton } from '@/components/buttons/VynButton';
import { LiveText } from '@/components/messages/LiveText';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { BrandSansRegular, fontFamilyBody } from '@/theme/fonts';
import { translate } from '@/utils/language/translation';

interface Props {
  /** What the main button does. */
  label: string;
  /**
   * Not reached while `isEnabled` is false or `isBusy` is true, because the button is disabled in
   * both cases.
   */
  onPress: () => void;
  /**
   * Without it no cancel button is drawn, and the main button has the row to itself.
   */
  onCancel?: () => void;
  /**
   * When false, the spoken label also gets the word for "disabled" after it.
   */
  isEnabled: boolean;
  /**
   * Blocks the press as well, but leaves the spoken label as it is.
   */
  isBusy: boolean;
  /** What still keeps the main button from being pressed. */
  missing?: string;
  /**
   * Goes to the main button; the cancel button has a fixed one.
   */
  testID: string;
  /** A message about why pressing it led nowhere. */
  children?: ReactNode;
}

/** The two ways out of a form. */
export function FormButtons({ label, isEnabled, isBusy, missing, testID, ...props }: Props) {
  // The inset keeps the buttons above the system's bar at the bottom: an inset of 34 gives a
  // padding of 46, and none leaves 12.
  const insets = useSafeAreaInsets();
  return (
    <View style={[styles.foot, { paddingBottom: 12 + insets.bottom }]}>
      {props.children}
      {missing && (
        <LiveText style={[appStyles.body_small_r, BrandSansRegular(), styles.missing]}>
          {`${translate('stillMissing')} ${missing}`}
        </LiveText>
      )}
      <View style={styles.row}>
        {props.onCancel && (
          <VynButton
            buttonText={translate('cancel')}
            onPress={props.onCancel}
            customButtonStyles={[appStyles.whiteButton, styles.cancel]}
            textStyle={[styles.label, fontFamilyBody()]}
            onSelectedColor={colors.WHITE_PRESSED_OPACITY}
            testID="btn-cancelAddressForm"
          />
        )}
        <VynButton
          buttonText={label}
          accessibilityLabel={isEnabled ? label : `${label} ${translate('disabled')}`}
          onPress={props.onPress}
          disabled={!isEnabled || isBusy}
          customButtonStyles={[appStyles.redButton, styles.main]}
          textStyle={[styles.label, styles.white, fontFamilyBody()]}
          onSelectedColor={colors.RED_PRESSED_OPACITY}
          testID={testID}
        />
      </View>
    </View>
  );
}

/**
 * The flex values 2 and 3 give the main button the larger share of the row.
 */
const styles = StyleSheet.create({
  foot: {
    gap: 8,
    paddingTop: 12,
    paddingHorizontal: 20,
    borderTopWidth: 1,
    borderTopColor: colors.LIGHT_GRAY,
    backgroundColor: colors.WHITE,
  },
  missing: { textAlign: 'center', color: colors.DARK_GRAY },
  row: { flexDirection: 'row', gap: 12 },
  cancel: { flex: 2 },
  main: { flex: 3 },
  label: { fontSize: 14, lineHeight: 24, textAlign: 'center', color: colors.BRAND_BLACK },
  white: { color: colors.WHITE },
});
