import { config } from '@/config/reader';

/**
 * The address of a picture of the CMS, which names most of them without a scheme: a secure one,
 * unless the CMS itself is reached without it, as on a developer's machine. Empty for no picture.
 */
export function cmsPictureUri(url?: string | null): string {
  if (typeof url !== 'string') return '';
  if (!url.startsWith('//')) return url;
  const isPlain = config('CONTENTFUL_BASE_URL')?.startsWith('http:');
  return `${isPlain ? 'http:' : 'https:'}${url}`;
}
