import { createContext, type ReactElement, type ReactNode, use, useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { hiddenFromReaders } from '@/components/accessibility';
import { DeveloperMenuSlot } from '@/components/DeveloperMenuSlot';
import { VynHeaderBackButton } from '@/components/header';
import { VynButton } from '@/components/VynButton';
import { VynImage } from '@/components/VynImage';
import { tabNavigation } from '@/routes/names';
import type { ScreenProps } from '@/routes/screen';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { brandSansMedium, fontFamily, newBody1MD, newHeadingMD } from '@/theme/fonts';
import { type Drawing, Images } from '@/theme/images';
import { showDebugInfo } from '@/utils/debugging';
import { translate } from '@/utils/translation';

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

export function PageNotLoaded({ onRetry }: { onRetry: () => void }) {
  return (
    <Notice
      picture={Images.noInternetConnection}
      title={translate('pageNotLoadedHeader')}
      text={translate('pageNotLoadedDescription')}
    >
      <VynButton
        buttonText={translate('retry')}
        customButtonStyles={[appStyles.redButton, styles.button]}
        textStyle={[appStyles.h6, fontFamily(), appStyles.white_font]}
        onPress={onRetry}
        testID="btn-retryPage"
      />
    </Notice>
  );
}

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
      <Notice
        picture={Images.popFries}
        title={routeTitle(name) ?? ''}
        text={translate('pageComingSoon')}
      />
      {name === tabNavigation.More && showDebugInfo() && <DeveloperMenuSlot />}
    </View>
  );
}

interface NoticeProps {
  picture: Drawing;
  title: string;
  text: string;
  children?: ReactNode;
}

function Notice({ picture, title, text, children }: NoticeProps) {
  return (
    <View style={styles.page}>
      <VynImage source={picture} isSvgImage {...hiddenFromReaders} />
      <Text style={[appStyles.h3, fontFamily(), newHeadingMD, styles.title]} role="heading">
        {title}
      </Text>
      <Text style={[appStyles.body_medium_r, brandSansMedium(), newBody1MD, styles.text]}>
        {text}
      </Text>
      {children}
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
    padding: 32,
    gap: 12,
    backgroundColor: colors.WHITE,
  },
  title: { textAlign: 'center', color: colors.BRAND_BLACK },
  text: { textAlign: 'center', color: colors.DARK_GRAY, maxWidth: 320 },
  button: { marginTop: 12, paddingHorizontal: 40 },
});
