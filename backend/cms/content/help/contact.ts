/*
 * Holds the wording and entries for getting in touch, which the help pages reuse. `contactPage`
 * returns plain fields instead of an entry, so a caller can spread them into a page of its own or
 * into a link. Its body starts with `unread()`, which keeps the first position filled and the text
 * block second.
 */
import { asset, entry, texts } from '../../authoring';

/**
 * Each name becomes the `key` of a `keyValue` entry, the same in every language, and the order
 * here is the order in the list.
 */
export const categories = {
  order: texts('An order', 'Une commande', 'ご注文', 'คำสั่งซื้อ'),
  payment: texts('A payment or refund', 'Un paiement', 'お支払い・返金', 'การชำระเงิน'),
  food: texts('Our food', 'Nos plats', '商品', 'อาหารของเรา'),
  other: texts('Something else', 'Autre chose', 'その他', 'เรื่องอื่น ๆ'),
};

export const contactUs = texts('Contact us', 'Nous joindre', 'お問い合わせ', 'ติดต่อเรา');
export const callUs = texts('Call us', 'Appelez-nous', '電話する', 'โทรหาเรา');

/**
 * The default number also applies when a caller passes `undefined`, which `support` relies on.
 */
export const callEntry = (name: string, phoneNumber = '1800 000 896') =>
  entry('callButton', {
    name,
    buttonText: callUs,
    phoneNumber,
    image: asset('icons/black/phone.svg'),
  });

/**
 * A filler for a position in a body read by position; removing one moves up whatever follows it.
 */
export const unread = () => entry('spacer', { name: 'Only on the web site' });

/** The app reads the body by position. */
export const contactPage = () => ({
  title: contactUs,
  body: [
    unread(),
    entry('textBlock', {
      headline: texts(
        'We are listening',
        'Nous sommes à l’écoute',
        'お聞かせください',
        'เราพร้อมรับฟัง',
      ),
      subHeadline: texts(
        'Call us, or write and hear back within a day.',
        'Appelez-nous, ou écrivez-nous.',
        'お電話またはフォームでどうぞ。',
        'โทรหรือเขียนถึงเราได้เลย',
      ),
    }),
    callEntry('vyn'),
    entry('textBlock', {
      headline: texts('Write to us', 'Écrivez-nous', 'フォームで送る', 'เขียนถึงเรา'),
    }),
    entry('link', {
      linkText: texts('I have a question', 'J’ai une question', '質問があります', 'ฉันมีคำถาม'),
    }),
    entry('link', {
      linkText: texts(
        'About a recent visit',
        'Ma dernière visite',
        '最近の利用について',
        'การใช้บริการล่าสุด',
      ),
      externalurl: '/recent-experience',
    }),
    entry('section', {
      content: Object.entries(categories).map(([key, value]) => entry('keyValue', { key, value })),
    }),
  ],
});
