/*
 * Turns a CMS entry into a module that can be drawn, either a tout or a promotion list. A list
 * that has nothing for the current user gives way to the entry in one of its fallback fields,
 * which goes through the same mapping and may be a list again. The choice rests on the sign-in and
 * the store's state at the moment of mapping, so a module has to be mapped anew when either
 * changes.
 */
import { flexibleComponentsTypes as modules } from '@/config/appConstants/content';
import type { CmsEntry } from '@/records/cms';
import type { PromotionListFields, ToutFields } from '@/records/flexiblePage';

import { currentState, selectLacksOwnCoupons } from '../selectors';
import { ContentfulContext } from './ContentfulContext';
import { mapToElements, mapToRawImage } from './elementMappers';
import {
  PageModuleType,
  type FlexibleToutModule,
  type PageModule,
  type PromotionListModule,
} from './models';
import { toHtml, toPlainText } from './richText';

/** The entries that led to a fallback. They show when fallbacks form a circle, to stop there. */
type Trail = readonly CmsEntry[];

/**
 * An entry without fields gives a tout with two empty columns, not a failure.
 */
function mapToFlexibleToutModule(fields: ToutFields | undefined): FlexibleToutModule {
  const { description, column1, column2 } = fields ?? {};
  return {
    type: PageModuleType.Flexible,
    componentName: fields?.componentName,
    title: fields?.title,
    description: description ? toHtml(description) : null,
    backgroundColor: fields?.backgroundColor,
    foregroundColor: fields?.foregroundColor,
    isAppCentered: fields?.isAppCentered,
    isWebCentered: fields?.isWebCentered,
    column1: mapToElements(column1),
    column2: mapToElements(column2),
  };
}

type FallbackField = 'unauthenticatedFallback' | 'emptyFallback' | 'nonLoyalizedFallback';

/** Which field holds the replacement for a list that has nothing for this user. */
function fallbackFor(promoType: string | undefined, isLoggedIn: boolean): FallbackField | null {
  // Such a list is replaced for guests and members alike, before the sign-in is looked at.
  if (promoType === 'Loyalty') return 'nonLoyalizedFallback';
  if (promoType !== 'Private') return null;
  if (!isLoggedIn) return 'unauthenticatedFallback';
  return selectLacksOwnCoupons(currentState()) ? 'emptyFallback' : null;
}

function mapToPromotionListModule(
  fields: PromotionListFields | undefined,
  context: ContentfulContext,
  trail: Trail = [],
): PageModule | undefined {
  if (!fields) return undefined;
  const fallback = fallbackFor(fields.promoType, context.isLoggedIn);
  // When the chosen fallback field is empty, the result is no module at all; the list does not
  // step in for it.
  return fallback
    ? mapPageModuleDataModelToPageModule(fields[fallback], trail)
    : mapToPromotionList(fields, context);
}

function mapToPromotionList(
  fields: PromotionListFields,
  context: ContentfulContext,
): PromotionListModule {
  const { name, title, promoType, category, layout, description, backgroundStyle } = fields;
  const { pictogram, productBackgroundImage } = fields;
  // An absent picture becomes null, but one that is present and broken throws and costs the whole
  // module. In a tout it would cost just the one element.
  return {
    type: PageModuleType.Promotion,
    name,
    title: context.processString(title),
    promoType,
    category,
    layout,
    description: description ? toHtml(description) : null,
    plainTextDescription: description ? toPlainText(description) : null,
    pictogram: pictogram ? mapToRawImage(pictogram) : null,
    productBackgroundImage: productBackgroundImage ? mapToRawImage(productBackgroundImage) : null,
    backgroundStyle: backgroundStyle || null,
  };
}

/** Fails when a picture of the module cannot be shown. */
function mapPageModuleDataModelToPageModule(
  entry: CmsEntry | null | undefined,
  trail: Trail = [],
): PageModule | undefined {
  // With A falling back to B and B to A, the trail is [A, B] when A comes up again, so the outcome
  // is undefined instead of an endless recursion.
  if (!entry || trail.includes(entry)) return undefined;
  switch (entry.sys?.contentType?.sys?.id) {
    case modules.FLEXIBLE_TOUT:
      return mapToFlexibleToutModule(entry.fields);
    case modules.COUPON_LIST:
      return mapToPromotionListModule(entry.fields, ContentfulContext.getInstance(), [
        ...trail,
        entry,
      ]);
    default:
      return undefined;
  }
}

/** One entry of the CMS as a module that can be drawn, or nothing. Never fails. */
export function getFlexibleContentModuleUseCase(
  entry: CmsEntry | null | undefined,
): PageModule | undefined {
  try {
    return mapPageModuleDataModelToPageModule(entry);
  } catch {
    return undefined;
  }
}
