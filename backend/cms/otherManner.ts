import { isPlainRecord, type Link, type WrittenEntry } from './library';

/** The content types that the app asks for, or by which it tells the blocks of a page. */
const known = new Set(
  `aggregatorImage appUpdate brandPage cartPageAdditionalText deliveryAggregatorServices
  deliveryLocalization fctLandingPage form i18nConfig imageMapComponent landingPage marketConfig
  offlineCouponPage pdpSizeDescription staticLandingPage supportContent tenders

  brand carousalComponent crmSignUp fctPageModuleContentCardList fctPageModuleCouponList
  fctPageModuleFlexibleTout giftCard grid limitedTimeOffers marketingHero orderServComponent
  routingComponent singleBanner staticBrandPage vynRewardsComponent

  fctModuleComponentCta fctModuleComponentCtaList fctModuleComponentHeadline
  fctModuleComponentPictogram fctModuleComponentText`.split(/\s+/),
);

const otherId = (id: string) => Buffer.from(id).toString('base64url');

/** The id that an entry has here. */
export const ownContentId = (id: string) => Buffer.from(id, 'base64url').toString();

/** Every `sys` with the id that another chain's CMS would have made. */
function withOtherIds(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(withOtherIds);
  if (!isPlainRecord(value)) return value;
  const { type, linkType, id } = value;
  const isOurs =
    /^(Entry|Asset)$/.test(String(linkType ?? type)) ||
    (linkType === 'ContentType' && !known.has(String(id)));
  return {
    ...Object.fromEntries(Object.entries(value).map(([name, one]) => [name, withOtherIds(one)])),
    ...(isOurs && { id: otherId(String(id)) }),
  };
}

const linkTo = (id: string): Link => ({ sys: { type: 'Link', linkType: 'Entry', id } });

const newBlock = {
  sys: {
    type: 'Entry',
    id: 'newBlock',
    contentType: { sys: { type: 'Link', linkType: 'ContentType', id: 'countdown' } },
  },
  fields: { until: '2026-12-31', layout: { columns: [2, 'wide'] } },
};

/** Lists of a home page, which may hold blocks that the app does not know or that are gone. */
const homeLists = /^(non)?locali[sz]ed(guest|authenticated)$/i;

const withOtherFields = ({ fields, ...entry }: WrittenEntry) => ({
  ...entry,
  fields: {
    internalName: 'Autumn 2026',
    owner: { team: 'Marketing', members: [7, null] },
    audiences: ['everybody', 12],
    related: linkTo('gone'),
    ...Object.fromEntries(
      Object.entries(fields).map(([name, value]) => [
        name,
        homeLists.test(name) ? [...(value as Link[]), linkTo('gone'), linkTo('newBlock')] : value,
      ]),
    ),
  },
});

/**
 * A list of entries as another chain's CMS would send it: ids and content types have other names
 * where the app does not ask for them by name, and there are unknown fields and blocks. All other
 * answers stay unchanged.
 */
export function cmsInOtherManner(answer: unknown): unknown {
  if (!isPlainRecord(answer) || !Array.isArray(answer.items)) return answer;
  const { items, includes, ...rest } = withOtherIds(answer) as {
    items: WrittenEntry[];
    includes?: { Entry?: WrittenEntry[] };
  };
  const linked = (includes?.Entry ?? []).map(withOtherFields);
  return {
    ...rest,
    items: items.map(withOtherFields),
    includes: { ...includes, Entry: [...linked, newBlock] },
  };
}
