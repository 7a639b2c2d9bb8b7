import { flexibleComponentElements as elements } from '@/config/appConstants/content';

/*
 * What flexible pages are made of. Pages are kept between runs and come back as plain records: tell
 * elements apart by `contentType` and modules by `type`, never by class.
 */

class BaseComponent<ContentType extends string = string> {
  constructor(readonly contentType: ContentType) {}
}

export class Headline extends BaseComponent<typeof elements.HEADLINE> {
  constructor(
    contentType: typeof elements.HEADLINE,
    readonly name: string | undefined,
    readonly text: string,
    /** The style as the CMS names it. */
    readonly type: string | undefined,
  ) {
    super(contentType);
  }
}

/** A call to action. */
export class Cta extends BaseComponent<typeof elements.CTA> {
  constructor(
    contentType: typeof elements.CTA,
    readonly name: string,
    readonly ctaText: string,
    /** A route word such as "/menu", or an address. */
    readonly urlApp: string,
    readonly urlWeb: string,
    /** The button's style as the CMS names it. */
    readonly ctaType: string,
  ) {
    super(contentType);
  }
}

export class CtaList extends BaseComponent<typeof elements.CTA_LIST> {
  constructor(
    contentType: typeof elements.CTA_LIST,
    readonly alignment: string,
    readonly name: string,
    readonly list: PageElement[],
  ) {
    super(contentType);
  }
}

export class RawImage {
  constructor(
    readonly title: string | undefined,
    readonly description: string | undefined,
    /** As the CMS gives it, mostly without a scheme: see `cmsPictureUri`. */
    readonly url: string | undefined,
    readonly width: number | undefined,
    readonly height: number | undefined,
  ) {}
}

export class Pictogram extends BaseComponent<typeof elements.PICTOGRAM> {
  constructor(
    contentType: typeof elements.PICTOGRAM,
    readonly name: string,
    readonly image: RawImage,
  ) {
    super(contentType);
  }
}

export class Text extends BaseComponent<typeof elements.TEXT> {
  constructor(
    contentType: typeof elements.TEXT,
    readonly name: string | undefined,
    /** As HTML. */
    readonly bodyCopy: string,
    readonly plaintextBody: string,
  ) {
    super(contentType);
  }
}

/** Any element of a tout; `contentType` says which. */
export type PageElement = Headline | Cta | CtaList | Pictogram | Text;

export const PageModuleType = {
  Promotion: 'PromotionListModule',
  Flexible: 'FlexibleToutModule',
} as const;

export interface FlexibleToutModule {
  type: typeof PageModuleType.Flexible;
  componentName?: string;
  title?: string;
  /** As HTML. */
  description: string | null;
  backgroundColor?: string;
  foregroundColor?: string;
  isAppCentered?: boolean;
  isWebCentered?: boolean;
  column1: PageElement[];
  column2: PageElement[];
}

export interface PromotionListModule {
  type: typeof PageModuleType.Promotion;
  name?: string;
  title?: string;
  /** "Menu", "Public", "Private" or "Loyalty". */
  promoType?: string;
  /** Of the menu, for the type "Menu". */
  category?: string;
  /** "List", "Horizontal" or "Single". */
  layout?: string;
  /** As HTML. */
  description: string | null;
  plainTextDescription: string | null;
  pictogram: RawImage | null;
  productBackgroundImage: RawImage | null;
  /** "Dark" for the dark colours. */
  backgroundStyle: string | null;
}

export type PageModule = FlexibleToutModule | PromotionListModule;

export interface Page {
  title?: string;
  modules: PageModule[];
}
