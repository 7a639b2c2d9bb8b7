import { isValidAddressField } from '@/features/addresses';
import type { Handover, WayOfPaying } from '@/features/payments';
import type { Basket } from '@/records/basket';
import type {
  CreateOrderRequest,
  Order,
  OrderChoices,
  ValidateOrderRequest,
} from '@/records/order';
import type { KeyValue } from '@/records/shared';

import { type Choices, CURB_SIDE, type Person } from './choices';
import { asksHandover } from './handover';
import { tipToSend, totalWithoutTip } from './tips';

/** What a request needs beside the customer's choices: the basket, the device and the country. */
export interface Setting {
  basket: Partial<Basket>;
  customer: Person & { id: string };
  customProperties: KeyValue[];
  /** Of the address that the checkout shows. */
  addressLines: string[];
  additionalAddress: string;
  /** Absent where the country asks for no table. */
  tableNumber?: string;
  deliveryPartners: string;
  passDeliveryPartnerForPickup: boolean;
  tendertypeWithoutPayment: string;
  eventCode: string;
  /** The checkout asks how to hand over a delivery although its basket does not. */
  showDeliveryInstructionsAlways?: boolean;
  /** What the rider is told, for leaving the food and for handing it over. */
  handoverWords: { leave: string; meet: string };
}

const serviceOf = ({ basket }: Setting) => basket.service?.toLowerCase();

/** Rider and counter have a note each. Only the one whose order this is gets theirs. */
function instructionOf({ instruction, pickupInstruction }: Choices, setting: Setting): string {
  switch (serviceOf(setting)) {
    case 'delivery':
      return instruction.trim();
    case 'pickup':
      return pickupInstruction.trim();
    default:
      return '';
  }
}

/** The flat: as typed at the checkout, or else as the address has it. */
const lineOf = ({ addressLine }: Choices, { additionalAddress }: Setting): string =>
  addressLine || additionalAddress;

function tenderOf(order: Order, way: WayOfPaying, tip: number, setting: Setting) {
  const { card, cardId, tenderType } = way;
  const tender = {
    type: tenderType,
    amount: totalWithoutTip(order) + tip,
    // Neither the whole number nor the code goes to the ordering service.
    ...(card &&
      !cardId && {
        payload: {
          details: {
            cardType: card.cardType,
            lastTwo: card.cardNum.slice(-2),
            lastFour: card.cardNum.slice(-4),
            bin: card.cardNum.slice(0, 6),
            cardholderName: card.name,
            expirationMonth: card.month,
            expirationYear: card.year,
          },
        },
      }),
  };
  if (!order.isOrderWithoutPayment) return tender;
  const isDeliveredFree = order.discountLines?.some(
    ({ promoAction }) => promoAction?.actionName === 'ApplyFreeDelivery',
  );
  const amount = tip + (isDeliveredFree ? 0 : (order.additionalChargeTotal ?? 0));
  return {
    ...tender,
    amount,
    type: (amount !== 0 && tenderType) || setting.tendertypeWithoutPayment,
  };
}

function detailsOfService(choices: Choices, setting: Setting): OrderChoices {
  const { deliveryPartners, addressLines, tableNumber, handoverWords } = setting;
  const { collectionPoint: name, carPlate } = choices;
  const instruction = instructionOf(choices, setting);
  switch (serviceOf(setting)) {
    case 'event':
      return { eventCode: setting.eventCode };
    case 'pickup':
      return {
        instruction,
        ...(setting.passDeliveryPartnerForPickup && { deliveryPartners }),
        ...(name && {
          collectionPoint: { name, carNumber: name === CURB_SIDE ? carPlate : '' },
        }),
      };
    case 'dine-in':
      return tableNumber === undefined ? {} : { tableNumber: tableNumber || null };
    case 'delivery': {
      const line = lineOf(choices, setting);
      const isNewLine =
        isValidAddressField(line) && addressLines.length > 0 && addressLines[0] !== line;
      return {
        deliveryPartners,
        isContactless: choices.isContactless,
        instruction,
        checkInSummary: choices.deliveryNote,
        deliveryOption: choices.isContactless ? handoverWords.leave : handoverWords.meet,
        ...(isNewLine && { addressLines: [line] }),
      };
    }
    default:
      return {};
  }
}

export function getValidateOrderRequest(
  order: Order,
  way: WayOfPaying,
  choices: Choices,
  setting: Setting,
): ValidateOrderRequest {
  const tip = tipToSend(choices.tip, order);
  return {
    id: order.id,
    customer: setting.customer,
    tenders: [tenderOf(order, way, tip ?? 0, setting)],
    customProperties: setting.customProperties,
    ...detailsOfService(choices, setting),
    ...(tip !== undefined && { driverTippingCharge: tip }),
  };
}

/** Where orders are not validated, the creation carries all that was chosen. */
export function getCreateOrderRequest(
  way: WayOfPaying,
  choices: Choices,
  setting: Setting,
): CreateOrderRequest {
  const { basket, customer } = setting;
  const service = serviceOf(setting);
  const instruction = instructionOf(choices, setting);
  const table = setting.tableNumber?.trim();
  const tableNumber = Number.parseInt(table ?? '', 10);
  return {
    basketId: basket.id ?? '',
    customer: { ...customer, id: basket.customer?.id ?? customer.id },
    tenders: [{ type: way.tenderType, amount: basket.total ?? 0 }],
    customProperties: setting.customProperties,
    ...(choices.subscribed && { marketingPreferences: ['SMS', 'Email'] }),
    ...(service === 'pickup' &&
      basket.displayFlag && {
        ...(Boolean(basket.availableCollectionPoints?.length) && {
          collectionPoint: { name: choices.collectionPoint || 'in-store', bayNumber: 0 },
        }),
        instruction,
      }),
    ...(service === 'delivery' && choices.addressLine && { addressLines: [choices.addressLine] }),
    ...(asksHandover(basket, setting.showDeliveryInstructionsAlways) && {
      isContactless: choices.isContactless,
      instruction,
    }),
    ...(service === 'dine-in' &&
      table && { tableNumber: Number.isNaN(tableNumber) ? null : tableNumber }),
  };
}

/** For a gateway whose own page validates the order. */
export const handoverOf = (
  order: Order | undefined,
  choices: Choices,
  setting: Setting,
): Handover => ({
  tip: tipToSend(choices.tip, order),
  isContactless: choices.isContactless,
  instruction: instructionOf(choices, setting),
  deliveryPartners: setting.deliveryPartners,
  address2: lineOf(choices, setting),
  customProperties: setting.customProperties,
});
