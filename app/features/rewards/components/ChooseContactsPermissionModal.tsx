/*
 * Asks in a dialog of the app's own whether the contacts may be used, and hands the answer to one
 * of two callbacks. It keeps no state and makes no request to the system itself. The caller opens
 * it by rendering it and closes it by rendering it no more.
 */
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';

import { ModalWindow } from '@/components/modals/ModalWindow';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

interface Props {
  /**
   * Called by the second button only. The window is still visible afterwards, until the caller
   * stops rendering it.
   */
  onAllowPress: () => void;
  /**
   * Called by the first button and by the window's own close request, such as Android's back
   * button, so leaving without an answer counts as a no.
   */
  onDontAllowPress: () => void;
}

/** Says what the contacts are for before the phone asks, in the look of the phone's own question. */
export const ChooseContactsPermissionModal = ({ onAllowPress, onDontAllowPress }: Props) => (
  <ModalWindow
    visible
    transparent
    animationType="fade"
    onRequestClose={onDontAllowPress}
    accessibilityLabel={translate('accessContact')}
  >
    <View style={styles.veil}>
      <View style={styles.card}>
        <Text style={styles.title} role="heading">
          {translate('accessContact')}
        </Text>
        <Text style={styles.text}>{translate('findFriends')}</Text>
        <View style={styles.answers}>
          <TouchableOpacity
            onPress={onDontAllowPress}
            style={styles.answer}
            accessibilityRole="button"
          >
            <Text style={styles.label}>{translate('dontAllow')}</Text>
          </TouchableOpacity>
          <TouchableOpacity
            onPress={onAllowPress}
            style={[styles.answer, styles.second]}
            accessibilityRole="button"
            testID="btn-allowContacts"
          >
            <Text style={[styles.label, styles.strong]}>{translate('allow')}</Text>
          </TouchableOpacity>
        </View>
      </View>
    </View>
  </ModalWindow>
);

/**
 * Both answers have flex: 1 and share the card's 280 equally, 140 each. The line between them is
 * the left border of the second.
 */
const styles = StyleSheet.create({
  veil: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.BLACK_TRANSPARENT_SHADOW,
  },
  card: { width: 280, borderRadius: 14, backgroundColor: colors.WHITE },
  title: { padding: 16, paddingBottom: 4, fontSize: 17, fontWeight: '600', textAlign: 'center' },
  text: { padding: 16, paddingTop: 0, fontSize: 13, textAlign: 'center' },
  answers: { flexDirection: 'row', borderTopWidth: 1, borderColor: colors.WHITISH_GRAY },
  answer: { flex: 1, padding: 12 },
  second: { borderLeftWidth: 1, borderColor: colors.WHITISH_GRAY },
  label: { fontSize: 17, textAlign: 'center', color: colors.IOS_BLUE },
  strong: { fontWeight: '600' },
});
