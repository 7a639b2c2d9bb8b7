import { entry, texts, type Market } from '../../authoring';
import { linkRow } from './links';

/** Social links first, the legal notice second: the app finds them by their place. */
export const footer = (_market: Market) =>
  entry('footer', {
    footerContent: [
      entry('footerContent', {
        links: [
          linkRow({ icon: 'news', text: 'Blog', externalurl: 'https://blog.vyn.example' }),
          linkRow({ icon: 'mail', text: 'Newsletter', externalurl: 'https://news.vyn.example' }),
        ],
      }),
      entry('footerContent', {
        headline: texts(
          '© Vyn. All rights reserved.',
          '© Vyn. Tous droits réservés.',
          '© Vyn. 無断転載を禁じます。',
          '© Vyn สงวนลิขสิทธิ์',
        ),
      }),
    ],
  });
