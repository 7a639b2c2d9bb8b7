import { useEffect, useState } from 'react';

import { useAttempt } from '@/components/hooks/useAttempt';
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
  /** The code that was refused, until the customer types anything. */
  const [refused, setRefused] = useState<string>();
  /** No answer came. The code can be sent again, and this try is not counted. */
  const [isUnchecked, setUnchecked] = useState(false);
  const [expiredCode, setExpired] = useState(false);
  const [isDisabledResendLink, setDisabledResendLink] = useState(false);
  const [hasResendFailed, setResendFailed] = useState(false);
  /** One request at a time, also while it waits for a token: a code that is sent twice is wrong the second time. */
  const { run, isRunning } = useAttempt();

  useEffect(() => {
    if (!isDisabledResendLink) return;
    const timer = setTimeout(() => setDisabledResendLink(false), resendTime * 1000);
    return () => clearTimeout(timer);
  }, [isDisabledResendLink, resendTime]);

  function handleTextChange(typed: string) {
    setText(typed);
    setRefused(undefined);
    setUnchecked(false);
    if (typed.length === otpInputCount) setOtp(typed);
  }

  function fail() {
    if (countAttempt + 1 >= maxAttempts) {
      giveUp?.();
      return;
    }
    setCountAttempt(countAttempt + 1);
    setRefused(text);
  }

  const sendOtp = () =>
    run(async () => {
      setUnchecked(false);
      const verdict = await submit(text);
      if (verdict === 'wrong') fail();
      setUnchecked(verdict === 'unchecked');
      // The page may take a moment to close, and the code can't be used again.
      if (verdict === 'over') setText('');
    });

  async function resendOTP(): Promise<boolean> {
    const isSent = await run(async () => {
      setDisabledResendLink(true);
      setResendFailed(false);
      const hasLeft = (await resend?.()) ?? false;
      setDisabledResendLink(hasLeft);
      setResendFailed(!hasLeft);
      return hasLeft;
    });
    return isSent ?? false;
  }

  const isComplete = text.length === otpInputCount;
  const isInActive = isComplete && text !== refused;
  return {
    otpInputCount,
    otp,
    handleTextChange,
    isInActive,
    disablesubmit: isRunning || expiredCode || !(isInActive || (isComplete && mayRepeat)),
    sendOtp,
    isUnchecked,
    isError: countAttempt > 0,
    /** "(1/3)" where attempts are limited. */
    attempts: Number.isFinite(maxAttempts) ? `(${countAttempt}/${maxAttempts})` : '',
    setExpiredCode: (isExpired: boolean) => {
      setExpired(isExpired);
      // Another code is on its way, which may be the one in the cells.
      if (!isExpired) setRefused(undefined);
    },
    resendOTP,
    isDisabledResendLink: isRunning || isDisabledResendLink,
    hasResendFailed,
  };
}
