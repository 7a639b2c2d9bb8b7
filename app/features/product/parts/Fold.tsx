/*
 * Draws a pressable row with the caller's content and an arrow for its state. It holds no state: a
 * press only calls `onPress`, and the caller changes `isOpen` and renders the options themselves.
 */
import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';

import { labelOnPhones, stateForReaders } from '@/components/accessibility';
import { Icon } from '@/components/pictures/Icon';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { looks, MARGIN } from './looks';

interface Props {
  /**
   * Goes only into the label for screen readers, as does `summary`; what is seen comes from
   * `children`. "Sauce" with "Ketchup" reads "Sauce, Ketchup," and then the translated state.
   */
  label: string;
  /** What is chosen, or what is missing. */
  summary: string;
  isOpen: boolean;
  onPress: () => void;
  children: ReactNode;
  testID: string;
}

/** The head of a group of options, which opens and closes it. */
export const Fold = ({ label, summary, isOpen, onPress, children, testID }: Props) => (
  <TouchableOpacity
    style={[looks.row, styles.head]}
    onPress={onPress}
    accessibilityRole="button"
    {...labelOnPhones(
      `${summary ? `${label}, ${summary},` : label} ${translate(isOpen ? 'expanded' : 'collapsed')}`,
    )}
    {...stateForReaders({ expanded: isOpen })}
    testID={testID}
  >
    <View style={[looks.fill, styles.lines]}>{children}</View>
    <Icon source={isOpen ? Images.upArrow : Images.downArrow} />
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  head: { gap: 12, minHeight: 64, paddingVertical: 14, paddingHorizontal: MARGIN },
  lines: { gap: 2 },
});
