import { dish, section } from './dish';

// prettier-ignore
export const sides = section('sides', 'Sides|Accompagnements|サイド|ของทานเล่น', 'french-fries', [
  dish('fries', 'Fries|Frites|フライドポテト|เฟรนช์ฟรายส์', 450, 1400, 'french-fries', ['potato', 'salt'], { sizes: 2 }),
  dish('green-salad', 'Green Salad|Salade verte|グリーンサラダ|สลัดผัก', 595, 480, 'salad', ['lettuce', 'avocado', 'lemon']),
  dish('corn-cob', 'Corn on the Cob|Épi de maïs|焼きとうもろこし|ข้าวโพดย่าง', 395, 620, 'corn', ['corn', 'salt']),
  dish('garlic-bread', 'Garlic Bread|Pain à l’ail|ガーリックブレッド|ขนมปังกระเทียม', 495, 1250, 'toasted-bread', ['bun', 'garlic', 'herbs']),
  dish('falafel-bites', 'Falafel Bites|Bouchées de falafel|ひとくちファラフェル|ฟาลาเฟลพอดีคำ', 645, 1320, 'falafel', ['falafel', 'lemon']),
  dish('carrot-slaw', 'Carrot Slaw|Salade de carottes|にんじんスロー|สลัดแครอต', 345, 540, 'white-bowl', ['slaw', 'herbs']),
  dish('hash-brown', 'Hash Brown|Galette de pommes de terre|ハッシュポテト|แฮชบราวน์', 295, 690, 'hash-browns', ['potato', 'salt'], { dayPart: 'morning' }),
]);

// prettier-ignore
export const drinks = section('drinks', 'Drinks|Boissons|ドリンク|เครื่องดื่ม', 'iced-tea', [
  dish('cola', 'Cola|Cola|コーラ|โคล่า', 395, 680, 'cup-with-straw', ['soda', 'ice'], { sizes: 2 }),
  dish('iced-tea', 'Lemon Iced Tea|Thé glacé au citron|レモンティー|ชามะนาวเย็น', 425, 410, 'glass', ['tea', 'lemon', 'ice']),
  dish('apple-juice', 'Apple Juice|Jus de pomme|りんごジュース|น้ำแอปเปิล', 395, 520, 'juice-box', ['apple']),
  dish('mango-cooler', 'Mango Cooler|Fraîcheur mangue|マンゴークーラー|มะม่วงโซดา', 545, 730, 'glass', ['mango', 'soda', 'ice']),
  dish('tap-water', 'Cup of Water|Verre d’eau|お水|น้ำเปล่า', 0, 0, 'glass', ['ice'], { hides: ['nutrition', 'allergens'] }),
]);

// prettier-ignore
const hotDrinks = section('hot-drinks', 'Hot Drinks|Boissons chaudes|ホット|เครื่องดื่มร้อน', 'coffee', [
  dish('latte', 'Latte|Latte|カフェラテ|ลาเต้', 495, 640, 'latte-cup', ['coffee', 'milk'], { sizes: 2 }),
  dish('green-tea', 'Green Tea|Thé vert|緑茶|ชาเขียว', 395, 10, 'tea', ['tea'], { hides: ['allergens'] }),
  dish('hot-chocolate', 'Hot Chocolate|Chocolat chaud|ホットチョコレート|ช็อกโกแลตร้อน', 495, 980, 'cocoa-cup', ['chocolate', 'milk']),
]);

// prettier-ignore
const shakes = section('shakes', 'Shakes|Laits frappés|シェイク|เชค', 'berry-shake', [
  dish('berry-shake', 'Strawberry Shake|Lait frappé aux fraises|いちごシェイク|สตรอว์เบอร์รีเชค', 645, 1540, 'glass', ['berries', 'iceCream', 'milk']),
  dish('banana-shake', 'Banana Shake|Lait frappé à la banane|バナナシェイク|กล้วยเชค', 645, 1610, 'glass', ['banana', 'honey', 'milk']),
]);

// prettier-ignore
export const cafe = section('cafe', 'Café|Café|カフェ|คาเฟ่', 'latte', [
  dish('filter-coffee', 'Filter Coffee|Café filtre|ドリップコーヒー|กาแฟดริป', 345, 20, 'coffee', ['coffee']),
], { sections: [hotDrinks, shakes] });

// prettier-ignore
export const sweets = section('sweets', 'Sweets|Desserts|スイーツ|ของหวาน', 'soft-ice-cream', [
  dish('soft-serve', 'Soft Serve|Glace molle|ソフトクリーム|ไอศกรีมซอฟต์เสิร์ฟ', 195, 620, 'soft-ice-cream', ['iceCream']),
  dish('choc-sundae', 'Chocolate Sundae|Coupe glacée au chocolat|チョコサンデー|ซันเดช็อกโกแลต', 495, 1350, 'sundae', ['iceCream', 'chocolate']),
  dish('apple-pie', 'Apple Pie|Tarte aux pommes|アップルパイ|พายแอปเปิล', 445, 1180, 'pie-slice', ['apple', 'pastry']),
  dish('doughnut', 'Honey Doughnut|Beigne au miel|ハニードーナツ|โดนัทน้ำผึ้ง', 345, 1090, 'glazed-ring', ['batter', 'honey']),
  dish('cookie', 'Chocolate Cookie|Biscuit au chocolat|チョコクッキー|คุกกี้ช็อกโกแลต', 245, 860, 'cookie', ['oats', 'chocolate']),
  dish('berry-cake', 'Strawberry Cake|Gâteau aux fraises|いちごのケーキ|เค้กสตรอว์เบอร์รี', 645, 1480, 'slice-of-cake', ['batter', 'berries']),
  dish('shaved-ice', 'Mango Shaved Ice|Granité à la mangue|マンゴーかき氷|น้ำแข็งไสมะม่วง', 545, 590, 'shaved-ice-cup', ['ice', 'mango', 'coconut']),
  dish('custard', 'Coconut Custard|Flan à la noix de coco|ココナッツプリン|สังขยามะพร้าว', 445, 810, 'custard', ['egg', 'coconut', 'milk']),
]);

// prettier-ignore
export const kids = section('kids', 'For Kids|Pour enfants|キッズ|เมนูเด็ก', 'mini-burger', [
  dish('mini-burger', 'Mini Burger|Mini-burger|ミニバーガー|มินิเบอร์เกอร์', 595, 1250, 'mini-burger', ['patty', 'tomato', 'bun']),
  dish('little-pasta', 'Little Pasta|Petites pâtes|キッズパスタ|พาสต้าจานเล็ก', 645, 1380, 'spaghetti', ['noodles', 'tomato', 'cheese']),
  dish('fruit-cup', 'Fruit Cup|Coupe de fruits|フルーツカップ|ผลไม้ถ้วย', 345, 280, 'fruit-cup', ['apple', 'banana', 'berries']),
]);
