/*
 * Builds the blocks of the home page, one entry for each call, and leaves their order to the page,
 * which may put the same result into several of its lists. Most blocks are the same for all
 * countries, since `texts` carries the languages. The exceptions are the order type picker, which
 * depends on whether the customer is localized, and the promises, whose button depends on the
 * country. Buttons come from one helper that spreads its target in unchanged, so the key a caller
 * writes is the key the entry gets.
 */
import type { TenantCode } from '../../../shared/tenants';
import { asset, entry, type Entry, image, texts, type Texts } from '../../authoring';
import { orderNow } from './slides';

/*
 * Blocks of the home page. The app finds some of them by their `name` or `title`: these texts stay
 * as they are in every language.
 */

const button = (buttonText: Texts, target: Record<string, string> = {}) =>
  entry('button', { buttonText, ...target });

/** The bar that leads a customer without a store to one. */
export const startOrder = () =>
  entry('disposition', {
    title: 'APP - Disposition - Start Order',
    headline: [
      entry('dispositionHeadline', {
        headline: texts(
          'Delivery or pickup?',
          'Livraison ou cueillette?',
          '受け取り方法は？',
          'ให้ส่งหรือมารับเอง',
        ),
      }),
    ],
    supportedDispositions: [
      entry('dispositionOption', {
        buttonText: texts('Start order', 'Commencer', '注文をはじめる', 'เริ่มสั่ง'),
      }),
    ],
  });

/** The bar that shows where the order goes. */
export const changeOrder = () => entry('disposition', { name: 'APP - Disposition - Change' });

/**
 * Without a second argument the sub-headline is an empty string. `orderTypePicker` uses that for
 * its first headline, 'Order types', which is there to put the wording for the customer in second
 * place. Plain strings give one wording for all languages; the home page uses the picker in India
 * only.
 */
const pickerHeadline = (title: Texts | string, subHeadline: Texts | string = '') =>
  entry('dispositionHeadline', { headline: title, subHeadline });

/** The order types as buttons on the page itself. The app shows the second headline. */
export const orderTypePicker = (isLocalized: boolean) =>
  entry('disposition', {
    title: isLocalized ? 'Disposition - Localized' : 'Disposition - Non-Localized',
    headline: [
      pickerHeadline('Order types'),
      isLocalized
        ? pickerHeadline('Change of plan?', 'Have it brought, take it along or stay for a while.')
        : pickerHeadline('How would you like it?', 'Pick one, and we find the nearest kitchen.'),
    ],
    supportedDispositions: Object.entries({
      delivery: 'Delivery',
      pickup: 'Pickup',
      'dine-in': 'Eat in',
    }).map(([dispositionType, buttonText]) =>
      entry('dispositionOption', { dispositionType, buttonText }),
    ),
  });

/** Blocks that the app fills by itself. */
export const appBlock = (
  name:
    | 'Browser Categories'
    | 'Offers and Deals'
    | 'Recommendation'
    | 'Order it again'
    | 'Welcome Message',
) => entry('orderServComponent', { name, title: name });

/**
 * Holds no cards itself, only the name of their location. The home page leaves it out for guests
 * who have no store yet.
 */
export const contentCards = () =>
  entry('fctPageModuleContentCardList', { contentCardLocation: 'HOME_A' });

/** The menu shows the platter's former price beside today's. */
export const offerOfTheMonth = () => {
  // Used three times below, as the text and along with both pictures, so that the three agree in
  // every language.
  const headline = texts('Offer of the month', 'L’offre du mois', '今月のおすすめ', 'ดีลประจำเดือน');
  return entry('limitedTimeOffers', {
    promoRewardsImageMobile: asset('scenes/offers.webp', headline),
    headline,
    description: texts(
      'A platter for four, for less',
      'Un plateau pour quatre, à prix doux',
      '4人で囲む、お得なプレート',
      'จานใหญ่สำหรับ 4 คน ราคาเบา ๆ',
    ),
    mobileImage: asset('scenes/platter.webp', headline),
    button: button(orderNow, { url: '/menu/chicken/' }),
  });
};

/** Two ways to the food, each with the button that begins it. */
export const waysToOrder = () =>
  entry('routingComponent', {
    title: 'Ways to order',
    routingContent: [
      way(
        'delivery',
        texts('We bring it', 'On vous livre', 'お届けします', 'เราไปส่งให้'),
        button(texts('See the menu', 'Voir le menu', 'メニューを見る', 'ดูเมนู'), { url: '/menu' }),
      ),
      way(
        'pickup',
        texts('Skip the queue', 'Évitez la file', '並ばず受け取り', 'ไม่ต้องต่อคิว'),
        findAStore(),
      ),
    ],
  });

/**
 * `picture` is the bare file name of a scene: 'delivery' becomes `scenes/delivery.webp`. The
 * headline serves as the text and also goes along with the picture. `waysToOrder` stands above
 * this constant and can use it only because it is called after the module has loaded; calling it
 * while the module loads would throw.
 */
const way = (picture: string, headline: Texts, next: Entry): Entry =>
  entry('routingContent', {
    headline,
    background: 'Dark',
    mobileImage: asset(`scenes/${picture}.webp`, headline),
    displayButton: true,
    button: next,
  });

/**
 * The button gets no target, so its entry holds nothing but the text. The home page shows this
 * block to guests only, with or without a store.
 */
export const joinUs = () =>
  entry('crmSignUp', {
    headline: texts('Join Vyn', 'Rejoignez Vyn', 'Vyn会員になろう', 'เป็นสมาชิก Vyn'),
    subHeadline: texts(
      'Deals of your own, faster orders and a treat on your birthday.',
      'Des offres à vous, des commandes plus rapides et une surprise à votre anniversaire.',
      'あなただけのクーポン、かんたん注文、お誕生日の特典。',
      'ดีลเฉพาะคุณ สั่งได้เร็วขึ้น และของขวัญวันเกิด',
    ),
    mobileImage: asset('emoji/party.webp'),
    icon: image('icons/white/logo.svg', 'Vyn'),
    button: button(texts('Join for free', 'S’inscrire', '無料で会員登録', 'สมัครฟรี')),
  });

/**
 * The home page shows this in every list but the one for guests who already have a store.
 */
export const giftCards = () =>
  entry('giftCard', {
    headline: texts('Gift cards', 'Cartes-cadeaux', 'ギフトカード', 'บัตรของขวัญ'),
    subHeadline: texts(
      'Give a good meal',
      'Offrez un bon repas',
      'おいしさを贈ろう',
      'ส่งมื้ออร่อยเป็นของขวัญ',
    ),
    description: texts(
      'In their inbox within a minute.',
      'Dans leur boîte de réception en une minute.',
      '1分でメールにお届けします。',
      'ถึงอีเมลภายในหนึ่งนาที',
    ),
    image: asset('scenes/gift-card.webp'),
    button: button(texts('Send one', 'En offrir une', '贈る', 'ส่งเลย'), {
      externalurl: '/gift-cards',
    }),
  });

/**
 * `icon` is the bare name of an emoji picture: 'fire' becomes `emoji/fire.webp`. The category is
 * both the caption and the text that goes with the picture.
 */
const promise = (category: Texts, icon: string) =>
  entry('brandIcon', { category, mobileImage: asset(`emoji/${icon}.webp`, category) });

/**
 * Serves as the button of the pickup way and as the fallback in `promises`, so a change here shows
 * in both blocks.
 */
const findAStore = () =>
  button(texts('Find a store', 'Trouver un restaurant', '店舗を探す', 'ค้นหาสาขา'), {
    url: '/find-store',
  });

/**
 * Countries with a button of their own; those missing here fall back in `promises`. The values are
 * functions, so only the button of the country asked for is built. They also put off the use of
 * `button` until a page is made.
 */
const brandButtons: Partial<Record<TenantCode, () => Entry>> = {
  ca: () => button(texts('See our offers', 'Voir nos offres'), { url: '/promos-rewards' }),
  in: () => button(texts('Try a bowl'), { url: '/menu/bowls' }),
  jp: () => button(texts('About us', undefined, '私たちについて'), { externalUrl: '/about-us' }),
};

/**
 * The headline and the three icons are the same everywhere; only the button varies. For 'ca' the
 * lookup finds a function and calls it, which gives the link to the offers. For 'au' it finds
 * none, `?.()` gives `undefined`, and `??` puts the store finder in its place.
 */
export const promises = (tenantCode: TenantCode) =>
  entry('brand', {
    headline: texts(
      'Made fresh, every time',
      'Fait frais, chaque fois',
      'いつでも、できたて',
      'ทำสดใหม่ทุกครั้ง',
    ),
    icon: [
      promise(texts('Cooked to order', 'Cuit à la commande', 'ご注文後に調理', 'ปรุงเมื่อสั่ง'), 'fire'),
      promise(texts('Local produce', 'Produits d’ici', '地元の食材', 'วัตถุดิบท้องถิ่น'), 'seedling'),
      promise(texts('Here for you', 'Près de chez vous', 'あなたの街に', 'ใกล้บ้านคุณ'), 'pin'),
    ],
    button: brandButtons[tenantCode]?.() ?? findAStore(),
  });

/** The app finds it by its title, and shows it above the rewards of guests. */
export const signInBanner = () =>
  entry('signInBanner', {
    title: 'SignInVynAPP',
    headingText: texts(
      'Sign in to start collecting',
      'Connectez-vous pour accumuler',
      'ログインして特典を集めよう',
      'เข้าสู่ระบบเพื่อเริ่มสะสม',
    ),
    bgImage: asset('scenes/rewards-aside.webp'),
  });

/** The rewards programme fills it by itself, but for the story that invites to join. */
export const rewards = () => {
  // The order of the names is the order of the cards, and each name must match a poster:
  // 'missions' needs `posters/story-missions.webp`.
  const cards = ['missions', 'rewards', 'sharing'].map((name) =>
    entry('rewardsStoryCard', { appCardImage: asset(`posters/story-${name}.webp`) }),
  );
  // The carousel has a single story that holds all three cards. The home page asks for this block
  // in South Africa only.
  return entry('vynRewardsComponent', {
    title: 'Rewards',
    carousel: [entry('rewardsStory', { cards })],
  });
};
