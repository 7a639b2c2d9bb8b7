import { StyleSheet, View } from 'react-native';

import { Txt } from '@/components/texts/Txt';
import { isSecretKey } from '@/config/keys';
import { config } from '@/config/reader';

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
      <Txt look="heading" isCentred>
        OS Config Store
      </Txt>
      {Object.entries(catalogue).map(([name, key]) => (
        <Txt key={name} look="small" tone="grey" selectable>
          {name}: {shownValue(name, key)}
        </Txt>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 6 },
});
