import type { PageModule, PromotionListModule } from '@/domain/flexibleContent/models';

/** Whether a module shows coupons: only such modules have a kind of promotion. */
export const isPromotionListModule = (module: PageModule): module is PromotionListModule =>
  'promoType' in module && module.promoType !== undefined;
