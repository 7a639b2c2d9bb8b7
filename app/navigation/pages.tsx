import { createContext, type ReactElement, use, useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { VynHeaderBackButton } from '@/components/header';
import { PageNotice } from '@/components/messages/PageNotice';
import type { ScreenProps } from '@/routes/screen';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { routeTitle } from './routeTitles';
import type { ScreenName } from './screenNames';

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

type Navigation = ScreenProps['navigation'];

/** The first page of a tab has the tab bar and needs no way back. Some are given the tab's own handle. */
const isFirstOfTab = (navigation: Navigation) => {
  const { index, type } = navigation.getState();
  const isOfTab = navigation.getParent()?.getState().type === 'tab';
  return (type as string) === 'tab' || (index === 0 && isOfTab);
};

const HasHeader = createContext(false);

interface Layout {
  options: { headerShown?: boolean };
  children: ReactElement;
}

/** Lets a page know whether its navigator draws a header; without one the way back is up to it. */
export const knowingItsHeader = ({ options, children }: Layout) => (
  <HasHeader value={options.headerShown !== false}>{children}</HasHeader>
);

interface PlaceholderProps extends ScreenProps<object | undefined> {
  name: ScreenName;
}

/** Stands for a screen that is still to come: says where the user is and leads back. */
export function PlaceholderPage({ name, navigation }: PlaceholderProps) {
  const insets = useSafeAreaInsets();
  const needsWayBack = !use(HasHeader) && !isFirstOfTab(navigation);
  return (
    <View style={styles.fill}>
      {needsWayBack && (
        <View style={[styles.header, { paddingTop: insets.top }]}>
          <VynHeaderBackButton />
        </View>
      )}
      <PageNotice
        picture={Images.popFries}
        title={routeTitle(name) ?? ''}
        text={translate('pageComingSoon')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, backgroundColor: colors.WHITE },
  header: { flexDirection: 'row', paddingHorizontal: 4 },
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.WHITE,
  },
});
