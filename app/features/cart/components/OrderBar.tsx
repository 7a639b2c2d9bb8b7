import { useSelector } from 'react-redux';

import { getDispositionComponent, LocalDispositionStarter } from '@/features/orderType';
import { selectIsLocalized } from '@/store/selectors';
import type { RootState } from '@/store/types';

/** How, where and when the customer orders; without an order, the home page's invitation to start one. */
export function OrderBar() {
  const isLocalized = useSelector(selectIsLocalized);
  const blocks = useSelector(
    (state: RootState) => state.contentReducer.response.homeContentfulResp,
  );
  if (isLocalized) return <LocalDispositionStarter />;
  return <>{blocks?.map((block, place) => getDispositionComponent(block, place))}</>;
}
