/*
 * Stacks the touts that `useTouts` finds for `source`, with a spinner while they load and a retry
 * after a failure. An effect moves logged-in customers away from two guest pages; it runs again
 * when the login or the source changes, so a guest who signs in while reading is moved as well.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import { stackNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { selectIsLoggedIn } from '@/store/selectors';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import { offersStyles } from '../card/offersStyles';
import { CentredTout, PageNotLoaded, Spinner, TitleBar } from '../info/pieces';
import { useTouts } from '../info/useTouts';
import { goToPromos } from '../steps/ways';

/** An information page of the rewards programme; `source` is its title in the CMS. */
export function OverviewComponent({ source = '' }: { source?: string }) {
  const { touts, isLoading, hasFailed, retry } = useTouts(source);
  const loggedIn = useSelector(selectIsLoggedIn);
  // Members have no use for the pages that invite guests.
  useEffect(() => {
    // The two sources exclude each other, so one run of the effect navigates once at most.
    if (loggedIn && source === 'rewards-overview-guest') navigation.navigate(stackNavigation.Tab);
    if (loggedIn && source === 'how-it-works-guest') goToPromos();
  }, [loggedIn, source]);

  // Loading, failure and touts are tested separately, so touts that are already there stay visible
  // beside a spinner or an error.
  return (
    <SafeAreaView style={offersStyles.page}>
      <TitleBar title={translate('vyn-rewards')} />
      <ScrollView contentContainerStyle={styles.content}>
        {isLoading && <Spinner />}
        {hasFailed && <PageNotLoaded onRetry={retry} />}
        {touts.map((module, index) => (
          <View key={index} style={index > 0 && styles.later}>
            <CentredTout
              module={module}
              moduleIndex={index}
              headlineStyle={styles.headline}
              ctaStyle={styles.button}
            />
          </View>
        ))}
      </ScrollView>
    </SafeAreaView>
  );
}

/**
 * `later` draws the dividing line above a tout, which is why the first one goes without it.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  later: { paddingTop: 16, borderTopWidth: 1, borderColor: colors.LIGHT_GRAY },
  headline: { fontSize: 36, lineHeight: 44 },
  button: { width: '100%', marginTop: 0 },
});
