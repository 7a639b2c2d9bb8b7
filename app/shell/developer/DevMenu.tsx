/*
 * Draws a row that opens a modal page of tester tools: switches, shortcuts into screens, update
 * controls and the runtime configuration. The row's component owns the open flag and passes it
 * down with its setter, so the modal keeps no such state and another owner could drive it as well.
 * The tools sit inside a wrapper that puts them off for a moment on Android. Some of them are also
 * exported again from here.
 */
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { Txt } from '@/components/texts/Txt';
import { buildKey } from '@/config/build';
import { configKeyCatalogue } from '@/config/keys';
import { colors } from '@/theme/colors';

import { configView } from './configView';
import { ComponentsButton } from './ComponentsPage';
import CodePushDevMenuButton from './deployments/CodePushDevMenuButton';
import { ModalPage } from '../ModalPage';
import { EnvironmentSelector } from './EnvironmentSelector';
import { LazyRender } from './LazyRender';
import NetworkViewer from './NetworkViewer';
import {
  NativeCrashButton,
  OpenHelpPages,
  OpenProductListingModal,
  OpenTimeFinderModal,
  OpenRewardsPages,
  OpenUnlinkedMenuPages,
  ScriptCrashButton,
  ShowInAppRatingsButton,
} from './shortcuts';
import { AnalyticsSwitch, CMSPreviewSwitch, LanguageSwitch } from './switches';
import { useNextScreen } from './useNextScreen';

export { EnvironmentSelector } from './EnvironmentSelector';
export { AnalyticsSwitch, CMSPreviewSwitch, LanguageSwitch } from './switches';
export { ToggleSwitch } from './ToggleSwitch';

interface DevModalProps {
  isModalVisible: boolean;
  setIsModalVisible: (isVisible: boolean) => void;
}

/** The tools of testers, built anew each time the menu is opened. */
export function DevModal({ isModalVisible, setIsModalVisible }: DevModalProps) {
  // The hook gets the same closing step as `onClose`, so whichever of them fires, the owner's flag
  // turns false and the row can open the menu again.
  useNextScreen(() => setIsModalVisible(false));
  // The network viewer appears only when its build key is exactly 'yes'; any other value leaves it
  // out. The configuration comes from a plain function call, not a component, so it cannot hold
  // hooks of its own.
  return (
    <ModalPage title="Dev Menu" isOpen={isModalVisible} onClose={() => setIsModalVisible(false)}>
      <LazyRender>
        <CodePushDevMenuButton />
        {buildKey('ENABLE_INAPP_NETWORK_LOGGING') === 'yes' && <NetworkViewer />}
        <AnalyticsSwitch />
        <LanguageSwitch />
        <CMSPreviewSwitch />
        <EnvironmentSelector />
        <OpenTimeFinderModal />
        <OpenProductListingModal />
        <OpenUnlinkedMenuPages />
        <OpenHelpPages />
        <OpenRewardsPages />
        <ShowInAppRatingsButton />
        <ComponentsButton />
        <ScriptCrashButton />
        <NativeCrashButton />
        {configView(configKeyCatalogue)}
      </LazyRender>
    </ModalPage>
  );
}

/** The row that opens the menu. */
export default function DevMenu() {
  const [isModalVisible, setIsModalVisible] = useState(false);
  return (
    <>
      <Pressable
        onPress={() => setIsModalVisible(true)}
        style={styles.row}
        accessibilityRole="button"
        testID="btn-devMenu"
      >
        <Txt look="heading" isCentred role="none">
          Dev Menu
        </Txt>
      </Pressable>
      <DevModal isModalVisible={isModalVisible} setIsModalVisible={setIsModalVisible} />
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    justifyContent: 'center',
    paddingHorizontal: 20,
    borderBottomWidth: 1,
    borderBottomColor: colors.LIGHT_GRAY,
  },
});
