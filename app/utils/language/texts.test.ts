import { withBreaks } from './texts';

test.each([
  ['クリスピーチキンサンド', 'クリスピーチキン|サンド'],
  ['マッシュルームバーガー', 'マッシュルーム|バーガー'],
  ['ガーデンラップセット', 'ガーデンラップ|セット'],
  ['コーラ', 'コーラ'],
  ['照り焼きチキン弁当', '照り焼きチキン弁当'],
  ['Double Cheese Melt', 'Double Cheese Melt'],
])('the line of "%s" may end before its last word', (name, broken) => {
  expect(withBreaks(name).replaceAll('\u200B', '|')).toBe(broken);
});
