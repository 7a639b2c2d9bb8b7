import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { useAttempt } from '@/components/hooks/useAttempt';
import navigation from '@/routes/navigation';
import { answerTo } from '@/store/answerTo';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';

import { AuthManager } from '../AuthManager';
import { validateKioskAction } from './validate';

const RETURN_MILLIS = 3000;

/** Signs the kiosk in, shows the result for a moment, and goes back if the screen is still open. */
export function useKioskLogin() {
  const [outcome, setOutcome] = useState<'success' | 'failure'>();
  const { tenantId } = useTenant();
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const hasErrorPopUp = useSelector((state: RootState) => Boolean(state.errorReducer.errorCode));
  // The error pop-up covers the message, so its time starts when the pop-up has closed.
  const isSeen = isFocused && !hasErrorPopUp;

  useEffect(() => {
    if (!outcome || !isSeen) return;
    const timer = setTimeout(() => {
      setOutcome(undefined);
      navigation.navigateBack();
    }, RETURN_MILLIS);
    return () => clearTimeout(timer);
  }, [outcome, isSeen]);

  const { run, isRunning } = useAttempt();
  /** Answers whether the kiosk took the code; nothing while another one is being sent. */
  const signIn = (sessionId: string) =>
    run(async () => {
      const customerId = AuthManager.getInstance().customerId ?? '';
      const action = validateKioskAction({ tenantId, customerId, sessionId });
      const { ok } = await answerTo(dispatch, action);
      setOutcome(ok ? 'success' : 'failure');
      return ok;
    });

  return { outcome, isRunning, signIn };
}
