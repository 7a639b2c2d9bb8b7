import type { RefreshFlags } from '@/store/appState';

const everything: Required<RefreshFlags> = {
  updateConfig: true,
  updateDisposition: true,
  updateStoreSummary: true,
  updateFetchMenu: true,
  updateExclusionResponse: true,
};

/** What the app brings up to date at its start. */
export const loadAppConfig = () => ({ ...everything });

export const updateAppConfig = () => ({ ...everything, updateConfig: false });
