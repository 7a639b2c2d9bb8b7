/*
 * Builds the alerts about menus that change with the hour: a warning before the end, a notice
 * afterwards, one for a single product and two for the cart. Wording that several alerts share
 * stands in constants, so a change there reaches each of them. The marker %categoryName% stays in
 * the texts for the app to fill in.
 */
import { asset, entry, texts, type Texts } from '../../authoring';

/**
 * `title` is a plain string, the same in every language, whereas the other arguments are
 * translated. The button gets a text only, with no target.
 */
const alert = (title: string, headline: Texts, subHeadline: Texts, buttonText: Texts) =>
  entry('alert', {
    title,
    headline,
    subHeadline,
    image: asset('emoji/clock.webp'),
    cta: entry('button', { buttonText }),
  });

/**
 * Used for the warning alone, when the menu can still be ordered from and nothing has to be done.
 */
const ok = texts('Got it', 'Compris', 'わかりました', 'รับทราบ');
const seeMenu = texts('See the menu', 'Voir le menu', 'メニューを見る', 'ดูเมนู');
const reviewCart = texts(
  'Review my order',
  'Revoir ma commande',
  '注文を確認する',
  'ตรวจสอบคำสั่งซื้อ',
);
/**
 * Each translation must keep the marker letter for letter, though its place may move: it opens the
 * English text and stands inside the French one. With 'Breakfast' filled in, customers read
 * 'Breakfast has ended'.
 */
const menuEnded = texts(
  '%categoryName% has ended',
  'Le menu %categoryName% est terminé',
  '%categoryName%の時間は終了しました',
  '%categoryName% หมดเวลาแล้ว',
);
/** These alerts fill in the name of the menu that has begun, not of the one that has ended. */
const menuBegun = texts(
  'Now serving: %categoryName% menu',
  'Place au menu : %categoryName%',
  '%categoryName%メニューが始まりました',
  'เริ่มเมนู %categoryName% แล้ว',
);
/**
 * Names no product, so it needs no marker and suits both cart alerts.
 */
const cartAffected = texts(
  'Something in your order is no longer available.',
  'Un article de votre commande n’est plus disponible.',
  'ご注文の中に、販売を終了した商品があります。',
  'มีบางรายการในคำสั่งซื้อที่ไม่พร้อมขายแล้ว',
);

/** What customers read when a menu that is served for some hours only is about to end, or has. */
export const alerts = () =>
  entry('supportContent', {
    title: 'Alerts',
    content: [
      alert(
        'MenuChangeWarningModal',
        texts(
          '%categoryName% ends soon',
          'Le menu %categoryName% se termine bientôt',
          '%categoryName%はまもなく終了します',
          '%categoryName% ใกล้หมดเวลาแล้ว',
        ),
        texts(
          'Order within 15 minutes to get it.',
          'Commandez dans les 15 minutes pour en profiter.',
          '15分以内にご注文ください。',
          'สั่งภายใน 15 นาทีเพื่อไม่ให้พลาด',
        ),
        ok,
      ),
      alert(
        'MenuChangeModal',
        menuEnded,
        texts(
          'The next menu is ready for you.',
          'Le menu suivant vous attend.',
          '次のメニューをご用意しました。',
          'เมนูถัดไปพร้อมให้คุณเลือกแล้ว',
        ),
        seeMenu,
      ),
      alert(
        'PDPUnavailableModal',
        texts(
          'You just missed this one',
          'Cet article vient de partir',
          'この商品は販売を終了しました',
          'รายการนี้หมดเวลาขายแล้ว',
        ),
        texts(
          'It is served at other hours. There is plenty more.',
          'Il est servi à d’autres heures. Le reste du menu vous attend.',
          '提供時間外です。ほかの商品をお選びください。',
          'รายการนี้ขายในช่วงเวลาอื่น ยังมีเมนูอื่นอีกมากมาย',
        ),
        seeMenu,
      ),
      alert('ReviewOrderModel', menuBegun, cartAffected, reviewCart),
      alert('CartReviewOrderModel', menuBegun, cartAffected, reviewCart),
    ],
  });
