/*
 * Works out a basket's prices from the customer's choices each time it is called. Units are
 * refreshed from the shelf and written back to the kept lines. The steps then build on each other:
 * food subtotal, discounts, tax on what remains, charges, cards, and points last. Bags and charity
 * lines are part of the total but stay out of the subtotal, the discounts and the tax.
 */
import type { FastifyInstance } from 'fastify';

import { POINT_PONTA } from '@/config/appConstants/payments';
import type { Basket, BasketLine, ChargeLine } from '@/records/basket';
import type { MenuItem } from '@/records/menu';

import { dishOfItem } from '../catalogue/dishes';
import type { IngredientName } from '../catalogue/dishes/ingredients';
import type { Shelf } from '../catalogue/lookup';
import { newMembers } from '../identity/members';
import { accountOf, dealsOpenTo } from '../offers/ledger';
import { paymentsAt } from '../payments/gateways';
import { tenantRecord, type TenantCode } from '../shared/tenants';
import { deliveryFeeOf } from '../stores/fees';
import type { Shop } from '../stores/stores';
import { collectionPointsOf } from '../stores/summary';
import { cardLinesOf, discountLinesOf } from './discounts';
import { shelfFor, type KeptBasket, type KeptLine } from './kept';
import { unitOf } from './lines';
import { hasFood, isBag, isCharity } from './packing';
import { roundAmount } from './terms';

/**
 * Where a country has two taxes, each is taken on the same amount, not one upon the other.
 */
const taxes: Record<TenantCode, [typeOfTax: string, percent: number][]> = {
  au: [['GST', 10]],
  za: [['VAT', 15]],
  th: [['VAT', 7]],
  jp: [['ReducedTax', 8]],
  in: [['GST', 5]],
  ca: [
    ['GST', 5],
    ['PST', 8],
  ],
};
/** Japan taxes a meal at a table more than one that is taken away. */
const taxesOf = ({ tenantCode, service }: KeptBasket): (typeof taxes)[TenantCode] =>
  tenantCode === 'jp' && service === 'dine-in' ? [['StandardTax', 10]] : taxes[tenantCode];
/**
 * In the other countries the price already holds the tax, so it is shown but not added.
 */
const addsTaxOnTop = (tenantCode: TenantCode) => tenantCode === 'in' || tenantCode === 'ca';

/**
 * Australian cents, turned into the country's money by roundAmount before use.
 */
const FREE_DELIVERY_FROM_CENTS = 3000;
const DINE_IN_CENTS = 70;
const BOTTLE_DEPOSIT = 10;
/**
 * The courses of a meal: their sections of the menu, an ingredient of dishes that include them, and
 * what to offer to customers without one.
 */
const courses: { sections: string[]; part?: IngredientName; offers: string[] }[] = [
  { sections: ['sides'], part: 'fries', offers: ['fries'] },
  {
    sections: ['drinks', 'cafe', 'hot-drinks', 'shakes'],
    part: 'drink',
    offers: ['cola', 'iced-tea'],
  },
  { sections: ['sweets'], offers: ['soft-serve', 'apple-pie'] },
];

/**
 * An entry without an amount counts as 0.
 */
const sumOf = (entries: { amount?: number }[]) =>
  entries.reduce((sum, { amount = 0 }) => sum + amount, 0);

function chargesOf(
  kept: KeptBasket,
  shop: Shop,
  subtotal: number,
  isDeliveryFree: boolean,
): ChargeLine[] {
  const { tenantCode, service } = kept;
  // A basket holding only a bag or a charity line pays no charge.
  if (!hasFood(kept)) return [];
  if (service === 'dine-in' && tenantCode === 'th') {
    return [{ chargeType: 'dine-in-charge', amount: roundAmount(tenantCode, DINE_IN_CENTS) }];
  }
  if (service !== 'delivery') return [];
  const isIndia = tenantCode === 'in';
  // The Indian threshold looks at the subtotal before discounts. Free delivery still gives a
  // charge line, with amount 0.
  const isFree =
    isDeliveryFree || (isIndia && subtotal >= roundAmount(tenantCode, FREE_DELIVERY_FROM_CENTS));
  return [
    {
      chargeType: isIndia ? 'in-delivery-charge' : 'delivery-charge',
      amount: isFree ? 0 : deliveryFeeOf(shop),
    },
  ];
}

/** Suggests only courses that the order lacks. */
function suggestionsOf(shelf: Shelf, lines: KeptLine[]): MenuItem[] {
  // An item that this shelf lacks gets an empty section, which matches no course, but its
  // ingredients still count.
  const held = lines.map(({ itemId }) => ({
    section: shelf.find(itemId)?.category.url ?? '',
    parts: dishOfItem(itemId)?.ingredients ?? [],
  }));
  // A course is held through its section or its ingredient, so a dish with fries among its
  // ingredients covers the sides. The sweets name no ingredient and are held by section only.
  const missing = courses.filter(
    ({ sections, part }) =>
      !held.some((one) => sections.includes(one.section) || (part && one.parts.includes(part))),
  );
  return missing
    .flatMap(({ offers }) => offers)
    .flatMap((id) => {
      const offered = shelf.find(id);
      if (offered?.state !== 'available') return [];
      const { item, product, category } = offered;
      const { id: categoryId } = category;
      const isRestrictedAddon = id === 'soft-serve';
      // The options are emptied, and the dish's name replaces that of the item, which may be only
      // a size.
      return [{ ...item, dname: product.dname, modgrps: [], categoryId, isRestrictedAddon }];
    });
}

/** The basket with its present prices. Every route returns this, and orders are made from it. */
export function priceBasket(server: FastifyInstance, kept: KeptBasket): Basket {
  const { tenantCode, shop, service, donation } = kept;
  const shelf = shelfFor(server, kept);
  const onTop = addsTaxOnTop(tenantCode);

  const counted = kept.lines.map((held) => {
    // The refusal is ignored here: a sold-out item still gets its present price. Only an item
    // missing from the shelf keeps the unit as last sold.
    held.unit = unitOf(kept, held.asked, shelf).unit ?? held.unit;
    // The copy keeps later changes to the priced lines from reaching the kept unit.
    const { item, unitPrice, net } = structuredClone(held.unit);
    const { id, quantity } = held;
    const isExtra = isCharity(kept, held) || isBag(kept, held);
    // Extras carry no tax, so their full price is used and their tax amount comes to 0. For food
    // at 20,895 with a net of 19,900, two units give an amount of 41,790 and a tax amount of
    // 1,990.
    const each = isExtra ? unitPrice : net;
    const line: BasketLine = {
      id,
      quantity,
      unitPrice,
      basePrice: item.basePrice,
      amount: unitPrice * quantity,
      taxAmount: (unitPrice - each) * quantity,
      taxComponents: isExtra ? [] : taxesOf(kept).map(([taxType]) => ({ taxType })),
      item: { ...item, quantity, unitPrice: each },
    };
    return { line, each, amount: each * quantity, isExtra, isCharity: isCharity(kept, held) };
  });
  const food = counted.filter(({ isExtra }) => !isExtra);
  const subtotal = sumOf(food);

  const discountLines = discountLinesOf(kept, food, subtotal, shelf);
  const discountTotal = sumOf(discountLines);
  const taxed = subtotal - discountTotal;
  // A tax of 15 percent held in 1150 is 1150 × 15 / 115 = 150. On top, 5 percent of 2000 is 100.
  // Each tax is rounded by itself, after the discounts are taken off.
  const taxLines = taxesOf(kept).map(([typeOfTax, taxPercentage]) => ({
    typeOfTax,
    taxPercentage,
    amount: Math.round((taxed * taxPercentage) / (onTop ? 100 : 100 + taxPercentage)),
    itemAmountOnTaxApplied: taxed,
  }));
  // Stays 0 where prices hold the tax, as adding it to the costs would charge it twice.
  const taxTotal = onTop ? sumOf(taxLines) : 0;

  // Needs the discount lines and has to be known before the charges. A free delivery deal that
  // isn't applied doesn't count.
  const isDeliveryFree = discountLines.some(
    ({ status, promoAction }) =>
      status?.name === 'Applied' && promoAction?.actionName === 'ApplyFreeDelivery',
  );
  const additionalChargeLines = chargesOf(kept, shop, subtotal, isDeliveryFree);
  const additionalChargeTotal = sumOf(additionalChargeLines);
  // A drink is recognised by its category's name, in upper or lower case, and only in Canada. The
  // deposit goes by quantity, so a line of 3 adds 30.
  const bottles = food.filter(
    ({ line }) => tenantCode === 'ca' && /drink/i.test(line.item.categoryName ?? ''),
  );
  const deposit = bottles.reduce((sum, { line }) => sum + line.quantity * BOTTLE_DEPOSIT, 0);

  const charity = sumOf(counted.filter((entry) => entry.isCharity));
  // The base for cards is discounted food plus charity. Tax, charges, deposit, bag and donation
  // are left out of it.
  const paymentDiscountLines = cardLinesOf(server, kept, taxed + charity);
  // All lines are in here, extras included, and discounts are not yet taken off.
  const costs = sumOf(counted) + taxTotal + additionalChargeTotal + deposit + donation;
  if (kept.points) {
    // Points come after cards and pay at most what is left: 500 points against 320 still due give
    // 320, so the total ends at 0.
    const amount = Math.min(kept.points, costs - discountTotal - sumOf(paymentDiscountLines));
    paymentDiscountLines.push({
      type: POINT_PONTA,
      paymentDiscountCode: '',
      amount,
      status: { name: 'Applied' },
    });
  }
  const paymentDiscountTotal = sumOf(paymentDiscountLines);

  const { paymentGateway, allowedTenders, isOneClickEnabled } = paymentsAt(tenantCode, shop.id);
  // May find no member, in which case the names stay undefined.
  const member = server.memory.of(newMembers).get(kept.customerId);
  const names = shop.record.name ?? [];
  return {
    id: kept.id,
    service,
    channel: 'app',
    catalog: `${tenantRecord(tenantCode).genericMenuName}-${shop.id}`,
    store: {
      storeId: shop.id,
      name: (names.find(({ lang }) => lang === kept.language) ?? names[0])?.value,
      isOneClickEnabled,
    },
    requestedDateTime: kept.requestedDateTime,
    customer: {
      id: kept.customerId,
      firstName: member?.givenName,
      lastName: member?.familyName,
      couponCodes: dealsOpenTo(accountOf(server, kept.customerId), tenantCode, kept.isMember)
        .filter(({ isReward }) => isReward)
        .map(({ code }) => code),
    },
    deliveryAddress: kept.deliveryAddress,
    deliveryPartners: (service === 'delivery' && shop.plan.deliveryPartner) || '',
    displayFlag: shop.tenantCode === 'in' && service === 'delivery',
    availableCollectionPoints: collectionPointsOf(shop, service),
    paymentGateway,
    allowedTenders,
    foodLines: counted.map(({ line }) => line),
    discountLines,
    paymentDiscountLines,
    additionalChargeLines,
    taxLines,
    subtotal,
    taxTotal,
    inclusiveTaxTotal: tenantCode === 'ca' ? 0 : sumOf(taxLines),
    discountTotal,
    paymentDiscountTotal,
    additionalChargeTotal,
    bottleDepositChargeTotal: deposit,
    addlumenTotal: donation,
    total: costs - discountTotal - paymentDiscountTotal,
    addLumenDetails: [
      ...[1, 2, 5].map((value) => ({ name: String(value), value })),
      ...['others', 'not now'].map((name) => ({ name, value: 0 })),
    ],
    recommendedItems: suggestionsOf(shelf, kept.lines),
  };
}
