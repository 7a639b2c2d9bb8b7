import { entry, type Market, richText, texts } from '../../authoring';

/** The small print under the menu, and the note above it for event orders. */
export const listingDisclaimer = () =>
  entry('supportContent', {
    title: 'PLPDisclaimer',
    content: [
      entry('disclaimer', {
        richText: richText(
          texts(
            'Prices and dishes differ from store to store, and between pickup and delivery.',
            'Les prix et les plats varient selon le restaurant, et entre la cueillette et la livraison.',
            '価格とメニューは、店舗や受け取り方法によって異なります。',
            'ราคาและเมนูอาจแตกต่างกันตามสาขา และตามการรับที่ร้านหรือจัดส่ง',
          ),
          texts(
            'Energy values are for a dish as it is listed. Your own choices change them.',
            'Les valeurs énergétiques sont celles du plat tel que présenté. Vos choix les modifient.',
            'エネルギーは標準の内容での値です。カスタマイズすると変わります。',
            'ค่าพลังงานคิดจากเมนูมาตรฐาน และจะเปลี่ยนไปตามตัวเลือกของคุณ',
          ),
          texts(
            'All our food is made in one kitchen and may hold traces of allergens.',
            'Tous nos plats sont préparés dans la même cuisine et peuvent contenir des traces d’allergènes.',
            'すべての商品を同じ厨房で調理しているため、アレルギー物質が微量に含まれる場合があります。',
            'อาหารทุกเมนูปรุงในครัวเดียวกัน จึงอาจมีสารก่อภูมิแพ้ปะปนอยู่',
          ),
        ),
        bannerText: texts(
          'Festive orders are cooked for your time. Please come on time.',
          'Les commandes des fêtes sont cuisinées pour l’heure choisie. Merci d’être à l’heure.',
          'ご予約の時間に合わせて調理します。時間どおりにお越しください。',
          'เราปรุงคำสั่งซื้อเทศกาลตามเวลาที่คุณเลือก โปรดมารับให้ตรงเวลา',
        ),
        bannerTextColor: '#202124',
        bannerBackgroundColor: '#FFF6E3',
      }),
    ],
  });

/** Which parts the product cards have. */
export const listingFlags = ({ hasPlainCards = false }: Market) =>
  entry('supportContent', {
    title: 'PlpUIFlags',
    content: [
      entry('plpUIFlags', {
        showVegButton: true,
        showStrikeOffPrice: !hasPlainCards,
        showDiscount: true,
        showCalories: true,
        showServing: true,
        showAddToCartPlusIcon: !hasPlainCards,
        // Only new cards have such a button. Editors tick it everywhere.
        showMoreInfoButton: true,
      }),
    ],
  });
