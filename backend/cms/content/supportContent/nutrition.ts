/*
 * Builds the support entry about nutrition and allergens. Its rich text is made in two steps:
 * richText turns three texts into a document, and a bulleted list of two points is then added
 * behind that document's own content.
 */
import { entry, richText, texts, type Texts } from '../../authoring';

/**
 * A list item is the document that richText makes for one text, with just its node type replaced.
 */
const item = (value: Texts) => ({ ...richText(value), nodeType: 'list-item' });

/** Three paragraphs and two points, which the page of nutrition facts places by their order. */
export const nutritionDisclaimer = () => {
  const document = richText(
    texts(
      'Values are averages of what our kitchens serve.',
      'Les valeurs sont des moyennes de nos cuisines.',
      '数値は標準的なレシピに基づく平均値です。',
      'ค่าที่แสดงเป็นค่าเฉลี่ยจากครัวของเรา',
    ),
    texts(
      'All food is made in one kitchen: traces of any allergen are possible.',
      'Tout est préparé dans une même cuisine: des traces d’allergènes sont possibles.',
      '同じ厨房で調理しているため、アレルゲンが微量に混入する場合があります。',
      'อาหารทุกอย่างทำในครัวเดียวกัน อาจมีสารก่อภูมิแพ้ปนเปื้อน',
    ),
    texts('Please note', 'À noter', 'ご注意ください', 'โปรดทราบ'),
  );
  const points = [
    texts(
      'Recipes differ from season to season.',
      'Les recettes varient selon la saison.',
      'レシピは季節により変わります。',
      'สูตรอาจเปลี่ยนตามฤดูกาล',
    ),
    texts(
      'With a severe allergy, ask your store first.',
      'En cas d’allergie grave, demandez d’abord au restaurant.',
      '重いアレルギーをお持ちの方は、事前に店舗へご確認ください。',
      'หากแพ้รุนแรง โปรดสอบถามสาขาก่อน',
    ),
  ];
  // The list is built by hand as a node of its own, and it goes last, so the blocks before it keep
  // their positions.
  const list = { nodeType: 'unordered-list', data: {}, content: points.map(item) };
  return entry('supportContent', {
    title: 'NutritionAllergenDisclaimer',
    content: [
      entry('disclaimer', { richText: { ...document, content: [...document.content, list] } }),
    ],
  });
};
