/*
 * Turns a deal into the coupon record that the ordering service sends. recordOf does the
 * assembling: it binds the kitchen's tenant and language into one `write` function and hands that
 * to conditionsOf and itemsOf, so that their texts are localised alike. Nothing is kept between
 * calls. A record is worked out from the deal, the kitchen's menu, the ledger's count of uses, the
 * codes the basket holds and the present time, so the same deal can give different records.
 */
import type { CouponItem, OSCouponDataModel, PromotionCondition } from '@/records/coupon';

import { localised } from '../catalogue/localised';
import { itemsById, type Kitchen } from '../catalogue/menu';
import { menuPrice, withTax } from '../catalogue/prices';
import { texts, type Texts } from '../cms/authoring';
import type { TenantCode } from '../shared/tenants';
import { deals, type Deal } from './deals';
import { type Account, usesOf } from './ledger';

/**
 * In seconds, like the other times in endOf. There it is both the default period and the length of
 * each of `endsInDays`. With a period of 3600 and no extra days, the moment 10_000 lies in the
 * third period, so the end is 3 * 3600 - 1 = 10_799.
 */
const DAY = 86_400;

export const serviceTexts = {
  pickup: texts(
    'For pickup orders.',
    'Pour les commandes en cueillette.',
    '店頭受取のみ。',
    'เฉพาะรับที่ร้าน',
  ),
  delivery: texts(
    'For delivery orders.',
    'Pour les commandes livrées.',
    'デリバリーのみ。',
    'เฉพาะเดลิเวอรี',
  ),
  'dine-in': texts(
    'For dine-in orders.',
    'Pour les repas sur place.',
    '店内飲食のみ。',
    'เฉพาะทานที่ร้าน',
  ),
};
export const needsItem = texts(
  'Add the dish of this offer to your cart.',
  'Ajoutez le plat de cette offre à votre panier.',
  '対象の商品をカートに追加してください。',
  'เพิ่มเมนูของโปรโมชันนี้ลงในตะกร้า',
);
export const forMembers = texts(
  'For members.',
  'Pour les membres.',
  'メンバー限定。',
  'เฉพาะสมาชิก',
);

/**
 * The tenant and the language are already bound in, so the helpers below need neither of them for
 * their texts.
 */
type Write = (text: Texts) => ReturnType<typeof localised>;

/**
 * A default: the `limits` of a deal are spread after it and win.
 */
export const MOST_OF_A_PROMOTED_ITEM = 5;

/**
 * Conditions are numbered from 1 in the order in which they are added, so one that doesn't apply
 * leaves no gap: a deal with items and for members, but without a single service, gets IsItemExist
 * as 1 and IsRegisterUser as 2.
 */
function conditionsOf(deal: Deal, write: Write): PromotionCondition[] {
  const { code, services, items = [], limits } = deal;
  const conditions: PromotionCondition[] = [];
  // Without a full stop: the app adds one.
  const add = (name: string, text: Texts, parameter?: unknown) =>
    conditions.push({
      name,
      conditioncode: `${code}-${name}`,
      displayOrder: conditions.length + 1,
      displayMessage: write(text).map((one) => ({
        ...one,
        value: one.value?.replace(/[.。]$/, ''),
      })),
      parameter: JSON.stringify(parameter),
    });
  // There are texts for single services, so a deal with two or more, or with none named, gets no
  // such condition.
  if (services?.length === 1) add('ValidService', serviceTexts[services[0]], services);
  if (items.length > 0) {
    // The same bounds go to each item. Limits that hold just a `maxQuantity` of 2 leave `quantity`
    // at 1.
    const bounds = { quantity: 1, maxQuantity: MOST_OF_A_PROMOTED_ITEM, ...limits };
    add('IsItemExist', needsItem, { items: items.map((itemId) => ({ itemId, ...bounds })) });
  }
  // Without a third argument JSON.stringify returns undefined, so this condition carries no
  // parameter.
  if (needsMember(deal)) add('IsRegisterUser', forMembers);
  return conditions;
}

export const needsMember = ({ isReward, isForMembers, isForEmployees }: Deal) =>
  Boolean(isReward || isForMembers || isForEmployees);

/** What an item costs under a deal: a round price, and before tax where the menu names those. */
export function promoPriceOf({ percentOff = 0 }: Deal, tenantCode: TenantCode, price: number) {
  // Takes the tax out by proportion. If 100 becomes 108 with tax, a price of 1080 is shown as
  // 1000; where withTax leaves 100 as it is, the price stays the same.
  const shown = (price * 100) / withTax(tenantCode, 100);
  // The minimum keeps the rounding in menuPrice from making a deal dearer than the plain price. At
  // 25 percent off, a shown price of 1000 goes into menuPrice as 750.
  return Math.min(Math.round(shown), menuPrice(tenantCode, (shown * (100 - percentOff)) / 100));
}

function itemsOf(deal: Deal, kitchen: Kitchen, write: Write): CouponItem[] {
  const menu = itemsById(kitchen);
  return (deal.items ?? []).map((id) => {
    const item = menu.get(id);
    // A dish that this kitchen's menu lacks keeps its place in the list, named by the deal's title
    // and without availability or price.
    if (!item) return { id, url: id, dname: write(deal.title) };
    const availability = item.availability?.map((entry) => ({
      ...entry,
      promoPrice: promoPriceOf(deal, kitchen.tenantCode, entry.price ?? 0),
    }));
    // Spreads into a new object, so the menu's own item keeps its single `categoryUrl` and its
    // entries without a promotion price.
    return { ...item, categoryUrl: [item.categoryUrl], availability };
  });
}

/** The end of the day on which a deal ends, in epoch seconds. */
export const endOf = ({ endsInDays, endsEverySeconds: period = DAY }: Deal) =>
  (Math.floor(Date.now() / 1000 / period) + 1) * period + endsInDays * DAY - 1;

/** A promotion price of 0 means none, so a free product is described by its action. */
const giftAction = ({ items = [] }: Deal) => ({
  actionName: 'GoalPrice',
  parameter: JSON.stringify({ promoBasedItems: items.map((itemId) => ({ itemId, value: 100 })) }),
});

/** Two deals can't be combined if either of them lists the other. */
const clashes = (deal: Deal, code: string) =>
  deal.notWith?.includes(code) ||
  deals.find((other) => other.code === code)?.notWith?.includes(deal.code);

/** A deal as the ordering service lists it, to a customer whose basket holds these codes. */
export function recordOf(
  deal: Deal,
  kitchen: Kitchen,
  account?: Account,
  held: string[] = [],
): OSCouponDataModel {
  const write: Write = (text) => localised(text, kitchen.tenantCode, kitchen.language);
  const { banner, legalText, showTimer, uses } = deal;
  // Just codes in the basket can appear here, so an empty basket yields no `doesNotGoWith` at all.
  const clashing = held.filter((code) => clashes(deal, code));
  // The values are strings, and comparing with true first turns a missing flag into 'false'
  // instead of 'undefined'. The two texts give their first localised value here;
  // `customAttributesCulture` carries the full lists.
  const customProperties = [
    { key: 'employeePromotion', value: String(deal.isForEmployees === true) },
    { key: 'hideEndDate', value: String(deal.hidesEndDate === true) },
    { key: 'showTimer', value: String(showTimer === true) },
    ...(banner ? [{ key: 'header', value: write(banner)[0].value }] : []),
    ...(legalText ? [{ key: 'legalText', value: write(legalText)[0].value }] : []),
  ];
  return {
    code: deal.code,
    isCouponHidden: deal.isHidden ?? false,
    isRewards: deal.isReward ?? false,
    endDateTime: endOf(deal),
    // A number so large that the app does not count the uses.
    maxUsage: uses?.max ?? 999_999,
    usageCount: usesOf(deal, account),
    doesNotGoWith: clashing.length > 0 ? { couponCode: clashing } : undefined,
    itemDetails: itemsOf(deal, kitchen, write),
    promotionDetails: {
      code: deal.code,
      title: write(deal.title),
      description: write(deal.description),
      image: [{ value: deal.picture }],
      cardType: banner ? 'image-text' : 'image',
      isAutoApply: deal.isAutoApply ?? false,
      conditions: conditionsOf(deal, write),
      promotionAction: deal.percentOff === 100 ? giftAction(deal) : undefined,
      customProperties,
      customAttributesCulture: banner && [
        { attribute: 'header', value: write(banner) },
        ...(legalText ? [{ attribute: 'legalText', value: write(legalText) }] : []),
      ],
    },
  };
}
