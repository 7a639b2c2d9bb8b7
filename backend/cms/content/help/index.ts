/*
 * Builds the help, FAQ and contact pages of a market, and a link that the home page can carry.
 * `helpPages` puts the three together, and `staticPage` gives each an id made from its `page`
 * name. Sections and blocks are put at fixed places, with `unread()` as a filler, so a new one in
 * the middle shifts the rest. India differs in three ways: its help page has another name, offers
 * no courier support, and has the whole contact page laid into its link to all questions.
 */
import { faqTopics } from '../../../site/faq';
import { pages } from '../../../site/pages';
import {
  type Content,
  entry,
  image,
  type Market,
  richText,
  texts,
  type Texts,
} from '../../authoring';
import { callEntry, callUs, contactPage, contactUs, unread } from './contact';

/**
 * Returns a pair, the text block and then its call button, both carrying the same `partner` name,
 * which is a plain string and so not translated. Without a `phoneNumber`, `undefined` passes on to
 * `callEntry` and its default number is used. The nearest-store section of the help page therefore
 * holds two entries in India and four elsewhere.
 */
const support = (partner: string, message: Texts, phoneNumber?: string) => [
  entry('textBlock', {
    headline: partner,
    shortText: texts(
      'Need help now?',
      'Besoin d’aide maintenant?',
      'お急ぎですか？',
      'ต้องการความช่วยเหลือด่วน?',
    ),
    richText: richText(message),
  }),
  callEntry(partner, phoneNumber),
];

/**
 * Comes first in every market and gives no number, so its button dials the default of `callEntry`.
 */
const ownSupport = () =>
  support(
    'vyn',
    texts(
      'Late, cold or incomplete? Call us with your order number.',
      'En retard ou incomplète? Appelez-nous avec votre numéro de commande.',
      '注文番号をご用意のうえお電話ください。',
      'โทรหาเราพร้อมแจ้งหมายเลขคำสั่งซื้อ',
    ),
  );
/**
 * Follows `ownSupport` as the third and fourth entries, outside India only. Its own number
 * replaces the default one.
 */
const courierSupport = () =>
  support(
    'uberdirect',
    texts(
      'A courier brings this order, and knows best where it is.',
      'Un coursier livre cette commande et sait où elle se trouve.',
      'このご注文は配達パートナーがお届けします。',
      'คำสั่งซื้อนี้จัดส่งโดยพาร์ตเนอร์ของเรา',
    ),
    '1800 000 897',
  );

/** Other files have entries of this type too, so the id can't be a position in this list. */
const staticPage = (fields: { page: string } & Record<string, unknown>) =>
  entry('staticLandingPage', fields, `page-${fields.page.replaceAll(' ', '-')}`);

/**
 * Called anew for each link that shows the icon, so no two links hold the result of the same call.
 */
const mail = () => image('icons/black/mail.svg');

/** India's FAQ link is its contact page too; South Africa's contact page is on the web. */
const questions = ({ tenantCode }: Market) =>
  entry('section', {
    title: pages.faq.title,
    description: texts(
      'Choose a topic for a quick answer.',
      'Choisissez un sujet pour une réponse rapide.',
      'トピックをお選びください。',
      'เลือกหัวข้อเพื่อดูคำตอบ',
    ),
    content: [
      entry('link', {
        topics: faqTopics.map(({ title }) => title),
        linkText: contactUs,
        icon: mail(),
        ...(tenantCode === 'za' && { externalurl: '/message' }),
      }),
      entry('link', {
        linkText: texts('All questions', 'Toutes les questions', 'すべての質問', 'คำถามทั้งหมด'),
        externalurl: '/faq/true',
        ...(tenantCode === 'in' && contactPage()),
      }),
    ],
  });

/** The app reads the sections by position. */
const helpPage = (market: Market) =>
  staticPage({
    page: market.tenantCode === 'in' ? 'Help' : 'Support Help',
    title: texts('Help', 'Aide', 'ヘルプ', 'ช่วยเหลือ'),
    body: [
      entry('textBlock', {
        headline: texts(
          'How can we help?',
          'Comment vous aider?',
          'お困りですか？',
          'ให้เราช่วยอะไรดี',
        ),
      }),
      entry('section', {
        name: texts('Your nearest Vyn', 'Votre Vyn le plus proche', 'お近くのVyn', 'Vyn ใกล้คุณ'),
        content: market.tenantCode === 'in' ? ownSupport() : [...ownSupport(), ...courierSupport()],
      }),
      entry('section', {
        title: texts('Need to talk?', 'Envie de parler?', 'お電話でのご相談', 'ต้องการพูดคุย?'),
        description: texts(
          'We answer every day from 9 to 23.',
          'Nous répondons tous les jours de 9 h à 23 h.',
          '毎日9時から23時まで承ります。',
          'ให้บริการทุกวัน 9.00–23.00 น.',
        ),
        content: [
          entry('textBlock', {
            headline: texts('Can it wait?', 'Ça peut attendre?', 'お急ぎでない場合', 'ไม่เร่งด่วน?'),
            subHeadline: texts(
              'Drop us a line and hear back within a day.',
              'Écrivez-nous : nous répondons en un jour.',
              '1日以内にお返事します。',
              'ฝากข้อความไว้ เราจะตอบภายในหนึ่งวัน',
            ),
            buttonText: callUs,
          }),
          entry('link', {
            linkText: pages.message.title,
            externalurl: '/message/true',
            icon: mail(),
          }),
        ],
      }),
      questions(market),
      unread(),
      // The app leaves this one out, because it has no description. Its button leads nowhere.
      entry('section', {
        title: pages['recent-experience'].title,
        content: [entry('textBlock', { buttonText: contactUs })],
      }),
    ],
  });

/**
 * The two fillers put the call button third and the contact link fourth. The topics stand beside
 * the body in `faqTopics`, so they don't count as positions in it. They come from the same list as
 * the topic titles on the help page, so a topic added there appears on both. Inside the callback,
 * `questions` is the topic's own list of question and answer pairs and hides the function of that
 * name above.
 */
const faqPage = () =>
  staticPage({
    page: 'FAQ',
    title: pages.faq.title,
    body: [
      unread(),
      unread(),
      callEntry('vyn'),
      entry('link', { linkText: contactUs, icon: mail() }),
    ],
    faqTopics: faqTopics.map(({ title, questions }) =>
      entry('faqTopic', {
        title,
        topicContent: questions.map(([question, answer]) =>
          entry('faqQuestion', { question, answer: richText(answer) }),
        ),
      }),
    ),
  });

/**
 * The ids come out as `page-Support-Help` (`page-Help` in India), `page-FAQ` and
 * `page-Contact-Us`. `contactPage()` brings only a title and a body, so spreading it leaves `page`
 * as written.
 */
export const helpPages: Content = (market) => [
  helpPage(market),
  faqPage(),
  staticPage({ page: 'Contact Us', ...contactPage() }),
];

/** If the home page contains this, the help icons open the website's FAQ. */
export const externalFaqLink = () =>
  entry('link', {
    title: 'External FAQ link',
    linkText: pages.faq.title,
    externalurl: '/faq/true',
  });
