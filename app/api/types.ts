/** What a call to a back end completes with. */
export interface ApiResult<Response = unknown> {
  /** The HTTP status; 524 when the time ran out, 404 when no answer came. */
  status?: number;
  /** The body, parsed when it is JSON; null for a failure without a readable body. */
  response: Response | null;
  /** The service did not refuse this itself: a firewall's or a network's page came in its place. */
  isFromOthers?: true;
  /** On success only. */
  headers?: Record<string, string>;
}

/** The values that go with a call, apart from its body. */
export interface CallData {
  /** Fills the URL's placeholders, or becomes its query: the descriptor says which. */
  queryProps?: Record<string, unknown> | null;
  /** Send neither the default headers nor the caller's. */
  disableHeaders?: boolean;
  [field: string]: unknown;
}

/** The action that started the worker; the client reads two switches from its payload. */
export interface RequestAction {
  payload?: unknown;
}

export type ExtraHeaders = Record<string, string | undefined>;
