import { cmsPictureUri } from '@/utils/cms/cmsPictureUri';

interface WithPicture {
  url?: string;
  image?: { url?: string };
}

/** The address of an element's picture; empty when it has none. */
export const getContentImageUrl = ({ url, image }: WithPicture): string =>
  cmsPictureUri(url ?? image?.url);
