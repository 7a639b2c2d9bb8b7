/*
 * Returns three entries: the rewards pictures, the texts that ask customers to sign in for
 * coupons, and the names and descriptions of sizes. The pictures go out in two ways. Those in
 * `rewardsIcons` are bare assets known by their title, while those in `rewardsPictures` and the
 * twelve cards for locked months are wrapped by `picture` in items that carry their own key. The
 * market is not used, so the entries are built alike for every country.
 */
import { asset, type Content, entry, texts } from '../authoring';

/**
 * Maps each key to a file. The item made by `picture` holds the key, so a file may stand under
 * several: emoji/heart.webp serves both 'Rewards-add_lumen' and 'Rewards-Thankyou-Heart'. Hyphens,
 * underscores and capitals are part of the key and follow no single pattern, so making them
 * uniform would change the keys that go out.
 */
const rewardsPictures: Record<string, string> = {
  'Rewards-Used-Tag': 'icons/black/tag-used.svg',
  'Rewards-Unavailable-Tag': 'icons/black/tag-unavailable.svg',
  'Rewards-add_lumen': 'emoji/heart.webp',
  Rewards_DonateCard_Add_Lumen: 'emoji/seedling.webp',
  'Rewards-call': 'emoji/wave.webp',
  'Rewards-reward': 'emoji/gift.webp',
  'Rewards-user_group': 'emoji/party.webp',
  'Rewards-Thankyou-Heart': 'emoji/heart.webp',
  'Rewards-Voucher_Sent': 'emoji/rocket.webp',
  Rewards_BackFlip_Card: 'posters/voucher-back.webp',
  Rewards_Voucher_Missed_Card: 'posters/month-missed.webp',
  Rewards_Mission_Complete_Card: 'scenes/rewards.webp',
  Rewards_RewardCardBG_Image: 'scenes/warm-table.webp',
  Rewards_Secret_Menu_Get_Access_CardImage: 'posters/early-access.webp',
  Rewards_Secret_Menu_Exclusive_Menu_CardImage: 'scenes/crispy-chicken.webp',
  Rewards_Secret_Menu_Get_Early_Access_CardImage: 'posters/exclusive-menu.webp',
  Rewards_Secret_Menu_Limited_Time_CardImage: 'scenes/dessert.webp',
};

/** The app finds these pictures by title. A file has one title, so each is used only here. */
const rewardsIcons: Record<string, string> = {
  Rewards_Error_State: 'posters/rewards-away.webp',
  Rewards_Myrewards_Error_State: 'posters/no-rewards.webp',
  Rewards_SpecialMission_Error_State: 'posters/no-special.webp',
  Rewards_MonthyMission_Error_State: 'posters/no-missions.webp',
  Rewards_Red_Timer_Icon: 'icons/red/rewards-timer.svg',
  Rewards_Star_Icon: 'icons/black/rewards-star.svg',
  Rewards_Voucher_Icon: 'icons/white/rewards-voucher.svg',
  Rewards_I_Icon: 'icons/black/rewards-info.svg',
  'Right Arrow SVG': 'icons/black/rewards-arrow.svg',
  Rewards_whatsapp_Icon: 'icons/black/rewards-chat.svg',
  Rewards_help_Icon: 'icons/black/rewards-question.svg',
};

/**
 * These become part of picture keys, 'Jan' giving Rewards_Jan_Rewards_Locked_Card, so they stay
 * English in every market. All twelve keys point to the same file.
 */
const months = 'Jan Feb Mar Apr May Jun Jul Aug Sep Oct Nov Dec'.split(' ');

/**
 * Takes one pair, the shape that `Object.entries` yields, so it can be handed to `map` as it is;
 * the index that `map` also passes is ignored. The key is written three times, as `key`, as `name`
 * and as the title of the asset: 'Rewards-call' comes with emoji/wave.webp under that one name.
 */
const picture = ([key, path]: [string, string]) =>
  entry('imageMapItem', { key, name: key, image: asset(path, key) });

/** Pictures and texts of deals, vouchers and sizes. */
export const offers: Content = () => [
  entry('imageMapComponent', {
    title: 'Rewards pictures',
    iconAndImageType: 'RewardsIconsAndImages',
    imageOrIcon: Object.entries(rewardsIcons).map(([title, path]) => asset(path, title)),
    imageMap: [
      ...Object.entries(rewardsPictures).map(picture),
      ...months.map((month) =>
        picture([`Rewards_${month}_Rewards_Locked_Card`, 'posters/month-locked.webp']),
      ),
    ],
  }),
  entry('offlineCouponPage', {
    title: 'Offline Coupon',
    bannerHeaderTextMobile: texts(
      'Sign in to use coupons at the counter',
      'Connectez-vous pour vos coupons au comptoir',
      'ログインして店頭でクーポンを使う',
      'เข้าสู่ระบบเพื่อใช้คูปองที่เคาน์เตอร์',
    ),
    bannerHeaderTextDesktop: texts(
      'Sign in to use coupons at the counter',
      'Connectez-vous pour vos coupons au comptoir',
      'ログインして店頭でクーポンを使う',
      'เข้าสู่ระบบเพื่อใช้คูปองที่เคาน์เตอร์',
    ),
    bannerButtonText: texts('Sign in', 'Se connecter', 'ログイン', 'เข้าสู่ระบบ'),
  }),
  entry('pdpSizeDescription', {
    title: 'pdpSizeDescription',
    twoSizeNonBreakfastTitle1: texts('Regular', 'Moyen', 'レギュラー', 'ปกติ'),
    twoSizeNonBreakfastDescription1: texts(
      'Just right for one',
      'Parfait pour une personne',
      'ちょうどいい量',
      'พอดีสำหรับหนึ่งคน',
    ),
    twoSizeNonBreakfastTitle2: texts('Large', 'Grand', 'ラージ', 'ใหญ่'),
    twoSizeNonBreakfastDescription2: texts(
      'For a bigger hunger',
      'Pour une grande faim',
      'しっかり食べたいときに',
      'สำหรับวันที่หิวมาก',
    ),
    twoSizeTitle1: texts('Just the item', 'L’article seul', '単品', 'เฉพาะเมนูนี้'),
    twoSizeDescription1: texts('On its own', 'Tout seul', 'このまま', 'ไม่รวมเครื่องเคียง'),
    twoSizeTitle2: texts('Breakfast for', 'Petit-déjeuner pour', 'モーニングセット', 'ชุดเช้าเพิ่ม'),
    twoSizeDescription2: texts('With a coffee', 'Avec un café', 'コーヒー付き', 'พร้อมกาแฟ'),
    threeSizeTitle1: texts('Just the item', 'L’article seul', '単品', 'เฉพาะเมนูนี้'),
    threeSizeDescription1: texts('On its own', 'Tout seul', 'このまま', 'ไม่รวมเครื่องเคียง'),
    threeSizeTitle2: texts('Breakfast for', 'Petit-déjeuner pour', 'モーニングセット', 'ชุดเช้าเพิ่ม'),
    threeSizeDescription2: texts('With a coffee', 'Avec un café', 'コーヒー付き', 'พร้อมกาแฟ'),
    threeSizeTitle3: texts(
      'Big breakfast for',
      'Grand déjeuner pour',
      'モーニングプレート',
      'ชุดเช้าใหญ่เพิ่ม',
    ),
    threeSizeDescription3: texts(
      'With a coffee and hash browns',
      'Avec café et pommes de terre rissolées',
      'コーヒーとハッシュポテト付き',
      'พร้อมกาแฟและแฮชบราวน์',
    ),
  }),
];
