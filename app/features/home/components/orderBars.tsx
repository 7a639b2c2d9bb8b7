import { useSelector } from 'react-redux';

import {
  getDispositionComponent,
  LocationDispositionStarter,
  START_ORDER_BLOCK,
} from '@/features/orderType';
import type { CmsEntry } from '@/records/cms';
import { tabNavigation } from '@/routes/names';
import { useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';

/** The page's bars, for a screen that fixes them at its top. */
export const getDispositionModuleHeader = (blocks?: CmsEntry[]) =>
  blocks?.map((block, index) => getDispositionComponent(block, index, false, tabNavigation.Home));

/** A bar or a picker of order types as a row of the page; nothing for any other entry. */
export function OrderBarRow({ block }: { block: CmsEntry }) {
  const denied = useSelector((state: RootState) => state.storesReducer.userLocationDenied);
  const findsStore = useTenantValue('componentOptions.app.disposition.showNonLocalization', false);
  const hasRows = useTenantValue(
    'componentOptions.app.disposition.showDispositionHeaderFlag',
    true,
  );

  if (denied && findsStore && block.fields?.title === START_ORDER_BLOCK) {
    return <LocationDispositionStarter userLocationDenied={String(denied)} />;
  }
  return hasRows ? getDispositionComponent(block, 0, true, tabNavigation.Home) : null;
}
