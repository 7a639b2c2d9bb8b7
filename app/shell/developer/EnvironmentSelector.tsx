/*
 * Lets a tester pick an environment from a dropdown, then wipes the stored data, records the
 * choice and restarts the app. The name shown starts from the build's environment and gives way to
 * a stored choice once that has been read.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { SearchableDropdownComponent } from '@/components/choices/SearchableDropdownComponent';
import { asyncStorageKeys, ENVIRONMENTS } from '@/config/appConstants';
import { buildKey } from '@/config/build';
import { restartApp } from '@/platform/appExit';
import { colors } from '@/theme/colors';
import AppUtils from '@/utils/AppUtils';
import { clearDataInAsyncStorage, getDataFromAsync, saveDataToAsync } from '@/utils/device/storage';
import { translate } from '@/utils/language/translation';

/** Starts the app anew, with nothing stored, against the back end of another environment. */
async function changeEnvironment(name: string): Promise<void> {
  try {
    // The restart may count as leaving the foreground, which would store the old slices once more.
    AppUtils.persistor?.pause();
    // Pending writes are finished before the purge, so that none of them lands after it and brings
    // old state back.
    await AppUtils.persistor?.flush();
    await AppUtils.persistor?.purge();
    await clearDataInAsyncStorage();
    // The name is saved after the clearing, which would otherwise remove it too, and before the
    // restart, which ends this run.
    await saveDataToAsync(asyncStorageKeys.ENV, name);
    await restartApp();
  } catch (error) {
    throw new Error(`handleEnvironmentChange exception ${String(error)}`, { cause: error });
  }
}

export function EnvironmentSelector() {
  const [selected, setSelected] = useState(buildKey('ENVIRONMENT', ''));
  const [isBusy, setBusy] = useState(false);

  // Without a stored name, as on a first start, the build's environment stays selected.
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

  // The key remounts the dropdown whenever the selection changes, so it starts again from the new
  // name.
  return (
    <View style={styles.group}>
      <SearchableDropdownComponent
        key={selected}
        dropdownTitleText={translate('envSwitch')}
        selectedText={selected}
        dropdownList={Object.keys(ENVIRONMENTS)}
        onDropdownSelection={(name) => void choose(name)}
        whiteMode
      />
      {isBusy && <ActivityIndicator size={60} color={colors.RED} />}
    </View>
  );
}

const styles = StyleSheet.create({ group: { gap: 10 } });
