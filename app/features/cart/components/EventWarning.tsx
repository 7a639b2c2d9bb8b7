/*
 * Words the warning for a dish that falls short in an event order. EventWarning decides whether a
 * better time should be looked up: if so, WithClosestSlot runs the query and feeds its result to
 * Warning, otherwise Warning gets the props as they are. Keeping the query hook in a component of
 * its own means that rows without need of it start no query.
 */
import { useSelector } from 'react-redux';

import { useGetTimeslotsAndPerfectTimeUseCase } from '@/domain/availability/timeslots';
import { selectCart } from '@/features/basket';
import { useTenantValue } from '@/store/tenant';
import { translate } from '@/utils/language/translation';
import { selectedStoreZone } from '@/utils/sharedState';
import { DayJsUtil } from '@/utils/time/dateTime';
import { writeClock } from '@/utils/time/written';

import { Alert } from './parts';

interface Props {
  /** "HH:mm" or "HHmm"; empty where the dish is to be had at the order's time. */
  nextAvailable: string;
  isOverStock: boolean;
}

/**
 * A time takes precedence over the stock message: `isOverStock` has a say here just when there is
 * no time to name.
 */
function Warning({ nextAvailable, isOverStock }: Props) {
  if (!nextAvailable)
    return <Alert type="warning" message={isOverStock && translate('maxOrderPromo')} />;
  const when = translate('cartAvailableAt', { time: writeClock(nextAvailable, 'shortTime') });
  return <Alert type="warning" message={`${translate('itemCurrentlyUnavailable')}\n${when}`} />;
}

/**
 * Offers the closest slot in place of the dish's own time. A slot of "930" is padded to "0930" so
 * that it compares with the order's time, written as HHmm in the store's zone. While the query
 * runs, when it finds nothing, or when the slot equals the order's own time, the dish's time is
 * used.
 */
function WithClosestSlot({ wanted, ...props }: Props & { wanted: number }) {
  const { data, isFetching } = useGetTimeslotsAndPerfectTimeUseCase(wanted);
  const found = isFetching ? undefined : data?.response?.closestTime;
  const closest = found ? found.padStart(4, '0') : '';
  const isOther = closest !== DayJsUtil.tz(wanted * 1000, selectedStoreZone()).format('HHmm');
  return <Warning {...props} nextAvailable={(isOther && closest) || props.nextAvailable} />;
}

/** Says that an event has too little of a dish at the order's time, and when it has enough. */
export function EventWarning(props: Props) {
  const isManaged = useTenantValue('enableOrderCapacityManagement', false);
  // In seconds, as the conversion above shows; 0 stands for an order without a requested time and
  // rules out the query.
  const wanted = useSelector(selectCart).cartData.requestedDateTime?.futureDateTime ?? 0;
  const isShort = props.nextAvailable || props.isOverStock;
  return isManaged && wanted > 0 && isShort ? (
    <WithClosestSlot wanted={wanted} {...props} />
  ) : (
    <Warning {...props} />
  );
}
