/*
 * Supplies blocks for the home page besides the carousel: picture banners, brand pages written in
 * HTML, and a coupon list followed by a tile that leads to all deals. Each exported function
 * returns a list, which the home page spreads in among its other blocks. The banners appear in
 * Canada and so have English and French texts; the brand pages appear in Japan and have English
 * and Japanese ones. The coupon list and its tile go to every country.
 */
import { asset, entry, richText, texts, type Texts } from '../../authoring';
import { couponList, cta, headline, pictogram, tout } from '../flexiblePages/elements';
import { analyticsOf, orderNow } from './slides';

/** One with its picture behind the texts, one with the picture above them. */
export const singleBanners = () => [
  entry('singleBanner', {
    name: 'Burgers',
    headline: texts('Straight off the grill', 'Tout droit du gril'),
    noteLine: texts('Every burger is cooked to order.', 'Chaque burger est cuit à la commande.'),
    image: asset('scenes/burger-night.webp'),
    textColor: 'White',
    showButton: true,
    buttonText: orderNow,
    internalUrl: '/menu/burgers',
    analyticsData: analyticsOf('grill', 'banner-1'),
  }),
  entry('singleBanner', {
    name: 'Bowls',
    backgroundImageType: 'Transparent',
    headline: texts('Something lighter', 'Un peu plus léger'),
    noteLine: texts('Build a bowl just as you like it.', 'Composez votre bol à votre goût.'),
    image: asset('dishes/build-your-bowl.webp'),
    showButton: true,
    buttonText: orderNow,
    internalUrl: '/menu/bowls/build-your-bowl',
    analyticsData: analyticsOf('bowls', 'banner-2'),
  }),
];

/**
 * The rules address tags by name, without classes, so a new page gets this look by using the same
 * tags inside a `main`.
 */
const STYLE = `body { margin: 0; font: 16px/1.5 sans-serif; color: #202124 }
main { padding: 20px; background: #FFF1DE } h2, p { margin: 0 0 8px } a { color: #BD062A }`;

/**
 * The style travels in a field of its own, so the HTML of a page starts at `main`, and a change to
 * `STYLE` reaches every brand page.
 */
const brandPage = (title: Texts, html: Texts) =>
  entry('staticBrandPage', { title, html: richText(html), css: richText(STYLE) });

/**
 * `undefined` holds the place of French, because `texts` takes its languages by position and
 * Japanese is the third.
 */
export const brandPages = () => [
  brandPage(
    texts('Our rice', undefined, 'お米のこと'),
    texts(
      '<main><h2>Our rice</h2><p>Cooked afresh every hour.</p><a href="vyn://menu/bowls">See the bowls</a></main>',
      undefined,
      '<main><h2>お米のこと</h2><p>1時間ごとに炊きたてをご用意しています。</p><a href="vyn://menu/bowls">ボウルを見る</a></main>',
    ),
  ),
  brandPage(
    texts('Our promise', undefined, '私たちの約束'),
    texts(
      '<main><h2>Our promise</h2><ol><li>Vegetables of the season</li><li>Cooked to order</li><li>Paper in place of plastic</li><li>Nothing thrown away</li></ol></main>',
      undefined,
      '<main><h2>私たちの約束</h2><ol><li>旬の野菜を使います</li><li>ご注文後に調理します</li><li>容器は紙を選びます</li><li>食材を無駄にしません</li></ol></main>',
    ),
  ),
];

/** Shown in place of the offers while `showRevampedRewards` is on. */
export const revampedRewards = () => [
  couponList({
    title: texts('Deals for you', 'Offres pour vous', 'おすすめクーポン', 'ดีลสำหรับคุณ'),
    promoType: 'Public',
    layout: 'Horizontal',
  }),
  tout('More deals', {
    colors: ['Primary Red', 'White'],
    column1: [
      pictogram('emoji/gift.webp'),
      headline(texts('There is more', 'Et ce n’est pas tout', 'まだまだあります', 'ยังมีอีก')),
      cta(
        texts('All deals', 'Toutes les offres', 'すべて見る', 'ดูดีลทั้งหมด'),
        'vyn://promos-rewards',
      ),
    ],
  }),
];
