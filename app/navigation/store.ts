/*
 * Ties the sign-out and failed sign-in actions to their handlers in the signedOut module, as
 * watchers of one navigation subsystem.
 */
import { authActionTypes } from '@/auth/actionTypes';
import { defineSubsystem, latest } from '@/store/subsystem';

import { followFailedSignIn, followSignOut } from './tabs/signedOut';

export const navigationSubsystem = defineSubsystem({
  name: 'navigation',
  watchers: [
    latest('signedOutPage', authActionTypes.LOGOUT_USER, followSignOut),
    latest('failedSignInPage', authActionTypes.SIGN_IN_FAILURE, followFailedSignIn),
  ],
});
