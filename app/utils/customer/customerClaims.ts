import { authentication } from '../ports';
import { getIATfromToken } from './tokenClaims';

/** The signed-in customer, as the access token tells; empty texts while nobody is signed in. */
export function getCustomerInfoFromToken() {
  const claims = authentication();
  return {
    firstName: claims.firstName ?? '',
    lastName: claims.familyName ?? '',
    username: claims.username ?? '',
    customerId: claims.customerId ?? '',
    email: claims.email ?? '',
    birthYear: claims.birthYear ?? '',
    birthMonth: claims.birthMonth ?? '',
    birthDay: claims.birthDay ?? '',
    phoneNumber: claims.phoneNumber ?? '',
    emailSubscription: claims.emailSubscription ?? true,
    phoneSubscription: claims.phoneSubscription ?? true,
    loginMethod: claims.loginMethod ?? '',
    postal_code: claims.postal_code ?? '',
    loyaltyFlag: claims.loyaltyFlag ?? '',
    loyaltyJoinDate: claims.loyaltyJoinDate ?? '',
  };
}

/** The id of the current customer. The function of this name in `tokenClaims` reads a given token. */
export function getCustomerIdFromToken(): string {
  return authentication().customerId ?? '';
}

/** The access token, while it is valid. */
export function getAccessTokenFromSecuredStorage(): string | undefined {
  return authentication().accessToken || undefined;
}

export function getRefreshTokenFromSecuredStorage(): string | undefined {
  return authentication().refreshToken || undefined;
}

export function isValidAccessToken(): boolean {
  return authentication().isValidAccessToken ?? false;
}

/** Whether a token was issued less than `lifetime` seconds ago. */
export function isTokenValid(token: string, lifetime: number | string): boolean {
  const issuedAt = getIATfromToken(token);
  return (
    issuedAt !== undefined &&
    issuedAt + parseInt(String(lifetime), 10) > Math.round(Date.now() / 1000)
  );
}
