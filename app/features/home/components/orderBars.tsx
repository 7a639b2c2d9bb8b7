/*
 * Chooses what an order-type entry of the CMS becomes on the home page. Usually the entry goes to
 * `getDispositionComponent`, but a customer who has refused their location and has no store yet
 * may get a starter with the orders under way.
 */
import { useSelector } from 'react-redux';

import {
  getDispositionComponent,
  LocationDispositionStarter,
  OrdersUnderWay,
  START_ORDER_BLOCK,
} from '@/features/orderType';
import type { CmsEntry } from '@/records/cms';
import { tabNavigation } from '@/routes/names';
import { selectIsLocalized } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';

/** A bar or a picker of order types as a row of the page; nothing for any other entry. */
export function OrderBarRow({ block }: { block: CmsEntry }) {
  const denied = useSelector((state: RootState) => state.storesReducer.userLocationDenied);
  const isLocalized = useSelector(selectIsLocalized);
  const findsStore = useTenantValue('componentOptions.app.disposition.showNonLocalization', false);
  const hasRows = useTenantValue(
    'componentOptions.app.disposition.showDispositionHeaderFlag',
    true,
  );

  // All four must hold, and the title must equal `START_ORDER_BLOCK`, so other entries still take
  // the usual way below. This branch comes first and does not depend on `hasRows`.
  if (denied && findsStore && !isLocalized && block.fields?.title === START_ORDER_BLOCK) {
    return (
      <>
        <LocationDispositionStarter userLocationDenied={String(denied)} />
        <OrdersUnderWay />
      </>
    );
  }
  // A tenant has to switch the rows off, since the flag counts as true when it is not set.
  return hasRows ? getDispositionComponent(block, 0, true, tabNavigation.Home) : null;
}
