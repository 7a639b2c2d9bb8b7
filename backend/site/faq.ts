/*
 * Holds the questions and answers of the FAQ as fixed data, grouped into topics. Each title,
 * question and answer goes through texts, which takes its wordings here in the order English,
 * French, Japanese, Thai, so a change of meaning has to be made in four places. The calls run
 * once, when the module loads, and everyone who imports faqTopics shares the same array. It does
 * not live in Memory, so a reset neither rebuilds it nor undoes a change made to it while the
 * server runs.
 */
import { texts, type Texts } from '../cms/authoring';

/**
 * One heading with the questions below it. A topic has no id of its own, so only its place in the
 * array and its title tell it from the others. Code that refers to a topic by index would point to
 * another one after a topic is inserted before it.
 */
interface FaqTopic {
  /**
   * Plain text and not markup: 'Delivery & pickup' holds a bare &, which has to be escaped when it
   * goes into a page. The html tag of shared/page does that for strings, whereas wrapping a title
   * in Html would skip it.
   */
  title: Texts;
  /**
   * Each pair is a tuple, so an entry without its answer does not compile. The labels question and
   * answer are there for readers only: both places have the type Texts, and a swapped pair would
   * pass the compiler unnoticed. Places count from zero, so faqTopics[2].questions[1] is the pair
   * on refunds under 'Paying', with [0] asking when a refund arrives and [1] answering within five
   * working days. The type allows an empty list too.
   */
  questions: [question: Texts, answer: Texts][];
}

/** The site's FAQ pages and the CMS's tell the same. */
export const faqTopics: FaqTopic[] = [
  {
    title: texts('Ordering', 'Commander', 'ご注文', 'การสั่งอาหาร'),
    questions: [
      [
        texts(
          'Do I need an account to order?',
          'Faut-il un compte pour commander?',
          '注文にアカウントは必要ですか？',
          'ต้องมีบัญชีเพื่อสั่งอาหารไหม',
        ),
        texts(
          'No. An account only saves you typing next time.',
          'Non. Un compte vous fait seulement gagner du temps.',
          'いいえ。アカウントがあると次回の入力を省けます。',
          'ไม่ต้อง บัญชีช่วยให้สั่งครั้งต่อไปได้เร็วขึ้น',
        ),
      ],
      [
        texts(
          'Can I order for later?',
          'Puis-je commander pour plus tard?',
          '時間を指定して注文できますか？',
          'สั่งล่วงหน้าได้ไหม',
        ),
        texts(
          'Yes. Choose a day and a time after choosing your store.',
          'Oui. Choisissez le restaurant, puis le jour et l’heure.',
          'はい。店舗を選んでから日時をお選びください。',
          'ได้ เลือกสาขาแล้วเลือกวันและเวลา',
        ),
      ],
      [
        texts(
          'Can I change an order that I have placed?',
          'Puis-je modifier une commande passée?',
          '注文後に変更できますか？',
          'แก้ไขคำสั่งซื้อได้ไหม',
        ),
        texts(
          'Call the store at once: cooking starts within minutes.',
          'Appelez vite le restaurant : la cuisine s’y met aussitôt.',
          'すぐに店舗へお電話ください。',
          'กรุณาโทรหาสาขาทันที',
        ),
      ],
    ],
  },
  {
    title: texts(
      'Delivery & pickup',
      'Livraison et cueillette',
      'お届け・お受け取り',
      'จัดส่งและรับที่ร้าน',
    ),
    questions: [
      [
        texts(
          'Where is my order?',
          'Où est ma commande?',
          '注文の状況はどこで見られますか？',
          'คำสั่งซื้อของฉันอยู่ที่ไหน',
        ),
        texts(
          'The banner on the home page follows it to your door.',
          'Le bandeau de l’accueil la suit jusqu’à votre porte.',
          'ホームのバナーからご確認いただけます。',
          'ติดตามได้จากแถบบนหน้าแรก',
        ),
      ],
      [
        texts(
          'What does delivery cost?',
          'Combien coûte la livraison?',
          '配達料はいくらですか？',
          'ค่าจัดส่งเท่าไร',
        ),
        texts(
          'It depends on the store. Your cart shows the fee.',
          'Cela dépend du restaurant. Le panier indique les frais.',
          '店舗により異なり、カートに表示されます。',
          'ขึ้นอยู่กับสาขา ดูได้ในตะกร้า',
        ),
      ],
      [
        texts(
          'What if something is missing?',
          'Et s’il manque quelque chose?',
          '商品が足りない場合は？',
          'หากได้รับอาหารไม่ครบ',
        ),
        texts(
          'Call the store with your order number.',
          'Appelez le restaurant avec votre numéro de commande.',
          '注文番号をご用意のうえ店舗へお電話ください。',
          'โทรหาสาขาพร้อมแจ้งหมายเลขคำสั่งซื้อ',
        ),
      ],
    ],
  },
  {
    title: texts('Paying', 'Paiement', 'お支払い', 'การชำระเงิน'),
    questions: [
      [
        texts('How can I pay?', 'Comment puis-je payer?', '支払い方法は？', 'ชำระเงินได้อย่างไร'),
        texts(
          'Checkout lists every way that your store takes.',
          'La caisse présente tous les modes acceptés.',
          'ご注文手続きの画面に表示されます。',
          'ดูวิธีที่สาขารองรับได้ในหน้าชำระเงิน',
        ),
      ],
      [
        texts(
          'When does a refund arrive?',
          'Quand serai-je remboursé?',
          '返金はいつ届きますか？',
          'จะได้รับเงินคืนเมื่อไร',
        ),
        texts(
          'Within five working days.',
          'Dans les cinq jours ouvrables.',
          '5営業日以内です。',
          'ภายในห้าวันทำการ',
        ),
      ],
      [
        texts(
          'Where do I enter a coupon?',
          'Où saisir un coupon?',
          'クーポンはどこで使えますか？',
          'ใส่คูปองได้ที่ไหน',
        ),
        texts('In your cart.', 'Dans votre panier.', 'カートでご入力ください。', 'ในตะกร้าของคุณ'),
      ],
    ],
  },
  {
    title: texts('Our food', 'Nos plats', '商品について', 'อาหารของเรา'),
    questions: [
      [
        texts(
          'Where do I find allergens?',
          'Où trouver les allergènes?',
          'アレルギー情報はどこにありますか？',
          'ดูสารก่อภูมิแพ้ได้ที่ไหน',
        ),
        texts(
          'On the page of each dish.',
          'Sur la page de chaque plat.',
          '各商品のページにございます。',
          'ในหน้าของแต่ละเมนู',
        ),
      ],
      [
        texts(
          'Do you have vegetarian dishes?',
          'Avez-vous des plats végétariens?',
          'ベジタリアン向けの商品はありますか？',
          'มีเมนูมังสวิรัติไหม',
        ),
        texts(
          'Yes, among the bowls, wraps and pizzas.',
          'Oui, parmi les bols, les wraps et les pizzas.',
          'はい。ボウル、ラップ、ピザにございます。',
          'มี ทั้งโบวล์ แรป และพิซซ่า',
        ),
      ],
      [
        texts(
          'Why is a dish not available?',
          'Pourquoi un plat est-il indisponible?',
          '注文できない商品があるのはなぜですか？',
          'ทำไมบางเมนูสั่งไม่ได้',
        ),
        texts(
          'It is sold out, or served at another time of day.',
          'Il est épuisé, ou servi à une autre heure.',
          '売り切れか、販売時間外です。',
          'เมนูหมดหรืออยู่นอกเวลาจำหน่าย',
        ),
      ],
    ],
  },
];
