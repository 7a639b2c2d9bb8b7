/** The identity provider's answer to every token request. */
export interface FlatTokenReply {
  access_token?: string;
  /** A renewal may leave it out, and so may an answer to a guest. */
  refresh_token?: string;
  /** Seconds. */
  expires_in?: number;
  refresh_expires_in?: number;
  id_token?: string;
}

/** What is kept of a reply across restarts; both tokens are enciphered. */
export interface StoredTokens {
  /** Absent while it is being renewed. */
  accessToken?: string;
  refreshToken?: string;
  expiresIn?: number;
  refreshExpiresIn?: number;
  clientId?: string;
}

/** What a token request may say for itself; the configuration fills in the rest. */
export interface TokenRequest {
  /** The authorization code that a member brings back from the hosted page. */
  code?: string;
  redirectUri?: string;
  codeVerifier?: string;
  clientId?: string;
  grantType?: string;
  scope?: string;
  state?: string;
  refreshToken?: string;
  token?: string;
  showLoader?: boolean;
  successCallback?: () => void;
  failureCallback?: () => void;
}
