import { StyleSheet, View, type ViewStyle } from 'react-native';

import { VynHeaderIconContainer } from './icons';
import { VynHeaderCloseToHomeScreen } from './navigationButtons';

export const headerSides = {
  closeLeftContainer: { justifyContent: 'center' } as ViewStyle,
  /** As wide as a button, so that the title beside it stays in the middle. */
  emptyView: { width: 44 } as ViewStyle,
};

const styles = StyleSheet.create({
  ...headerSides,
  // With `displayIconRight` the container leaves this distance on the other side.
  leftHelp: { paddingLeft: 20 },
});

/** The side of a header that has no button. */
export const HeaderSpacer = () => <View style={styles.emptyView} />;

/** Help with an order that is picked up. */
export const getLeftHelpIcon = () => (
  <View style={[styles.closeLeftContainer, styles.leftHelp]}>
    <VynHeaderIconContainer showAccount={false} displayIconRight service="pickup" />
  </View>
);

/** The X that leaves a finished order for the Home tab. */
export const getLeftCrossIcon = () => (
  <View style={styles.closeLeftContainer}>
    <VynHeaderCloseToHomeScreen />
  </View>
);
