/*
 * Shows the favourite stores under a counted heading, together with whatever state their loading
 * is in. The list, the flags and the retry come ready in `favourites`, and each store is handed to
 * the `Card` that the caller chose. What a card reports goes straight up through `onChange`. The
 * placeholder, the failure notice and the cards are tested separately, so stores already at hand
 * stay visible while loading or after a failure.
 */
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { Skeleton } from '@/components/loading/Skeleton';
import { RetryNotice } from '@/components/messages/RetryNotice';
import { SectionHeading } from '@/components/page/SectionHeading';
import { Txt } from '@/components/texts/Txt';
import type { StoreRecord } from '@/records/store';
import { useTenant } from '@/store/tenant';
import { translate } from '@/utils/language/translation';

import type { useFavouriteStores } from '../useFavouriteStores';

export interface FavouriteCardProps {
  store: StoreRecord;
  onMessage: (message: string) => void;
}

interface Props {
  Card: ComponentType<FavouriteCardProps>;
  favourites: ReturnType<typeof useFavouriteStores>;
  /** Told what to say after a change of the list. */
  onChange: (message: string) => void;
}

export function FavouriteStores({ Card, favourites, onChange }: Props) {
  const { stores, isLoading, hasFailed, retry } = favourites;
  // The tenant decides only whether the sentence about an empty list appears; the heading counts 0
  // either way.
  const { shouldRenderEmptyStoreList } = useTenant().componentOptions.app.address;
  // No stores means "none" only after loading has ended without failure. Until then the heading
  // gets no count, so it never claims 0 too early.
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
        <Txt look="detail" tone="grey">
          {translate('emptyFavStore')}
        </Txt>
      )}
      {stores.map((store) => (
        <Card key={store.id} store={store} onMessage={onChange} />
      ))}
    </View>
  );
}

/** The height of a card whose address takes two lines, as most do on a phone. */
const CARD_HEIGHT = 260;

const styles = StyleSheet.create({
  section: { gap: 12 },
});
