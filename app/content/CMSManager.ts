import { newCmsClient, type CmsClient } from '@/api/cmsClient';
import { CONTENTFUL_PREVIEW_HOST } from '@/config/appConstants';
import { configKeyCatalogue as keys } from '@/config/keys';
import { config } from '@/config/reader';
import { connectHelpers } from '@/utils/ports';

const DELIVERY_HOST = 'https://cdn.contentful.com';
const PREVIEW_HOST = `https://${CONTENTFUL_PREVIEW_HOST}`;

/** The one CMS client of the run, and its preview mode for editors. */
export class CMSManager {
  private static shared?: CMSManager;
  private static readonly listeners = new Set<() => void>();

  constructor(readonly preview: boolean | null = false) {}

  /** Made for each use, so that a new configuration takes effect at once. */
  get client(): CmsClient {
    const { preview } = this;
    return newCmsClient({
      host: config('CONTENTFUL_BASE_URL', preview ? PREVIEW_HOST : DELIVERY_HOST),
      space: config(keys.CONTENTFUL_SPACE, ''),
      environment: config(keys.CONTENTFUL_ENVIRONMENT, 'master'),
      accessToken: config(preview ? keys.CONTENTFUL_ALT_TOKEN : keys.CONTENTFUL_ACCESS_TOKEN, ''),
    });
  }

  static getInstance(): CMSManager {
    return (CMSManager.shared ??= new CMSManager());
  }

  static togglePreview(preview: boolean | null = false): void {
    CMSManager.shared = new CMSManager(preview);
    CMSManager.listeners.forEach((tell) => tell());
  }

  /** Calls `tell` when the client is replaced. Returns a way to stop it. */
  static subscribe(this: void, tell: () => void): () => void {
    CMSManager.listeners.add(tell);
    return () => {
      CMSManager.listeners.delete(tell);
    };
  }

  get PreviewMode(): boolean | null {
    return this.preview;
  }

  /** Whether the CMS lets the app read its content. Rejects if it can't be reached. */
  async isAuthorized(): Promise<boolean> {
    return Boolean(await this.client.getSpace());
  }
}

connectHelpers({ cmsClient: () => CMSManager.getInstance().client });
