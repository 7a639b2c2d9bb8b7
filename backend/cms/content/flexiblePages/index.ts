import type { Content } from '../../authoring';
import { promotions } from './promotions';
import { rewards } from './rewards';

/** Pages that the app finds by their title and draws module by module. */
export const flexiblePages: Content = ({ tenantCode }) => [
  promotions(tenantCode === 'ca'),
  ...rewards(),
];
