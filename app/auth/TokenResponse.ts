import { decrypt } from '@/config/reader';
import { parseJwt } from '@/utils/customer/tokenClaims';

import { JwtClaims } from './JwtClaims';
import type { FlatTokenReply } from './records';

interface HeldToken {
  token: string;
  /** Seconds, as the provider gave it. What counts is the claim `exp`. */
  expiresIn?: number;
  claims: JwtClaims;
}

/** The tokens in memory. If only the access token is missing, it is being renewed. */
export class TokenResponse {
  /** In plain text. */
  accessToken?: Partial<HeldToken>;
  /**
   * Enciphered until a renewal needs it. Guests may have none. It need not be a JWT: then it has no
   * claims.
   */
  refreshToken?: HeldToken;
  idToken?: { jwtIdTokenClaims: JwtClaims };

  /** From a reply whose access and refresh token have been enciphered. Throws on one it cannot read. */
  static fromFlatResponse(flat: FlatTokenReply): TokenResponse {
    const tokens = new TokenResponse();
    tokens.accessToken = {};
    if (flat.access_token) {
      const token = decrypt(flat.access_token);
      tokens.accessToken = { token, expiresIn: flat.expires_in, claims: JwtClaims.fromJWT(token) };
    }
    if (flat.refresh_token) {
      const token = decrypt(flat.refresh_token);
      tokens.refreshToken = {
        token: flat.refresh_token,
        expiresIn: flat.refresh_expires_in,
        claims: parseJwt(token) ? JwtClaims.fromJWT(token) : new JwtClaims(),
      };
    }
    if (flat.id_token) {
      tokens.idToken = { jwtIdTokenClaims: JwtClaims.fromJWT(flat.id_token) };
    }
    return tokens;
  }
}
