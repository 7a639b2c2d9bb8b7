/*
 * Builds the tab bar by taking the market's own list of tab ids, or the usual one, and turning
 * each id into a label, a red active icon and a black inactive one.
 */
import { asset, entry, texts, type Market, type Texts } from '../../authoring';

/**
 * Keyed by the ids in `usual` and `trays`. The key type is a plain string, so a misspelt id there
 * would leave its tab without a label.
 */
const tabs: Record<string, Texts> = {
  home: texts('Home', 'Accueil', 'ホーム', 'หน้าหลัก'),
  order: texts('Menu', 'Menu', 'メニュー', 'เมนู'),
  delivery: texts('Delivery', 'Livraison', '配達', 'จัดส่ง'),
  promos: texts('Offers', 'Offres', 'クーポン', 'โปรโมชัน'),
  rewards: texts('Rewards', 'Récompenses', 'リワード', 'รางวัล'),
  cart: texts('Cart', 'Panier', 'カート', 'ตะกร้า'),
  account: texts('Account', 'Compte', 'アカウント', 'บัญชี'),
  more: texts('More', 'Plus', 'その他', 'เพิ่มเติม'),
};

/**
 * Lists only the tabs whose icon file is not named after their id.
 */
const icons: Record<string, string> = { order: 'menu', promos: 'offers', rewards: 'offers' };

/** The icon of a tab in front and in the back. */
function iconsOf(itemId: string): [active: string, inactive: string] {
  // Cart is the one tab whose shape changes as well as its colour.
  if (itemId === 'cart') return ['cart-filled', 'cart'];
  // 'rewards' gives 'offers', while 'home' is not listed and stays 'home'.
  const icon = icons[itemId] ?? itemId;
  return [icon, icon];
}

const usual = ['home', 'order', 'promos', 'cart', 'more'];
/**
 * Markets without a list here fall back to `usual`.
 */
const trays: Partial<Record<Market['tenantCode'], string[]>> = {
  in: ['home', 'order', 'cart', 'account', 'more'],
  za: ['home', 'order', 'rewards', 'cart', 'more'],
  jp: ['home', 'order', 'delivery', 'promos', 'cart', 'more'],
};

/** The tabs at the bottom of the app, in this order. */
export const navigationTray = (market: Market) =>
  entry('navigationTray', {
    showLabel: true,
    icons: (trays[market.tenantCode] ?? usual).map((itemId) => {
      const [active, inactive] = iconsOf(itemId);
      return entry('navigationIcon', {
        itemId,
        label: tabs[itemId],
        activeIcon: asset(`icons/red/${active}.svg`),
        defaultIcon: asset(`icons/black/${inactive}.svg`),
      });
    }),
  });
