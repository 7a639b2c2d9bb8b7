/*
 * Leads a customer from a table's code to a confirmed basket at that table's store. An effect
 * loads the store's details for each store id and keeps the promise in a ref; a choice of order
 * type waits for that promise, asks for live statuses and judges both. The outcome is a problem to
 * show, an order held back because the basket has food, or a confirmed order and a move to the
 * order tab. The returned problem and clearing objects carry the handlers that take up the flow
 * again from those two stops.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';

import { useAttempt } from '@/components/hooks/useAttempt';
import { currentState } from '@/domain/selectors';
import { qrCodeScanTimeAction } from '@/features/basket';
import {
  getStoreDetails,
  refusesStores,
  setShowDispositionModal,
  setTableNumber,
  statusRequestFor,
} from '@/features/stores';
import type { StoreDetails, StoreRecord } from '@/records/store';
import { tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { answerTo } from '@/store/answerTo';
import { selectBasket } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import { DayJsUtil } from '@/utils/time/dateTime';

import { liveStatus } from '../changeOrder';
import { confirmOrder } from '../confirmOrder';
import { openPlainStoreSearch } from '../routes';
import { isBasketAt } from '../rules/basketStep';
import {
  closedStore,
  IN_STORE,
  otherInStoreType,
  servesInStore,
  type TableProblem,
  tableVerdict,
} from '../rules/table';
import { ASAP } from '../rules/timeChoice';
import { selectTimeInForce } from '../timeInForce';

type Table = { details: StoreDetails } | { problem: TableProblem };

interface Order {
  store: StoreRecord;
  orderType: string;
  statuses: StoreRecord[];
}

/** From the code on a table to a basket at that store. Without a store's id it does nothing. */
export function useTableOrder(storeId = '', tableNumber: string | null = null) {
  const dispatch = useDispatch();
  const { tenantId, componentOptions } = useTenant();
  const { findVynNavigation = false } = componentOptions.app.disposition;
  const { run, isRunning } = useAttempt();
  // Holds the promise and not its result, so that a choice made while the details are still
  // loading waits for them.
  const table = useRef<Promise<Table>>(undefined);
  const [isDropped, setIsDropped] = useState(false);
  const [problem, setProblem] = useState<TableProblem>();
  const [awaitsClearing, setAwaitsClearing] = useState<Order>();

  // An effect event reads the latest tenant and dispatch without being a dependency, so only
  // another store id loads again.
  const load = useEffectEvent(async (): Promise<Table> => {
    dispatch(qrCodeScanTimeAction(DayJsUtil.nowInEpoch()));
    // A customer at a table is not asked whether to keep the last order's settings.
    dispatch(setShowDispositionModal(false));
    const ask = () => answerTo<StoreDetails>(dispatch, getStoreDetails({ tenantId, storeId }));
    let found = await ask();
    // A request that fails says nothing about the code.
    if (!found.ok && !refusesStores(found.response)) found = await ask();
    // A refusal comes here after one try, any other failure after two. An answer without an id
    // counts as a bad code as well.
    if (!found.ok || !found.response?.id) return { problem: { kind: 'invalidQRCode' } };
    const details = found.response;
    return servesInStore(details) ? { details } : { problem: closedStore(details) };
  });
  useEffect(() => {
    if (!storeId) return;
    table.current = load();
    void table.current.then((found) => 'problem' in found && setProblem(found.problem));
  }, [storeId]);

  // Null for every type but dine-in, and for tenants that do not show table numbers.
  const tableFor = (orderType: string) =>
    orderType === 'dine-in' && componentOptions.app.checkout.showTableNumber ? tableNumber : null;

  // The order is confirmed even if the customer has moved on meanwhile; only the navigation
  // depends on isWanted. The statuses travel along so that a failure can offer the other type
  // without asking again.
  async function open({ store, orderType, statuses }: Order, isWanted: () => boolean) {
    const order = { store, orderType, time: ASAP, tableNumber: tableFor(orderType) } as const;
    const made = await confirmOrder(dispatch, { ...order, isTableOrder: true });
    if (!made.ok) return setProblem({ kind: 'invalidDisposition', orderType, statuses });
    if (isWanted()) navigation.navigate(tabNavigation.Order);
  }

  /** Back to the order that was begun: diners scan the code again for that. */
  function goOn(orderType: string) {
    dispatch(setTableNumber({ tableNumber: tableFor(orderType) }));
    navigation.navigate(tabNavigation.Order);
  }

  // A list in `known` spares the request for statuses, unless it is empty: then they are asked for
  // once more.
  const choose = (orderType: string, known?: StoreRecord[]) =>
    run(async (isWanted) => {
      const basket = selectBasket(currentState());
      const hasFood = Boolean(basket?.foodLines?.length);
      // Who sits at a table is hungry now: an order for later is not the one that they go on with.
      const isForLater = Number(selectTimeInForce(currentState())) > DayJsUtil.nowInEpoch();
      // Without a time in force the comparison above is with NaN, which is false, so such a basket
      // counts as one for now.
      if (hasFood && !isForLater && isBasketAt(basket, { storeId, orderType })) {
        return goOn(orderType);
      }
      const found = await table.current;
      // Sets a problem from loading again, so a choice made after its dialog was closed brings it
      // back.
      if (!found || 'problem' in found) return setProblem(found?.problem);
      const requests = IN_STORE.map((service) => statusRequestFor(storeId, service));
      let statuses = known ?? (await liveStatus(dispatch, requests));
      // It may have failed. Only a second time does that count as closed.
      if (statuses.length === 0) statuses = await liveStatus(dispatch, requests);
      if (!isWanted()) return;
      const verdict = tableVerdict(found.details, statuses, orderType);
      if ('problem' in verdict) return setProblem(verdict.problem);
      // The verdict's store is spread last, so its fields win over those of the loaded details.
      const order = { store: { ...found.details, ...verdict.store }, orderType, statuses };
      if (hasFood) setAwaitsClearing(order);
      else await open(order, isWanted);
    });

  // Clearing the state first is harmless to the checks below: `problem` is still the value of this
  // render.
  function solve() {
    setProblem(undefined);
    if (problem?.kind === 'invalidDisposition') {
      void choose(otherInStoreType(problem.orderType), problem.statuses);
    } else if (problem?.kind === 'invalidQRCode') navigation.navigate(tabNavigation.Home);
    else if (findVynNavigation) openPlainStoreSearch();
    else setIsDropped(true);
  }

  // An invalid code can't be dismissed, nor can an invalid store unless findVynNavigation is on;
  // solving is then the way on.
  const canDismiss =
    problem?.kind === 'invalidDisposition' ||
    (problem?.kind === 'invalidStore' && findVynNavigation);
  return {
    isAtTable: Boolean(storeId) && !isDropped,
    isRunning,
    choose,
    problem: {
      problem,
      onSolve: solve,
      onDismiss: canDismiss ? () => setProblem(undefined) : undefined,
    },
    clearing: {
      isVisible: Boolean(awaitsClearing),
      onDismiss: () => setAwaitsClearing(undefined),
      // The order is taken from this render, so it survives the reset and is opened without
      // another check of the statuses.
      onContinue: () => {
        setAwaitsClearing(undefined);
        if (awaitsClearing) void run((isWanted) => open(awaitsClearing, isWanted));
      },
    },
  };
}
