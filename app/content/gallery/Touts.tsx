/*
 * Shows touts in several colour pairs and column layouts, using elements made from the sample
 * words. `elements` supplies the parts on each render, the examples arrange them into modules, and
 * each module goes to the tout component under the name that is its key.
 */
import { Example, Section } from '@/components/gallery/Section';
import { flexibleComponentElements as kinds, templateColors } from '@/config/appConstants/content';

import type { CtaElement, ToutElement, ToutModule } from '../flexible/elements';
import { SUB_HEADLINE } from '../flexible/getSpacing';
import FlexibleToutComponent from '../flexible/tout/FlexibleToutComponent';
import { pictureOf, words } from './samples';
import { WholeWidth } from './WholeWidth';

const cta = (ctaText: string, ctaType: string, urlApp = '/menu'): CtaElement => ({
  contentType: kinds.CTA,
  ctaText,
  ctaType,
  urlApp,
});

function elements() {
  const { headline, subHeadline, text, order, seeMenu, findStore, later } = words();
  // With an empty name the picture address ends in /scenes/.webp, which is swapped here for an
  // emoji picture under the same endpoint. If `pictureOf` built its paths otherwise, the replace
  // would find nothing and leave the address as it was.
  const url = pictureOf('').replace('/scenes/.webp', '/emoji/hamburger.webp');
  return {
    picture: { contentType: kinds.PICTOGRAM, url, width: 160, height: 160 },
    headline: { contentType: kinds.HEADLINE, text: headline },
    subHeadline: { contentType: kinds.HEADLINE, text: subHeadline, type: SUB_HEADLINE },
    text: { contentType: kinds.TEXT, bodyCopy: text },
    order: cta(order, 'Primary'),
    list: {
      contentType: kinds.CTA_LIST,
      alignment: 'stacked-center',
      list: [
        cta(order, 'Primary'),
        cta(findStore, 'Secondary', '/disposition'),
        cta(seeMenu, 'Tertiary'),
        cta(later, 'Text Link', '/skip'),
      ],
    },
  } satisfies Record<string, ToutElement>;
}

export function Touts() {
  const { picture, headline, subHeadline, text, order, list } = elements();
  // Shared by the first three examples, which copy it by spread and add colours, so the original
  // stays as it is.
  const small: ToutModule = { column1: [picture, subHeadline, headline, text, order] };
  const { dark, gray, light, red, white } = templateColors;
  // `foregroundColor` names the ground of the card, not its words: for dark, `schemeOn` gives
  // 'Dark' and `textColorOn` gives white.
  const examples: Record<string, ToutModule> = {
    'Light on red': { ...small, backgroundColor: red, foregroundColor: light },
    'Red on light': { ...small, backgroundColor: gray, foregroundColor: red },
    'Dark on white': { ...small, backgroundColor: white, foregroundColor: dark },
    'Two columns, every kind of button': {
      column1: [picture, subHeadline, headline],
      column2: [text, list],
      backgroundColor: dark,
      foregroundColor: white,
    },
    'Every kind of button on dark ground': {
      column1: [headline],
      column2: [list],
      backgroundColor: gray,
      foregroundColor: dark,
    },
    Centred: {
      column1: [picture, subHeadline, headline],
      column2: [text, list],
      backgroundColor: light,
      foregroundColor: light,
      isAppCentered: true,
    },
  };
  return (
    <Section id="touts" title="Touts">
      {Object.entries(examples).map(([name, module]) => (
        <Example key={name} name={name}>
          <WholeWidth>
            <FlexibleToutComponent module={module} />
          </WholeWidth>
        </Example>
      ))}
    </Section>
  );
}
