import { StyleSheet, Text, View } from 'react-native';

import { isSecretKey } from '@/config/keys';
import { config } from '@/config/reader';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { BrandSansRegular, fontFamily } from '@/theme/fonts';

/** Stands for the value of a credential. */
const MASK = '••••••••';

function shownValue(name: string, key: unknown): string {
  if (typeof key !== 'string') return '';
  try {
    const value = config(key) ?? '';
    return value && isSecretKey(name) ? MASK : value;
  } catch {
    return '';
  }
}

/** The runtime configuration as the app holds it now, one line a key. */
export function configView(catalogue: Readonly<Record<string, unknown>>) {
  return (
    <View style={styles.list} testID="view-configuration">
      <Text style={[appStyles.h5, fontFamily()]}>OS Config Store</Text>
      {Object.entries(catalogue).map(([name, key]) => (
        <Text key={name} style={[styles.line, BrandSansRegular()]} selectable>
          {name}: {shownValue(name, key)}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 6 },
  line: { color: colors.DARK_GRAY, fontSize: 13, lineHeight: 18 },
});
