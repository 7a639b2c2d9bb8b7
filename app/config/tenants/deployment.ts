/*
 * Supplies the ids, hosts, link schemes and care number of one country. `defineCountry` lays the
 * result over the country's own file, so these values win there.
 */
import defaults from '@/config/deployment.json';
import type { CountryCode } from '@/config/keys';
import type { DeploymentFields } from '@/config/tenants/types';

type DeploymentKey = keyof typeof defaults.au;

/** The fields that only the chain's deployment knows. `own` answers what a build was given. */
export function deploymentFields(
  country: CountryCode,
  own: (name: DeploymentKey) => string | undefined = () => undefined,
): DeploymentFields & { componentOptions: object } {
  // An empty answer from `own` counts as none because of `||`, and the country's default from the
  // JSON file is used.
  const value = (name: DeploymentKey) => own(name) || defaults[country][name];
  const vynPhoneNumber = value('CUSTOMER_CARE_NUMBER');
  return {
    tenantId: value('TENANT_ID'),
    imagebaseurl: value('IMAGE_HOST'),
    vynPhoneNumber,
    deeplink: {
      androidUriScheme: `${value('ANDROID_LINK_SCHEME')}://`,
      iOSUriScheme: `${value('IOS_LINK_SCHEME')}://`,
      deepLinkUrl: `https://${value('WEBSITE_HOSTS')}`,
      internalDeeplink: 'vyn://',
    },
    componentOptions: { app: { deliveryTracking: { custmerCareNumber: vynPhoneNumber } } },
  };
}
