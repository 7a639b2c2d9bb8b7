import { stackNavigation } from '@/routes/names';

import type { ReadPath } from './addressBar';
import { takeLastPages } from './lastPages.web';

/**
 * A browser hands over its address without the part after "#". It also goes back to addresses of
 * pages that only open from others, after a reload for instance: there the app starts anew.
 */
export const fromAddressBar =
  (read: ReadPath): ReadPath =>
  (path) =>
    takeLastPages() ??
    read(path + location.hash) ??
    read(path) ?? { routes: [{ name: stackNavigation.Tab }] };
