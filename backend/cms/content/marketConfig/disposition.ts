/*
 * Builds the content entry from which customers choose how to get their order: a headline with a
 * line below it, then the options, each made by `orderType`. No market is passed in, so the entry
 * is built alike for every country.
 */
import { asset, entry, texts, type Texts } from '../../authoring';

/**
 * The type fills both `Id` and `dispositionType`, so the two cannot drift apart. `picture` is a
 * bare file name: 'bag' becomes icons/black/bag.svg, with the button text as its title.
 */
const orderType = (dispositionType: string, buttonText: Texts, picture: string) =>
  entry('dispositionOption', {
    Id: dispositionType,
    dispositionType,
    buttonText,
    displayIcon: true,
    image: asset(`icons/black/${picture}.svg`, buttonText),
  });

/** The order types, in their order; the app leaves out those that a country does not offer. */
export const disposition = () =>
  entry('disposition', {
    headline: [
      entry('dispositionHeadline', {
        headline: texts(
          'How would you like it?',
          'Comment le voulez-vous?',
          'ご注文方法を選ぶ',
          'รับอาหารแบบไหนดี',
        ),
        subHeadline: texts(
          'We show you what your store has today.',
          'Voici ce que votre restaurant propose aujourd’hui.',
          '店舗の本日のメニューをご案内します。',
          'เราจะแสดงเมนูของสาขาวันนี้',
        ),
      }),
    ],
    colorfulButton: 'delivery',
    showDispositionImage: true,
    supportedDispositions: [
      orderType('delivery', texts('Delivery', 'Livraison', 'デリバリー', 'เดลิเวอรี'), 'delivery'),
      orderType('pickup', texts('Pickup', 'Cueillette', 'お持ち帰り', 'รับที่ร้าน'), 'bag'),
      orderType('dine-in', texts('Eat in', 'Sur place', '店内', 'ทานที่ร้าน'), 'menu'),
      orderType(
        'festive_ordering',
        texts('For an event', 'Pour une fête', 'イベント', 'งานเลี้ยง'),
        'gift-card',
      ),
    ],
  });
