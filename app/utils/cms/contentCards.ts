/*
 * Turns marketing cards into CMS-shaped entries and counts cards for a badge. For an entry, the
 * card's type and template choose a layout, whose columns list builder functions; each builder
 * makes one part from the card, and parts that come back undefined are dropped. Counting is a
 * separate path that fetches the cards and reports through a callback.
 */
import { type ContentCard, marketing } from '@/platform/marketing';
import { deviceWidth } from '@/theme/window';

/*
 * A content card of the marketing platform becomes an entry of the very shape that the CMS gives a
 * flexible tout, so that one renderer draws both.
 */

const metadata = { tags: [] as string[] };

/**
 * Wraps the fields of one part in the envelope of a CMS entry. The suffix keeps the ids of a
 * card's parts distinct, since all of them start with the card's own id.
 */
function component<Fields extends object>(
  card: ContentCard,
  idSuffix: string,
  contentType: string,
  fields: Fields,
) {
  return {
    metadata,
    sys: {
      id: `${card.id}${idSuffix}`,
      type: 'Entry' as const,
      contentType: {
        sys: { type: 'Link' as const, linkType: 'ContentType' as const, id: contentType },
      },
    },
    fields,
  };
}

/**
 * The card brings only a ratio of width to height, so the size is derived from the screen: at a
 * width of 400, a ratio of 2 gives a height of 200. A missing or zero ratio counts as 1, which
 * gives a square and avoids dividing by zero.
 */
function image(card: ContentCard) {
  const title = card.title ?? '';
  return component(card, '_content_image', 'fctModuleComponentPictogram', {
    name: 'Content Image',
    image: {
      metadata,
      sys: { id: `${card.id}_image_asset`, type: 'Asset' as const },
      fields: {
        title,
        description: '',
        file: {
          url: card.image,
          details: {
            size: 1000,
            image: { width: deviceWidth, height: deviceWidth / (card.imageAspectRatio || 1) },
          },
          fileName: 'image.png',
          contentType: 'image/png',
        },
      },
    },
    altTag: title,
  });
}

const headline = (card: ContentCard) =>
  component(card, '_headline', 'fctModuleComponentHeadline', {
    name: 'Title',
    text: card.title ?? '',
    type: 'Headline',
  });

/**
 * Rich text has to be a tree, so the plain description is nested as document, paragraph, text.
 * Without a description the tree remains, around an empty string.
 */
function text(card: ContentCard) {
  const node = <Rest extends object>(nodeType: string, rest: Rest) => ({
    nodeType,
    marks: [],
    data: {},
    ...rest,
  });
  const words = node('text', { value: card.cardDescription ?? '' });
  return component(card, '_content_description', 'fctModuleComponentText', {
    name: 'Content Description',
    fctText: node('document', { content: [node('paragraph', { content: [words] })] }),
  });
}

/** Left out of its column where the card leads nowhere. */
const callToAction = (card: ContentCard) =>
  card.domain || card.url
    ? component(card, '_content_cta', 'fctModuleComponentCta', {
        name: 'Content CTA',
        ctaText: card.domain ?? '',
        urlApp: card.url ?? '',
        urlWeb: card.url ?? '',
        ctaType: 'Primary',
      })
    : undefined;

/**
 * Undefined means that the card has nothing for this part.
 */
type Part = (card: ContentCard) => ReturnType<typeof component> | undefined;

interface Layout {
  /** Names of the CMS's template colours. */
  backgroundColor: string;
  foregroundColor: string;
  column1: Part[];
  /**
   * Left out for a layout with a single column; the entry then has no `column2` key at all.
   */
  column2?: Part[];
}

const imageOnly: Layout = {
  backgroundColor: 'transparent',
  foregroundColor: 'Light',
  column1: [image, callToAction],
};

/**
 * The type admits that a number may have no layout but guarantees number 1, which makes it a sound
 * fallback.
 */
const layouts: Record<number, Layout | undefined> & { 1: Layout } = {
  1: {
    backgroundColor: 'Warm Gray',
    foregroundColor: 'Dark',
    column1: [headline, image, text, callToAction],
  },
  2: {
    backgroundColor: 'Brand Black',
    foregroundColor: 'Light',
    column1: [image, headline],
    column2: [text, callToAction],
  },
  3: {
    backgroundColor: 'Primary Red',
    foregroundColor: 'Light',
    column1: [headline, image, text, callToAction],
  },
  4: {
    backgroundColor: 'Warm Gray',
    foregroundColor: 'Light',
    column1: [image, headline, text, callToAction],
  },
};

export function generateBrazeContent(card: ContentCard) {
  const isImageOnly = card.type === 'ImageOnly';
  // A card without a template gives NaN, which matches no layout and so falls back to 1, as does
  // an unknown number such as 7.
  const template = parseInt(card.extras?.TEMPLATE ?? '', 10);
  // An image-only card ignores its template. Whatever is not a column is collected in `colours`
  // and spread into the fields below, so a property added to `Layout` would end up in the entry
  // too.
  const { column1, column2, ...colours } = isImageOnly
    ? imageOnly
    : (layouts[template] ?? layouts[1]);
  // Builders run in the order of the list, which is the order of the parts in the column.
  const column = (parts: Part[]) =>
    parts.map((part) => part(card)).filter((entry) => entry !== undefined);
  return {
    id: card.id,
    openURLInWebView: card.openURLInWebView ?? false,
    metadata,
    sys: {
      id: card.id,
      type: 'Entry' as const,
      contentType: { sys: { id: 'fctPageModuleFlexibleTout' } },
    },
    fields: {
      componentName: card.id,
      ...colours,
      column1: column(column1),
      ...(column2 && { column2: column(column2) }),
      ...(isImageOnly && { isBrazeSingleImage: true }),
    },
  };
}

type CountSetter = (count: number) => void;

/** Asks for fresh cards and tells how many there are now: all of them, or those not yet viewed. */
export function getContentCardCount(setCount: CountSetter, countsAll = false): void {
  marketing.requestImmediateDataFlush();
  marketing.requestContentCardsRefresh();
  // Does not wait for the refresh requested above. The second handler covers a failed fetch only,
  // not an error thrown by `setCount` in the first.
  marketing.getContentCards().then(
    (cards) => contentCardSuccess(cards, setCount, countsAll),
    () => setCount(0),
  );
}

export function contentCardSuccess(
  cards: ContentCard[] | null | undefined,
  setCount: CountSetter,
  countsAll = false,
): void {
  // A card without a `viewed` mark counts as new. Of three cards with one viewed, the result is 2,
  // or 3 with `countsAll`.
  setCount((cards ?? []).filter(({ viewed }) => countsAll || !viewed).length);
}
