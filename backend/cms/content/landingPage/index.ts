import { asset, type Content, entry, type Market } from '../../authoring';
import { brandPages, revampedRewards, singleBanners } from './banners';
import { externalFaqLink } from '../help';
import * as blocks from './blocks';
import { campaigns } from './campaigns';
import * as slides from './slides';

/** The home page: one list of blocks for each kind of customer, who need different things first. */
function variants({ tenantCode }: Market) {
  const start = blocks.startOrder();
  const change = blocks.changeOrder();
  const welcome = blocks.appBlock('Welcome Message');
  const again = blocks.appBlock('Order it again');
  const menu = blocks.appBlock('Browser Categories');
  const offers = blocks.appBlock('Offers and Deals');
  const favourites = blocks.appBlock('Recommendation');
  const carousel = slides.carousel(tenantCode, campaigns[tenantCode]);
  const offer = blocks.offerOfTheMonth();
  const cards = blocks.contentCards();
  const ways = blocks.waysToOrder();
  const gifts = blocks.giftCards();
  const promises = blocks.promises(tenantCode);
  const join = blocks.joinUs();
  const programme = tenantCode === 'za' ? [blocks.rewards()] : [];
  const rewards = tenantCode === 'za' ? [...programme, blocks.signInBanner()] : [];
  const dishes = slides.firstDishes(tenantCode);
  // Australia has no menu before there is a store.
  const anyMenu = tenantCode === 'au' ? dishes : [...dishes, menu];
  const stories = tenantCode === 'ca' ? singleBanners() : tenantCode === 'jp' ? brandPages() : [];
  const revamped = revampedRewards();
  const [choose, switchOver] = [false, true].map((isLocalized) =>
    tenantCode === 'in' ? [blocks.orderTypePicker(isLocalized)] : [],
  );

  return {
    nonlocalizedguest: [
      start,
      welcome,
      carousel,
      ...choose,
      ...anyMenu,
      ...stories,
      ...revamped,
      ways,
      join,
      ...rewards,
      gifts,
      offer,
      promises,
    ],
    localizedguest: [
      change,
      carousel,
      menu,
      ...switchOver,
      ...stories,
      offers,
      ...revamped,
      cards,
      offer,
      join,
      ...rewards,
      promises,
    ],
    nonlocalizedauthenticated: [
      start,
      welcome,
      carousel,
      again,
      ...programme,
      ...choose,
      ...anyMenu,
      ...stories,
      offers,
      ...revamped,
      cards,
      offer,
      gifts,
      promises,
    ],
    localizedAuthenticated: [
      change,
      welcome,
      carousel,
      again,
      ...programme,
      favourites,
      menu,
      ...switchOver,
      ...stories,
      offers,
      ...revamped,
      cards,
      offer,
      gifts,
    ],
  };
}

/** Receipts read it from the home page, which does not draw it. */
const taxIdentity = () =>
  entry('storeTaxId', {
    title: 'Store tax id',
    storeTaxId: 'T1000000000001',
    oldTaxId: 'T1000000000001',
    taxId: 'T2000000000002',
    taxIdChangeDate: '2025-04-01',
  });

/** What a country's home page holds for other pages. */
const notDrawn = ({ tenantCode }: Market) => [
  ...(tenantCode === 'jp' ? [taxIdentity()] : []),
  ...(tenantCode === 'th' ? [externalFaqLink()] : []),
];

const blocksByUser = (market: Market) =>
  Object.fromEntries(
    Object.entries(variants(market)).map(([user, shown]) => [
      user,
      [...shown, ...notDrawn(market)],
    ]),
  );

export const landingPage: Content = (market) => [
  entry('landingPage', {
    title: 'Home',
    channel: 'app',
    pageType: 'HomePage',
    ...blocksByUser(market),
    smartBanner: entry('smartBanner', {
      // The texts are part of the picture, in English. Where a marketing card can also appear in
      // the cart, both together would push the food off the screen.
      pages: ['au', 'za'].includes(market.tenantCode) ? ['cart'] : [],
      bannerImage: asset(`posters/sweet-ending${market.tenantCode === 'au' ? '-au' : ''}.webp`),
      externalUrl: '/menu/sweets',
    }),
    seoStructureData: entry('seoStructureData', { name: 'Vyn' }),
  }),
];
