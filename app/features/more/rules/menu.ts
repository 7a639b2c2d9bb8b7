import type { CmsEntry } from '@/content/entries';
import type { MarketContent } from '@/content/marketConfig/entry';

import { type Block, blockAt, type Entry } from './content';

type LoyaltyColor = CmsEntry<{ rank?: string; colorValue?: string }>;

interface Market {
  header?: CmsEntry<{
    headerSection?: Entry[];
    subHeaderSection?: Entry[];
    accountLoyaltyColors?: CmsEntry<{ loyaltyColors?: LoyaltyColor[] }>;
  }>;
  footer?: CmsEntry<{ footerContent?: Entry[] }>;
  logo?: Block['icon'];
}

export const SVG = 'image/svg+xml';

export const getCardColorMapping = (colors: LoyaltyColor[] = []): Record<string, string> =>
  Object.fromEntries(colors.map(({ fields }) => [fields?.rank, fields?.colorValue]));

/** What the More tab draws. The first section holds a guest's rows, the second a member's. */
export function getMoreData(loggedIn: boolean, response: MarketContent = {}) {
  const { header, footer, logo } = (response.moreContent?.fields ?? {}) as Market;
  const { headerSection = [], subHeaderSection = [], accountLoyaltyColors } = header?.fields ?? {};
  const others = headerSection.filter(
    ({ fields }) => fields?.category !== 'guest' && fields?.category !== 'member',
  );
  const banner = headerSection.find(({ fields }) => fields?.bannerType === 'LoginOrRegister');
  const logoFile = logo?.fields?.desktopImage?.fields?.file;
  return {
    bannerText: banner?.fields?.bannerText,
    buttonText: banner?.fields?.buttonText,
    headerItems: [...(blockAt(headerSection, loggedIn ? 1 : 0).links ?? []), ...others],
    subHeaderItems: subHeaderSection,
    colorMapping: getCardColorMapping(accountLoyaltyColors?.fields?.loyaltyColors),
    logoUrl: logoFile?.contentType === SVG ? logoFile.url : undefined,
    socialLinks: blockAt(footer?.fields?.footerContent, 0).links ?? [],
    legalNotice: blockAt(footer?.fields?.footerContent, 1).headline ?? '',
  };
}
