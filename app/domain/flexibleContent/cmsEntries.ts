/*
 * Describes the entries of a flexible page as the CMS delivers them, from whole modules down to a
 * picture or a headline. These are types without any effect at run time. Links between entries are
 * typed as a plain CmsEntry, so the compiler cannot tell which kind a column or fallback holds.
 */
import type { documentToHtmlString } from '@contentful/rich-text-html-renderer';

import type { CmsEntry } from '@/records/cms';

/*
 * Fields of the entries that flexible pages are made of. Editors may leave out or unpublish anything,
 * so every field may be missing.
 */

export type RichText = Parameters<typeof documentToHtmlString>[0];

export interface ImageAsset {
  fields?: {
    title?: string;
    description?: string;
    /**
     * Each level down to the width and height is optional, so a reader has to allow for a gap at
     * any of them.
     */
    file?: { url?: string; details?: { image?: { width?: number; height?: number } } };
  };
}

export interface ToutFields {
  componentName?: string;
  title?: string;
  description?: RichText;
  backgroundColor?: string;
  foregroundColor?: string;
  isAppCentered?: boolean;
  isWebCentered?: boolean;
  column1?: CmsEntry[];
  column2?: CmsEntry[];
}

export interface PromotionListFields {
  name?: string;
  title?: string;
  promoType?: string;
  category?: string;
  layout?: string;
  description?: RichText;
  pictogram?: ImageAsset;
  productBackgroundImage?: ImageAsset;
  backgroundStyle?: string;
  /**
   * A fallback may be another promotion list with fallbacks of its own, so following them can lead
   * in a circle.
   */
  unauthenticatedFallback?: CmsEntry;
  emptyFallback?: CmsEntry;
  nonLoyalizedFallback?: CmsEntry;
}

export interface CtaFields {
  name?: string;
  ctaText?: string;
  urlApp?: string;
  urlWeb?: string;
  ctaType?: string;
}

export interface CtaListFields {
  alignment?: string;
  name?: string;
  listOfCtas?: CmsEntry[];
}

export interface PictogramFields {
  name?: string;
  image?: ImageAsset;
}

export interface HeadlineFields {
  name?: string;
  text?: string;
  type?: string;
}

export interface TextFields {
  name?: string;
  fctText?: RichText;
}
