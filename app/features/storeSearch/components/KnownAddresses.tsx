/*
 * Lists addresses that a logged-in member can order with again. Saved ones come from the profile,
 * recent ones from the search's recent orders, and both end up as the same card with a start
 * button. For a delivery address the button calls startOrder; for a recent order that leads to a
 * store, it searches for that store's address or name.
 */
import { View } from 'react-native';
import { useSelector } from 'react-redux';

import { ActionButton } from '@/components/buttons/ActionButton';
import { InlineAlertComponent } from '@/components/messages/InlineAlertComponent';
import { SectionHeading } from '@/components/page/SectionHeading';
import { replayPrivacy } from '@/components/sessionReplay';
import { Txt } from '@/components/texts/Txt';
import { status } from '@/config/appConstants';
import { addressLineText, sortSavedAddress } from '@/features/addresses';
import type { Order } from '@/records/order';
import type { DeliveryAddress } from '@/records/place';
import { selectIsLoggedIn, selectProfile } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import { translate } from '@/utils/language/translation';
import { DayJsUtil } from '@/utils/time/dateTime';
import { write } from '@/utils/time/written';

import { flatOf } from '../rules/place';
import { getRecentAddressFromOrderHistory } from '../rules/shortcuts';
import type { StoreSearch } from '../screens/useStoreSearch';
import { looks } from './parts';

/**
 * Applied after sorting, so the order from sortSavedAddress decides which ones stay. With eight
 * saved, five cards are drawn and the heading counts five.
 */
const MOST_SAVED = 5;

/**
 * An empty flat is dropped before joining, so no comma is left in front: with the line '48 Rissik
 * Street' the result is just that, while the flat 'Unit 4' makes it 'Unit 4, 48 Rissik Street'.
 */
const withFlat = (address: DeliveryAddress) =>
  [flatOf(address), addressLineText(address)].filter(Boolean).join(', ');

/** A member's saved and recent addresses, each a tap away from an order. */
export function KnownAddresses({ search }: { search: StoreSearch }) {
  const { isDelivery, orderType, recentOrders } = search;
  const { showSavedAndRecentAddressesAlert } = useTenant().componentOptions.storeSelection;
  const { savedAddresses } = useSelector(selectProfile);
  const isLoggedIn = useSelector(selectIsLoggedIn);
  const saved = isDelivery ? sortSavedAddress(savedAddresses).slice(0, MOST_SAVED) : [];
  const recent = getRecentAddressFromOrderHistory(recentOrders, savedAddresses, orderType);
  // Has to stay below the hooks, which React needs to run in the same order on each render.
  if (!isLoggedIn) return null;

  return (
    <>
      {showSavedAndRecentAddressesAlert &&
        !search.isAlertClosed &&
        saved.length + recent.length > 0 && (
          <InlineAlertComponent
            type={status.warning}
            message={translate('savedAddressesAlerts')}
            showCloseIcon
            hideAlert={search.closeAlert}
          />
        )}
      {isDelivery && <SectionHeading title={translate('savedAddresses')} count={saved.length} />}
      {saved.map((address) => (
        <AddressCard
          key={address.id}
          title={address.name?.trim() ?? ''}
          text={withFlat(address)}
          onStart={() => search.startOrder(address)}
        />
      ))}
      {recent.length > 0 && (
        <SectionHeading title={translate('recentAddresses')} count={recent.length} />
      )}
      {recent.map((order, index) => (
        <RecentCard key={index} order={order} search={search} />
      ))}
    </>
  );
}

function RecentCard({ order, search }: { order: Order; search: StoreSearch }) {
  const { deliveryAddress, store, orderDateTimeInEpoch: seconds } = order;
  const day = seconds ? DayJsUtil.getUnix(seconds) : DayJsUtil.dayjs();
  const title = `${translate('usedLast')} ${write(day, 'date')}`;
  // An order without a delivery address, even in a delivery search, goes on to its store below.
  if (search.isDelivery && deliveryAddress) {
    const start = () => search.startOrder(deliveryAddress);
    return <AddressCard title={title} text={withFlat(deliveryAddress)} onStart={start} />;
  }
  const { name = '', address } = store ?? {};
  // The first line that is not empty: ['', '48 Rissik Street'] gives '48 Rissik Street'.
  const street = address?.addressLines?.find(Boolean);
  // The card shows the store's name, but the search gets the address where there is one; the name
  // stands in when no line is filled.
  const query = address && street ? addressLineText(address, street) : name;
  return <AddressCard title={title} text={name} onStart={() => search.type(query, 'app')} />;
}

interface CardProps {
  title: string;
  text: string;
  onStart: () => void;
}

/**
 * An unnamed saved address has the title '', and then no empty line is drawn above the text.
 */
const AddressCard = ({ title, text, onStart }: CardProps) => (
  <View style={looks.card} {...replayPrivacy('fs-mask')}>
    <View>
      {title !== '' && <Txt look="strong">{title}</Txt>}
      <Txt look="firm" tone="grey">
        {text}
      </Txt>
    </View>
    <ActionButton
      text={translate('startOrder')}
      label={`${translate('startOrder')}: ${title}, ${text}`}
      onPress={onStart}
      testID="btn-startOrderAtAddress"
    />
  </View>
);
