import { StyleSheet, View } from 'react-native';

import { ActionButton } from '@/components/buttons/ActionButton';
import { Skeleton } from '@/components/loading/Skeleton';
import { PageNotice } from '@/components/messages/PageNotice';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { navigateToSelectOrderType } from '../steps/followLink';

/* What is drawn while there is no menu. */

/** The shapes of tabs, a title and cards, where they will be. */
export const MenuSkeleton = () => (
  <View style={styles.skeleton} aria-busy testID="loader-menu">
    <Skeleton height={32} borderRadius={16} />
    <Skeleton height={32} width="45%" borderRadius={8} />
    {[1, 2, 3, 4, 5, 6].map((card) => (
      <Skeleton key={card} height={104} borderRadius={8} />
    ))}
  </View>
);

export const MenuNotLoaded = ({ onRetry }: { onRetry: () => void }) => (
  <PageNotice
    picture={Images.noInternetConnection}
    title={translate('menuNotLoadedHeader')}
    text={translate('menuNotLoadedText')}
    onRetry={onRetry}
  />
);

/** @param isEmpty there is a store, but it has nothing to sell at this time */
export const ChooseStore = ({ isEmpty = false }) => (
  <>
    <PageNotice
      picture={Images.locationError}
      title={isEmpty ? translate('menuEmptyHeader') : translate('menuNeedsStoreHeader')}
      text={isEmpty ? translate('menuEmptyText') : translate('menuNeedsStoreText')}
    />
    <ActionButton
      text={translate('menuNeedsStoreButton')}
      onPress={() => navigateToSelectOrderType()}
      isMain
      style={styles.button}
      testID="btn-chooseStore"
    />
  </>
);

const styles = StyleSheet.create({
  skeleton: { flex: 1, gap: 20, overflow: 'hidden', paddingHorizontal: 20, paddingTop: 10 },
  button: { margin: 20 },
});
