/*
 * Builds the texts that customers see while an order moves from the till to the counter, or to a
 * refund. A table holds one record per status, and statusEntries turns each record into two
 * entries, one with scheduleOrders false and one with true. orderTracking does this once per
 * service: pickup and dine-in read the table here, while delivery reads deliveryStatuses. Each
 * service gets entries of its own, even where the texts are the same, so a reader has to match
 * service, orderStatus and scheduleOrders together to find one entry.
 */
import { folderOf } from '../../../pictures/folders';
import { asset, entry, type Entry, texts } from '../../authoring';
import { deliveryStatuses, type Status } from './deliveryTracking';

/**
 * Kept apart from the table because it is the closing line of a finished order, not an
 * instruction.
 */
const thanks = texts(
  'Thanks for coming by. Enjoy your meal!',
  'Merci de votre visite. Bon appétit!',
  'ご来店ありがとうございました。ごゆっくりどうぞ。',
  'ขอบคุณที่แวะมา ทานให้อร่อยนะคะ',
);
/**
 * One text for the three statuses that the customer can't settle in the app: a failed order, one
 * not collected and one abandoned. A change here changes all three.
 */
const askAtCounter = texts(
  'Please ask at the counter. We will sort it out.',
  'Passez au comptoir, on s’en occupe.',
  'カウンターまでお声がけください。すぐに対応いたします。',
  'สอบถามที่เคาน์เตอร์ได้เลย เราจะดูแลให้',
);

/**
 * The key becomes the orderStatus field, so it must be spelled exactly as the status that is
 * looked up. Two optional texts steer the result. With payOnArrivalSubheadline, payOnArrival
 * becomes true in both entries of the status. scheduledSubHeadline replaces subHeadline in the
 * scheduled entry and is not written as a field itself; without it the scheduled entry falls back
 * to the usual subHeadline. The eight statuses here give 16 entries for a service. The
 * ##fullLengthDate## marker goes out unfilled and must stay the same in each language.
 */
const statuses: Record<string, Status> = {
  'sent-to-pos-completed': {
    icon: 'clock',
    headline: texts('We have your order', 'Commande reçue', 'ご注文を承りました', 'ได้รับคำสั่งซื้อแล้ว'),
    subHeadline: texts(
      'Tell us when you are at the store, and we start cooking.',
      'Dites-nous quand vous êtes sur place: nous lançons la cuisson.',
      'お店に着いたらお知らせください。すぐに調理を始めます。',
      'ถึงร้านแล้วบอกเรา เราจะเริ่มปรุงทันที',
    ),
    payOnArrivalSubheadline: texts(
      'Pay at the counter, and we start cooking.',
      'Payez au comptoir: nous lançons la cuisson.',
      'カウンターでお支払い後、調理を始めます。',
      'จ่ายที่เคาน์เตอร์ แล้วเราจะเริ่มปรุง',
    ),
    scheduledSubHeadline: texts(
      'Come for it ##fullLengthDate##',
      'Passez la prendre ##fullLengthDate##',
      'お受け取り予定 ##fullLengthDate##',
      'มารับได้ ##fullLengthDate##',
    ),
    buttonText: texts('I am here', 'J’y suis', '到着しました', 'ถึงแล้ว'),
  },
  'sent-to-pos-failed': {
    icon: 'wave',
    headline: texts(
      'Your store could not take this order',
      'Le restaurant n’a pas pu prendre la commande',
      '店舗がご注文をお受けできませんでした',
      'สาขารับคำสั่งซื้อนี้ไม่ได้',
    ),
    subHeadline: askAtCounter,
  },
  'checkedin-cooking': {
    icon: 'fire',
    headline: texts('On the grill', 'Sur le gril', '調理中です', 'กำลังปรุง'),
    subHeadline: texts(
      'Only a few minutes now.',
      'Encore quelques minutes.',
      'あと数分でできあがります。',
      'อีกไม่กี่นาที',
    ),
  },
  'checkedin-closed': {
    icon: 'classic-burger',
    headline: texts('Yours at last', 'C’est à vous', 'お渡ししました', 'รับอาหารแล้ว'),
    subHeadline: thanks,
  },
  'checkedin-remake': {
    icon: 'fire',
    headline: texts('We are making it again', 'On le refait', '作り直しています', 'กำลังทำให้ใหม่'),
    subHeadline: texts(
      'It was not as good as it should be. Sorry for the wait.',
      'Ce n’était pas à la hauteur. Désolés pour l’attente.',
      '品質を確認し、作り直しております。お待たせして申し訳ございません。',
      'ยังไม่ดีเท่าที่ควร ขออภัยที่ให้รอ',
    ),
  },
  'checkedin-not_collected': {
    icon: 'clock',
    headline: texts(
      'Still waiting for you',
      'On vous attend',
      'お受け取りをお待ちしています',
      'เรายังรอคุณอยู่',
    ),
    subHeadline: askAtCounter,
  },
  'checkedin-abandoned': {
    icon: 'wave',
    headline: texts(
      'We missed you',
      'On s’est manqués',
      'お受け取りがありませんでした',
      'คุณไม่ได้มารับ',
    ),
    subHeadline: askAtCounter,
  },
  'refund-success': {
    icon: 'coin',
    headline: texts(
      'Your money is on its way back',
      'Remboursement en cours',
      '返金いたしました',
      'คืนเงินแล้ว',
    ),
    subHeadline: texts(
      'It takes your bank up to five days.',
      'Votre banque peut prendre jusqu’à cinq jours.',
      '反映まで最大5日ほどかかります。',
      'ธนาคารใช้เวลาไม่เกิน 5 วัน',
    ),
  },
};

/**
 * Added to each status entry, whatever the status or service, so the wording has to fit a refund
 * as well as a new order.
 */
const confirmationEmailSubHeadline = texts(
  'The receipt is in your inbox.',
  'Le reçu est dans votre courriel.',
  'レシートをメールでお送りしました。',
  'ใบเสร็จอยู่ในอีเมลของคุณ',
);

/** Each status twice: for orders of the moment and for scheduled ones. */
const statusEntries = (all: Record<string, Status>): Entry[] =>
  Object.entries(all).flatMap(([orderStatus, { icon, scheduledSubHeadline, ...status }]) =>
    [false, true].map((scheduleOrders) =>
      entry('orderStatus', {
        ...status,
        subHeadline: (scheduleOrders && scheduledSubHeadline) || status.subHeadline,
        orderStatus,
        scheduleOrders,
        payOnArrival: status.payOnArrivalSubheadline !== undefined,
        icon: asset(`${folderOf(icon)}/${icon}.webp`),
        confirmationEmailSubHeadline,
      }),
    ),
  );

/** What customers read while they follow an order, by the order type that they chose. */
export const orderTracking = () =>
  ['pickup', 'dine-in', 'delivery'].map((service) =>
    entry('supportContent', {
      title: 'OrderTracking',
      service,
      content: statusEntries(service === 'delivery' ? deliveryStatuses : statuses),
    }),
  );
