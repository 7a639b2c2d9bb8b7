/*
 * Builds the entries that describe the ways to pay in one country. The country's list of ids comes
 * first and the card brands follow; each id is then looked up in the table of tenders, which
 * supplies name, icon and extras. Wording and pictures are thus shared between countries, and only
 * the choice and its order differ.
 */
import type { TenantCode } from '../../shared/tenants';
import { asset, type Content, entry, image, texts, type Texts } from '../authoring';

/**
 * What differs between ways to pay; the fields that are the same for each one are added in
 * tendersContent.
 */
interface Tender {
  /**
   * A plain string is for names that read the same in each language; it passes through translation
   * unchanged.
   */
  name: Texts | string;
  /**
   * File name without folder and ending: 'cash' becomes icons/black/cash.svg.
   */
  icon: string;
  shortDescription?: Texts;
  /** The apps to choose from. */
  upiOptions?: string[];
  /** Reworded by an editor; usually it is the id. */
  title?: string;
}

/** How each way to pay presents itself, by the id under which baskets allow it. */
const tenders: Record<string, Tender> = {
  'credit-card': {
    name: texts(
      'Credit or debit card',
      'Carte de crédit ou débit',
      'クレジットカード',
      'บัตรเครดิต/เดบิต',
    ),
    icon: 'credit-card',
  },
  applepay: { name: 'Apple Pay', icon: 'phone-pay' },
  googlepay: { name: 'Google Pay', icon: 'phone-pay' },
  paypal: { name: 'PayPal', icon: 'wallet' },
  'pay-by-cash': {
    name: texts('Cash', 'Comptant', '現金', 'เงินสด'),
    icon: 'cash',
    shortDescription: texts(
      'Pay when you get your order',
      'Payez à la réception',
      '商品と引き換えにお支払い',
      'จ่ายเมื่อได้รับอาหาร',
    ),
  },
  giftcard: {
    name: texts('Gift Card', 'Carte-cadeau', 'ギフトカード', 'บัตรของขวัญ'),
    icon: 'gift-card',
  },
  NetBanking: { name: 'Net banking', icon: 'bank' },
  UPI: { name: 'UPI', icon: 'qr-code', title: 'UPI, with any app' },
  'upi-intent-flow': {
    name: 'UPI apps',
    icon: 'qr-code',
    upiOptions: ['PhonePe', 'GPay', 'Paytm'],
  },
  phonepe: { name: 'PhonePe', icon: 'phone-pay' },
  paytm: { name: 'Paytm', icon: 'wallet' },
  'other-wallet': { name: 'Other wallets', icon: 'wallet' },
  'dgft-credit-card': {
    name: texts('Credit card', undefined, 'クレジットカード'),
    icon: 'credit-card',
  },
  'dgft-applepay': { name: 'Apple Pay', icon: 'phone-pay' },
  'point-ponta': { name: texts('Ponta points', undefined, 'Pontaポイント'), icon: 'points' },
  'point-rakuten': { name: texts('Rakuten points', undefined, '楽天ポイント'), icon: 'points' },
  canal: { name: texts('Pay with a wallet app', undefined, 'スマホ決済'), icon: 'qr-code' },
  truemoneywallet: { name: 'TrueMoney Wallet', icon: 'wallet' },
  qrpay: { name: texts('QR payment', undefined, undefined, 'สแกน QR'), icon: 'qr-code' },
  visa: { name: 'Visa', icon: 'card-visa' },
  mastercard: { name: 'Mastercard', icon: 'card-mastercard' },
  'american-express': { name: 'American Express', icon: 'card-amex' },
  jcb: { name: 'JCB', icon: 'card-jcb' },
};

/** Saved cards find their pictures among the tenders. */
const cardBrands = ['visa', 'mastercard', 'american-express', 'jcb'];

/**
 * Only Australia and Canada spread this list. The other countries name their ids one by one, so a
 * change here does not reach them.
 */
const shared = ['credit-card', 'applepay', 'googlepay'];

/**
 * The order of the ids is the order of the entries. Each id needs a record in the table above: the
 * compiler does not check this, and an id without one throws when the content is built. Card
 * brands stay out of these lists, since they are added for each country and would appear twice.
 */
const inCountry: Record<TenantCode, string[]> = {
  au: [...shared, 'paypal', 'giftcard'],
  ca: [...shared, 'giftcard', 'pay-by-cash'],
  za: ['credit-card', 'pay-by-cash'],
  in: [
    'credit-card',
    'NetBanking',
    'UPI',
    'upi-intent-flow',
    'googlepay',
    'phonepe',
    'paytm',
    'other-wallet',
    'giftcard',
    'pay-by-cash',
  ],
  jp: [
    'dgft-credit-card',
    'dgft-applepay',
    'canal',
    'giftcard',
    'point-ponta',
    'point-rakuten',
    'pay-by-cash',
  ],
  th: ['credit-card', 'truemoneywallet', 'qrpay', 'pay-by-cash'],
};

/**
 * Australia, for example, has five ids of its own and gets nine entries with the four card brands.
 */
export const tendersContent: Content = ({ tenantCode }) =>
  [...inCountry[tenantCode], ...cardBrands].map((id) => {
    // The title falls back to the id. For UPI it is 'UPI, with any app' while orderServName stays
    // 'UPI', so code that looks for a tender should compare orderServName.
    const { name, icon, shortDescription, upiOptions, title = id } = tenders[id];
    return entry('tenders', {
      title,
      orderServName: id,
      displayName: name,
      displayFormat: 'Text after image',
      shortDescription,
      icon: image(`icons/black/${icon}.svg`, name),
      upiOptions: upiOptions?.map((title) =>
        entry('image', { title, mobileImage: asset('icons/black/phone-pay.svg', title) }),
      ),
    });
  });
