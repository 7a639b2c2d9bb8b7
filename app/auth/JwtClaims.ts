import { parseJwt } from '@/utils/customer/tokenClaims';

const claimNames = {
  exp: 'exp',
  email: 'email',
  emailVerified: 'email_verified',
  name: 'name',
  phoneNumber: 'phone_number',
  countryCode: 'country_code',
  preferredUsername: 'preferred_username',
  givenName: 'given_name',
  middleName: 'middle_name',
  familyName: 'family_name',
  customerId: 'sub',
  birth_year: 'birth_year',
  birth_month: 'birth_month',
  birth_day: 'birth_day',
  postal_code: 'postal_code',
  loginMethod: 'login_method',
  emailSubscription: 'comm_pref_email',
  phoneSubscription: 'comm_pref_phone',
  lineId: 'lineid',
  loyaltyFlag: 'rewardsUnlock',
  loyaltyJoinDate: 'loyalty_join_date',
} as const;

/** What the app reads out of a token. A claim that the token lacks is absent. */
export class JwtClaims {
  /** Epoch seconds. */
  exp?: number;
  email?: string;
  emailVerified?: boolean;
  name?: string;
  /** Without the country code. */
  phoneNumber?: string;
  countryCode?: string;
  preferredUsername?: string;
  givenName?: string;
  middleName?: string;
  familyName?: string;
  /** Guests have one too. */
  customerId?: string;
  birth_year?: string;
  birth_month?: string;
  birth_day?: string;
  postal_code?: string;
  loginMethod?: string;
  emailSubscription?: boolean;
  phoneSubscription?: boolean;
  lineId?: string;
  loyaltyFlag?: string | boolean;
  loyaltyJoinDate?: string;

  /** Throws if the text is no token. The signature is not checked here: services do that. */
  static fromJWT(token: string): JwtClaims {
    const payload = parseJwt(token);
    if (!payload) throw new Error('The token cannot be decoded.');
    const claims = Object.entries(claimNames)
      .filter(([, claim]) => payload[claim] !== undefined)
      .map(([field, claim]) => [field, payload[claim]]);
    return Object.assign(new JwtClaims(), Object.fromEntries(claims));
  }
}
