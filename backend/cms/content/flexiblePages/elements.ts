import { asset, entry, type Entry, richText, type Texts } from '../../authoring';

/** Parts of flexible pages. `name` is only for editors. */

export const headline = (text: Texts) =>
  entry('fctModuleComponentHeadline', { name: 'Headline', text, type: 'Headline' });

/** The CMS spells the smaller headline like this. */
export const subHeadline = (text: Texts) =>
  entry('fctModuleComponentHeadline', { name: 'Subheadline', text, type: 'Subheadlie' });

export const text = (...paragraphs: Texts[]) =>
  entry('fctModuleComponentText', { name: 'Text', fctText: richText(...paragraphs) });

export const pictogram = (path: string) =>
  entry('fctModuleComponentPictogram', { name: path, image: asset(path) });

type CtaType = 'Primary' | 'Secondary' | 'Tertiary' | 'Text Link';

export const cta = (ctaText: Texts, urlApp: string, ctaType: CtaType = 'Primary') =>
  entry('fctModuleComponentCta', { name: urlApp, ctaText, urlApp, urlWeb: urlApp, ctaType });

export const ctaList = (...listOfCtas: Entry[]) =>
  entry('fctModuleComponentCtaList', { name: 'Buttons', alignment: 'stacked-center', listOfCtas });

interface Tout {
  /** Gives it a tab on the promotions page. */
  title?: Texts;
  /** Of the whole area, and of the card in it. */
  colors: [background: string, foreground: string];
  column1: Entry[];
  column2?: Entry[];
  isAppCentered?: boolean;
}

export const tout = (componentName: string, { colors, ...rest }: Tout) =>
  entry('fctPageModuleFlexibleTout', {
    componentName,
    backgroundColor: colors[0],
    foregroundColor: colors[1],
    ...rest,
  });

/** A page of slides or sections, one below another, each in the middle of the screen. */
export const centred = (componentName: string, ...column1: Entry[]) =>
  tout(componentName, { colors: ['White', 'White'], column1, isAppCentered: true });

interface CouponList {
  title: Texts | string;
  description?: Texts;
  promoType: 'Menu' | 'Public' | 'Private' | 'Loyalty';
  layout: 'List' | 'Horizontal' | 'Single';
  backgroundStyle?: 'Light' | 'Dark';
  /** A category of the menu, for the type "Menu". */
  category?: string;
  pictogram?: string;
  background?: string;
  /** What to show instead: to guests, to members without coupons, and for the loyalty programme. */
  unauthenticatedFallback?: Entry;
  emptyFallback?: Entry;
  nonLoyalizedFallback?: Entry;
}

export const couponList = ({ description, background, ...list }: CouponList) =>
  entry('fctPageModuleCouponList', {
    name: list.promoType,
    backgroundStyle: 'Light',
    ...list,
    description: description && richText(description),
    pictogram: list.pictogram && asset(list.pictogram),
    productBackgroundImage: asset(background ?? 'scenes/table.webp'),
  });

export const page = (title: string, ...modules: Entry[]) =>
  entry('fctLandingPage', { title, modules });
