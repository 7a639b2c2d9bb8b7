import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useIsRequestInFlight } from '@/api/requestTracker';
import { labelOnPhones } from '@/components/accessibility';
import { getDisableButtonStatus } from '@/components/buttons/busyState';
import { Txt } from '@/components/texts/Txt';
import { useTenant } from '@/store/tenant';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { isNewBrand } from '@/theme/fonts';
import { translate } from '@/utils/language/translation';

import { looks, MARGIN } from './looks';

interface Props {
  buttonText: string;
  price?: string;
  confirmSelection: () => void;
  disabled?: boolean;
  /** It looks switched off and still takes the press, which then says what is missing. */
  isInactive?: boolean;
  accessibilityLabel?: string;
}

/** The wide button at the foot of the product screens: what it does, and for how much. */
export function ConfirmSelectionFloatingButton(props: Props) {
  const { buttonText, price = '', disabled = false, isInactive = false } = props;
  const isOff = getDisableButtonStatus(disabled, useIsRequestInFlight(), useTenant(), false, false);
  const tone = disabled || isInactive ? 'grey' : 'white';
  return (
    <Pressable
      onPress={() => props.confirmSelection()}
      disabled={isOff}
      role="button"
      {...labelOnPhones(
        props.accessibilityLabel || `${translate('confirmSelection')} ${price}`.trim(),
      )}
      testID="btn-pdpAddToOrder"
      style={({ pressed }) => [
        appStyles.redButtonFrench,
        styles.button,
        price !== '' && !isNewBrand && styles.apart,
        pressed && styles.pressed,
        (isOff || isInactive) && styles.off,
      ]}
    >
      <Txt look="button" tone={tone} isCentred style={[styles.label, looks.shrink]}>
        {buttonText}
      </Txt>
      {price !== '' && (
        <Txt
          look="button"
          tone={tone}
          isCentred
          style={[styles.label, styles.price]}
          testID="txt-pdpButtonPrice"
        >
          {price}
        </Txt>
      )}
    </Pressable>
  );
}

/** Stays at the foot of a screen, below what scrolls. */
export function Foot({ above, children }: { above?: ReactNode; children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.foot, looks.lineAbove, { paddingBottom: 12 + bottom }]}>
      {above}
      <View style={[looks.row, styles.controls]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  foot: { gap: 10, paddingTop: 12, paddingHorizontal: MARGIN, backgroundColor: colors.WHITE },
  controls: { flexWrap: 'wrap', gap: 14, rowGap: 8 },
  // Below this width it has a line of its own.
  button: { flexGrow: 1, flexShrink: 1, flexBasis: 170, gap: 8, paddingHorizontal: 16 },
  apart: { justifyContent: 'space-between' },
  pressed: { backgroundColor: colors.RED_PRESSED_OPACITY },
  off: { backgroundColor: colors.INACTIVE_GRAY },
  label: { lineHeight: 22, letterSpacing: 0.3 },
  // A browser would break the price into two lines.
  price: { flexShrink: 0 },
});
