import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { PageNotice } from '@/components/messages/PageNotice';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

/** Most screens are there at once: only a slow one gets a sign that it is coming. */
const PATIENCE_MILLIS = 400;

export function LoadingPage() {
  const [isSlow, setSlow] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setSlow(true), PATIENCE_MILLIS);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={styles.page}>
      {isSlow && (
        <ActivityIndicator
          size="large"
          color={colors.RED}
          accessibilityLabel={translate('loading')}
        />
      )}
    </View>
  );
}

export const PageNotLoaded = ({ onRetry }: { onRetry: () => void }) => (
  <PageNotice
    picture={Images.noInternetConnection}
    title={translate('pageNotLoadedHeader')}
    text={translate('pageNotLoadedDescription')}
    onRetry={onRetry}
    retryTestID="btn-retryPage"
  />
);

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.WHITE,
  },
});
