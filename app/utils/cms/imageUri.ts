/** Kinds of catalogue pictures: the folders of the image host. */
export const itemsImage = 'items';
/** @public */
export const categoriesImage = 'categories';
export const offersImage = 'offers';
export const offersCardImage = 'offers/card';
/** @public */
export const offersDetailImage = 'offers/detail';

/** The picture to show where a catalogue picture cannot be had. It is of the kind `items`. */
export const noImageVal = 'no-image';

/**
 * The address of a catalogue picture.
 *
 * @param bucket the folder of the device's size; empty for pictures that come in one size
 * @param extension with its dot
 * @param version makes the app fetch a picture anew once the catalogue has changed
 */
export const createImageUri = (
  base: string,
  tenant: string,
  bucket: string,
  name: string,
  extension: string,
  kind: string,
  version: string | number = '',
): string => {
  const folder = bucket ? `${kind}/${bucket}` : kind;
  const query = version === '' ? '' : `?ver=${version}`;
  return `${base}/${tenant}/images/${folder}/${name}${extension}${query}`;
};
