/*
 * `AccountComponent` is mounted only while `selectIsLoggedIn` holds, so its hooks and effects do
 * not run for a guest, and its state is lost once that turns false.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { selectIsLoggedIn } from '@/store/selectors';
import { colors } from '@/theme/colors';

import { type AccountProps, AccountComponent } from './AccountComponent';

/** The account, or an empty page while a guest signs in. */
export function LoginWithGuest(props: AccountProps) {
  const isLoggedIn = useSelector(selectIsLoggedIn);
  return <View style={styles.page}>{isLoggedIn && <AccountComponent {...props} />}</View>;
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.WHITE } });
