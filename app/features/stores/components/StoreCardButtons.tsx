import { ActionButton } from '@/components/buttons/ActionButton';
import type { StoreRecord } from '@/records/store';
import { useTenant, useTenantValue } from '@/store/tenant';
import { translate } from '@/utils/language/translation';

import { buttonTextForSelectStore, mainButtonOf } from '../rules/cardButtons';
import { nameOf } from '../rules/storePage';

interface Props {
  store: StoreRecord;
  /** For which stores were searched. */
  orderType: string;
  /** The card stands among the member's favourites, where a closed store leads nowhere. */
  isNavigatedFromFavourited?: boolean;
  isFindAStore?: boolean;
  /** The order in hand is for later and stays so: no button says "order now". */
  isForLater?: boolean;
  onStartOrder: () => void;
  onBrowseMenu: () => void;
}

/** The main button of a store's card: an order now, or a look at the menu. */
export function StoreCardButton({
  store,
  orderType,
  isNavigatedFromFavourited = false,
  isFindAStore = false,
  isForLater = false,
  onStartOrder,
  onBrowseMenu,
}: Props) {
  const tenant = useTenant();
  const { storeSearch, scheduledDelivery } = tenant.componentOptions.app;
  const button = mainButtonOf(store, orderType, {
    needsAsapFlag: storeSearch.asapFlagFromOloAdminRequired,
    isMenuHidden: tenant.isViewMenuDisabled,
    isDineInOrderable: tenant.isDineInDispositionOptionEnabled ?? false,
  });
  const saysOrderNow =
    !isForLater &&
    storeSearch.showOrderNowString &&
    scheduledDelivery.allowScheduleOrderForDispositions.includes(orderType);

  if (!button) return null;
  const isOrder = button === 'orderNow';
  const text = translate(
    isOrder
      ? buttonTextForSelectStore({
          isNavigatedFromFavourited: isNavigatedFromFavourited && !isForLater,
          isFindAStore,
          saysOrderNow,
        })
      : isNavigatedFromFavourited
        ? 'orderNow'
        : 'browseMenu',
  );
  return (
    <ActionButton
      text={text}
      label={`${text}: ${nameOf(store)}`}
      onPress={isOrder ? onStartOrder : onBrowseMenu}
      disabled={!isOrder && isNavigatedFromFavourited}
      isMain
      testID={isOrder ? 'btn-orderNow' : 'btn-browseMenu'}
    />
  );
}

interface ScheduleProps {
  store: StoreRecord;
  onPress: () => void;
}

/** Orders for another time; only where the country has them. */
export function ScheduleOrderButton({ store, onPress }: ScheduleProps) {
  const isAllowed = useTenantValue(
    'componentOptions.ScheduledDeliveryComponent.allowScheduleOrder',
    false,
  );
  const text = translate('scheduleOrder');
  return isAllowed ? (
    <ActionButton
      text={text}
      label={`${text}: ${nameOf(store)}`}
      onPress={onPress}
      testID="btn-scheduleOrder"
    />
  ) : null;
}
