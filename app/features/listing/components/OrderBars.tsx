import { View } from 'react-native';
import { useSelector } from 'react-redux';

import { dispositionTypeEvent } from '@/config/appConstants';
import { EventTimeSelector, getDispositionComponent } from '@/features/orderType';
import { selectDisposition } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';

import { FestiveNote } from './surrounds';

/** How, where and when the customer orders, or the invitation to say so. */
export function OrderBars() {
  const blocks = useSelector(
    (state: RootState) => state.contentReducer.response.homeContentfulResp,
  );
  const isEvent = useSelector(selectDisposition) === dispositionTypeEvent;
  const countsOrders = useTenantValue('enableOrderCapacityManagement', false);
  return (
    <View>
      {blocks?.map((block, place) => getDispositionComponent(block, place, false))}
      {isEvent && countsOrders && (
        <>
          <EventTimeSelector />
          <FestiveNote />
        </>
      )}
    </View>
  );
}
