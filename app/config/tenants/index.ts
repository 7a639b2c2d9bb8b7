import { COUNTRY_CODES } from '@/config/keys';
import { australia } from '@/config/tenants/au';
import { canada } from '@/config/tenants/ca';
import { defineCountries } from '@/config/tenants/define';
import { india } from '@/config/tenants/in';
import { japan } from '@/config/tenants/jp';
import { thailand } from '@/config/tenants/th';
import { southAfrica } from '@/config/tenants/za';

export { tenantData } from '@/config/tenants/base';
export type * from '@/config/tenants/types';

/**
 * The built-in record of each country. Its file says where it differs from `common.ts` and
 * `options/`, which hold and explain everything that screens can ask.
 *
 * A new switch goes there, with the value that changes nothing; the countries that want it name it
 * in their files. A new country is a code in `COUNTRY_CODES`, a file, and its ids and hosts in
 * `deployment.json`: the compiler lists the fields that its file lacks, and the tests find settings
 * that contradict each other.
 */
export const initialState = defineCountries({
  [COUNTRY_CODES.IN]: india,
  [COUNTRY_CODES.AU]: australia,
  [COUNTRY_CODES.CA]: canada,
  [COUNTRY_CODES.ZA]: southAfrica,
  [COUNTRY_CODES.JP]: japan,
  [COUNTRY_CODES.TH]: thailand,
});
