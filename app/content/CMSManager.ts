import { createClient, type ContentfulClientApi } from 'contentful';

import { configKeyCatalogue as keys } from '@/config/keys';
import { config } from '@/config/reader';
import { connectHelpers } from '@/utils/ports';

type Client = ContentfulClientApi<undefined>;

/** Where the client looks for the CMS: a host other than the vendor's when the configuration says so. */
function hostOf(preview: boolean): { host?: string; insecure?: boolean } {
  const base = config('CONTENTFUL_BASE_URL');
  if (base) {
    const { host, protocol } = new URL(base);
    return { host, insecure: protocol === 'http:' };
  }
  return preview ? { host: 'preview.contentful.com' } : {};
}

/** The one CMS client of the run, and its preview mode for editors. */
export class CMSManager {
  private static shared?: CMSManager;
  private static readonly listeners = new Set<() => void>();

  readonly client: Client;

  constructor(readonly preview: boolean | null = false) {
    this.client = createClient({
      space: config(keys.CONTENTFUL_SPACE, ''),
      environment: config(keys.CONTENTFUL_ENVIRONMENT),
      accessToken: config(preview ? keys.CONTENTFUL_ALT_TOKEN : keys.CONTENTFUL_ACCESS_TOKEN, ''),
      ...hostOf(preview === true),
    });
  }

  static getInstance(): CMSManager {
    return (CMSManager.shared ??= new CMSManager());
  }

  static togglePreview(preview: boolean | null = false): void {
    CMSManager.shared = new CMSManager(preview);
    CMSManager.listeners.forEach((tell) => tell());
  }

  /** Tells when the client is replaced. Returns the way to stop. */
  static subscribe(this: void, tell: () => void): () => void {
    CMSManager.listeners.add(tell);
    return () => {
      CMSManager.listeners.delete(tell);
    };
  }

  get PreviewMode(): boolean | null {
    return this.preview;
  }

  /** Whether the CMS lets this app read its space; rejects when it cannot be reached. */
  async isAuthorized(): Promise<boolean> {
    return Boolean(await this.client.getSpace());
  }
}

connectHelpers({ cmsClient: () => CMSManager.getInstance().client });
