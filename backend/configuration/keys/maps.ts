import { plugIn } from '../../webMap/plugIn';
import type { Keys, KeySource } from '..';

/** Where pages load outside files from. This back end serves them, so that all works offline. */
export const mapKeys = ({ origin }: KeySource): Keys => ({
  PACKAGE_HOSTS: `${origin}/packages/ ${origin}/packages-mirror/`,
  AFRIGIS_MAP_URL: `${origin}/web-map/afrigis.js`,
  AFRIGIS_MAP_DIGEST: plugIn.digest,
});
