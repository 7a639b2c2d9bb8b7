/*
 * Fetches the menu for a store, order type and time, and derives the verdicts on past lines from
 * it at render. The answer is stored with the question it belongs to, so a changed choice makes
 * the old menu count for nothing at once, before the effect has asked anew.
 */
import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';

import { menuMoment } from '@/features/menu';
import { ASAP, type OrderWanted } from '@/features/orderType';
import { getStoreId } from '@/features/stores';
import type { BasketLine } from '@/records/basket';
import { answerTo } from '@/store/answerTo';
import { useTenant } from '@/store/tenant';
import { DayJsUtil } from '@/utils/time/dateTime';

import { reorderFetchMenuAction } from '../actions';
import { checkProductPriceAndAvail, judgeLines, type Shelf } from '../rules/reorder';
import type { ReorderMenu } from '../slice';

/** Checks past lines against the menu of the chosen store and time, and again when either changes. */
export function useVerdicts(lines: BasketLine[], { store, orderType, time }: OrderWanted) {
  const dispatch = useDispatch();
  const tenant = useTenant();
  const { tenantId } = tenant;
  const storeId = getStoreId(store) ?? '';
  const catalogName = store.summary?.menu?.catalogs?.[0];
  const zone = store.summary?.timeZoneIANA;
  const [round, setRound] = useState(0);
  const [answer, setAnswer] = useState<{ question: string; read?: Omit<Shelf, 'tenant'> }>();
  // The round makes a retry a new question: going from 0 to 1 reruns the effect and sets the
  // failed answer aside, so the failure disappears while the menu loads.
  const question = `${storeId} ${orderType} ${time} ${round}`;

  useEffect(() => {
    if (!catalogName) return;
    let isWanted = true;
    const now = DayJsUtil.nowInEpoch();
    const startDateInEpoch = time === ASAP ? undefined : time;
    const asked = reorderFetchMenuAction(
      { tenantId, catalogName },
      { storeId, channel: 'app', service: orderType, startDateInEpoch },
      zone,
    );
    void answerTo<ReorderMenu>(dispatch, asked).then(({ ok, response: menu }) => {
      const read = ok ? { menu, moment: menuMoment(startDateInEpoch, now, zone) } : undefined;
      // The cleanup clears this flag, so a slow answer to an earlier question cannot overwrite a
      // newer one.
      if (isWanted) setAnswer({ question, read });
    });
    return () => {
      isWanted = false;
    };
  }, [dispatch, tenantId, catalogName, storeId, orderType, time, zone, question]);

  const known = answer?.question === question ? answer : undefined;
  const shelf = known?.read && { ...known.read, tenant };
  return {
    judged: shelf && judgeLines(lines, shelf),
    // An empty string means that there is no menu to judge by yet, not that the line passed.
    verdictOf: (line: BasketLine) => (shelf ? checkProductPriceAndAvail(line, shelf) : ''),
    hasMenuFailed: Boolean(known && !shelf),
    reloadMenu: () => setRound(round + 1),
  };
}
