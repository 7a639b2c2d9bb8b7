import { withBreaks } from './texts';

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
  const marked = withBreaks(name).replaceAll('\u200B', '|');
  expect(marked.replaceAll('\u2060', '')).toBe(broken);
});
