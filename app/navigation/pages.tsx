/*
 * Draws what stands in for a screen that is still loading, did not load or fails while it is
 * drawn. LazyScreen in screenOf shows the first two according to the state of its loader and wraps
 * a loaded screen in SafePage. The notice there also leads home, except on the home page itself.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { PageNotice } from '@/components/messages/PageNotice';
import { Boundary } from '@/components/page/Boundary';
import { tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

/** A loading sign appears only after this time: most screens load faster. */
const PATIENCE_MILLIS = 400;

export function LoadingPage() {
  const [isSlow, setSlow] = useState(false);
  // Runs once, when the page appears. A screen that loads in 150 ms unmounts this one, the timer
  // is cleared and the sign never shows, so quick screens don't flicker.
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

/**
 * The screen's file did not arrive, so the retry asks the loader for it again. SafePage's retry
 * instead draws a file that is already there.
 */
export const PageNotLoaded = ({ onRetry }: { onRetry: () => void }) => (
  <PageNotice
    picture={Images.noInternetConnection}
    title={translate('pageNotLoadedHeader')}
    text={translate('pageNotLoadedDescription')}
    onRetry={onRetry}
    retryTestID="btn-retryPage"
  />
);

/** If a page can't be drawn, the tabs and other pages remain, with a way to them. */
export const SafePage = ({ name, children }: { name: string; children: ReactNode }) => (
  <Boundary
    part={`page ${name}`}
    instead={(retry) => (
      <PageNotice
        picture={Images.cartError}
        title={translate('pageNotLoadedHeader')}
        text={translate('pageFailedDescription')}
        onRetry={retry}
        retryTestID="btn-retryPage"
        onLeave={
          name.toLowerCase() === tabNavigation.Home
            ? undefined
            : () => navigation.navigate(tabNavigation.Home)
        }
      />
    )}
  >
    {children}
  </Boundary>
);

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.WHITE,
  },
});
