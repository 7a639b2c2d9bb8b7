/*
 * Turns CMS entries into the elements of a tout's column or of a button list. The mapper of each
 * kind throws when something required is missing, and a wrapper catches that and drops the one
 * element, so a bad entry does not cost its neighbours. Button lists send their own entries down
 * the same path, which makes the mapping recursive; the trail handed along ends it.
 */
import { flexibleComponentElements as elements } from '@/config/appConstants/content';
import type { CmsEntry, CmsPicture } from '@/records/cms';
import type {
  CtaFields,
  CtaListFields,
  HeadlineFields,
  PictogramFields,
  TextFields,
} from '@/records/flexiblePage';

import { Cta, CtaList, Headline, Pictogram, RawImage, Text, type PageElement } from './models';
import { toHtml, toPlainText } from './richText';
import { requireFields } from './validation';

/** The lists that contain an element. They show when a list contains itself, to stop there. */
type Trail = readonly CmsEntry[];

export function mapToRawImage(asset: CmsPicture | null | undefined): RawImage {
  const { fields } = requireFields('RAW IMAGE', asset, []);
  // The empty list above names no field to check, so an asset without fields has to be stopped
  // here.
  if (!fields) throw new Error('Invalid RAW IMAGE: fields are missing');
  const { title, description, file } = fields;
  const image = file?.details?.image;
  // Past this check the file is known to exist, because the image was read from it. That is why
  // file.url below needs no question mark.
  if (!image) throw new Error('The asset holds no picture.');
  return new RawImage(title, description, file.url, image.width, image.height);
}

export function mapToCta(fields: CtaFields | undefined, contentType: typeof elements.CTA): Cta {
  const { name, ctaText, urlApp, urlWeb, ctaType } = requireFields('CTA', fields, [
    'name',
    'ctaText',
    'urlApp',
    'urlWeb',
    'ctaType',
  ]);
  return new Cta(contentType, name, ctaText, urlApp, urlWeb, ctaType);
}

function mapToCtaList(
  fields: CtaListFields | undefined,
  contentType: typeof elements.CTA_LIST,
  trail: Trail = [],
): CtaList {
  const { alignment, name, listOfCtas } = requireFields('CTA List', fields, [
    'alignment',
    'name',
    'listOfCtas',
  ]);
  // Buttons that fail are left out one by one, so the list itself survives, even with no button
  // left.
  return new CtaList(contentType, alignment, name, mapToElements(listOfCtas, trail));
}

function mapToPictogram(
  fields: PictogramFields | undefined,
  contentType: typeof elements.PICTOGRAM,
): Pictogram {
  const { name, image } = requireFields('PICTOGRAM', fields, ['name', 'image']);
  // A broken picture throws here as well and takes the whole pictogram with it.
  return new Pictogram(contentType, name, mapToRawImage(image));
}

function mapToHeadline(
  fields: HeadlineFields | undefined,
  contentType: typeof elements.HEADLINE,
): Headline {
  const { name, text, type } = requireFields('HEADLINE', fields, ['text']);
  return new Headline(contentType, name, text, type);
}

function mapToText(fields: TextFields | undefined, contentType: typeof elements.TEXT): Text {
  const { name, fctText } = requireFields('TEXT', fields, ['fctText']);
  return new Text(contentType, name, toHtml(fctText), toPlainText(fctText));
}

function mapByContentType({ sys, fields }: CmsEntry, trail: Trail): PageElement {
  const contentType = sys?.contentType?.sys?.id;
  switch (contentType) {
    case elements.CTA:
      return mapToCta(fields, contentType);
    case elements.CTA_LIST:
      return mapToCtaList(fields, contentType, trail);
    case elements.HEADLINE:
      return mapToHeadline(fields, contentType);
    case elements.PICTOGRAM:
      return mapToPictogram(fields, contentType);
    case elements.TEXT:
      return mapToText(fields, contentType);
    default:
      throw new Error(`Unknown content type: ${contentType}`);
  }
}

/** One element of a tout, or nothing when it is incomplete or of no known kind. */
function mapToBaseComponent(
  entry: CmsEntry | null | undefined,
  trail: Trail = [],
): PageElement | undefined {
  // Entries are compared by identity, not by id. The trail holds ancestors and no siblings: a list
  // A with [button, A] keeps the button and loses the inner A, while the same button twice in a
  // row stays twice.
  if (!entry?.sys?.contentType?.sys?.id || trail.includes(entry)) return undefined;
  try {
    // The trail is copied and not extended in place, or siblings would find each other in it.
    return mapByContentType(entry, [...trail, entry]);
  } catch {
    return undefined;
  }
}

/** The elements of a column or list, in order, without those that cannot be shown. */
export const mapToElements = (entries: CmsEntry[] | undefined, trail: Trail = []): PageElement[] =>
  (entries ?? [])
    .map((entry) => mapToBaseComponent(entry, trail))
    .filter((one) => one !== undefined);
