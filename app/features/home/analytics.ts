/*
 * Builds and logs two promotion events, one for a campaign that was seen and one for a promotion
 * that was chosen. Both take their naming fields from namesOf and describe the user with the same
 * text, but each puts together its own item.
 */
import { logEvent, PromotionActionType } from '@/analytics';
import type { CmsUser } from '@/content/entries';
import type { Campaign, Promotion } from '@/records/homePage';

/**
 * A localized user who is not logged in gives "lo-guest"; no user at all gives "non lo-guest".
 */
function getUserTypeText({ localized, loggedIn }: CmsUser = {}): string {
  return `${localized ? '' : 'non '}lo-${loggedIn ? 'member' : 'guest'}`;
}

/**
 * The CMS may hold a number or nothing here: 12 becomes "12", and a missing value becomes an empty
 * string, not the text "undefined".
 */
const namesOf = ({ fields = {} }: Promotion) => ({
  '%promotion_name%': String(fields.promotion_name ?? ''),
  '%promotion_id%': String(fields.promotion_id ?? ''),
  '%creative_name%': String(fields.creative_name ?? ''),
  '%creative_slot%': String(fields.creative_slot ?? ''),
  '%location_id%': String(fields.location_id ?? ''),
});

/**
 * The fields copied by name from the entry into the item. Unlike the names above, one that is
 * missing stays undefined.
 */
const ITEM_FIELDS = [
  'item_id',
  'item_name',
  'item_category',
  'quantity',
  'item_list_id',
  'index',
  'item_variant',
  'currency',
  'price',
  'coupon',
  'discount',
];

/** A campaign without an analytics entry is not counted. */
export function viewPromotionAnalyticsMparticle({ analyticsData }: Campaign, user?: CmsUser): void {
  const fields = analyticsData?.fields;
  if (!fields) return;
  // The copy is limited to the listed fields, so other content of the entry does not reach the
  // event.
  const item = Object.fromEntries(ITEM_FIELDS.map((name) => [name, fields[name]]));
  logEvent('view_promotion', {
    ...namesOf(analyticsData),
    '%userType%': getUserTypeText(user),
    '%items%': [{ ...item, item_list_name: fields.item_category }],
    '%promotion_action_type%': PromotionActionType.View,
  });
}

export function sendSelectPromotionAnalytics(
  promotion: Promotion = {},
  order?: { user: CmsUser; disposition: string },
): void {
  // A promotion without fields is still logged, with empty strings. Without an order the three
  // last entries are left out altogether, so the user is not reported as a guest by default.
  const { item_id = '', item_name = '', item_category = '' } = promotion.fields ?? {};
  logEvent('select_promotion', {
    ...namesOf(promotion),
    '%items%': [{ item_id, item_name, item_category, item_list_name: item_category, quantity: 0 }],
    '%promotion_action_type%': PromotionActionType.Click,
    ...(order && {
      '%userType%': getUserTypeText(order.user),
      '%promoType%': promotion.sys?.type ?? '',
      '%disposition%': order.disposition,
    }),
  });
}
