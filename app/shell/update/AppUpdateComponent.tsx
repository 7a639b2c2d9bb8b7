import { useState } from 'react';
import { View } from 'react-native';

import { useMayInterrupt } from '../root/useMayInterrupt';
import { LazyComponent } from './LazyComponent';
import { useApiConfig, useAppConfig, useUpdateType } from './useAppUpdate';

/** Shows the update prompt that is due, once the back end has named its minimum versions. */
export function AppUpdateComponent() {
  const [configFetched, setConfigFetched] = useState(false);
  const [onFetched] = useState(
    () =>
      (isFetched = false) =>
        setConfigFetched(isFetched),
  );
  const { tenantId, currentAppVersion } = useAppConfig();
  const minimums = useApiConfig(tenantId, onFetched);
  const update = useUpdateType({ currentAppVersion, ...minimums }, configFetched);

  const mayInterrupt = useMayInterrupt();

  if (!update || !mayInterrupt) return null;
  // Nothing is shown while the prompt loads.
  return (
    <LazyComponent
      componentName={update.updateComponentName}
      nextAppVersion={update.nextAppVersion}
      loader={<View />}
    />
  );
}
