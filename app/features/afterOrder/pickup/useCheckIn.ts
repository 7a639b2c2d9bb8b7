import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { EventType, logEvent } from '@/analytics';
import { useAttempt } from '@/components/hooks/useAttempt';
import {
  type CheckIn,
  type CheckInRefusal,
  checkInRequest,
  isCheckedIn,
  isFoodReady,
  setCheckedIn,
} from '@/features/orders';
import { getStoreStatusForTimeSaga } from '@/features/stores';
import type { Order } from '@/records/order';
import type { Coordinates } from '@/records/shared';
import type { StoreStatus, StoreSummary } from '@/records/store';
import { answerTo } from '@/store/answerTo';
import { setErrorCode } from '@/store/errors';
import { useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { getCustomerIdFromToken } from '@/utils/customer/customerClaims';
import { tenantOption } from '@/utils/sharedState';

import { checkInVerdict, type CheckInVerdict } from '../rules/pickup';
import { closingTimesOf } from '../useOrderStore';

export type Obstacle = Exclude<CheckInVerdict, 'go'> | 'closingSoon';

interface Arrival {
  name: string;
  carNumber: string | null;
  position: Coordinates | 'confirmed' | undefined;
  summary?: StoreSummary;
}

/** The three ways in which a customer says "I am here", and why the last one has failed. */
export function useCheckIn(order: Order, refresh: () => Promise<Order | undefined>) {
  const dispatch = useDispatch();
  const tenantId = useTenantValue('tenantId', '');
  const { run, isRunning } = useAttempt();
  const [obstacle, setObstacle] = useState<Obstacle>();
  const checkedIn = useSelector(
    ({ postOrderReducer }: RootState) => postOrderReducer.checkInRequest.order?.id,
  );
  // Whoever comes back to the page is still checked in, also if the order's status does not say so.
  const [isDone, setDone] = useState(checkedIn === order.id);

  /** Nobody is kept from their food by a read that has failed. */
  const latest = async () => (await refresh()) ?? order;

  /** Whether the check-in was taken. The service's yes counts, whatever it then calls the order's status. */
  async function send(point: Pick<CheckIn, 'name' | 'carNumber'>): Promise<boolean> {
    const paramData = { ...point, bayNumber: 0, checkInSummary: '' };
    const asked = { orderId: order.id, tenantId, customerId: getCustomerIdFromToken(), paramData };
    const answer = await answerTo<{ order: Order }, CheckInRefusal>(
      dispatch,
      checkInRequest(asked),
    );
    // Perhaps only the answer was lost: the order's status tells whether the check-in has arrived.
    if (answer.ok || isCheckedIn((await refresh())?.status)) return true;
    if (answer.response?.isNo) setObstacle('notPossible');
    else dispatch(setErrorCode(answer.response?.status));
    return false;
  }

  /** At a collection point. First checks the order's present status, the store's hours and the distance. */
  const arrive = ({ name, carNumber, position, summary }: Arrival) =>
    run(async () => {
      setObstacle(undefined);
      const isConfirmed = position === 'confirmed';
      const fresh = isConfirmed ? order : await latest();
      if (!isConfirmed) {
        logEvent('checkIn', {
          '%eventType%': EventType.UserPreference,
          '%checkInLocation%': name,
          '%disposition%': 'Pick up',
        });
      }
      const verdict = checkInVerdict(
        fresh,
        closingTimesOf(fresh, summary).isPastLastCheckIn,
        position,
      );
      if (verdict === 'alreadyCheckedIn') setDone(true);
      if (verdict !== 'go') setObstacle(verdict);
      else setDone(await send({ name, carNumber }));
    });

  /** By the button on the card whose texts come from the CMS. */
  const submitCookingConfirmation = () =>
    run(async () => {
      const data = {
        storeid: order.store?.storeId ?? '',
        channel: 'app',
        service: order.service,
        futureDateTimeInEpochFormat: order.requestedDateTime?.futureDateTime || '',
      };
      const status = await answerTo<StoreStatus[]>(
        dispatch,
        getStoreStatusForTimeSaga({ data, tenantId }),
      );
      const isClosed =
        status.ok &&
        status.response[0]?.summary?.status?.currentStatus?.trim().toLowerCase() !== 'open' &&
        tenantOption('componentOptions.app.pickupTracking.showOrderCheckInClosePopup', false);
      const verdict = checkInVerdict(order, isClosed, 'confirmed');
      if (verdict !== 'go') return setObstacle(verdict);
      await send({
        name: order.collectionPoint?.name,
        carNumber: order.collectionPoint?.carNumber || null,
      });
    });

  /** At a till that does not change the order's status: the device remembers the check-in instead. */
  const handleTakeAwayCheckIn = () =>
    run(async () => {
      if (isFoodReady(await latest())) return;
      logEvent('take_away_checkin', { '%order_id%': order.id });
      if (await send({ name: 'in-store', carNumber: '' })) {
        dispatch(setCheckedIn({ orderId: order.id, checkedIn: true }));
      }
    });

  return {
    arrive,
    submitCookingConfirmation,
    handleTakeAwayCheckIn,
    isRunning,
    isDone,
    obstacle,
    setObstacle,
  };
}

export type CheckInFlow = ReturnType<typeof useCheckIn>;
