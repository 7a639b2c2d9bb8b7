/** Words of the menu and its products. */
export const productWords = {
  // Catalogues that the menu keeps.
  menu: 'Menu',
  deliveryMenu: 'Delivery-Menu',
  eventCatalogType: 'Event',
  legacyEventCatalogType: 'Event-Menu',
  cateringCatalogType: 'Catering',

  // Kinds of recommendation.
  upsell: 'upsell',
  addons: 'addons',

  veg: 'veg',
  carryBag: 'Carry Bag',
  addLumen: 'Add Lumen',
  featuredProducts: 'Featured Products',
  hidden: 'hidden',
  usd: 'USD',
  all: 'all',
  addtocart: 'addtocart',
} as const;
