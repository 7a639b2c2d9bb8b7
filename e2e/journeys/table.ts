import type { TenantCode } from '../../backend/shared/tenants';
import type { matters } from './matters';
import type { Target } from './screen';

export interface Journey {
  tenant: TenantCode;
  country: string;
  service: 'pickup' | 'delivery' | 'dine-in';
  /** What is typed into the search, and the store that is taken. */
  place: string;
  storeId: string;
  /** For the last slot of tomorrow. */
  isScheduled?: boolean;
  /** The number of a guest, who signs in only when the order is placed. */
  guestPhone?: string;
  /** The row among the ways of paying, where the country has a list. */
  tender?: Target;
  /** A code that is typed into the cart, where it has a field. */
  code?: string;
  /** A donation is chosen in the cart. */
  donates?: boolean;
  /** In the end they buy a gift card for a friend. */
  buysGift?: boolean;
  /** What the member settles in the end, besides the order. */
  matters?: (keyof typeof matters)[];
  /** What the order's page says in the end. */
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
    place: '48 Yonge',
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
    place: '48 ข้าวสาร',
    storeId: 'TH101',
    handOver: /^จัดส่งเมื่อ/,
    donates: true,
    tender: { id: 'btn-paymentOptions', text: /QR/ },
  },
];

/** Everybody has the burger meal with cheese, and then a second one. */
export const MEAL = 'I-120-1';
export const OPTION = 'M-121';
export const QUANTITY = 2;
