import { entry, texts, type Market } from '../../authoring';
import { linkRow } from './links';

const findStore = () =>
  linkRow({
    icon: 'store',
    linkId: 'findavyn',
    text: texts('Find a Vyn', 'Trouver un Vyn', '店舗を探す', 'ค้นหาสาขา Vyn'),
  });
/** Australia has no rules for card numbers, so no balance could be checked there. */
const giftCards = ({ tenantCode }: Market) => (tenantCode === 'au' ? [] : [giftCardRow()]);
const giftCardRow = () =>
  linkRow({
    icon: 'gift-card',
    linkId: 'Gift Cards',
    text: texts('Gift cards', 'Cartes-cadeaux', 'ギフトカード', 'บัตรของขวัญ'),
  });
const offers = () =>
  linkRow({
    icon: 'offers',
    linkId: 'Offers & Deals',
    text: texts('Offers and deals', 'Offres et promotions', 'お得情報', 'ข้อเสนอและดีล'),
  });
const nutrition = () =>
  linkRow({
    icon: 'nutrition',
    externalurl: 'nutrition',
    text: texts('Nutrition and allergens', 'Valeurs nutritives', '栄養とアレルギー', 'โภชนาการ'),
  });
const support = () =>
  linkRow({
    icon: 'help',
    linkId: 'support',
    text: texts('Help', 'Aide', 'ヘルプ', 'ช่วยเหลือ'),
  });

/** The rows of the More screen, for guests and for members, and those below them. */
export const header = (market: Market) =>
  entry('header', {
    headerSection: [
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
      entry('headerSection', {
        category: 'guest',
        links: [
          findStore(),
          offers(),
          ...giftCards(market),
          nutrition(),
          linkRow({
            icon: 'orders',
            linkId: 'Order Lookup',
            text: texts('Find an order', 'Trouver une commande', '注文を探す', 'ค้นหาคำสั่งซื้อ'),
          }),
          support(),
        ],
      }),
      entry('headerSection', {
        category: 'member',
        links: [
          linkRow({
            icon: 'account',
            linkId: 'account',
            text: texts('My account', 'Mon compte', 'アカウント', 'บัญชีของฉัน'),
          }),
          linkRow({
            icon: 'orders',
            linkId: 'orderHistory',
            text: texts('Order history', 'Mes commandes', '注文履歴', 'ประวัติการสั่งซื้อ'),
          }),
          linkRow({
            icon: 'favourites',
            linkId: 'favouriteorder',
            text: texts('Favourites', 'Favoris', 'お気に入り', 'รายการโปรด'),
          }),
          findStore(),
          offers(),
          ...giftCards(market),
          nutrition(),
          support(),
        ],
      }),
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
        icon: 'terms',
        externalurl: 'terms',
        title: 'TermsOfUseLink',
        text: texts('Terms of use', 'Conditions d’utilisation', '利用規約', 'ข้อกำหนดการใช้งาน'),
      }),
      linkRow({
        icon: 'privacy',
        externalurl: 'privacy',
        title: 'PrivacyPolicyLink',
        text: texts('Privacy', 'Confidentialité', 'プライバシー', 'ความเป็นส่วนตัว'),
      }),
      linkRow({
        icon: 'cookie',
        linkId: 'cookiesettings',
        text: texts('Consent settings', 'Témoins', '同意設定', 'การตั้งค่าความยินยอม'),
      }),
      // Found by this very text in every language.
      linkRow({ icon: 'favourites', externalurl: 'lumen', text: 'Add Lumen' }),
    ],
  });
