/*
 * Fetches the app's deployments from the update server and turns them into the shape that the
 * developer pages use. The server's fields are nearly all optional; the conversion fills the gaps,
 * so a release that exists has its required fields set. A refused request or an answer without a
 * list throws, and the caller has to handle that.
 */
import { Platform } from 'react-native';

import { buildKey } from '@/config/build';

export interface Release {
  /** The app versions that it fits. */
  target_binary_range: string;
  blob_url?: string;
  description: string;
  is_disabled: boolean;
  is_mandatory: boolean;
  label: string;
  package_hash?: string;
  released_by: string;
  release_method: string;
  /** Percent. */
  rollout: number;
  /** Bytes. */
  size: number;
  /** Epoch milliseconds. */
  upload_time: number;
}

export interface Deployment {
  name: string;
  key: string;
  latest_release?: Release;
}

interface ServedPackage {
  appVersion?: string;
  blobUrl?: string;
  description?: string;
  isDisabled?: boolean;
  isMandatory?: boolean;
  label?: string;
  packageHash?: string;
  releasedBy?: string;
  releaseMethod?: string;
  rollout?: number;
  size?: number;
  uploadTime?: number;
}

interface ServedDeployment {
  name: string;
  key: string;
  package?: ServedPackage | null;
}

/**
 * Read once when the module loads, unlike the app name and the API key, which are read at each
 * call.
 */
const serverUrl = buildKey('CODEPUSH_SERVER_URL', '');

/**
 * `||` replaces empty and zero values as well as missing ones: a rollout of 0 becomes 100, an
 * empty version range becomes '*', and a missing upload time becomes the present moment.
 */
const toRelease = (served: ServedPackage): Release => ({
  target_binary_range: served.appVersion || '*',
  blob_url: served.blobUrl || undefined,
  description: served.description || '',
  is_disabled: Boolean(served.isDisabled),
  is_mandatory: Boolean(served.isMandatory),
  label: served.label || '',
  package_hash: served.packageHash || undefined,
  released_by: served.releasedBy || '',
  release_method: served.releaseMethod || 'Upload',
  rollout: served.rollout || 100,
  size: served.size || 0,
  upload_time: served.uploadTime || Date.now(),
});

/** The deployments that the update server holds for this app. */
export async function getDeployments(): Promise<Deployment[]> {
  const app = buildKey(Platform.OS === 'ios' ? 'IOS_APP_NAME' : 'ANDROID_APP_NAME', '');
  const answer = await fetch(`${serverUrl}/apps/${app}/deployments`, {
    headers: {
      Accept: 'application/json',
      Authorization: `Bearer ${buildKey('REVOPUSH_API_KEY', '')}`,
    },
  });
  if (!answer.ok) {
    const body = await answer.text();
    throw new Error(`Request failed with status ${answer.status} ${body}`, { cause: answer });
  }
  const { deployments } = (await answer.json()) as { deployments?: (ServedDeployment | null)[] };
  // The type assertion above checks nothing at run time, so the list is tested before it is used.
  if (!Array.isArray(deployments)) {
    throw new Error('Invalid API response - no deployments list found');
  }
  // Null entries are dropped, while a deployment without a package is kept with no release.
  return deployments
    .filter((entry) => entry !== null)
    .map(({ name, key, package: latest }) => ({
      name,
      key,
      latest_release: latest ? toRelease(latest) : undefined,
    }));
}
