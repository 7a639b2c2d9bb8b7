import { Text, View } from 'react-native';
import { useSelector } from 'react-redux';

import { ModalViewComponent } from '@/components/modals/ModalViewComponent';
import { replayPrivacy } from '@/components/sessionReplay';
import { StoreAddress } from '@/features/stores';
import { selectBasket } from '@/store/selectors';
import { translate } from '@/utils/language/translation';
import { write } from '@/utils/time/written';

import { bodyText, headingText, looks, strongText } from '../components/looks';
import { getStoreName } from '../rules/placeTexts';
import { atStore } from '../rules/timeChoice';
import { selectOrderContext } from '../surroundings';
import { showTimeFinder } from './setEventTime';

/** The store has no time that day at which everything in the basket is to be had. */
export function NoSlotsModal({ time, onClose }: { time: number; onClose: () => void }) {
  const { store } = useSelector(selectOrderContext);
  const noOfItemsInCart = useSelector(selectBasket)?.foodLines?.length ?? 0;
  const date = write(atStore(time, store.summary?.timeZoneIANA), 'day');
  return (
    <ModalViewComponent
      isVisibleModal
      showCancelButton={false}
      submitText={translate('findAnotherVynOrDate')}
      submitConfirmation={() => {
        onClose();
        showTimeFinder();
      }}
      shouldCloseModal
      closeModal={onClose}
      descriptionView={
        <View style={looks.sheet}>
          <Text
            style={[headingText(), looks.centred]}
            role="heading"
            testID="txt-noSlotsAvailableHeader"
          >
            {translate('noSlotsAvailableHeader')}
          </Text>
          <Text style={[bodyText(), looks.centred]} testID="txt-noSlotsAvailableSubHeader">
            {translate('noSlotsAvailableSubHeader', { noOfItemsInCart, date })}
          </Text>
          <View style={looks.box} {...replayPrivacy('fs-mask')}>
            <Text style={strongText()} testID="txt-storeNameAndCity">
              {[getStoreName(store), store.addresses?.[0]?.address.city].filter(Boolean).join(', ')}
            </Text>
            <StoreAddress store={store} testID="txt-formattedAddress" />
            <Text style={bodyText()} testID="txt-date">
              {translate('at')} {date}
            </Text>
          </View>
        </View>
      }
    />
  );
}
