/*
 * Builds support content for the cart: the utensils on offer, the meal donation, and a packing
 * charge that is struck through and shown as free. The last two take the market because their
 * amounts carry its currency symbol. The figures themselves are fixed, so the donation options are
 * 1, 2 and 5 in every currency.
 */
import { tenantRecord } from '../../../shared/tenants';
import { asset, entry, type Market, texts, type Texts } from '../../authoring';

/**
 * `kind` is the English title, 'Forks' for instance, so it stays the same in every language;
 * rewording the English title changes it too. `icon` is a bare file name: 'tomato' becomes
 * emoji/tomato.webp.
 */
const utensil = (title: Texts, icon: string) =>
  entry('utensil', { title, kind: title.values.en, image: asset(`emoji/${icon}.webp`, title) });

/** What comes with the food when the customer wants it. */
export const utensils = () =>
  entry('supportContent', {
    title: 'Utensils',
    content: [
      utensil(texts('Forks', 'Fourchettes', 'フォーク', 'ส้อม'), 'fork-and-knife'),
      utensil(texts('Ketchup', 'Ketchup', 'ケチャップ', 'ซอสมะเขือเทศ'), 'tomato'),
      utensil(texts('Napkins', 'Serviettes', '紙ナプキン', 'กระดาษเช็ดปาก'), 'no-image'),
    ],
  });

/**
 * Puts the symbol straight before the number, with no space, decimals or conversion: where the
 * symbol is $, an amount of 2 reads $2. The result is for display only, which is why a donation
 * option carries its number apart, as `value`.
 */
const inMoney = ({ tenantCode }: Market, amount: number) =>
  `${tenantRecord(tenantCode).currencySymbol}${amount}`;

/** A meal for somebody who needs one. */
export const foodDonation = (market: Market) =>
  entry('supportContent', {
    title: 'FoodDonation',
    content: [
      entry('foodDonation', {
        headerTitle: texts('Share a meal', 'Partagez un repas', '食事を分かち合う', 'แบ่งปันมื้ออาหาร'),
        displayRoundUpOption: true,
        donationOptions: [1, 2, 5].map((value) =>
          entry('donationOption', { label: inMoney(market, value), value }),
        ),
        cartLandingPopup: entry('donationPopup', {
          display: true,
          subtitle: texts(
            'Nobody should go to bed hungry',
            'Personne ne devrait se coucher le ventre vide',
            '誰もがおなかいっぱいになれるように',
            'ไม่ควรมีใครเข้านอนทั้งที่หิว',
          ),
          displayText: texts(
            'What you add goes to food banks near your store.',
            'Votre don va aux banques alimentaires près de votre restaurant.',
            'ご寄付は店舗近くのフードバンクに届けられます。',
            'เงินบริจาคส่งถึงธนาคารอาหารใกล้สาขาของคุณ',
          ),
          footerText: texts(
            'Every little helps.',
            'Chaque geste compte.',
            '少しの額でも力になります。',
            'น้อยหรือมากก็ช่วยได้',
          ),
          roundUpText: texts('Round up', 'Arrondir', '端数を寄付', 'ปัดเศษ'),
        }),
        other: entry('donationOther', {
          display: true,
          title: texts('Your amount', 'Votre montant', '金額を入力', 'ระบุจำนวนเงิน'),
          maxNumber: 100,
        }),
      }),
    ],
  });

/** A charge that is waived for deliveries. It is shown beside the store's own delivery fee. */
export const deliveryCharge = (market: Market) =>
  entry('cartPageAdditionalText', {
    title: 'Charge',
    line: texts('Packing', 'Préparation', '梱包料', 'ค่าบรรจุภัณฑ์'),
    strikethroughValue: inMoney(market, 2),
    amount: texts('Free', 'Gratuite', '無料', 'ฟรี'),
  });
