import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';

import { RetryNotice } from '@/components/RetryNotice';
import { SectionHeading } from '@/components/SectionHeading';
import { Skeleton } from '@/components/Skeleton';
import {
  FavouriteHeart,
  initializeStoreCardValues,
  navigateToStoreDetails,
  StoreStatus,
} from '@/features/stores';
import type { StoreRecord } from '@/records/store';
import { useTenant } from '@/store/tenant';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { BrandSansRegular, fontFamilyBody } from '@/theme/fonts';
import { translate } from '@/utils/translation';

import type { useFavouriteStores } from '../useFavouriteStores';

interface Props {
  favourites: ReturnType<typeof useFavouriteStores>;
  /** Told what to say after a change of the list. */
  onChange: (message: string) => void;
}

export function FavouriteStores({ favourites, onChange }: Props) {
  const { stores, isLoading, hasFailed, retry } = favourites;
  const { shouldRenderEmptyStoreList } = useTenant().componentOptions.app.address;
  const isEmpty = stores.length === 0 && !isLoading && !hasFailed;
  return (
    <View style={styles.section}>
      <SectionHeading
        title={translate('myFavouritelabel')}
        count={stores.length > 0 || isEmpty ? stores.length : undefined}
      />
      {isLoading && <Skeleton height={CARD_HEIGHT} borderRadius={8} />}
      {hasFailed && (
        <RetryNotice
          text={translate('favouritesNotLoaded')}
          onRetry={retry}
          testID="btn-retryFavourites"
        />
      )}
      {isEmpty && shouldRenderEmptyStoreList && (
        <Text style={[appStyles.body_regular_m, BrandSansRegular(), styles.text]}>
          {translate('emptyFavStore')}
        </Text>
      )}
      {stores.map((store) => (
        <FavouriteStoreCard key={store.id} store={store} onChange={onChange} />
      ))}
    </View>
  );
}

interface CardProps extends Pick<Props, 'onChange'> {
  store: StoreRecord;
}

function FavouriteStoreCard({ store, onChange }: CardProps) {
  const { distanceMetrics: unit, calculateDistance: divisor } = useTenant().storeSearch;
  const { distanceValue, storeAddress } = initializeStoreCardValues(store, { unit, divisor });
  const name = store.name?.[0]?.value ?? '';
  return (
    <View style={styles.card}>
      <TouchableOpacity
        style={styles.facts}
        onPress={() => navigateToStoreDetails(store, { isNavigatedFromFavourited: true })}
        accessibilityRole="button"
        testID="btn-favouriteStore"
      >
        <Text style={[appStyles.body_medium_r, fontFamilyBody(), styles.name]} numberOfLines={2}>
          {name}
        </Text>
        <StoreStatus store={store} />
        <Text style={[appStyles.body_regular_m, BrandSansRegular(), styles.text]} numberOfLines={2}>
          {[distanceValue, storeAddress].filter(Boolean).join(' · ')}
        </Text>
      </TouchableOpacity>
      <FavouriteHeart store={store} name={name} onChange={onChange} />
    </View>
  );
}

/** With an address of two lines, as most are on a phone. */
const CARD_HEIGHT = 134;

const styles = StyleSheet.create({
  section: { gap: 12 },
  card: {
    flexDirection: 'row',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.LIGHT_GRAY,
    backgroundColor: colors.WHITE,
  },
  facts: { flex: 1, gap: 4, padding: 14, paddingRight: 0 },
  name: { textAlign: 'left', color: colors.BRAND_BLACK },
  text: { textAlign: 'left', color: colors.DARK_GRAY },
});
