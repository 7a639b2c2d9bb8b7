import { View } from 'react-native';
import { useSelector } from 'react-redux';

import { dispositionTypeEvent } from '@/config/appConstants';
import { EventTimeSelector, getDispositionModuleHeader } from '@/features/orderType';
import { selectDisposition, selectLookedAt } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';

import { LookBar } from './LookBar';
import { FestiveNote } from './surrounds';

/** How, where and when the customer orders, or the invitation to say so. */
export function OrderBars() {
  const blocks = useSelector(
    (state: RootState) => state.contentReducer.response.homeContentfulResp,
  );
  const isEvent = useSelector(selectDisposition) === dispositionTypeEvent;
  const countsOrders = useTenantValue('enableOrderCapacityManagement', false);
  const look = useSelector(selectLookedAt);
  if (look) return <LookBar look={look} />;
  return (
    <View>
      {getDispositionModuleHeader(blocks)}
      {isEvent && countsOrders && (
        <>
          <EventTimeSelector />
          <FestiveNote />
        </>
      )}
    </View>
  );
}
