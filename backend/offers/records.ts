import type {
  CouponItem,
  OSCouponDataModel,
  PromotionCondition,
} from '@/domain/coupons/backEndRecords';

import { localised } from '../catalogue/localised';
import { itemsById, type Kitchen } from '../catalogue/menu';
import { menuPrice } from '../catalogue/prices';
import { texts, type Texts } from '../cms/authoring';
import { deals, type Deal } from './deals';

const DAY = 86_400;

export const serviceTexts = {
  pickup: texts(
    'For pickup orders.',
    'Pour les commandes à emporter.',
    '店頭受取のみ。',
    'เฉพาะรับที่ร้าน',
  ),
  delivery: texts(
    'For delivery orders.',
    'Pour les commandes livrées.',
    'デリバリーのみ。',
    'เฉพาะเดลิเวอรี',
  ),
};
export const forMembers = texts(
  'For members.',
  'Pour les membres.',
  'メンバー限定。',
  'เฉพาะสมาชิก',
);

type Write = (text: Texts) => ReturnType<typeof localised>;

function conditionsOf(
  { services, items = [], limits, isReward }: Deal,
  write: Write,
): PromotionCondition[] {
  const conditions: PromotionCondition[] = [];
  if (services?.length === 1) {
    const displayMessage = write(serviceTexts[services[0]]);
    conditions.push({ name: 'ValidService', displayMessage, parameter: JSON.stringify(services) });
  }
  if (items.length > 0) {
    const parameter = JSON.stringify({ items: items.map((itemId) => ({ itemId, ...limits })) });
    conditions.push({ name: 'IsItemExist', parameter });
  }
  if (isReward) conditions.push({ name: 'IsRegisterUser', displayMessage: write(forMembers) });
  return conditions;
}

function itemsOf({ items = [], percentOff = 0 }: Deal, kitchen: Kitchen): CouponItem[] {
  const menu = itemsById(kitchen);
  return items.flatMap((id) => {
    const item = menu.get(id);
    if (!item) return [];
    const price = item.availability?.[0]?.price ?? 0;
    const promoPrice = menuPrice(kitchen.tenantCode, (price * (100 - percentOff)) / 100);
    return [
      { id, url: id, categoryUrl: [item.categoryUrl], availability: [{ price, promoPrice }] },
    ];
  });
}

/** The end of the day on which a deal ends, in epoch seconds. */
export const endOf = ({ endsInDays, endsEverySeconds: period = DAY }: Deal) =>
  (Math.floor(Date.now() / 1000 / period) + 1) * period + endsInDays * DAY - 1;

/** A promotion price of 0 reads as none, so a free product is told by its action. */
const giftAction = ({ items = [] }: Deal) => ({
  actionName: 'GoalPrice',
  parameter: JSON.stringify({ promoBasedItems: items.map((itemId) => ({ itemId, value: 100 })) }),
});

function cardTypeOf({ items, banner }: Deal) {
  if (!items) return 'text';
  return banner ? 'image-text' : 'image';
}

function recordOf(deal: Deal, kitchen: Kitchen, language?: string): OSCouponDataModel {
  const write: Write = (text) => localised(text, kitchen.tenantCode, language);
  const { banner, legalText, showTimer, uses } = deal;
  const customProperties = [
    { key: 'showTimer', value: String(showTimer === true) },
    ...(banner ? [{ key: 'header', value: banner.values.en }] : []),
    ...(legalText ? [{ key: 'legalText', value: write(legalText)[0].value }] : []),
  ];
  return {
    code: deal.code,
    isCouponHidden: deal.isHidden ?? false,
    isRewards: deal.isReward ?? false,
    endDateTime: endOf(deal),
    // So many that they are not counted.
    maxUsage: uses?.max ?? 999_999,
    usageCount: uses?.used ?? 0,
    doesNotGoWith: deal.notWith && { couponCode: deal.notWith },
    itemDetails: itemsOf(deal, kitchen),
    promotionDetails: {
      title: write(deal.title),
      description: write(deal.description),
      image: [{ value: deal.picture }],
      cardType: cardTypeOf(deal),
      isAutoApply: false,
      conditions: conditionsOf(deal, write),
      promotionAction: deal.percentOff === 100 ? giftAction(deal) : undefined,
      customProperties,
      customAttributesCulture: banner && [{ attribute: 'header', value: write(banner) }],
    },
  };
}

interface Wish {
  language?: string;
  /** With what members have earned. */
  withRewards: boolean;
}

/** The country's deals as the ordering service lists them. */
export const dealRecords = (kitchen: Kitchen, { language, withRewards }: Wish) =>
  deals
    .filter(({ only, isReward }) => {
      const isSoldHere = !only || only.includes(kitchen.tenantCode);
      return isSoldHere && (withRewards || !isReward);
    })
    .map((deal) => recordOf(deal, kitchen, language));
