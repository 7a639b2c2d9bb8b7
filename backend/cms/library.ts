/*
 * Turns the nested content of one country into flat maps of entries and assets, and writes these
 * out as the CMS would answer. While a Library is built, add and link call each other: add stores
 * an entry and walks its fields, and link swaps each nested entry or asset for a link by id. Texts
 * stay in all their languages in the store. Only writeEntry and writeAsset choose a language, so
 * one Library serves all locales.
 */
import { pictureFile } from '../pictures/files';
import { Asset, Entry, Texts, type Content, type Market } from './authoring';

export interface Link {
  sys: { type: 'Link'; linkType: 'Entry' | 'Asset'; id: string };
}

/**
 * An entry whose nested entries and assets are already links, but whose texts are not yet
 * translated.
 */
interface StoredEntry {
  id: string;
  type: string;
  fields: Record<string, unknown>;
}

/** A country's content as separate entries and assets, which link to each other by id. */
export class Library {
  readonly entries = new Map<string, StoredEntry>();
  readonly assets = new Map<string, Asset>();
  /**
   * Ids by the entry object itself: an object used in several places is stored once, under the id
   * of its first place.
   */
  private readonly ids = new Map<Entry, string>();

  constructor(contents: Content[], market: Market) {
    for (const content of contents) {
      // The position counts from 1 again for each content. Two contents that give entries of the
      // same type at the same position therefore clash, unless the entries bring their own ids.
      content(market).forEach((entry, index) => this.add(entry, `${entry.type}-${index + 1}`));
    }
  }

  private add(entry: Entry, place: string): string {
    const known = this.ids.get(entry);
    if (known) return known;
    const id = entry.id ?? place;
    if (this.entries.has(id)) throw new Error(`Two CMS entries have the id "${id}"`);
    this.ids.set(entry, id);
    const stored: StoredEntry = { id, type: entry.type, fields: {} };
    // The id and the record are registered before the fields are walked. An entry that links back
    // to this one then finds its id, where it would otherwise recurse without end.
    this.entries.set(id, stored);
    for (const [name, value] of Object.entries(entry.fields)) {
      // Undefined fields are left out, so that filters see them as missing.
      if (value !== undefined) stored.fields[name] = this.link(value, `${id}-${name}`);
    }
    return id;
  }

  /**
   * The place grows with the path and serves as the id of nested entries without their own. The
   * second item of upiOptions in 'tenders-4' becomes 'tenders-4-upiOptions-2'.
   */
  private link(value: unknown, place: string): unknown {
    if (value instanceof Entry) return link('Entry', this.add(value, place));
    if (value instanceof Asset) {
      // An asset is known by its path: 'icons/black/cash.svg' gets the id 'icons-black-cash-svg'.
      const id = value.path.replace(/[^\w]+/g, '-');
      this.assets.set(id, value);
      return link('Asset', id);
    }
    if (Array.isArray(value)) return value.map((item, i) => this.link(item, `${place}-${i + 1}`));
    if (isPlainRecord(value)) {
      return Object.fromEntries(
        Object.entries(value).map(([name, part]) => [name, this.link(part, `${place}-${name}`)]),
      );
    }
    return value;
  }
}

const link = (linkType: 'Entry' | 'Asset', id: string): Link => ({
  sys: { type: 'Link', linkType, id },
});

/**
 * Instances of classes such as Texts, Entry and Asset are not plain, so code that walks records
 * does not take them apart.
 */
export const isPlainRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

/**
 * The same for everything, so sorting by these times leaves the order as it was.
 */
const timestamps = { createdAt: '2026-01-05T08:00:00.000Z', updatedAt: '2026-01-05T08:00:00.000Z' };

interface Answer {
  space: string;
  environment: string;
  locale: string;
  /** Host of the pictures service, without a scheme, as the CMS writes its addresses. */
  host: string;
}

const sysOf = ({ space, environment, locale }: Answer, type: string, id: string) => ({
  space: { sys: { type: 'Link', linkType: 'Space', id: space } },
  environment: { sys: { type: 'Link', linkType: 'Environment', id: environment } },
  id,
  type,
  ...timestamps,
  publishedVersion: 1,
  revision: 1,
  locale,
});

export function writeEntry(entry: StoredEntry, answer: Answer) {
  return {
    metadata: { tags: [], concepts: [] },
    sys: {
      ...sysOf(answer, 'Entry', entry.id),
      contentType: { sys: { type: 'Link', linkType: 'ContentType', id: entry.type } },
    },
    fields: inLanguage(entry.fields, answer.locale) as Record<string, unknown>,
  };
}

export type WrittenEntry = ReturnType<typeof writeEntry>;

/**
 * Type and measures come from the picture file, not from the content. The address has no scheme,
 * so the reader has to add one.
 */
export function writeAsset(id: string, asset: Asset, answer: Answer) {
  const { contentType, size, width, height } = pictureFile(asset.path);
  return {
    metadata: { tags: [], concepts: [] },
    sys: sysOf(answer, 'Asset', id),
    fields: {
      title: inLanguage(asset.title, answer.locale),
      file: {
        url: `//${answer.host}/pictures/${asset.path}`,
        details: { size, image: { width, height } },
        fileName: asset.path.split('/').pop(),
        contentType,
      },
    },
  };
}

/**
 * Replaces Texts at any depth in lists and records, and builds new ones on the way, which leaves
 * the stored entry unchanged for the next locale.
 */
function inLanguage(value: unknown, locale: string): unknown {
  if (value instanceof Texts) {
    return value.in(locale);
  }
  if (Array.isArray(value)) return value.map((item) => inLanguage(item, locale));
  if (isPlainRecord(value)) {
    return Object.fromEntries(
      Object.entries(value).map(([name, part]) => [name, inLanguage(part, locale)]),
    );
  }
  return value;
}
