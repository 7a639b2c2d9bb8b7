import environment, { type AuthParams } from '@/config/environment';
import { configKeyCatalogue } from '@/config/keys';
import { config } from '@/config/reader';
import type { TenantRecord } from '@/config/tenants';

type Value = string | boolean | readonly string[] | null | undefined;

/** Appends a parameter that has a value. The page takes the values as they are, not encoded. */
function appendLegacyUrlParam(url: string, name: string, value: Value): string {
  return value ? `${url}&${name}=${value}` : url;
}

/** Countries whose services know languages tell the page where its texts come from. */
function sendAppBaseUrl(
  platform: string | undefined,
  allowXLanguage: boolean | undefined,
  url: string,
): string {
  return platform && allowXLanguage
    ? `${url}&domain=${environment.envVars.appApiBaseUrl ?? ''}`
    : url;
}

interface SignInUrlValues {
  /** Address of the hosted page, up to the character that opens its query. */
  page: string;
  params: AuthParams;
  tenant: TenantRecord;
  redirectUri: string;
  state: string;
  codeChallenge: string;
  pwaDomainUrl?: string;
}

const FLAGS = [
  'showVipContent',
  'showVipLogo',
  'showVipBanner',
  'marketingEnabled',
  'showPostalCode',
  'showTermsConditions',
  'showTermsUsePwa',
  'showMandatoryItem',
  'showPersonalInfoAccountTitle',
  'showCreateAccountTitle',
  'showCreateAccountList',
] as const;

/** The hosted page's address. The page relies on the order and on the spelling of the parameters. */
export function buildLegacySignInUrl(values: SignInUrlValues): string {
  const { page, params, tenant, redirectUri, state, codeChallenge, pwaDomainUrl } = values;
  const { accountSettings, web } = tenant.componentOptions;
  const { language, marketingComEnabled } = environment.envVars;

  const always: [string, Value][] = [
    ['scope', params.memberScope],
    ['response_type', params.authResponseType],
    ['client_id', params.memberClientId],
    ['redirect_uri', redirectUri],
    ['state', state],
    ['code_challenge', codeChallenge],
    ['code_challenge_method', params.authCodeMethod],
    ['platform', params.platform],
    ['env', params.appEnvironment],
    ['TermsConditions', accountSettings?.termsConditionsCheckbox],
    ['MarketPreference', accountSettings?.marketingCommunicationCheckbox],
  ];
  const whenSet: [string, Value][] = [
    ...FLAGS.map((flag): [string, Value] => [flag, web.global[flag]]),
    ['market', tenant.countryCode],
    ['gtmKey', config(configKeyCatalogue.GTM_KEY)],
    ['lan', language],
    ['ui_locales', language?.split('-')[0]],
    ['marketingComEnabled', web.global.showMandatoryItem && marketingComEnabled],
    ['pwaDomainUrl', pwaDomainUrl],
  ];
  const start = page + always.map(([name, value]) => `${name}=${value}`).join('&');
  const url = whenSet.reduce(
    (text, [name, value]) => appendLegacyUrlParam(text, name, value),
    start,
  );
  return sendAppBaseUrl(params.platform, tenant.allowXLanguage, url);
}
