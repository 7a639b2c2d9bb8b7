import type { StoreRecord } from '@/records/store';

import { type Block, blockAt, type Entry } from './content';

const OWN_KEY = 'vyn';

/** Whom to turn to: a text and a number. Two entries serve everybody; more are keyed by partner. */
export function getUpdatedContentData(
  entries: Entry[] = [],
  partner?: string,
  vyn?: boolean,
): { text: Block; call: Block } {
  if (entries.length === 2) return { text: blockAt(entries, 0), call: blockAt(entries, 1) };
  const key = vyn ? OWN_KEY : partner;
  const keyedBy = (field: 'headline' | 'name') =>
    entries.find(({ fields }) => fields?.[field] === key)?.fields;
  // Without an order, or with a partner that the page does not know, the chain itself helps.
  if (!vyn && !(key && keyedBy('headline'))) return getUpdatedContentData(entries, partner, true);
  return { text: keyedBy('headline') ?? {}, call: keyedBy('name') ?? {} };
}

/** The help page by name instead of by position. */
export function retriveData({ title = '', body }: Block = {}, partner?: string, vyn?: boolean) {
  const [support, talk, faq, experience] = [1, 2, 3, 5].map((index) => blockAt(body, index));
  const { text, call } = getUpdatedContentData(support.content, partner, vyn);
  const message = text.richText?.content?.[0]?.content?.map(({ value = '' }) => value).join(' ');
  return {
    title,
    heading: blockAt(body, 0).headline ?? '',
    nearVYN: support.name ?? '',
    shortText: text.shortText ?? '',
    subHeadingText: message?.trim() ?? '',
    call,
    talk,
    getBack: blockAt(talk.content, 0),
    messageLink: blockAt(talk.content, 1),
    faq,
    contact: blockAt(faq.content, 0),
    faqLink: blockAt(faq.content, 1),
    experience: { ...experience, buttonText: blockAt(experience.content, 0).buttonText },
  };
}

export type HelpContent = ReturnType<typeof retriveData>;

export const phoneNumbersOf = (store?: StoreRecord): string[] =>
  (store?.contacts ?? []).filter(({ key }) => key === 'phoneNumber').map(({ value }) => value);

export const nearestStoreAddress = (store?: StoreRecord): string =>
  store?.addresses?.[0]?.address.addressLines?.filter(Boolean).join(', ') ?? '';
