import type { NavigationState, PartialState } from '@react-navigation/native';

export type Place = PartialState<NavigationState>;
type State = NavigationState | Place;

/** For `JSON.stringify`: throws for values that JSON loses, such as functions. */
function onlyPlain(this: Record<string, unknown>, key: string, value: unknown): unknown {
  const held = this[key];
  const isPlain =
    typeof held === 'object'
      ? !held || Array.isArray(held) || Object.getPrototypeOf(held) === Object.prototype
      : !['function', 'symbol', 'bigint'].includes(typeof held);
  if (!isPlain) throw new TypeError(`${key} can't be stored`);
  return value;
}

/** A copy that can be stored; undefined where there is none. */
function storable<Value extends object>(value: Value): Value | undefined {
  try {
    return JSON.parse(JSON.stringify(value, onlyPlain)) as Value;
  } catch {
    return undefined;
  }
}

/** The open pages in a form that can be stored, without those that can't or must not come back. */
export function storablePlace(
  state: State,
  isMomentary: (route: { name: string }) => boolean = () => false,
): Place | undefined {
  const routes = state.routes.flatMap((route) => {
    if (isMomentary(route)) return [];
    const { key, name, params, state: inner } = route;
    const kept = storable({ params });
    if (!inner) return kept ? [{ key, name, ...kept }] : [];
    const pages = storablePlace(inner, isMomentary);
    // `params.screen` has opened one of these pages; it must not open the page a second time.
    const own = kept?.params && { ...kept.params, screen: undefined };
    return pages ? [{ key, name, params: own, state: pages }] : [];
  });
  if (routes.length === 0) return undefined;
  const inFront = state.routes[state.index ?? state.routes.length - 1];
  const index = routes.findIndex(({ key }) => key === inFront.key);
  return { type: state.type, routes, index: index === -1 ? routes.length - 1 : index };
}
