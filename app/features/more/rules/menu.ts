/*
 * Flattens the market's nested CMS content into what the More tab draws; missing parts end as
 * empty lists, empty text or undefined.
 */
import type { LoyaltyColor, MarketContent } from '@/records/market';

import { blockAt } from './content';

export const SVG = 'image/svg+xml';

/**
 * Maps rank to colour; if a rank occurs twice, the later colour wins.
 */
const getCardColorMapping = (colors: LoyaltyColor[] = []): Record<string, string> =>
  Object.fromEntries(colors.map(({ fields }) => [fields?.rank, fields?.colorValue]));

/** What the More tab draws. The first section holds a guest's rows, the second a member's. */
export function getMoreData(loggedIn: boolean, response: MarketContent = {}) {
  const { header, footer, logo } = response.moreContent?.fields ?? {};
  const { headerSection = [], subHeaderSection = [], accountLoyaltyColors } = header?.fields ?? {};
  // The guest and member sections are taken out because the right one's links are added by
  // position below; left in, both would also show up as groups.
  const others = headerSection.filter(
    ({ fields }) => fields?.category !== 'guest' && fields?.category !== 'member',
  );
  const banner = headerSection.find(({ fields }) => fields?.bannerType === 'LoginOrRegister');
  // Only an SVG logo is passed on: for a PNG, `logoUrl` is undefined.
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
