/*
 * Composes seven pages from a small set of slides. Each slide is a function that returns a new
 * entry, so a slide that stands on several pages is a separate entry on each. The order of the
 * arguments to `page` is the order on the screen, and the titles are what the app finds the pages
 * by, so they must not change on their own.
 */
import { texts } from '../../authoring';
import { centred, cta, ctaList, headline, page, pictogram, subHeadline, text } from './elements';

const signIn = texts('Sign in', 'Se connecter', 'ログイン', 'เข้าสู่ระบบ');
const join = texts('Join for free', 'S’inscrire gratuitement', '無料で会員登録', 'สมัครฟรี');
/**
 * Leads to `/skip`, the same target as the button for seeing the rewards; only the wording
 * differs.
 */
const skip = texts('Maybe later', 'Plus tard', 'あとで', 'ไว้ทีหลัง');
const seeRewards = texts('See my rewards', 'Voir mes récompenses', '特典を見る', 'ดูรางวัลของฉัน');

/**
 * The one slide that is on all seven pages. It opens each of them except the guests' overview,
 * where the invitation comes first, and the birthday page, which starts with a heading.
 */
const collect = () =>
  centred(
    'Collect',
    pictogram('emoji/star.webp'),
    headline(
      texts('Order, get a star', 'Une commande, une étoile', '注文して星を集める', 'สั่งแล้วรับดาว'),
    ),
    text(
      texts(
        'Every order from the app counts, whether we bring it or you pick it up.',
        'Chaque commande dans l’appli compte, en livraison ou en cueillette.',
        'アプリからのご注文なら、デリバリーもお持ち帰りも対象です。',
        'ทุกคำสั่งซื้อในแอปนับหมด ทั้งเดลิเวอรีและรับที่ร้าน',
      ),
    ),
  );

/**
 * Follows `collect` on every page but the one for the birthday, which leaves it out.
 */
const choose = () =>
  centred(
    'Choose',
    pictogram('emoji/gift.webp'),
    headline(
      texts('Choose your treat', 'Choisissez votre cadeau', '好きな特典を選ぶ', 'เลือกของรางวัล'),
    ),
    text(
      texts(
        'From a cookie to a whole meal: the more stars, the bigger the treat.',
        'D’un biscuit à un repas complet: plus d’étoiles, plus gros cadeau.',
        'クッキーからセットまで。星が多いほど特典も大きくなります。',
        'ตั้งแต่คุกกี้จนถึงมื้อเต็ม ยิ่งดาวเยอะ รางวัลยิ่งใหญ่',
      ),
    ),
  );

/**
 * Closes the explanation where it is told in full. The two overviews leave it out.
 */
const enjoy = () =>
  centred(
    'Enjoy',
    pictogram('dishes/classic-burger.webp'),
    headline(texts('Enjoy', 'Savourez', '味わう', 'อร่อยได้เลย')),
    text(
      texts(
        'Add the treat to your cart. It is on us.',
        'Ajoutez le cadeau à votre panier. C’est offert.',
        '特典をカートに入れるだけ。代金はいただきません。',
        'เพิ่มรางวัลลงตะกร้าได้เลย เราเลี้ยงเอง',
      ),
    ),
  );

/**
 * For guests only: it begins their overview and ends their version of how it works. Joining is the
 * primary button, signing in the second, and skipping a mere text link.
 */
const invitation = () =>
  centred(
    'Invitation',
    pictogram('emoji/trophy.webp'),
    subHeadline(texts('Vyn rewards', 'Récompenses Vyn', 'Vynリワード', 'รางวัล Vyn')),
    headline(
      texts('Good food pays off', 'Bien manger, ça rapporte', 'おいしいごほうび', 'ยิ่งกินยิ่งได้'),
    ),
    ctaList(
      cta(join, '/signup'),
      cta(signIn, '/signin', 'Secondary'),
      cta(skip, '/skip', 'Text Link'),
    ),
  );

/**
 * Used on a single page, between `collect` and `enjoy`.
 */
const birthday = () =>
  centred(
    'Birthday',
    pictogram('emoji/cake.webp'),
    headline(
      texts(
        'When is your birthday?',
        'C’est quand, votre anniversaire?',
        'お誕生日はいつですか？',
        'วันเกิดของคุณคือวันไหน',
      ),
    ),
    text(
      texts(
        'The day and the month are enough.',
        'Le jour et le mois suffisent.',
        '月と日だけで大丈夫です。',
        'แค่วันและเดือนก็พอ',
      ),
    ),
  );

/** What the rewards programme is and how to take part. */
export const rewards = () => [
  page('rewards-onboarding-modal', collect(), choose(), enjoy()),
  page('rewards-overview-guest', invitation(), collect(), choose()),
  page('rewards-overview', collect(), choose(), centred('Go', cta(seeRewards, '/skip'))),
  page('how-it-works-guest', collect(), choose(), enjoy(), invitation()),
  page('how-it-works', collect(), choose(), enjoy()),
  page(
    'how-it-works-loyalty',
    collect(),
    choose(),
    enjoy(),
    centred('Agree', cta(texts('I am in', 'J’en suis', '参加する', 'เข้าร่วมเลย'), '/agree')),
  ),
  page(
    'rewards-set-birthday',
    centred(
      'Heading',
      subHeadline(texts('One more thing', 'Une dernière chose', 'もうひとつだけ', 'อีกนิดเดียว')),
    ),
    collect(),
    birthday(),
    enjoy(),
  ),
];
