/*
 * Holds the words of the web site's pages and picks those of one language. `speaking` is called
 * once with a language and returns a function that `sendSitePage` then uses on each title,
 * question and answer. Only the first two characters count, in lower case: "fr-CA" reads `fr`,
 * while "FR" or a language without an entry falls back to English. The keys of `pages` are used as
 * paths, and `site` makes routes from them, so a new entry without `isAppLink` is reachable with
 * no other change.
 */
import { texts, type Texts } from '../cms/authoring';

/** Picks the words of a language such as "fr-CA", or else the English ones. */
export const speaking =
  (language: string) =>
  ({ values }: Texts) =>
    values[String(language).slice(0, 2) as 'fr'] ?? values.en;

/**
 * A page is words alone. What some pages show besides, such as the questions of `faq`, the
 * received data of `gift-cards` and the desserts of `menu`, is chosen by key in `sendSitePage`, so
 * a renamed key has to change there too, as it does in the list of links below each page. A key
 * must not contain a slash: the path is split at slashes before the lookup, so "a/b" would be
 * looked up as "a" and not be found.
 */
interface SitePage {
  /**
   * Serves as the document's title and as the heading, and for the home page, `about-us`,
   * `careers` and `faq` also as the label of links on the other pages, so it has to make sense on
   * its own.
   */
  title: Texts;
  /**
   * Shown as one paragraph under the heading, above whatever the page adds. Where a language has
   * no words of its own the English ones appear, so the English text is the one that must be
   * there.
   */
  text: Texts;
  /** The app has a link of the same path: only a frame or a web view gets the page. */
  isAppLink?: boolean;
}

/** The chain's web site, by the first part of the path. */
export const pages: Record<string, SitePage> = {
  '': {
    isAppLink: true,
    title: texts('Home', 'Accueil', 'ホーム', 'หน้าแรก'),
    text: texts(
      'Good food, made to order.',
      'De bons plats, faits sur commande.',
      'できたてのおいしさを。',
      'อาหารอร่อย ปรุงใหม่ทุกจาน',
    ),
  },
  menu: {
    isAppLink: true,
    title: texts(
      'Room for dessert?',
      'Une place pour le dessert?',
      'デザートはいかが？',
      'รับของหวานเพิ่มไหม',
    ),
    text: texts(
      'Sundaes and soft serve travel in a cool bag of their own.',
      'Nos desserts glacés voyagent dans leur propre sac isotherme.',
      '冷たいデザートは保冷バッグでお届けします。',
      'ของหวานเย็นจัดส่งในถุงเก็บความเย็น',
    ),
  },
  'food-donation': {
    isAppLink: true,
    title: texts('Food donation', 'Don de nourriture', 'フードドネーション', 'บริจาคอาหาร'),
    text: texts(
      'What our kitchens do not sell goes to food banks nearby.',
      'Nos invendus vont aux banques alimentaires du quartier.',
      '余った食材は地域のフードバンクへ届けます。',
      'อาหารส่วนเกินส่งต่อให้ธนาคารอาหารใกล้เคียง',
    ),
  },
  'order-tracking': {
    isAppLink: true,
    title: texts('Track your order', 'Suivre ma commande', '注文の追跡', 'ติดตามคำสั่งซื้อ'),
    text: texts(
      'Your order’s progress stands on the app’s home page.',
      'Le suivi se trouve sur l’accueil de l’application.',
      'ご注文の状況はアプリのホームに表示されます。',
      'ดูสถานะได้ที่หน้าแรกของแอป',
    ),
  },
  terms: {
    title: texts('Terms of use', 'Conditions d’utilisation', '利用規約', 'ข้อกำหนดการใช้งาน'),
    text: texts(
      'An order is binding once the store has accepted it. Prices include the taxes that your cart shows.',
      'Une commande vous engage dès que le restaurant l’accepte.',
      'ご注文は店舗が受け付けた時点で成立します。',
      'คำสั่งซื้อมีผลเมื่อสาขายืนยันแล้ว',
    ),
  },
  privacy: {
    title: texts('Privacy', 'Confidentialité', 'プライバシー', 'ความเป็นส่วนตัว'),
    text: texts(
      'We keep what we need to bring you your food, and sell none of it.',
      'Nous gardons le nécessaire pour vous servir, et n’en vendons rien.',
      'お届けに必要な情報のみをお預かりします。',
      'เราเก็บข้อมูลเท่าที่จำเป็นและไม่นำไปขาย',
    ),
  },
  nutrition: {
    title: texts('Nutrition and allergens', 'Valeurs nutritives', '栄養とアレルギー', 'โภชนาการ'),
    text: texts(
      'Our kitchens handle wheat, milk, egg, soy, sesame and nuts. Each dish lists its own.',
      'Nos cuisines utilisent blé, lait, œufs, soya, sésame et noix.',
      '厨房では小麦・乳・卵・大豆・ごま・ナッツを扱います。',
      'ครัวของเราใช้ข้าวสาลี นม ไข่ ถั่วเหลือง งา และถั่ว',
    ),
  },
  'about-us': {
    title: texts('Our story', 'Notre histoire', '私たちについて', 'เรื่องราวของเรา'),
    text: texts(
      'Vyn began as a market stall with one pan and a long queue.',
      'Vyn a commencé au marché, avec une poêle et une longue file.',
      'Vynは市場の小さな屋台から始まりました。',
      'Vyn เริ่มจากแผงเล็ก ๆ ในตลาด',
    ),
  },
  careers: {
    title: texts('Work with us', 'Emplois', '採用情報', 'ร่วมงานกับเรา'),
    text: texts(
      'Cooks, riders and hosts: ask at any store.',
      'Cuisine, livraison, accueil : renseignez-vous au restaurant.',
      'お近くの店舗でお尋ねください。',
      'สอบถามได้ที่ทุกสาขา',
    ),
  },
  lumen: {
    title: texts('Lumen'),
    text: texts(
      'Every small coin that you add buys school lunches.',
      'Chaque petit don finance des repas scolaires.',
      'ご寄付は学校給食に役立てられます。',
      'ทุกการบริจาคเป็นอาหารกลางวันให้นักเรียน',
    ),
  },
  faq: {
    title: texts('Questions and answers', 'Questions et réponses', 'よくあるご質問', 'คำถามที่พบบ่อย'),
    text: texts(
      'What customers ask us most.',
      'Ce qu’on nous demande le plus.',
      'お客様からよくいただくご質問です。',
      'สิ่งที่ลูกค้าถามบ่อยที่สุด',
    ),
  },
  message: {
    title: texts('Send us a message', 'Écrivez-nous', 'メッセージを送る', 'ส่งข้อความถึงเรา'),
    text: texts(
      'Write to hello@vyn.example. We answer within a day.',
      'Écrivez à hello@vyn.example. Nous répondons en un jour.',
      'hello@vyn.example までご連絡ください。',
      'ส่งอีเมลมาที่ hello@vyn.example',
    ),
  },
  'recent-experience': {
    title: texts('Your recent visit', 'Votre dernière visite', '最近のご利用', 'การใช้บริการล่าสุด'),
    text: texts(
      'Tell us how it went, and keep your receipt at hand.',
      'Racontez-nous, reçu en main.',
      'レシートをご用意のうえお聞かせください。',
      'เล่าให้เราฟังพร้อมใบเสร็จของคุณ',
    ),
  },
  'gift-cards': {
    title: texts('Gift cards', 'Cartes-cadeaux', 'ギフトカード', 'บัตรของขวัญ'),
    text: texts(
      'Treat somebody to lunch.',
      'Offrez un repas.',
      'おいしい時間を贈りましょう。',
      'มอบมื้ออร่อยให้คนพิเศษ',
    ),
  },
};
