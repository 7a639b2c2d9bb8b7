import { pathInApp } from '@/platform/appLinks';

/** Where a link that marketing wrote leads. */
interface Target {
  /** For a link into the menu. */
  menu?: { category?: string; item?: string };
  isEvent: boolean;
}

const partsOf = (link?: string): string[] =>
  pathInApp(link)?.toLowerCase().split(/[?#]/)[0].split('/').filter(Boolean) ?? [];

export function targetOf(link = ''): Target {
  const [page, category, item] = partsOf(link);
  return {
    menu: page === 'menu' ? { category, item } : undefined,
    isEvent: link.toLowerCase().includes('ordertype=event'),
  };
}

/**
 * The category that an offer's link ends in, maybe without naming the menu: "chicken", or "/offers/chicken".
 * None for the menu as a whole.
 */
export function getCategoryPath(link = ''): string {
  const last = partsOf(link).at(-1) ?? '';
  return last === 'menu' ? '' : last;
}
