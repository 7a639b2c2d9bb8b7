import { useEffect, useState } from 'react';

import { useTenantValue } from '@/store/tenant';

import type { Purpose } from './purposes';

/** What the customer has typed, how often it was wrong, and whether it can be sent now. */
export function useOneTimeCode({ submit, resend, giveUp, maxAttempts, mayRepeat }: Purpose) {
  const otpInputCount = useTenantValue('componentOptions.accountSettings.otpInputCount', 4);
  const resendTime = useTenantValue('componentOptions.accountSettings.resendTime', 30);
  const [text, setText] = useState('');
  /** The last complete code. */
  const [otp, setOtp] = useState('');
  const [countAttempt, setCountAttempt] = useState(0);
  /** The text is the one that was refused. */
  const [isRefused, setRefused] = useState(false);
  /** No answer came. The code can be sent again, and this try is not counted. */
  const [isUnchecked, setUnchecked] = useState(false);
  const [expiredCode, setExpired] = useState(false);
  const [isDisabledResendLink, setDisabledResendLink] = useState(false);
  const [hasResendFailed, setResendFailed] = useState(false);

  useEffect(() => {
    if (!isDisabledResendLink) return;
    const timer = setTimeout(() => setDisabledResendLink(false), resendTime * 1000);
    return () => clearTimeout(timer);
  }, [isDisabledResendLink, resendTime]);

  function handleTextChange(typed: string) {
    setText(typed);
    setRefused(false);
    setUnchecked(false);
    if (typed.length === otpInputCount) setOtp(typed);
  }

  function fail() {
    if (countAttempt + 1 >= maxAttempts) {
      giveUp?.();
      return;
    }
    setCountAttempt(countAttempt + 1);
    setRefused(true);
  }

  async function resendOTP(): Promise<boolean> {
    setDisabledResendLink(true);
    setResendFailed(false);
    const isSent = (await resend?.()) ?? false;
    setDisabledResendLink(isSent);
    setResendFailed(!isSent);
    return isSent;
  }

  const isComplete = text.length === otpInputCount;
  const isInActive = isComplete && !isRefused;
  return {
    otpInputCount,
    otp,
    handleTextChange,
    isInActive,
    disablesubmit: expiredCode || !(isInActive || (isComplete && mayRepeat)),
    sendOtp: () => {
      setUnchecked(false);
      submit(text, fail, () => setUnchecked(true));
    },
    isUnchecked,
    isError: countAttempt > 0,
    /** "(1/3)" where attempts are limited. */
    attempts: Number.isFinite(maxAttempts) ? `(${countAttempt}/${maxAttempts})` : '',
    setExpiredCode: (isExpired: boolean) => {
      setExpired(isExpired);
      // Another code is on its way, which may be the one in the cells.
      if (!isExpired) setRefused(false);
    },
    resendOTP,
    isDisabledResendLink,
    hasResendFailed,
  };
}
