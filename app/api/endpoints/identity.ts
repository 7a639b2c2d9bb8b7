import { defineEndpoints } from './types';

/** The identity provider. The base alone is the address where a URL is empty. */
export const identityEndpoints = defineEndpoints({
  authToken: { name: 'Auth Token', httpMethod: 'POST', url: '', skipLanguage: true },
  guestToken: { name: 'Guest Token', httpMethod: 'POST', url: '', skipLanguage: true },
  refreshToken: { name: 'Refresh Token', httpMethod: 'POST', url: '', skipLanguage: true },
  logout: { name: 'Logout from Vyn', httpMethod: 'POST', url: '', isAuthenticated: true },
  validateToken: { name: 'Validate JWT token with PELL', httpMethod: 'POST', url: '' },
  validateLoyalityUser: {
    name: 'Validate Loyality User',
    httpMethod: 'POST',
    url: '/api-nxt/customer-info',
    skipLanguage: true,
  },
});
