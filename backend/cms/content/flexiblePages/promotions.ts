/*
 * Puts together the promotions page from touts and coupon lists. Small builders make the touts,
 * and `promotions` sets the order of the modules. Its flag moves a single module: the members'
 * coupons come first when it is true, and otherwise third, after the welcome and the deals of the
 * week. The page has six modules either way, because the fallback touts hang on the coupon lists
 * that they replace and are not modules themselves.
 */
import { texts } from '../../authoring';
import {
  couponList,
  cta,
  ctaList,
  headline,
  page,
  pictogram,
  subHeadline,
  text,
  tout,
} from './elements';

/**
 * Shared by the welcome and by the tout for members without coupons; both lead to the menu.
 */
const order = texts('Order now', 'Commander', '今すぐ注文', 'สั่งเลย');
const signIn = texts('Sign in', 'Se connecter', 'ログイン', 'เข้าสู่ระบบ');
const join = texts('Join for free', 'S’inscrire gratuitement', '無料で会員登録', 'สมัครฟรี');

/**
 * Without a `title` this tout gets no tab on the page. Its button keeps the default type, Primary.
 */
const welcome = () =>
  tout('This week', {
    colors: ['Primary Red', 'White'],
    column1: [
      pictogram('dishes/classic-burger.webp'),
      subHeadline(texts('This week', 'Cette semaine', '今週のおすすめ', 'สัปดาห์นี้')),
      headline(
        texts('Hot deals, hotter food', 'Offres brûlantes', 'お得な一皿', 'ดีลร้อน ๆ อาหารร้อนกว่า'),
      ),
      text(
        texts(
          'Pick a deal, add it to your order and collect it while it is hot.',
          'Choisissez une offre, ajoutez-la à votre commande et régalez-vous pendant que c’est chaud.',
          'クーポンを選んで、できたてをどうぞ。',
          'เลือกดีล เพิ่มลงในคำสั่งซื้อ แล้วรับอาหารร้อน ๆ ได้เลย',
        ),
      ),
      cta(order, '/menu'),
    ],
  });

/**
 * Stands in for the members' coupons while nobody is signed in. Picture and headline are in the
 * first column, the text and buttons in the second. Signing in is the primary button here, whereas
 * the invitation among the rewards pages puts joining first.
 */
const forGuests = () =>
  tout('Members get more', {
    title: texts('For members', 'Pour les membres', '会員特典', 'สำหรับสมาชิก'),
    colors: ['Brand Black', 'Dark'],
    column1: [
      pictogram('emoji/gift.webp'),
      headline(
        texts('Members get more', 'Plus pour les membres', '会員だけの特典', 'สมาชิกได้มากกว่า'),
      ),
    ],
    column2: [
      text(
        texts(
          'Sign in for deals that are yours alone, and a treat on your birthday.',
          'Connectez-vous pour des offres rien qu’à vous et une surprise à votre anniversaire.',
          'ログインすると、あなただけのクーポンとお誕生日の特典が届きます。',
          'เข้าสู่ระบบเพื่อรับดีลเฉพาะคุณ พร้อมของขวัญในวันเกิด',
        ),
      ),
      ctaList(
        cta(signIn, '/signin'),
        cta(join, '/signup', 'Secondary'),
        cta(
          texts('How it works', 'Comment ça marche', 'しくみを見る', 'ดูวิธีใช้งาน'),
          '/how-it-works',
          'Text Link',
        ),
      ),
    ],
  });

/**
 * Takes the place of the same list for members who are signed in but have no coupons. Its title
 * gives it a tab, as the guests' version has, and its button is Secondary, unlike the one in the
 * welcome.
 */
const nothingYet = () =>
  tout('Next reward', {
    title: texts('Your rewards', 'Vos récompenses', 'あなたの特典', 'รางวัลของคุณ'),
    colors: ['Warm Gray', 'White'],
    column1: [
      pictogram('emoji/trophy.webp'),
      headline(
        texts(
          'Your next reward is close',
          'Bientôt une récompense',
          '次の特典まであと少し',
          'รางวัลถัดไปใกล้แล้ว',
        ),
      ),
      text(
        texts(
          'Order once more and we will have something for you.',
          'Encore une commande et nous aurons quelque chose pour vous.',
          'あと1回のご注文で、特典をお届けします。',
          'สั่งอีกครั้งเดียว เรามีของรางวัลให้คุณ',
        ),
      ),
      cta(order, '/menu', 'Secondary'),
    ],
  });

/**
 * The fallback of the last list, the one of type Loyalty, for members who have not joined the
 * programme. The ten stars are plain text in four languages, not a value that anything here
 * computes from, so a change has to be made in each of them.
 */
const programme = () =>
  tout('Programme', {
    title: texts('Stars', 'Étoiles', 'スター', 'ดาวสะสม'),
    colors: ['White', 'Primary Red'],
    column1: [
      pictogram('emoji/star.webp'),
      headline(
        texts('Every meal counts', 'Chaque repas compte', '食べるたびに、うれしい', 'ทุกมื้อมีค่า'),
      ),
      text(
        texts(
          'Collect a star with each order. Ten stars are a meal on us.',
          'Une étoile par commande. Dix étoiles, et le repas est offert.',
          'ご注文ごとに星を1つ。10個でお食事を1回プレゼント。',
          'รับดาวทุกครั้งที่สั่ง ครบ 10 ดวงแลกฟรีหนึ่งมื้อ',
        ),
      ),
      cta(texts('How it works', 'Comment ça marche', 'しくみを見る', 'ดูวิธีใช้งาน'), '/how-it-works'),
    ],
  });

/**
 * The quotes are plain on purpose of the placeholder: `${user.givenName}` must leave here as text,
 * to be filled in later. In a template literal, JavaScript would look for a variable `user` while
 * building the page. Both fallbacks are built along with the list, so one answer carries all three
 * cases.
 */
const forMembers = () =>
  couponList({
    title: texts(
      'Just for you, ${user.givenName}',
      'Rien que pour vous, ${user.givenName}',
      '${user.givenName}さんだけの特典',
      'เฉพาะคุณ ${user.givenName}',
    ),
    promoType: 'Private',
    layout: 'Horizontal',
    backgroundStyle: 'Dark',
    pictogram: 'emoji/gift.webp',
    unauthenticatedFallback: forGuests(),
    emptyFallback: nothingYet(),
  });

/** The page of the promotions tab: every kind of module, each at its best. */
export const promotions = (beginsWithMembers: boolean) =>
  page(
    'promo-landing-page',
    ...(beginsWithMembers ? [forMembers()] : []),
    welcome(),
    couponList({
      title: texts('Deals of the week', 'Offres de la semaine', '今週のクーポン', 'ดีลประจำสัปดาห์'),
      description: texts(
        'Five favourites, one swipe away.',
        'Cinq favoris à portée de doigt.',
        '人気の5品をスワイプでチェック。',
        '5 เมนูโปรด แค่ปัดดู',
      ),
      promoType: 'Public',
      layout: 'Single',
    }),
    ...(beginsWithMembers ? [] : [forMembers()]),
    couponList({
      title: texts('All deals', 'Toutes les offres', 'すべてのクーポン', 'ดีลทั้งหมด'),
      promoType: 'Public',
      layout: 'List',
    }),
    couponList({
      title: texts(
        'Burgers for less',
        'Burgers à petit prix',
        'お手頃バーガー',
        'เบอร์เกอร์ราคาเบา ๆ',
      ),
      promoType: 'Menu',
      category: 'burgers',
      layout: 'Horizontal',
    }),
    couponList({
      title: 'Loyalty',
      promoType: 'Loyalty',
      layout: 'List',
      nonLoyalizedFallback: programme(),
    }),
  );
