import { stackNavigation } from '@/routes/names';

import { askScreen } from '../errand';
import type { WayOfPaying } from '../rules/way';

export interface TenderQuestion {
  allowedTenders: string[];
  /** Minor units: what a gift card has to cover. */
  total: number;
  /** The tender to begin with, or the whole way that was chosen before. */
  paymentType?: string;
  way?: WayOfPaying;
  /** The answer places an order at once. */
  isReorder?: boolean;
}

/** Opens India's list of tenders. Gives nothing when the customer closes it. */
export const chooseTender = (question: TenderQuestion) =>
  askScreen<TenderQuestion, WayOfPaying>(stackNavigation.PaymentTenders, question);
