import {
  DefaultTheme,
  NavigationContainer,
  type NavigationContainerRef,
} from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { KeyboardAvoidingView, Platform, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import { GestureRoot } from '@/components/modals/GestureRoot';
import { RootNavigator } from '@/navigation/StackNavigator';
import { focusPage, followFocus } from '@/platform/focus';
import { realUserMonitoring } from '@/platform/realUserMonitoring';
import { stackNavigation } from '@/routes/names';
import navigation, { markNavigationReady } from '@/routes/navigation';
import { lookForPaidOrder } from '@/store/paying';
import { selectIsLoggedIn } from '@/store/selectors';
import { colors } from '@/theme/colors';
import { useLanguage } from '@/utils/language/translation';

import { GalleryAddress } from './developer/GalleryAddress';
import { VynAppError } from './errors/VynAppError';
import { LoadIndicator } from './LoadIndicator';
import PreviewContentfulMode from './PreviewContentfulMode';
import { optional } from './root/guard';
import type { Services } from './root/mount';
import { TestSheetHost } from './TestSheetHost';
import { AppUpdateComponent } from './update/AppUpdateComponent';

type Container = NavigationContainerRef<ReactNavigation.RootParamList>;

const theme = {
  ...DefaultTheme,
  colors: { ...DefaultTheme.colors, background: colors.WHITE, primary: colors.RED },
};

/** The navigation container with everything that lies inside it. */
export function AppNavigation({ deepLinkManager, surveyPayload }: Services) {
  const container = useRef<Container>(null);
  const language = useLanguage();
  const [survey, setSurvey] = useState(surveyPayload);
  const [isReady, setReady] = useState(false);

  const onReady = () => {
    markNavigationReady();
    followFocus(container.current?.getCurrentRoute());
    // Opened once: a change of language creates a new navigator, which must not open it again.
    setSurvey(undefined);
    const frames = [stackNavigation.Tab, stackNavigation.PopUp];
    if (container.current) realUserMonitoring.trackViews(container.current, frames);
    setReady(true);
  };
  // A session may end during a payment. Whoever uses the app next is led to that order.
  const isSignedIn = useSelector(selectIsLoggedIn);
  useEffect(() => {
    if (isReady) void optional(lookForPaidOrder);
  }, [isReady, isSignedIn]);

  return (
    <GestureRoot style={styles.fill}>
      <NavigationContainer
        ref={(handle: Container | null) => {
          container.current = handle;
          navigation.setTopLevelNavigator(handle);
        }}
        theme={theme}
        linking={deepLinkManager.linking}
        fallback={<LoadIndicator />}
        onReady={onReady}
        onStateChange={() => focusPage(container.current?.getCurrentRoute())}
      >
        <AppUpdateComponent />
        {/* A change of language draws every screen again. The container keeps the user's place. */}
        <KeyboardAvoidingView
          key={language}
          behavior="padding"
          // On iOS the pages make room for the keyboard themselves.
          enabled={Platform.OS === 'android'}
          style={styles.pages}
          role="main"
        >
          <RootNavigator surveyPayload={survey} />
          <VynAppError />
        </KeyboardAvoidingView>
        <TestSheetHost />
        <PreviewContentfulMode />
        <GalleryAddress />
      </NavigationContainer>
    </GestureRoot>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  pages: { flex: 1, backgroundColor: colors.WHITE },
});
