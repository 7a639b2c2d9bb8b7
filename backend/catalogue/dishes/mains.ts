import { dish, section } from './dish';

// prettier-ignore
export const burgers = section('burgers', 'Burgers|Burgers|バーガー|เบอร์เกอร์', 'cheese-melt', [
  dish('classic-burger', 'Classic Burger|Burger classique|クラシックバーガー|คลาสสิกเบอร์เกอร์', 1095, 2240, 'burger', ['patty', 'pickles', 'onion', 'bun'], { badges: ['topseller'] }),
  dish('crispy-sandwich', 'Crispy Chicken Sandwich|Sandwich au poulet croustillant|クリスピーチキンサンド|แซนด์วิชไก่กรอบ', 1195, 2510, 'burger', ['fillet', 'slaw', 'bun']),
  dish('cheese-melt', 'Double Cheese Melt|Fondant double fromage|ダブルチーズメルト|ดับเบิลชีสเมลต์', 1295, 3120, 'double-burger', ['patty', 'cheese', 'onion', 'bun'], { was: 1495, discount: 'Special price|Prix spécial|特別価格|ราคาพิเศษ' }),
  dish('mushroom-burger', 'Mushroom Burger|Burger aux champignons|マッシュルームバーガー|เบอร์เกอร์เห็ด', 1150, 1890, 'burger', ['mushrooms', 'cheese', 'lettuce', 'bun'], { badges: ['newitem'], groups: ['recipe', 'extras'] }),
  dish('farmhouse-burger', 'Farmhouse Burger|Burger fermier|ファームハウスバーガー|ฟาร์มเฮาส์เบอร์เกอร์', 1395, 2870, 'burger', ['patty', 'egg', 'pineapple', 'lettuce', 'bun'], { groups: ['recipe', 'sauce', 'extras'] }),
  dish('smokehouse-burger', 'Smokehouse Burger|Burger fumé|スモークハウスバーガー|สโมกเฮาส์เบอร์เกอร์', 1445, 2950, 'burger', ['lamb', 'onion', 'pickles', 'bun'], { groups: ['bread', 'extras'] }),
  dish('chefs-burger', 'Chef’s Burger|Burger du chef|シェフのバーガー|เบอร์เกอร์สูตรเชฟ', 1545, 2760, 'burger', ['patty', 'avocado', 'tomato', 'bun'], { badges: ['exclusive', 'newitem'] }),
  dish('tall-burger', 'Slow-Cooked Lamb Burger|Burger d’agneau mijoté|煮込みラムバーガー|เบอร์เกอร์แกะตุ๋น', 1695, 3340, 'burger', ['lamb', 'mushrooms', 'garlic', 'cheese', 'herbs', 'bun']),
  dish('trial-burger', 'Trial Burger|Burger à l’essai|試作バーガー|เบอร์เกอร์ทดลอง', 995, 2100, 'burger', ['patty', 'bun'], { isHidden: true }),
]);

// prettier-ignore
export const meals = section('meals', 'Meals|Repas|セット|ชุดอิ่มคุ้ม', 'I-120', [
  dish('I-120', 'Classic Burger Meal|Repas burger classique|クラシックバーガーセット|ชุดคลาสสิกเบอร์เกอร์', 1595, 4320, 'burger-and-sides', ['patty', 'pickles', 'onion', 'fries', 'drink', 'bun'], { sizes: 2, groups: ['side', 'drink', 'recipe', 'extras'], badges: ['topseller'] }),
  dish('I-121', 'Chicken Plate Meal|Repas assiette de poulet|チキンプレートセット|ชุดจานไก่', 1995, 5200, 'plate-and-sides', ['chicken', 'slaw', 'fries', 'drink'], { sizes: 2, groups: ['flavour', 'loadedSide', 'drink', 'dips'] }),
  dish('I-122', 'Garden Wrap Meal|Repas wrap du jardin|ガーデンラップセット|ชุดการ์เดนแรป', 1495, 3950, 'wrap-and-sides', ['falafel', 'lettuce', 'tomato', 'fries', 'drink', 'flatbread'], { sizes: 2, groups: ['side', 'drink', 'recipe', 'extras'] }),
  dish('I-123', 'Chicken Sandwich Meal|Repas sandwich au poulet|チキンサンドセット|ชุดแซนด์วิชไก่', 1695, 4590, 'burger-and-sides', ['fillet', 'lettuce', 'pickles', 'fries', 'drink', 'bun'], { sizes: 2, groups: ['side', 'drink', 'recipe', 'extras'] }),
  dish('I-124', 'Taco Meal|Repas tacos|タコスセット|ชุดทาโก้', 1545, 3880, 'tacos-and-sides', ['chicken', 'tomato', 'onion', 'fries', 'drink', 'flatbread'], { sizes: 2, groups: ['side', 'drink', 'recipe', 'extras'] }),
  dish('I-125', 'Wraps for Two|Wraps pour deux|ふたりのラップセット|แรปสำหรับสองคน', 2695, 6900, 'I-122', ['falafel', 'lettuce', 'fries', 'drink', 'flatbread'], { sizes: 2, hasOwnIds: true, serves: 2, groups: ['wrapSauce', 'wrapSauce', 'firstDrink', 'secondDrink', 'bites', 'dips', 'trimmings'] }),
]);

// prettier-ignore
export const wraps = section('wraps', 'Wraps|Wraps|ラップ|แรป', 'garden-wrap', [
  dish('garden-wrap', 'Garden Wrap|Wrap du jardin|ガーデンラップ|การ์เดนแรป', 1050, 1870, 'green-wrap', ['falafel', 'avocado', 'lettuce', 'flatbread']),
  dish('chilli-wrap', 'Chilli Chicken Wrap|Wrap au poulet pimenté|チリチキンラップ|แรปไก่เผ็ด', 1145, 2130, 'hot-wrap', ['chicken', 'chilli', 'lettuce', 'flatbread'], { badges: ['Hot'] }),
  dish('lamb-wrap', 'Lamb Wrap|Wrap à l’agneau|ラムラップ|แรปเนื้อแกะ', 1295, 2380, 'wrap', ['lamb', 'onion', 'garlic', 'flatbread'], { promo: 1045 }),
  dish('prawn-tacos', 'Prawn Tacos|Tacos aux crevettes|えびのタコス|ทาโก้กุ้ง', 1345, 1760, 'tacos', ['prawns', 'slaw', 'lemon', 'flatbread']),
  dish('tofu-wrap', 'Peanut Tofu Wrap|Wrap tofu-arachides|ピーナッツ豆腐ラップ|แรปเต้าหู้ซอสถั่ว', 995, 1820, 'blue-wrap', ['tofu', 'peanuts', 'slaw', 'flatbread']),
]);

// prettier-ignore
export const chicken = section('chicken', 'Plates & Platters|Assiettes et plateaux|プレート|จานเดี่ยวและจานแบ่ง', 'chicken-plate', [
  dish('chicken-plate', 'Chicken Plate|Assiette de poulet|チキンプレート|จานไก่ย่าง', 1695, 3900, 'plate', ['chicken', 'slaw', 'lemon']),
  dish('sharing-platter', 'Sharing Platter|Plateau à partager|シェアプラッター|จานใหญ่แบ่งกัน', 4495, 14200, 'platter', ['chicken', 'falafel', 'fries', 'slaw', 'flatbread'], { serves: 4, was: 5195 }),
  dish('picnic-platter', 'Picnic Platter|Plateau pique-nique|ピクニックプラッター|จานปิกนิก', 3295, 9800, 'platter', ['chicken', 'corn', 'herbs', 'flatbread'], { serves: 3, groups: ['skewers', 'twoSides', 'dips'] }),
  dish('mezze-platter', 'Mezze Platter|Plateau de mezzés|メゼプラッター|จานเมซเซ', 2495, 6100, 'plate', ['falafel', 'tomato', 'pickles', 'flatbread'], { serves: 2 }),
  dish('lamb-plate', 'Lamb Plate|Assiette d’agneau|ラムプレート|จานเนื้อแกะ', 1895, 3650, 'plate', ['lamb', 'potato', 'herbs'], { evening: 2195 }),
  dish('prawn-plate', 'Prawn Plate|Assiette de crevettes|えびプレート|จานกุ้ง', 1945, 2480, 'rice-plate', ['prawns', 'garlic', 'rice']),
]);

// prettier-ignore
export const bowls = section('bowls', 'Bowls|Bols|ボウル|โบวล์', 'butter-chicken-bowl', [
  dish('build-your-bowl', 'Build Your Bowl|Bol à composer|カスタムボウル|โบวล์จัดเอง', 1295, 2300, 'leaf-bowl', ['lettuce', 'corn', 'herbs'], { groups: ['base', 'twoToppings', 'sauce'] }),
  dish('noodle-bowl', 'Noodle Bowl|Bol de nouilles|ヌードルボウル|บะหมี่โบวล์', 1245, 2420, 'bowl', ['noodles', 'tofu', 'mushrooms', 'soy']),
  dish('coconut-curry', 'Coconut Curry|Cari à la noix de coco|ココナッツカレー|แกงกะทิ', 1295, 2680, 'blue-bowl', ['tofu', 'coconut', 'curry', 'rice']),
  dish('tomato-soup', 'Tomato Soup|Soupe aux tomates|トマトスープ|ซุปมะเขือเทศ', 795, 890, 'soup-bowl', ['tomato', 'garlic', 'herbs'], { hides: ['nutrition'] }),
  dish('dumpling-bowl', 'Dumpling Bowl|Bol de raviolis|水餃子ボウル|เกี๊ยวโบวล์', 1345, 2150, 'dumplings', ['prawns', 'noodles', 'soy']),
  dish('butter-chicken-bowl', 'Butter Chicken Bowl', 1395, 2950, 'white-bowl', ['chicken', 'tomato', 'curry', 'rice'], { only: ['in', 'za', 'au'] }),
  dish('masala-rice', 'Masala Rice Bowl', 995, 2250, 'bowl', ['rice', 'cheese', 'onion', 'chilli'], { only: ['in'] }),
  dish('bunny-chow', 'Bunny Chow', 1195, 3300, 'hollow-loaf', ['lamb', 'curry', 'bun'], { only: ['za'] }),
  dish('pie-and-mash', 'Lamb Pie and Mash', 1245, 3050, 'pie-and-mash', ['lamb', 'pastry', 'potato', 'gravy'], { only: ['au'] }),
  dish('poutine', 'Poutine|Poutine', 995, 3400, 'blue-bowl', ['fries', 'cheese', 'gravy'], { only: ['ca'] }),
  dish('teriyaki-bento', 'Teriyaki Bento||照り焼きチキン弁当', 1395, 2780, 'bento-box', ['chicken', 'soy', 'egg', 'rice'], { only: ['jp'] }),
  dish('basil-chicken-rice', 'Basil Chicken Rice|||ข้าวกะเพราไก่', 895, 2600, 'leaf-bowl', ['chicken', 'herbs', 'chilli', 'egg', 'rice'], { only: ['th'] }),
]);

// prettier-ignore
export const pizza = section('pizza', 'Pizza|Pizzas|ピザ|พิซซ่า', 'margherita', [
  dish('margherita', 'Margherita|Margherita|マルゲリータ|มาร์เกริตา', 1295, 3400, 'whole-pizza', ['tomato', 'cheese', 'herbs', 'dough'], { sizes: 2 }),
  dish('mushroom-pizza', 'Mushroom Pizza|Pizza aux champignons|きのこのピザ|พิซซ่าเห็ด', 1445, 3520, 'whole-pizza', ['mushrooms', 'garlic', 'cheese', 'dough']),
  dish('chilli-pizza', 'Chilli Chicken Pizza|Pizza au poulet pimenté|チリチキンピザ|พิซซ่าไก่เผ็ด', 1595, 3890, 'whole-pizza', ['chicken', 'chilli', 'cheese', 'dough']),
  dish('prawn-pizza', 'Garlic Prawn Pizza|Pizza crevettes et ail|ガーリックえびピザ|พิซซ่ากุ้งกระเทียม', 1745, 3610, 'whole-pizza', ['prawns', 'garlic', 'cheese', 'dough']),
  dish('corn-pizza', 'Sweet Corn Pizza|Pizza au maïs|コーンピザ|พิซซ่าข้าวโพด', 1345, 3450, 'whole-pizza', ['corn', 'onion', 'cheese', 'dough']),
]);
