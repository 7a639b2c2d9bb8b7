import { dish, section } from './dish';

// prettier-ignore
export const breakfast = section('breakfast', 'Breakfast|Déjeuner|朝食|อาหารเช้า', 'pancakes', [
  dish('I-130', 'Big Breakfast|Grand déjeuner|ビッグブレックファスト|ชุดเช้าจานใหญ่', 1195, 2900, 'plate', ['egg', 'mushrooms', 'tomato', 'bun', 'drink'], { sizes: 3, groups: ['hotDrink', 'extras'], tags: ['breakfast'] }),
  dish('I-131', 'Bagel Breakfast|Déjeuner bagel|ベーグルモーニング|ชุดเช้าเบเกิล', 895, 2100, 'filled-bagel', ['egg', 'cheese', 'bun', 'drink'], { sizes: 2, groups: ['hotDrink', 'extras'], tags: ['breakfast'] }),
  dish('pancakes', 'Pancakes|Crêpes|パンケーキ|แพนเค้ก', 745, 1950, 'pancakes', ['batter', 'honey', 'banana']),
  dish('croissant', 'Croissant|Croissant|クロワッサン|ครัวซองต์', 395, 1100, 'croissant', ['pastry']),
  dish('granola', 'Granola Cup|Coupe de granola|グラノーラ|กราโนลา', 595, 1240, 'blue-bowl', ['oats', 'milk', 'berries']),
], { dayPart: 'morning' });

// prettier-ignore
export const daytime = section('daytime', 'Daytime|En journée|ランチタイム|มื้อกลางวัน', 'sandwich', [
  dish('toastie', 'Toastie with Ketchup|Sandwich au fromage fondu|チーズトースト|ขนมปังชีสย่าง', 695, 1720, 'sandwich', ['cheese', 'tomato', 'bun']),
  dish('rice-balls', 'Rice Balls|Boulettes de riz|おにぎり|ข้าวปั้น', 595, 1300, 'rice-ball', ['rice', 'chicken', 'soy']),
], { dayPart: 'daytime' });

// prettier-ignore
export const night = section('after-dark', 'After Dark|En soirée|ナイト|มื้อค่ำ', 'night-noodles', [
  dish('night-noodles', 'Night Noodles|Nouilles du soir|夜のヌードル|บะหมี่รอบดึก', 995, 2350, 'blue-bowl', ['noodles', 'egg', 'chilli']),
  dish('waffle', 'Chocolate Waffle|Gaufre au chocolat|チョコワッフル|วาฟเฟิลช็อกโกแลต', 745, 1890, 'loaded-waffle', ['batter', 'chocolate', 'iceCream']),
], { dayPart: 'night', hidesHours: true });

/** The app finds it by its address, which the setting `mobilesecretmenuname` holds. */
// prettier-ignore
export const secret = section('secret-menu', 'Secret Menu|Menu secret|シークレットメニュー|เมนูลับ', 'lock', [
  dish('waffle-burger', 'Waffle Burger|Burger gaufré|ワッフルバーガー|วาฟเฟิลเบอร์เกอร์', 1395, 3200, 'burger', ['fillet', 'honey', 'batter'], { badges: ['exclusive'] }),
  dish('curry-fries', 'Curry Fries|Frites au cari|カレーポテト|เฟรนช์ฟรายส์ราดแกง', 745, 2050, 'white-bowl', ['fries', 'curry', 'onion']),
]);

/** Only for members of South Africa's rewards programme. */
// prettier-ignore
export const partners = section('C-CAT205', 'Members Only', 'members-plate', [
  dish('members-plate', 'Members’ Braai Plate', 1295, 3600, 'plate', ['lamb', 'corn', 'slaw']),
  dish('members-sundae', 'Members’ Mango Sundae', 295, 1100, 'sundae', ['iceCream', 'mango']),
], { only: ['za'], isHidden: true });

/** Items that the cart adds by name. Each country's record has its own names for the first two. */
// prettier-ignore
export const extras = section('extras', 'Extras|Suppléments|追加|ของเพิ่ม', 'carry-bag', [
  dish('add-lumen', 'Add Lumen', 100, 0, 'heart', [], { only: ['au', 'in', 'za'] }),
  dish('carry-bag', 'Carry Bag', 25, 0, 'paper-bag', []),
  dish('ketchup', 'Ketchup|Ketchup|ケチャップ|ซอสมะเขือเทศ', 0, 0, 'tomato', []),
  dish('napkins', 'Napkins|Serviettes|紙ナプキン|กระดาษเช็ดปาก', 0, 0, 'no-image', []),
  dish('forks', 'Forks|Fourchettes|フォーク|ส้อม', 0, 0, 'fork-and-knife', []),
  dish('no-ketchup', '*No Ketchups|Sans ketchup|ケチャップなし|ไม่รับซอสมะเขือเทศ', 0, 0, 'tomato', []),
  dish('no-napkins', '*No Napkins|Sans serviettes|紙ナプキンなし|ไม่รับกระดาษเช็ดปาก', 0, 0, 'no-image', []),
  dish('no-forks', '*No Forks|Sans fourchettes|フォークなし|ไม่รับส้อม', 0, 0, 'fork-and-knife', []),
], { isHidden: true });
