/*
 * Holds the deals as plain data, without any logic of its own. `dealsOpenTo` in `ledger.ts` picks
 * from the list by country, membership, grants and uses. `dealsFor` in `index.ts` then drops the
 * hidden deals that the basket doesn't hold and has the rest turned into records. All customers
 * share this one list, so what a customer uses or is granted is kept in that customer's account
 * and not written here.
 */
import { texts, type Texts } from '../cms/authoring';
import type { TenantCode } from '../shared/tenants';

/** A deal in the terms of marketing. `records.ts` turns it into the ordering service's record. */
export interface Deal {
  /**
   * Has to be unique, since it is the key to the deal everywhere else: accounts count uses and
   * keep grants by it, baskets hold it, `notWith` of other deals names it, and a card in `hub.ts`
   * points to it with `promotionId`. Renaming a deal means changing those places too.
   */
  code: string;
  /**
   * The arguments of `texts` are English, French, Japanese and Thai, in this order. Every deal has
   * the English one. A language in the middle that is left out needs an `undefined` in its place,
   * or the next text would move into the wrong language.
   */
  title: Texts;
  /**
   * Not always plain text: FRY-DAY has tags and entities such as `&amp;` in its title and
   * description, so whatever shows these texts has to cope with markup.
   */
  description: Texts;
  /** A picture of the pictures service, by its bare name. */
  picture: string;
  /** Counted from today, so that no deal ever ends. */
  endsInDays: number;
  /** Instead of days: ends again and again after this time, to try countdowns. */
  endsEverySeconds?: number;
  /** Items of the catalogue. Without any, the deal is for the whole order. */
  items?: string[];
  /** Off the price of its items, or else of the whole order. */
  percentOff?: number;
  /** Fewest and most of an item. */
  limits?: { quantity?: number; maxQuantity?: number };
  /**
   * A benefit that stands apart from `percentOff`: FREE-DELIVERY has this and no percentage, so
   * code that reads a deal can't count on there being one.
   */
  isFreeDelivery?: boolean;
  /** Order types, if not all. */
  services?: ('pickup' | 'delivery' | 'dine-in')[];
  /** Shows how little time is left. */
  showTimer?: boolean;
  /**
   * A short label beside the title, such as "Today only". Few deals have one, so it has to be
   * treated as missing by default.
   */
  banner?: Texts;
  /**
   * Only words for the customer. `isSpent` doesn't read it, so a deal that says "Once per order"
   * is still offered for the next order unless `uses` sets a limit: BURGER-HOUR has no such limit,
   * THANK-YOU has.
   */
  legalText?: Texts;
  /**
   * `used` is a head start that is the same for everybody; `usesOf` adds the customer's own count
   * to it. PICKUP20 starts at 2 of 5, so after three counted uses it is at 5, `isSpent` becomes
   * true and the deal leaves the list. A deal without `uses` has no maximum and is never spent.
   */
  uses?: { max: number; used: number };
  /** Codes of deals with which it can't be combined. */
  notWith?: string[];
  /** Earned by members. */
  isReward?: boolean;
  /** Everybody sees it, but only members can use it. */
  isForMembers?: boolean;
  /** Can be combined with all other deals. Here every member counts as an employee. */
  isForEmployees?: boolean;
  /** Added to the basket with a promotion line of its item. */
  isAutoApply?: boolean;
  /** Only for members who have redeemed its card in the hub. */
  needsGrant?: boolean;
  /**
   * The deal still needs its `endsInDays`, as TEAM-MEAL shows with 365: this flag is about what is
   * shown, not about how long the deal runs.
   */
  hidesEndDate?: boolean;
  /**
   * `dealsFor` leaves the deal out unless the basket already holds its code, so it never appears
   * in the lists that are asked for without a basket. The other conditions come first: a hidden
   * deal that is spent or not for this country stays out even when the basket holds it.
   */
  isHidden?: boolean;
  /**
   * The countries that have the deal; without this, all have it. An empty list would hide the deal
   * everywhere. It often goes with the languages of the texts: BASIL is for Thailand only and has
   * just English and Thai.
   */
  only?: TenantCode[];
}

/**
 * One text for several deals, so a change here shows on each of them. It also serves as a pattern
 * for the order of the languages.
 */
const oncePerOrder = texts(
  'Once per order.',
  'Une fois par commande.',
  '1回のご注文につき1回限り。',
  'จำกัด 1 ครั้งต่อคำสั่งซื้อ',
);

/**
 * Customers get the deals in the order of this list, since filtering and mapping keep it.
 * `offers.test.ts` sets rules for new entries: each country needs at least six visible deals that
 * a guest gets, their items have to be on that country's menu, with 'pumpkin-soup' as the one
 * exception, and their pictures have to be known scenes. So a deal on a dish that only some
 * countries sell needs `only`. `endsInDays` may be zero, for a deal that ends today, or negative:
 * LAST-WEEK ended seven days ago.
 */
export const deals: Deal[] = [
  {
    code: 'BURGER-HOUR',
    title: texts(
      'A third off the Classic Burger',
      'Un tiers de moins sur le burger classique',
      'クラシックバーガーが3割引',
      'คลาสสิกเบอร์เกอร์ ลดหนึ่งในสาม',
    ),
    description: texts(
      'Our flame-grilled best-seller, until closing time.',
      'Notre vedette grillée à la flamme, jusqu’à la fermeture.',
      '直火焼きの人気No.1を、閉店まで。',
      'เมนูย่างไฟขายดี จนถึงเวลาปิดร้าน',
    ),
    picture: 'classic-hour',
    endsInDays: 0,
    items: ['classic-burger'],
    percentOff: 33,
    showTimer: true,
    banner: texts('Today only', 'Aujourd’hui seulement', '本日限り', 'วันนี้เท่านั้น'),
    legalText: oncePerOrder,
  },
  {
    code: 'FEAST',
    title: texts('Family feast', 'Festin familial', 'ファミリーパーティー', 'อิ่มทั้งครอบครัว'),
    description: texts(
      'A Sharing Platter or a Chicken Plate, delivered hot.',
      'Un plateau à partager ou une assiette de poulet, livrés chauds.',
      'シェアプラッターかチキンプレートを、熱々でお届け。',
      'จานใหญ่แบ่งกันหรือจานไก่ย่าง ส่งร้อน ๆ ถึงบ้าน',
    ),
    picture: 'family-feast',
    endsInDays: 12,
    items: ['chicken-plate', 'sharing-platter'],
    percentOff: 15,
    services: ['delivery'],
  },
  {
    code: 'PICKUP20',
    title: texts(
      '20% off pickup',
      '20 % de rabais sur la cueillette',
      '店頭受取で20%オフ',
      'รับเองที่ร้าน ลด 20%',
    ),
    description: texts(
      'Order ahead, skip the queue, pay less.',
      'Commandez d’avance, évitez la file, payez moins.',
      '事前注文で並ばずに、しかもお得に。',
      'สั่งล่วงหน้า ไม่ต้องต่อคิว แถมจ่ายน้อยลง',
    ),
    picture: 'pickup',
    endsInDays: 30,
    percentOff: 20,
    services: ['pickup'],
    uses: { max: 5, used: 2 },
    legalText: oncePerOrder,
  },
  {
    code: 'FREE-DELIVERY',
    title: texts('Free delivery', 'Livraison gratuite', '配送料無料', 'ส่งฟรี'),
    description: texts(
      'On us, all week long.',
      'On vous l’offre, toute la semaine.',
      '今週いっぱい、配送料はいただきません。',
      'เราออกค่าส่งให้ตลอดสัปดาห์',
    ),
    picture: 'delivery',
    endsInDays: 6,
    services: ['delivery'],
    isFreeDelivery: true,
    notWith: ['STAFF-TABLE'],
  },
  {
    code: 'SUNDAE',
    title: texts('Sundae on Sunday', 'Coupe glacée du dimanche', '日曜はサンデー', 'วันอาทิตย์กินซันเด'),
    description: texts(
      'Half price, any day that feels like one.',
      'À moitié prix, chaque jour qui ressemble à un dimanche.',
      '日曜気分の日は、いつでも半額。',
      'ครึ่งราคา ทุกวันที่รู้สึกเหมือนวันหยุด',
    ),
    picture: 'dessert',
    endsInDays: 20,
    items: ['choc-sundae'],
    percentOff: 50,
  },
  {
    code: 'COOL-DOWN',
    title: texts('Cool down', 'Coup de frais', 'ひんやりドリンク', 'เย็นชื่นใจ'),
    description: texts(
      'A large cola for the price of a regular one.',
      'Un grand cola au prix d’un moyen.',
      'コーラLサイズがMサイズのお値段に。',
      'โคล่าแก้วใหญ่ในราคาแก้วปกติ',
    ),
    picture: 'drinks',
    endsInDays: 3,
    items: ['cola-large'],
    percentOff: 26,
    limits: { maxQuantity: 2 },
  },
  {
    code: 'WRAP-PAIR',
    title: texts('Wraps for two', 'Wraps pour deux', 'ラップをふたりで', 'แรปสำหรับสองคน'),
    description: texts(
      'Two Garden Wraps or more, 20% off.',
      'Deux wraps du jardin ou plus, à 20 % de moins.',
      'ガーデンラップ2個以上で20%オフ。',
      'การ์เดนแรป 2 ชิ้นขึ้นไป ลด 20%',
    ),
    picture: 'wraps',
    endsInDays: 15,
    items: ['garden-wrap'],
    percentOff: 20,
    limits: { quantity: 2 },
  },
  {
    code: 'YOUR-WAY',
    title: texts('A meal your way', 'Un repas à votre goût', 'セットをお好みで', 'ชุดอิ่มในแบบคุณ'),
    description: texts(
      'The Classic Burger Meal, 10% off.',
      'Le trio burger classique, à 10 % de moins.',
      'クラシックバーガーセットが10%オフ。',
      'ชุดคลาสสิกเบอร์เกอร์ ลด 10%',
    ),
    picture: 'burger-meal',
    endsInDays: 18,
    items: ['I-120-1'],
    percentOff: 10,
  },
  {
    code: 'BENTO-TIME',
    title: texts('Bento lunch', undefined, 'お昼のお弁当'),
    description: texts('Teriyaki Bento, 20% off.', undefined, '照り焼きチキン弁当が20%オフ。'),
    picture: 'bento-lunch',
    endsInDays: 9,
    items: ['teriyaki-bento'],
    percentOff: 20,
    only: ['jp'],
  },
  {
    code: 'BASIL',
    title: texts('Basil classic', undefined, undefined, 'กะเพราจานโปรด'),
    description: texts('Basil Chicken Rice, 20% off.', undefined, undefined, 'ข้าวกะเพราไก่ ลด 20%'),
    picture: 'curry-lunch',
    endsInDays: 9,
    items: ['basil-chicken-rice'],
    percentOff: 20,
    only: ['th'],
  },
  {
    code: 'CURRY-NIGHT',
    title: texts('Curry night'),
    description: texts('Butter Chicken Bowl, 20% off after work.'),
    picture: 'curry-lunch',
    endsInDays: 9,
    items: ['butter-chicken-bowl'],
    percentOff: 20,
    only: ['in', 'za'],
  },
  {
    code: 'LAST-CALL',
    title: texts('Last call', 'Dernière chance', 'ラストチャンス', 'โอกาสสุดท้าย'),
    description: texts(
      'A soft serve at half price, if you are quick.',
      'Une crème glacée à moitié prix, si vous faites vite.',
      '今だけソフトクリームが半額。',
      'ซอฟต์เสิร์ฟครึ่งราคา ถ้าคุณไวพอ',
    ),
    picture: 'dessert',
    endsInDays: 0,
    endsEverySeconds: 120,
    items: ['soft-serve'],
    percentOff: 50,
    showTimer: true,
    only: ['in'],
  },
  {
    code: 'LAST-WEEK',
    title: texts('Last week’s deal'),
    description: texts('It is over.'),
    picture: 'burger-meal',
    endsInDays: -7,
    percentOff: 10,
    isHidden: true,
  },
  {
    code: 'GREEN-DAY',
    title: texts('Go green', 'Passez au vert', 'サラダの日', 'วันของสลัด'),
    description: texts(
      'The Green Salad, a quarter off. No code needed.',
      'La salade verte, un quart de moins. Sans code.',
      'グリーンサラダが25%オフ。コードは不要です。',
      'กรีนสลัดลด 25% ไม่ต้องใช้โค้ด',
    ),
    picture: 'green-bowl',
    endsInDays: 21,
    items: ['green-salad'],
    percentOff: 25,
    isAutoApply: true,
  },
  {
    code: 'TABLE-TIME',
    title: texts('Stay a while', 'Restez un moment', '店内でゆっくり', 'นั่งสบาย ๆ ที่ร้าน'),
    description: texts(
      'Members eat in for 10% less.',
      'Les membres mangent sur place à 10 % de moins.',
      'メンバーは店内飲食が10%オフ。',
      'สมาชิกทานที่ร้านลด 10%',
    ),
    picture: 'family-feast',
    endsInDays: 45,
    percentOff: 10,
    services: ['dine-in'],
    isForMembers: true,
    notWith: ['PICKUP20'],
  },
  {
    code: 'LAST-LADLE',
    title: texts('Pumpkin soup', 'Soupe à la citrouille', 'かぼちゃのスープ', 'ซุปฟักทอง'),
    description: texts(
      '20% off, where the pot is not empty yet.',
      '20 % de moins, là où il en reste.',
      '20%オフ。なくなり次第終了です。',
      'ลด 20% เฉพาะสาขาที่ยังมีอยู่',
    ),
    picture: 'curry-lunch',
    endsInDays: 5,
    // This dish is on no store's menu, on purpose.
    items: ['pumpkin-soup'],
    percentOff: 20,
  },
  {
    code: 'TEAM-MEAL',
    title: texts('Team meal', 'Repas d’équipe', 'スタッフ割引', 'มื้อของทีม'),
    description: texts(
      '15% off for those who cook with us.',
      '15 % de moins pour celles et ceux qui cuisinent avec nous.',
      '一緒に働くみなさんは15%オフ。',
      'ลด 15% สำหรับเพื่อนร่วมครัว',
    ),
    picture: 'burger-meal',
    endsInDays: 365,
    percentOff: 15,
    banner: texts('Our team', 'Notre équipe', 'スタッフ限定', 'สำหรับพนักงาน'),
    isForEmployees: true,
    hidesEndDate: true,
  },
  {
    code: 'BENTO-GIFT',
    title: texts('Your bento coupon', undefined, 'お弁当クーポン'),
    description: texts('Teriyaki Bento, 30% off.', undefined, '照り焼きチキン弁当が30%オフ。'),
    picture: 'bento-lunch',
    endsInDays: 14,
    items: ['teriyaki-bento'],
    percentOff: 30,
    uses: { max: 1, used: 0 },
    isReward: true,
    needsGrant: true,
    only: ['jp'],
  },
  {
    code: 'NEXT-MEAL',
    title: texts('For your next meal', undefined, '次のお食事クーポン'),
    description: texts('10% off one order.', undefined, 'ご注文1回が10%オフ。'),
    picture: 'noodle-lunch',
    endsInDays: 14,
    percentOff: 10,
    uses: { max: 1, used: 0 },
    isReward: true,
    needsGrant: true,
    only: ['jp'],
  },
  {
    code: 'STAFF-TABLE',
    title: texts('Staff table'),
    description: texts('For our own people.'),
    picture: 'burger-meal',
    endsInDays: 90,
    percentOff: 30,
    isHidden: true,
  },
  {
    code: 'THANK-YOU',
    title: texts('Fries on us', 'Frites offertes', 'ポテトをプレゼント', 'เฟรนช์ฟรายส์ฟรี'),
    description: texts(
      'A thank-you for your last five orders.',
      'Un merci pour vos cinq dernières commandes.',
      '5回ご注文いただいたお礼です。',
      'แทนคำขอบคุณสำหรับ 5 คำสั่งซื้อล่าสุด',
    ),
    picture: 'rewards',
    endsInDays: 14,
    items: ['fries'],
    percentOff: 100,
    limits: { maxQuantity: 1 },
    uses: { max: 1, used: 0 },
    isReward: true,
    legalText: oncePerOrder,
  },
  {
    // A second deal on the fries, as marketing typed it.
    code: 'FRY-DAY',
    title: texts(
      '<b>10%</b> off fries',
      '<b>10 %</b> de moins sur les frites',
      undefined,
      'เฟรนช์ฟรายส์ ลด <b>10%</b>',
    ),
    description: texts(
      '<p>Crisp &amp; golden.<br/>All day long.</p>',
      '<p>Croustillantes &amp; dorées.<br/>Toute la journée.</p>',
      undefined,
      '<p>กรอบ &amp; เหลืองทอง<br/>ตลอดทั้งวัน</p>',
    ),
    picture: 'dessert',
    endsInDays: 25,
    items: ['fries'],
    percentOff: 10,
    only: ['au', 'ca', 'in', 'th', 'za'],
  },
  {
    code: 'CRUNCH-CLUB',
    title: texts('Crunch Club', 'Club du croustillant', 'クランチクラブ', 'คลับคนรักความกรอบ'),
    description: texts(
      'Members get the Crispy Chicken Sandwich at 25% off.',
      'Les membres ont le sandwich au poulet croustillant à 25 % de moins.',
      'メンバーはクリスピーチキンサンドが25%オフ。',
      'สมาชิกรับส่วนลด 25% สำหรับแซนด์วิชไก่กรอบ',
    ),
    picture: 'crispy-chicken',
    endsInDays: 40,
    items: ['crispy-sandwich'],
    percentOff: 25,
    isReward: true,
  },
];
