import type { Content } from '../authoring';
import { appUpdate } from './appUpdate';
import { deliveryDistricts } from './deliveryDistricts';
import { deliveryLogos } from './deliveryLogos';
import { deliveryServices } from './deliveryServices';
import { flexiblePages } from './flexiblePages';
import { forms } from './forms';
import { giftCardPage } from './giftCardPage';
import { helpPages } from './help';
import { i18nConfig } from './i18nConfig';
import { landingPage } from './landingPage';
import { marketConfig } from './marketConfig';
import { offers } from './offers';
import { orderLookupPage } from './orderLookupPage';
import { pointTerms } from './pointTerms';
import { supportContent } from './supportContent';
import { tendersContent } from './tenders';

/** One file (or folder) for each content type. */
export const contents: Content[] = [
  marketConfig,
  landingPage,
  flexiblePages,
  appUpdate,
  i18nConfig,
  supportContent,
  forms,
  offers,
  tendersContent,
  giftCardPage,
  orderLookupPage,
  pointTerms,
  helpPages,
  deliveryDistricts,
  deliveryServices,
  deliveryLogos,
];
