/*
 * Describes the fields of a flexible page once, both for the run-time check of CMS data and for
 * the exported types derived from it. A page's modules are looked up by content type, and so are
 * the elements inside a tout's columns or a list of CTAs.
 */
import { byContentType, type CmsEntry, entry, picture, richText } from './cms';
import { type Described, flag, type Kind, listOf, text } from './fields';

/* Fields of the entries that flexible pages are made of. */

const cta = { name: text, ctaText: text, urlApp: text, urlWeb: text, ctaType: text };
export type CtaFields = Described<typeof cta>;

const headline = { name: text, text, type: text };
export type HeadlineFields = Described<typeof headline>;

const pictogram = { name: text, image: picture };
export type PictogramFields = Described<typeof pictogram>;

const words = { name: text, fctText: richText };
export type TextFields = Described<typeof words>;

// An element may contain elements, and a module may fall back to another module. These two
// functions let the descriptions below refer to each other before they are defined.
const element: Kind<CmsEntry> = (value) => anyElement(value);
/**
 * anyModule is looked up only when a value is read; naming it directly here would throw, as it is
 * initialised further down.
 */
const pageModule: Kind<CmsEntry> = (value) => anyModule(value);

const ctaList = { alignment: text, name: text, listOfCtas: listOf(element) };
export type CtaListFields = Described<typeof ctaList>;

const anyElement = byContentType({
  fctModuleComponentCta: entry(cta),
  fctModuleComponentCtaList: entry(ctaList),
  fctModuleComponentPictogram: entry(pictogram),
  fctModuleComponentHeadline: entry(headline),
  fctModuleComponentText: entry(words),
});

/**
 * Columns keep their positions: if the second of three elements is unreadable, three remain, with
 * an empty record in the middle.
 */
const tout = {
  componentName: text,
  title: text,
  description: richText,
  backgroundColor: text,
  foregroundColor: text,
  isAppCentered: flag,
  isWebCentered: flag,
  column1: listOf(element),
  column2: listOf(element),
};
export type ToutFields = Described<typeof tout>;

const promotionList = {
  name: text,
  title: text,
  promoType: text,
  category: text,
  layout: text,
  description: richText,
  pictogram: picture,
  productBackgroundImage: picture,
  backgroundStyle: text,
  unauthenticatedFallback: pageModule,
  emptyFallback: pageModule,
  nonLoyalizedFallback: pageModule,
};
export type PromotionListFields = Described<typeof promotionList>;

/**
 * The home page spreads this map into its own blocks, so a module added here is read there too.
 */
export const pageModules = {
  fctPageModuleFlexibleTout: entry(tout),
  fctPageModuleCouponList: entry(promotionList),
};

const anyModule = byContentType(pageModules);

export const flexiblePage = entry({ title: text, modules: listOf(pageModule) });
