/*
 * Offers testers two buttons, one to choose a release and one to remove installed updates, and
 * prints what is installed now. The hooks supply the data: one reads the installed update, the
 * other loads and filters the deployments. Both run when this component mounts, so the list is
 * requested before its modal is opened. The search and loading state go to the list's header, and
 * each deployment becomes a pressable item that can close the modal.
 */
import { useState } from 'react';
import { RefreshControl, ScrollView, StyleSheet, View } from 'react-native';
import {
  initialWindowMetrics,
  SafeAreaProvider,
  SafeAreaView,
} from 'react-native-safe-area-context';

import { VynButton } from '@/components/buttons/VynButton';
import { ModalWindow } from '@/components/modals/ModalWindow';
import { Txt } from '@/components/texts/Txt';
import { restartApp } from '@/platform/appExit';
import { overTheAir, type InstalledUpdate } from '@/platform/overTheAir';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { brandSansMedium } from '@/theme/fonts';

import { DeploymentItem } from './DeploymentItem';
import { DeploymentsListHeader } from './DeploymentsListHeader';
import { useCurrentPackage, useDeployments } from './hooks';

/**
 * The restart waits for the clearing; if the clearing fails, the app is not restarted.
 */
async function clearUpdatesAndRestart(): Promise<void> {
  await overTheAir.clearUpdates();
  await restartApp();
}

/**
 * The hash, the download address and the deployment key are taken out before printing, so only the
 * remaining fields reach the screen, as indented JSON.
 */
function describe(update: InstalledUpdate | undefined): string {
  if (!update) return 'No Codepush update has been applied';
  const { packageHash, downloadUrl, deploymentKey, ...shown } = update;
  return JSON.stringify(shown, null, 2);
}

/** Lets testers put the latest release of any deployment onto the phone, and take it off again. */
export default function CodePushDevMenuButton() {
  const [isModalVisible, setIsModalVisible] = useState(false);
  const { currentPackage } = useCurrentPackage();
  // `list` gathers what is left of the hook's result: the search text and its setter, the running
  // flag and the error. It is spread into the header, so a field added to the hook reaches the
  // header too.
  const { deployments, onRefresh, ...list } = useDeployments();

  // An item is marked as current when its key equals that of the installed update; with no update
  // installed, none is. The name stands in as React key for a deployment whose own key is empty.
  return (
    <View style={styles.group}>
      <VynButton
        buttonText="Change Version"
        onPress={() => setIsModalVisible(true)}
        customButtonStyles={appStyles.redButton}
        textStyle={[appStyles.btnTextWhite, brandSansMedium()]}
      />
      <VynButton
        buttonText="Reset installed updates"
        onPress={() => void clearUpdatesAndRestart()}
        customButtonStyles={appStyles.whiteButton}
      />
      <Txt>
        <Txt look="strong">Installed update: </Txt>
        {describe(currentPackage)}
      </Txt>

      <ModalWindow
        animationType="slide"
        visible={isModalVisible}
        onRequestClose={() => setIsModalVisible(false)}
      >
        <SafeAreaProvider initialMetrics={initialWindowMetrics}>
          <SafeAreaView style={styles.page}>
            <ScrollView
              contentContainerStyle={styles.list}
              refreshControl={<RefreshControl refreshing={list.isRunning} onRefresh={onRefresh} />}
            >
              <VynButton
                buttonText="Exit"
                onPress={() => setIsModalVisible(false)}
                customButtonStyles={appStyles.whiteButton}
              />
              <DeploymentsListHeader
                {...list}
                hasData={deployments.length > 0}
                onRefresh={onRefresh}
              />
              {deployments.map(({ key, name, latest_release }) => (
                <DeploymentItem
                  key={key || name}
                  name={name}
                  releaseInfo={latest_release}
                  deploymentKey={key}
                  isCurrent={currentPackage?.deploymentKey === key}
                  setIsModalVisible={setIsModalVisible}
                />
              ))}
            </ScrollView>
          </SafeAreaView>
        </SafeAreaProvider>
      </ModalWindow>
    </View>
  );
}

const styles = StyleSheet.create({
  group: { gap: 12 },
  page: { flex: 1, backgroundColor: colors.WHITE },
  list: { padding: 20 },
});
