import { useEffect, useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';

import { asyncStorageKeys, ENVIRONMENTS } from '@/config/appConstants';
import { buildKey } from '@/config/build';
import { restartApp } from '@/platform/appExit';
import { colors } from '@/theme/colors';
import { brandSansMedium, fontFamily } from '@/theme/fonts';
import AppUtils from '@/utils/AppUtils';
import { clearDataInAsyncStorage, getDataFromAsync, saveDataToAsync } from '@/utils/storage';
import { translate } from '@/utils/translation';

/** Starts the app anew, with nothing stored, against the back end of another environment. */
async function changeEnvironment(name: string): Promise<void> {
  try {
    await AppUtils.persistor?.purge();
    await clearDataInAsyncStorage();
    await saveDataToAsync(asyncStorageKeys.ENV, name);
    await restartApp();
  } catch (error) {
    throw new Error(`handleEnvironmentChange exception ${String(error)}`, { cause: error });
  }
}

export function EnvironmentSelector() {
  const [selected, setSelected] = useState(buildKey('ENVIRONMENT', ''));
  const [isBusy, setBusy] = useState(false);

  useEffect(() => {
    void getDataFromAsync<string>(asyncStorageKeys.ENV).then((stored) => {
      const name = stored[asyncStorageKeys.ENV];
      if (name) setSelected(name);
    });
  }, []);

  const choose = async (name: string) => {
    setBusy(true);
    setSelected(name);
    await changeEnvironment(name).finally(() => setBusy(false));
  };

  return (
    <View style={styles.group}>
      <Text style={[styles.title, fontFamily()]}>{translate('envSwitch')}</Text>
      <View style={styles.names} accessibilityRole="radiogroup">
        {Object.keys(ENVIRONMENTS).map((name) => {
          const isSelected = name === selected;
          return (
            <Pressable
              key={name}
              onPress={() => void choose(name)}
              disabled={isBusy}
              style={[styles.name, isSelected && styles.selected]}
              accessibilityRole="radio"
              accessibilityState={{ checked: isSelected, disabled: isBusy }}
            >
              <Text style={[styles.label, brandSansMedium(), isSelected && styles.selectedLabel]}>
                {name}
              </Text>
            </Pressable>
          );
        })}
      </View>
      {isBusy && <ActivityIndicator size={60} color={colors.RED} />}
    </View>
  );
}

const styles = StyleSheet.create({
  group: { gap: 10 },
  title: { color: colors.BLACK, fontSize: 20, lineHeight: 26 },
  names: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  name: {
    flexGrow: 1,
    minWidth: 70,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.BLACK,
    borderRadius: 22,
  },
  selected: { backgroundColor: colors.BLACK },
  label: { color: colors.BLACK, fontSize: 14 },
  selectedLabel: { color: colors.WHITE },
});
