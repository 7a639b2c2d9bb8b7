const APP_SCHEME = 'vyn://';

/** Where a link that marketing wrote leads. */
export interface Target {
  /** For a link into the menu. */
  menu?: { category?: string; item?: string };
  isEvent: boolean;
}

export function targetOf(link = ''): Target {
  const address = link.trim().toLowerCase();
  const isOwn = address.startsWith(APP_SCHEME) || !address.includes('//');
  const [path] = address.replace(APP_SCHEME, '').split(/[?#]/);
  const [page, category, item] = path.split('/').filter(Boolean);
  return {
    menu: isOwn && page === 'menu' ? { category, item } : undefined,
    isEvent: address.includes('ordertype=event'),
  };
}

/** The category that an offer's link ends in; none for the menu as a whole. */
export function getCategoryPath(link = ''): string {
  const last = link.trim().toLowerCase().split(/[?#]/)[0].split('/').at(-1) ?? '';
  return last === 'menu' ? '' : last;
}
