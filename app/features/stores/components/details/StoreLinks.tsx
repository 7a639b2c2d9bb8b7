/*
 * Draws a row with a link for directions and, where the store has a phone number, a link that
 * calls it. The number is both the visible text and the end of the spoken label.
 */
import { StyleSheet, View } from 'react-native';

import type { StoreDetails } from '@/records/store';
import { Images } from '@/theme/images';
import { callPhone } from '@/utils/device/callPhone';
import { translate } from '@/utils/language/translation';

import { phoneOf } from '../../rules/storePage';
import { DirectionsLink, StoreLink } from '../StoreLink';

/** Ways to reach the store: on the map, and by phone. */
export function StoreLinks({ store }: { store: StoreDetails }) {
  // An empty string means no number. The comparison below then leaves `false` in the view, not a
  // bare string, which React Native does not allow outside a Text.
  const phone = phoneOf(store);
  return (
    <View style={styles.row}>
      <DirectionsLink store={store} testID="btn-modalGetDirections" />
      {phone !== '' && (
        <StoreLink
          icon={Images.callBlack}
          text={phone}
          label={`${translate('contactInfoTitle')} ${phone}`}
          onPress={() => void callPhone(phone)}
          testID="btn-modalPhoneNo"
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 24 },
});
