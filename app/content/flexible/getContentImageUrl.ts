import { cmsPictureUri } from '@/utils/cmsPictureUri';

interface WithPicture {
  url?: string;
  image?: { url?: string };
}

/** The address of an element's picture; empty when it has none. Addresses of the CMS lack a scheme. */
export function getContentImageUrl({ url, image }: WithPicture): string {
  const address = url ?? image?.url ?? '';
  return address.startsWith('//') ? cmsPictureUri(address) : address;
}
