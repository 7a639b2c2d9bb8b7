import { UBER_DIRECT } from '@/config/appConstants/orders';
import type { Basket } from '@/records/basket';

interface HandoverOption {
  id: number;
  isContactless: boolean;
  labelKey: string;
  descriptionKey?: string;
}

interface HandoverTerms {
  /** Where riders take cash, both ways are always open. */
  offersPayOnArrival: boolean;
  isHandItToMeOnly: boolean;
  hasCouriers: boolean;
  deliveryPartner?: string;
}

/** Whether the checkout asks how to hand over this order. What it asks for is sent. */
export const asksHandover = (
  { service, displayFlag }: Partial<Basket>,
  showDeliveryInstructionsAlways = false,
): boolean =>
  service?.toLowerCase() === 'delivery' && Boolean(displayFlag || showDeliveryInstructionsAlways);

const inHand: HandoverOption = { id: 1, isContactless: false, labelKey: 'handItToMe' };
const atDoor: HandoverOption = { id: 2, isContactless: true, labelKey: 'leaveatMyDoor' };

/** The ways in which a delivery can be handed over. */
export function createOptions(terms: HandoverTerms): HandoverOption[] {
  const both = [inHand, { ...atDoor, descriptionKey: 'leaveatMyDoorDesc' }];
  if (terms.offersPayOnArrival) return both;
  if (terms.isHandItToMeOnly) return [inHand];
  if (!terms.hasCouriers) return both;
  return terms.deliveryPartner === UBER_DIRECT ? [inHand, atDoor] : [inHand];
}
