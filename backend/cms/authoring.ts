import type { TenantCode } from '../shared/tenants';

/**
 * Content is written with linked entries and pictures in place. The CMS turns them into the links
 * that its clients expect.
 */
export class Entry {
  constructor(
    readonly type: string,
    readonly fields: Record<string, unknown>,
    readonly id?: string,
  ) {}
}

/** A file of the pictures service, by its path there: `icons/red/home.svg`, `emoji/hamburger`. */
export class Asset {
  constructor(
    readonly path: string,
    readonly title: Texts | string,
  ) {}
}

/** One text in every language; English stands in where one is missing. */
export class Texts {
  constructor(readonly values: { en: string; fr?: string; ja?: string; th?: string }) {}

  /** By a language or its tag: "fr", "fr-CA". */
  in(language = 'en'): string {
    return this.values[language.split('-')[0] as keyof Texts['values']] ?? this.values.en;
  }
}

/** An entry's id is made from its position in the content, unless it needs a fixed one. */
export const entry = (type: string, fields: Record<string, unknown>, id?: string) =>
  new Entry(type, fields, id);

export const asset = (path: string, title: Texts | string = '') => new Asset(path, title);

export const texts = (en: string, fr?: string, ja?: string, th?: string) =>
  new Texts({ en, fr, ja, th });

/** The record around a picture that most content links: one file for phones, one for wide screens. */
export const image = (path: string, altText: Texts | string = '') =>
  entry('image', {
    altText,
    mobileImage: asset(path, altText),
    desktopImage: asset(path, altText),
  });

/** A rich-text document of plain paragraphs. */
export const richText = (...paragraphs: (Texts | string)[]) => ({
  nodeType: 'document',
  data: {},
  content: paragraphs.map((value) => ({
    nodeType: 'paragraph',
    data: {},
    content: [{ nodeType: 'text', value, marks: [], data: {} }],
  })),
});

export interface Market {
  tenantCode: TenantCode;
  /** From the control page: product cards without their plus and the struck price. */
  hasPlainCards?: boolean;
}

/** The entries of one content type, for one country. */
export type Content = (market: Market) => Entry[];
