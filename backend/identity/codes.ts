/*
 * Keeps the one-time codes of the sign-in. `makeCode` stores under a random code who signed in and
 * with which request, and `redeemCode` compares the later token request with that. Both work on
 * the map they are given.
 */
import { createHash, randomBytes } from 'node:crypto';

interface Grant {
  memberId: string;
  clientId: string;
  redirectUri: string;
  codeChallenge: string;
  expiresAt: number;
}

/** Authorization codes that wait to be exchanged. */
export const newCodes = () => new Map<string, Grant>();

export function makeCode(codes: Map<string, Grant>, grant: Omit<Grant, 'expiresAt'>): string {
  const code = randomBytes(24).toString('base64url');
  // Valid for ten minutes, 600,000 milliseconds.
  codes.set(code, { ...grant, expiresAt: Date.now() + 10 * 60 * 1000 });
  return code;
}

/** Returns the member to whom a code belongs, and uses it up. If it can't be used, says why. */
export function redeemCode(
  codes: Map<string, Grant>,
  sent: { code?: string; clientId: string; redirectUri?: string; codeVerifier?: string },
): { memberId: string } | { problem: string } {
  const grant = codes.get(sent.code ?? '');
  if (!grant) return { problem: 'The code is unknown or was used before' };
  // Removed before the checks, so a failed attempt uses the code up as well.
  codes.delete(sent.code ?? '');

  // The app first sent only this hash, so knowing the verifier shows that the same app is asking.
  const challenge = createHash('sha256')
    .update(sent.codeVerifier ?? '')
    .digest('base64url');
  if (grant.expiresAt < Date.now()) return { problem: 'The code has expired' };
  if (grant.clientId !== sent.clientId) return { problem: 'The code belongs to another client' };
  if (grant.redirectUri !== sent.redirectUri) return { problem: 'The redirect_uri differs' };
  if (grant.codeChallenge !== challenge) return { problem: 'The code_verifier is wrong' };
  return { memberId: grant.memberId };
}
