const APP_SCHEME = 'vyn://';

/** Where a link that marketing wrote leads. */
export interface Target {
  /** Whole, as the app's link parser takes it. */
  address: string;
  /** Of the path; a query is no part of the last. */
  segments: string[];
  /** For a link into the menu. */
  menu?: { category?: string; item?: string };
  isEvent: boolean;
}

export function targetOf(link: string): Target {
  const address = link.includes('//') ? link : APP_SCHEME + link.replace(/^\//, '');
  const isOwn = address.startsWith(APP_SCHEME);
  const [path] = address.replace(isOwn ? APP_SCHEME : /^[^/]*\/\/[^/?#]*/, '').split(/[?#]/);
  const segments = path.split('/').filter(Boolean);
  const [page, category, item] = segments;
  return {
    address,
    segments,
    menu: isOwn && page === 'menu' ? { category, item } : undefined,
    isEvent: address.toLowerCase().includes('ordertype=event'),
  };
}

/** The category that an offer's link ends in; none for the menu as a whole. */
export function getCategoryPath(link = ''): string {
  const last = link.split(/[?#]/)[0].split('/').at(-1) ?? '';
  return last === 'menu' ? '' : last;
}
