import { asset, entry, texts, type Market, type Texts } from '../../authoring';

const tabs: Record<string, Texts> = {
  home: texts('Home', 'Accueil', 'ホーム', 'หน้าหลัก'),
  order: texts('Menu', 'Menu', 'メニュー', 'เมนู'),
  delivery: texts('Delivery', 'Livraison', '配達', 'จัดส่ง'),
  promos: texts('Offers', 'Offres', 'クーポン', 'โปรโมชั่น'),
  rewards: texts('Rewards', 'Récompenses', 'リワード', 'รางวัล'),
  cart: texts('Cart', 'Panier', 'カート', 'ตะกร้า'),
  account: texts('Account', 'Compte', 'アカウント', 'บัญชี'),
  more: texts('More', 'Plus', 'その他', 'เพิ่มเติม'),
};

const icons: Record<string, string> = { order: 'menu', promos: 'offers', rewards: 'offers' };

const trays: Partial<Record<Market['tenantCode'], string[]>> = {
  in: ['home', 'order', 'cart', 'account', 'more'],
  za: ['home', 'order', 'rewards', 'cart', 'more'],
  jp: ['home', 'order', 'delivery', 'promos', 'cart', 'more'],
};

/** The tabs at the bottom of the app, in this order. */
export const navigationTray = ({ tenantCode }: Market) =>
  entry('navigationTray', {
    showLabel: true,
    icons: (trays[tenantCode] ?? ['home', 'order', 'promos', 'cart', 'more']).map((itemId) => {
      const icon = icons[itemId] ?? itemId;
      return entry('navigationIcon', {
        itemId,
        label: tabs[itemId],
        activeIcon: asset(`icons/red/${icon}.svg`),
        defaultIcon: asset(`icons/black/${icon}.svg`),
      });
    }),
  });
