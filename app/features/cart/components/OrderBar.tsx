import { useSelector } from 'react-redux';

import { LocalDispositionStarter, getDispositionModuleHeader } from '@/features/orderType';
import { selectHomeContent, selectIsLocalized } from '@/store/selectors';

/** How, where and when the customer orders; without an order, the home page's invitation to start one. */
export function OrderBar() {
  const isLocalized = useSelector(selectIsLocalized);
  const blocks = useSelector(selectHomeContent);
  if (isLocalized) return <LocalDispositionStarter />;
  return <>{getDispositionModuleHeader(blocks)}</>;
}
