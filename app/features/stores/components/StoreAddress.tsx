import { StyleSheet, Text } from 'react-native';

import type { StoreRecord } from '@/records/store';
import { useTenant } from '@/store/tenant';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { brandSansMedium, newBody1MD } from '@/theme/fonts';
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
  const { distanceValue, storeAddress } = initializeStoreCardValues(store, {
    unit: storeSearch.distanceMetrics,
    divisor: storeSearch.calculateDistance,
    language: basic.displayAddressInSelectedLang ? language : undefined,
  });
  return (
    <Text
      style={[appStyles.body_medium_r, brandSansMedium(), newBody1MD, styles.text]}
      testID={testID}
    >
      {distanceValue && <Text style={styles.distance}>{`${distanceValue} · `}</Text>}
      {storeAddress}
    </Text>
  );
}

const styles = StyleSheet.create({
  text: { color: colors.DARK_GRAY, textAlign: 'left' },
  distance: { color: colors.BLACK },
});
