/*
 * Turns short `Slide` records into the full marketing entries of the home page, both for the
 * carousel and for the grids of dishes. Both paths end in `slide`, which fills in the usual
 * fields, numbers the entry by its place in the list and lays the record's own `fields` on top.
 * Dish tiles first pass through `dishTile`, which looks up the dish and its price for the tenant.
 * `orderNow` and `analyticsOf` also serve the other blocks of the page.
 */
import { itemIdsOf, sections } from '../../../catalogue/dishes';
import { priceIn } from '../../../catalogue/prices';
import { type TenantCode, tenantRecord } from '../../../shared/tenants';
import { asset, entry, texts, type Texts } from '../../authoring';

export const orderNow = texts('Order now', 'Commander', '今すぐ注文', 'สั่งเลย');

/**
 * `link` has three cases: left out, the slide leads to '/menu'; empty, it gets no `onClick`;
 * otherwise it leads where the text says.
 */
export interface Slide {
  /**
   * The bare name of the scene, which also goes into the slide's id, name and analytics.
   */
  picture: string;
  headline: Texts | string;
  subHeadline: Texts | string;
  /** Empty for none. */
  link?: string;
  background?: 'Dark' | 'Light';
  /** Laid over the usual fields. */
  fields?: Record<string, unknown>;
}

/** Campaigns last for years here, so that the page is never empty. */
const running = { startDate: '2026-01-01T00:00+00:00', endDate: '2036-01-01T00:00+00:00' };

/**
 * `slot` tells places apart, `name` the promotion: 'grill' gives the id 'promo-grill'. The
 * location is fixed, so this suits the home page only.
 */
export const analyticsOf = (name: string, slot: string) =>
  entry('promotionAnalytics', {
    promotion_name: name,
    promotion_id: `promo-${name}`,
    creative_name: name,
    creative_slot: slot,
    location_id: 'home',
  });

/**
 * `fields` comes last, so it can replace any field above, including the dates, the name and the
 * picture. The index keeps ids apart when a picture is used twice: in South Africa
 * 'crispy-chicken' appears as `crispy-chicken-1` and `crispy-chicken-6`. The analytics slot counts
 * from one, so those two are 'hero-2' and 'hero-7'.
 */
const slide = ({ picture, link = '/menu', fields, ...words }: Slide, index: number) =>
  entry('marketingHero', {
    ...running,
    id: `${picture}-${index}`,
    name: picture,
    title: words.headline,
    headline: words.headline,
    subHeadline: words.subHeadline,
    subHeadlineTextSize: 'Medium',
    background: words.background ?? 'Light',
    textColor: words.background === 'Dark' ? 'Black' : 'White',
    rnaImage: asset(`scenes/${picture}-aside.webp`, words.headline),
    bannerType: 'Image',
    showButton: true,
    buttonType: orderNow,
    onClick: link || undefined,
    analyticsData: analyticsOf(picture, `hero-${index + 1}`),
    ...fields,
  });

/**
 * Its `endDate` replaces the one from `running`, which leaves a window of one month.
 */
const ended: Slide = {
  picture: 'dessert',
  headline: 'Last summer',
  subHeadline: 'This campaign has ended',
  fields: { endDate: '2026-02-01T00:00+00:00' },
};

/**
 * `bannerType` replaces the usual 'Image', while the still picture of the scene stays in the entry
 * beside the film.
 */
const film: Slide = {
  picture: 'burger-meal',
  headline: 'Our meal, on the move',
  subHeadline: '',
  fields: { bannerType: 'Video', videoFile: entry('video', { mp4File: asset('films/meal.webm') }) },
};

/**
 * Wraps the one reference in a list; callers name either a single store, such as 'AU108', or a
 * group.
 */
const storeEntry = (fields: Record<string, string>) => [entry('storeReference', fields)];

/** One slide for each rule that shows a slide to some customers only. */
const restricted = (tenantCode: TenantCode): Slide[] => [
  {
    picture: 'delivery',
    headline: texts('Stay in', 'Restez chez vous', 'おうちでゆっくり', 'อยู่บ้านสบาย ๆ'),
    subHeadline: texts(
      'Pizza to your door',
      'La pizza à votre porte',
      'ピザをお届け',
      'ส่งพิซซ่าถึงหน้าบ้าน',
    ),
    background: 'Dark',
    link: '/menu/pizza',
    fields: { disposition: ['delivery'] },
  },
  {
    picture: 'drinks',
    headline: texts('At this store', 'À ce restaurant', 'この店舗限定', 'เฉพาะสาขานี้'),
    subHeadline: texts('The café is open', 'Le café est ouvert', 'カフェ営業中', 'คาเฟ่เปิดแล้ว'),
    background: 'Dark',
    link: '/menu/cafe',
    fields: { includeTheseStoresOnly: storeEntry({ storeId: `${tenantCode.toUpperCase()}108` }) },
  },
  {
    picture: 'crispy-chicken',
    headline: texts('Open all night', 'Ouvert toute la nuit', '24時間営業', 'เปิดตลอดคืน'),
    subHeadline: texts(
      'Chicken at any hour',
      'Du poulet à toute heure',
      'いつでもチキン',
      'ไก่ทอดทุกเวลา',
    ),
    link: '/menu/chicken',
    fields: { includeTheseStoresOnly: storeEntry({ storeGroupId: 'round-the-clock' }) },
  },
  {
    picture: 'dessert',
    headline: texts('It is the weekend', 'C’est la fin de semaine', '週末のごほうび', 'สุดสัปดาห์แล้ว'),
    subHeadline: texts(
      'Leave room for dessert',
      'Gardez de la place',
      'デザートもどうぞ',
      'เผื่อท้องไว้ให้ของหวาน',
    ),
    background: 'Dark',
    link: '/menu/sweets',
    fields: {
      applicableDays: ['Saturday', 'Sunday'],
      backgroundImageType: 'Transparent',
      rnaImage: asset('dishes/soft-ice-cream.webp'),
    },
  },
];

/**
 * The order decides the ids and slots. The ended slide takes index 0, three campaigns 1 to 3, the
 * restricted ones 4 to 7, and the film 8 where there is one. A fourth campaign would renumber all
 * that follow it.
 */
export const carousel = (tenantCode: TenantCode, campaigns: Slide[]) =>
  entry('carousalComponent', {
    title: 'Campaigns',
    animationSpeed: 6,
    carousalContent: [
      ended,
      ...campaigns,
      ...restricted(tenantCode),
      ...(['au', 'in'].includes(tenantCode) ? [film] : []),
    ].map(slide),
  });

/** An amount as the app writes it. */
function inMoney(tenantCode: TenantCode, amount: number): string {
  // `currencyFormat` is used as the locale, `currencyShortName` as the currency code.
  const { currencyFormat, currencyShortName, ...record } = tenantRecord(tenantCode);
  // With a factor of 100, an amount of 1250 is formatted as 12.5 units. The last step also takes
  // out the no-break spaces that some locales put between number and symbol.
  return new Intl.NumberFormat(currencyFormat, { style: 'currency', currency: currencyShortName })
    .format(amount / record.currencyConversionFactor)
    .replace(/\s/g, '');
}

/** A dish with its price, for customers who have no store yet. */
function dishTile(tenantCode: TenantCode, id: string): Slide {
  // The first section that has the dish wins, and its id becomes part of the link.
  const home = sections.find(({ dishes }) => dishes.some((dish) => dish.id === id));
  const dish = home?.dishes.find((one) => one.id === id);
  // Ids are written by hand in `firstDishes`, so a misspelt one stops the building of the page
  // instead of leaving a gap.
  if (!home || !dish) throw new Error(`No dish "${id}"`);
  const price = inMoney(tenantCode, priceIn(tenantCode, dish.cents));
  // The order must match the parameters of `texts`. The price is the same in each language and
  // stands on a second line.
  const [en, fr, ja, th] = ['en', 'fr', 'ja', 'th'].map(
    (language) => `${dish.name.in(language)}\n${price}`,
  );
  // The headlines stay empty because the name and price go into `noteLine`. `rnaImage` replaces
  // the scene picture that `slide` would derive from `picture`, which here serves the id and the
  // analytics.
  return {
    picture: `offer-${id}`,
    headline: '',
    subHeadline: '',
    link: `/menu/${home.id}/${itemIdsOf(dish)[0].toLowerCase()}`,
    background: 'Dark',
    fields: { noteLine: texts(en, fr, ja, th), rnaImage: asset(`posters/offer-${id}.webp`) },
  };
}

/** What each country is fond of, beside what all sell. */
const ownDish: Partial<Record<TenantCode, string>> = {
  ca: 'poutine',
  jp: 'teriyaki-bento',
  th: 'basil-chicken-rice',
};

/** The first tiles of a page whose reader has not chosen a store. */
export const firstDishes = (tenantCode: TenantCode) =>
  [
    ['I-120', 'cheese-melt'],
    ['margherita', ownDish[tenantCode] ?? 'butter-chicken-bowl'],
  ].map((pair, index) =>
    entry('grid', {
      title: `Dishes ${index + 1}`,
      items: pair.map((id) => dishTile(tenantCode, id)).map(slide),
    }),
  );
