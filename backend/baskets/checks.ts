/*
 * Judges whether a store can fulfil an order and whether a basket is ready to be ordered.
 * `refusalOf` serves requests that set a store, time or address and yields an error, which the
 * caller throws or turns into an answer. `validationOf` serves a basket that is already priced and
 * reports every part as a verdict with a localised message. Both rest on `obstacleTo` for service
 * and time and on `canBeFound` for the address, while the distance is measured for `refusalOf`
 * alone.
 */
import type { FastifyInstance } from 'fastify';

import { sharedConstants } from '@/config/sharedConstants';
import type { Basket, BasketValidation } from '@/records/basket';
import { straightLineDistance } from '@/utils/places/geohash';

import { localised } from '../catalogue/localised';
import { texts, type Texts } from '../cms/authoring';
import { placesNamed } from '../places/gazetteer';
import { Refusal } from '../shared/errors';
import { tenantRecord } from '../shared/tenants';
import { isSlotFull, isSlotOffered } from '../stores/slots';
import { summaryOf } from '../stores/summary';
import { nowInSeconds, shelfFor, type KeptBasket } from './kept';
import { misfitsOf } from './lines';
import { orderLimitsOf } from './terms';

/**
 * The keys that begin with BSDE are the codes that `obstacleTo` returns, so a code finds its text
 * directly. A new code there needs an entry here. The other keys are used by `validationOf` alone.
 */
const says = {
  BSDE006: texts(
    'This store is closed.',
    'Ce restaurant est fermé.',
    'この店舗は営業時間外です。',
    'สาขานี้ปิดอยู่',
  ),
  BSDE008: texts(
    'The time of your order has passed.',
    'L’heure de votre commande est passée.',
    'ご指定の時間を過ぎました。',
    'เลยเวลาที่เลือกไว้แล้ว',
  ),
  BSDE0013: texts(
    'This store cannot take your order at that time.',
    'Ce restaurant ne peut pas prendre votre commande à cette heure.',
    'この時間のご注文は承れません。',
    'สาขานี้รับคำสั่งซื้อในเวลานั้นไม่ได้',
  ),
  items: texts(
    'Some items are no longer available.',
    'Certains articles ne sont plus offerts.',
    'ご注文いただけない商品があります。',
    'บางรายการไม่มีจำหน่ายแล้ว',
  ),
  address: texts(
    'Please choose a delivery address.',
    'Veuillez choisir une adresse de livraison.',
    'お届け先を選択してください。',
    'โปรดเลือกที่อยู่จัดส่ง',
  ),
  tooLittle: texts(
    'Your order is below this store’s minimum.',
    'Votre commande n’atteint pas le minimum de ce restaurant.',
    '最低注文金額に達していません。',
    'ยอดสั่งซื้อต่ำกว่าขั้นต่ำของสาขานี้',
  ),
  tooMuch: texts(
    'Your order is above this store’s maximum.',
    'Votre commande dépasse le maximum de ce restaurant.',
    'ご注文金額の上限を超えています。',
    'ยอดสั่งซื้อเกินกำหนดของสาขานี้',
  ),
};

type Fulfilment = Pick<KeptBasket, 'shop' | 'service' | 'requestedDateTime'>;

/**
 * Returns the code of the first obstacle, or undefined if there is none. The order of the checks
 * decides what the customer is told: a service that the store lacks comes before a time that has
 * passed.
 */
function obstacleTo(server: FastifyInstance, { shop, service, requestedDateTime }: Fulfilment) {
  const { isForNow, futureDateTime } = requestedDateTime;
  if (!shop.services.includes(service)) return 'BSDE0013';
  // A plan that takes only later orders blocks one for now, and the other way round. Without
  // `takesOnly` neither is blocked.
  if (shop.plan.takesOnly === (isForNow ? 'later' : 'now')) return 'BSDE0013';
  // An order for now must not be compared: its `futureDateTime` is stored as 0 and would count as
  // long past.
  if (!isForNow && futureDateTime < nowInSeconds()) return 'BSDE008';
  if (isForNow) {
    const { status } = summaryOf(shop, service, nowInSeconds());
    // Anything but OPEN counts as closed, a summary without a status included.
    return status?.currentStatus === 'OPEN' ? undefined : 'BSDE006';
  }
  // A courier may come when the store has closed: the kitchen is done long before.
  const isByCourier = service === 'delivery' && shop.plan.deliveryPartner !== undefined;
  // One offered moment is enough. If slots end at 22:00 and it is 20:00, a courier order for 23:00
  // passes because now is offered, while the same order without a courier fails.
  const moments = isByCourier ? [nowInSeconds(), futureDateTime] : [futureDateTime];
  if (!moments.some((moment) => isSlotOffered(shop, service, moment))) return 'BSDE0013';
  if (isSlotFull(server, shop, service, futureDateTime)) return 'BSDE0013';
  const { status } = summaryOf(shop, service, futureDateTime);
  // A status that is merely closed does not block a later order, or the courier case above could
  // not pass. The slots have already settled the hours.
  return status?.message?.startsWith('TECHNICAL') ? 'BSDE006' : undefined;
}

/** Why a store can't take an order of this type at this time or to this address, if it can't. */
export function refusalOf(
  server: FastifyInstance,
  wish: Fulfilment & Destination,
): Refusal | undefined {
  // A basket may have no address yet, but not an invalid one.
  if (wish.deliveryAddress?.addressLines?.length && !canBeFound(wish)) {
    // The status matters to callers: moving a basket to another store throws a 400 but hands a 409
    // back as part of a normal answer.
    return new Refusal(
      400,
      'NO_ADDRESS',
      'A delivery needs its door: a number or a name, not the street’s alone',
    );
  }
  // Reach comes first, so an address too far away gives BSDE0013 even when the store is closed as
  // well.
  const code = isWithinReach(wish) ? obstacleTo(server, wish) : 'BSDE0013';
  if (!code) return undefined;
  // The refusal carries the English text whatever the basket's language is. The localised texts
  // come from `validationOf`.
  const message = says[code].values.en;
  return new Refusal(409, code, message, { errors: [{ code, errorCode: code, message }] });
}

type Destination = Pick<KeptBasket, 'deliveryAddress' | 'service' | 'shop'>;

/** Whether a rider finds the door: in most countries it has a number or a name, not the street's alone. */
function canBeFound({ deliveryAddress, service, shop }: Destination): boolean {
  if (service !== 'delivery') return true;
  const lines = deliveryAddress?.addressLines ?? [];
  // The first line is the flat's, except where addresses begin with the region or the house.
  const { enableAddressLocalisation, pinLocationEnabledOnMyAddress } = tenantRecord(
    shop.tenantCode,
  );
  const hasWayInFirst = enableAddressLocalisation || pinLocationEnabledOnMyAddress;
  // For the lines "Flat 2" and "12 High Street" the first is dropped and "12 High Street" is left.
  // A single line "12 High Street" leaves nothing, so the address fails, unless one of the two
  // tenant settings keeps the first line.
  const way = (hasWayInFirst ? lines : lines.slice(1)).join(' ').trim();
  // An empty way fails in every country. Otherwise the tenant `in` accepts any text, and elsewhere
  // one digit is enough.
  if (way === '' || shop.tenantCode === 'in' || /\d/.test(way)) return way !== '';
  // Without a digit, text that the gazetteer knows as a place is taken for a street alone and
  // fails. Text that it doesn't know passes as the name of a building.
  return placesNamed(shop.tenantCode, way).length === 0;
}

/** Whether the store delivers that far. An address without a position is accepted. */
function isWithinReach({ deliveryAddress, service, shop }: Destination): boolean {
  const { latitude, longitude } = deliveryAddress?.location ?? {};
  const { location, additionalAttributes = [] } = shop.record;
  if (service !== 'delivery' || !latitude || !longitude || !location) return true;
  const to = { latitude: Number(latitude), longitude: Number(longitude) };
  const own = additionalAttributes.find(({ key }) => key === sharedConstants.deliveryDistance);
  const { maxDeliveryDistanceMtrs = 0 } = tenantRecord(shop.tenantCode).storeSearch;
  return (
    straightLineDistance(location, to) <= Math.max(Number(own?.value), maxDeliveryDistanceMtrs)
  );
}

/**
 * A basket without an address may come with the store's own. Where houses have no numbers, that of a
 * neighbour reads the same, but lies elsewhere.
 */
function isStoreAddress({ deliveryAddress, service, shop }: Destination): boolean {
  const { addresses = [], location } = shop.record;
  const { latitude, longitude } = deliveryAddress?.location ?? {};
  const isPlaced = Boolean(latitude && longitude);
  const isThere =
    Number(latitude) === location?.latitude && Number(longitude) === location?.longitude;
  // A position other than the store's settles it at once. With no position, or exactly the
  // store's, the text of the address decides.
  if (service !== 'delivery' || (isPlaced && !isThere)) return false;
  // The lines are joined before they are compared, so it doesn't matter where one line ends and
  // the next begins.
  const lines = deliveryAddress?.addressLines?.join('');
  return addresses.some(({ address }) => address.addressLines?.join('') === lines);
}

/** Whether the basket can be ordered as it is. */
export function validationOf(
  server: FastifyInstance,
  kept: KeptBasket,
  basket: Basket,
): BasketValidation {
  // A true status means that there is no problem, and the message is then empty. False is accepted
  // because the `&&` chains below yield it.
  const verdict = (problem?: Texts | false) => ({
    status: !problem,
    message: problem ? localised(problem, kept.tenantCode, kept.language)[0].value : '',
  });
  const misfits = misfitsOf(kept, shelfFor(server, kept));
  const obstacle = obstacleTo(server, kept);
  const { minOrderAmount, maxOrderAmount } = orderLimitsOf(kept.shop, kept.service);
  // Discounts and card payments are added back, so that they can't push an order below the
  // minimum. A total of 600 after a discount of 300 and a card payment of 400 is worth 1300 and
  // meets a minimum of 1000. The maximum is compared with the subtotal instead.
  const worth = basket.total + (basket.discountTotal ?? 0) + (basket.paymentDiscountTotal ?? 0);

  const items = misfits.length > 0 && says.items;
  const hasAddress = canBeFound(kept) && !isStoreAddress(kept);
  // An obstacle of service or time hides a missing address, as one verdict has room for one
  // message.
  const fulfillment = (obstacle && says[obstacle]) || (!hasAddress && says.address);
  const amount =
    (worth < minOrderAmount && says.tooLittle) ||
    (basket.subtotal > maxOrderAmount && says.tooMuch);
  // The overall message is that of the first problem in the order items, fulfilment, amount. The
  // parts still report their own.
  return {
    overAll: verdict(items || fulfillment || amount),
    fulfillment: verdict(fulfillment),
    orderAmount: verdict(amount),
    items: {
      validationStatus: verdict(items),
      excludedItems: misfits.map(({ line }) => ({ id: line.itemId })),
    },
  };
}
