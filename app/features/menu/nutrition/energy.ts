import { translate } from '@/utils/language/translation';
import { tenantOption } from '@/utils/sharedState';

/** An energy value with the country's unit. A country that names none counts in calories. */
export const writeEnergy = (value: string | number): string =>
  `${value} ${tenantOption('kilojoule', '') || translate('calorie')}`;
