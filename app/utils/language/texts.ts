/** Small functions on texts and values. */

/** Puts the first letter of every word in capitals and leaves the rest. */
export function capitalizeWords(text?: string | null): string {
  return (text ?? '').replace(/(^| )([^ ])/g, (_, blank, letter) => blank + letter.toUpperCase());
}

export function replaceCurlyQuoteFromString(text?: string | null): string {
  return (text ?? '').replace(/[‘’]/g, "'");
}

export function hasLowerCase(text: string): boolean {
  return /[a-z]/.test(text);
}

export function validateAndReturnValue<Value, Fallback>(
  condition: unknown,
  value: Value,
  fallback: Fallback,
): Value | Fallback {
  return condition ? value : fallback;
}

export function getAndCheckIfOneTrue<First, Second>(first: First, second: Second): First | Second {
  return first || second;
}

export function getFirstItem<Item>(list?: Item[] | null): Item | never[] {
  return list?.[0] ?? [];
}

export const capitalizeFirstChar = (text: string): string =>
  text.charAt(0).toUpperCase() + text.slice(1);

/** Words of menus. Names of Japanese dishes end in them, or go on with another one. */
const katakana =
  'バーガー サンド セット ラップ ロール ドッグ プレート プラッター ボウル ボックス コンボ ブランチ ランチ ' +
  'チキン フィッシュ シュリンプ ベーコン ソーセージ ステーキ ハンバーグ チーズ メルト ファラフェル ' +
  'ポテト ナゲット リング サラダ スロー スープ ソース カレー スライス ライス ヌードル ピザ パスタ タコス ' +
  'ブレッド トースト パンケーキ マフィン ベーグル クロワッサン ブレックファスト モーニング ' +
  'ワッフル ドーナツ クッキー ケーキ パイ プリン サンデー クリーム アイス チョコレート ヨーグルト カップ ' +
  'シェイク スムージー フロート ジュース クーラー コーヒー パーティー ティー ラテ ミルク ソーダ';

/** Foreign words that the dictionaries of phones and browsers take for several Thai ones. */
const thai = 'เบอร์เกอร์ แซนด์วิช คลาสสิก เฟรนช์ฟรายส์ แฮชบราวน์ โบวล์ ช็อกโกแลต สตรอว์เบอร์รี ไอศกรีม ซอฟต์เสิร์ฟ';

const eitherOf = (words: string) => `(?:${words.replaceAll(' ', '|')})`;
// A word that goes on is another one: "スパイシー" does not hold a "パイ".
const japaneseWords = new RegExp(`${eitherOf(katakana)}+(?![ァ-ヺー])`, 'g');
const japaneseWord = new RegExp(eitherOf(katakana), 'g');
const thaiWord = new RegExp(eitherOf(thai), 'g');

const JOINED = '\u2060';
const MAY_BREAK = '\u200B';

/**
 * The name of a dish, to be shown. Japanese and Thai have no blanks, so lines would end inside
 * words: this marks where known ones begin and, in Thai, holds them together. The marks are only
 * for drawing. Searches, reports and comparisons take the name itself.
 */
export const withBreaks = (name: string): string =>
  name
    .replace(japaneseWords, (words) => words.replace(japaneseWord, `${MAY_BREAK}$&`))
    .replace(
      thaiWord,
      (word) => MAY_BREAK + word.replace(/(?!^)[ก-ฮเ-ไ]/g, `${JOINED}$&`) + MAY_BREAK,
    )
    .replace(/^\u200B|\u200B$|\u200B(?=[\s\u200B])/g, '');
