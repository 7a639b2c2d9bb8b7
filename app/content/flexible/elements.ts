import type { ImageSourcePropType } from 'react-native';

import { flexibleComponentElements as kinds } from '@/config/appConstants/content';
import type { Drawing } from '@/theme/images';

/*
 * What the renderers read of a module. Pages of the CMS fit, and so do modules that screens write
 * themselves, which need no more than they show.
 */

export interface PictogramElement {
  contentType: typeof kinds.PICTOGRAM;
  name?: string;
  url?: string;
  image?: { title?: string; url?: string; width?: number; height?: number };
  /** A picture of the app itself, for an element without an address. */
  icon?: Drawing | ImageSourcePropType;
  width?: number;
  height?: number;
}

export interface HeadlineElement {
  contentType: typeof kinds.HEADLINE;
  text?: string;
  type?: string;
}

export interface TextElement {
  contentType: typeof kinds.TEXT;
  name?: string;
  /** As HTML. */
  bodyCopy?: string;
  plaintextBody?: string;
}

export interface CtaElement {
  contentType: typeof kinds.CTA;
  ctaText?: string;
  /** A route word such as "/menu", or an address. */
  urlApp?: string;
  ctaType?: string;
}

export interface CtaListElement {
  contentType: typeof kinds.CTA_LIST;
  list: ToutElement[];
  alignment?: string;
}

export type ToutElement =
  PictogramElement | HeadlineElement | TextElement | CtaElement | CtaListElement;

export interface ToutModule {
  column1?: ToutElement[];
  column2?: ToutElement[];
  isAppCentered?: boolean;
  /** Names of the CMS's template colours. */
  backgroundColor?: string;
  foregroundColor?: string;
  /** For a content card, its id. */
  componentName?: string;
}

/** The elements of one kind, in their order. */
export const elementsOfKind = <Kind extends ToutElement['contentType']>(
  elements: ToutElement[] | undefined,
  kind: Kind,
) =>
  (elements ?? []).filter(
    (element): element is Extract<ToutElement, { contentType: Kind }> =>
      element.contentType === kind,
  );
