import { cmsClient } from '../ports';

type Entry = { sys?: unknown; fields?: unknown } | null | undefined;

interface ContentType {
  contentType?: { sys?: { id?: string } };
}

/** Deep enough for an entry with everything that it links to. */
const INCLUDE = '5';

export function getContentFulObject() {
  return cmsClient();
}

/** What the CMS workers need to fetch the texts of a language. */
export function getI18nContentObject(locale: string, userParams?: unknown) {
  return {
    object: cmsClient(),
    contentFull: { content_type: 'i18nConfig', locale, include: INCLUDE },
    userParams,
  };
}

interface TendersQuery<Payload> {
  loggedIn?: boolean;
  selectedStoreId?: string;
  getTendersContent: (payload: Payload) => void;
}

/** Fetches how the payment methods are presented to this kind of user. */
export function getTendersData({
  loggedIn,
  selectedStoreId,
  getTendersContent,
}: TendersQuery<{
  object: ReturnType<typeof cmsClient>;
  contentFull: { content_type: string; include: string };
  userParams: { loggedIn?: boolean; localized: boolean };
}>): void {
  getTendersContent({
    object: cmsClient(),
    contentFull: { content_type: 'tenders', include: INCLUDE },
    userParams: { loggedIn, localized: Boolean(selectedStoreId) },
  });
}

/** The content type of an entry, by which screens choose its component; a blank for none. */
export function getIdFromContentful(entry: Entry): string {
  return (entry?.sys as ContentType | undefined)?.contentType?.sys?.id ?? ' ';
}

const fieldOf = (entry: Entry, name: string): string =>
  (entry?.fields as Record<string, string | undefined> | undefined)?.[name] ?? '';

export function getIdOfOSUIFromContentFul(entry: Entry): string {
  return fieldOf(entry, 'name');
}

export function getHeaderItems(entry: Entry): string {
  return fieldOf(entry, 'linkId');
}

export function getHeaderItemsForMoreComponent(entry: Entry): string {
  return fieldOf(entry, 'linkText');
}

/** Asks the CMS for a picture that fills the given box. Drawings fit every box as they are. */
export function constructImageQueryParam(
  url: string | null | undefined,
  height?: number | string,
  width?: number | string,
): string {
  if (!url) return '';
  if (url.endsWith('.svg')) return url;
  return `${url}?${height ? `h=${height}&` : ''}w=${width}&fit=fill&fm=webp`;
}
