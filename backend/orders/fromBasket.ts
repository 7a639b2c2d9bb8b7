/*
 * Turns a basket into the facts of an order in two stages. factsFrom copies the basket and adds
 * the times, the store and the tips on offer; withChoices then lays the checkout's input over that
 * and returns a new object. Between the two, the caller has to put in the customer, for instance
 * from customerFacts: factsFrom sets none, and withChoices leaves a missing customer missing,
 * whatever the choices say.
 */
import type { Basket } from '@/records/basket';
import type { OrderChoices, TippingOption } from '@/records/order';

import type { CustomerRecord } from '../customers/records';
import { promiseTimeOf } from '../stores/slots';
import type { Shop } from '../stores/stores';
import type { Numbers, OrderFacts } from './book';
import { storeOfOrder } from './store';

export type NewFacts = Omit<OrderFacts, Numbers>;

/** Where tips are amounts; Canada's other stores offer percentages. */
const STORE_WITH_FIXED_TIPS = 'CA108';

/**
 * Amounts are in cents, as 200 is named $2. On a subtotal of 2350 the 15% option comes to 352.5
 * and is rounded to 353. Other tenants and services get an empty object, so the spread in
 * factsFrom adds no tip fields.
 */
function tipsAt({ tenantCode, id }: Shop, { service, subtotal }: Basket): Partial<NewFacts> {
  if (tenantCode !== 'ca' || service !== 'delivery') return {};
  const isFixed = id === STORE_WITH_FIXED_TIPS;
  // Several options have isSelected at once, so it does not tell which tip was chosen; isDefault
  // marks 'Not Now' alone.
  const offered = (isFixed ? [200, 300, 500, 800] : [10, 15, 20, 25]).map(
    (value, place): TippingOption => ({
      name: isFixed ? `$${value / 100}` : `${value}%`,
      value,
      calculatedValue: isFixed ? value : Math.round((subtotal * value) / 100),
      isSelected: place < 3,
    }),
  );
  return {
    driverTippingChargeType: isFixed ? 'absolute' : 'composite',
    driverTippingChargeOption: [
      // By default no tip is chosen.
      { name: 'Not Now', value: 0, calculatedValue: 0, isSelected: true, isDefault: true },
      ...offered,
      { name: 'Other', value: -1, calculatedValue: 0, isSelected: true },
    ],
  };
}

/**
 * The phone is renamed to phoneNumber, the field that the tracking routes and the order lookup
 * compare.
 */
export function customerFacts(record: CustomerRecord): NewFacts['customer'] {
  const { id, firstName, lastName, email, phone } = record.basic;
  return { id, firstName, lastName, email, phoneNumber: phone };
}

/** The order that a basket makes, without a tip and before the choices of the checkout. */
export function factsFrom(basket: Basket, shop: Shop, lang?: string): NewFacts {
  const { service, requestedDateTime } = basket;
  // Seconds, not milliseconds: a promise of 20 minutes puts the fulfilment at now + 1200.
  const now = Math.floor(Date.now() / 1000);
  // The deep copy cuts the tie to the basket, whose lines can change afterwards without altering
  // the order.
  return structuredClone({
    basketId: basket.id,
    basketTotal: basket.total,
    service,
    lang,
    store: storeOfOrder(shop, service, lang),
    requestedDateTime,
    orderingDateTime: now,
    fulfillmentDateTime: requestedDateTime.isForNow
      ? now + promiseTimeOf(service) * 60
      : requestedDateTime.futureDateTime,
    deliveryAddress: basket.deliveryAddress ?? undefined,
    deliveryPartners: basket.deliveryPartners,
    foodLines: basket.foodLines,
    discountLines: basket.discountLines,
    paymentDiscountLines: basket.paymentDiscountLines,
    additionalChargeLines: basket.additionalChargeLines,
    taxLines: basket.taxLines,
    subTotal: basket.subtotal,
    taxTotal: basket.taxTotal,
    inclusiveTaxTotal: basket.inclusiveTaxTotal,
    discountTotal: basket.discountTotal,
    paymentDiscountTotal: basket.paymentDiscountTotal,
    additionalChargeTotal: basket.additionalChargeTotal,
    bottleDepositChargeTotal: basket.bottleDepositChargeTotal,
    addlumenTotal: basket.addlumenTotal,
    driverTippingCharge: 0,
    total: basket.total,
    ...tipsAt(shop, basket),
  });
}

/**
 * An undefined field would overwrite the fact beneath it when spread, so it is dropped, as is an
 * empty text. The values false, 0 and null stay and do replace a fact.
 */
const filled = <Given extends object>(given: Given) =>
  Object.fromEntries(
    Object.entries(given).filter(([, value]) => value !== undefined && value !== ''),
  ) as Partial<Given>;

/** Lays what the customer chose at checkout over the facts of a basket. */
export function withChoices(facts: NewFacts, choices: OrderChoices): NewFacts {
  const { customer, tenders, collectionPoint: point, addressLines } = choices;
  const { deliveryAddress } = facts;
  // The tip is added to a total that must not contain one yet: 2000 with a tip of 300 gives 2300,
  // but feeding that result in again with the same choices would give 2600.
  const tip = choices.driverTippingCharge ?? 0;
  // Later spreads win, so the choices override the basket, and the customer's id comes last so
  // that no choice can change the owner. Address lines are merged by position: ['a', 'b'] overlaid
  // with ['c'] gives ['c', 'b']. Without a delivery address in the facts, the chosen lines are
  // ignored.
  return {
    ...facts,
    ...filled({
      customProperties: choices.customProperties,
      eventCode: choices.eventCode,
      instruction: choices.instruction,
      deliveryPartners: choices.deliveryPartners,
      isContactless: choices.isContactless,
      checkInSummary: choices.checkInSummary,
      deliveryOption: choices.deliveryOption,
      tableNumber: choices.tableNumber,
      tenders: tenders?.map(({ type, amount }) => ({ type, amount })),
      collectionPoint: point?.name
        ? { name: point.name, carNumber: point.carNumber || undefined }
        : undefined,
      deliveryAddress: deliveryAddress && {
        ...deliveryAddress,
        addressLines: Object.assign([], deliveryAddress.addressLines, addressLines),
      },
    }),
    customer: facts.customer && {
      ...facts.customer,
      ...filled({ ...customer }),
      // If the whole name is sent as one, there is no last name.
      ...(customer?.firstName && { lastName: customer.lastName }),
      id: facts.customer.id,
    },
    driverTippingCharge: tip,
    total: facts.total + tip,
  };
}
