import type { TenantCode } from '../../backend/shared/tenants';
import type { matters } from './matters';
import type { Target } from './screen';

export interface Journey {
  tenant: TenantCode;
  country: string;
  service: 'pickup' | 'delivery' | 'dine-in';
  /** The text for the store search, and the store to choose. Homes may lie where no number is known. */
  place: string;
  storeId: string;
  /** The order is for the last time slot of tomorrow. */
  isScheduled?: boolean;
  /** The phone number of a guest, who signs in only to place the order. */
  guestPhone?: string;
  /** The way to pay, where the country has a list of them. */
  tender?: Target;
  /** A code that is typed into the cart, where it has a field. */
  code?: string;
  /** A donation is chosen in the cart. */
  donates?: boolean;
  /** In the end they buy a gift card for a friend. */
  buysGift?: boolean;
  /** Other changes that the member makes at the end. */
  matters?: (keyof typeof matters)[];
  /** The text on the order's page at the end. */
  handOver: RegExp;
}

export const journeys: Journey[] = [
  {
    tenant: 'au',
    country: 'Australia',
    service: 'pickup',
    place: 'Civic',
    storeId: 'AU101',
    handOver: /^We are preparing your meal/,
    matters: ['deal'],
  },
  {
    tenant: 'ca',
    country: 'Canada',
    service: 'delivery',
    // The map service does not know this street's numbers.
    place: '48 Orchard View',
    storeId: 'CA101',
    handOver: /^Enjoy your meal/,
    isScheduled: true,
    matters: ['language'],
  },
  {
    tenant: 'in',
    country: 'India',
    service: 'dine-in',
    place: 'Banjara',
    storeId: 'IN101',
    handOver: /^Your food is ready/,
    tender: { id: 'btn-paymentOptions', text: /UPI/ },
    code: 'STAFF-TABLE',
    buysGift: true,
    matters: ['preferences', 'address'],
  },
  {
    tenant: 'za',
    country: 'South Africa',
    service: 'delivery',
    place: '48 Commissioner',
    storeId: 'ZA101',
    handOver: /^Enjoy your meal/,
    guestPhone: '0821234567',
    tender: { id: 'btn-paymentOptions', text: /card/i },
    matters: ['programme', 'voucher', 'donation'],
  },
  {
    tenant: 'jp',
    country: 'Japan',
    service: 'pickup',
    place: '丸の内',
    storeId: 'JP101',
    handOver: /^ただいま調理しています/,
    isScheduled: true,
    tender: { id: 'btn-savedCards' },
    matters: ['counterCoupon'],
  },
  {
    tenant: 'th',
    country: 'Thailand',
    service: 'delivery',
    place: 'จักรพงษ์',
    storeId: 'TH101',
    handOver: /^จัดส่งเมื่อ/,
    donates: true,
    tender: { id: 'btn-paymentOptions', text: /QR/ },
  },
];

/** Every customer orders two burger meals with cheese. */
export const MEAL = 'I-120-1';
export const OPTION = 'M-121';
export const QUANTITY = 2;
