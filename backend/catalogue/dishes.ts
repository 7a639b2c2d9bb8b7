/*
 * Holds a compact menu as plain data, with dishes grouped in sections and texts written out per
 * language. It is built once, when the module loads, and importers share the same objects, so a
 * change made to one of them shows everywhere. Nothing is filtered or converted here: the code
 * that reads the list has to apply the countries of a dish and turn its cents into a local price.
 * Texts are passed in the order English, French, Japanese, Thai.
 */
import { texts, type Texts } from '../cms/authoring';
import type { TenantCode } from '../shared/tenants';

/**
 * Not interchangeable with the Dish of dishes/dish.ts, though the name is the same. This one needs
 * a written description and has a flag for a large size; that one needs ingredients and counts its
 * sizes. Neither fits where the other is expected, so check which of the two a function imports.
 */
export interface Dish {
  /**
   * Unique within this list, which the compiler does not check. Where dishes/ has a dish of the
   * same id, price and energy are the same in both, for example 1095 cents and 2240 kJ for
   * 'classic-burger'. They are separate literals, so a change has to be made in both places to
   * keep them equal.
   */
  id: string;
  /**
   * A dish without a country list has all four languages. The others may skip some, with undefined
   * holding the place: 'teriyaki-bento' passes it for French so that the Japanese name stays
   * third.
   */
  name: Texts;
  /**
   * Written by hand in each language, unlike the sentence that descriptionOf builds from
   * ingredients. When a recipe changes, nothing updates this text.
   */
  description: Texts;
  /** In Australian cents; every country makes its own price of it. */
  cents: number;
  /**
   * For the whole dish as sold, not per 100 g, which is why 'feast-bucket' with its twelve pieces,
   * fries and drinks has 14200. There is one figure even if the dish has a large size: the 1400 of
   * 'fries' does not say what the large one has.
   */
  kilojoules: number;
  /** A path of the pictures service. */
  picture: string;
  /** Countries that have it, if not all. */
  only?: TenantCode[];
  /** Comes in a larger size too. */
  hasLarge?: boolean;
}

/**
 * One level deep, with no sections inside, and with no country list of its own. A limit to some
 * countries therefore sits on each dish: of the five in 'chicken', an Australian menu keeps three
 * and a French one two.
 */
export interface Section {
  /**
   * Does not lead to the same dishes in both menus: 'garden-wrap' is under 'burgers' here and
   * under 'wraps' in dishes/mains.ts. Look a dish up by its own id instead.
   */
  id: string;
  name: Texts;
  /**
   * Kept in the order written, as nothing here sorts them; moving an entry changes the order that
   * readers of the list receive.
   */
  dishes: Dish[];
}

/**
 * Gives a path without a leading slash: 'hamburger' becomes 'emoji/hamburger.webp'. Any string is
 * accepted, so the compiler does not notice a misspelt name. It has to stand above the sections,
 * which call it while the module loads.
 */
const emoji = (name: string) => `emoji/${name}.webp`;

/** The menu, as far as offers and recommendations need one. */
export const sections: Section[] = [
  {
    id: 'burgers',
    name: texts('Burgers', 'Burgers', 'バーガー', 'เบอร์เกอร์'),
    dishes: [
      {
        id: 'classic-burger',
        name: texts('Classic Burger', 'Burger classique', 'クラシックバーガー', 'คลาสสิกเบอร์เกอร์'),
        description: texts(
          'Flame-grilled, with pickles, onion and our own sauce.',
          'Grillé à la flamme, avec cornichons, oignon et notre sauce maison.',
          '直火で焼いたパティに、ピクルス、オニオン、特製ソース。',
          'ย่างไฟ พร้อมแตงกวาดอง หัวหอม และซอสสูตรพิเศษ',
        ),
        cents: 1095,
        kilojoules: 2240,
        picture: emoji('hamburger'),
      },
      {
        id: 'crispy-sandwich',
        name: texts(
          'Crispy Chicken Sandwich',
          'Sandwich au poulet croustillant',
          'クリスピーチキンサンド',
          'แซนด์วิชไก่กรอบ',
        ),
        description: texts(
          'A whole fillet, crunchy outside, with slaw and mayo.',
          'Un filet entier, croustillant, avec salade de chou et mayo.',
          'まるごと一枚のフィレに、コールスローとマヨネーズ。',
          'เนื้ออกไก่เต็มชิ้นทอดกรอบ กับโคลสลอว์และมายองเนส',
        ),
        cents: 1195,
        kilojoules: 2510,
        picture: emoji('sandwich'),
      },
      {
        id: 'garden-wrap',
        name: texts('Garden Wrap', 'Wrap du jardin', 'ガーデンラップ', 'การ์เดนแรป'),
        description: texts(
          'Falafel, avocado and crisp leaves in a warm flatbread.',
          'Falafels, avocat et salade croquante dans un pain plat chaud.',
          'ファラフェル、アボカド、シャキシャキ野菜を温かいフラットブレッドで。',
          'ฟาลาเฟล อะโวคาโด และผักกรอบในแผ่นแป้งอุ่น ๆ',
        ),
        cents: 1050,
        kilojoules: 1870,
        picture: emoji('flatbread'),
      },
    ],
  },
  {
    id: 'chicken',
    name: texts('Chicken', 'Poulet', 'チキン', 'ไก่'),
    dishes: [
      {
        id: 'six-pieces',
        name: texts('6 Pieces', '6 morceaux', '6ピース', 'ไก่ 6 ชิ้น'),
        description: texts(
          'Marinated overnight, fried to order.',
          'Mariné toute une nuit, frit à la commande.',
          '一晩漬け込み、ご注文ごとに揚げています。',
          'หมักข้ามคืน ทอดสดทุกออร์เดอร์',
        ),
        cents: 1695,
        kilojoules: 4900,
        picture: emoji('chicken-leg'),
      },
      {
        id: 'feast-bucket',
        name: texts('Feast Bucket', 'Baril festin', 'パーティーバケット', 'ชุดถังปาร์ตี้'),
        description: texts(
          'Twelve pieces, two large fries and four drinks.',
          'Douze morceaux, deux grandes frites et quatre boissons.',
          'チキン12ピース、ポテトL2個、ドリンク4杯。',
          'ไก่ 12 ชิ้น เฟรนช์ฟรายส์ใหญ่ 2 และเครื่องดื่ม 4 แก้ว',
        ),
        cents: 4495,
        kilojoules: 14200,
        picture: emoji('takeout-box'),
      },
      {
        id: 'butter-chicken-bowl',
        name: texts('Butter Chicken Bowl'),
        description: texts('Slow-cooked in tomato and cream, on basmati rice.'),
        cents: 1395,
        kilojoules: 2950,
        picture: emoji('curry'),
        only: ['in', 'za', 'au'],
      },
      {
        id: 'teriyaki-bento',
        name: texts('Teriyaki Bento', undefined, '照り焼きチキン弁当'),
        description: texts(
          'Glazed chicken, rice, egg and greens.',
          undefined,
          '照り焼きチキンに、ごはん、玉子、青菜を添えて。',
        ),
        cents: 1395,
        kilojoules: 2780,
        picture: emoji('bento'),
        only: ['jp'],
      },
      {
        id: 'basil-chicken-rice',
        name: texts('Basil Chicken Rice', undefined, undefined, 'ข้าวกะเพราไก่'),
        description: texts(
          'Holy basil, chilli and a fried egg on top.',
          undefined,
          undefined,
          'กะเพราหอม พริกสด ท็อปด้วยไข่ดาว',
        ),
        cents: 895,
        kilojoules: 2600,
        picture: emoji('rice'),
        only: ['th'],
      },
    ],
  },
  {
    id: 'sides',
    name: texts('Sides', 'Accompagnements', 'サイド', 'ของทานเล่น'),
    dishes: [
      {
        id: 'fries',
        name: texts('Fries', 'Frites', 'フライドポテト', 'เฟรนช์ฟรายส์'),
        description: texts(
          'Skin on, sea salt.',
          'Avec la peau, au sel de mer.',
          '皮つきポテトに海の塩。',
          'มันฝรั่งติดเปลือก โรยเกลือทะเล',
        ),
        cents: 450,
        kilojoules: 1400,
        picture: emoji('french-fries'),
        hasLarge: true,
      },
      {
        id: 'green-salad',
        name: texts('Green Salad', 'Salade verte', 'グリーンサラダ', 'สลัดผัก'),
        description: texts(
          'Leaves, cucumber and lemon dressing.',
          'Salade, concombre et vinaigrette au citron.',
          'リーフときゅうりに、レモンドレッシング。',
          'ผักสลัด แตงกวา กับน้ำสลัดเลมอน',
        ),
        cents: 595,
        kilojoules: 480,
        picture: emoji('salad'),
      },
    ],
  },
  {
    id: 'drinks',
    name: texts('Drinks', 'Boissons', 'ドリンク', 'เครื่องดื่ม'),
    dishes: [
      {
        id: 'cola',
        name: texts('Cola', 'Cola', 'コーラ', 'โคล่า'),
        description: texts('Ice cold.', 'Bien glacé.', 'キンキンに冷えています。', 'เย็นชื่นใจ'),
        cents: 395,
        kilojoules: 680,
        picture: emoji('cup-with-straw'),
        hasLarge: true,
      },
      {
        id: 'iced-tea',
        name: texts('Lemon Iced Tea', 'Thé glacé au citron', 'レモンティー', 'ชามะนาวเย็น'),
        description: texts(
          'Brewed here, with real lemon.',
          'Infusé sur place, avec du vrai citron.',
          '店内で淹れた紅茶に、本物のレモン。',
          'ชงสดที่ร้าน ใส่มะนาวแท้',
        ),
        cents: 425,
        kilojoules: 410,
        picture: emoji('tea'),
      },
    ],
  },
  {
    id: 'sweets',
    name: texts('Sweets', 'Desserts', 'スイーツ', 'ของหวาน'),
    dishes: [
      {
        id: 'soft-serve',
        name: texts('Soft Serve', 'Glace molle', 'ソフトクリーム', 'ไอศกรีมซอฟต์เสิร์ฟ'),
        description: texts(
          'Vanilla, swirled high.',
          'Vanille, en haute spirale.',
          'バニラを高く巻いて。',
          'รสวานิลลา',
        ),
        cents: 195,
        kilojoules: 620,
        picture: emoji('soft-ice-cream'),
      },
      {
        id: 'choc-sundae',
        name: texts(
          'Chocolate Sundae',
          'Coupe glacée au chocolat',
          'チョコサンデー',
          'ซันเดช็อกโกแลต',
        ),
        description: texts(
          'Vanilla ice cream under warm chocolate.',
          'Glace à la vanille sous un chocolat chaud.',
          'バニラアイスに温かいチョコレートソース。',
          'ไอศกรีมวานิลลาราดช็อกโกแลตอุ่น ๆ',
        ),
        cents: 495,
        kilojoules: 1350,
        picture: emoji('ice-cream'),
      },
    ],
  },
];
