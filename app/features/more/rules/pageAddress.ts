const IN_LANGUAGE = '/true';

interface Wish {
  externalurl?: string;
  faqOption?: string;
  language: string;
  /** The site takes a topic in front of the closing "/true", not behind it. */
  formatFaqUrl: boolean;
}

/** A link that ends in "/true" asks for the page in the customer's language. */
export function pageAddress({ externalurl = '', faqOption, language, formatFaqUrl }: Wish): string {
  const query = `?language=${language}`;
  const isLocalised = externalurl.endsWith(IN_LANGUAGE);
  if (!faqOption || !externalurl) return isLocalised ? externalurl + query : externalurl;

  const topic = `/${encodeURIComponent(faqOption)}`;
  return formatFaqUrl && isLocalised
    ? externalurl.slice(0, -IN_LANGUAGE.length) + topic + IN_LANGUAGE + query
    : externalurl + topic + query;
}

export const isSiteRoot = (url: string, base: string): boolean =>
  base !== '' && url.replaceAll('/', '') === base.replaceAll('/', '');
