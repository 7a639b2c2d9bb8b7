/*
 * Supplies the gallery's words, pictures and coupons. Texts go through `say`, which picks one of
 * three languages. Because `couponStates` and `words` are functions, the language and the end
 * dates are those of the moment of the call; constants would keep those of the moment the module
 * loaded. `product` and `deal` fill in a coupon's usual fields, and each state adds what sets it
 * apart.
 */
import { imageEndPointURL } from '@/api/endpoints';
import type { Coupon } from '@/domain/coupons/Coupon';
import { getLanguage } from '@/utils/language/translation';

/** Texts of the examples, in the scripts that the app has to carry. */
const say = (en: string, ja: string, th: string): string => {
  // Two letters are compared, so a tag such as 'th-TH' counts as 'th'. A missing language, like an
  // unlisted one, ends in English.
  const language = getLanguage()?.slice(0, 2);
  if (language === 'ja') return ja;
  return language === 'th' ? th : en;
};

export const pictureOf = (name: string) => `${imageEndPointURL()}/scenes/${name}.webp`;
const productPicture = (name: string) => `${imageEndPointURL()}/emoji/${name}.webp`;

const DAY = 24 * 60 * 60;
/**
 * End dates are Unix times in seconds, hence the division by 1000. The extra hour keeps inDays(0)
 * in the future, at now + 3600, and inDays(3) is now + 259200 + 3600 = now + 262800.
 */
const inDays = (days: number) => Math.floor(Date.now() / 1000) + days * DAY + 3600;

/**
 * `rest` comes last, so a state can replace a default such as the price. The two card actions
 * differ: for 'classic' they are /pdp/burgers/classic and /pdp/classic.
 */
const product = (code: string, picture: string, title: string, rest: Partial<Coupon> = {}) => ({
  code,
  title,
  image: productPicture(picture),
  cardAction: `/pdp/burgers/${code}`,
  cardActionRNA: `/pdp/${code}`,
  price: say('$8.95', '¥690', '฿129'),
  ...rest,
});

/**
 * Unlike a product, a deal has a scene as its picture, and it lists one item under its own code.
 * 'Several to choose from' replaces that list by two items, and 'Reduced, with a ribbon' replaces
 * the default price.
 */
const deal = (code: string, picture: string, title: string, rest: Partial<Coupon> = {}) => ({
  code,
  title,
  image: pictureOf(picture),
  cardAction: `rewardsOverlay/${code}`,
  cardActionRNA: `rewardsOverlay/${code}`,
  price: say('$12.95', '¥990', '฿199'),
  legacyItemDetails: [{ id: code }],
  ...rest,
});

/** A card for each state that a coupon can be in. */
export const couponStates = (): Record<string, Partial<Coupon>> => ({
  Product: product(
    'classic',
    'hamburger',
    say('Classic burger', 'クラシックバーガー', 'เบอร์เกอร์คลาสสิก'),
    {
      energyValue: '1840 kJ',
    },
  ),
  'Deal that ends': deal('lunch', 'burger-meal', say('Lunch box', 'ランチボックス', 'ชุดมื้อกลางวัน'), {
    endDate: inDays(3),
  }),
  'Reduced, with a ribbon': deal(
    'feast',
    'family-feast',
    say('Family feast for four', '4人で楽しむファミリーセット', 'ชุดครอบครัวสำหรับ 4 คน'),
    {
      strikethroughPrice: say('$48.90', '¥3,980', '฿799'),
      price: say('$39.95', '¥2,980', '฿599'),
      bannerText: say('New', '新登場', 'ใหม่'),
      endDate: inDays(12),
    },
  ),
  'Several to choose from': deal(
    'sweet',
    'dessert',
    say('Something sweet on top', 'デザートをプラス', 'เพิ่มของหวานสักอย่าง'),
    { legacyItemDetails: [{ id: 'a' }, { id: 'b' }], price: say('$2.50', '¥190', '฿39') },
  ),
  'Pickup only': deal('pick', 'pickup', say('Pick up and save', 'お持ち帰りがお得', 'รับเองคุ้มกว่า'), {
    pickupOnly: true,
    endDate: inDays(1),
  }),
  'Delivery only': deal('bring', 'delivery', say('Delivered for free', '配達料無料', 'ส่งฟรีถึงบ้าน'), {
    deliveryOnly: true,
    endDate: inDays(0),
  }),
  'In the cart': deal(
    'cart',
    'drinks',
    say('Two drinks for one', 'ドリンク1杯分で2杯', 'เครื่องดื่ม 1 แถม 1'),
    {
      inCart: true,
    },
  ),
  Applied: deal(
    'applied',
    'breakfast',
    say('Breakfast for two', '2人分の朝食', 'อาหารเช้าสำหรับสองคน'),
    {
      isAppliedVal: true,
    },
  ),
  'Sold out': deal('gone', 'green-bowl', say('Garden bowl', 'ガーデンボウル', 'สลัดโบวล์'), {
    allItemsNotAvailable: true,
  }),
  'A long name': deal(
    'long',
    'crispy-chicken',
    say(
      'Extra crispy chicken with smoked cheese, jalapeño relish and house-made slaw',
      'スモークチーズとハラペーニョレリッシュを添えたザクザク食感のスパイシーチキン',
      'ไก่กรอบพิเศษราดซอสพริกฮาลาปิโญ พร้อมชีสรมควันและสลัดกะหล่ำปลี',
    ),
    { price: say('$16.95', '¥1,290', '฿249') },
  ),
});

/** The words around the examples. */
export const words = () => ({
  listTitle: say('Deals for you', 'あなたへのおすすめ', 'ดีลสำหรับคุณ'),
  listText: say(
    'Choose one and add it to your order.',
    'お好きなものを選んで、ご注文に追加してください。',
    'เลือกดีลที่ชอบแล้วเพิ่มลงในคำสั่งซื้อ',
  ),
  headline: say('Hungry?', 'お腹すいた？', 'หิวไหม'),
  subHeadline: say('From the grill', 'グリルから直送', 'สดจากเตา'),
  text: say(
    '<p>Hot, fresh and <b>ready in ten minutes</b> at your store. <a href="https://vyn.example">How we cook</a></p>',
    '<p>熱々のできたてを、お近くの店舗で<b>10分</b>でご用意します。<a href="https://vyn.example">調理のこだわり</a></p>',
    '<p>ร้อน สดใหม่ <b>พร้อมใน 10 นาที</b> ที่สาขาใกล้คุณ <a href="https://vyn.example">วิธีปรุงของเรา</a></p>',
  ),
  order: say('Order now', '今すぐ注文', 'สั่งเลย'),
  seeMenu: say('See the menu', 'メニューを見る', 'ดูเมนู'),
  findStore: say('Find a store near you', '近くの店舗を探す', 'ค้นหาสาขาใกล้คุณ'),
  later: say('Later', 'あとで', 'ไว้ทีหลัง'),
});
