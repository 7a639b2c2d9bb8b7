import { stackNavigation } from '@/routes/names';

import type { ReadPath } from './addressBar';
import { takeLastPages } from './lastPages.web';

/** Navigation keeps the part after "#" in every address that follows, so it goes once it is read. */
function takeHash(): string {
  const { pathname, search, hash } = location;
  if (hash) history.replaceState(history.state, '', pathname + search);
  return hash;
}

/**
 * A browser hands over its address without the part after "#". It also goes back to addresses of
 * pages that only open from others, after a reload for instance: there the app starts anew.
 */
export const fromAddressBar =
  (read: ReadPath): ReadPath =>
  (path) => {
    const link = path + takeHash();
    return (
      takeLastPages() ?? read(link) ?? read(path) ?? { routes: [{ name: stackNavigation.Tab }] }
    );
  };
