/*
 * Tells the customer that the day has no suitable slot, names the store and the date, and offers
 * the time finder as the way on. It holds no state: the owner mounts it, passes the time that
 * failed, and takes it away again through `onClose`.
 */
import { View } from 'react-native';
import { useSelector } from 'react-redux';

import { ModalViewComponent } from '@/components/modals/ModalViewComponent';
import { replayPrivacy } from '@/components/sessionReplay';
import { Txt } from '@/components/texts/Txt';
import { StoreAddress } from '@/features/stores';
import { selectBasket } from '@/store/selectors';
import { translate } from '@/utils/language/translation';
import { write } from '@/utils/time/written';

import { looks } from '../components/looks';
import { getStoreName } from '../rules/placeTexts';
import { atStore } from '../rules/timeChoice';
import { selectOrderContext } from '../selectors';
import { showTimeFinder } from './setEventTime';

/** The store has no time that day at which everything in the basket is to be had. */
export function NoSlotsModal({ time, onClose }: { time: number; onClose: () => void }) {
  const { store } = useSelector(selectOrderContext);
  // Counts basket lines, with 0 when there is no basket.
  const noOfItemsInCart = useSelector(selectBasket)?.foodLines?.length ?? 0;
  // The day is worked out in the store's time zone, since the same instant can fall on another
  // date where the customer's phone is. Both the subheading and the box show this text.
  const date = write(atStore(time, store.summary?.timeZoneIANA), 'yearFirst');
  return (
    <ModalViewComponent
      isVisibleModal
      showCancelButton={false}
      submitText={translate('findAnotherVynOrDate')}
      submitConfirmation={() => {
        // The owner's flag has to be cleared as well as the finder opened: `NextSlot` renders this
        // modal for as long as `hasNoSlot` is true.
        onClose();
        showTimeFinder();
      }}
      shouldCloseModal
      closeModal={onClose}
      descriptionView={
        <View style={looks.sheet}>
          <Txt look="heading" isCentred aria-level={1} testID="txt-noSlotsAvailableHeader">
            {translate('noSlotsAvailableHeader')}
          </Txt>
          <Txt isCentred testID="txt-noSlotsAvailableSubHeader">
            {translate('noSlotsAvailableSubHeader', { noOfItemsInCart, date })}
          </Txt>
          <View style={looks.box} {...replayPrivacy('fs-mask')}>
            <Txt look="firm" testID="txt-storeNameAndCity">
              {[getStoreName(store), store.addresses?.[0]?.address.city].filter(Boolean).join(', ')}
            </Txt>
            <StoreAddress store={store} testID="txt-formattedAddress" />
            <Txt testID="txt-date">
              {translate('at')} {date}
            </Txt>
          </View>
        </View>
      }
    />
  );
}
