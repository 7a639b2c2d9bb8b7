import { TENANT_CODE } from '@/config/build';
import { COUNTRY_CODES } from '@/config/keys';

/** The whole app wears the new brand look. Fixed for a run. */
export const isNewBrand = TENANT_CODE === COUNTRY_CODES.AU;
