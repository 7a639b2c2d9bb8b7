import { namedAreas } from '../../backend/places/names';
import type { TenantCode } from '../../backend/shared/tenants';
import { hurryFingers } from '../finger';
import { approveLate, isAtBank, leaveAtBank } from '../journeys/bank';
import type { Move } from '../journeys/moves';
import { passTime, putAside } from '../steps/pause';
import { forgetBaskets, raisePrices } from './world';

/**
 * What customers do who are not sure: choices opened, looked at, changed and closed again. A new
 * one is a line: what it presses, by name, and how often that comes to mind. Where several things
 * fit, any of them is pressed, or the one that `at` says. What a page cannot do, such as a reload on a
 * phone, comes to nobody's mind.
 */
export interface Whim extends Move {
  weight: number;
  /** The same while a payment may still be approved that was left at the bank. */
  weightLater?: number;
  /** Several texts of which one is typed. */
  typesOneOf?: (tenant: TenantCode) => string[];
  /** Only for pages that have this method. */
  needs?: 'reload' | 'addInitScript';
  /** The app ends while a payment is open. Comes to the customers of some seeds, once. */
  leavesPayment?: boolean;
  /** The phone lies aside for hours, and the app may have been closed. */
  aside?: 'open' | 'closed';
}

/** Homes. One is in a street whose numbers the map services do not know. */
export function addresses(tenant: TenantCode): string[] {
  const areasNear = namedAreas[tenant].slice(0, 4);
  const unnumbered = areasNear.flatMap(({ streets }) => streets).find((name) => name.isUnnumbered);
  const streets = areasNear.map(({ streets: [first] }) => first);
  return [streets[0], unnumbered ?? streets[1], ...streets.slice(2)].map(
    ({ local }) => `48 ${local}`,
  );
}
export const areas = (tenant: TenantCode) =>
  namedAreas[tenant].slice(0, 8).map(({ name }) => name.local);

/** Prices rise meanwhile, stores close and open, and the back end may forget the basket. */
const lyingAside = (hours: number): Whim[] =>
  (['open', 'closed'] as const).flatMap((aside) =>
    [false, true].map((isForgotten) => ({
      name: `${hours} hours aside, ${aside}${isForgotten ? ', the basket forgotten' : ''}`,
      when: (screen) => /^\/(menu|cart|Checkout)$/.test(screen.path) && !isAtBank(screen),
      does: (visit) =>
        putAside(
          visit,
          hours,
          () => {
            raisePrices(visit.server);
            if (isForgotten) forgetBaskets(visit.server);
          },
          aside === 'closed',
        ),
      needs: 'addInitScript',
      aside,
      weight: 1,
      // No bank approves after days what was left there.
      weightLater: 0,
    })),
  );

export const whims: Whim[] = [
  // The order in hand
  { id: 'btn-changeButton', weight: 10 },
  { id: /^btn-(disposition|dispositionTime|orderType|restaurant|address)Change$/, weight: 12 },
  { id: /^btn-(dispositionType|homeOrderType)/, weight: 5, weightLater: 15 },
  { id: /^btn-(close|goBack|modalCancel|cancel.*|.*Close|header(Close|Back).*)$/, weight: 10 },
  { id: 'btn-orderNow', weight: 4 },
  { id: /^btn-(suggestionDescription|startOrder.*Address)$/, weight: 4 },
  { id: 'inputfield', typesOneOf: addresses, weight: 2 },
  { id: 'inputfield', typesOneOf: areas, weight: 2 },
  {
    id: /^(txt-additionalAddressFloor|AddressView)$/,
    typesOneOf: () => ['12B', 'Unit 9', ''],
    weight: 6,
  },
  { id: 'txt-houseNumber', typesOneOf: () => ['17', 'Lot 17', ''], weight: 6 },
  { id: /^btn-scheduled(Date|Time)$/, weight: 6 },
  // Soon enough to be missed by an hour's pause.
  { id: 'btn-renderTime', at: 1, weight: 8 },
  { id: /^btn-(render(Date|Time|OrderCapacity)|orderAsap|rescheduleOrder)$/, weight: 12 },

  // Food
  { id: /^(card|btn-plpAddToCart)$/, weight: 2, weightLater: 15 },
  { id: /^(touchable-.*|btn-itemModifierName|btn-sizeDropDown)$/, weight: 4 },
  { id: /^btn-(in|de)cr.*Quantity$/, weight: 2 },
  { id: /^btn-cart(ItemIncrease|ItemDecrease|Edit|Remove)$/, weight: 4 },
  { id: /^btn-(Promos|removePromo|removeCoupon)$/, weight: 2, weightLater: 10 },
  { id: /^btn-(reorder|favOrderAgain|arrowAccordian)$/, weight: 4, weightLater: 40 },
  // The food in the cart may go.
  { id: 'btn-modalSubmit', weight: 0, weightLater: 40 },
  // Taken only where the cart takes gift cards. One is rich, the other nearly empty.
  { id: 'btn-couponCode', weight: 12 },
  {
    id: 'txt-enteredCouponCode',
    typesOneOf: () => ['6000000000000001', '6000000000000002'],
    weight: 20,
  },

  // The checkout
  { id: 'txt-deliveryInstructionsOptional', typesOneOf: () => ['Gate code 1234', ''], weight: 4 },
  { id: 'input-deliveryNote', typesOneOf: () => ['Ring twice', ''], weight: 3 },
  { id: /^(radio-button-\d|pickup-method-card.*)$/, weight: 5 },
  { id: 'btn-driverTip', text: /\d/, chooses: true, weight: 5 },
  { id: 'tableNumberInput', typesOneOf: () => ['7', '31'], weight: 4 },
  { id: 'input-carPlate', typesOneOf: () => ['YGA 04K', 'ABC 123'], weight: 4 },
  { id: /^(btn-changePaymentMethod|cancel)$/, weight: 2 },

  // The bank's page. The app ends there and is started anew
  {
    name: 'an end at the bank’s',
    when: isAtBank,
    does: leaveAtBank,
    leavesPayment: true,
    weight: 3,
  },
  {
    name: 'an end just as the bank approves',
    when: isAtBank,
    does: async (visit) => {
      await leaveAtBank(visit);
      await approveLate(visit);
    },
    leavesPayment: true,
    weight: 1,
  },

  // Anywhere
  { id: 'btn-tabIcon', weight: 2 },
  { id: /^btn-(signIn|accountUserStatus|confirmSignOut)$/, weight: 2 },
  { name: 'the back key', does: ({ page }) => page.goBack({ waitUntil: 'commit' }), weight: 3 },
  { name: 'hasty fingers', does: async ({ page }) => hurryFingers(page), weight: 3 },
  {
    name: 'a reload',
    // The app may be on its way to another page itself.
    does: ({ page }) => page.reload({ waitUntil: 'commit' }).catch(() => undefined),
    needs: 'reload',
    weight: 1,
  },
  {
    name: 'an hour’s pause',
    does: ({ page }) => passTime(page, 60),
    needs: 'addInitScript',
    weight: 3,
    weightLater: 1,
  },
  ...[3, 10, 5 * 24].flatMap(lyingAside),
];
