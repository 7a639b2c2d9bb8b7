import { type ComponentType, memo } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { colors } from '@/theme/colors';

/** Frames a screen: it stays clear of notches and bars, and is redrawn only for changed properties. */
export function ApplicationBase<Props extends object>(Screen: ComponentType<Props>) {
  return memo(function LoadingScreen(props: Props) {
    return (
      <SafeAreaView style={styles.root}>
        <Screen {...props} />
      </SafeAreaView>
    );
  });
}

const styles = StyleSheet.create({
  root: { flex: 1, backgroundColor: colors.WHITE },
});
