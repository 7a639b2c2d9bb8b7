/** What the app reads of its own access tokens. */
export interface TokenClaims {
  sub?: string;
  phone_number?: string;
  /** Epoch seconds, as is `iat`. */
  exp?: number;
  iat?: number;
  email?: string;
  given_name?: string;
  middle_name?: string;
  family_name?: string;
  preferred_username?: string;
  login_method?: string;
  [claim: string]: unknown;
}

type Token = string | null | undefined;

/**
 * The payload of a token; an empty text when there is none to read. The signature is not checked:
 * the tokens come from the sign-in service, and every service that takes them checks them itself.
 */
export function parseJwt(token?: Token): TokenClaims | '' {
  const payload = token?.split('.')[1];
  if (!payload) return '';
  try {
    const claims: unknown = JSON.parse(textOfBase64(payload));
    return typeof claims === 'object' && claims !== null ? (claims as TokenClaims) : '';
  } catch {
    return '';
  }
}

function textOfBase64(encoded: string): string {
  const standard = encoded.replace(/-/g, '+').replace(/_/g, '/').replace(/=+$/, '');
  const binary = atob(standard.padEnd(Math.ceil(standard.length / 4) * 4, '='));
  const utf8 = Array.from(binary, (byte) => `%${byte.charCodeAt(0).toString(16).padStart(2, '0')}`);
  return decodeURIComponent(utf8.join(''));
}

const reader =
  <Claim extends keyof TokenClaims>(claim: Claim) =>
  (token?: Token): TokenClaims[Claim] => {
    const claims = parseJwt(token);
    return claims ? claims[claim] : undefined;
  };

/** The id in a given token. The function of this name in `customerClaims` reads the session. */
export const getCustomerIdFromToken = reader('sub');
export const getPhoneNumberFromToken = reader('phone_number');
export const getExpFromToken = reader('exp');
export const getIATfromToken = reader('iat');
export const getEmailFromToken = reader('email');
export const getFirstNameFromToken = reader('given_name');
export const getMiddleNameFromToken = reader('middle_name');
export const getFamilyNameFromToken = reader('family_name');
export const getUserNameFromToken = reader('preferred_username');
export const getLoginMethodFromToken = reader('login_method');
