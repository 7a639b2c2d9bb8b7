/** What the hosted page says in the address to which it redirects. */
export interface CallbackParams {
  code?: string;
  state?: string;
  /** Why there is no code, for instance "skipped". */
  loginResult?: string;
}

const decode = (text: string): string => {
  const spaced = text.replaceAll('+', ' ');
  try {
    return decodeURIComponent(spaced);
  } catch {
    return spaced;
  }
};

/** The first value of each name. */
function parseQuery(query = ''): Record<string, string | undefined> {
  const pairs = query
    .split('&')
    .map((pair) => pair.split('='))
    .map(([name, ...value]) => [decode(name), decode(value.join('='))]);
  return Object.fromEntries(pairs.reverse());
}

const pick = (values: Record<string, string | undefined>): CallbackParams => ({
  code: values.code,
  state: values.state,
  loginResult: values.login_result,
});

export function getCallbackParams(redirectUrl: string): CallbackParams {
  const [address, ...fragment] = redirectUrl.split('#');
  const sent = pick(parseQuery(address.split('?').slice(1).join('?')));
  if ((sent.code && sent.state) || fragment.length === 0) return sent;
  const hidden = pick(parseQuery(fragment.join('#')));
  return {
    code: sent.code ?? hidden.code,
    state: sent.state ?? hidden.state,
    loginResult: sent.loginResult ?? hidden.loginResult,
  };
}

/** Decodes a state, so that it can be compared with the one that was sent. */
export function normalizeState(state?: string | null): string {
  if (!state) return '';
  try {
    return decodeURIComponent(state).trim();
  } catch {
    return state.trim();
  }
}
