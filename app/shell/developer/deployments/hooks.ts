/*
 * Holds the state behind the deployment pages: the update now installed, the searchable list and
 * the installation of one release. Loading and installing each keep a running flag that is cleared
 * on success and on failure alike, so the controls come back. Errors from loading are returned for
 * display, while errors from installing are shown in a message.
 */
import { useEffect, useState } from 'react';

import { installedVersion } from '@/platform/deviceInfo';
import { showMessage } from '@/platform/dialog';
import { overTheAir, type InstalledUpdate } from '@/platform/overTheAir';

import { getDeployments, type Deployment, type Release } from './getDeployments';

/** The update that runs now; nothing when it is the build's own code. */
export function useCurrentPackage() {
  const [currentPackage, setCurrentPackage] = useState<InstalledUpdate>();
  useEffect(() => {
    // A failed read is swallowed and looks the same as having no update.
    overTheAir.getUpdateMetadata().then(setCurrentPackage, () => undefined);
  }, []);
  return { currentPackage };
}

export function useDeployments() {
  const [search, onSearch] = useState('');
  // Starts true because the first load begins on mount; otherwise the first draw would say that
  // there are no deployments.
  const [isRunning, setRunning] = useState(true);
  const [error, setError] = useState<unknown>();
  const [data, setData] = useState<Deployment[]>([]);

  // A failure sets the error but leaves the earlier data in place, so the old list outlives a
  // failed refresh.
  const load = () =>
    getDeployments()
      .then(setData, setError)
      .finally(() => setRunning(false));

  const onRefresh = () => {
    setRunning(true);
    setError(undefined);
    void load();
  };

  useEffect(() => {
    void load();
  }, []);

  const wanted = search.toLowerCase();
  // Deployments without a release, or with a disabled one, never show. Names match by part and
  // without regard to case: "ua" finds "UAT".
  const deployments = data.filter(
    ({ name, latest_release: release }) =>
      release && !release.is_disabled && name.toLowerCase().includes(wanted),
  );
  return { isRunning, error, search, onSearch, onRefresh, deployments };
}

interface DeploymentPress {
  deploymentKey: string;
  releaseInfo: Partial<Release>;
  /** From 0 to 1. */
  onProgress: (fraction: number) => void;
  setIsModalVisible: (isVisible: boolean) => void;
}

const CANNOT_INSTALL = 'Cannot install deployment';

/** Brings a deployment's latest release onto this phone. */
export function useDeploymentOnPress({
  deploymentKey,
  releaseInfo,
  onProgress,
  setIsModalVisible,
}: DeploymentPress) {
  const [isSyncing, setIsSyncing] = useState(false);

  const sync = async () => {
    const outcome = await overTheAir.sync({
      update: {
        deploymentKey,
        label: releaseInfo.label ?? '',
        description: releaseInfo.description,
        appVersion: releaseInfo.target_binary_range,
        packageHash: releaseInfo.package_hash,
        downloadUrl: releaseInfo.blob_url,
      },
      installedVersion: installedVersion(),
      isMandatory: releaseInfo.is_mandatory,
      dialog: {
        title: 'Update',
        optionalMessage: 'Click Install to install this version',
        mandatoryMessage: 'This version has to be installed',
        dismiss: 'Cancel',
      },
      // Turns byte counts into a fraction: 512 of 2048 gives 0.25, drawn as 25%.
      onProgress: (received, total) => onProgress(received / total),
      onInstalled: () => setIsModalVisible(false),
    });
    if (outcome === 'otherBuild') {
      showMessage(
        CANNOT_INSTALL,
        "The latest release within the configured deployment is targeting a different binary version than what you're currently running",
      );
    }
  };

  const onPress = async () => {
    // An empty key has nothing to install, and a press during a running sync is ignored.
    if (!deploymentKey || isSyncing) return;
    setIsSyncing(true);
    // The error is caught here so that the flag below is cleared after a failure too.
    await sync().catch((error: unknown) =>
      showMessage(
        CANNOT_INSTALL,
        `An unexpected error: ${error instanceof Error ? error.message : String(error)}`,
      ),
    );
    setIsSyncing(false);
  };
  return { isSyncing, onPress };
}
