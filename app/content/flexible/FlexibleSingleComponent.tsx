/*
 * Chooses the component for one module of a page. A promotion list goes to `CouponsComponent`
 * together with a use case picked from the module's promotion type and the user's state;
 * everything else becomes a tout.
 */
import { useSelector } from 'react-redux';

import type { PageModule } from '@/domain/flexibleContent/models';
import { selectIsLocalized, selectIsLoggedIn } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';

import { getCouponsUseCase } from './getCouponsUseCase';
import { isPromotionListModule } from './isPromotionListModule';
import { CouponsComponent } from './promotions/CouponsComponent';
import FlexibleToutComponent, { type FlexibleToutProps } from './tout/FlexibleToutComponent';

interface Props extends Pick<
  FlexibleToutProps,
  'isFromBraze' | 'openURLInWebView' | 'updateModuleHeightsArray' | 'location' | 'isFirstClick'
> {
  module: PageModule;
  /** The module's place on its page. */
  index?: number;
}

/** One module of a flexible page: a list of coupons, or a tout. */
export function FlexibleSingleComponent({ module, index = 0, ...rest }: Props) {
  // Read before the branch below although only coupon lists use it: hooks must run in the same
  // order on each render, whichever kind of module comes in.
  const isForEveryone = useTenantValue(
    'componentOptions.coupons.showOnlineCouponsNonLocalizedUsers',
    false,
  );
  const isLocalized = useSelector(selectIsLocalized);
  const isLoggedIn = useSelector(selectIsLoggedIn);

  if (!isPromotionListModule(module)) {
    return <FlexibleToutComponent module={module} moduleIndex={index} {...rest} />;
  }
  // Of the remaining props only the height callback is handed on here; the others, such as
  // `location`, reach touts alone.
  return (
    <CouponsComponent
      getCoupons={getCouponsUseCase(module.promoType, isForEveryone, isLocalized, isLoggedIn)}
      module={module}
      index={index}
      updateModuleHeightsArray={rest.updateModuleHeightsArray}
    />
  );
}
