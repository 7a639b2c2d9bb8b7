/** One call to a back end, as data. A switch that is absent counts as off, except `showLoader`. */
export interface EndpointDescriptor {
  /** Display name. It also decides the base URL, so every blank in it counts. */
  readonly name: string;
  /** Follows the base directly; may hold `{placeholders}` and a query. */
  readonly url: string;
  readonly httpMethod: 'GET' | 'POST' | 'PUT' | 'DELETE';
  /** Lay the call's `queryProps` over the URL: into its placeholders, or see `hasNamedProps`. */
  readonly hasQueryProps?: boolean;
  /** Send `queryProps` as a query string instead. */
  readonly hasNamedProps?: boolean;
  /** Send a bearer access token. */
  readonly isAuthenticated?: boolean;
  /** Send the three correlation headers. */
  readonly isXCorelationEnabled?: boolean;
  /** Never send `x-language`. */
  readonly skipLanguage?: boolean;
  /** `false` keeps the progress bar off for this call. */
  readonly showLoader?: boolean;
  /** Allow `x-site-origin` from the action's payload. */
  readonly allowSiteOrigin?: boolean;
  /** The request holds a card's details and the answer may repeat them: neither is reported. */
  readonly holdsCard?: boolean;
  /** Take the access token as it is held, without waiting for a valid one. */
  readonly isAdyenPayment?: boolean;
}

/** Keeps the keys of a table exact while every entry stays a plain descriptor. */
export const defineEndpoints = <Key extends string>(
  table: Record<Key, EndpointDescriptor>,
): Readonly<Record<Key, EndpointDescriptor>> => table;
