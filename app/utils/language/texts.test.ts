/*
 * Checks where lines may end in Japanese and Thai names of dishes, with the app's own word lists
 * as the translation and the break marks shown as "|".
 */
import ja from './ownTexts/ja.json';
import th from './ownTexts/th.json';
import { withBreaks } from './texts';
import { translate } from './translation';

jest.mock('./translation');

test.each([
  ['クリスピーチキンサンド', 'クリスピー|チキン|サンド'],
  ['ピクニックプラッター', 'ピクニック|プラッター'],
  ['ピーナッツ豆腐ラップ', 'ピーナッツ豆腐|ラップ'],
  ['クラシックバーガーセット M', 'クラシック|バーガー|セット M'],
  ['ダブルチーズメルト', 'ダブル|チーズ|メルト'],
  ['スパイシーケチャップ', 'スパイシーケチャップ'],
  ['ชุดคลาสสิกเบอร์เกอร์', 'ชุด|คลาสสิก|เบอร์เกอร์'],
  ['Double Cheese Melt', 'Double Cheese Melt'],
])('a line of "%s" may end where a word does', (name, broken) => {
  // A name in Latin letters gets the Japanese list and must come back unmarked.
  const words = /[ก-ฮ]/.test(name) ? th.wordsOfMenus : ja.wordsOfMenus;
  jest.mocked(translate).mockReturnValue(words);
  const marked = withBreaks(name).replaceAll('\u200B', '|');
  expect(marked.replaceAll('\u2060', '')).toBe(broken);
});
