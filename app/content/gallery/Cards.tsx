/*
 * Shows content cards built from sample words and pictures: a list with four templates, a list of
 * one card, and a card of type ImageOnly.
 */
import { Example, Section } from '@/components/gallery/Section';
import type { ContentCard } from '@/platform/marketing';

import { ContentCards } from '../contentCards/BrazeContentComponent';
import { pictureOf, words } from './samples';
import { WholeWidth } from './WholeWidth';

const PLACE = 'GALLERY';

/**
 * `rest` is spread last, so a caller's value wins: `type: 'ImageOnly'` replaces 'Classic' while
 * the title, picture and link stay.
 */
function card(id: string, rest: Partial<ContentCard>): ContentCard {
  const { headline, listText, order } = words();
  return {
    id,
    type: 'Classic',
    title: headline,
    cardDescription: listText,
    image: pictureOf('burger-meal'),
    imageAspectRatio: 4 / 3,
    domain: order,
    url: 'vyn://menu',
    ...rest,
  };
}

export function Cards() {
  // The template number serves as the id too, which keeps the four ids distinct.
  const templates = ['1', '2', '3', '4'].map((TEMPLATE) =>
    card(TEMPLATE, { extras: { TEMPLATE } }),
  );
  return (
    <Section id="content-cards" title="Content cards">
      <Example name="Each template">
        <WholeWidth>
          <ContentCards cards={templates} location={PLACE} />
        </WholeWidth>
      </Example>
      <Example name="A single one">
        <WholeWidth>
          <ContentCards cards={[templates[0]]} location={PLACE} />
        </WholeWidth>
      </Example>
      <Example name="A picture alone">
        <WholeWidth>
          <ContentCards cards={[card('picture', { type: 'ImageOnly' })]} location={PLACE} />
        </WholeWidth>
      </Example>
    </Section>
  );
}
