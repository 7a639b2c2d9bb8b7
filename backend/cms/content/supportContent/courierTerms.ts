import { asset, entry, texts } from '../../authoring';

/** What customers agree to when a courier service brings the order. */
export const courierTerms = () =>
  entry('supportContent', {
    title: 'UberEatsAlert',
    content: [
      entry('courierTerms', {
        firstHeadline: texts(
          'A courier brings your order',
          'Un coursier apporte votre commande',
          '配達パートナーがお届けします',
          'ไรเดอร์จะนำอาหารไปส่ง',
        ),
        secondHeadline: texts(
          'We cook it, they ride',
          'On cuisine, ils roulent',
          '調理は当店、配達はパートナー',
          'เราปรุง เขาส่ง',
        ),
        thirdHeadline: texts(
          'Follow them on the map',
          'Suivez-les sur la carte',
          '地図で現在地を確認できます',
          'ติดตามได้บนแผนที่',
        ),
        description: texts(
          'They get your name, address and phone number, only for this delivery.',
          'Ils reçoivent votre nom, adresse et téléphone, pour cette livraison seulement.',
          'お名前、ご住所、電話番号は、今回の配達のためだけに共有します。',
          'ชื่อ ที่อยู่ และเบอร์โทรของคุณใช้เพื่อการจัดส่งครั้งนี้เท่านั้น',
        ),
        moreInfoLink: texts('What that means', 'En savoir plus', '詳しく見る', 'ดูรายละเอียด'),
        secondMainHeadline: texts(
          'Your data on the road',
          'Vos données en route',
          '配達時の個人情報について',
          'ข้อมูลของคุณระหว่างจัดส่ง',
        ),
        thirdTitle: texts(
          'Deleted after 30 days',
          'Effacées après 30 jours',
          '30日後に削除されます',
          'ลบภายใน 30 วัน',
        ),
        subTitle: texts(
          'The courier keeps nothing once your order has arrived.',
          'Le coursier ne garde rien une fois la commande livrée.',
          'お届け後、配達パートナーに情報は残りません。',
          'ไรเดอร์จะไม่เก็บข้อมูลหลังส่งอาหารแล้ว',
        ),
        closeButtonText: texts('Got it', 'Compris', 'わかりました', 'รับทราบ'),
        mianImage: asset('scenes/delivery.webp'),
        deliveryVendorLogo: asset('emoji/scooter.webp'),
      }),
    ],
  });
