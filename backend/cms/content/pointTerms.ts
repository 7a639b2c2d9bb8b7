/*
 * Builds the page with the terms for linking a point service, as HTML with its own style sheet.
 */
import { type Content, entry, richText, texts } from '../authoring';

const STYLE =
  'body { margin: 20px; font: 18px/1.7 sans-serif; color: #202124 } li { margin: 8px 0 }';

/**
 * `texts` takes its languages by position, so `undefined` holds the French place to let the
 * Japanese text come third; Thai, the fourth, is simply left off.
 */
export const pointTerms: Content = () => [
  entry('brandPage', {
    title: 'Rakuten terms',
    url: '/rakuten-terms-condition',
    body: [
      entry('staticBrandPage', {
        title: texts('Terms of linking', undefined, 'ポイント連携規約'),
        css: richText(STYLE),
        html: richText(
          texts(
            '<h2>Terms of linking</h2><ol><li>Your point number becomes part of your member code.</li><li>One point service can be linked at a time.</li><li>You can unlink it whenever you like.</li></ol>',
            undefined,
            '<h2>ポイント連携規約</h2><ol><li>連携すると、会員コードにポイント番号が含まれます。</li><li>同時に連携できるポイントサービスは1つです。</li><li>連携はいつでも解除できます。</li></ol>',
          ),
        ),
      }),
    ],
  }),
];
