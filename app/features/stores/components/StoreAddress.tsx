/*
 * Writes a store's distance and address as one text. Both parts come ready from
 * `initializeStoreCardValues`, which gets the tenant's unit and divisor for the distance. The
 * separating dot belongs to the distance, so an unknown distance leaves the address alone without
 * a stray dot in front.
 */
import { StyleSheet, Text } from 'react-native';

import { Txt } from '@/components/texts/Txt';
import type { StoreRecord } from '@/records/store';
import { useTenant } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { useLanguage } from '@/utils/language/translation';

import { initializeStoreCardValues } from '../texts';

interface Props {
  store: StoreRecord;
  testID?: string;
}

/** How far the store is, as far as that is known, and where. */
export function StoreAddress({ store, testID = 'txt-storeCardStoreAddress' }: Props) {
  const language = useLanguage();
  const { basic, storeSearch } = useTenant();
  // The language is passed on only where the tenant shows addresses in the selected one; otherwise
  // it is undefined.
  const { distanceValue, storeAddress } = initializeStoreCardValues(store, {
    unit: storeSearch.distanceMetrics,
    divisor: storeSearch.calculateDistance,
    language: basic.displayAddressInSelectedLang ? language : undefined,
  });
  return (
    <Txt look="firm" tone="grey" testID={testID}>
      {distanceValue && <Text style={styles.distance}>{`${distanceValue} · `}</Text>}
      {storeAddress}
    </Txt>
  );
}

const styles = StyleSheet.create({
  distance: { color: colors.BLACK },
});
