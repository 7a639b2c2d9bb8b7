/*
 * Shows a guest the buttons for signing in and, if the tenant wants it, signing up. Both launch
 * the same LoginManager call, with true passed for signing up. The children are placed below the
 * buttons.
 */
import type { ReactNode } from 'react';

import { LoginManager } from '@/auth/LoginManager';
import { ActionButton } from '@/components/buttons/ActionButton';
import { useAttempt } from '@/components/hooks/useAttempt';
import { useTenantValue } from '@/store/tenant';
import { translate } from '@/utils/language/translation';

import { logSignUpClick } from '../analytics';
import { Block, looks } from './parts';

/** Asks a guest to sign in. The way on without an account, where there is one, stands under it. */
export function Login({ children }: { children: ReactNode }) {
  const showSignUpBtn = useTenantValue('componentOptions.app.checkout.showSignUpBtn', false);
  // isRunning disables the sign-in button while its launch is under way, so a second press cannot
  // start another.
  const { run, isRunning } = useAttempt();
  // The click is logged before the launch. The promise is dropped with void and does not pass
  // through run, so this button is not disabled meanwhile.
  const signUp = () => {
    logSignUpClick();
    void LoginManager.launchAuthSignIn(true);
  };
  return (
    <Block title={translate('signInAccount')} titleTestID="txt-signInAccount">
      <ActionButton
        text={translate('signIn')}
        onPress={() => run(() => LoginManager.launchAuthSignIn())}
        isMain
        disabled={isRunning}
        style={looks.wide}
        testID="btn-signIn"
      />
      {showSignUpBtn && (
        <ActionButton
          text={translate('signUp')}
          onPress={signUp}
          style={looks.wide}
          testID="btn-signUp"
        />
      )}
      {children}
    </Block>
  );
}
