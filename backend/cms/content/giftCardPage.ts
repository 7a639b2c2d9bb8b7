import { offeredAmounts } from '../../giftCards/settings';
import { type Content, entry, image, texts } from '../authoring';

/** The app finds the modules by their position. */
export const giftCardPage: Content = ({ tenantCode }) => [
  entry('staticLandingPage', {
    title: 'giftcard',
    body: [
      entry('heading', {
        headline: texts(
          'Give someone lunch',
          'Offrez un bon repas',
          'おいしいひとときを贈ろう',
          'มอบมื้ออร่อยเป็นของขวัญ',
        ),
        subHeadline: texts(
          'A gift card, sent by email within minutes.',
          'Une carte-cadeau envoyée par courriel.',
          'ギフトカードをメールでお届けします。',
          'ส่งบัตรของขวัญทางอีเมลได้ในไม่กี่นาที',
        ),
      }),
      image('scenes/gift-card.webp'),
      entry('list', { listText: offeredAmounts[tenantCode] }),
      entry('text', {
        shortText: texts('Terms', 'Conditions', 'ご利用条件', 'เงื่อนไข'),
        longText: texts(
          'A gift card holds for three years and cannot be exchanged for cash.',
          'La carte-cadeau ne peut pas être échangée contre de l’argent.',
          '有効期間は3年です。換金はできません。',
          'บัตรมีอายุ 3 ปี และแลกเป็นเงินสดไม่ได้',
        ),
      }),
    ],
  }),
];
