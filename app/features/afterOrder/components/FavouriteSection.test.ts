/*
 * Pins down that signing in to keep an order logs exactly one event and launches the login without
 * arguments, which is what sets it apart from a sign-up.
 */
import { logEvent } from '@/analytics';
import { LoginManager } from '@/auth/LoginManager';

import { signInSave } from './FavouriteSection';

jest.mock('@/analytics', () => ({ ...jest.requireActual('@/analytics'), logEvent: jest.fn() }));

test('a guest who signs in to keep an order is counted, but not as a registration', () => {
  const signIn = jest.spyOn(LoginManager, 'launchAuthSignIn').mockResolvedValue();

  signInSave();

  expect(jest.mocked(logEvent).mock.calls).toEqual([['signUpStart']]);
  expect(signIn).toHaveBeenCalledWith();
});
