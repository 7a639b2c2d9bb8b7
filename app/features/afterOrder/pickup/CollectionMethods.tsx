/*
 * Offers the ways to collect an order and reports the chosen one through `onChoose`. A spinner or
 * a retry notice stands in until the store has been read; then each permitted method gets a card.
 * The cards report their type at once, except for 'curb-side', which opens a dialog and reports
 * only after a number plate is confirmed.
 */
import { useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { TextInputWithRightImageComponent } from '@/components/inputs/TextInputWithRightImageComponent';
import { RetryNotice } from '@/components/messages/RetryNotice';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import { Question } from '@/features/basket';
import type { Order } from '@/records/order';
import { useTenant } from '@/store/tenant';
import { isBroughtToCars } from '@/store/tenant/pairs';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { capitalizeFirstChar } from '@/utils/language/texts';
import { translate } from '@/utils/language/translation';

import { Spinner } from '../components/layout';
import { collectionMethods, type CollectionType, methodsAt } from '../rules/pickup';
import type { useOrderStore } from '../useOrderStore';

type OrderStore = ReturnType<typeof useOrderStore>;

/**
 * `MethodCard` looks its picture up by type, so a new collection type needs an entry here too.
 */
const SIGNS = {
  'in-store': Images.pickUpInStore,
  'drive-thru': Images.pickUpDriveThru,
  'curb-side': Images.parkingDark,
};

/**
 * Name and description are translation keys, and the test IDs are built from the method's own. The
 * sign and the arrow are hidden from screen readers because the texts already say what the button
 * does.
 */
function MethodCard({ type, onPress }: { type: CollectionType; onPress: () => void }) {
  const { name, description, testID } = collectionMethods[type];
  return (
    <TouchableOpacity style={styles.card} onPress={onPress} accessibilityRole="button">
      <VynImage
        source={SIGNS[type]}
        isSvgImage
        svgWidth={28}
        svgHeight={28}
        {...hiddenFromReaders}
      />
      <View style={styles.texts}>
        <Txt look="strong" testID={`${testID}Heading`}>
          {capitalizeFirstChar(translate(name))}
        </Txt>
        <Txt look="note" tone="grey" testID={`${testID}Description`}>
          {translate(description)}
        </Txt>
      </View>
      <View style={styles.arrow} {...hiddenFromReaders}>
        <VynImage source={Images.postOrderDownArrow} isSvgImage />
      </View>
    </TouchableOpacity>
  );
}

interface Props {
  order: Order;
  store: OrderStore;
  /**
   * The plate is passed only from the dialog; the other cards call this with the type alone.
   */
  onChoose: (type: CollectionType, carPlate?: string) => void;
}

/** The ways to collect the order at its store. Collection at the kerb first asks for a number plate. */
export function CollectionMethods({ order, store, onChoose }: Props) {
  const tenant = useTenant();
  const [isAsking, setAsking] = useState(false);
  // The order's plate is only the starting value. A later refresh of the order does not overwrite
  // what the customer has typed.
  const [plate, setPlate] = useState(order.collectionPoint?.carNumber ?? '');

  // The early returns stand below the hooks because React needs the same hooks to run in every
  // render.
  if (store.isLoading) return <Spinner />;
  if (store.hasFailed) {
    return (
      <RetryNotice
        text={translate('pickupMethodsNotLoaded')}
        onRetry={store.retry}
        testID="btn-retryPickupMethods"
      />
    );
  }
  const hasKerb = isBroughtToCars(tenant, order);
  // The store's methods are narrowed once more: if `methodsAt` gives 'in-store' and 'curb-side'
  // but `hasKerb` is false, one card is left. With no method left, even the heading is dropped.
  const methods = methodsAt(order, store.summary).filter((type) => type !== 'curb-side' || hasKerb);
  if (methods.length === 0) return null;
  return (
    <View style={styles.methods}>
      <Txt look="heading" testID="txt-selectPickupMethodHeader">
        {!(tenant.dineInAsapCheck && order.service === 'dine-in') &&
          translate('selectPickupMethod')}
      </Txt>
      {methods.map((type) => (
        <MethodCard
          key={type}
          type={type}
          onPress={() => (type === 'curb-side' ? setAsking(true) : onChoose(type))}
        />
      ))}
      <Question
        isVisibleModal={isAsking}
        title={translate('vehicleDetailsForCurbside')}
        showCancelButton={false}
        cancelConfirmation={() => setAsking(false)}
        submitText={translate('confirm')}
        disableSaveButton={plate === ''}
        submitConfirmation={() => {
          // The confirm button is disabled while the plate is empty, so a plate goes along with
          // 'curb-side'. The field drops all but unaccented letters and digits as they are typed:
          // "AB-12 3c" becomes "AB123c". Closing the dialog, by either way, keeps the plate for
          // the next opening.
          setAsking(false);
          onChoose('curb-side', plate);
        }}
      >
        <View style={styles.field}>
          <TextInputWithRightImageComponent
            value={plate}
            onChangeText={(typed) => setPlate(typed.replace(/[^a-z\d]/gi, ''))}
            placeHolderText={translate('carNumberPlate')}
            accessibilityLabel={translate('carNumberPlate')}
            maxLength={10}
            testID="txt-carPlateInput"
          />
        </View>
      </Question>
    </View>
  );
}

/**
 * The arrow's picture is turned a quarter counterclockwise, so one that points down points right
 * on the card.
 */
const styles = StyleSheet.create({
  methods: { gap: 10 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderWidth: 1.5,
    borderRadius: 12,
    borderColor: colors.BRAND_BLACK,
  },
  texts: { flex: 1 },
  arrow: { transform: [{ rotate: '-90deg' }] },
  field: { alignSelf: 'stretch' },
});
