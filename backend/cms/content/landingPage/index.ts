import { asset, type Content, entry, type Market } from '../../authoring';
import * as blocks from './blocks';
import { campaigns } from './campaigns';

/** The home page: one list of blocks for each kind of customer, who need different things first. */
function variants({ tenantCode }: Market) {
  const [first, ...others] = campaigns[tenantCode];
  const start = blocks.startOrder();
  const change = blocks.changeOrder();
  const welcome = blocks.appBlock('Welcome Message');
  const again = blocks.appBlock('Order it again');
  const menu = blocks.appBlock('Browser Categories');
  const offers = blocks.appBlock('Offers and Deals');
  const favourites = blocks.appBlock('Recommendation');
  const carousel = blocks.carousel([first, ...others]);
  const offer = blocks.offerOfTheMonth(first);
  const cards = blocks.contentCards();
  const ways = blocks.waysToOrder();
  const gifts = blocks.giftCards();
  const promises = blocks.promises();
  const join = blocks.joinUs();
  const rewards = tenantCode === 'za' ? [blocks.rewards(), blocks.signInBanner()] : [];
  const [choose, switchOver] = [false, true].map((isLocalized) =>
    tenantCode === 'in' ? [blocks.orderTypePicker(isLocalized)] : [],
  );

  return {
    nonlocalizedguest: [start, carousel, ...choose, menu, ways, join, ...rewards, gifts, promises],
    localizedguest: [
      change,
      carousel,
      menu,
      ...switchOver,
      offers,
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
      ...choose,
      menu,
      offers,
      cards,
      gifts,
      promises,
    ],
    localizedAuthenticated: [
      change,
      welcome,
      carousel,
      again,
      favourites,
      menu,
      ...switchOver,
      offers,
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

const withTaxIdentity = (market: Market) =>
  Object.fromEntries(
    Object.entries(variants(market)).map(([user, shown]) => [user, [...shown, taxIdentity()]]),
  );

export const landingPage: Content = (market) => [
  entry('landingPage', {
    title: 'Home',
    channel: 'app',
    pageType: 'HomePage',
    ...(market.tenantCode === 'jp' ? withTaxIdentity(market) : variants(market)),
    smartBanner: entry('smartBanner', {
      pages: ['cart'],
      bannerImage: asset('scenes/dessert.webp'),
      externalUrl: '/menu',
    }),
    seoStructureData: entry('seoStructureData', { name: 'Vyn' }),
  }),
];
