import { useFocusEffect } from '@react-navigation/native';
import { useState } from 'react';

import { LoginManager } from '@/auth/LoginManager';

/** Opens the sign-in page once; coming back from it, in whichever way, frees the buttons. */
export function useSignIn() {
  const [disabled, setDisabled] = useState(false);
  const [release] = useState(() => () => setDisabled(false));
  useFocusEffect(release);
  function goToSignIn() {
    if (disabled) return;
    setDisabled(true);
    void LoginManager.launchAuthSignIn(false, '', null, release, release);
  }
  return { goToSignIn, disabled };
}

export type SignIn = ReturnType<typeof useSignIn>;
