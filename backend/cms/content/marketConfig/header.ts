/*
 * Builds the link rows for guests and members, the sign-in banner, the brand pages, the loyalty
 * colours and the legal rows below. Small functions make the rows, so that one such as `nutrition`
 * can stand in both lists with the same wording. The market changes two things: Australia gets no
 * gift card row, and Canadian guests get an account row and their own link ids for the store
 * finder and help. The order of the arrays is the order of the sections and rows.
 */
import { sharedConstants } from '@/config/sharedConstants';

import { pages } from '../../../site/pages';
import { entry, texts, type Market } from '../../authoring';
import { linkRow } from './links';

/**
 * Stands in the member list of every market, but in the guest list of Canada only.
 */
const account = () =>
  linkRow({
    linkId: 'account',
    text: texts('My account', 'Mon compte', 'アカウント', 'บัญชีของฉัน'),
  });
/**
 * The default also applies when `undefined` is passed, which `header` relies on: guests outside
 * Canada get 'findavyn', as members do everywhere.
 */
const findStore = (linkId = 'findavyn') =>
  linkRow({
    linkId,
    text: texts('Find a Vyn', 'Trouver un Vyn', '店舗を探す', 'ค้นหาสาขา Vyn'),
  });
/** Australia has no rules for card numbers, so no balance can be checked there. */
const giftCards = ({ tenantCode }: Market) => (tenantCode === 'au' ? [] : [giftCardRow()]);
/**
 * `giftCards` names this function before it is defined. That works because the call happens only
 * when `header` runs, after the module has loaded.
 */
const giftCardRow = () =>
  linkRow({
    linkId: 'Gift Cards',
    text: texts('Gift cards', 'Cartes-cadeaux', 'ギフトカード', 'บัตรของขวัญ'),
  });
/**
 * The id is one fixed string, spaces and ampersand included; only the text changes with the
 * language.
 */
const offers = () =>
  linkRow({
    linkId: 'Offers & Deals',
    text: texts('Offers and deals', 'Offres et promotions', 'クーポン', 'โปรโมชัน'),
  });
/**
 * Has no `linkId`, so the app opens the address instead of acting on an id.
 */
const nutrition = () =>
  linkRow({
    externalurl: '/nutrition/true',
    text: texts('Nutrition and allergens', 'Valeurs nutritives', '栄養とアレルギー', 'โภชนาการ'),
  });
/**
 * Works like `findStore`: guests in Canada get the id from `sharedConstants`, while members get
 * 'support' there too.
 */
const support = (linkId = 'support') =>
  linkRow({
    linkId,
    text: texts('Help', 'Aide', 'ヘルプ', 'ช่วยเหลือ'),
  });

/**
 * Each name in the list is used twice, as the key into `pages` and as the path: 'careers' takes
 * its text from `pages.careers.title` and leads to /careers/true. A name that `pages` does not
 * hold would throw on `.title` while the content is being built.
 */
const brandPages = () =>
  entry('headerSection', {
    category: texts('About Vyn', 'À propos de Vyn', 'Vynについて', 'เกี่ยวกับ Vyn'),
    links: ['about-us', 'careers', 'food-donation'].map((page) =>
      linkRow({ text: pages[page].title, externalurl: `/${page}/true` }),
    ),
  });

/** The rows of the More screen and those below them. A guest's stand first, a member's second. */
export const header = (market: Market) =>
  entry('header', {
    headerSection: [
      entry('headerSection', {
        category: 'guest',
        links: [
          ...(market.tenantCode === 'ca' ? [account()] : []),
          findStore(market.tenantCode === 'ca' ? sharedConstants.findVynLink : undefined),
          offers(),
          ...giftCards(market),
          nutrition(),
          linkRow({
            linkId: 'Order Lookup',
            text: texts('Find an order', 'Trouver une commande', '注文を探す', 'ค้นหาคำสั่งซื้อ'),
          }),
          support(market.tenantCode === 'ca' ? sharedConstants.helpPageLink : undefined),
        ],
      }),
      entry('headerSection', {
        category: 'member',
        links: [
          account(),
          linkRow({
            linkId: 'orderHistory',
            text: texts('Order history', 'Mes commandes', '注文履歴', 'ประวัติการสั่งซื้อ'),
          }),
          linkRow({
            linkId: 'favouriteorder',
            text: texts('Favourites', 'Favoris', 'お気に入り', 'รายการโปรด'),
          }),
          nutrition(),
          findStore(),
          offers(),
          ...giftCards(market),
          support(),
        ],
      }),
      entry('headerSection', {
        bannerType: 'LoginOrRegister',
        bannerText: texts(
          'Sign in for favourites and faster orders',
          'Connectez-vous pour commander plus vite',
          'ログインすると、ご注文がもっと早く',
          'เข้าสู่ระบบเพื่อสั่งได้เร็วขึ้น',
        ),
        buttonText: texts('Sign in', 'Se connecter', 'ログイン', 'เข้าสู่ระบบ'),
      }),
      brandPages(),
    ],
    accountLoyaltyColors: entry('loyaltyColors', {
      loyaltyColors: [
        entry('loyaltyColor', { rank: 'regular', colorValue: '#e4002b' }),
        entry('loyaltyColor', { rank: 'bronze', colorValue: '#a66826' }),
        entry('loyaltyColor', { rank: 'silver', colorValue: '#c7ced2' }),
        entry('loyaltyColor', { rank: 'gold', colorValue: '#f6bd41' }),
        entry('loyaltyColor', { rank: 'platinum', colorValue: '#a1d6ed' }),
      ],
    }),
    subHeaderSection: [
      linkRow({
        externalurl: '/terms/true',
        title: 'TermsOfUseLink',
        text: texts('Terms of use', 'Conditions d’utilisation', '利用規約', 'ข้อกำหนดการใช้งาน'),
      }),
      linkRow({
        externalurl: '/privacy/true',
        title: 'PrivacyPolicyLink',
        text: texts('Privacy', 'Confidentialité', 'プライバシー', 'ความเป็นส่วนตัว'),
      }),
      linkRow({
        linkId: 'cookiesettings',
        text: texts('Consent settings', 'Témoins', '同意設定', 'การตั้งค่าความยินยอม'),
      }),
      // The app finds this row by this text, in every language.
      linkRow({ externalurl: '/lumen', text: 'Add Lumen' }),
    ],
  });
