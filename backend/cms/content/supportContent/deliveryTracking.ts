/*
 * Maps each status code of a delivery to the headings, texts and icon that customers see. Codes
 * that mean the same to them share one object, as the two codes for a driver on the way to the
 * store do. `underWay` supplies what running deliveries have in common, and an entry that needs
 * more spreads its result and then adds or replaces fields. Markers in double hashes, such as
 * ##orderId##, stay in the texts to be filled in later.
 */
import { texts, type Texts } from '../../authoring';

/**
 * Headline, second line and icon are required; a status leaves out whatever else does not apply to
 * it.
 */
export interface Status {
  headline: Texts;
  subHeadline: Texts;
  /**
   * A bare name such as 'clock', without folder or extension.
   */
  icon: string;
  /**
   * Set by `underWay`, so delivered and cancelled orders have none.
   */
  payOnArrivalSubheadline?: Texts;
  /** For scheduled orders, in the place of `subHeadline`. */
  scheduledSubHeadline?: Texts;
  /** Of the button with which customers say that they are there. */
  buttonText?: Texts;
  /**
   * May be a plain string because a heading that is nothing but a marker needs no translation.
   */
  mainHeadingOne?: Texts | string;
  mainHeadingTwo?: Texts | string;
}

/**
 * The usual headings of a running delivery. 'unassigned' keeps the first and puts a new time in
 * place of the second.
 */
const atStore = { mainHeadingOne: '##storeName##', mainHeadingTwo: '##orderId##' };

const expected = texts(
  'Expect it around ##shortLengthDate##.',
  'Arrivée vers ##shortLengthDate##.',
  '##shortLengthDate##ごろお届けします。',
  'จะถึงประมาณ ##shortLengthDate##',
);
const payAtDoor = texts(
  'Please have ##totalAmount## ready for the driver.',
  'Prévoyez ##totalAmount## pour le livreur.',
  '##totalAmount##をご用意ください。',
  'โปรดเตรียม ##totalAmount## ให้คนส่ง',
);

/**
 * Only the icon and the headline vary. An entry that spreads this result must set its own fields
 * after the spread, as 'unassigned' does with `mainHeadingTwo`; set before it, they would be
 * overwritten by the order number.
 */
const underWay = (icon: string, headline: Texts): Status => ({
  ...atStore,
  icon,
  headline,
  subHeadline: expected,
  payOnArrivalSubheadline: payAtDoor,
});

/**
 * Shared by two codes as one object, so a change made to it shows under both. It must stand above
 * `deliveryStatuses`, which reads it while the module loads.
 */
const riderFound = underWay(
  'fire',
  texts(
    'We are cooking, and a driver is coming for it',
    'On cuisine, et un livreur arrive',
    '配達パートナーが店舗へ向かっています',
    'กำลังปรุง และคนส่งกำลังมารับ',
  ),
);
/**
 * Has the same icon as `riderFound`, so only the headline tells customers that the stage has
 * changed.
 */
const cooking = underWay(
  'fire',
  texts(
    'Fresh off the grill',
    'Tout juste sorti du gril',
    'できたてを準備しています',
    'กำลังปรุงสดใหม่',
  ),
);
const onTheRoad = underWay(
  'scooter',
  texts(
    'On its way, ##customerName##',
    'En route, ##customerName##',
    '##customerName##様のもとへ配達中です',
    'กำลังไปหาคุณ ##customerName##',
  ),
);
/**
 * Written out in full because `underWay` would add an expected time and a request to have the
 * money ready, neither of which fits an order that has arrived. The first heading gives the time
 * of delivery instead of the store name, and there is no second one.
 */
const delivered: Status = {
  icon: 'classic-burger',
  headline: texts('Enjoy your meal', 'Bon appétit', 'どうぞお召し上がりください', 'ทานให้อร่อยนะคะ'),
  subHeadline: texts(
    'Thanks for ordering.',
    'Merci de votre commande.',
    'ご注文ありがとうございました。',
    'ขอบคุณที่สั่งอาหาร',
  ),
  mainHeadingOne: texts(
    'Delivered ##fullLengthDate##',
    'Livrée ##fullLengthDate##',
    'お届け完了 ##fullLengthDate##',
    'จัดส่งแล้ว ##fullLengthDate##',
  ),
};

/** By the words of the delivery partners. */
export const deliveryStatuses: Record<string, Status> = {
  'sent-to-pos-completed': {
    ...underWay(
      'clock',
      texts(
        'We have your order, ##customerName##',
        'Commande reçue, ##customerName##',
        '##customerName##様、ご注文を承りました',
        'ได้รับคำสั่งซื้อแล้ว คุณ ##customerName##',
      ),
    ),
    scheduledSubHeadline: texts(
      'We deliver it ##fullLengthDate##',
      'Livraison prévue ##fullLengthDate##',
      'お届け予定 ##fullLengthDate##',
      'เราจะจัดส่ง ##fullLengthDate##',
    ),
  },
  delivery_created: underWay(
    'clock',
    texts(
      'Thanks, ##customerName##. We are finding a driver',
      'Merci, ##customerName##. On cherche un livreur',
      '##customerName##様の配達を手配しています',
      'ขอบคุณ คุณ ##customerName## เรากำลังหาคนส่ง',
    ),
  ),
  dasher_confirmed: riderFound,
  dasher_enroute_to_pickup: riderFound,
  dasher_confirmed_store_arrival: cooking,
  release_order_for_preparation: cooking,
  dasher_picked_up: onTheRoad,
  dasher_enroute_to_dropoff: onTheRoad,
  dasher_confirmed_consumer_arrival: underWay(
    'wave',
    texts('Nearly at your door', 'Presque à votre porte', 'まもなく到着します', 'ใกล้ถึงหน้าบ้านแล้ว'),
  ),
  unassigned: {
    ...underWay(
      'clock',
      texts(
        'Another driver is taking over',
        'Un autre livreur prend le relais',
        '別の配達員を手配しています',
        'กำลังเปลี่ยนคนส่ง',
      ),
    ),
    mainHeadingTwo: texts(
      'New time: ##time##',
      'Nouvelle heure : ##time##',
      '新しい予定 ##time##',
      'เวลาใหม่ ##time##',
    ),
  },
  undelivered: underWay(
    'wave',
    texts(
      'We missed you. The driver is trying again',
      'On s’est manqués. Le livreur réessaie',
      'お渡しできなかったため、再度伺います',
      'ยังส่งไม่สำเร็จ คนส่งจะลองอีกครั้ง',
    ),
  ),
  dasher_dropped_off: delivered,
  driver_dropped_off: delivered,
  delivery_cancelled: {
    icon: 'coin',
    headline: texts(
      'Your delivery was cancelled',
      'Votre livraison a été annulée',
      '配達はキャンセルされました',
      'การจัดส่งถูกยกเลิก',
    ),
    subHeadline: texts(
      'We are sorry. Your money is on its way back.',
      'Désolés. Votre remboursement est en cours.',
      '申し訳ございません。代金を返金いたします。',
      'ขออภัย เรากำลังคืนเงินให้',
    ),
  },
};
