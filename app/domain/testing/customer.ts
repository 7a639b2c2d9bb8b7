import { AuthManager } from '@/auth/AuthManager';
import { encrypt } from '@/config/reader';
import type { TokenClaims } from '@/utils/customer/tokenClaims';

const tokenOf = (claims: TokenClaims) =>
  encrypt(`header.${btoa(JSON.stringify(claims))}.signature`);

/** Makes somebody the user of the app: a member when the claims hold an email, else a guest. */
export function becomeUser(claims: TokenClaims): void {
  const token = tokenOf({ exp: Math.floor(Date.now() / 1000) + 3600, ...claims });
  AuthManager.getInstance().setTokens({ access_token: token, refresh_token: token });
}

export const guest: TokenClaims = { sub: 'guest-1' };
export const ana: TokenClaims = { sub: 'ana-1', email: 'ana@vyn.example', given_name: 'Ana' };
