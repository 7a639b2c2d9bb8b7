import { entriesIn, getPatiently } from '@/api/cmsClient';
import environment from '@/config/environment';
import { configKeyCatalogue as keys } from '@/config/keys';
import { config } from '@/config/reader';
import type { CmsEntry } from '@/records/cms';

const DELIVERY_HOST = 'https://cdn.contentful.com';

const spaceAddress = (): string => {
  const host = config('CONTENTFUL_BASE_URL', DELIVERY_HOST).replace(/\/$/, '');
  const space = config(keys.CONTENTFUL_SPACE, '');
  return `${host}/spaces/${space}/environments/${config(keys.CONTENTFUL_ENVIRONMENT, '')}`;
};

/**
 * The first entry that the CMS finds, with everything that it links in place; nothing when there is
 * none. Fails when the CMS cannot be read. The extra query has to be encoded already.
 */
export async function fetchContentfulEntries<Fields>(
  contentType: string,
  select?: string,
  extraQuery?: string,
): Promise<CmsEntry<Fields> | undefined> {
  const parameters = [
    'include=10',
    `access_token=${config(keys.CONTENTFUL_ACCESS_TOKEN, '')}`,
    `content_type=${encodeURIComponent(contentType)}`,
    select && `select=${encodeURIComponent(select)}`,
    extraQuery,
  ];
  const query = parameters.filter(Boolean).join('&');
  const reply = await getPatiently(`${spaceAddress()}/entries?${query}`, {
    timeout: environment.envVars.requestTimeoutSecs,
  });
  const [entry] = entriesIn(reply, { content_type: contentType });
  return entry as CmsEntry<Fields> | undefined;
}
