/*
 * Supplies start-up and crash messages in four languages, for the time when no language file can
 * be relied on. A caller asks for a key; the language is worked out afresh from the shared
 * environment, and the matching text goes to `translate` together with the key. Since nothing is
 * cached, a change of language takes effect at the next call.
 */
import environment from '@/config/environment';
import { translate } from '@/utils/language/translation';

/**
 * What the app has to say before it holds any language file. As soon as one is loaded, its own
 * texts under the same keys win.
 */
const texts = {
  en: {
    splahScreenGreeting: 'Good food is on its way',
    startUpOfflineHint: 'No internet connection. We continue as soon as you are back online.',
    startUpSlowHint: 'This is taking longer than usual. Hang on a moment.',
    startUpProblemHeader: 'We can’t reach the kitchen',
    startUpProblemDescription:
      'The app could not load what it needs to start. Please check your connection and try again.',
    tryAgain: 'Try again',
    restart: 'Restart',
    close: 'Close',
    appCrashPopupHeader: 'Something went wrong',
    appCrashPopupDescription: 'Sorry, the app ran into a problem. A restart usually helps.',
  },
  fr: {
    splahScreenGreeting: 'Un bon repas vous attend',
    startUpOfflineHint: 'Pas de connexion Internet. Nous reprendrons dès votre retour en ligne.',
    startUpSlowHint: 'C’est plus long que d’habitude. Encore un instant.',
    startUpProblemHeader: 'Impossible de joindre la cuisine',
    startUpProblemDescription:
      'L’application n’a pas pu charger ce qu’il lui faut pour démarrer. Vérifiez votre connexion et réessayez.',
    tryAgain: 'Réessayer',
    restart: 'Redémarrer',
    close: 'Fermer',
    appCrashPopupHeader: 'Un problème est survenu',
    appCrashPopupDescription:
      'Désolés, l’application a rencontré un problème. Un redémarrage suffit le plus souvent.',
  },
  th: {
    splahScreenGreeting: 'ของอร่อยกำลังมา',
    startUpOfflineHint: 'ไม่มีการเชื่อมต่ออินเทอร์เน็ต แอปจะทำงานต่อเมื่อคุณกลับมาออนไลน์',
    startUpSlowHint: 'ใช้เวลานานกว่าปกติ โปรดรอสักครู่',
    startUpProblemHeader: 'ติดต่อครัวของเราไม่ได้',
    startUpProblemDescription: 'แอปโหลดข้อมูลที่ต้องใช้ในการเริ่มต้นไม่ได้ โปรดตรวจสอบการเชื่อมต่อแล้วลองอีกครั้ง',
    tryAgain: 'ลองอีกครั้ง',
    restart: 'เริ่มใหม่',
    close: 'ปิด',
    appCrashPopupHeader: 'เกิดข้อผิดพลาด',
    appCrashPopupDescription: 'ขออภัย แอปพบปัญหา ลองเริ่มแอปใหม่อีกครั้ง',
  },
  ja: {
    splahScreenGreeting: 'おいしい時間が、もうすぐ。',
    startUpOfflineHint: 'オフラインです。\n接続が戻り次第、続行します。',
    startUpSlowHint: '通常より時間がかかっています。少々お待ちください。',
    startUpProblemHeader: 'お店につながりません',
    startUpProblemDescription:
      '必要な情報を読み込めませんでした。\n通信環境をご確認のうえ、もう一度お試しください。',
    tryAgain: 'もう一度試す',
    restart: '再起動',
    close: '閉じる',
    appCrashPopupHeader: '問題が発生しました',
    appCrashPopupDescription: '申し訳ありません。アプリを再起動してください。',
  },
} as const;

/**
 * Follows the table: a further language block extends both this type and the runtime check in
 * `startUpLanguage`.
 */
type Language = keyof typeof texts;
/**
 * English sets the list of keys. If another language lacked one of them, the lookup in
 * `startUpText` would no longer compile.
 */
type BuiltInTextKey = keyof (typeof texts)['en'];

/**
 * Reduces a locale to its language part: "fr-CA" gives "fr", which the table has, while "de-DE"
 * gives "de", which it lacks, so English is used. An unset language becomes an empty string and
 * ends in English too. The comparison is case-sensitive, so "FR" would also fall back.
 */
function startUpLanguage(): Language {
  const language = environment.language?.split('-')[0] ?? '';
  return language in texts ? (language as Language) : 'en';
}

export function startUpText(key: BuiltInTextKey): string {
  return translate(key, texts[startUpLanguage()][key]);
}
