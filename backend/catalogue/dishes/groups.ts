/*
 * Builds the choices that make a dish customisable. Small helpers turn numbers and ingredient
 * names into options, options are gathered into groups, and the finished groups are exported under
 * the keys that dishes list in their traits. The recipe group is the exception: it depends on the
 * dish and is made on demand from its ingredients. The fixed options and groups are created once
 * at load, in order of use, and some are shared by several groups, so treat them as read-only.
 */
import { ingredients, type IngredientName } from './ingredients';

export interface Option {
  /**
   * Not unique across groups: 'M-101' is the fries in side, loadedSide and twoSides. A choice is
   * identified only together with the group it was made in.
   */
  id: string;
  names: string;
  picture: string;
  /** Australian cents. */
  cents: number;
  /**
   * A group may have none even if a choice is required: base asks for one of rice and noodles and
   * presets neither.
   */
  isDefault?: boolean;
  isRecipe?: boolean;
  isHidden?: boolean;
  /**
   * Tells apart options that point to the same dish: 'M-111' and 'M-113' are both 'cola', Regular
   * at 0 cents and Large at 100.
   */
  size?: string;
  /** If the option is also a dish of the menu: the dish, for its energy. */
  dish?: string;
  /**
   * Groups that belong to this option, to any depth. In loadedSide the wedges lead to topping, its
   * chilli leads to heat, so code that walks the choices has to recurse.
   */
  groups?: Group[];
}

export interface Group {
  /**
   * Can occur more than once in a dish: 'I-125' lists wrapSauce twice, and has dips both directly
   * and under the falafel of bites. A map keyed by this id would drop one of them.
   */
  id: string;
  names: string;
  /**
   * Together with max, the range of choices: 1 and 1 asks for exactly one, 0 and 1 makes it
   * optional, 2 and 2 asks for two.
   */
  min: number;
  max: number;
  options: Option[];
  /** "peroptionmaximum", "peroptionminimum", "maxdistinctoptions". */
  limits?: Record<string, number>;
}

/**
 * The traits are spread last, so they win over the fields before them, the id included.
 */
const option = (
  number: number,
  names: string,
  picture: string,
  cents = 0,
  traits: Partial<Option> = {},
): Option => ({ id: `M-${number}`, names, picture, cents, ...traits });

/**
 * The limits key is there even when no limits are given, with the value undefined; test the value,
 * not the presence of the key.
 */
const group = (
  number: number,
  names: string,
  [min, max]: [number, number],
  options: Option[],
  limits?: Group['limits'],
): Group => ({ id: `G-${number}`, names, min, max, options, limits });

/**
 * Takes label and picture from the ingredient table, so a changed name there reaches each option
 * made here. Without traits, undefined is passed on and the default of option applies.
 */
function ingredient(number: number, name: IngredientName, cents = 0, traits?: Partial<Option>) {
  const [names, picture] = ingredients[name];
  // Raises the first letter of each language, as in 'red onion|oignon rouge' to 'Red onion|Oignon
  // rouge'. The lookbehind keeps the bar out of the match. Scripts without capitals stay as they
  // are, and so does an empty part.
  const capitalised = names.replace(/(?<=^|\|)./g, (letter) => letter.toUpperCase());
  return option(number, capitalised, picture, cents, traits);
}

/**
 * Lets the options below use the shorthand { isDefault }; it must stay above them, because they
 * are built at load.
 */
const isDefault = true;
/** Without counting limits the app shows the options as check boxes. */
const oneEach = { peroptionmaximum: 0, peroptionminimum: 0, maxdistinctoptions: 0 };

/**
 * Heads both drink groups of the meal for two, so only their ids tell them apart.
 */
const YOUR_DRINK = 'Choose your drink|Au choix : boisson|お好きなドリンク|เลือกเครื่องดื่ม';
const SIDE = 'Side|Accompagnement|サイド|ของทานเล่น';
const DRINK = 'Drink|Boisson|ドリンク|เครื่องดื่ม';

/**
 * The price is what the option adds, not the 450 cents of the dish it points to. This one object
 * is in three groups, and is the default in each of them.
 */
const fries = ingredient(101, 'fries', 0, { isDefault, dish: 'fries' });
const salad = option(102, 'Green Salad|Salade verte|グリーンサラダ|สลัดผัก', 'salad', 100, {
  dish: 'green-salad',
});
const corn = ingredient(103, 'corn', 0, { dish: 'corn-cob' });
/**
 * Not a default by itself. twoSides spreads it into a copy to make it one, which leaves this
 * object unchanged.
 */
const slaw = ingredient(104, 'slaw', 0, { dish: 'carrot-slaw' });

const heat = group(
  20,
  'Heat|Piquant|辛さ|ระดับความเผ็ด',
  [1, 1],
  [
    option(201, 'Mild|Doux|マイルド|เผ็ดน้อย', 'seedling', 0, { isDefault }),
    option(202, 'Fiery|Très piquant|激辛|เผ็ดมาก', 'fire'),
  ],
);
/**
 * Only the chilli carries the heat group, so herbs, the default, bring no further question.
 */
const topping = group(
  21,
  'Topping|Garniture|トッピング|ท็อปปิง',
  [1, 1],
  [ingredient(211, 'herbs', 0, { isDefault }), ingredient(212, 'chilli', 50, { groups: [heat] })],
);
const filling = group(
  22,
  'Filling|Farce|具材|ไส้',
  [1, 1],
  [ingredient(221, 'mushrooms', 0, { isDefault }), ingredient(222, 'prawns', 150)],
);
/**
 * Belongs to the loaded wedges and is not the dips group of whole meals. One choice is required,
 * which the preset soy meets.
 */
const dip = group(
  24,
  'Dip|Trempette|つけだれ|น้ำจิ้ม',
  [1, 3],
  [ingredient(241, 'soy', 0, { isDefault }), ingredient(242, 'chilli'), ingredient(243, 'garlic')],
  oneEach,
);
const glaze = group(
  23,
  'Glaze|Laque|たれ|ซอสเคลือบ',
  [0, 1],
  [ingredient(231, 'soy', 50), ingredient(232, 'honey', 100)],
);

/**
 * Stands outside the groups object because bites needs it too, and an object literal cannot refer
 * to its own members while it is being built. With at most 3 of one dip, a full 4 takes at least
 * two kinds.
 */
const dips = group(
  13,
  'Dips|Trempettes|ディップ|น้ำจิ้ม',
  [0, 4],
  [ingredient(191, 'garlic', 50), ingredient(192, 'chilli', 50), ingredient(193, 'honey', 50)],
  { peroptionmaximum: 3 },
);

/**
 * Each call makes a separate group, but the options in both are 'M-411' to 'M-413'; the group id
 * says whose drink was chosen.
 */
const yourDrink = (number: number) =>
  group(
    number,
    YOUR_DRINK,
    [1, 1],
    [
      option(411, 'Cola|Cola|コーラ|โคล่า', 'cup-with-straw', 0, { isDefault, dish: 'cola' }),
      option(412, 'Water|Eau|お水|น้ำเปล่า', 'tap-water', 0, { dish: 'tap-water' }),
      option(413, 'Mango Cooler|Fraîcheur mangue|マンゴークーラー|มะม่วงโซดา', 'mango-cooler', 100, {
        dish: 'mango-cooler',
      }),
    ],
  );

// prettier-ignore
export const groups = {
  side: group(1, SIDE, [1, 1], [fries, salad, corn]),
  loadedSide: group(2, SIDE, [1, 1], [
    fries,
    option(105, 'Loaded Wedges|Quartiers garnis|ウェッジポテト|เวดจ์ทรงเครื่อง', 'potato', 200, { groups: [topping, dip], dish: 'curry-fries' }),
    option(106, 'Dumplings|Raviolis|餃子|เกี๊ยว', 'dumpling-bowl', 250, { groups: [filling] }),
  ]),
  drink: group(3, DRINK, [1, 1], [
    option(111, 'Cola, Regular|Cola, moyen|コーラ M|โคล่า ปกติ', 'cup-with-straw', 0, { isDefault, size: 'Regular', dish: 'cola' }),
    option(112, 'Iced Tea, Regular|Thé glacé, moyen|アイスティー M|ชาเย็น ปกติ', 'iced-tea', 0, { size: 'Regular', dish: 'iced-tea' }),
    option(113, 'Cola, Large|Cola, grand|コーラ L|โคล่า ใหญ่', 'cup-with-straw', 100, { size: 'Large', dish: 'cola' }),
    option(114, 'Iced Tea, Large|Thé glacé, grand|アイスティー L|ชาเย็น ใหญ่', 'iced-tea', 100, { size: 'Large', dish: 'iced-tea' }),
  ]),
  hotDrink: group(4, DRINK, [1, 1], [
    option(115, 'Filter Coffee|Café filtre|ドリップコーヒー|กาแฟดริป', 'coffee', 0, { isDefault, dish: 'filter-coffee' }),
    option(116, 'Green Tea|Thé vert|緑茶|ชาเขียว', 'tea', 0, { dish: 'green-tea' }),
    option(117, 'Latte|Latte|カフェラテ|ลาเต้', 'latte', 100, { dish: 'latte' }),
  ]),
  extras: group(5, 'Extras|Suppléments|追加トッピング|เพิ่มพิเศษ', [0, 3], [
    ingredient(121, 'cheese', 100),
    ingredient(122, 'avocado', 200),
    ingredient(123, 'egg', 150),
    ingredient(124, 'garlic', 50, { isHidden: true }),
  ], oneEach),
  sauce: group(6, 'Sauce|Sauce|ソース|ซอส', [0, 1], [ingredient(131, 'soy'), ingredient(132, 'curry', 50)]),
  flavour: group(7, 'Flavour|Saveur|フレーバー|รสชาติ', [1, 1], [
    option(141, 'Grilled|Grillé|グリル|ย่าง', 'chicken-leg', 0, { isDefault }),
    option(142, 'Chilli|Pimenté|チリ|รสเผ็ด', 'chilli'),
  ]),
  bread: group(8, 'Bread|Pain|パン|ขนมปัง', [1, 1], [
    option(151, 'Rye Roll|Pain de seigle|ライ麦パン|ขนมปังไรย์', 'bread', 0, { isDefault }),
    option(152, 'Bagel|Bagel|ベーグル|เบเกิล', 'bagel', 50),
  ]),
  base: group(9, 'Base|Base|ベース|ฐาน', [1, 1], [ingredient(161, 'rice'), ingredient(162, 'noodles')]),
  twoToppings: group(10, 'Two toppings|Deux garnitures|トッピング2種|ท็อปปิง 2 อย่าง', [2, 2], [
    ingredient(171, 'tofu'),
    ingredient(172, 'falafel'),
    ingredient(173, 'chicken', 150),
    ingredient(174, 'prawns', 250),
  ], oneEach),
  twoSides: group(11, 'Two sides|Deux accompagnements|サイド2品|ของทานเล่น 2 อย่าง', [2, 2], [
    fries, { ...slaw, isDefault }, salad, corn,
  ], { peroptionmaximum: 2 }),
  skewers: group(12, 'Extra skewers|Brochettes en plus|追加の串|เพิ่มไม้ย่าง', [0, 8], [
    ingredient(181, 'chicken', 250, { groups: [glaze] }),
    ingredient(182, 'lamb', 300),
    ingredient(183, 'mushrooms', 200),
  ], { peroptionminimum: 2, peroptionmaximum: 4, maxdistinctoptions: 2 }),
  dips,
  // The menu's people were in a hurry: two groups have one name, the first sauce has run out, the bites
  // have the dips of the whole meal, and there is one trimming too many.
  firstDrink: yourDrink(41),
  secondDrink: yourDrink(42),
  wrapSauce: group(43, 'Wrap sauce|Sauce du wrap|ラップのソース|ซอสแรป', [0, 1], [
    ingredient(431, 'gravy', 0, { isDefault }),
    ingredient(432, 'honey'),
    ingredient(433, 'chilli', 50),
  ]),
  bites: group(44, 'Bites|Bouchées|おつまみ|ของว่าง', [0, 1], [
    ingredient(441, 'falafel', 300, { groups: [dips] }),
  ]),
  trimmings: group(45, 'Trimmings|Garnitures|つけ合わせ|เครื่องเคียง', [0, 2], [
    ingredient(451, 'herbs', 0, { isDefault }),
    ingredient(452, 'lemon', 0, { isDefault }),
    ingredient(453, 'slaw', 0, { isDefault }),
  ], oneEach),
};

/**
 * A new key in groups can at once be used in a dish's traits. 'recipe' is not a key, so Traits
 * adds it by hand.
 */
export type GroupName = keyof typeof groups;

/** What a kitchen can leave out; the place in this list gives each its id, from "M-301" on. */
const removable: IngredientName[] = ['pickles', 'onion', 'lettuce', 'tomato', 'pineapple'];

/**
 * For the ingredients of 'I-120' this gives 'M-301' pickles and 'M-302' onion, both preset, since
 * they are in the dish until taken out. Options follow the order of the removable list, not the
 * dish's. If nothing can be left out, the group still comes back, with no options.
 */
export function recipeOf(names: IngredientName[]): Group {
  // The index is that of the whole list, so ids keep their gaps: lettuce and pineapple alone are
  // 'M-303' and 'M-305'. Filtering first would number them by dish. Inserting or reordering
  // entries shifts the ids; adding at the end does not.
  const options = removable.flatMap((name, index) =>
    names.includes(name) ? [ingredient(301 + index, name, 0, { isDefault, isRecipe: true })] : [],
  );
  // Never a limit of one: a single ingredient would be shown as a radio button.
  const limits: [number, number] = [0, removable.length];
  return group(30, 'Ingredients|Ingrédients|具材|ส่วนผสม', limits, options, oneEach);
}
