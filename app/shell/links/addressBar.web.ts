import { stackNavigation } from '@/routes/names';

import type { ReadPath } from './addressBar';
import { takeLastPages } from './lastPages.web';

/** Navigation would keep the part after "#" in all later addresses, so it is removed here. */
function takeHash(): string {
  const { pathname, search, hash } = location;
  if (hash) history.replaceState(history.state, '', pathname + search);
  return hash;
}

/**
 * A browser passes its address without the part after "#". After a reload it may also be the
 * address of a page that can't be opened by itself: then the app starts on its first screen.
 */
export const fromAddressBar =
  (read: ReadPath): ReadPath =>
  (path) => {
    const link = path + takeHash();
    return (
      takeLastPages() ?? read(link) ?? read(path) ?? { routes: [{ name: stackNavigation.Tab }] }
    );
  };
