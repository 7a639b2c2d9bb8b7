import { isPlainRecord } from './library';

/** The content types that the app asks for, or tells the blocks of a page by. */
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

const homeLists = [
  'nonlocalizedguest',
  'localizedguest',
  'nonlocalizedauthenticated',
  'localizedAuthenticated',
];

const renamed = (id: unknown) => `6Qk${String(id).replace(/\W/g, '')}zW`;

const typeOf = (entry: Record<string, unknown>) =>
  (entry.sys as { contentType?: { sys: { id: string } } } | undefined)?.contentType?.sys.id;

/** A block that no app knows. */
const stranger = {
  sys: { type: 'Link', linkType: 'Entry', id: 'nowhere' },
};

function otherFields(type: string | undefined, fields: Record<string, unknown>) {
  const lists = type === 'landingPage' ? homeLists : [];
  return {
    internalName: `${type} 2026`,
    owner: { team: 'Marketing', members: [7, null] },
    audiences: ['everybody', 12],
    related: stranger,
    ...fields,
    ...Object.fromEntries(lists.map((name) => [name, [stranger, ...(fields[name] as unknown[])]])),
  };
}

/**
 * An answer of the CMS as another chain's editors might have filled it: ids and content types have
 * other names wherever the app does not ask for them by name, entries hold fields that it does not
 * know, and pages link what is not published.
 */
export function cmsInOtherManner(answer: unknown): unknown {
  if (Array.isArray(answer)) return answer.map(cmsInOtherManner);
  if (!isPlainRecord(answer)) return answer;
  const other = Object.fromEntries(
    Object.entries(answer).map(([name, value]) => [name, cmsInOtherManner(value)]),
  );
  const type = typeOf(answer);
  const { type: kind, linkType, id } = answer;
  if (kind === 'Entry' || kind === 'Asset' || (kind === 'Link' && /Entry|Asset/.test(`${linkType}`)))
    return { ...other, id: renamed(id) };
  if (linkType === 'ContentType' && !known.has(String(id))) return { ...other, id: renamed(id) };
  return type ? { ...other, fields: otherFields(type, other.fields as Record<string, unknown>) } : other;
}
