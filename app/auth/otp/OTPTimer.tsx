/*
 * Shows how long a one-time code can still be used and offers to send another. `useCountdown`
 * holds the seconds and runs while the page has the focus; when they reach zero, `OTPTimer`
 * reports the expiry through its callbacks and announces it. A resend that is not answered with
 * false starts the countdown anew and withdraws the expiry.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';

import { announce } from '@/platform/announcements';
import { colors } from '@/theme/colors';
import { brandSansMedium, BrandSansRegular } from '@/theme/fonts';
import { translate } from '@/utils/language/translation';
import { countdownText } from '@/utils/time/clockTexts';

interface Props {
  /** How long a code can be used, in seconds. */
  timeSrc?: number;
  /** Sends a new code. The countdown starts anew unless the answer is false. */
  resendOTP?: () => void | Promise<boolean>;
  isDisabledResendLink?: boolean;
  /**
   * False removes the link altogether, whereas `isDisabledResendLink` leaves it in view but
   * locked.
   */
  shouldShowResendCode?: boolean;
  /**
   * Told true when the time is up and false after a successful resend.
   */
  setExpiredCode?: (isExpired: boolean) => void;
  /**
   * May be null, which the default value does not replace, hence the optional call in `expire`.
   */
  setGuestOTPWarning?: ((isShown: boolean) => void) | null;
  /** A wallet's payment ends with its code. */
  fromTrueMoneyPayment?: boolean;
  navigateToPaymentIfCodeExpired?: () => void;
}

const doNothing = () => undefined;

/** Seconds that are left; they stand still while `isRunning` is false. */
function useCountdown(from: number, isRunning: boolean) {
  const [start, setStart] = useState(from);
  const [remaining, setRemaining] = useState(from);
  // A new duration takes effect during drawing, so the old count is not shown first: going from
  // 179 to 120 starts again at 120.
  if (start !== from) {
    setStart(from);
    setRemaining(from);
  }
  // The effect depends on this flag and not on the seconds, so one interval lasts through all
  // ticks. It ends at zero, and a restart from zero sets up a new one.
  const isTicking = isRunning && remaining > 0;

  useEffect(() => {
    if (!isTicking) return;
    // Taken anew whenever ticking begins, so time spent without the focus is not subtracted.
    let last = Date.now();
    const timer = setInterval(() => {
      // Timers rest while the customer looks the code up in another app.
      const passed = Math.round((Date.now() - last) / 1000);
      // Moves on by whole seconds to keep the remainder. If ticks come 1.3 and 2.6 seconds after
      // the start, the first takes 1 and the second, 1.6 after `last`, takes 2.
      last += passed * 1000;
      // After a long rest more may have passed than is left: 200 seconds off 179 gives 0.
      setRemaining((seconds) => Math.max(0, seconds - passed));
    }, 1000);
    return () => clearInterval(timer);
  }, [isTicking]);

  return { remaining, restart: () => setRemaining(from) };
}

/** Says how long the sent code can still be used, and offers another one. */
export function OTPTimer({
  timeSrc = 179,
  resendOTP = doNothing,
  isDisabledResendLink = false,
  shouldShowResendCode = true,
  setExpiredCode = doNothing,
  setGuestOTPWarning = doNothing,
  fromTrueMoneyPayment = false,
  navigateToPaymentIfCodeExpired = doNothing,
}: Props) {
  const isFocused = useIsFocused();
  const { remaining, restart } = useCountdown(timeSrc, isFocused);
  const isExpired = remaining <= 0;

  // Reads the newest callbacks without being a dependency, so a parent that passes new functions
  // at every drawing does not trigger the expiry again.
  const expire = useEffectEvent(() => {
    setExpiredCode(true);
    setGuestOTPWarning?.(true);
    if (fromTrueMoneyPayment) navigateToPaymentIfCodeExpired();
  });
  // Runs again when an expired page regains the focus, unlike the announcement below, which
  // depends on the expiry alone.
  useEffect(() => {
    if (isExpired && isFocused) expire();
  }, [isExpired, isFocused]);
  useEffect(() => {
    if (isExpired) announce(translate('codeExpiredMessage'));
  }, [isExpired]);

  // Just an explicit false keeps the old countdown; a `resendOTP` that returns nothing counts as
  // sent.
  async function resend() {
    if ((await resendOTP()) === false) return;
    restart();
    setExpiredCode(false);
  }

  return (
    <View style={styles.box}>
      <Text style={[styles.text, BrandSansRegular()]}>
        {isExpired
          ? translate('codeExpiredMessage')
          : `${translate('codeExpireMessage')} ${countdownText(remaining)}`}
      </Text>
      {shouldShowResendCode && (
        <TouchableOpacity
          onPress={() => void resend()}
          disabled={isDisabledResendLink}
          accessibilityRole="button"
          accessibilityLabel={translate('resendCode')}
          style={styles.link}
          testID="otp-touchable"
        >
          <Text style={[styles.linkText, brandSansMedium(), isDisabledResendLink && styles.locked]}>
            {translate('resendCode')}
          </Text>
        </TouchableOpacity>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center' },
  text: { fontSize: 16, lineHeight: 24, textAlign: 'center', color: colors.BRAND_BLACK },
  link: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 12 },
  linkText: {
    fontSize: 16,
    lineHeight: 24,
    textDecorationLine: 'underline',
    color: colors.BRAND_BLACK,
  },
  locked: { color: colors.DARKER_GRAY },
});
